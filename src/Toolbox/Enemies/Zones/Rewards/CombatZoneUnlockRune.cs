using Torvik.Caves;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Opens a cave to whoever wins the zone, without anything to fetch.</summary>
public sealed class CombatZoneUnlockRune : CombatZoneReward
{
    public required CaveLoadSettings Cave { get; init; }

    // It may have been won before it opened anything.
    protected override void OnStart()
    {
        if (CombatZone.IsCompleted && !Cave.IsUnlocked)
            SpawnReward();
    }

    protected override void SpawnReward() => Cave.Unlock();
}

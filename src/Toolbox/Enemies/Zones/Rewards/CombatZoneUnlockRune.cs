using Torvik.Caves;

namespace Torvik.Enemies.Zones.Rewards;

/// <summary>Opens a cave when the player wins the zone. There is nothing to fetch.</summary>
public sealed class CombatZoneUnlockRune : CombatZoneReward
{
    public required CaveLoadSettings Cave { get; init; }

    // The zone may have been won before it had this reward.
    protected override void OnStart()
    {
        if (CombatZone.IsCompleted && !Cave.IsUnlocked)
            SpawnReward();
    }

    protected override void SpawnReward() => Cave.Unlock();
}

namespace Torvik.Enemies.Zones;

/// <summary>
/// Two fights for one place: the publisher decides which of them a player finds there. Until that is known, both are
/// switched off.
/// </summary>
public sealed class BossABTestCombatZoneToggler : Component
{
    private readonly BoolRemoteValue _shouldSpawnNewBoss = new("new_reaper_test", false);

    public required GameObject OldBossCZ { get; init; }
    public required GameObject NewBossCZ { get; init; }

    /// <summary>True if neither fight is there.</summary>
    public bool DisableBoth { get; set; }

    protected override void OnStart()
    {
        NewBossCZ.Active = !DisableBoth && _shouldSpawnNewBoss.Value;
        OldBossCZ.Active = !DisableBoth && !_shouldSpawnNewBoss.Value;
    }
}

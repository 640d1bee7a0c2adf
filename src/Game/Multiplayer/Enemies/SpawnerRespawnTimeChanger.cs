namespace Torvik.Multiplayer;

/// <summary>Makes players who faint wait longer once the spawner beside it is beaten.</summary>
public sealed class SpawnerRespawnTimeChanger : Component
{
    private NetworkEnemySpawner _spawner = null!;

    /// <summary>Seconds that are added.</summary>
    public int IncreaseTime { get; set; } = 1;

    protected override void OnCreate()
    {
        _spawner = Need<NetworkEnemySpawner>();
        _spawner.Completed += Change;
    }

    protected override void OnDestroy() => _spawner.Completed -= Change;

    /// <summary>Adds the time. A spawner without enemies counts as beaten at once, and changes nothing.</summary>
    private void Change()
    {
        if (_spawner.MobAmountToSpawn > 0)
            NetworkMatchInfo.Instance?.RPC_IncreaseRespawnTime(IncreaseTime);
    }
}

namespace Torvik.Multiplayer;

/// <summary>Once the spawner beside it is beaten, whoever faints has to wait longer.</summary>
public sealed class SpawnerRespawnTimeChanger : Component
{
    private NetworkEnemySpawner _spawner = null!;

    /// <summary>Seconds.</summary>
    public int IncreaseTime { get; set; } = 1;

    protected override void OnCreate()
    {
        _spawner = Need<NetworkEnemySpawner>();
        _spawner.Completed += Change;
    }

    protected override void OnDestroy() => _spawner.Completed -= Change;

    /// <summary>Whoever brings nobody is beaten at once.</summary>
    private void Change()
    {
        if (_spawner.MobAmountToSpawn > 0)
            NetworkMatchInfo.Instance?.RPC_IncreaseRespawnTime(IncreaseTime);
    }
}

using Torvik.Enemies.Spawning;

namespace Torvik.Multiplayer;

/// <summary>Knows how the waves of a match stand. All games read it from the same spawners, also those that come late.</summary>
public sealed class WavesController : MonoSingleton<WavesController>
{
    private CooperationWaveFactory _factory = null!;
    private NetworkEnemySpawner[] _waves = [];

    public CooperationWaveFactory.WavesConfig Config => _factory.Config;

    /// <summary>Without the boss.</summary>
    public int WavesCount => _factory.WavesCount;

    /// <summary>In the order in which they come; the boss is the last one.</summary>
    public IReadOnlyList<NetworkEnemySpawner> Waves => _waves;

    /// <summary>How many have come, and how many of them are beaten. That stays when the match ends.</summary>
    [Runtime]
    public int Come { get; private set; }

    [Runtime]
    public int Beaten { get; private set; }

    public WavesView View => new(_waves.Length, Come, Beaten);

    /// <summary>Who comes next; null when all are there, or none has been called yet.</summary>
    public NetworkEnemySpawner? Next => _waves.FirstOrDefault(static wave => wave.TimeToSpawn is not null);

    /// <summary>Seconds since they were called, as long as the boss is still to come; then it is more than he takes.</summary>
    public float Elapsed =>
        _waves is [.., { CurrentState: EnemySpawner.State.Spawning } boss]
            ? boss.SpawnDelay - (boss.TimeToSpawn ?? float.NegativeInfinity)
            : 0;

    /// <param name="number">From 1; the boss has the one after the last wave.</param>
    public bool IsLastWave(int number) => WavesCount < number;

    /// <summary>None has come yet. To be called again when the factory has others.</summary>
    public void Begin()
    {
        _waves = [.. _factory.Spawners.Take(WavesCount), _factory.BossSpawner];
        for (var i = 0; i < _waves.Length; i++)
            WaveWatcher.Attach(_waves[i].GameObject, i);
        (Come, Beaten) = (0, 0);
        GetInChildren<NetworkBossIntroController>(inactive: true)?.StartDelay = _factory.BossDelay;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _factory = Need<CooperationWaveFactory>();
        Begin();
        // With him it ends.
        _factory.BossSpawner.EnemySpawned += static boss => boss.GameObject.Add<NetworkBossDeadInvoker>();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Come = Math.Max(Come, _waves.Count(HasCome));
        Beaten = Math.Max(Beaten, _waves.Count(static wave => wave.CurrentState == EnemySpawner.State.Completed));
    }

    private static bool HasCome(NetworkEnemySpawner wave) =>
        wave.CurrentState is EnemySpawner.State.Spawning or EnemySpawner.State.Completed && wave.TimeToSpawn is null;
}

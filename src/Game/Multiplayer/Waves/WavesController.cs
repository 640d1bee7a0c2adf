using Torvik.Enemies.Spawning;

namespace Torvik.Multiplayer;

/// <summary>
/// Knows the state of a match's waves. All games read it from the same spawners, also those that come late.
/// </summary>
public sealed class WavesController : MonoSingleton<WavesController>
{
    private CooperationWaveFactory _factory = null!;
    private NetworkEnemySpawner[] _waves = [];

    public CooperationWaveFactory.WavesConfig Config => _factory.Config;

    /// <summary>The number of waves without the boss.</summary>
    public int WavesCount => _factory.WavesCount;

    /// <summary>The spawners in the order in which they come; the boss is the last one.</summary>
    public IReadOnlyList<NetworkEnemySpawner> Waves => _waves;

    /// <summary>
    /// The number of waves that have come, and the number of those that are beaten. Both stay when the match ends.
    /// </summary>
    [Runtime]
    public int Come { get; private set; }

    [Runtime]
    public int Beaten { get; private set; }

    public WavesView View => new(_waves.Length, Come, Beaten);

    /// <summary>The wave that comes next; null when all are there, or none has been called yet.</summary>
    public NetworkEnemySpawner? Next => _waves.FirstOrDefault(static wave => wave.TimeToSpawn is not null);

    /// <summary>
    /// Seconds since the waves were called, as long as the boss is still to come. After that it is more than the boss's
    /// delay.
    /// </summary>
    public float Elapsed =>
        _waves is [.., { CurrentState: EnemySpawner.State.Spawning } boss]
            ? boss.SpawnDelay - (boss.TimeToSpawn ?? float.NegativeInfinity)
            : 0;

    /// <param name="number">The number of the wave, from 1; the boss has the one after the last wave.</param>
    public bool IsLastWave(int number) => WavesCount < number;

    /// <summary>Starts counting, before any wave has come. Call it again when the factory has other waves.</summary>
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
        // The match ends with the boss.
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

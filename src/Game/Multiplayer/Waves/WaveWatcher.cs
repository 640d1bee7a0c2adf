using Torvik.Analytics;

namespace Torvik.Multiplayer;

/// <summary>Reports how far players get: when all enemies of a wave have come, and when they are beaten.</summary>
public sealed class WaveWatcher : Component
{
    private NetworkEnemySpawner _spawner = null!;

    [Runtime]
    public int WaveIndex { get; private set; }

    public static void Attach(GameObject spawner, int waveIndex) =>
        (spawner.Get<WaveWatcher>() ?? spawner.Add<WaveWatcher>()).WaveIndex = waveIndex;

    protected override void OnCreate()
    {
        _spawner = Need<NetworkEnemySpawner>();
        _spawner.AllEnemiesSpawned += ReportStart;
        _spawner.Completed += ReportEnd;
    }

    protected override void OnDestroy()
    {
        _spawner.AllEnemiesSpawned -= ReportStart;
        _spawner.Completed -= ReportEnd;
    }

    private void ReportStart() => GameEvents.WaveStarted(WaveIndex);

    private void ReportEnd() => GameEvents.WaveCompleted(WaveIndex);
}

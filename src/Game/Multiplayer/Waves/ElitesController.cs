using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Targets;

namespace Torvik.Multiplayer;

/// <summary>Brings those of a place who wait there by themselves. They mind players, and not what these defend.</summary>
public sealed class ElitesController : WaveFactory<WaveConfiguration.Config>
{
    /// <summary>
    /// For each spawner the name of the shared detector over what its staff guards. The staff minds everybody in there, and
    /// nobody else. Without names they go by their own eyes.
    /// </summary>
    public IReadOnlyList<string> Yards { get; init; } = [];

    protected override void SetupWaves()
    {
        base.SetupWaves();
        foreach (var (spawner, yard) in Spawners.Zip(Yards))
            spawner.EnemySpawned += elite =>
            {
                elite.GameObject.Add(new NetworkEnemyDetectorOverride { DetectorId = yard });
                // It would go to rocks at which it sees nobody.
                elite.GameObject.Get<Loyalty>()?.GuardedDistance = 0;
            };
        foreach (var spawner in Spawners)
            spawner.EnemySpawned += Calm;
    }

    private static void Calm(IEnemy elite)
    {
        if (elite.GameObject.Get<Enemy>() is not { Detector: TriggerDetector eyes })
            return;

        eyes.SetFilters([.. eyes.GetAllInChildren<IGameObjectFilter>(inactive: true), new PlayersOnly()]);
        eyes.Clear();
        eyes.LookAgain();
    }

    private sealed class PlayersOnly : IGameObjectFilter
    {
        public bool IsPassing(GameObject candidate) => AggroAggressor.Of(candidate) == AggressorType.Player;
    }
}

using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Targets;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings the enemies of a map that wait there on their own. They fight players, and don't go for the buildings.
/// </summary>
public sealed class ElitesController : WaveFactory<WaveConfiguration.Config>
{
    /// <summary>
    /// For each spawner, the name of the shared detector over the ground that its enemies guard. They notice everybody
    /// in there, and nobody else. Without names they use their own eyes.
    /// </summary>
    public IReadOnlyList<string> Yards { get; init; } = [];

    protected override void SetupWaves()
    {
        base.SetupWaves();
        foreach (var (spawner, yard) in Spawners.Zip(Yards))
            spawner.EnemySpawned += elite =>
            {
                elite.GameObject.Add(new NetworkEnemyDetectorOverride { DetectorId = yard });
                // Otherwise it would go to rocks near which it sees nobody.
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

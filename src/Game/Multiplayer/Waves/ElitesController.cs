using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Enemies.Targets;

namespace Torvik.Multiplayer;

/// <summary>
/// Brings those of a place who wait there by themselves. They mind players who come near, and not what these defend.
/// </summary>
public sealed class ElitesController : WaveFactory<WaveConfiguration.Config>
{
    /// <summary>From its post, in world units. Nobody can lead it to what the players defend.</summary>
    private const float Territory = 12;

    protected override void SetupWaves()
    {
        base.SetupWaves();
        foreach (var spawner in Spawners)
            spawner.EnemySpawned += Calm;
    }

    private static void Calm(IEnemy elite)
    {
        if (elite.GameObject.Get<Enemy>() is not { Detector: TriggerDetector eyes })
            return;

        elite.GameObject.Need<EnemyAggroManager>().Territory = Territory;
        eyes.SetFilters([.. eyes.GetAllInChildren<IGameObjectFilter>(inactive: true), new PlayersOnly()]);
        eyes.Clear();
        eyes.LookAgain();
    }

    private sealed class PlayersOnly : IGameObjectFilter
    {
        public bool IsPassing(GameObject candidate) => AggroAggressor.Of(candidate) == AggressorType.Player;
    }
}

using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Statistics;

namespace Torvik.Content.Combat.Tests;

/// <summary>An enemy that only takes what it is given.</summary>
internal sealed class TargetDummy : Component, IEnemy
{
    public const int Layer = 15;

    public int Damage { get; set; } = 10;
    public float AttackSpeed { get; set; } = 1;
    public float AttackRange { get; set; } = 2;
    public float ExpForArena { get; set; } = 3;

    public event Action? StatsApplied;

    public LegacyHealth Health => Need<LegacyHealth>();

    public static TargetDummy Place(TestGame game, Vector3 at, int health = 1000, int armour = 0)
    {
        var dummy = new TargetDummy();
        game.Add(
            new GameObject("Dummy", at: at, layer: Layer)
            {
                new SphereCollider { Centre = new(0, 1, 0) },
                new LegacyHealth
                {
                    InitHealth = health,
                    HitReduction = armour,
                    HealthBarPool = HealthBars.EnemyBars,
                },
                new LegacyHealthPresenter(),
                dummy,
                new EnemyStatisticsHandler(),
            }
        );
        game.Step();
        dummy.StatsApplied?.Invoke();
        return dummy;
    }

    public bool CanReachTarget(Transform target) => true;
}

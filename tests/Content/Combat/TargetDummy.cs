/*
 * Builds an enemy with a collider, health and statistics, puts it into a running test game at the
 * wanted place and returns its component, so that a combat test has something to hit.
 */
using Torvik.Combat;
using Torvik.Enemies;

namespace Torvik.Content.Combat.Tests;

internal static class TargetDummy
{
    public const int Layer = 15;

    public static DummyEnemy Place(TestGame game, Vector3 at, int health = 1000, int armour = 0)
    {
        var dummy = new DummyEnemy
        {
            Damage = 10,
            AttackRange = 2,
            ExpForArena = 3,
        };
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
        // The enemy lives through one frame in the game before its stats are applied, so callers
        // get it ready to be hit.
        game.Step();
        dummy.ApplyStats();
        return dummy;
    }
}

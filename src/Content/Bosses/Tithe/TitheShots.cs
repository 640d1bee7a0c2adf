/*
 * Builds the shot that TriplicateAttack takes from the pool and fires along its marked lane.
 */
using Torvik.Enemies.Specials;

namespace Torvik.Content.Bosses;

/// <summary>What Lord Tithe sends, and what is sent in his name.</summary>
[Content]
public static class TitheShots
{
    public static PoolData Collectors => Assets.Asset<PoolData>(pool => pool.Reference = Collector);

    /// <summary>
    /// Speed 13 for a Lifetime of 2 makes 26, the figure that the attack gives its lane, so change
    /// them together.
    /// </summary>
    public static GameObject Collector() =>
        BossParts
            .Shot("Tax collector", TitheEffects.Collector().As(out var body), radius: .75f)
            .With(
                new EnemyShot
                {
                    Pool = Collectors,
                    Body = body,
                    Speed = 13,
                    Height = 1.4f,
                    Lifetime = 2,
                }
            )
            .With(new TaxCollector());
}

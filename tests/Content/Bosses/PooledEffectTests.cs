/*
 * Takes one effect from each pool whose prefab returns itself, and checks that it is active after
 * .1 seconds and inactive after 4.1.
 */
using Velmora;

namespace Torvik.Content.Bosses.Tests;

public sealed class PooledEffectTests
{
    [Fact]
    public void EffectsGoBackToTheirPoolsWhenTheirLastParticleIsGone()
    {
        using var game = new TestGame();
        // ToList runs the query once; otherwise each check below would fetch effects from the
        // pools again.
        var effects = Assets
            .All<PoolData>()
            .Where(static pool => pool.Reference().Get<ParticleReturnToPool>() is not null)
            .Select(static pool => Pools.Get(pool))
            .ToList();
        Assert.NotEmpty(effects);

        game.RunFor(.1f);
        Assert.None(effects.Where(static effect => !effect.Active).Select(static effect => $"{effect} went at once"));
        game.RunFor(4);
        Assert.None(effects.Where(static effect => effect.Active).Select(static effect => $"{effect} stays"));
    }
}

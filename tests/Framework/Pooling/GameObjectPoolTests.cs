/*
 * Checks GameObjectPool, which starts with the items found under a parent object, makes a copy
 * when they run out and takes items back. Coin counts how often it is handed out; ParticlePoolItem
 * returns by itself when its effect is over.
 */
namespace Velmora.Tests;

public sealed class GameObjectPoolTests
{
    private sealed class Coin : GameObjectPoolItem
    {
        public int Uses { get; private set; }

        public override void OnGetFromPool() => Uses++;
    }

    /// <summary>
    /// Two coins with different names, so the name of a copy tells which one it was made from.
    /// </summary>
    private static GameObject Purse() =>
        new("Purse")
        {
            new GameObject("Coin") { new Coin() },
            new GameObject("Second") { new Coin() },
        };

    [Fact]
    public void ItGrowsByCopiesAndUsesAgainWhatComesBack()
    {
        using var game = new TestGame();
        var back = new List<Coin>();
        var pool = new GameObjectPool<Coin>(game.Add(Purse()), back.Add);

        var (first, second, third) = (pool.GetItem(), pool.GetItem(), pool.GetItem());
        first.ReturnObjectToPool();
        // The second return must do nothing: the callback gets first just once.
        first.ReturnObjectToPool();

        Assert.Equal("Coin", third.Name);
        Assert.Equal([first], back);
        Assert.False(first.GameObject.Active);
        Assert.Same(first, pool.GetItem());
        Assert.Equal((2, 1), (first.Uses, second.Uses));
    }

    [Fact]
    public void ThoseThatWereDestroyedOutsideAreForgotten()
    {
        using var game = new TestGame();
        var pool = new GameObjectPool<Coin>(game.Add(Purse()));
        var lost = pool.GetItem();
        lost.GameObject.Destroy();
        game.Step();

        // Just one coin of the purse is left, so two live items take at least one copy.
        // ReleasedItems counts these two and not the lost one.
        pool.Clear();
        var (one, other) = (pool.GetItem(), pool.GetItem());

        Assert.True(one.IsActive && other.IsActive);
        Assert.Equal(2, pool.ReleasedItems.Count);
    }

    [Fact]
    public void AnEffectComesBackWhenItIsOver()
    {
        using var game = new TestGame();
        // Five particles leave at 0 and live for .5 seconds, so the effect is still out at .3 and
        // back in the pool by .8.
        var dust = new ParticleSystem
        {
            Bursts = [new(0, 5)],
            Lifetime = .5f,
            Duration = .1f,
        };
        var pool = new GameObjectPool<ParticlePoolItem>(
            game.Add(
                new GameObject("Effects")
                {
                    new GameObject("Dust") { dust, new ParticlePoolItem() },
                }
            )
        );

        pool.GetItem().Show(new(1, 2, 3));
        game.RunFor(.3f);
        Assert.Equal(0, pool.FreeItems);
        game.RunFor(.5f);

        Assert.Equal(1, pool.FreeItems);
    }
}

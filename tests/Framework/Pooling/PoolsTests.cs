/*
 * Checks the static Pools, which hand out objects by PoolData, take them back and destroy them
 * when they lie unused for too long. ReturnToPool on a spark sends it back by itself after its
 * Delay, for which the tests first give it its Data. The cases lie at the borders of that life:
 * capacity, a lost parent, an unloaded scene and a forced release.
 */
namespace Velmora.Tests;

public sealed class PoolsTests
{
    private static GameObject Spark() => new("Spark") { new ReturnToPool { Delay = 1 } };

    /// <summary>
    /// Makes a new PoolData each time. The tests rely on these still meeting in one pool, as they
    /// carry the same Reference.
    /// </summary>
    private static PoolData Sparks(int capacity = 999) => new() { Reference = Spark, MaxCapacity = capacity };

    [Fact]
    public void ReturnedObjectsAreUsedAgain()
    {
        using var game = new TestGame();

        var first = Pools.Get(Sparks(), at: new(1, 0, 0));
        Assert.True(Pools.TryReturn(Sparks(), first));
        Assert.False(Pools.TryReturn(Sparks(), first));
        var again = Pools.Get(Sparks(), at: new(2, 0, 0));
        var other = Pools.Get(Sparks());

        Assert.Same(first, again);
        Assert.NotSame(first, other);
        Assert.Equal((true, 2f), (again.IsActive, again.Transform.Position.X));
    }

    [Fact]
    public void AtCapacityTheOldestBeginsAnotherLife()
    {
        using var game = new TestGame();
        var first = Pools.Get(Sparks(2));
        first.Need<ReturnToPool>().Data = Sparks(2);
        Pools.Get(Sparks(2));
        game.RunFor(0.6f);

        // Both places are taken, so first is used again at .6 and its Delay starts afresh: it is
        // due at 1.6, still active at 1.2 and gone by 1.8.
        Assert.Same(first, Pools.Get(Sparks(2)));
        game.RunFor(0.6f);
        Assert.True(first.IsActive);
        game.RunFor(0.6f);
        Assert.False(first.IsActive);
    }

    [Fact]
    public void ObjectsThatWentWithTheirSceneAreNotHandedOut()
    {
        using var game = new TestGame();
        var parent = game.Add(new GameObject("Parent"));
        var lost = Pools.Get(Sparks(1), parent);

        parent.Destroy();
        game.Step();

        Assert.NotSame(lost, Pools.Get(Sparks(1)));
    }

    [Fact]
    public void WhatLiesAboutInOnePlaceDoesNotLieInTheNext()
    {
        using var game = new TestGame();
        var spark = Pools.Get(Sparks());

        game.Game.Scenes.Unload(game.Game.Scenes.Active);

        Assert.False(spark.Exists());
    }

    [Fact]
    public void OnlyForceReleasesAPoolThatIsInUse()
    {
        using var game = new TestGame();
        var spark = Pools.Get(Sparks());

        Pools.ReleaseAll(force: false);
        Assert.True(spark.Exists());
        Pools.ReleaseAll(force: true);

        Assert.False(spark.Exists());
        Assert.False(Pools.TryReturn(Sparks(), spark));
    }

    [Fact]
    public void FreeObjectsAreDestroyedAfterAWhile()
    {
        using var game = new TestGame();
        var data = new PoolData { Reference = Spark, UnloadTime = 10 };
        var spark = Pools.Get(data);
        spark.Need<ReturnToPool>().Data = data;

        // The spark returns after 1 second and then has to lie unused for 10: still there at 5,
        // destroyed by 13.
        game.RunFor(5);
        Assert.False(spark.IsActive);
        Assert.False(spark.IsDestroyed);
        game.RunFor(8);

        Assert.True(spark.IsDestroyed);
    }

    [Fact]
    public void FreeObjectsGoEvenIfAnotherWentWithItsScene()
    {
        using var game = new TestGame();
        var data = new PoolData { Reference = Spark, UnloadTime = 10 };
        var parent = game.Add(new GameObject("Parent"));
        var free = Pools.Get(data);
        Pools.Get(data, parent);
        Pools.TryReturn(data, free);

        game.RunFor(15);
        // The other spark is still in use, which holds up the clearing of the pool even after 10
        // seconds. Once that one goes with its parent, free must follow.
        Assert.False(free.IsDestroyed);
        parent.Destroy();
        game.RunFor(2);

        Assert.True(free.IsDestroyed);
    }

    [Fact]
    public void EverythingCanBeTakenBackAlsoIfItLeavesSomethingBehind()
    {
        using var game = new TestGame();
        var shells = new PoolData { Reference = Shell };
        GameObject[] taken = [Pools.Get(shells), Pools.Get(shells)];

        Pools.ReturnAll();

        Assert.All(taken, static shell => Assert.False(shell.IsActive));
    }

    /// <summary>
    /// Being switched off makes a shell fetch a spark, so another pool is used while ReturnAll is
    /// still at work. Both shells must go back all the same.
    /// </summary>
    private static GameObject Shell() =>
        new("Shell") { new MonoBehaviourEvents { OnDisabled = { static () => Pools.Get(Sparks()) } } };
}

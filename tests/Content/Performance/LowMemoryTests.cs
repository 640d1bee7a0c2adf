/*
 * Checks that a memory warning removes unused pooled objects once the loading window covers the
 * game, and leaves those in use.
 */
using Torvik.Performance;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Performance.Tests;

public sealed class LowMemoryTests
{
    [Fact]
    public void WhatIsNotInUseGoesAsSoonAsTheGameIsCovered()
    {
        using var game = new TestGame();
        game.Game.Scenes.Keep(PerformanceController.Instance.GameObject);
        var spark = new PoolData { Reference = Spark };
        // Both objects come from pools, but the ember goes back, so it alone is unused.
        var (used, free) = (Pools.Get(spark), Pools.Get(new() { Reference = Ember }));
        Pools.TryReturn(new() { Reference = Ember }, free);

        game.Game.WarnOfMemory();
        game.RunFor(1);
        // The warning by itself removes nothing while the player can see the game.
        Assert.True(free.Exists());
        WindowsManager.Generic.LoadingWindow.Show();
        game.RunFor(1);
        WindowsManager.Generic.LoadingWindow.Hide();
        game.RunFor(1);

        Assert.Equal((true, false), (used.Exists(), free.Exists()));
    }

    private static GameObject Spark() => new("Spark");

    private static GameObject Ember() => new("Ember");
}

/*
 * Checks how GameObjectLoader brings objects into the scene beneath itself, drops them again and
 * passes them on. Loading takes time, so the tests wait with RunUntil or RunFor before they look.
 * GameObjectAutoLoader starts the loading and unloading by itself when its object is switched on
 * or off.
 */
namespace Velmora.Tests;

[Content]
public static class LoadedThings
{
    public static GameObject Lantern() => new("Lantern", at: new(9, 9, 9));
}

public sealed class GameObjectLoaderTests
{
    [Fact]
    public void ItLoadsBelowItselfAndTakesAwayWhatIsStillOnItsWay()
    {
        using var game = new TestGame();
        var loader = game.Add(new GameObjectLoader());
        GameObject? made = null;

        loader.Load(LoadedThings.Lantern, loaded => made = loaded);
        Assert.True(loader.IsLoading);
        game.RunUntil(() => made is not null);
        Assert.Same(loader.GameObject, made!.Parent);
        // Lantern is built at 9, 9, 9; the loader moves it to its own place.
        Assert.Equal(Vector3.Zero, made.Transform.LocalPosition);

        loader.Load(LoadedThings.Lantern, _ => Assert.Fail("It was unloaded before."));
        // Both go: the lantern that is there and the one still loading, whose callback must not
        // run.
        loader.UnloadAll();
        game.RunFor(.5f);
        Assert.Empty(loader.Transform.Children);
        Assert.False(loader.IsAnyLoaded || loader.IsLoading);
    }

    [Fact]
    public void WithAnAutoLoaderItFollowsTheActivityOfItsObject()
    {
        using var game = new TestGame();
        var loader = new GameObjectLoader { Reference = LoadedThings.Lantern };
        var house = game.Add(
            new GameObject("House")
            {
                loader,
                new GameObjectAutoLoader { LoadEvent = LoadEvent.Enable, UnloadEvent = UnloadEvent.Disable },
            }
        );
        game.RunFor(.5f);
        Assert.Single(loader.Transform.Children);

        house.Active = false;
        game.RunFor(.5f);
        Assert.Empty(loader.Transform.Children);

        house.Active = true;
        game.RunFor(.5f);
        Assert.Single(loader.Transform.Children);
    }

    [Fact]
    public void WhatIsHandedOverOutlivesItsFirstLoader()
    {
        using var game = new TestGame();
        var (first, second) = (game.Add(new GameObjectLoader()), game.Add(new GameObjectLoader()));
        GameObject? made = null;
        first.Load(LoadedThings.Lantern, loaded => made = loaded);
        game.RunUntil(() => made is not null);

        // Both steps are needed. The new parent keeps the lantern from going down with the first
        // loader's object, and the tracking entry lets second unload it.
        made!.Transform.SetParent(second.Transform);
        second.AddTrackedObject(first.RemoveTrackedObject(made)!);
        first.GameObject.Destroy();
        game.Step();
        Assert.True(made.Exists());
        // An object that the loader does not track gives null.
        Assert.Null(second.RemoveTrackedObject(second.GameObject));

        second.Unload(made);
        Assert.False(made.Exists());
    }
}

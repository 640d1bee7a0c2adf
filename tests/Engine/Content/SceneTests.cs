/*
 * Loads and unloads the scenes that SampleContent describes and checks what stands in them, in
 * which order hooks and creation run, and what is left after a failure. A test starts in a scene
 * named (first), which a load without add replaces. Errors that the game collects are fetched with
 * TakeErrors.
 */
namespace Engine.Tests;

public sealed class SceneTests : IDisposable
{
    private readonly TestGame _game = new();

    private SceneList Scenes => _game.Game.Scenes;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ASceneCollectsItsRootsAndJoinsThemBeforeAnythingRuns()
    {
        var town = Scenes.Load("Town");

        // Square leads through its order of -1; the three houses come from one method and keep the
        // order in which it yields them.
        Assert.Equal("Square Bridge House 1 House 2 House 3", string.Join(' ', town.Roots));
        Assert.Same(Scenes.FindByName("Rail"), Scenes.Find<SampleLamp>()!.LightsUp);
        Assert.True(Scenes.Find<SampleLamp>()!.KnewAtCreation);
    }

    [Fact]
    public void StartHooksRunInOrderAroundTheFirstScene()
    {
        _game.Game.Start("Yard");

        // Both hooks run before the first load, when the scene (first) is still active, and again
        // after it, with EarlyHook ahead each time by its order of -1.
        Assert.Equal(["early (first)", "late (first)", "early Yard", "late Yard"], EarlyHook.Calls.Value);
    }

    [Fact]
    public void ScenesComeAndGoButKeptObjectsStay()
    {
        var kept = new GameObject("kept");
        var lost = _game.Add(new GameObject("lost") { kept });
        Scenes.Keep(kept);
        var unloaded = new List<string>();
        Scenes.Unloaded += scene => unloaded.Add(scene.Name);

        var town = Scenes.Load("Town");
        var more = Scenes.Load("Yard", add: true);

        // Keep takes the object out of its parent, so it outlives it; loading Yard with add leaves
        // Town loaded and active.
        Assert.Equal((true, false), (kept.Exists(), lost.Exists()));
        Assert.Equal([Scenes.Permanent, town, more], Scenes.All);
        Assert.Same(town, Scenes.Active);
        Assert.Same(more, Scenes.Get("Yard"));

        Scenes.Unload(more);
        Assert.Null(Scenes.FindByName("Fence"));
        Assert.Equal(["(first)", "Yard"], unloaded);
    }

    [Fact]
    public void WhatLastHooksLeaveBehindGoesWithTheScene()
    {
        var left = new List<GameObject>();
        // The chest and the hen stand in two scenes that both go. Each drops a feather into the
        // active scene while it is disabled, and these late arrivals must go as well.
        Scenes.Load("Yard", add: true).Add(new GameObject("chest") { new Dropper { Left = left } });
        _game.Add(new GameObject("hen") { new Dropper { Left = left } });

        Scenes.Load("Town");

        Assert.Equal(["feather", "feather"], left.Select(thing => thing.Name));
        Assert.DoesNotContain(left, thing => thing.Exists());
    }

    [Fact]
    public void ObjectsAreFoundByTagNameAndClassInTheOrderOfTheTree()
    {
        _game.Add(
            new GameObject("a")
            {
                new GameObject("off", tag: "ore", active: false) { new SampleLamp() },
                new GameObject("b", tag: "ore") { new SampleLamp() },
            }
        );
        _game.Add(new GameObject("c", tag: "ore"));

        // The object named off comes earlier in the tree but is inactive, so a search passes over
        // it unless told to include it.
        Assert.Equal("b", Scenes.FindByTag("ore")!.Name);
        Assert.Equal(["b", "c"], Scenes.FindAllByTag("ore").Select(found => found.Name));
        Assert.Null(Scenes.FindByName("off"));
        Assert.Equal("b", Scenes.Find<SampleLamp>()!.Name);
        Assert.Equal("off", Scenes.Find<SampleLamp>(inactive: true)!.Name);
        Assert.Equal(2, Scenes.FindAll<SampleLamp>(inactive: true).Count);
    }

    [Fact]
    public void ABrokenRootLeavesAStandInAndTheRestOfItsScene()
    {
        var ruins = Scenes.Load("Ruins");

        // These are the wall yielded before the exception, a StandIn for what failed, and the
        // ground from another method.
        Assert.Equal(3, ruins.Roots.Count);
        Assert.Contains("Walls", Assert.Single(Scenes.FindAll<StandIn>()).Key);
        Assert.Contains("no stone", Assert.Single(_game.TakeErrors()).Message);
    }

    [Fact]
    public void AMissingSceneLeavesTheOthersAlone()
    {
        var thing = _game.Add(new GameObject("thing"));

        // The load throws without taking the present scene down, and the error is also reported to
        // the game.
        Assert.Contains("Nowhere", Assert.Throws<LoadException>(() => Scenes.Load("Nowhere")).Message);
        Assert.True(thing.Exists());
        Assert.Single(_game.TakeErrors());
    }

    private sealed class Dropper : Component
    {
        public required List<GameObject> Left { get; init; }

        protected override void OnDisable() => Left.Add(Game.Current.Scenes.Active.Add(new GameObject("feather")));
    }
}

internal class LateHook : StartHook
{
    protected virtual string Name => "late";

    public override void BeforeFirstScene() => Write();

    public override void AfterFirstScene() => Write();

    private void Write() => EarlyHook.Calls.Value.Add($"{Name} {Game.Current.Scenes.Active.Name}");
}

[Order(-1)]
internal sealed class EarlyHook : LateHook
{
    public static readonly PerGame<List<string>> Calls = new(() => []);

    protected override string Name => "early";
}

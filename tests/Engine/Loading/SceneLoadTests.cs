/*
 * Starts scene loads with Begin and steps the game until they finish, wait or are released. The
 * old scene stays in place until the new one is activated, and only then do its objects and its
 * time scale requests go. The content classes at the end supply the scenes, with SlowStone
 * recording whether enabling waited for the creation of the whole scene.
 */
using System.Diagnostics;

namespace Engine.Tests;

public sealed class SceneLoadTests : IDisposable
{
    private readonly TestGame _game = new();

    private SceneList Scenes => _game.Game.Scenes;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ABigSceneIsSpreadOverFramesAndEnabledAsAWhole()
    {
        _game.Game.KeepsFrameRate = true;
        _game.Game.Loader.Budget = 1;
        var old = _game.Add(new GameObject("old"));
        var load = Scenes.Begin("Quarry");
        int frames = 0;
        float progress = 0;

        while (!load.IsDone)
        {
            _game.Step();
            frames++;
            Assert.InRange(load.Progress, progress, 1);
            progress = load.Progress;
            // Stones made so far must stay inactive until the load is done, or half a scene would
            // already be running.
            if (!load.IsDone)
                Assert.DoesNotContain(Scenes.FindAll<SlowStone>(), stone => stone.IsActive);
        }

        // 200 stones at 0.2 ms or more need at least 40 ms of creation, so a load that took fewer
        // than 10 frames was not spread out.
        Assert.InRange(frames, 10, 10000);
        Assert.False(old.Exists());
        Assert.Equal(QuarryContent.Stones, Scenes.FindAll<SlowStone>().Count(stone => stone.SawAllCreated));
    }

    [Fact]
    public void TheChangeWaitsUntilItIsAllowed()
    {
        var old = _game.Add(new GameObject("old"));
        // The request outlives the waiting phase but not the scene change: the scale is 0.5 while
        // the load is held back and 1 afterwards, although this variable is not disposed until the
        // test ends.
        using var slow = _game.Game.Clock.TimeScale.Request(0.5f);
        var load = Scenes.Begin("Town");
        // Has to be set before the first step, while the load cannot have activated yet.
        load.AllowActivation = false;

        _game.WaitFor(() => load.IsReady, 1);
        _game.RunFor(0.5f);
        Assert.Equal((false, true, 0.5f), (load.IsDone, old.Exists(), Time.Scale));

        load.AllowActivation = true;
        _game.WaitFor(() => load.IsDone, 1);
        Assert.Equal(("Town", false, 1f), (Scenes.Active.Name, old.Exists(), Time.Scale));
    }

    [Fact]
    public void ASceneThatWaitsForItsModelsComesWithThem()
    {
        var load = Scenes.Begin("Gallery");
        load.WaitsForModels = true;

        _game.Await(() => load.IsDone);

        // GetIfBuilt does not give null here, so the mesh was there when the load reported done.
        Assert.NotNull(Assert.Single(Scenes.FindAll<MeshRenderer>()).Model!.GetIfBuilt(Display.Current.Detail));
    }

    [Fact]
    public void ACancelledLoadChangesNothing()
    {
        var old = _game.Add(new GameObject("old"));
        var load = Scenes.Begin("Town");

        load.Release();
        _game.RunFor(0.1f);

        Assert.True(old.Exists());
        Assert.Equal("(first)", Scenes.Active.Name);
    }
}

[Content]
public static class QuarryContent
{
    public const int Stones = 200;

    [InScene("Gallery")]
    public static GameObject Statue() =>
        new("Statue") { new MeshRenderer { Model = new Model("Statue", static _ => new Mesh("Statue", [], [])) } };

    [InScene("Quarry")]
    public static IEnumerable<GameObject> All()
    {
        // The sequence is lazy: each stone is constructed when the next one is asked for, so the
        // work can be split between frames. Returning a finished list would construct all of them
        // in one go.
        for (int i = 0; i < Stones; i++)
            yield return new GameObject($"Stone {i}") { new SlowStone() };
    }
}

/// <summary>Takes a while to create, like something that generates its shape.</summary>
public sealed class SlowStone : Component
{
    /// <summary>
    /// Counted per game, so that games running at the same time do not add to each other's number.
    /// </summary>
    private static readonly PerGame<int> Created = new();

    [Runtime]
    public bool SawAllCreated { get; private set; }

    protected override void OnCreate()
    {
        // Spins instead of sleeping, because a sleep can last far longer than 0.2 ms.
        long start = Stopwatch.GetTimestamp();
        while (Stopwatch.GetElapsedTime(start).TotalMilliseconds < 0.2)
            Thread.SpinWait(10);
        Created.Value++;
    }

    /// <summary>
    /// True only if all 200 OnCreate calls came before this one; enabling stones one by one would
    /// leave it false for the early ones.
    /// </summary>
    protected override void OnEnable() => SawAllCreated = Created.Value == QuarryContent.Stones;
}

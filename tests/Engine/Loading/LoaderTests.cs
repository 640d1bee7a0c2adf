/*
 * Requests objects, templates and assets from the game's Loader and follows the returned handle
 * through success, failure, delay and cancellation. A request is still open when the call returns,
 * and Step or RunFor carries it on unless Complete forces it. Releasing the handle gives up the
 * result or cancels what is still pending.
 */
namespace Engine.Tests;

public sealed class LoaderTests : IDisposable
{
    private readonly TestGame _game = new();

    private Loader Loader => _game.Game.Loader;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AnObjectArrivesInALaterFrameUnderItsParentAndGoesWithTheHandle()
    {
        var parent = _game.Add(new GameObject("parent", at: new(5, 0, 0)));

        var load = Loader.Spawn("Lamp", parent, at: new(6, 0, 0));
        Assert.Equal((true, false, null), (load.IsValid, load.IsDone, load.Result));

        _game.Step();
        Assert.True(load.Succeeded);
        // The position passed to Spawn is in world space: 6 less the parent's 5 leaves a local 1.
        Assert.Equal(("Lamp", new Vector3(1, 0, 0)), (load.Result!.Name, load.Result.Transform.LocalPosition));
        GameObject? told = null;
        // The load is already done, so the handler has to be called right at the subscription for
        // the next assertion to hold.
        load.Completed += done => told = done.Result;
        Assert.Same(load.Result, told);

        load.Release();
        // A second Release must do no harm.
        load.Release();
        Assert.False(load.IsValid);
        Assert.False(told.Exists());
    }

    [Theory]
    [InlineData("Broken", "no glass")]
    [InlineData("Nothing", "Nothing")]
    [InlineData("Lamp", "the server is gone")]
    public void AFailureIsReportedAndLeavesAStandIn(string key, string reason)
    {
        // This trouble is set in all three cases but touches only the key "Lamp"; the other two
        // keys fail for their own reasons.
        Loader.Troubles["Lamp"] = new LoadTrouble(Failure: new IOException("the server is gone"));
        var lines = new List<string>();
        _game.Game.Log.Written += line => lines.Add(line.Text);

        var load = Loader.Spawn(key);
        _game.Step();

        Assert.True(load.Failed);
        Assert.Contains(key, load.Result!.Name);
        Assert.Contains(reason, load.Error!.Message);
        Assert.Contains(lines, line => line.Contains(key) && line.Contains(reason));
        Assert.IsType<LoadException>(Assert.Single(_game.TakeErrors()));
    }

    [Fact]
    public void ADelayCanBeSimulatedWaitedForAndCutShort()
    {
        Loader.TroubleOfAll = new LoadTrouble(Delay: 1);
        var patient = Loader.LoadTemplate("Lamp");
        var hasty = Loader.LoadAsset<SampleAsset>("First");
        var cancelled = Loader.Build(SampleContent.Lamp);

        // Complete ends the wait at once, despite the simulated second.
        Assert.Same(SampleContent.First, hasty.Complete());
        cancelled.Release();
        // 0.9 seconds fall short of the delay of 1, and the 0.2 below bring it to 1.1.
        _game.RunFor(0.9f);
        Assert.False(patient.IsDone);

        _game.RunFor(0.2f);
        Assert.Equal(SampleContent.Lamp, patient.Result);
        Assert.True(cancelled.Task.IsCanceled);
        Assert.False(Loader.IsLoading);
    }

    [Fact]
    public void NothingIsMadeForAParentThatIsGone()
    {
        var parent = _game.Add(new GameObject("parent"));
        var load = Loader.Spawn(SampleContent.Lamp, parent);

        parent.Destroy();
        _game.Step();

        // A vanished parent cancels the load instead of failing it. The search includes inactive
        // objects, so a lamp made but left disabled would be found as well.
        Assert.True(load.Task.IsCanceled);
        Assert.Null(_game.Game.Scenes.Find<SampleLamp>(inactive: true));
    }
}

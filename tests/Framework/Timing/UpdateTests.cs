/*
 * Checks the two ways of having a method called by frame count: repeated updates with an interval,
 * and calls after a number of frames. Both tests write down frame numbers relative to their start,
 * so the expected lists show exactly when each call came.
 */
namespace Velmora.Tests;

public sealed class UpdateTests
{
    [Fact]
    public void CallsComeInTheirIntervalUntilTheyAreStopped()
    {
        using var game = new TestGame();
        List<int> often = [];
        List<int> seldom = [];
        // The first frame to be stepped counts as 0, so interval 3 gives 0, 3 and 6 in seven
        // frames.
        var first = Time.Frame + 1;
        var everyFrame = AdvanceUpdateManager.StartUpdate(() => often.Add(Time.Frame - first), Updates.Update, 0);
        AdvanceUpdateManager.StartUpdate(() => seldom.Add(Time.Frame - first), Updates.LateUpdate, 3);
        AdvanceUpdateManager.StartUpdate(() => throw new IOException("once"), Updates.Update, 100);

        game.Step();
        game.Step();
        AdvanceUpdateManager.Stop(everyFrame);
        // Stopping the same update a second time must do no harm.
        AdvanceUpdateManager.Stop(everyFrame);
        for (var i = 0; i < 5; i++)
            game.Step();

        Assert.Equal([0, 1], often);
        Assert.Equal([0, 3, 6], seldom);
        Assert.Single(game.TakeErrors());
        Assert.Throws<ArgumentOutOfRangeException>(() =>
            AdvanceUpdateManager.StartUpdate(static () => { }, Updates.Dont)
        );
    }

    [Fact]
    public void AMethodIsCalledAfterItsFramesAlsoInAnotherScene()
    {
        using var game = new TestGame();
        List<int> calls = [];
        var start = Time.Frame;
        void Call() => calls.Add(Time.Frame - start);

        MethodInvoker.CallAfterFrames(Call, 2, loop: true);
        MethodInvoker.CallAfterFrames(Call, 0);
        MethodInvoker.CallAfterFrames(Call, 4);
        // Takes away the call added last, the one after 4 frames. The call after 0 frames then
        // comes in frame 1 and the looped one after 2 in frames 3 and 6.
        MethodInvoker.RemoveInvokedMethod(Call);
        game.Game.Scenes.Unload(game.Game.Scenes.Active);
        for (var i = 0; i < 7; i++)
            game.Step();
        MethodInvoker.RemoveInvokedMethod(Call);
        for (var i = 0; i < 7; i++)
            game.Step();

        Assert.Equal([1, 3, 6], calls);
    }
}

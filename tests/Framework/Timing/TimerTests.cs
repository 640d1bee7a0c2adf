/*
 * Checks the countdowns and conditional waits of the shared timer set by running the game and
 * noting the order of the callbacks.
 */
namespace Velmora.Tests;

public sealed class TimerTests
{
    [Fact]
    public void CountsDownInTheTimeItIsToldTo()
    {
        using var game = new TestGame();
        List<string> calls = [];
        var updates = 0;

        // A time of zero calls back within this call, before a frame has passed.
        Timer.Set.Scaled(0, () => calls.Add("now"));
        Timer.Set.Scaled(1, () => calls.Add("scaled"), () => updates++);
        Timer.Set.Unscaled(1, () => calls.Add("real"));
        Assert.Equal(["now"], calls);
        // With the scale at 0 the scaled timer can't end, though its update callback still comes.
        game.Game.Clock.Scale = 0;
        game.RunFor(1.1f);

        Assert.Equal(["now", "real"], calls);
        Assert.True(updates > 50);
    }

    [Fact]
    public void AWaitEndsByItsConditionOrItsTime()
    {
        using var game = new TestGame();
        List<string> calls = [];
        var isOpen = false;

        Timer.Set.WaitFor(() => isOpen, () => calls.Add("open"));
        // This condition never holds, so only the limit of .5 seconds ends the wait.
        Timer.Set.WaitFor(() => false, () => calls.Add("late"), maxTime: 0.5f);
        game.RunFor(0.6f);
        isOpen = true;
        game.Step();

        Assert.Equal(["late", "open"], calls);
    }
}

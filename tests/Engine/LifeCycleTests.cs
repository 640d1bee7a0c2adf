/*
 * Adds a counting component to a fresh game and steps it twice, so the count shows one OnFrame
 * call per Step.
 */
namespace Engine.Tests;

public sealed class LifeCycleTests
{
    private sealed class Counter : Component
    {
        public int Frames;

        protected override void OnFrame() => Frames++;
    }

    [Fact]
    public void AnActiveComponentIsCalledOnceAFrame()
    {
        using var game = new TestGame();
        var counter = new Counter();
        game.Add(counter);

        game.Step();
        game.Step();

        Assert.Equal(2, counter.Frames);
    }
}

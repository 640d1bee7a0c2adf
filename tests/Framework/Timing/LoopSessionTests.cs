namespace Velmora.Tests;

public sealed class LoopSessionTests
{
    private const int Budget = 40;

    [Fact]
    public void OnlyTheLoopsOwnWorkUsesUpItsTimeHoweverSlowTheFramesAre()
    {
        using var game = new TestGame();
        var session = new LoopSession(Budget);
        Assert.False(session.ShouldSkipWithAutoReset);
        Thread.Sleep(Budget + 1);
        Assert.True(session.ShouldSkipWithAutoReset);

        game.Step();
        Thread.Sleep(Budget + 1);

        Assert.False(session.ShouldSkipWithAutoReset);
        Thread.Sleep(Budget + 1);
        Assert.True(session.ShouldSkipWithAutoReset);
    }
}

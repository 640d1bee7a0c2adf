/*
 * Checks that a loop session's budget of 40 ms is not charged for time that passes between two
 * rounds of work.
 */
namespace Velmora.Tests;

public sealed class LoopSessionTests
{
    [Fact]
    public void OnlyTheLoopsOwnWorkUsesUpItsTimeHoweverSlowTheFramesAre()
    {
        using var game = new TestGame();
        var clock = new HandClock();
        var session = new LoopSession(40, clock);
        Assert.False(session.ShouldSkipWithAutoReset);
        clock.Milliseconds += 40;
        Assert.True(session.ShouldSkipWithAutoReset);

        game.Step();
        // These 500 ms pass after the session has reported its time as used up and before it is
        // asked again, so the next answer is false.
        clock.Milliseconds += 500;

        Assert.False(session.ShouldSkipWithAutoReset);
        clock.Milliseconds += 40;
        Assert.True(session.ShouldSkipWithAutoReset);
    }

    private sealed class HandClock : TimeProvider
    {
        public long Milliseconds { get; set; }

        /// <summary>
        /// At 1000 ticks a second one timestamp unit is one millisecond.
        /// </summary>
        public override long TimestampFrequency => 1000;

        public override long GetTimestamp() => Milliseconds;
    }
}

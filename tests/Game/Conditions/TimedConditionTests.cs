/*
 * Checks a condition that is not met for some seconds after Use and then is met again. The wait is
 * kept under the Id and measured by the game's clock, which the tests move forwards and backwards
 * to show how far a wait depends on it.
 */
namespace Torvik.Conditions.Tests;

public sealed class TimedConditionTests
{
    [Fact]
    public void AUseTakesItAwayForAWhile()
    {
        using var game = new TestGame();
        var offer = new TimedCondition { Id = "offer", Seconds = 60 };
        Assert.True(offer.IsMet);

        offer.Use();
        Assert.False(offer.IsMet);
        Assert.InRange(offer.Remaining.TotalSeconds, 59, 60);
        // Another object with the same Id sees the use, since the wait belongs to the Id.
        Assert.False(new TimedCondition { Id = "offer" }.IsMet);

        game.RunFor(61, .5f);
        Assert.True(offer.IsMet);
        offer.Use();
        offer.ResetTimer();
        Assert.True(offer.IsMet);
    }

    /// <summary>
    /// A year ahead, the 60 s are long over. A year back, the use lies in the future and the wait
    /// would last over a year, so it is dropped. A new Use then has to count from the changed
    /// clock.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void NoWrongClockTakesItAwayForYears(int years)
    {
        using var game = new TestGame();
        game.Game.Clock.Utc = new DateTimeOffset(2030, 1, 1, 0, 0, 0, default);
        var offer = new TimedCondition { Seconds = 60 };
        offer.Use();
        game.Game.Clock.Utc = game.Game.Clock.Utc.AddYears(years);
        Assert.True(offer.IsMet);
        offer.Use();
        Assert.False(offer.IsMet);
    }

    /// <summary>The trusted time is seldom exactly that of the machine.</summary>
    [Fact]
    public void AClockThatIsPutRightByAMomentEndsNoWait()
    {
        using var game = new TestGame();
        game.Game.Clock.Utc = new DateTimeOffset(2030, 1, 1, 0, 0, 0, default);
        var offer = new TimedCondition { Seconds = 60 };
        offer.Use();
        // The rest is now about 60.3 s, slightly more than the full wait. That must still count as
        // waiting, unlike a clock that is a year off.
        game.Game.Clock.Utc = game.Game.Clock.Utc.AddSeconds(-.3);
        Assert.False(offer.IsMet);
    }
}

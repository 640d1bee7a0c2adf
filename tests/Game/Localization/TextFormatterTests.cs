/*
 * Checks the short forms in which TextFormatter writes amounts of money and spans of time.
 */
namespace Torvik.Localization.Tests;

public sealed class TextFormatterTests
{
    /// <summary>
    /// Digits are cut, not rounded: 1999 gives 1.9K. One decimal stays up to 100.0 and goes from
    /// 101 on.
    /// </summary>
    [Theory]
    [InlineData(-5, "-5")]
    [InlineData(999, "999")]
    [InlineData(1000, "1.0K")]
    [InlineData(1999, "1.9K")]
    [InlineData(99_999, "99.9K")]
    [InlineData(100_000, "100.0K")]
    [InlineData(101_000, "101K")]
    [InlineData(999_999, "999K")]
    [InlineData(1_000_000, "1.0M")]
    [InlineData(1_000_000_000_000_000, "1.0aa")]
    [InlineData(long.MaxValue, "9.2bb")]
    public void AmountsAreCutToTheirUnit(long amount, string text) =>
        Assert.Equal(text, TextFormatter.FormatCurrency(amount));

    /// <summary>
    /// Smaller units are dropped, and anything under a second, even a negative time, shows as 1 s.
    /// </summary>
    [Theory]
    [InlineData("1.00:30:00", "1 d 0 h")]
    [InlineData("01:00:00", "1 h 0 m")]
    [InlineData("00:59:59", "59 m 59 s")]
    [InlineData("00:00:00.4", "1 s")]
    [InlineData("-00:00:07", "1 s")]
    public void TimesShowTheirTwoLargestUnits(string time, string text)
    {
        using var game = new TestGame();
        Assert.Equal(text, TextFormatter.FormatTime(TimeSpan.Parse(time)));
    }
}

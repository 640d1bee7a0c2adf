/*
 * Covers energy that refills by the clock, with the game's Utc time set by hand. A second
 * EnergyNode with the same Id stands for a later run, so the elapsed time can only come from what
 * was saved.
 */
namespace Torvik.Economy.Tests;

public sealed class EnergyTests
{
    /// <summary>A kettle that gains one unit a minute, up to five.</summary>
    private static EnergyNode Kettle(int first) =>
        new()
        {
            Id = "kettle",
            StartValue = new("first", first),
            Capacity = new("capacity", 5),
            Seconds = new("seconds", 60),
        };

    /// <summary>
    /// After 70 seconds one minute is used up and 10 seconds count toward the next unit, which
    /// leaves 50. A clock set back by a year takes nothing away and leaves a whole minute to wait.
    /// </summary>
    [Theory]
    [InlineData(3, 50, 3, 10)]
    [InlineData(3, 70, 4, 50)]
    [InlineData(3, 120, 5, 0)]
    [InlineData(0, 190, 3, 50)]
    [InlineData(0, 365 * 24 * 3600, 5, 0)]
    [InlineData(3, -365 * 24 * 3600, 3, 60)]
    public void ItFillsAlsoWhileNobodyLooks(int first, int seconds, int value, int untilNext)
    {
        using var game = new TestGame();
        game.Game.Clock.Utc = new DateTimeOffset(2030, 1, 1, 0, 0, 0, default);
        Assert.Equal(first, Kettle(first).Value);
        game.Game.Clock.Utc = game.Game.Clock.Utc.AddSeconds(seconds);

        // The next run of the program.
        var kettle = Kettle(first);
        Assert.Equal(value, kettle.Value);
        if (!kettle.IsFull)
            Assert.Equal(untilNext, kettle.TimeLeftToRestore.TotalSeconds);
    }

    [Fact]
    public void AFullOneBeginsToCountWhenSomethingIsTaken()
    {
        using var game = new TestGame();
        var kettle = Kettle(5);
        game.Game.Clock.Utc += TimeSpan.FromHours(1);
        kettle.Spend(2);
        // The hour spent full earns no credit, so the wait starts at 60 seconds with the spending.
        Assert.Equal((3, 60), (kettle.Value, kettle.TimeLeftToRestore.TotalSeconds));
        // Asking for 9 when 3 are left empties the kettle and does not go below zero.
        kettle.Spend(9);
        Assert.Equal(0, kettle.Value);
    }
}

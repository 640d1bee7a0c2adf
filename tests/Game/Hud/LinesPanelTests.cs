/*
 * Covers how health is split into lines of 100: 1,500 gives 15, 99 gives none, and even 900,000
 * stays at 20.
 */
using Torvik.Combat;

namespace Torvik.Hud.Tests;

public sealed class LinesPanelTests
{
    [Theory]
    [InlineData(99, 0, 5)]
    [InlineData(1_500, 15, 5)]
    [InlineData(2_000, 20, 5)]
    [InlineData(3_000, 18, 3)]
    [InlineData(900_000, 20, 1)]
    public void LongLinesTakeThePlaceOfManyShortOnes(int health, int lines, int longEvery) =>
        Assert.Equal((lines, longEvery), LinesPanelScript.CalculateLines(new(20, 100, 5, true), health));
}

/*
 * Checks that a list made by Page.List, when shown new data, keeps the objects of unchanged
 * entries and stands in the order of the data. Each character becomes an object named after it, so
 * the joined names give the string back.
 */
namespace Torvik.Ui.Tests;

public sealed class PageTests
{
    [Theory]
    [InlineData("abc", "aXc", "ac")]
    [InlineData("abc", "XbY", "b")]
    [InlineData("abc", "ab", "ab")]
    [InlineData("abc", "bc", "")]
    [InlineData("ab", "abc", "ab")]
    public void WhatHasNotChangedStaysAndAllStandInOrder(string before, string after, string kept)
    {
        using var game = new TestGame();
        var page = new Page<string, bool>();
        var row = page.List(
            new GameObject("Row"),
            static shown => shown.Select(static one => $"{one}").ToArray(),
            static one => new GameObject(one)
        );
        game.Add(row).Add(page);
        page.Show(before);
        game.Step();
        var old = row.ToArray();

        page.Show(after);
        game.Step();

        Assert.Equal(after, string.Concat(row.Select(static one => one.Name)));
        // Objects are compared, not names. From "abc" to "bc" nothing is kept, since both letters
        // moved to another place, while "XbY" keeps the b at its old place.
        Assert.Equal(kept, string.Concat(row.Intersect(old).Select(static one => one.Name)));
    }
}

/*
 * Feeds PlayerName raw names with white space, invisible characters, broken surrogates and
 * piled-up marks, and compares what Clean and Shorten leave.
 */
using Torvik.Multiplayer;

namespace Torvik.Tests.Multiplayer;

/// <summary>Names come from other machines, so no character in them may spoil a screen.</summary>
public sealed class PlayerNameTests
{
    /// <summary>
    /// The third row keeps 16 characters. Of the five marks on Z two stay, markup is left as it is,
    /// and null gives an empty text.
    /// </summary>
    [Theory]
    [InlineData("  Miss \t\n Gravel  ", "Miss Gravel")]
    [InlineData("<b>Bob</b>", "<b>Bob</b>")]
    [InlineData("A very long name indeed", "A very long name")]
    [InlineData("\u202Eright to left\u202C", "right to left")]
    [InlineData("Z\u0335\u0322\u0321\u031B\u0337a", "Z\u0335\u0322a")]
    [InlineData("\uD83D broken", "broken")]
    [InlineData("\u200B\u2060\u0007", "")]
    [InlineData("\u3164Miss\u2800Gravel\u3164", "Miss Gravel")]
    [InlineData("\u3164\u2800", "")]
    [InlineData(null, "")]
    public void WhatCanBeReadIsLeft(string? name, string clean) => Assert.Equal(clean, PlayerName.Clean(name));

    [Fact]
    public void ALetterIsNeverCutInTwo()
    {
        // One visible letter made of 11 UTF-16 units: four pairs and three joiners. After "Digger"
        // that makes 17, over the 16 allowed, so it goes as a whole. After "We" it makes 13 and
        // stays, while a second one would make 24.
        const string Family = "👨‍👩‍👧‍👦";

        Assert.Equal("Digger", PlayerName.Clean("Digger" + Family));
        Assert.Equal("We" + Family, PlayerName.Clean("We" + Family + Family));
        Assert.Equal("We", PlayerName.Shorten("We" + Family));
    }
}

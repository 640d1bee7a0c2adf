/*
 * Checks StringParser in both directions, including numerals that break the usual rules.
 */
namespace Velmora.Tests;

public sealed class StringParserTests
{
    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(3999, "MMMCMXCIX")]
    [InlineData(4, "IV")]
    [InlineData(0, "")]
    public void NumbersAreWrittenAsRomansDid(int number, string roman)
    {
        Assert.Equal(roman, StringParser.GetRomanNumber(number));
        Assert.Equal(number, StringParser.GetIntFromRoman(roman));
    }

    [Fact]
    public void WhatNobodyWritesIsReadAllTheSame()
    {
        // The results fit a rule that takes off a letter standing directly before a larger one and
        // adds the rest: IIV is 1 - 1 + 5, IM is 1000 - 1.
        Assert.Equal((5, 999), (StringParser.GetIntFromRoman("IIV"), StringParser.GetIntFromRoman("IM")));
        Assert.Throws<ArgumentException>(() => StringParser.GetIntFromRoman("iv"));
    }
}

/*
 * Checks the command line in both directions. Each line of the help text must be accepted by the
 * parser and have its first word in docs/starting.md, and word lists that cannot be understood
 * must end in a FormatException whose message fits on one line.
 */
namespace Torvik.App.Tests;

public sealed class StartOptionsTests
{
    [Fact]
    public void EachOptionOfTheHelpIsUnderstoodAndOnItsPage()
    {
        var page = File.ReadAllText(Path.Combine(PictureFolder.Path, "..", "..", "docs", "starting.md"));
        foreach (var line in StartOptions.From(["--help"]).Answer!.Split('\n'))
        {
            // A help line of the form "--x LEVEL  text" gives the words "--x" and "high". A comma
            // followed by a blank leaves an empty word, which is dropped before parsing.
            var example = line.Split("  ")[0].Replace("LEVEL", "high", StringComparison.Ordinal).Split([' ', ',']);
            Assert.Contains($"`{example[0]}", page, StringComparison.Ordinal);
            // A picture needs to know which frame is the last.
            StartOptions.From([.. example.Where(static word => word.Length > 0), "--frames", "1"]);
        }
    }

    [Theory]
    [InlineData("--sceen", "Neighbours")]
    [InlineData("Neighbours")]
    [InlineData("--quality", "best")]
    [InlineData("--quality")]
    [InlineData("--size", "1280")]
    [InlineData("--size", "0x720")]
    [InlineData("--size")]
    [InlineData("--frames", "--developer")]
    [InlineData("--fixed", "0,0333")]
    [InlineData("--picture", "shot.png")]
    public void WhatIsNotUnderstoodIsNotIgnored(params string[] words)
    {
        var error = Assert.Throws<FormatException>(() => StartOptions.From(words));
        Assert.DoesNotContain('\n', error.Message);
    }
}

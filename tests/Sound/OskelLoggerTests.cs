/*
 * Checks the text that OskelLogger builds: the prefix of exception messages, accented words that
 * are kept aside until a message is formatted, and decorations that become markup only if the
 * formatter writes it.
 */
namespace Oskel.Tests;

public sealed class OskelLoggerTests
{
    [Fact]
    public void MessagesHaveOneShape()
    {
        using var game = new TestGame();
        // Braces in the text stay as they are and are not read as format items.
        Assert.Equal("Oskel Sounds Manager - Too {loud}.", OskelLogger.FormatExceptionMessage("Too {loud}."));
        Assert.Equal(
            $"Oskel Sounds Manager - One{Environment.NewLine}two{Environment.NewLine}",
            OskelLogger.FormatExceptionMessage("One\ntwo")
        );
    }

    [Fact]
    public void AccentsAreForTheNextMessage()
    {
        using var game = new TestGame();
        var message = $"{OskelLogger.Accent("Bells", "#fff")} and {OskelLogger.Accent(3, "#fff")}";
        // Accent keeps the word and returns a numbered place for it. FormatMessage fills the
        // places and empties the store, so the next accent starts at {0} again.
        Assert.Equal("{0} and {1}", message);
        Assert.Equal("Bells and 3", OskelLogger.FormatMessage(message));
        Assert.Equal("{0}", OskelLogger.Accent("again", "#fff"));
    }

    [Fact]
    public void WordsAreDressedWhereMarksAreRead()
    {
        var loud = new DecoratableString("loud", new HtmlLogTextFormatter()).Bold().Color("#f00").Link("a.cs");
        // Every call wraps the result so far, so the first one, Bold, ends up innermost.
        Assert.Equal("<a href=\"a.cs\" line=\"1\"><color=#f00><b>loud</b></color></a>", loud.Result);
        Assert.Equal("loud", OskelLogger.BeginDecoration("loud").Bold().Size(3).Result);
    }
}

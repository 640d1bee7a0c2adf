/*
 * Fetches a price from a file of values, then spoils the file or the network and fetches again.
 * The last good values must be served until a good fetch replaces them.
 */
namespace Device.Tests;

public sealed class RemoteValueFileTests
{
    private static string? Price(TestGame game)
    {
        string? price = null;
        var hasAnswered = false;
        // Each call has a new source, so the old values must outlive the object that fetched them.
        var source = new RemoteValueFile();
        source.Fetched += values => (price, hasAnswered) = (values.GetValueOrDefault("price"), true);
        source.FetchFailed += () => hasAnswered = true;

        source.Fetch(ignoreCache: false);
        // The answer must come later, not from within Fetch.
        Assert.False(hasAnswered);
        game.WaitFor(() => hasAnswered, 1);
        return price;
    }

    /// <summary>
    /// The cases are a good file without a network, JSON that is cut short, a name given twice, and
    /// a file without an object.
    /// </summary>
    [Theory]
    [InlineData(true, """{ "price": 15 }""")]
    [InlineData(false, """{ "price": 1""")]
    [InlineData(false, """{ "price": 15, "price": 16 }""")]
    [InlineData(false, "null")]
    public void WhatCantBeFetchedIsAsItWasLast(bool isOffline, string newContent)
    {
        using var game = new TestGame();
        var path = Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName);
        File.WriteAllText(path, """{ "price": 12, "old": 1 }""");
        Assert.Equal("12", Price(game));

        File.WriteAllText(path, newContent);
        Web.HasNetwork = !isOffline;
        Assert.Equal("12", Price(game));

        File.WriteAllText(path, """{ "price": 15 }""");
        Web.HasNetwork = true;
        Assert.Equal("15", Price(game));
    }
}

/*
 * Saves a session as a killed program would leave it, lets LastMultiplayerSession settle it in one
 * step, and checks that the entry is returned and the saved session gone.
 */
using Torvik.Content.Economy;
using Torvik.Content.Matches;
using Torvik.Multiplayer;

namespace Torvik.Content.Multiplayer.Tests;

public sealed class LastSessionTests
{
    /// <summary>The program was killed, and there is no way back: the stand-in has lived there.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(null)]
    public void AMatchWithABotThatIsLostGivesBackWhatItWasEnteredWith(int? price)
    {
        using var game = new TestGame();
        var mode = MatchModes.ClosingTime;
        Currencies.Tickets.Value = 2;
        mode.IsFreeJoinUsed!.Use();
        new SavedSession { ConfigID = mode.Id, Price = price }.Save();
        game.Add(new LastMultiplayerSession());
        game.Step();
        // A price of 1 makes 3 tickets and leaves the free join used; null keeps 2 tickets and
        // gives the free join back.
        Assert.Equal((2 + (price ?? 0), price is null), (Currencies.Tickets.Value, mode.CanJoinForFree));
        Assert.False(SavedSession.TryLoading(out _));
    }
}

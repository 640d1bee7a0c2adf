/*
 * Checks that coins which fly in just after a cutscene has begun leave the purse hidden until play
 * goes on.
 */
using Torvik.Content.Economy;
using Torvik.Economy;

namespace Torvik.Content.Matches.Tests;

public sealed class MatchHudTests
{
    [Fact]
    public void CoinsThatComeAsAFilmBeginsNeitherShowThePurseInItNorTakeItAlong()
    {
        using var game = new TestGame();
        ScreenStates.Gameplay.ChangeAndRegister();
        // Inactive objects are searched as well, so the label is found even while it is hidden.
        var purse = game.Add(MatchHud.Purse()).GetInChildren<CurrencyLabel>(inactive: true)!;
        game.RunFor(1);
        Assert.True(purse.IsActive);

        ScreenStates.Cutscene.ChangeAndRegister();
        game.RunFor(.1f);
        Currencies.MatchCoins.AddWithAnimation(3, new Vector2(100, 100));
        game.RunFor(.5f);
        Assert.False(purse.IsActive);

        ScreenStates.Gameplay.ChangeAndRegister();
        game.RunFor(4);
        Assert.True(purse.IsActive);
    }
}

using Torvik.Content.Economy;
using Torvik.Content.Hero;

namespace Torvik.Content.Town.Tests;

public sealed class SmithyKeysTests
{
    [Fact]
    public void OneKeyBuysOneToolAfterTheOther()
    {
        using var game = new TestGame();
        game.Add(Players.Player());
        game.Add(TownLife.Trade());
        game.Add(TradeScreens.Smithy());
        Currencies.Coins.Add(120);
        ScreenStates.Blacksmith.ChangeAndRegister();
        game.RunFor(1);

        // One press shows the next choice, another buys it. A press that follows too soon buys nothing: nobody can have
        // looked.
        Press(game, 1);
        Press(game, 1);
        Press(game, .1f);
        Press(game, 1);
        Assert.Equal((2, 1), (Upgrades.Pickaxe.Level, Upgrades.Weapon.Level));

        Press(game, 1);
        Assert.Equal((2, 2), (Upgrades.Pickaxe.Level, Upgrades.Weapon.Level));
    }

    private static void Press(TestGame game, float wait)
    {
        InputState.Current.Press(Key.Enter);
        game.RunFor(.1f);
        InputState.Current.Release(Key.Enter);
        game.RunFor(wait);
    }
}

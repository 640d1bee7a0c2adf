using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Ui;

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

        // One shows what is chosen next, the other buys it.
        for (var i = 0; i < 4; i++)
        {
            InputState.Current.Press(Key.Enter);
            game.RunFor(.1f);
            InputState.Current.Release(Key.Enter);
            game.RunFor(1);
        }

        Assert.Equal((2, 2), (Upgrades.Pickaxe.Level, Upgrades.Weapon.Level));
    }
}

using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Shop;
using Torvik.Town;

namespace Torvik.Content.Shop.Tests;

public sealed class TillTests
{
    [Fact]
    public void NothingBehindACountingTillHearsTheKeysOrKeepsItFromCounting()
    {
        using var game = new TestGame();
        StoreGame.Start(game, pays: false);
        game.BeginFirstDay();
        Blacksmith.Instance!.BuyBlacksmith();
        // What follows the building closes a screen that was opened sooner.
        game.RunFor(8);
        new PhoneStore().AfterFirstScene();
        var shop = ShopPanel.Instance!;
        shop.ScrollToSection(ShopSection.Gems);
        game.RunFor(1);
        Assert.True(shop.State.IsActive);
        var gems = Currencies.Gems.Value;
        var till = game.Game.Scenes.Find<StoreTill>()!;
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);
        till.Page.Wish(TillWish.Cancel);
        game.RunFor(1);
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);

        till.Page.Wish(TillWish.Pay);
        game.RunFor(0.5f);
        InputState.Current.Press(Key.Escape);
        game.RunFor(0.5f);
        Assert.True(shop.State.IsActive);

        game.RunFor(7);
        Assert.Equal(gems + 240, Currencies.Gems.Value);
    }
}

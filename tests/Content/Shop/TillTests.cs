/*
 * Tests what a player sees while he pays for something with money. StoreGame.Start sets up the
 * store with the wanted settings, and each test then buys through a product, the till or the page
 * of an offer. Where pays is false, the checkout stays open until the test itself pays or cancels.
 * The settings make the store silent, slow or failing, and the tests look at what stays open
 * meanwhile.
 */
using Device;
using Orlith.TesterGUI;
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Town;
using Torvik.Ui;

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
        // What follows the building of the smithy would close a screen that was opened sooner.
        game.RunFor(8);
        // The till is looked up in the scenes further down, so this has to come first.
        new PhoneStore().AfterFirstScene();
        var shop = ShopPanel.Instance!;
        shop.ScrollToSection(ShopSection.Gems);
        game.RunFor(1);
        Assert.True(shop.State.IsActive);
        var gems = Currencies.Gems.Value;
        var till = game.Game.Scenes.Find<StoreTill>()!;
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);
        // The first purchase is cancelled and begun again, to show that the till takes the keys
        // the second time too.
        till.Page.Wish(TillWish.Cancel);
        game.RunFor(1);
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);
        Assert.True(till.Window.GetInChildren<ButtonFocus>()!.IsActive);

        till.Page.Wish(TillWish.Pay);
        game.RunFor(0.5f);
        // The till is still counting here, half a second after the payment. Escape must not reach
        // the shop behind it.
        InputState.Current.Press(Key.Escape);
        game.RunFor(0.5f);
        Assert.True(shop.State.IsActive);

        game.RunFor(2);
        till.Page.Wish(TillWish.Close);
        // The short limits demand that the till goes at once and that no waiting screen takes its
        // place.
        game.WaitFor(() => !till.Window.IsShown, limit: .1f);
        Assert.False(WaitingScreen.IsShown);
        // What the player gets comes up while the till fades.
        game.WaitFor(static () => OfferItemObtainer.Instance!.Reveal.IsShown, limit: .1f);
        Assert.True(till.Window.GameObject.Active);
        game.RunFor(5);
        // The cancelled purchase brings nothing, so 240 gems are added once.
        Assert.Equal(gems + 240, Currencies.Gems.Value);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyTestersPayByAKey(bool isTester)
    {
        using var game = new TestGame();
        // The access is opened before the store starts, and the test for other players leaves it
        // shut.
        if (isTester)
            TesterAccess.Open();
        StoreGame.Start(game, pays: false);
        new PhoneStore().AfterFirstScene();
        Checkout checkout = null!;
        // The checkout exists only after Buy, so it is caught when the store opens it.
        StoreGame.Store.Opened += opened => checkout = opened;
        ShopProducts.GemPinch.Buy();
        game.RunFor(1);
        InputState.Current.Press(Key.V);
        game.RunFor(2);
        Assert.Equal(isTester ? CheckoutState.Paid : CheckoutState.Asks, checkout.State);
    }

    /// <summary>
    /// Otherwise he could leave the offer or pay once more, and would never read what has become of his money.
    /// </summary>
    [Fact]
    public void APlayerWhoHasPaidForAnOfferWaitsForTheStoreOverIt()
    {
        using var game = new TestGame();
        // The store never answers the purchase, so the game is still waiting when the back button
        // is clicked.
        StoreGame.Start(game, settings: new StoreSettings { Silent = [StoreRequest.Purchase] });
        game.BeginFirstDay();
        SpecialOffers.Crate.Open();
        game.RunFor(2);
        var offer = SpecialOfferView.Instance!;
        offer.Page.Wish(SpecialWish.Buy);
        game.RunFor(2);

        InputState.Current.MoveMouse(offer.Window.Need<ButtonFocus>().BackButton!.Rect.Middle);
        game.Step();
        InputState.Current.Press(MouseButton.Left);
        game.Step();
        InputState.Current.Release(MouseButton.Left);
        game.RunFor(0.1f);
        Assert.True(offer.Window.Active);
    }

    [Fact]
    public void AnOfferThatIsReadBeforeTheStoreAnswersGetsItsPrice()
    {
        using var game = new TestGame();
        StoreGame.Start(game, settings: new StoreSettings { Failing = [StoreRequest.Catalogue] });
        game.Add(ShopContent.Special());
        SpecialOffers.Crate.Open();
        game.RunFor(1);
        Assert.Equal(PurchasingController.NoPrice, SpecialOfferView.Instance!.Page.Shown!.Price);

        // New settings end the failing. The catalogue then arrives on a later attempt, and the
        // open page must show the price without being opened again.
        StoreGame.Store.Settings = new StoreSettings();
        game.WaitFor(static () => PurchasingController.Instance.IsInitialized, limit: 60);
        game.RunFor(.5f);
        Assert.Equal(ShopProducts.MovingInCrate.Price, SpecialOfferView.Instance!.Page.Shown!.Price);
    }

    [Fact]
    public void AnOfferMakesRoomForItsThingsHoweverLateTheyCome()
    {
        using var game = new TestGame();
        StoreGame.Start(game, settings: new StoreSettings { Pending = 10 });
        game.BeginFirstDay();
        SpecialOffers.Crate.Open();
        game.RunFor(2);
        var offer = SpecialOfferView.Instance!;
        offer.Page.Wish(SpecialWish.Buy);
        // Five seconds after the purchase it is still pending and the offer stays. Ten seconds
        // later the things have come, and it must have closed by itself.
        game.RunFor(5);
        Assert.True(offer.Window.Active);
        game.RunFor(10);
        Assert.False(offer.Window.Active);
    }
}

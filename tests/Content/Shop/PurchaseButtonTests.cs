/*
 * Checks the buttons and windows around purchases against a simulated store: buying, refunding,
 * restoring, and the offer to be rid of advertisements. A test usually starts the store through
 * StoreGame, adds its buttons to a TestGame, clicks or calls Buy, and lets the game run on before
 * it looks, because the store's answer arrives while the game is running. StoreSettings make the
 * store slow, silent or unwilling where a test needs that.
 */
using Device;
using Torvik.Monetization;
using Torvik.Shop.Purchases;
using Torvik.Ui;

namespace Torvik.Content.Shop.Tests;

public sealed class PurchaseButtonTests
{
    [Fact]
    public void WhatOneHasForGoodIsOnSaleUntilItIsBoughtAndAgainAfterARefund()
    {
        using var game = new TestGame();
        var product = ShopProducts.PeaceAndQuiet;
        var (price, button, thanks, garden) = (
            new Label(),
            new Button(),
            new GameObject("Thanks"),
            new GameObject("Garden")
        );
        var bought = 0;
        // The button is added before the store starts, so that the test also sees its price text
        // change from a placeholder to the product's price.
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new InAppContentEnabler { ProductNode = product, ObjectsToEnableAfterBought = [garden] },
                new GameObject("Buy")
                {
                    price,
                    button,
                    new NonConsumableButtonIAP
                    {
                        ProductNode = product,
                        PriceText = price,
                        BoughtContent = thanks,
                        OnBought = { () => bought++ },
                    },
                },
            }[thanks, garden]
        );
        var early = price.Text;
        StoreGame.Start(game);
        Assert.True(price.Text == product.Price && early != product.Price);
        AssertSold(false);

        button.Click();
        game.RunFor(3);
        AssertSold(true);
        Assert.Equal(1, bought);

        // The refund has to undo both effects of the purchase and make the button clickable again,
        // without the scene being built anew.
        PurchasingController.Instance.GiveBack(product);
        game.RunFor(3);
        AssertSold(false);

        // Compares all three at once: thanks and garden are there exactly while the button can't
        // be clicked.
        void AssertSold(bool isSold) =>
            Assert.Equal((isSold, isSold, !isSold), (thanks.Active, garden.Active, button.IsInteractable));
    }

    [Fact]
    public void AListenerThatFailsDoesNotCostTheBuyerHisGoods()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var product = ShopProducts.PeaceAndQuiet;
        // Both listeners throw, one before and one after the purchase is granted. Two errors at
        // the end show that the first failure kept neither the goods nor the second listener from
        // their turn.
        product.BeforeBoughtSuccess += static () => throw new InvalidOperationException();
        product.BoughtSuccess += static () => throw new InvalidOperationException();

        product.Buy();
        game.RunFor(3);

        Assert.True(product.IsBought);
        Assert.Equal(2, game.TakeErrors().Count());
    }

    [Fact]
    public void AnOldReceiptIsNoAnswerToTheNextPurchase()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        ShopProducts.GemPinch.Buy();
        game.RunFor(3);
        // The first pinch was bought under friendly settings. From here on the store takes 1 to
        // answer and declines, so the next purchase can rightly end in nothing but a refusal.
        StoreGame.Store.Settings = new StoreSettings { Delay = 1, Declined = true };
        var answers = new List<bool>();

        PurchasingController.Instance.RestoreIAPsNoInfo();
        // 0.5 is shorter than the delay of 1, so the restoring is still under way when the second
        // purchase begins.
        game.RunFor(0.5f);
        ShopProducts.GemPinch.Buy(() => answers.Add(true), () => answers.Add(false));
        game.RunFor(3);

        // The list holds every answer in order. Had the receipt of the first pinch been taken for
        // the second one, there would be a true in it; a purchase answered twice would make it
        // longer.
        Assert.Equal([false], answers);
    }

    [Fact]
    public void TheButtonThatRestoresPurchasesIsThereOnceSomebodyShowsIt()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (button, caption, restored) = (new Button(), new GameObject("Caption"), 0);
        game.Add(
            new GameObject("Help")[
                new GameObject("Restore")
                {
                    button,
                    new ButtonRestorePurchasing { RelatedObjects = [caption], OnRestored = { () => restored++ } },
                },
                caption
            ]
        );
        // Both start hidden, the button by its own component and the caption as one of its
        // RelatedObjects.
        Assert.False(button.GameObject.Active || caption.Active);

        button.GameObject.Active = true;
        button.Click();
        game.RunFor(3);
        Assert.Equal(1, restored);
    }

    [Fact]
    public void TheOfferOfPeaceGoesByItselfOnceItIsBoughtAndSoDoesTheWayToIt()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (way, dismissed) = (new Button(), 0);
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                new GameObject("Way")
                {
                    way,
                    new ButtonOpenNoAdsPopup { NoAdsCondition = ShopProducts.IsQuiet },
                },
            }
        );
        var window = GameWindows.NoAdsWindow;

        NoAdsPopup.Show(() => dismissed++);
        game.RunFor(1);
        window.GetWindow<NoAdsPopup>()!.CloseButton.Click();
        game.RunFor(1);
        // Closing the window by hand calls the listener that was given to Show.
        Assert.Equal((1, false), (dismissed, window.IsShown));

        way.Click();
        game.RunFor(1);
        Assert.True(window.IsShown);
        window.Window.GetInChildren<NonConsumableButtonIAP>()!.Need<Button>().Click();
        game.RunFor(4);
        // The count is still 1: the window was opened the second time by the button, and its going
        // after the purchase does not call the listener of the first showing again.
        Assert.Equal((1, false, false), (dismissed, window.IsShown, way.GameObject.Active));
    }

    [Fact]
    public void APlayerWhoBuysPeaceWaitsForTheStoreOverTheOffer()
    {
        using var game = new TestGame();
        // The store never answers a purchase, so the waiting screen stays for as long as the test
        // looks.
        StoreGame.Start(game, settings: new StoreSettings { Silent = [StoreRequest.Purchase] });
        // The waiting screen exists before the offer does.
        WaitingScreen.Show();
        game.RunFor(1);
        WaitingScreen.Hide();
        NoAdsPopup.Show(dismissed: null);
        game.RunFor(1);
        var offer = GameWindows.NoAdsWindow.GetWindow<NoAdsPopup>()!;

        Click(offer.GetInChildren<NonConsumableButtonIAP>()!);
        game.RunFor(1);
        // The close button lies under the waiting screen now, so this click must not reach it and
        // the offer stays.
        Click(offer.CloseButton);
        game.RunFor(1);
        Assert.True(offer.UIAnimation.IsShowed);

        // Clicks with the mouse at the button's place instead of calling Button.Click, so that
        // whatever lies on top gets the click. A step after each change lets the game see move,
        // press and release one after the other.
        void Click(Component button)
        {
            InputState.Current.MoveMouse(button.Rect.Middle);
            game.Step();
            InputState.Current.Press(MouseButton.Left);
            game.Step();
            InputState.Current.Release(MouseButton.Left);
            game.Step();
        }
    }
}

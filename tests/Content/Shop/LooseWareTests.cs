/*
 * Checks cards and buttons that sell something outside the shop's own screen. Most tests put such
 * a piece on a canvas in a fresh TestGame, let time run so that it redraws, and then compare its
 * buttons and texts with the purse. A card is asked for its button anew after each change, because
 * whether it has one is part of what is tested.
 */
using Torvik.Content.Economy;
using Torvik.Content.Guidance.Tests;
using Torvik.Shop;
using Torvik.Shop.Purchases;

namespace Torvik.Content.Shop.Tests;

public sealed class LooseWareTests
{
    [Fact]
    public void AWareThatLiesElsewhereAsksBeforeItIsPaidForAndIsGoneAfterwards()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        Currencies.Gems.Value = 50;
        var offer = Assets.Create<Offer>(
            "loose",
            static offer =>
            {
                (offer.Id, offer.Title, offer.Price, offer.Limit) = ("loose", "prize_tea", 15, 1);
                offer.Payment = new OfferPaymentIngameCurrency(Currencies.Gems);
                offer.Items = [new CurrencyItem(Currencies.Tea, 5)];
            }
        );
        // The offer costs 15 gems and may be bought once, so the card is expected to lose its
        // button after one sale.
        var card = ShopPieces.OfferCard(offer);
        game.Add(new GameObject("Stall") { new Canvas() }[card]);
        game.Step();
        // A first day may already have brought tea, so only the difference counts.
        var tea = Currencies.Tea.Value;

        // The first round buys and leaves 50 - 15 = 35 gems. The second finds no button and
        // changes nothing. If the button were still there, another purchase would leave 20 gems
        // and the check would fail.
        for (var times = 0; times < 2; times++)
        {
            if (card.GetInChildren<Button>() is { } buy)
            {
                buy.Click();
                // The click only asks. Nothing is paid until the question is answered.
                ConfirmPurchasePopup.Instance!.Page.Wish(PurchaseAnswer.Buy);
            }
            game.RunFor(1);
            Assert.Equal((35, tea + 5), (Currencies.Gems.Value, Currencies.Tea.Value));
        }
        Assert.Null(card.GetInChildren<Button>());
    }

    [Fact]
    public void APlayerWhoReadsWhatIsMissingCanBuyOnceThatHasArrived()
    {
        using var game = new TestGame();
        game.BeginFirstDay();
        var question = ConfirmPurchasePopup.Instance!;
        question.Ask("prize_tea", new("tea"), Currencies.Gems, price: 100, confirmed: static () => { });
        game.Step();
        Assert.False(question.Page.Shown!.Cost!.CanPay);

        // The question stays open meanwhile. Adding the whole price is enough whatever the purse
        // held, and the page has to notice it without being asked again.
        Currencies.Gems.Add(100);
        game.Step();
        Assert.True(question.Page.Shown!.Cost!.CanPay);
    }

    [Fact]
    public void AWareThatLiesElsewhereAppearsOnceItIsSold()
    {
        using var game = new TestGame();
        var card = ShopPieces.OfferCard(ShopOffers.CoinsOfDrains);
        game.Add(new GameObject("Stall") { new Canvas() }[card]);
        game.RunFor(1);
        Assert.Null(card.GetInChildren<Button>());

        // The card was built while the floor was locked and isn't built again, so it must follow
        // the unlocking by itself.
        Floors.CaveList.Drains.Unlock();
        game.RunFor(1);
        Assert.NotNull(card.GetInChildren<Button>());
    }

    [Fact]
    public void ABoostThatIsSoldElsewhereCanBeHadAgainOnceItIsOver()
    {
        using var game = new TestGame();
        Currencies.Gems.Value = 12;
        var card = ShopPieces.BoostCard(Boosts.StrongTea);
        game.Add(new GameObject("Stall") { new Canvas() }[card]);
        // Twelve gems pay for two boosts of 6. Each round clicks twice but may pay once, which
        // leaves 6 and then 0.
        foreach (var left in new[] { 6, 0 })
        {
            game.RunFor(1);
            card.GetInChildren<Button>()!.Click();
            game.RunFor(1);
            // The card now shows a clock, which can be chosen but sells nothing.
            card.GetInChildren<Button>()!.Click();
            game.RunFor(1);
            Assert.Equal((left, true), (Currencies.Gems.Value, Boosts.StrongTea.IsActive));
            // Four minutes outlast the boost, so the next round finds a card that sells again.
            game.Game.Clock.Utc += TimeSpan.FromMinutes(4);
        }
    }

    [Fact]
    public void ASumForMoneySaysWhatAPurchaseBringsNow()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (sum, button) = (new Label(), new Button());
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                sum,
                new GameObject("Buy")
                {
                    button,
                    new CurrencyButtonIAP { ProductNode = ShopProducts.GemPinch, ValueText = sum },
                },
            }
        );
        // The label is read before each click: it promises 240 for the first purchase and 80 for
        // the second, which makes 320 in the end.
        foreach (var gems in new[] { 240, 80 })
        {
            Assert.Equal($"<sprite name=gem> {gems}", sum.Text);
            button.Click();
            game.RunFor(3);
        }
        Assert.Equal(320, Currencies.Gems.Value);
    }

    [Fact]
    public void TheWayToASpecialOfferIsThereWhileThatRuns()
    {
        using var game = new TestGame();
        StoreGame.Start(game);
        var (way, time) = (
            new GameObject("Way")
            {
                new Button(),
                new OpenSpecialOfferButton { SpecialOffer = SpecialOffers.Crate },
            },
            new Label()
        );
        game.Add(
            new GameObject("Canvas")
            {
                new Canvas(),
                time,
                new SpecialOfferTimerDrawer
                {
                    SpecialOffer = SpecialOffers.Crate,
                    Shown = way,
                    TimerTexts = [time],
                },
            }[way]
        );
        // Counts how often the offer closes, as the click below has no window whose state could be
        // checked.
        var closed = 0;
        SpecialOffers.Crate.Closed += () => closed++;
        Assert.False(way.Active);

        SpecialOffers.CrateIsGone.Use();
        game.RunFor(1);
        Assert.True(way.Active && time.Text.Length > 0);
        // The offer has no window here, so it is over at once.
        way.Need<Button>().Click();
        Assert.Equal(1, closed);

        // Without its timer the offer no longer runs, and the drawer has to hide the way again.
        SpecialOffers.CrateIsGone.ResetTimer();
        game.RunFor(1);
        Assert.False(way.Active);
    }
}

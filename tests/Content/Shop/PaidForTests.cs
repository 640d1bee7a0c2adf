/*
 * Checks purchases for money against a store whose answers can be late, doubled, missing or wrong.
 * Start from StoreGame sets up the store, Store.Settings changes its behaviour in the middle of a
 * test, and Store.Opened tells when its till opens. Many tests copy the disk with Disk and give it
 * to a fresh TestGame with Restore, which stands for a program that was killed or another device.
 * Restore has to come before Start, so that the game begins with those files. Amounts are compared
 * exactly, since a missing and a doubled delivery are equally wrong.
 */
using Device;
using Orlith;
using Orlith.InAppPurchases;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Localization;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Ui;
using Velmora;
using static Torvik.Content.Shop.Tests.StoreGame;

namespace Torvik.Content.Shop.Tests;

/// <summary>
/// What was paid for arrives exactly once, whatever happens to the program, the progress and the store's answers.
/// </summary>
public sealed class PaidForTests
{
    /// <summary>The first purchase brings three times as much.</summary>
    private const int FirstPinch = 240;
    private const int NextPinch = 80;

    private static int Gems => Currencies.Gems.Value;

    /// <summary>All revenue that was reported, in dollars.</summary>
    private static string Revenue => Preferences.GetString("Pim_LIFETIME_IAP_REVENUE");

    /// <summary>
    /// The ways in which the store may answer a purchase. Film applies them only after its game has
    /// started, and the games that are started from the copied disks run without them. The name
    /// serves to tell the cases apart when one fails.
    /// </summary>
    public static TheoryData<string, StoreSettings> Ways =>
        new()
        {
            { "at once", new() },
            {
                "late",
                new() { Delay = 3 }
            },
            {
                "twice",
                new() { Doubled = true }
            },
            {
                "pending",
                new() { Pending = 5 }
            },
            {
                "never",
                new() { Silent = [StoreRequest.Purchase] }
            },
            {
                "never finished",
                new() { Silent = [StoreRequest.Finish] }
            },
            {
                "not finished",
                new() { Failing = [StoreRequest.Finish] }
            },
        };

    /// <summary>
    /// Film records the disk at each change, and a new game is started from each copy as if the
    /// program had been killed just then. Before the payment nothing may have arrived, and after it
    /// everything must, without a further click.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void AKillAtAnyStepLosesAndDoublesNothing(string way, StoreSettings settings)
    {
        var moments = Film(
            way,
            settings,
            static () =>
            {
                // The second click comes while the first purchase is under way and must not lead
                // to a second one: the purse has to hold 240 gems, not 320.
                ShopProducts.GemPinch.Buy();
                ShopProducts.GemPinch.Buy();
            },
            static () => Assert.Equal(FirstPinch, Gems)
        );
        foreach (var (disk, isPaid) in moments)
        {
            using var next = new TestGame();
            Restore(disk);
            next.Game.Clock.Utc = DateTimeOffset.UnixEpoch.AddHours(1);
            Start(next);
            Assert.Equal(isPaid ? FirstPinch : 0, Gems);
            // The revenue is checked too, because a restart could report the same payment again or
            // not at all.
            Assert.Equal(isPaid ? "0.99" : "", Revenue);

            // Shows that the higher first amount is used up only by a payment. After a paid
            // purchase this one adds 80 and makes 320; otherwise it is itself the first and brings
            // 240.
            ShopProducts.GemPinch.Buy();
            next.RunFor(2);
            Assert.Equal(isPaid ? FirstPinch + NextPinch : FirstPinch, Gems);
        }
    }

    [Fact]
    public void AStoreThatOpensAfterTheGameHasBegunSellsToo()
    {
        using var game = new TestGame();
        // The purchasing controller is initialized as part of the store's preparation here, unlike
        // in the other tests.
        Start(game, prepare: PurchasingController.Instance.Initialize);

        ShopProducts.GemPinch.Buy();
        game.RunFor(2);

        Assert.Equal(FirstPinch, Gems);
    }

    [Fact]
    public void WhatWasPaidForWhileTheStoreWasOutOfReachComesOnceItIsBack()
    {
        using var game = new TestGame();
        Start(game);
        // Neither the purchase nor the question for receipts gets an answer, so the game can't
        // learn of the payment in any way.
        Store.Settings = new() { Silent = [StoreRequest.Purchase, StoreRequest.Receipts] };
        ShopProducts.GemPinch.Buy();
        game.RunFor(60);
        Assert.Equal(0, Gems);

        Store.Settings = new();
        // Nobody clicks or restores here. The game itself has to ask again within this minute.
        game.RunFor(60);
        Assert.Equal(FirstPinch, Gems);
    }

    [Fact]
    public void AStoreThatFailsWhileItIsAskedKeepsNobodyFromBuyingLater()
    {
        using var game = new TestGame();
        Start(game);
        var store = Core.GetService<IInAppPurchasesService>()!;
        store.WillPurchase += Fail;
        // The exception comes out of Buy to the caller and leaves the purchase half begun.
        Assert.Throws<TimeoutException>(static () => ShopProducts.GemPinch.Buy());
        store.WillPurchase -= Fail;
        // Gives the game time to drop the purchase that broke off, which would otherwise block the
        // next one.
        game.RunFor(20);

        ShopProducts.GemPinch.Buy();
        game.RunFor(2);
        Assert.Equal(FirstPinch, Gems);

        static void Fail(ProductEventArgs product) => throw new TimeoutException();
    }

    [Fact]
    public void APlayerWhoBuysAgainWhatIsOnItsWayIsToldSo()
    {
        using var game = new TestGame();
        Start(game, settings: new() { Pending = 30 });
        ShopProducts.GemPinch.Buy();
        // Long enough for the game to stop waiting, but far less than the 30 seconds until the
        // store decides. The first click alone must not bring up the message.
        game.RunFor(8);
        Assert.False(WindowsManager.Generic.InfoMessage.IsShown);

        Buy(game, ShopProducts.GemPinch);
        Assert.Equal(LocalizationController.GetString("inapp_pending"), InfoMessage.Instance!.Text.Text);
    }

    [Fact]
    public void AListenerHearsOnceOfAPurchaseThatArrivesLate()
    {
        var heard = new List<string>();
        using var game = new TestGame();
        Start(game, settings: new() { Pending = 5 });
        // The purse is written down at the moment of the call, so the text also proves that the
        // gems are there before the listener hears of them.
        ShopProducts.GemPinch.BoughtSuccess += () => heard.Add($"bought {Gems}");
        ShopProducts.GemPinch.BoughtFailed += () => heard.Add("not now");
        PurchasingController.Instance.PurchasesRestored += () => heard.Add("restored");
        ShopProducts.GemPinch.Buy();
        ShopProducts.GemPinch.Buy();
        game.RunFor(8);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(2);

        // Both clicks end with "not now", as the payment is still pending. Its arrival is heard
        // once, although there were two clicks, and restoring adds only its own event.
        Assert.Equal(["not now", "not now", $"bought {FirstPinch}", "restored"], heard);
    }

    [Fact]
    public void ASubscriptionGoesOnWhileOnePlaysIntoTheNextMonth()
    {
        using var game = new TestGame();
        // A month lasts 30 seconds here. After 45 the subscription is in its second month and must
        // have been renewed. It then lapses, and at 75 seconds the second month is over too.
        Start(game, settings: new() { Month = 30 });
        ShopProducts.HenFriends.Buy();
        game.RunFor(45);
        Assert.True(ShopProducts.HenFriends.IsBought);

        Store.Settings = new() { Month = 30, Lapsed = ["torvik.hen_friends"] };
        game.RunFor(30);
        Assert.False(ShopProducts.HenFriends.IsBought);
    }

    /// <summary>
    /// The same as for the gems, but with an extra that is handed to Buy along with the product.
    /// The extra has to survive a kill together with the payment, though the new game is never told
    /// of it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Ways))]
    public void WhatWasPromisedOnTopComesWithThePaymentAndOnlyOnce(string way, StoreSettings settings)
    {
        static int Tickets() => Currencies.Tickets.Value;
        var moments = Film(
            way,
            settings,
            static () => ShopProducts.PeaceAndQuiet.Buy(extra: TrundlesTray.Tray.OffersSets[0].Offers[2]),
            static () => Assert.Equal(1, Tickets())
        );
        foreach (var (disk, isPaid) in moments)
        {
            using var next = new TestGame();
            Restore(disk);
            next.Game.Clock.Utc = DateTimeOffset.UnixEpoch.AddHours(1);
            Start(next);
            Assert.Equal((isPaid, isPaid ? 1 : 0), (ShopProducts.IsQuiet.IsMet, Tickets()));

            // Restoring brings back the product, but must not bring the ticket a second time.
            PurchasingController.Instance.RestoreIAPs();
            next.RunFor(2);
            Assert.Equal(isPaid ? 1 : 0, Tickets());
        }
    }

    /// <summary>Collects what the disk holds from the click until the goods have come and been seen.</summary>
    private static List<(Dictionary<string, byte[]> Disk, bool IsPaid)> Film(
        string way,
        StoreSettings settings,
        Action buy,
        Action check
    )
    {
        var moments = new List<(Dictionary<string, byte[]> Disk, bool IsPaid)>();
        using var game = new TestGame();
        Start(game);
        // Set only after the start, so that the store opens normally and just the purchase is
        // disturbed.
        Store.Settings = settings;
        var isPaid = false;
        // From here on the buyer has paid. Copies made later are marked as paid, even if the game
        // has had no answer yet.
        Store.Opened += _ => isPaid = true;
        // The state before the click is the first moment, and the loop below needs it for its
        // comparison.
        moments.Add((Disk(), false));
        buy();
        for (var frame = 0; frame < 600; frame++)
        {
            game.Step();
            var disk = Disk();
            // Only changes are kept. Equal copies would make the callers start the same game over
            // and over.
            if (!IsSame(disk, moments[^1].Disk))
                moments.Add((disk, isPaid));
        }
        Assert.True(isPaid);
        // Where the store stays silent, the game needs this time to give up waiting and take its
        // screen away.
        game.RunFor(20);
        Assert.False(WaitingScreen.IsShown);
        check();
        // With only the first moment, the callers would pass without having tested a kill during
        // the purchase.
        Assert.True(moments.Count > 1, $"Too few steps when the store answers {way}.");
        return moments;
    }

    [Fact]
    public void ThePremiumLeaseOpensTheOtherSideOfTheSeasonAndLiftsTheBuyerOnce()
    {
        using var game = new TestGame();
        Start(game);
        var season = Content.Pass.PassSeasons.FirstLease;
        ShopProducts.PremiumLease.Buy();
        // Neither the second click nor the restoring below may lift the level or pay the gems
        // again.
        ShopProducts.PremiumLease.Buy();
        game.RunFor(2);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(2);
        Assert.Equal((2, 100), (season.Level.Value, Gems));
        // Rewards that are free are left out, so these four can be claimed only because of the
        // lease.
        Assert.Equal(4, season.Claimable.Except(season.FreeRewards).Count());
    }

    [Fact]
    public void LevelsBehindTheLastPrizeOfTheSeasonAreNeitherPromisedNorGiven()
    {
        using var game = new TestGame();
        Start(game);
        var season = Content.Pass.PassSeasons.FirstLease;
        // One level below the end there is still a level to give, so the star is promised along
        // with the gems. At 40 only the gems are left, and buying must not lift the season to 41.
        season.Level.Value = 39;
        Assert.Equal(["star", "gem"], ShopProducts.PremiumLease.Contents.Select(static prize => prize.Icon));
        season.Level.Value = 40;
        Assert.Equal(["gem"], ShopProducts.PremiumLease.Contents.Select(static prize => prize.Icon));
        Buy(game, ShopProducts.PremiumLease);
        Assert.Equal((40, 100), (season.Level.Value, Gems));
    }

    /// <summary>
    /// The first case has a store that never sends its catalogue, the second has purchases switched
    /// off from afar. The third has neither and shows that the offer would come otherwise.
    /// </summary>
    [Theory]
    [InlineData(true, "{}", false)]
    [InlineData(false, """{ "iaps_enabled": false }""", false)]
    [InlineData(false, "{}", true)]
    public void NobodyIsOfferedWhatCantBeBought(bool isSilent, string remoteValues, bool isOffered)
    {
        using var game = new TestGame();
        // Has to be written before the start, as the game takes up its remote values then.
        File.WriteAllText(Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName), remoteValues);
        Start(game, settings: new() { Silent = isSilent ? [StoreRequest.Catalogue] : [] });
        var offer = Advertisements.Policy.NoAdsOffer!;
        // Closes enough interstitials for the offer to be due, so that only the store or the
        // switch can hold it back.
        for (var seen = 0; seen < 3; seen++)
            offer.OnInterstitialClosed();
        Assert.Equal(isOffered, offer.CanShowOffer);
    }

    [Fact]
    public void WhatOneHasForGoodStaysWhileTheStoreCannotBeAsked()
    {
        Dictionary<string, byte[]> disk;
        using (var game = new TestGame())
        {
            Start(game);
            Buy(game, ShopProducts.PeaceAndQuiet);
            // The copy holds only what has been written, so the preferences have to be saved
            // first.
            Preferences.Save();
            disk = Disk();
        }

        using var next = new TestGame();
        Restore(disk);
        // Each request fails, so the peace can only come from what is on the disk.
        Start(next, settings: new StoreSettings { Failing = Enum.GetValues<StoreRequest>() });
        Assert.True(ShopProducts.IsQuiet.IsMet);

        // A store that can't answer takes nothing away, but one that answers and names a refund
        // does.
        Store.Settings = new StoreSettings { Refunded = ["torvik.peace_and_quiet"] };
        PurchasingController.Instance.RestoreIAPsNoInfo();
        next.RunFor(2);
        Assert.False(ShopProducts.IsQuiet.IsMet);
    }

    [Fact]
    public void PeaceIsNotSoldTwice()
    {
        using var game = new TestGame();
        Start(game);
        // Before the purchase nothing is left out of the shelf.
        Assert.Equal(ShopShelves.Instance.ForEver, ShopShelves.Instance.ForEverNow);
        SpecialOffers.Quiet.TimeToOfferEnd.Use();
        Assert.True(SpecialOffers.Quiet.IsRunning);
        Buy(game, ShopProducts.PeaceAndHat);
        // The offer and the wares that would sell peace again are gone. PeaceAndHat stays on the
        // shelf although it was just bought.
        Assert.Equal([ShopProducts.PeaceAndHat, ShopProducts.HenFriends], ShopShelves.Instance.ForEverNow);
        Assert.False(SpecialOffers.Quiet.IsRunning);
    }

    [Fact]
    public void AnotherProgressGetsWhatWasPaidForAndARefundTakesItBack()
    {
        Dictionary<string, byte[]> disk;
        using (var game = new TestGame())
        {
            Start(game);
            Buy(game, ShopProducts.GemPurse, ShopProducts.PeaceAndHat, ShopProducts.HenFriends);
            Assert.Equal(600, Gems);
            Assert.True(ShopProducts.IsQuiet.IsMet);
            disk = Disk();
        }

        // Nothing is left but the store's receipts.
        using (var game = new TestGame())
        {
            // Only the receipts are carried over, so the gems, the peace and the hat have to be
            // made from them.
            Restore(disk.Where(static file => file.Key.Contains("receipts")).ToDictionary());
            Start(game);
            Assert.Equal(600, Gems);
            Assert.True(ShopProducts.IsQuiet.IsMet);
            Assert.True(Content.Items.HelmetItems.CanaryHat.Upgrades.HasItem);
            // The revenue was reported when the purchases were made. Goods that come again from
            // receipts must not be reported anew, so it stays empty.
            Assert.Equal((true, ""), (ShopProducts.HenFriends.IsBought, Revenue));

            // Some of the gems are spent. The refund would take 600 from 450, but the purse has to
            // stop at 0 instead of falling to -150.
            Currencies.Gems.Value = 450;
            Store.Settings = new StoreSettings { Refunded = ["torvik.gem_purse", "torvik.peace_and_hat"] };
            PurchasingController.Instance.RestoreIAPs();
            game.RunFor(1);
            Assert.Equal(0, Gems);
            Assert.False(ShopProducts.IsQuiet.IsMet);
            PurchasingController.Instance.RestoreIAPs();
            game.RunFor(1);
            Assert.Equal(0, Gems);
        }
    }

    [Fact]
    public void TheStoreHearsOfTheGoodsOnceTheyAreOnTheDisk()
    {
        using var game = new TestGame();
        Start(game);
        // A folder with the name of the file that the preferences are first written to makes
        // saving fail.
        var obstacle = Path.Combine(Application.Folders.Persistent, "preferences.new");
        File.Delete(obstacle);
        Directory.CreateDirectory(obstacle);
        ShopProducts.GemPinch.Buy();
        game.RunFor(2);
        // The gems are in the purse but not on the disk. If the store were told now that all is
        // done, a kill would lose them for good.
        Assert.Equal((FirstPinch, false), (Gems, IsFinished()));

        // Saving works again. Restoring has to finish the purchase without giving its gems a
        // second time.
        Directory.Delete(obstacle);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(2);
        Assert.Equal((FirstPinch, true), (Gems, IsFinished()));

        static bool IsFinished() => Core.GetService<IInAppPurchasesService>()!.Purchases.Single().Finalized;
    }

    [Fact]
    public void ALabelThatFailsToShowThePurseCostsAndDoublesNothing()
    {
        using var game = new TestGame();
        Start(game);
        // The listener throws while the gems are being added, in the middle of the delivery.
        Currencies.Gems.Changed += static _ => throw new InvalidOperationException("no label");
        ShopProducts.GemPinch.Buy();
        game.RunFor(2);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(2);
        Assert.Equal(FirstPinch, Gems);
        // Proves that the listener did throw, as the test would otherwise show nothing.
        Assert.NotEmpty(game.TakeErrors());
    }

    [Fact]
    public void AProgressOutOfTheCloudGetsWhatWasPaidForToo()
    {
        // Lends its folder to the cloud. It is disposed of last, so the saved games outlast the
        // first device and are there for the second.
        using var other = new TestGame();
        var folder = Path.Combine(Application.Folders.Persistent, "shared");
        using (var first = new TestGame())
        {
            Start(first, () => Handset.Current.SavedGames.Folder = folder);
            UseCloud(first, SaveMergeSource.Cloud);
            Currencies.Coins.Value = 900;
            first.Game.Quit();
        }

        using var game = new TestGame();
        Start(game, () => Handset.Current.SavedGames.Folder = folder);
        Currencies.Coins.Value = 5;
        Buy(game, ShopProducts.GemPinch);
        Assert.Equal((5, FirstPinch), (Currencies.Coins.Value, Gems));

        UseCloud(game, SaveMergeSource.Cloud);
        // The cloud's progress replaces the 5 coins by 900 but knows nothing of the purchase. The
        // gems have to be added to it again.
        Assert.Equal((900, FirstPinch), (Currencies.Coins.Value, Gems));
    }

    [Fact]
    public void TwoDevicesThatBuySideBySideBothGetWhatWasPaidFor()
    {
        Dictionary<string, byte[]> disk;
        using (var other = new TestGame())
        {
            Start(other);
            Buy(other, ShopProducts.GemPurse, ShopProducts.PeaceAndQuiet);
            disk = Disk();
        }

        using var game = new TestGame();
        // The till doesn't pay by itself here, because the handler below has to act before the
        // payment.
        Start(game, pays: false);
        // Nobody pays twice for something that he keeps, even if he has bought it on another device while this one was
        // at the till.
        Store.Opened += checkout =>
        {
            // Puts the other device's receipts on this disk while the till is open, so peace is
            // already owned when it is paid for.
            Restore(disk.Where(static file => file.Key.Contains("receipts")).ToDictionary());
            checkout.Pay();
            checkout.Close();
        };
        Buy(game, ShopProducts.PeaceAndQuiet, ShopProducts.PeaceAndQuiet);
        Assert.True(ShopProducts.IsQuiet.IsMet);
        Buy(game, ShopProducts.GemPinch);
        PurchasingController.Instance.RestoreIAPs();
        game.RunFor(1);
        Assert.Equal(600 + FirstPinch, Gems);
        // The purse and the peace of the other device and the pinch of this one make three.
        // Neither click on peace has added a fourth.
        Assert.Equal(3, Core.GetService<IInAppPurchasesService>()!.Purchases.Count());
    }

    [Fact]
    public void WhatThePurseCantPayIsNotGivenAndWhatItPaysIsGivenAsOftenAsPromised()
    {
        using var game = new TestGame();
        var coins = ShopOffers.CoinsOfPostGallery;
        Currencies.Gems.Value = 40;
        // The floor is still locked, so nothing is sold although the purse holds 40 gems.
        coins.Buy();
        Assert.Equal((40, 0), (Gems, Currencies.Coins.Value));

        Floors.CaveList.PostGallery.Unlock();
        for (var times = 0; times < 4; times++)
            coins.Buy();
        // The 30 gems spent can't be split into four equal whole prices, so at least one of the
        // four calls was refused and cost nothing.
        Assert.Equal((10, 1200), (Gems, Currencies.Coins.Value));

        Assert.False(Boosts.StrongTea.IsActive);
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        // Reports success because the tea is already active, but doesn't charge for it again: 10
        // gems become 4, not less. The shoes are then refused.
        Assert.True(Boosts.StrongTea.TryBuyForCurrency());
        Assert.False(Boosts.GoodShoes.TryBuyForCurrency());
        Assert.Equal(4, Gems);
    }

    /// <summary>
    /// Capitals and spaces don't matter, but a comma makes the code unknown. The second try is in
    /// small letters, so the game has to recognise a used code however it is written.
    /// </summary>
    [Theory]
    [InlineData("Hen Holiday ", RedeemStatus.Accepted, 20)]
    [InlineData("henholiday,", RedeemStatus.Unknown, 0)]
    [InlineData("", RedeemStatus.Unknown, 0)]
    public void ACodeCountsOnce(string code, RedeemStatus answer, int gems)
    {
        using var game = new TestGame();
        Assert.Equal(answer, RedeemCodes.Instance.TryRedeem(code));
        Assert.Equal(gems, Gems);
        Assert.Equal(
            answer == RedeemStatus.Accepted ? RedeemStatus.UsedBefore : answer,
            RedeemCodes.Instance.TryRedeem(code.ToLowerInvariant())
        );
        Assert.Equal(gems, Gems);
    }

    [Fact]
    public void WithoutFilmsOneSeesHowOftenAGiftIsStillToBeAskedFor()
    {
        using var game = new TestGame();
        AdsConfig.Instance.RewardedVideoDisabled = new ConditionGroup();
        Floors.CaveList.Drains.Unlock();
        var egg = DailyWares.Gifts.Offers[^1];
        for (var times = 1; times <= 3; times++)
        {
            // Holds the text of the price together with the number left. The comparison below asks
            // that the pair has changed, and the last assertion pins the number itself.
            var before = (egg.Payment.Show(egg), egg.Left);
            egg.Buy();
            Assert.NotEqual(before, (egg.Payment.Show(egg), egg.Left));
            // A minute passes between the gifts, in steps of a whole second to keep the test
            // short.
            game.RunFor(60, step: 1);
        }
        Assert.Equal(0, egg.Left);
    }

    [Fact]
    public void EachCodeThatBringsSomethingLeavesAnEmptyField()
    {
        using var game = new TestGame();
        var field = game.Add(ShopContent.Screen()).GetInChildren<InputField>(inactive: true)!;
        ScreenStates.GemShop.ChangeAndRegister();
        game.RunFor(.5f);
        foreach (var code in (string[])["TEAFORTWO", "HENHOLIDAY"])
        {
            field.Text = code;
            // Setting the text alone submits nothing, so the event is raised as the keyboard would
            // do.
            field.Submitted.Raise(code);
            Assert.Empty(field.Text);
        }
    }

    /// <summary>Buys one product after the other.</summary>
    private static void Buy(TestGame game, params ReadOnlySpan<ProductNode> products)
    {
        foreach (var product in products)
        {
            product.Buy();
            // Lets the store answer before the next product is bought, so that the purchases don't
            // overlap.
            game.RunFor(1);
        }
    }
}

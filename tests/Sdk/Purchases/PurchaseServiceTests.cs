/*
 * Checks the purchase service against a simulated phone store and against the SDK's own simulated
 * provider. Start fills in the settings, stocks the store, starts Core and returns the service
 * with a list of everything it reports, as short lines in order of arrival. Tests play the buyer
 * by handling Store.Opened, run the game to let answers arrive, and compare the list. Some stop
 * Core and call Start again in the same game, to see what the device remembers.
 */
using Device;
using Orlith.BusinessLogic;
using Orlith.InAppPurchases;
using Orlith.InAppPurchases.Android.GooglePlayStore;
using Orlith.InAppPurchases.Simulation;

namespace Orlith.Tests;

public sealed class PurchaseServiceTests
{
    /// <summary>
    /// This isn't valid JSON until Start replaces the words SIMULATED and AUTOMATIC with true or
    /// false. The store ids must match the shelf filled in Start. Hens and ducks share a
    /// subscription group, so one takes the place of the other, and hens alone has a base plan.
    /// </summary>
    private const string Settings = """
        {
          "iapsService": { "useSimulatedProviderOnDevice": SIMULATED },
          "iapsAndroidGooglePlayStore": {
            "shouldFinalizePurchasesAutomatically": AUTOMATIC,
            "products": [
              { "productId": "gems", "storeProductId": "store.gems", "productType": 1 },
              { "productId": "quiet", "storeProductId": "store.quiet", "productType": 2 },
              { "productId": "hens", "storeProductId": "store.hens", "productType": 3 },
              { "productId": "ducks", "storeProductId": "store.ducks", "productType": 3 }
            ],
            "subscriptionGroups": [{ "productIds": ["hens", "ducks"] }],
            "subscriptionBasePlansAndOffers": [
              { "subscriptionProductId": "hens", "basePlans": [{ "basePlanId": "month", "storeBasePlanId": "monthly" }] }
            ]
          }
        }
        """;

    /// <summary>
    /// Looked up at each use, so it belongs to whichever handset is current.
    /// </summary>
    private static LocalStore Store => Handset.Current.Store;

    /// <summary>Starts the SDK and writes down what the service reports.</summary>
    private static (IInAppPurchasesService Service, List<string> Heard) Start(
        TestGame game,
        StoreSettings? settings = null,
        bool isAutomatic = true,
        bool isSimulated = false
    )
    {
        var text = Settings
            .Replace("AUTOMATIC", isAutomatic ? "true" : "false")
            .Replace("SIMULATED", isSimulated ? "true" : "false");
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(text)));
        Core.UseServices(typeof(InAppPurchasesService), typeof(BusinessLogicService));
        // The store must be set and stocked before the service asks for its catalogue.
        Store.Settings = settings ?? new StoreSettings();
        Store.Shelf =
        [
            new("store.gems", 0.99m, StoreWareKind.Consumable),
            new("store.quiet", 2.99m, StoreWareKind.Lasting),
            new("store.hens", 1.99m, StoreWareKind.Subscription),
            new("store.ducks", 1.99m, StoreWareKind.Subscription),
        ];
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);

        var service = Core.GetService<IInAppPurchasesService>()!;
        var heard = new List<string>();
        // The listeners are added before InitializeProducts, so "asked" is the first line of the
        // list. Tests either expect it there or clear the list.
        service.ProductsInitializationFinished += () => heard.Add("asked");
        service.PurchaseUpdated += purchase =>
            heard.Add($"{purchase.Product?.Id} {purchase.State} {purchase.FailureReason}");
        service.PurchaseFinalizationSucceeded += purchase => heard.Add($"{purchase.Product?.Id} finished");
        service.SubscriptionStarted += purchase => heard.Add($"{purchase.Product?.Id} started");
        service.SubscriptionEnded += product => heard.Add($"{product.ProductId} ended");
        service.InitializeProducts();
        game.RunFor(1);
        return (service, heard);
    }

    /// <summary>
    /// With automatic finalization a purchase is finished before its success is told. If finishing
    /// fails, the whole purchase is reported as failed. A doubled answer from the store is told
    /// once, and a silent store leads to no report within the 30 seconds of the test.
    /// </summary>
    public static TheoryData<string, string[]> Outcomes =>
        new()
        {
            { "pays", ["gems finished", "gems Succeeded None"] },
            { "goes", ["gems Failed UserCancelled"] },
            { "declined", ["gems Failed None"] },
            { "pending", ["gems Pending None", "gems finished", "gems Succeeded None"] },
            { "doubled", ["gems finished", "gems Succeeded None"] },
            { "silent", [] },
            { "not finished", ["gems Failed ConsumeFailed"] },
            { "no till", ["gems Failed PurchasingUnavailable"] },
        };

    [Theory]
    [MemberData(nameof(Outcomes))]
    public void APurchaseIsToldOnceWithWhatBecameOfIt(string way, string[] expected)
    {
        using var game = new TestGame();
        var (service, heard) = Start(game);
        // The trouble is set after Start, so the catalogue loads normally and just the purchase
        // meets it.
        Store.Settings = new StoreSettings
        {
            Declined = way == "declined",
            Pending = way == "pending" ? 20 : 0,
            Doubled = way == "doubled",
            Silent = way == "silent" ? [StoreRequest.Purchase] : [],
            Failing = way == "not finished" ? [StoreRequest.Finish] : [],
        };
        // With nobody listening to Opened the checkout can't be shown, which must end as
        // PurchasingUnavailable. In the "goes" case the buyer closes it without paying.
        if (way != "no till")
            Store.Opened += checkout =>
            {
                if (way != "goes")
                    checkout.Pay();
                checkout.Close();
            };
        heard.Clear();

        service.Purchase("gems");
        // Nothing may be reported from within the call; the outcome arrives while the game runs.
        Assert.Empty(heard);
        // Longer than the 20 seconds for which the pending payment is held back.
        game.RunFor(30);

        Assert.Equal(expected, heard);
        // Revenue is counted on success alone, and once: counting the doubled purchase twice would
        // give 1.98.
        Assert.Equal(
            heard.Contains("gems Succeeded None") ? "0.99" : "",
            Preferences.GetString("Pim_LIFETIME_IAP_REVENUE")
        );
    }

    /// <summary>
    /// The settings have a product section for Google alone, yet with each brand the service must
    /// offer all four products under that brand's provider id.
    /// </summary>
    [Theory]
    [InlineData(StoreBrand.Google, "androidGooglePlayStore")]
    [InlineData(StoreBrand.Apple, "iosAppStore")]
    [InlineData(StoreBrand.Samsung, "androidSamsungGalaxyStore")]
    [InlineData(StoreBrand.Xiaomi, "androidXiaomiStore")]
    [InlineData(StoreBrand.Epic, "epicStore")]
    [InlineData(StoreBrand.Amazon, "androidAmazonAppstore")]
    public void WhateverStoreThePhoneHasSellsAndNoOther(StoreBrand brand, string id)
    {
        using var game = new TestGame();
        var (service, heard) = Start(game, new StoreSettings { Brand = brand });
        Store.Opened += static checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };

        service.Purchase("hens");
        game.RunFor(1);

        Assert.Equal(id, service.DefaultProvider!.Id);
        Assert.Equal(4, service.Products.Count());
        Assert.Equal(["asked", "hens started", "hens finished", "hens Succeeded None"], heard);
        Assert.True(service.DefaultProvider.IsSubscriptionActive("hens"));
    }

    [Fact]
    public void WhatWasPaidForIsKnownAgainAndCannotBePaidTwice()
    {
        using var game = new TestGame();
        // Without automatic finalization the gems stay owned after the purchase, so a second one
        // is refused until Finalize is called.
        var (service, heard) = Start(game, isAutomatic: false);
        Store.Opened += checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };

        service.Purchase("gems");
        game.RunFor(1);
        service.Purchase("gems");
        game.RunFor(1);
        Assert.Equal(["asked", "gems Succeeded None", "gems Failed AlreadyOwned"], heard);

        // Single also shows that the refused attempt left no entry among the purchases.
        var first = service.Purchases.Single();
        Assert.Equal("0.99", first.BaseCost);
        service.Finalize(first);
        game.RunFor(1);
        service.Purchase("gems");
        game.RunFor(1);
        Assert.Equal(2, service.Purchases.Count());

        heard.Clear();
        service.RestorePurchases();
        game.RunFor(1);
        Assert.Equal(["gems Succeeded None", "gems Succeeded None"], heard);
        // Restoring reports both purchases again, but adds no entries and keeps the finalized mark
        // of the first.
        Assert.Equal([true, false], service.Purchases.Select(purchase => purchase.Finalized));
    }

    [Fact]
    public void WhatWasUsedUpCanBeBoughtAgain()
    {
        using var game = new TestGame();
        var (service, heard) = Start(game, isAutomatic: false);
        Store.Opened += checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };
        foreach (var product in new[] { "gems", "quiet", "hens" })
        {
            service.Purchase(product);
            // Each purchase gets time to complete before the next one begins.
            game.RunFor(1);
        }
        heard.Clear();

        ((InAppPurchasesProvider)service.DefaultProvider!).ConsumeAll();
        game.RunFor(1);
        service.Purchase("gems");
        game.RunFor(1);

        // ConsumeAll finishes the consumable and the lasting product but leaves the subscription
        // alone. The new purchase of gems would fail with AlreadyOwned if they had not been used
        // up.
        Assert.Equal(["gems finished", "quiet finished", "gems Succeeded None"], heard);
    }

    [Fact]
    public void ASubscriptionTakesThePlaceOfItsNeighbourAndIsRemembered()
    {
        using var game = new TestGame();
        // A subscription month lasts 600 seconds here, so that the test can outlive it further
        // down.
        var (service, heard) = Start(game, new StoreSettings { Month = 600 });
        Store.Opened += checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };
        var store = service.GetProvider<IGoogleInAppPurchasesProvider>()!;

        var plan = Assert.Single(((IGoogleProduct)service.GetProduct("hens")!).SubscriptionBasePlans);
        // The plan carries the configured id "month" and not the store's "monthly".
        Assert.Equal(
            ("month", "1.99", 1.99, "USD"),
            (plan.OfferId, plan.TrimmedPrice, plan.PriceAmount, plan.CurrencyCode)
        );

        // No plan called "year" is configured, so this fails without disturbing the valid request
        // right after it.
        store.PurchaseSubscription("hens", "year");
        store.PurchaseSubscription("hens", "month");
        game.RunFor(1);
        service.Purchase("ducks");
        game.RunFor(1);

        Assert.Equal(
            [
                "asked",
                "hens Failed ProductNotConfigured",
                "hens started",
                "hens finished",
                "hens Succeeded None",
                "hens ended",
                "ducks started",
                "ducks finished",
                "ducks Succeeded None",
            ],
            heard
        );
        // Restoring must not bring the replaced subscription back to life.
        service.RestorePurchases();
        game.RunFor(1);
        Assert.False(store.IsSubscriptionActive("hens"));
        Assert.True(store.IsSubscriptionActive("ducks"));

        // Without a store the device still remembers the subscription, until its time is over.
        Core.Deinitialize();
        // A step of the game separates stopping the SDK from starting it again.
        game.Step();
        (service, _) = Start(game, new StoreSettings { Failing = [StoreRequest.Catalogue] });
        Assert.True(service.DefaultProvider!.IsSubscriptionActive("ducks"));
        Core.Deinitialize();
        // 700 seconds exceed the month of 600, so what the device remembers has run out, and no
        // store is there to say otherwise.
        game.RunFor(700, 1);
        (service, _) = Start(game, new StoreSettings { Failing = [StoreRequest.Catalogue] });
        Assert.False(service.DefaultProvider!.IsSubscriptionActive("ducks"));
    }

    [Fact]
    public void ASubscriptionBeginsWithItsPaymentAndEndsWithARefund()
    {
        using var game = new TestGame();
        var (service, heard) = Start(game, new StoreSettings { Pending = 20 });
        // Start doesn't listen to renewals, so the test adds them to the same list. The first
        // payment is reported this way too, ahead of the start.
        service.SubscriptionRenewed += purchase => heard.Add($"{purchase.Product?.Id} paid");
        Store.Opened += checkout =>
        {
            checkout.Pay();
            checkout.Close();
        };

        service.Purchase("hens");
        // The payment stays pending for 20 seconds, so the subscription begins within these 25.
        game.RunFor(25);
        // The refund takes place in the store, and restoring the purchases is how the service gets
        // to know of it. The purchase then turns Unspecified and the subscription ends.
        Store.Refund("store.hens");
        service.RestorePurchases();
        game.RunFor(1);

        Assert.Equal(
            [
                "asked",
                "hens Pending None",
                "hens paid",
                "hens started",
                "hens finished",
                "hens Succeeded None",
                "hens Unspecified None",
                "hens ended",
            ],
            heard
        );
        Core.Deinitialize();
        game.Step();
        (service, _) = Start(game, new StoreSettings { Failing = [StoreRequest.Catalogue] });
        // The end is remembered as well: a start without a catalogue must not revive the refunded
        // subscription.
        Assert.False(service.DefaultProvider!.IsSubscriptionActive("hens"));
    }

    [Fact]
    public void AStoreThatFailsOrIsSilentCanBeAskedAgain()
    {
        using var game = new TestGame();
        var (service, heard) = Start(game, new StoreSettings { Failing = [StoreRequest.Catalogue] });
        // ProductsInitializationFinished says that the request is over, not that it worked; ask
        // ProductsInitialized for that.
        Assert.Equal(["asked"], heard);
        Assert.False(service.ProductsInitialized(service.DefaultProvider!.Id));

        Store.Settings = new StoreSettings { Silent = [StoreRequest.Catalogue] };
        service.InitializeProducts();
        // After 31 seconds without an answer a new request must get through, so the silent one may
        // not block the service for good.
        game.RunFor(31);
        Store.Settings = new StoreSettings { Country = "DE" };
        service.InitializeProducts();
        game.RunFor(1);

        Assert.True(service.ProductsInitialized(service.DefaultProvider.Id));
        // The shown and the trimmed price follow the country's decimal comma, while PriceAmount is
        // a plain number.
        Assert.Equal(("0,99 €", "0,99", 0.99), Price(service.GetProduct("gems")!));
        Assert.Equal(("1,99 €", "1,99", 1.99), Price(service.GetProduct("hens")!));

        static (string, string, double) Price(IProduct product) =>
            (product.Price, product.TrimmedPrice, product.PriceAmount);
    }

    /// <summary>
    /// The simulated provider reports within the call, so this test compares results without
    /// running the game in between.
    /// </summary>
    [Fact]
    public void ASimulatedStoreDoesWhatItIsTold()
    {
        using var game = new TestGame();
        var (service, heard) = Start(game, isSimulated: true);
        var store = service.GetProvider<ISimulatedInAppProvider>()!;
        heard.Clear();

        service.Purchase("gems");
        store.SetProductToAlwaysFail("gems", PurchaseFailureReason.AlreadyOwned);
        service.Purchase("gems");
        store.SetProductToAlwaysSucceed("gems");
        // The network error outweighs the rule that gems succeed.
        store.SetNetworkErrorSimulation(true);
        service.Purchase("gems");
        store.StartSubscription("hens");
        store.StartSubscription("ducks");
        store.RenewSubscription("ducks");

        // Here the new subscription starts before its neighbour ends, the reverse of the order
        // with the phone store. The renewal leaves no line, because Start doesn't listen for it.
        Assert.Equal(
            [
                "gems finished",
                "gems Succeeded None",
                "gems Failed AlreadyOwned",
                "gems Failed PurchasingUnavailable",
                "hens started",
                "ducks started",
                "hens ended",
            ],
            heard
        );
        Assert.Equal(
            ("Inactive", "Active (2 hours remaining)"),
            (store.GetSubscriptionInfo("hens"), store.GetSubscriptionInfo("ducks"))
        );

        // The reset lifts the network error but leaves the running subscription of ducks in place.
        store.ResetSimulationSettings();
        service.Purchase("gems");
        Assert.Equal("gems Succeeded None", heard[^1]);
        Assert.True(store.GetSubscriptionState("ducks"));

        // Subscriptions aren't only started by testers, but also by players who buy one in the game.
        service.Purchase("hens");
        Assert.Equal(["ducks ended", "hens Succeeded None"], heard.TakeLast(2));
        Assert.True(store.IsSubscriptionActive("hens"));

        // Code that has noted the first purchase must not take one of the next session for the same.
        var first = service.Purchases.First().Token;
        Core.Deinitialize();
        game.Step();
        (service, _) = Start(game, isSimulated: true);
        service.Purchase("gems");
        Assert.NotEqual(first, service.Purchases.First().Token);
    }

    /// <summary>
    /// The currency sign and the space next to it go, while the space that groups thousands stays.
    /// A price without decimals, such as "$5", gives null, so callers must expect that.
    /// </summary>
    [Theory]
    [InlineData("$0.99", "0.99")]
    [InlineData("1\u00A0234,56 €", "1\u00A0234,56")]
    [InlineData("$5", null)]
    public void APriceIsTrimmedToItsNumber(string price, string? trimmed) =>
        Assert.Equal(trimmed, Product.TrimPrice(price));
}

/*
 * Checks how a provider is chosen: by pattern, price, connection, purchases or the code's own
 * wish. Most tests start the service with Phone.Start and add OwnGames, whose Poster objects
 * compete with the network's advertisements. The helper Show then writes one letter for each
 * showing, so that an order can be compared as a string such as "mcmc". Hopeless, Thinker and Till
 * play a provider without advertisements, a slow player and a shop.
 */
using Device;
using Orlith.Advertisements;
using Orlith.Advertisements.LevelPlay;
using Orlith.Advertisements.Selectors;
using Orlith.BusinessLogic;
using Orlith.CrossPromo;

namespace Orlith.Tests;

/// <summary>Tests which provider's advertisement is shown, and for how much.</summary>
public sealed class TurnTests
{
    /// <summary>
    /// At its end a looping pattern begins again, so "mcm" gives mcm and mcm, while the other kind
    /// repeats its last step, so "cmm" goes on with m. Capitals count like small letters, the
    /// question mark becomes i, and an empty pattern yields m throughout.
    /// </summary>
    [Theory]
    [InlineData("mcm", true, "mcmmcm")]
    [InlineData("cmm", false, "cmmmmm")]
    [InlineData("McB?", true, "mcbimc")]
    [InlineData("", false, "mmmmmm")]
    public void APatternStartsAgainOrStaysAtItsEnd(string pattern, bool loops, string expected)
    {
        using var game = new TestGame();
        var player = new PatternEntryPlayer(pattern, loops);
        var steps = "";
        for (var i = 0; i < 6; i++)
        {
            // The step is read before advancing, so the first letter belongs to the pattern's
            // beginning.
            steps += player.CurrentStep.GetChar();
            player.AdvanceStep();
        }

        Assert.Equal(expected, steps);
    }

    [Fact]
    public void AfterRefusalsLessAndLessIsAskedFor()
    {
        using var game = new TestGame();
        var floor = new BidFloor(AdFormat.Rewarded, new AdUnitManagerConfiguration());
        // A revenue of 0.1 counts as 100 here, to which 20 are added.
        Assert.Equal(120, floor.Raise(0.1), 6);
        Assert.True(floor.CanRaise);

        // The spread runs the seven calls at once and in order. The first still gives the full
        // 120, then the floor sinks to 0 and stays there.
        double[] floors = [.. Enumerable.Range(0, 7).Select(_ => Math.Round(floor.Lower(0.1), 6))];

        Assert.Equal([120, 80, 60, 40, 20, 0, 0], floors);
        Assert.False(floor.CanRaise);
        // Having reached the bottom, the floor may not rise again until something has been shown.
        floor.OnShow();
        floor.Apply(new Dictionary<string, string> { ["INCREASE_BID_FLOOR_REWARDED"] = "35" });
        // The remote increase replaces the 20: 100 + 35 = 135.
        Assert.Equal((true, 135), (floor.CanRaise, Math.Round(floor.Raise(0.1), 6)));
        floor.Apply(new Dictionary<string, string> { ["INCREASE_BID_FLOOR_REWARDED"] = "-1" });
        // A negative increase is not used. The result is 120 with the usual 20 again, and not 99.
        Assert.Equal(120, floor.Raise(0.1), 6);
    }

    [Fact]
    public void PlacesThatFoundNothingLookAgainOnceThereIsAnOfferToBeat()
    {
        using var game = new TestGame();
        var films = (RewardedController)
            Phone.Start(game, Phone.Reliable with { FillChance = 0 }).GetRewardedController()!;
        var places = films.Providers.OfType<LevelPlayRewardedProvider>().Single().Manager;
        Phone.Set(Phone.Reliable);
        // The places have given up after finding nothing, and the better network alone does not
        // wake them. Without this check the loading below would prove little.
        Assert.DoesNotContain(places.Ads, static ad => ad.IsLoading);

        places.Ads[1].Load();
        // Waits only until the offer is there, so that the loading it sets off in the other places
        // is still under way when they are counted.
        game.WaitFor(() => places.IsReady, 0.5f);

        // One of the three places has its offer, so the two others are looking for a better one.
        Assert.Equal(2, places.Ads.Count(static ad => ad.IsLoading));
    }

    /// <summary>
    /// The studio's games come when the pattern says so, or stand in when the network has nothing,
    /// is offline or pays too little. An average offer of 0.04 is 40 for a thousand showings, which
    /// lies between the thresholds of 1 and 1000. In the last case they are not needed, so no
    /// reason is recorded.
    /// </summary>
    [Theory]
    [InlineData("""{ "defaultPattern": "mc" }""", 1, true, "mcmc", "pattern-fill")]
    [InlineData("""{ "defaultPattern": "m" }""", 0, true, "cccc", "pre-fill")]
    [InlineData("""{ "defaultPattern": "m" }""", 0, false, "cccc", "offline-fill")]
    [InlineData("""{ "ecpmOn": true, "ecpmThreshold": 1000 }""", 1, true, "cccc", "ecpm-fill")]
    [InlineData("""{ "ecpmOn": true, "ecpmThreshold": 1 }""", 1, true, "mmmm", null)]
    public void TheStudiosOwnGamesHaveTheirTurnAndStandIn(
        string pattern,
        float fill,
        bool hasNetwork,
        string expected,
        string? reason
    )
    {
        using var game = new TestGame();
        var service = Phone.Start(
            game,
            Phone.Reliable with
            {
                FillChance = fill,
            },
            pattern: pattern,
            more: typeof(OwnGames)
        );
        var ownGames = Core.GetService<OwnGames>()!;
        ownGames.IsOffline = !hasNetwork;

        Assert.Equal(expected, Show(game, service, 4));
        Assert.Equal(reason, ownGames.Reason);
    }

    /// <summary>
    /// The name before the backtick and the 1 is how the runtime writes a generic type with one
    /// parameter. The lock or a name that is no selector's leads to the PatternSelector.
    /// </summary>
    [Theory]
    [InlineData("Orlith.Advertisements.Selectors.CrossPromoLastSelector`1", false, typeof(CrossPromoLastSelector<>))]
    [InlineData("Orlith.Advertisements.Selectors.CrossPromoLastSelector`1", true, typeof(PatternSelector<>))]
    [InlineData("Orlith.ConsoleOutput", false, typeof(PatternSelector<>))]
    public void TheConfigurationNamesTheSelectorUnlessThatIsLocked(string name, bool isLocked, Type expected)
    {
        using var game = new TestGame();
        Core.UseConfig(new Config());
        var settings = new AdvertisementsConfigNode
        {
            EnableSelectorLocking = isLocked,
            AdUnitConfigs = [new() { AdUnitResultType = nameof(IInterstitialAdResult), SelectorType = name }],
        };

        var selector = settings.CreateSelector<IInterstitialAdResult>();

        // Removes the concrete result type, as the cases can name only the open generic type.
        Assert.Equal(expected, selector.GetType().GetGenericTypeDefinition());
    }

    /// <summary>
    /// A player who thinks for a minute, then says that he is an adult and agrees to each topic.
    /// </summary>
    private sealed class Thinker : IPrivacyPage
    {
        public async Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout)
        {
            await Frames.RealSeconds(60);
            return new(AgeGroup.Adult, [.. PrivacyTopic.All.Select(static topic => topic.Id)]);
        }
    }

    [Fact]
    public void ALateAnswerAboutConsentStillBringsThePatternAndPersonalAdvertisements()
    {
        using var game = new TestGame();
        Handset.Current.Privacy.Page = new Thinker();
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All)));
        Core.UseServices([.. typeof(Core).Assembly.GetTypes().OrderBy(static type => type.FullName)]);
        Core.Initialize();
        // The limit of 15 seconds is far below the player's 60, so the start must not wait for his
        // answer.
        game.WaitFor(() => Core.IsInitialized, 15);

        game.RunFor(61);

        // Shortly after the answer the pattern has to arrive, though the start is long over.
        game.Await(() => PatternParameters.Known.Any(static one => one.Data.DefaultPattern == "mmc"));
        // Lines that are still held back must reach the file before it is read.
        ReportLog.FlushAll();
        var heard = File.ReadAllText(Path.Combine(Application.Folders.Persistent, "ad-networks.log"));
        Assert.Contains("opening: personalized=true", heard);
    }

    [Fact]
    public void AUnitTakesProvidersOfOnesOwn()
    {
        using var game = new TestGame();
        var pauses = (InterstitialController)Phone.Start(game).GetAdUnitController<IInterstitialAdResult>()!;
        Type? shownBy = null;

        // Replaces providers and selector of a running unit. The result names the provider, which
        // proves that the network is no longer asked.
        pauses.Initialize([new DummyInterstitialProvider()], new FirstReadySelector<IInterstitialAdResult>());
        pauses.Show(result => shownBy = result.ProviderType);
        game.RunFor(10);

        Assert.Equal(typeof(DummyInterstitialProvider), shownBy);
    }

    [Fact]
    public void TheProvidersThereAreTakeTurnsAsCodeWantsIt()
    {
        using var game = new TestGame();
        var service = Phone.Start(game, pattern: """{ "defaultPattern": "m" }""", more: typeof(OwnGames));
        var pauses = (InterstitialController)service.GetInterstitialController()!;

        // Keeps the same providers and changes only the selector, so "cm" from the code must win
        // over the configured "m".
        pauses.Initialize(
            pauses.Providers,
            new PatternSelector<IInterstitialAdResult>(new SelectorData { DefaultPattern = "cm" })
        );

        Assert.Equal("cmcm", Show(game, service, 4));
    }

    [Fact]
    public void NewProvidersDoNotWaitForAnswersToTheFormerOnes()
    {
        using var game = new TestGame();
        var pauses = (InterstitialController)Phone.Start(game).GetAdUnitController<IInterstitialAdResult>()!;
        var (former, next, told) = (new Hopeless(isSilent: true), new Hopeless(isSilent: true), new List<bool>());
        pauses.AvailabilityChanged += told.Add;

        // The silent provider never answers its Prepare. The next Initialize must drop that wait,
        // or the second provider would not be asked within one step.
        pauses.Initialize([former], new FirstReadySelector<IInterstitialAdResult>());
        game.Step();
        pauses.Initialize([next], new FirstReadySelector<IInterstitialAdResult>());
        game.Step();
        Assert.True(former.IsAsked && next.IsAsked);

        pauses.Initialize([new DummyInterstitialProvider()], new FirstReadySelector<IInterstitialAdResult>());
        // The unit was ready at first, so losing the network's offer tells false. The second
        // silent provider changes nothing and is not told, and the dummy is ready without a
        // further step.
        Assert.Equal([false, true], told);
    }

    /// <summary>
    /// A provider that is never ready. It either reports the failure at once or, if silent, leaves
    /// whoever waits for it without an answer.
    /// </summary>
    private sealed class Hopeless(bool isSilent = false) : StateEventBase, IAdUnitProvider<IInterstitialAdResult>
    {
        public bool IsAsked { get; private set; }

        public IInterstitialAdResult? CurrentResult => null;
        public bool IsReady => false;
        public double ExpectedRevenue => 0;

        public void Initialize() { }

        public void Deinitialize() { }

        public void Prepare(string placement)
        {
            IsAsked = true;
            // The failure is raised from within Prepare, so a selector that starts listening only
            // after the call would miss it.
            if (!isSilent)
                SetState(AdState.PrepareFailed);
        }

        public void Show(string placement) { }
    }

    [Fact]
    public void WhereAllFailAtOnceNobodyIsChosen()
    {
        using var game = new TestGame();
        var selector = new FirstReadySelector<IInterstitialAdResult>();

        // Both providers fail during this call. The selector must notice that nobody is left and
        // end with null after one step instead of waiting on.
        var choice = selector.SelectProvider([new Hopeless(), new Hopeless()], "", immediate: false, default);
        game.Step();

        Assert.Null(choice.Result);
    }

    [Fact]
    public void BannersTakeTurnsToo()
    {
        using var game = new TestGame();
        var service = Phone.Start(game, pattern: """{ "defaultPattern": "mc" }""", more: typeof(OwnGames));
        var banners = service.GetBannerController()!;

        banners.Show();

        var shown = "";
        for (var i = 0; i < 4; i++)
        {
            // The first look comes soon after the start, the later ones 25 seconds apart, so that
            // one change falls between two looks.
            game.RunFor(i == 0 ? 5 : 25);
            shown += banners.CurrentProvider is ICrossPromoProvider ? 'c' : 'm';
            Assert.NotEqual(AdState.Hidden, banners.State);
        }
        Assert.Equal("mcmc", shown);
    }

    /// <summary>
    /// The limit is one second more than the wait allowed: 20000 milliseconds give 21. The largest
    /// int would be almost 25 days, but the studio's banner must come within 121 seconds all the
    /// same.
    /// </summary>
    [Theory]
    [InlineData(20000, 21)]
    [InlineData(int.MaxValue, 121)]
    public void ASilentNetworkHoldsABannerUpForItsTimeOnce(int timeoutMs, float limit)
    {
        using var game = new TestGame();
        var banners = Phone
            .Start(
                game,
                Phone.Reliable with
                {
                    Silent = [AdRequest.Load],
                },
                pattern: $$"""{ "timeoutMs": {{timeoutMs}} }""",
                more: typeof(OwnGames)
            )
            .GetBannerController()!;

        banners.Show();

        game.WaitFor(() => banners.CurrentProvider is ICrossPromoProvider, limit);
    }

    [Fact]
    public void ABannerThatFailsDoesNotKeepTheNextOnesAway()
    {
        using var game = new TestGame();
        var banners = Phone
            .Start(game, pattern: """{ "defaultPattern": "c" }""", more: typeof(OwnGames))
            .GetBannerController()!;
        // From now on GetAd throws, although the studio still says that it has something to show.
        Core.GetService<OwnGames>()!.IsBroken = true;
        var shown = 0;
        banners.Showing += () => shown++;

        banners.Show();
        game.RunFor(5);
        Core.GetService<OwnGames>()!.IsBroken = false;
        game.RunFor(25);

        // The failed attempt raises no Showing, and the next turn comes by itself after the
        // repair.
        Assert.Equal(1, shown);
    }

    /// <summary>
    /// Before the first sale the usual pattern gives mm. The payers' pattern "cm" then gives cmm,
    /// as it stays at its end, and the second sale starts it again with cm.
    /// </summary>
    [Fact]
    public void EachPurchaseBeginsThePatternOfPayersAnew()
    {
        using var game = new TestGame();
        var service = Phone.Start(
            game,
            pattern: """{ "payerPatternOn": true, "payerPattern": "cm" }""",
            more: [typeof(OwnGames), typeof(Till)]
        );
        var till = Core.GetService<Till>()!;

        var shown = Show(game, service, 2);
        till.Sell();
        shown += Show(game, service, 3);
        till.Sell();
        shown += Show(game, service, 2);

        Assert.Equal("mmcmmcm", shown);
    }

    /// <returns>The provider of each advertisement: m for the network, c for the studio itself.</returns>
    private static string Show(TestGame game, IAdvertisementsService service, int times)
    {
        var shown = "";
        // A failure adds a dash. A result that does not come within the 20 seconds leaves its
        // letter out, so the string becomes too short and the comparison fails.
        for (var i = 0; i < times; i++)
        {
            service
                .GetAdUnitController<IInterstitialAdResult>()!
                .Show(result =>
                    shown +=
                        !result.WasSuccess ? '-'
                        : result.ProviderType!.IsAssignableTo(typeof(ICrossPromoProvider)) ? 'c'
                        : 'm'
                );
            game.RunFor(20);
        }
        return shown;
    }

    /// <summary>
    /// A shop that is its own source of purchase data, so a test can sell something without a
    /// store.
    /// </summary>
    internal sealed class Till : CoreService, IBusinessLogicService, IPurchaseDataSource
    {
        public event Action? PurchaseMade;

        public bool WasPurchaseMade { get; private set; }

        public DateTime? LastPurchaseTime => null;

        public IPurchaseDataSource PurchaseStatus => this;

        public void TrackCustomAdImpression(IAdImpressionInfo impression) { }

        public void TrackCustomPurchase(double revenue, string currency, string contentId) => Sell();

        public void Sell()
        {
            // The flag is set before the event, so a listener that asks for it finds the purchase
            // already made.
            WasPurchaseMade = true;
            PurchaseMade?.Invoke();
        }

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    /// <summary>
    /// The studio's side of the contest. Tests switch IsOffline and IsBroken while the service is
    /// running and read from Reason why the last advertisement was used.
    /// </summary>
    internal sealed class OwnGames : CoreService, ICrossPromoService
    {
        public IAdFilter AdFilter { get; } = new AdFilterAndroid();

        public bool IsOffline { get; set; }

        public bool IsBroken { get; set; }

        public string? Reason { get; private set; }

        public void PrepareQueues() { }

        /// <summary>
        /// Films are not offered, so a rewarded unit has only the network. The answer does not
        /// depend on IsBroken, so the fault shows itself only in GetAd.
        /// </summary>
        public bool IsAdAvailable(AdUnit unit, string placement) => unit is AdUnit.Interstitial or AdUnit.Banner;

        public IAd GetAd(AdUnit unit, string placement) =>
            IsBroken ? throw new InvalidOperationException("Torn.") : new Poster(reason => Reason = reason);

        public Task<SelectorData?> GetPatternSelectorDataAsync(
            AdUnit unit,
            CancellationToken cancellation,
            string queue
        ) => Task.FromResult<SelectorData?>(null);

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    /// <summary>
    /// An advertisement that is over as soon as it is shown.
    /// </summary>
    private sealed class Poster(Action<string> tell) : IAd
    {
        public event Action? Shown;
        public event Action? Hidden;
        public event Action? ShowFailed;
        public event Action? Clicked;

        public bool GrantReward => false;

        /// <summary>
        /// Passes on the value whatever its key is, so the last parameter added is what Reason
        /// keeps.
        /// </summary>
        public void AddTrackingParam(string key, string value) => tell(value);

        public void Show()
        {
            // All four events come within one call, with a failure even after the end. Whoever
            // listens must settle on the first outcome, or one showing would give two results.
            Shown?.Invoke();
            Clicked?.Invoke();
            Hidden?.Invoke();
            ShowFailed?.Invoke();
        }

        public void Hide() { }
    }
}

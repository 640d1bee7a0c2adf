/*
 * Runs the advertising service against a simulated phone and ad network and checks what the game
 * gets to see: results, events, the open advertisement, the banner and the speed of time. Most
 * tests start the service with Phone.Start, change the network with Phone.Set, ask a controller to
 * show something and let time pass with RunFor before they look. Settings that are to affect the
 * start must go to Phone.Start, because a later Phone.Set meets a service that is already running.
 * Catalogue and Games stand in for the studio's own list of games, which shares the screen with
 * the network's advertisements.
 */
using Device;
using Orlith.Advertisements;
using Orlith.Advertisements.AppOpenAds;
using Orlith.Advertisements.LevelPlay;
using Orlith.CrossPromo;

namespace Orlith.Tests;

public sealed class AdvertisementTests
{
    /// <summary>
    /// The three outcomes that Note makes of a result: success without reward, success with reward,
    /// and failure.
    /// </summary>
    private const string Seen = "seen";
    private const string Earned = "earned";
    private const string Nothing = "nothing";

    /// <summary>
    /// Each case names a trouble and the one result it must lead to. The names also steer the test:
    /// StartsWith("skips") chooses the player and Contains("minimizes") the pause, so renaming a
    /// case can change what it does. Slowness alone is no failure: with a delay of 2 the film is
    /// still earned, with 9 the player gets nothing.
    /// </summary>
    [Theory]
    [InlineData("watches", Earned)]
    [InlineData("skips", Seen)]
    [InlineData("late", Earned)]
    [InlineData("late with a short film", Earned)]
    [InlineData("too late", Nothing)]
    [InlineData("too late for a player who minimizes the game", Nothing)]
    [InlineData("doubled", Earned)]
    [InlineData("finds nothing", Nothing)]
    [InlineData("does not start", Nothing)]
    [InlineData("fails to show", Nothing)]
    [InlineData("shows nothing", Nothing)]
    [InlineData("never tells the end", Earned)]
    [InlineData("never tells the end of a short film", Earned)]
    [InlineData("skips what never ends", Nothing)]
    [InlineData("loses the network", Nothing)]
    public void WhateverANetworkDoesAFilmHasOneResultAndTheGameGoesOn(string trouble, string expected)
    {
        using var game = new TestGame();
        var settings = Phone.Reliable;
        // These two troubles must be there before the service starts. In the other cases it starts
        // on a reliable network, so that the trouble meets the showing and not the first loading.
        var beginning = trouble switch
        {
            "finds nothing" => settings with { FillChance = 0 },
            "does not start" => settings with { Failing = [AdRequest.Start] },
            _ => settings,
        };
        // A player who skips closes the film about 6 seconds after it opens. Passing null leaves
        // the player who watches to the end.
        var films = Phone
            .Start(game, beginning, trouble.StartsWith("skips") ? film => Phone.CloseAfter(film, 6) : null)
            .GetAdUnitController<IRewardedAdResult>()!;
        // Cases without an arm of their own fall back to the settings of the beginning, so "finds
        // nothing" and "does not start" keep their trouble, and "watches" stays reliable.
        Phone.Set(
            trouble switch
            {
                "late" => settings with { Delay = 2 },
                "late with a short film" => settings with { Delay = 7, FilmTime = 4 },
                "too late" => settings with { Delay = 9 },
                "too late for a player who minimizes the game" => settings with { Delay = 20 },
                "doubled" => settings with { Doubled = true },
                "fails to show" => settings with { Failing = [AdRequest.Show] },
                "shows nothing" => settings with { Silent = [AdRequest.Show] },
                "never tells the end" or "skips what never ends" => settings with { Silent = [AdRequest.Close] },
                "never tells the end of a short film" => settings with { Silent = [AdRequest.Close], FilmTime = 4 },
                _ => beginning,
            }
        );
        Web.HasNetwork = trouble != "loses the network";
        var results = new List<string>();

        films.Show(Note);
        // The answer must not come from within Show itself, whatever the network does.
        Assert.Empty(results);
        // Leaves the game one second after the click and returns a second later, while the network
        // is still delayed by 20.
        if (trouble.Contains("minimizes"))
        {
            game.RunFor(1);
            game.Game.Pause(true);
            game.RunFor(1);
            game.Game.Pause(false);
        }
        game.RunFor(30);

        // The 30 seconds are there to catch a second answer too: a doubled or belated event from
        // the network must not add to the list.
        Assert.Equal([expected], results);
        // Time runs again, the controller is free and no film is left on the screen, also after a
        // failure.
        Assert.Equal((1, false, null), (Time.Scale, films.IsShowing, Phone.Display.Showing));

        // After this film others must still be possible.
        Web.HasNetwork = true;
        Phone.Set(settings);
        // Leaves the service over two minutes to recover by itself, as nothing here asks it to
        // prepare. The same player is still in place, so one who skips only sees the second film
        // and does not earn it.
        game.RunFor(130);
        films.Show(Note);
        game.RunFor(20);
        Assert.Equal([expected, trouble.StartsWith("skips") ? Seen : Earned], results);

        // Success is tested first, so a failed result counts as nothing even if it claims a
        // reward.
        void Note(IRewardedAdResult result) =>
            results.Add(
                !result.WasSuccess ? Nothing
                : result.WasRewarded ? Earned
                : Seen
            );
    }

    /// <summary>
    /// With the switch on, the network must have started before anything is shown. With it off, it
    /// must wait for the first Show.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheNetworkStartsWithTheGameOrWithTheFirstWish(bool withTheGame)
    {
        using var game = new TestGame();
        // No unit may prepare itself here, since that would be a wish too and could start the
        // network before the test makes its own.
        var units = new[] { nameof(IBannerAdResult), nameof(IInterstitialAdResult), nameof(IRewardedAdResult) };
        var settings = Json.SerializeToString(
            units.Select(static unit => new AdvertisementsAdUnitConfiguration
            {
                AdUnitResultType = unit,
                AutoPrepare = false,
            })
        );
        // Builds its own configuration instead of using Phone.Start, which has no parameter for
        // these switches. With two dollar signs, single braces are plain JSON and double ones
        // insert a value.
        Core.UseConfig(
            new Config(
                Json.GetPropertyTreeFromJson(
                    $$"""
                    {
                      "AdvertisementsConfigNode": { "adUnitConfigs": {{settings}} },
                      "LevelPlayConfigNode": {
                        "startMediationOnInitialization": {{(withTheGame ? "true" : "false")}},
                        "adUnitsConfiguration": { "interstitialIds": "pause" }
                      }
                    }
                    """
                )
            )
        );
        Core.UseServices(typeof(IMonoBehaviourHostService), typeof(AdvertisementsService));
        Phone.Set(Phone.Reliable);
        Core.Initialize();
        game.RunFor(3);
        Assert.Equal(withTheGame, Handset.Current.Mediation.HasStarted);

        Core.GetService<IAdvertisementsService>()!.GetAdUnitController<IInterstitialAdResult>()!.Show();
        game.RunFor(3);

        Assert.True(Handset.Current.Mediation.HasStarted);
    }

    [Fact]
    public void ASecondClickIsRefusedSoonAndDoesNotEarnTheFirstOnesReward()
    {
        using var game = new TestGame();
        var films = Phone.Start(game).GetAdUnitController<IRewardedAdResult>()!;
        var results = new List<bool>();

        films.Show(result => results.Add(result.WasRewarded));
        // Comes while the first request is still open. It must fail within one step, and its
        // refusal must neither end the first film nor take its reward.
        films.Show(result => results.Add(result.WasRewarded));
        game.Step();
        Assert.Equal([false], results);
        game.RunFor(20);

        // The order shows who got what: the refused second click answers first, the watched film
        // afterwards.
        Assert.Equal([false, true], results);
    }

    [Fact]
    public void AfterALongDroughtTheNextOneIsSoonLookedFor()
    {
        using var game = new TestGame();
        var pauses = (InterstitialController)
            Phone.Start(game, Phone.Reliable with { FillChance = 0 }).GetInterstitialController()!;
        var (failed, sought) = (0, 0);
        pauses.ShowFailed += () => failed++;
        pauses.Show();
        // The empty network must lead to one failure only, however often the service searches in
        // these 140 seconds.
        game.RunFor(140);
        Assert.Equal(1, failed);
        Phone.Set(Phone.Reliable);

        // Asks directly for a new search, so that the test need not wait for the service's own
        // next attempt.
        pauses.Prepare();
        game.RunFor(2);
        pauses.Show(result =>
        {
            Assert.True(result.WasSuccess);
            // Subscribes only when the result is there, so the preparation for this showing is not
            // counted. The one that counts is the search for the next advertisement, due within
            // the 15 seconds.
            pauses.Preparing += () => sought++;
        });
        game.RunFor(15);

        Assert.Equal(1, sought);
    }

    [Fact]
    public void AListenerThatFailsCostsNobodyHisAdvertisement()
    {
        using var game = new TestGame();
        // The pattern asks for the studio's own advertisements. OwnGames offers no films, however,
        // so the rewarded one has to come from the network, and both kinds meet the failing
        // listeners.
        var service = Phone.Start(game, pattern: """{ "defaultPattern": "c" }""", more: typeof(TurnTests.OwnGames));
        service.FullscreenAdShown += static _ => throw new InvalidOperationException("Not now.");
        var shown = 0;
        var banners = service.GetBannerController()!;
        banners.Showing += () =>
        {
            // Counts before it throws, so the count stays right although each call fails.
            shown++;
            throw new InvalidOperationException("Nor now.");
        };
        service.AdImpression += static _ => throw new InvalidOperationException("Who counts that?");
        var (wasSeen, wasEarned) = (false, false);

        service.GetInterstitialController()!.Show(result => wasSeen = result.WasSuccess);
        game.RunFor(10);
        service.GetRewardedController()!.Show(result => wasEarned = result is { WasSuccess: true, WasRewarded: true });
        game.RunFor(25);
        banners.Show();
        game.RunFor(60);

        // Both results arrive, and the banner goes on changing: three appear within 60 seconds
        // although the listener threw at the first.
        Assert.Equal((true, true, 3), (wasSeen, wasEarned, shown));
        // The exceptions must be reported, not silently swallowed.
        Assert.NotEmpty(game.TakeErrors());
    }

    /// <summary>
    /// All services get the remote values, whichever handler changes the SDK's configuration at the start.
    /// </summary>
    [Theory]
    [InlineData("Orlith.Firebase.FirebaseRemoteConfigHandler")]
    [InlineData("Orlith.WebConfigurator.WebConfiguratorAndFirebaseRemoteConfigHandler")]
    public void RemoteValuesSayWhichPlacesAreSoldAndWhetherTheOpeningIs(string handler)
    {
        using var game = new TestGame();
        // The file has to be there before Core starts, because the test looks at what the services
        // made of it during their start.
        File.WriteAllText(
            Path.Combine(Application.Folders.Persistent, RemoteValueFile.FileName),
            $$"""
            {
              "app_open_ads_enable_switch": "false",
              "INTERSTITIAL_ADUNIT_IDS": "new 1, new 2",
              "HIGH_PERFORMANCE_DEVICES": "{{Machine.Model}}"
            }
            """
        );
        var told = new List<string>();
        // Subscribes before the start so that no line of the log is missed.
        Device.Partners.Log.Written += told.Add;
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All)));
        // Update adds to the consent settings given just before. The identifier "old" is there to
        // be replaced, so finding it later would mean that the remote value came too late.
        Core.Config.Update(
            Json.GetPropertyTreeFromJson(
                $$"""
                {
                  "servicesFacade": { "remoteConfigHandlerTypeName": "{{handler}}" },
                  "LevelPlayConfigNode": { "adUnitsConfiguration": { "interstitialIds": "old" } }
                }
                """
            )
        );
        Handset.Current.Privacy.AllowAll();
        // Takes the whole assembly, as the handler is found by its name. Reflection promises no
        // order of types, and sorting them makes each run register the services alike.
        Core.UseServices([.. typeof(Core).Assembly.GetTypes().OrderBy(static type => type.FullName)]);

        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 15);
        game.RunFor(1);

        // The remote text "new 1, new 2" becomes two places without the blank after the comma, and
        // "old" is gone.
        Assert.Equal(["new 1", "new 2"], Places());
        // The remote switch says "false" to enabling, which turns into true for AdsDisabled.
        Assert.True(Core.GetService<IAppOpenAdsService>()!.AdsDisabled);
        // This machine's own model is on the remote list, so the network must be told about it,
        // and just once.
        Assert.Single(told, static line => line.StartsWith("films: high_performance_device"));

        // Reads the identifiers from the network's live objects rather than from the
        // configuration, which shows that the values arrived where the advertisements are loaded.
        static string[] Places() =>
            [
                .. (
                    (InterstitialController)
                        Core.GetService<IAdvertisementsService>()!.GetAdUnitController<IInterstitialAdResult>()!
                )
                    .Providers.OfType<LevelPlayInterstitialProvider>()
                    .SelectMany(static provider => provider.Manager.Ads)
                    .Select(static ad => ad.Network.UnitId),
            ];
    }

    [Fact]
    public void TheGameStandsStillBehindAnAdvertisementAlsoWhenItsWindowComesBack()
    {
        using var game = new TestGame();
        var pauses = new List<bool>();
        game.Game.Paused += pauses.Add;
        // This player does nothing, so the advertisement stays open until the test closes it.
        var service = Phone.Start(game, player: _ => { });
        service.GetAdUnitController<IInterstitialAdResult>()!.Show();
        game.RunFor(1);
        Assert.Equal((0, true), (Time.Scale, pauses[^1]));

        // The window's return and the reset of the time scale could each set the game going again.
        // Shortly afterwards it must stand still as before, with a pause as the last thing told.
        game.Game.Pause(true);
        game.Game.Pause(false);
        game.Game.Clock.TimeScale.Reset();
        game.RunFor(0.1f);
        Assert.Equal((0, true), (Time.Scale, pauses[^1]));

        game.RunFor(5);
        Phone.Display.Showing!.Close();
        game.RunFor(1);
        Assert.Equal((1, false), (Time.Scale, pauses[^1]));
    }

    [Fact]
    public void OfSeveralOffersTheBestIsShownAndPaidForOnce()
    {
        using var game = new TestGame();
        var service = Phone.Start(game);
        var paid = new List<IAdImpressionInfo>();
        service.AdImpression += paid.Add;
        // From here the network reports its events twice, so an impression that is not filtered
        // would be counted double.
        Phone.Set(Phone.Reliable with { Doubled = true });
        game.RunFor(20);
        var films = service.GetAdUnitController<IRewardedAdResult>()!;

        for (var i = 0; i < 10; i++)
        {
            films.Show();
            game.RunFor(30);
        }

        // Ten films bring ten payments in spite of the doubled events.
        Assert.Equal(10, paid.Count);
        // Single offers bring 0.04 on average.
        Assert.True(paid.Average(static one => one.Revenue) > 0.08, $"{paid.Average(static one => one.Revenue)}");
    }

    [Fact]
    public void ABannerChangesMakesRoomAndStaysAwayOnceItIsHidden()
    {
        using var game = new TestGame();
        var service = Phone.Start(game);
        var changes = 0;
        // Counts what the display does, not what the controller claims.
        Phone.Display.BannerChanged += () => changes++;
        var banner = service.GetBannerController()!;

        banner.Show();
        game.RunFor(1);
        Assert.NotNull(Phone.Display.Banner);
        game.RunFor(60);
        // The banner that appeared first and two changes make three within 61 seconds.
        Assert.Equal(3, changes);

        var pauses = service.GetAdUnitController<IInterstitialAdResult>()!;
        pauses.Show();
        game.RunFor(2);
        // The banner leaves the screen while the interstitial is open and returns by itself once
        // the player has closed that.
        Assert.Null(Phone.Display.Banner);
        game.RunFor(8);
        Assert.NotNull(Phone.Display.Banner);

        service.GetAdUnitController<IRewardedAdResult>()!.Show();
        game.RunFor(3);
        // A second request while the film is open must neither close the film nor let the banner
        // return beneath it.
        pauses.Show();
        game.RunFor(3);
        Assert.NotNull(Phone.Display.Showing);
        Assert.Null(Phone.Display.Banner);
        game.RunFor(20);
        Assert.NotNull(Phone.Display.Banner);

        pauses.Show();
        game.RunFor(1);
        // Hides the banner while the interstitial already keeps it away. The end of the
        // interstitial must then not bring it back.
        banner.Hide();
        game.RunFor(30);
        Assert.Null(Phone.Display.Banner);

        // Hide only takes the banner off the screen and keeps it ready. Destroy gives it up, and
        // none is sought until the next Show.
        Assert.True(banner.IsReady);
        banner.Destroy();
        game.RunFor(30);
        Assert.Equal((false, null), (banner.IsReady, Phone.Display.Banner));
        banner.Show();
        game.RunFor(1);
        Assert.NotNull(Phone.Display.Banner);
    }

    [Fact]
    public void AButtonCanFollowWhetherThereIsOne()
    {
        using var game = new TestGame();
        var pauses = Phone.Start(game).GetAdUnitController<IInterstitialAdResult>()!;
        var told = new List<bool>();
        // Subscribes after the start, when one is already loaded, so the first news is false, when
        // that one is used. True follows when its successor is found, and two rounds give four
        // entries.
        pauses.AvailabilityChanged += told.Add;

        for (var i = 0; i < 2; i++)
        {
            pauses.Show();
            game.RunFor(10);
        }

        Assert.Equal([false, true, false, true], told);
        Assert.True(pauses.IsReady);
    }

    /// <summary>This tests the network's banner alone, since the studio's own banners are always ready.</summary>
    [Fact]
    public void ABannerThatIsWantedTooEarlyAppearsOnceItIsFound()
    {
        using var game = new TestGame();
        // The network has nothing at the start, so the provider begins without a banner. From the
        // next setting on it can find one.
        var service = Phone.Start(game, Phone.Reliable with { FillChance = 0 });
        var banner = ((BannerController)service.GetBannerController()!)
            .Providers.OfType<LevelPlayBannerProvider>()
            .Single();
        Phone.Set(Phone.Reliable);

        banner.Show("early");
        // Withdraws the wish before the banner is found. The banner that arrives afterwards must
        // not appear.
        banner.Hide();
        game.RunFor(2);
        Assert.Null(Phone.Display.Banner);

        // Gives up whatever has been loaded meanwhile, so that the second Show comes too early
        // again, this time without a Hide.
        banner.Destroy();
        banner.Show("early");
        game.RunFor(2);
        Assert.NotNull(Phone.Display.Banner);
    }

    [Fact]
    public void BannersThatAreToChangeAtOnceTakeTheirTime()
    {
        using var game = new TestGame();
        var service = Phone.Start(game, pattern: """{ "defaultPattern": "c" }""", more: typeof(TurnTests.OwnGames));
        Core.Config.Update(
            Json.GetPropertyTreeFromJson("""{ "AdvertisementsConfigNode": { "bannerRefreshTimeMs": 0 } }""")
        );
        var shown = 0;
        service.GetBannerController()!.Showing += () => shown++;

        service.GetBannerController()!.Show();
        game.RunFor(10);

        // A refresh time of 0 must still let banners change, hence at least 2, but not with each
        // frame: one at the start and one a second make 11 in 10 seconds.
        Assert.InRange(shown, 2, 11);
    }

    [Fact]
    public void AMomentThatHasHadItsShareGetsNoMoreOfThem()
    {
        using var game = new TestGame();
        var pauses = Phone
            .Start(game, Phone.Reliable with { CappedPlacements = ["lunch"] })
            .GetAdUnitController<IInterstitialAdResult>()!;
        var results = new List<(bool, string?)>();

        foreach (var placement in (string[])["lunch", "tea"])
        {
            // Starts as null so that a missing answer fails the check just as a negative one does.
            bool? isReady = null;
            pauses.Prepare(answer => isReady = answer);
            game.RunFor(5);
            Assert.True(isReady);
            // Prepare does not name the moment, so the limit on "lunch" shows itself only here.
            // That refusal must not use up the chance of "tea" in the next round.
            pauses.Show(
                result => results.Add((result.WasSuccess, ((ILevelPlayResult)result).AdInfo?.Placement)),
                placement
            );
            game.RunFor(10);
        }

        Assert.Equal([(false, null), (true, "tea")], results);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ABannerGoesAlsoWhenTheNextOneHasNotTakenItsPlace(bool nextFails)
    {
        using var game = new TestGame();
        var banner = Phone.Start(game).GetBannerController()!;
        banner.Show();
        game.RunFor(5);
        // The change falls due within the next 25 seconds, but the next banner either fails to
        // show or is still loading. The old one has to stay meanwhile.
        Phone.Set(nextFails ? Phone.Reliable with { Failing = [AdRequest.Show] } : Phone.Reliable with { Delay = 10 });
        game.RunFor(25);
        Assert.NotNull(Phone.Display.Banner);

        banner.Hide();

        // Hide works at once, without a step of the game. The further 30 seconds make sure that a
        // banner found late does not appear either.
        Assert.Null(Phone.Display.Banner);
        game.RunFor(30);
        Assert.Null(Phone.Display.Banner);
    }

    [Fact]
    public void TheListOfGamesMakesRoomForAPictureAndComesBack()
    {
        using var game = new TestGame();
        var lists = new List<GamesList>();
        Phone.Display.ListOpened += lists.Add;
        var service = Phone.Start(game, more: typeof(Catalogue));
        var results = new List<bool>();
        service.GetAdUnitController<IMoreGamesAdResult>()!.Show(result => results.Add(result.WasSuccess), "pause");
        game.RunFor(1);
        Assert.Single(lists);

        service.GetAdUnitController<IInterstitialAdResult>()!.Show();
        game.RunFor(1);
        // The picture is open, and no second list has been opened yet.
        Assert.Equal((true, 1), (Phone.Display.Showing != null, lists.Count));
        game.RunFor(6);
        // After the picture the list is opened anew, as the second one counted. Time still stands
        // because the list covers the game.
        Assert.Equal((false, 2, 0), (Phone.Display.Showing != null, lists.Count, Time.Scale));

        lists[1].Close();
        game.RunFor(1);
        service.GetAdUnitController<IInterstitialAdResult>()!.Show();
        game.RunFor(10);
        // Once the player has closed the list, a further picture must not bring it back, so the
        // count stays at 2 and time runs.
        Assert.Equal((2, 1), (lists.Count, Time.Scale));
        // Opening the list twice is one showing for the game and gives one result.
        Assert.Equal([true], results);
    }

    /// <summary>
    /// A studio that offers only its list of games and has no pattern of its own, so interstitials
    /// come from the network.
    /// </summary>
    internal sealed class Catalogue : CoreService, ICrossPromoService
    {
        public IAdFilter AdFilter { get; } = new AdFilterAndroid();

        public bool IsOffline => false;

        public void PrepareQueues() { }

        public bool IsAdAvailable(AdUnit unit, string placement) => unit == AdUnit.MoreGames;

        public IAd GetAd(AdUnit unit, string placement) => new Games();

        public Task<SelectorData?> GetPatternSelectorDataAsync(
            AdUnit unit,
            CancellationToken cancellation,
            string queue
        ) => Task.FromResult<SelectorData?>(null);

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    /// <summary>
    /// Turns the display's list of games into an advertisement by passing the list's events on.
    /// </summary>
    private sealed class Games : IAd
    {
        private GamesList? _list;

        public event Action? Shown;
        public event Action? Hidden;
        public event Action? ShowFailed;
        public event Action? Clicked;

        public bool GrantReward => false;

        public void AddTrackingParam(string key, string value) { }

        public void Show()
        {
            _list = Phone.Display.ShowList(new AdPage([new AdPage.Place("goose")]), static _ => false);
            // Without a list there is nothing to listen to, so the failure is reported and Shown
            // is not raised.
            if (_list == null)
            {
                ShowFailed?.Invoke();
                return;
            }
            // The handlers are attached before Shown is raised, so a listener that closes the list
            // at once still gets Hidden.
            _list.Clicked += _ => Clicked?.Invoke();
            _list.Closed += () => Hidden?.Invoke();
            Shown?.Invoke();
        }

        public void Hide() => _list?.Close();
    }
}

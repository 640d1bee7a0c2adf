/*
 * Runs the cross-promotion service against a simulated handset and its promotion server, and
 * judges it mostly by what the server wrote to its log. A helper sets privacy answers,
 * advertisements and server behaviour on the handset, starts the core and returns the service.
 * Queues and files arrive later, so tests first wait until enough games are ready, then show,
 * click or hide, and wait for the log. Trouble is made by replacing the server's settings or by
 * cutting the network in the middle of a test. Where something must not happen, a short idle time
 * gives it the chance to.
 */
using System.Net.Sockets;
using System.Text;
using Device;
using Orlith.Advertisements.CrossPromoProvider;
using Orlith.AdvertisingId;
using Orlith.Assets;
using Orlith.CrossPromo;
using Orlith.Privacy;

namespace Orlith.Tests;

public sealed class CrossPromoTests
{
    /// <summary>
    /// Pending lines are flushed before each read, or a test could miss what the server has already
    /// handled. Reading throws while the server hasn't written a log, so a test that expects no
    /// request checks for the file instead.
    /// </summary>
    private static string ServerLog
    {
        get
        {
            ReportLog.FlushAll();
            return File.ReadAllText(Path.Combine(Application.Folders.Persistent, "promotion.log"));
        }
    }

    /// <summary>
    /// Waits only for the core, at most 5 seconds, not for advertisements, so callers wait for
    /// those themselves. Null answers mean that the player hasn't been asked yet, while an empty
    /// list of topics is an answer that agrees to none. The handset is set up before the core
    /// starts, since services may use it from their first moment.
    /// </summary>
    private static ICrossPromoService Start(
        TestGame game,
        PrivacyAnswers? answers,
        PromotionSettings? server = null,
        string settings = "{}"
    )
    {
        var phone = Handset.Current;
        phone.Privacy.Answers = answers;
        phone.AdDisplay.Creatives = ["goose", "ferry", "turnip"];
        phone.Promotion.Settings = server ?? new PromotionSettings();
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(ConsentViews.All)));
        // Goes on top of the consent views set just above, so it must come after UseConfig.
        Core.Config.Update(Json.GetPropertyTreeFromJson(settings));
        Core.UseServices(
            typeof(IAssetsService),
            typeof(AssetsService),
            typeof(ConsentService),
            typeof(AdvertisingIdService),
            typeof(CrossPromoService)
        );
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        return Core.GetService<ICrossPromoService>()!;
    }

    /// <summary>The number of games that have everything for being shown.</summary>
    private static int CountReady(ICrossPromoService service, AdUnit unit) =>
        ((CrossPromoService)service)
            .Find(unit, "")
            ?.Turn.Count(static one => one.Contents.All(static way => way.IsComplete))
        ?? 0;

    [Fact]
    public void GamesTakeTurnsAndTheServerHearsWhichWereSeenAndClicked()
    {
        using var game = new TestGame();
        var opened = new List<AdShowing>();
        Handset.Current.AdDisplay.Opened += opened.Add;
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Interstitial) == 3);

        // One showing more than there are games, so the fourth has to begin the round again.
        for (var showing = 0; showing < 4; showing++)
        {
            var ad = service.GetAd(AdUnit.Interstitial, "door")!;
            var isHidden = false;
            ad.Hidden += () => isHidden = true;
            ad.Show();
            opened[^1].Click(opened[^1].Creatives[0]);
            // This waits before the ten seconds, which pass within no time. Otherwise the server would be told again
            // what it hasn't answered by then.
            game.Await(() => Heard("clicked") == showing + 1 && Heard("seen") == showing + 1);
            game.RunFor(10);
            opened[^1].Close();
            Assert.True(isHidden);
        }

        // The first three showings are of three different games and the fourth repeats the first,
        // which is a fixed turn and not a random choice.
        Assert.Equal(3, opened.Take(3).Select(one => one.Creatives[0]).Distinct().Count());
        Assert.Equal(opened[0].Creatives[0], opened[3].Creatives[0]);

        // Splitting gives one piece more than there are hits: a log without the word gives 1 piece
        // and so 0. The space keeps longer words from counting.
        static int Heard(string what) => ServerLog.Split(what + " ").Length - 1;
    }

    [Fact]
    public void TwoGamesCanShareTheScreenAndEachCountsItsOwnClicks()
    {
        using var game = new TestGame();
        var opened = new List<AdShowing>();
        Handset.Current.AdDisplay.Opened += opened.Add;
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Interstitial) == 3);

        for (var showing = 0; showing < 6; showing++)
        {
            service.GetAd(AdUnit.Interstitial, "door")!.Show();
            game.RunFor(10);
            // The sixth showing stays open, while the five before it are closed to make room for
            // the next.
            if (showing == 5)
                break;
            opened[^1].Close();
        }

        // Single throws unless exactly one of the six showings has two games.
        var pair = opened.Single(static one => one.Creatives.Count == 2);
        pair.Click(pair.Creatives[1]);
        game.Await(() => ServerLog.Contains($"clicked ?creative={pair.Creatives[1]}-pair"));
        // Only the second game was clicked, so the first must not appear as clicked, though both
        // must be reported as seen. The "-pair" ending tells these reports from those of showings
        // with one game.
        Assert.DoesNotContain($"clicked ?creative={pair.Creatives[0]}-pair", ServerLog);
        game.Await(() => pair.Creatives.All(static one => ServerLog.Contains($"seen ?creative={one}-pair")));
    }

    /// <summary>
    /// Looks at the bare bytes, because an HTTP client would hide bytes that follow a complete
    /// answer. After the headers there may be nothing, or only the closing chunk "0" with its two
    /// line ends.
    /// </summary>
    [Fact]
    public void NothingFollowsAnEmptyAnswer()
    {
        using var game = new TestGame();
        var server = new Uri(Handset.Current.Promotion.Address);
        using var connection = new TcpClient(server.Host, server.Port);
        using var stream = connection.GetStream();
        using var reader = new StreamReader(stream);
        // "Connection: close" makes the server end the stream. Without it ReadToEnd would go on
        // waiting for more.
        stream.Write(
            Encoding.ASCII.GetBytes(
                $"GET /seen?creative=goose HTTP/1.1\r\nHost: {server.Authority}\r\nConnection: close\r\n\r\n"
            )
        );

        // The next answer on the same connection would make no sense, so the game would make that call again.
        Assert.Matches(@"^HTTP/1\.1 200 OK(\r\n[^\r\n]+)+\r\n\r\n(0\r\n\r\n)?$", reader.ReadToEnd());
    }

    [Fact]
    public void ABannerThatComesBackIsNotSeenTwice()
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Banner) == 3);
        var ad = service.GetAd(AdUnit.Banner)!;

        ad.Show();
        // The same object is hidden and shown again, which must count as one view.
        ad.Hide();
        ad.Show();
        game.Await(() => ServerLog.Contains("seen ?"));
        // Leaves time for a wrong second report to arrive, since the wait above ends with the
        // first one.
        game.Idle(0.5f);

        // Two pieces mean one hit. The next banner must be of another game, so the turn has moved
        // on although this one was shown twice.
        Assert.Equal(2, ServerLog.Split($"seen ?creative={ad.DisplayedAdInfo!.CreativeId}").Length);
        Assert.NotEqual(ad.DisplayedAdInfo, service.GetAd(AdUnit.Banner)!.DisplayedAdInfo);
    }

    /// <summary>
    /// The emulated store goes before the brand of the handset: in the third row an Amazon handset
    /// with "samsung" asks for Samsung targets and gets the Samsung ending.
    /// </summary>
    [Theory]
    [InlineData(StoreBrand.Google, "", "android", """["android","web"]""", "")]
    [InlineData(StoreBrand.Amazon, "", "amazon", """["android","amazon","web"]""", "?store=amazon")]
    [InlineData(StoreBrand.Amazon, "samsung", "samsung", """["android","samsung","web"]""", "?store=samsung")]
    [InlineData(StoreBrand.Apple, "", "ios", """["ios","web"]""", "?store=ios")]
    public void GamesAreHadInTheStoreThatThisOneComesFrom(
        StoreBrand brand,
        string emulated,
        string platform,
        string targets,
        string ending
    )
    {
        using var game = new TestGame();
        Handset.Current.Store.Settings = new StoreSettings { Brand = brand };
        TargetStore.Emulated.Value = emulated;
        var opened = new List<AdShowing>();
        Handset.Current.AdDisplay.Opened += opened.Add;
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Interstitial) == 3);

        // Platform and targets are looked for as one piece, so they must stand side by side in the
        // same request.
        Assert.Contains($"\"osType\":\"{platform}\",\"supportedClickTargets\":{targets}", ServerLog);
        var creative = ((CrossPromoService)service).Find(AdUnit.Interstitial, "")!.Turn.First();
        Assert.EndsWith($"store/{creative.Name}{ending}", creative.StoreUrl);
        // The server leads there as well, and the other address that wants to know about the click is called, too.
        var visit = new Tracking(creative).ClickedAsync([creative.Clicks[0], $"{creative.Clicks[0]}&other=1"]);
        // Two addresses were handed over. The task gives the store page that the first leads to,
        // and the log shows that the second was called as well.
        game.Await(() => visit.IsCompleted);
        Assert.Equal(creative.StoreUrl, visit.Result);
        Assert.Contains("other=1", ServerLog);
    }

    [Fact]
    public void AGameWhosePageOneStoreDoesNotTellIsHadInTheUsualOne()
    {
        using var game = new TestGame();
        TargetStore.Emulated.Value = "samsung";
        var goose = new QueueAnswer.Target { BundleId = "games.goose" };

        // Both targets have only a package name. That is enough to build a Google Play address but
        // not a Samsung one, so the way falls back although Samsung is emulated.
        var way = TargetStore.WayTo(new QueueAnswer.Targets { SamsungStore = goose, GooglePlay = goose });

        Assert.EndsWith("?id=games.goose&utm_source=fennick_crosspromo", way?.Page);
    }

    [Fact]
    public void TheServerSaysWhichGamesMayBeLookedForAndSignsAdvertisements()
    {
        using var game = new TestGame();
        Start(game, new(AgeGroup.Adult, []));
        var client = new PromotionClient(new CrossPromoConfigNode());

        var whitelist = client.AskForWhitelistAsync();
        var signed = client.AskForSignatureAsync("games.ferry", AdUnit.Banner);
        // The space and "&x=1" would change the query if they went in unescaped. The name is also
        // none of those on the whitelist, so the answer is null and not an exception.
        var foreign = client.AskForSignatureAsync("games.of others&x=1", AdUnit.Banner);
        game.Await(() => whitelist.IsCompleted && signed.IsCompleted && foreign.IsCompleted);

        Assert.Equal(["games.goose", "games.ferry", "games.turnip"], whitelist.Result);
        Assert.Equal(("games.ferry", 64), (signed.Result!.PromotedAppId, signed.Result.Signature.Length));
        Assert.Null(foreign.Result);
    }

    [Fact]
    public void WhatHasNotComeWholeIsNotShown()
    {
        using var game = new TestGame();
        // Files arrive incomplete from the start, so the service knows the games but must not
        // offer them.
        var service = Start(game, new(AgeGroup.Adult, []), new PromotionSettings { CutsFilesOff = true });
        game.Idle(0.5f);
        Assert.False(service.IsAdAvailable(AdUnit.Interstitial, "door"));

        Handset.Current.Promotion.Settings = new PromotionSettings();
        // Moves the clock on by 31 seconds, so that a new try at the files can fall due before the
        // wait below.
        game.RunFor(31);

        game.Await(() => service.IsAdAvailable(AdUnit.Interstitial, "door"));
    }

    private static readonly byte[] Dot = Convert.FromBase64String(
        "R0lGODlhAQABAIAAAP///wAAACH5BAAAAAAALAAAAAABAAEAAAICRAEAOw=="
    );

    [Fact]
    public void PlacesForIconsAreFilledInTheirOrderAndAClickBringsAnotherGame()
    {
        using var game = new TestGame();
        Handset.Current.Promotion.DrawIcon = static _ => Dot;
        // The lowest number is filled first, so the order is index 1 and 3, then 0, then 2. With
        // three games index 2 stays empty, which gives true, true, false, true.
        InteractiveIconsUiSingleDisplay[] places =
        [
            .. new[] { 2, 1, 3, 1 }.Select(static priority => new InteractiveIconsUiSingleDisplay
            {
                Priority = priority,
            }),
        ];
        var shelf = new InteractiveIconsUiOverlay();
        var group = new CanvasGroup();
        var root = new GameObject("Shelf") { new Canvas(), group, shelf };
        foreach (var place in places)
            root.Add(new GameObject("Place") { place });
        // The places are in the scene before the core starts, so they must pick up their games
        // once the service comes.
        game.Add(root);
        game.Step();
        // With no game to show, the shelf is transparent. The group sits on the root, so its alpha
        // covers all places.
        Assert.Equal(0, group.Alpha);

        // There are only three games, so the last place in the order gets none.
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.InteractiveIcon) == 3 && places.Count(IsSeen) == 3);
        Assert.Equal([true, true, false, true], places.Select(IsSeen));
        Assert.Equal(1, group.Alpha);

        // A game that one place gives back goes to the place that is waiting.
        places[0].Unload();
        game.Await(() => IsSeen(places[2]));
        places[2].GameObject.GetInChildren<Button>()!.Click();
        game.Await(() => ServerLog.Contains("clicked "));

        shelf.UnloadAll();
        // Two seconds let the shelf fade before its alpha is compared with exactly 0.
        game.RunFor(2);
        Assert.Equal((0, 0), (places.Count(IsSeen), group.Alpha));
        shelf.ShowAll();
        game.RunFor(2);
        Assert.Equal(3, places.Count(IsSeen));

        static bool IsSeen(InteractiveIconsUiSingleDisplay place) => place.IsVisible;
    }

    [Fact]
    public void NoTwoIconsAreOfOneGame()
    {
        using var game = new TestGame();
        // Each icon comes with the same bytes, so the pictures counted below can't differ by their
        // content.
        Handset.Current.Promotion.DrawIcon = static _ => Dot;
        var service = Start(game, new(AgeGroup.Adult, []));
        game.Await(() => CountReady(service, AdUnit.InteractiveIcon) == 3);

        IAd[] icons = [.. Enumerable.Range(0, 3).Select(_ => Take()!)];
        Assert.Equal(3, icons.Select(static icon => ((IconAd)icon).Picture).Distinct().Count());
        // All three games are held by icons that haven't been hidden, so there is none left for a
        // fourth.
        Assert.Null(Take());

        icons[1].Hide();
        Assert.Equal(((IconAd)icons[1]).Picture, ((IconAd)Take()!).Picture);
        // This icon has already given its game back, and the game now belongs to the one taken
        // just above. A second Hide must not free it again, or the same game would be on screen
        // twice.
        icons[1].Hide();
        Assert.Null(Take());

        IAd? Take() => service.GetAd(AdUnit.InteractiveIcon, "pause");
    }

    [Fact]
    public void AListOfAllGamesMarksThoseOneHasAndCountsClicksForEach()
    {
        using var game = new TestGame();
        // Set before the start, so the list knows from the beginning which game the player has.
        Handset.Current.Apps.Set("games.goose", isInstalled: true);
        GamesList? page = null;
        Handset.Current.AdDisplay.ListOpened += list => page = list;
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        // The list hasn't been loaded right after the start, and asking early gives null.
        Assert.Null(service.GetAd(AdUnit.MoreGames, ""));
        game.Await(() => service.IsAdAvailable(AdUnit.MoreGames, ""));

        service.GetAd(AdUnit.MoreGames, "")!.Show();
        game.Step();
        // The time scale is 0 while the page covers the game and goes back to 1 after Close.
        Assert.Equal((3, 0), (page!.Games.Count, Time.Scale));
        Assert.Equal((true, false), (page.IsInstalled("goose"), page.IsInstalled("ferry")));
        // An installed game is opened instead of leading to a store. Ferry isn't installed, so its
        // click is counted.
        page.Click("goose");
        game.Await(() => ServerLog.Contains("opened games.goose"));
        page.Click("ferry");
        game.Await(() => ServerLog.Contains("clicked ?creative=ferry"));

        page.Close();
        game.Step();
        Assert.Equal(1, Time.Scale);

        // If the player comes back, it doesn't count a second time.
        service.GetAd(AdUnit.MoreGames, "")!.Show();
        page.Click("ferry");
        game.Idle(0.5f);
        // Two pieces each mean one hit, so neither the second showing nor the second click of
        // ferry was reported.
        Assert.Equal(
            (2, 2),
            (ServerLog.Split("seen ?creative=ferry").Length, ServerLog.Split("clicked ?creative=ferry").Length)
        );
    }

    /// <summary>
    /// A page that is given is taken as it is. Without one the address is built from the package,
    /// with the space as %20. A page that isn't a web address gives nothing, even though a package
    /// is there to build from.
    /// </summary>
    [Theory]
    [InlineData("""{ "url": "https://shop.example/store/x", "bundleId": "x" }""", "https://shop.example/store/x")]
    [InlineData("""{ "bundleId": "x y", "utmSource": "us" }""", "details?id=x%20y&utm_source=us")]
    [InlineData("""{ "url": "file:///etc/passwd", "bundleId": "x" }""", null)]
    [InlineData("null", null)]
    public void AGameIsFoundByItsPageOrItsPackage(string target, string? end)
    {
        using var game = new TestGame();
        var answer = QueueAnswer.Parse<QueueAnswer.Item>(
            $$"""{ "assets": null, "clickTargets": { "googlePlay": {{target}} }, "analytics": { "onClick": null } }"""
        );
        var creative = Creative.From(answer!, "");
        // Only the end is compared, cut to the length of the expected text. If nothing is
        // expected, a missing creative and a creative without a store page both pass.
        Assert.Equal(end, end == null ? creative?.StoreUrl : creative!.StoreUrl[^end.Length..]);
    }

    /// <summary>
    /// A film is recognised in spite of a query such as "?v=2". A banner then takes the picture of
    /// the smaller format, or nothing if that is a film too. With two pictures the first format
    /// wins, and the square takes the film.
    /// </summary>
    [Theory]
    [InlineData(AdUnit.Banner, "goose.mp4?v=2", "goose.png", "goose.png")]
    [InlineData(AdUnit.Banner, "goose.png", "goose-small.png", "goose.png")]
    [InlineData(AdUnit.Banner, "goose.mp4", "goose-small.mp4", null)]
    [InlineData(AdUnit.EmbeddedSquare, "goose.mp4", "", "goose.mp4")]
    public void TheStripBesideTheGameShowsNoFilms(AdUnit unit, string large, string small, string? expected)
    {
        QueueAnswer.Asset[] assets =
        [
            new() { AdUnitFormat = unit.Films(isLandscape: true)[0], Url = $"https://example.org/{large}" },
            new() { AdUnitFormat = "sdBannerFormat", Url = $"https://example.org/{small}" },
        ];

        // The files are only described here, not downloaded, so no game has to run.
        var contents = CreativeContent.Find(assets, unit, isLandscape: true, static asset => new AdFile(asset));

        Assert.Equal(
            expected == null ? [] : [$"https://example.org/{expected}"],
            contents.Select(static one => one.Film!.Url)
        );
    }

    [Fact]
    public void NobodyIsToldOfAGameThatHeHas()
    {
        using var game = new TestGame();
        Handset.Current.Apps.Set("games.goose", isInstalled: true);
        var service = Start(game, new(AgeGroup.Adult, []));
        game.Await(() => CountReady(service, AdUnit.Banner) == 2);

        // The filter works on games that are already loaded: the count falls from 2 to 1 without a
        // frame or a new request.
        service.AdFilter.AddToFilter(new("games.ferry", "games.ferry"));
        Assert.Equal(1, CountReady(service, AdUnit.Banner));
    }

    /// <summary>
    /// Each row switches on one kind of trouble. The start itself must still succeed, and asking
    /// for an advertisement gives null instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    [InlineData(false, false, true)]
    public void AServerInTroubleMeansNoAdvertisementsAndNothingElse(bool isAway, bool isEmpty, bool isWrong)
    {
        using var game = new TestGame();
        var trouble = new PromotionSettings
        {
            IsAway = isAway,
            IsEmpty = isEmpty,
            IsWrong = isWrong,
        };

        var service = Start(game, new(AgeGroup.Adult, []), trouble);

        game.Idle(1);
        Assert.False(service.IsAdAvailable(AdUnit.Banner, "town"));
        Assert.Null(service.GetAd(AdUnit.Banner, "town"));
    }

    [Fact]
    public void AMomentOfTheGameCanHaveAPatternOfItsOwn()
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, []), new PromotionSettings { Pattern = "mc" });
        game.Await(() => CountReady(service, AdUnit.Banner) == 3);
        // Changed after the usual queue has been loaded, so the answer "mc" can only be the kept
        // one and "cc" only one asked for now.
        Handset.Current.Promotion.Settings = new PromotionSettings { Pattern = "cc" };

        var (usual, shop) = (Ask("default"), Ask("shop"));
        game.Await(() => usual.IsCompleted && shop.IsCompleted);

        Assert.Equal(("mc", "cc"), (usual.Result?.DefaultPattern, shop.Result?.DefaultPattern));

        Task<SelectorData?> Ask(string queue) =>
            service.GetPatternSelectorDataAsync(AdUnit.Banner, CancellationToken.None, queue);
    }

    [Fact]
    public void AServerThatComesBackIsAskedAgain()
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, []), new PromotionSettings { IsAway = true });
        game.Idle(0.5f);
        Assert.False(service.IsAdAvailable(AdUnit.Banner, "town"));

        // Nothing is restarted and nobody asks the service to reload, so it has to try again by
        // itself.
        Handset.Current.Promotion.Settings = new PromotionSettings();

        game.Await(() => service.IsAdAvailable(AdUnit.Banner, "town"));
    }

    [Fact]
    public void NothingIsSentWithoutAnAnswerAndNothingOfThePlayerAfterANo()
    {
        // Two games run one after the other. The first must be disposed before the second begins,
        // as both use the current handset and core.
        using (var game = new TestGame())
        {
            var silent = Start(game, answers: null);
            game.Idle(1);
            Assert.False(silent.IsAdAvailable(AdUnit.EmbeddedSquare, ""));
            // No log file means that not one request came, which is stricter than looking for
            // certain words in it.
            Assert.False(File.Exists(Path.Combine(Application.Folders.Persistent, "promotion.log")));
        }

        using var second = new TestGame();
        // The player has answered but agreed to nothing. Advertisements still come, but the
        // request leaves out the device model and the showing isn't reported.
        var service = Start(second, new(AgeGroup.Adult, []));
        second.Await(() => service.IsAdAvailable(AdUnit.EmbeddedSquare, ""));
        service.GetAd(AdUnit.EmbeddedSquare, "")!.Show();
        second.Idle(0.3f);

        Assert.DoesNotContain("deviceModel", ServerLog);
        Assert.DoesNotContain("seen", ServerLog);
        Assert.Contains("\"idfa\":\"00000000-0000-0000-0000-000000000000\"", ServerLog);
    }

    [Fact]
    public void AfterAChangeOfConsentAdvertisementsAreAskedForAnewAtOnce()
    {
        using var game = new TestGame();
        // With a billion hours between refreshes, a new request within the test can only come from
        // the change of consent.
        const string seldom = """{ "CrossPromo": { "waterfallsRefreshDelayHours": 1e9 } }""";
        var service = Start(game, new(AgeGroup.Adult, []), settings: seldom);
        game.Await(() => CountReady(service, AdUnit.Banner) == 3);
        // Shows that the device model wasn't sent before, so finding it later proves a new request
        // with the new consent.
        Assert.DoesNotContain("deviceModel", ServerLog);

        Handset.Current.Privacy.Page = new Agreement();
        Core.GetService<IConsentService>()!.OpenConsentManagementAsync();

        game.Await(() => ServerLog.Contains("deviceModel"));
    }

    [Fact]
    public void ThePageOfAllGamesStaysWhileTheServerHasNoOther()
    {
        using var game = new TestGame();
        // 0.01 hours are 36 seconds, so the 40 seconds below are enough for a refresh to fall due.
        const string often = """{ "CrossPromo": { "waterfallsRefreshDelayHours": 0.01 } }""";
        var service = Start(game, new(AgeGroup.Adult, []), settings: often);
        game.Await(() => service.IsAdAvailable(AdUnit.MoreGames));
        var asked = ServerLog.Split("asked ").Length;

        Handset.Current.Promotion.Settings = new PromotionSettings { IsEmpty = true };
        game.RunFor(40);
        // At least three more requests must have been logged. Both sides count pieces, so the one
        // extra piece cancels out.
        game.Await(() => ServerLog.Split("asked ").Length >= asked + 3);
        // The log shows that the server was asked, not that the game has dealt with the answer, so
        // a little more time passes before the check.
        game.Idle(0.5f);

        Assert.True(service.IsAdAvailable(AdUnit.MoreGames));
    }

    [Fact]
    public void AGameWithoutAStoreLeavesTheOthersOnThePageOfAllGames()
    {
        using var game = new TestGame();
        var answer = QueueAnswer.Parse<MoreGamesAnswer>(
            """
            {
              "htmlUrl": "https://example.org/games",
              "clickTargets": { "games.goose": null, "games.ferry": { "googlePlay": { "bundleId": "games.ferry" } } }
            }
            """
        );

        // The page is made straight from the parsed answer. Goose has null for its targets and is
        // left out without losing ferry.
        var page = MoreGames.From(answer!, new AssetsDownloadManager(1, CancellationToken.None));

        Assert.Equal(["games.ferry"], page!.Games.Keys);
    }

    /// <summary>
    /// Gives consent at once, without showing anything, and pays no regard to earlier answers, the
    /// least age or the layout.
    /// </summary>
    private sealed class Agreement : IPrivacyPage
    {
        public Task<PrivacyAnswers?> AskAsync(PrivacyAnswers? known, int leastAge, PrivacyLayout layout) =>
            Task.FromResult<PrivacyAnswers?>(new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
    }

    /// <summary>
    /// The rows are a network lost in the middle of a run, a start with the server away, and a
    /// start with a server that answers but fails.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public void TheKeptGamesAreShownWithoutANetworkAndAfterAStartWithoutTheServer(bool hasNetwork, bool isAnswering)
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, []));
        game.Await(() => CountReady(service, AdUnit.EmbeddedSquare) == 3);
        // The kept file may come later than the ready games. Without this wait the network could
        // go, or the next start begin, before there is anything to fall back on.
        game.Await(static () => Directory.GetFiles(Application.Folders.Persistent, "cross-promo-offline-*").Length > 0);

        if (hasNetwork)
        {
            Core.Deinitialize();
            // The end may take some frames, and the next start must not overlap with it.
            game.WaitFor(() => !Core.IsInitialized, 5);
            var trouble = new PromotionSettings { IsAway = !isAnswering, IsFailing = isAnswering };
            service = Start(game, new(AgeGroup.Adult, []), trouble);
        }
        else
        {
            Web.HasNetwork = false;
        }

        game.Await(() => service.IsAdAvailable(AdUnit.EmbeddedSquare, ""));
        // A server that answers with a failure still counts as reached, so the service isn't
        // offline then, although it shows the kept games.
        Assert.Equal(!isAnswering, service.IsOffline);
    }

    [Theory]
    [InlineData(AdUnit.EmbeddedSquare)]
    [InlineData(AdUnit.Interstitial)]
    public void GamesThatThisBuildHasNoPictureOfArePassedOver(AdUnit unit)
    {
        using var game = new TestGame();
        var display = Handset.Current.AdDisplay;
        display.Opened += static _ => { };
        var service = Start(game, new(AgeGroup.Adult, []));
        game.Await(() => CountReady(service, unit) == 3);
        // Leaves only the picture of the last game in the turn, so the games before it fail first
        // and have to make way.
        display.Creatives = [((CrossPromoService)service).Find(unit, "")!.Turn.Last().Name];

        var shown = 0;
        for (var turn = 0; turn < 3; turn++)
        {
            var ad = service.GetAd(unit, "")!;
            ad.Shown += () => shown++;
            ad.Show();
        }

        // Of three tries exactly one is shown. A failed game that kept its turn would give 0.
        Assert.Equal(1, shown);
    }

    [Fact]
    public void AServerThatCannotCountJustNowIsToldLater()
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.EmbeddedSquare) == 3);

        // The server begins to fail only after the games have loaded, so the report of the showing
        // is what meets the failure.
        Handset.Current.Promotion.Settings = new PromotionSettings { IsFailing = true };
        service.GetAd(AdUnit.EmbeddedSquare, "")!.Show();
        game.Idle(0.5f);
        Handset.Current.Promotion.Settings = new PromotionSettings();

        // Nothing is shown a second time, so the report must have been kept and sent again.
        game.Await(() => ServerLog.Contains("seen "));
    }

    [Fact]
    public void WhatWasSeenAndClickedWithoutANetworkIsToldLater()
    {
        using var game = new TestGame();
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.EmbeddedSquare) == 3);

        var ad = (PromotedAd)service.GetAd(AdUnit.EmbeddedSquare, "")!;
        // Cut before the showing, so both the view and the click have to be kept until the network
        // is back.
        Web.HasNetwork = false;
        ad.Show();
        ad.Click();
        game.Idle(0.1f);
        // A second click on the same showing, a moment later. It must not add a second report.
        ad.Click();
        game.Idle(0.3f);
        Assert.DoesNotContain("seen ", ServerLog);

        Web.HasNetwork = true;
        game.Await(() => ServerLog.Contains("seen ") && ServerLog.Contains("clicked "));
        // Leaves time for doubles to arrive. Two pieces each then mean one view and one click,
        // although there were two clicks.
        game.Idle(0.5f);
        Assert.Equal((2, 2), (ServerLog.Split("seen ").Length, ServerLog.Split("clicked ").Length));
    }

    [Fact]
    public void ABannerGoesAlsoWhenTheNextOneCouldNotBeShown()
    {
        using var game = new TestGame();
        var display = Handset.Current.AdDisplay;
        display.Opened += static _ => { };
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Banner) == 3 && CountReady(service, AdUnit.Interstitial) == 3);
        var strip = new CrossPromoBannerProvider();
        strip.Show("town");
        // Showing again replaces the banner, and the provider must remember the new one in order
        // to hide it.
        strip.Show("town");
        Assert.NotNull(display.Banner);

        service.GetAd(AdUnit.Interstitial, "door")!.Show();
        // The interstitial is still open, so this banner can't be shown. The provider must go on
        // holding the one before it, or Hide would leave that on the screen.
        strip.Show("town");
        display.Showing!.Close();
        strip.Hide();

        Assert.Null(display.Banner);
    }

    [Fact]
    public void AFilmThatTheGameTakesAwayLeavesTheScreenAndIsHiddenOnce()
    {
        using var game = new TestGame();
        var display = Handset.Current.AdDisplay;
        display.Opened += static _ => { };
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Rewarded) == 3);
        var film = service.GetAd(AdUnit.Rewarded, "door")!;
        var hidden = 0;
        film.Hidden += () => hidden++;
        film.Show();

        film.Hide();
        // The second Hide changes nothing, so the event is raised once. After that the film is
        // used up and showing it throws.
        film.Hide();
        Assert.Throws<InvalidOperationException>(film.Show);

        // The film was taken away before its end, so no reward is due.
        Assert.Equal((false, 1, false), (display.IsCovered, hidden, film.GrantReward));
    }

    [Fact]
    public void TheLastOwnerOfTheStripDoesNotTakeTheNextBannerAway()
    {
        using var game = new TestGame();
        var display = Handset.Current.AdDisplay;
        var service = Start(game, new(AgeGroup.Adult, [PrivacyTopic.Films.Id]));
        game.Await(() => CountReady(service, AdUnit.Banner) == 3);
        var sold = Handset.Current.Mediation.Create(AdFormat.Banner, "strip");

        var own = service.GetAd(AdUnit.Banner, "town")!;
        own.Show();
        // The sold banner was created but isn't the one on the strip, so hiding it must leave the
        // game's own in place.
        sold.Hide();
        Assert.NotNull(display.Banner);
        // The click on the strip must still reach the game's own banner, which shows in the log.
        // Only the Hide of that banner clears the strip.
        display.ClickBanner();
        game.Await(() => ServerLog.Contains("clicked "));

        own.Hide();
        Assert.Null(display.Banner);
    }
}

/*
 * Checks when AdsConfig lets an interstitial through and what happens around one. Arrange puts the
 * remote settings in place and connects the policy to Cinema, a fake ad service that records
 * placements and keeps an ad open until the test calls Close. A test then lets game time pass,
 * asks for ads and compares what was shown, the policy's state and the answers given to callers.
 * Offer plays the part of the special offer that sells freedom from ads, and the last test uses
 * the simulated EditorAdsWrapper instead of Cinema.
 */
using Torvik.Ui;
using Torvik.Ui.Tests;
using Velmora;

namespace Torvik.Monetization.Tests;

public sealed class AdsConfigTests
{
    private const string Moment = "cave_loaded";

    /// <summary>
    /// A static constructor runs once before the first test of the class, so the registration
    /// precedes every use of AdsConfig.Instance here.
    /// </summary>
    static AdsConfigTests() => Registry.Use(typeof(AdsConfigTests).Assembly);

    /// <summary>
    /// An x stands for a request that showed an ad, a dot for one that did not. With "or", 60 s, 2
    /// requests and 61 s waited, the first passes on time and resets both measures, the second is
    /// one request too early, the third passes on count: x.x. With "and", the first fails on count,
    /// the second passes, and then the time is too short again.
    /// </summary>
    [Theory]
    [InlineData("and", 60, 2, 0, "")]
    [InlineData("and", 60, 2, 61, ".x..")]
    [InlineData("or", 60, 2, 61, "x.x.")]
    [InlineData("or", 60, 2, 0, ".x.x")]
    [InlineData("and", 0, 3, 0, "..x.")]
    [InlineData("and", 60, 0, 61, "x...")]
    public void AdvertisementsKeepTheirDistance(
        string dependency,
        int seconds,
        int requests,
        int waited,
        string expected
    )
    {
        using var game = new TestGame();
        var (policy, cinema) = Arrange(
            new()
            {
                ["Interstitial_ad_interval_dependency"] = dependency,
                ["INTERSTITIAL_MIN_TIME_INTERVAL"] = $"{seconds}",
                ["INTERSTITIAL_FREQUENCY_INTERVAL"] = $"{requests}",
            }
        );
        // Half-second steps keep long waits cheap: 61 s take 122 steps.
        game.RunFor(waited, step: 0.5f);

        var shown = "";
        for (var i = 0; i < 4; i++)
        {
            var before = cinema.Shown.Count;
            policy.ShowInterstitial(Moment);
            game.RunFor(1);
            cinema.Close();
            shown += cinema.Shown.Count > before ? 'x' : '.';
        }

        // An expected text shorter than four is filled up with dots, so an empty one means that no
        // request was granted.
        Assert.Equal(expected.PadRight(4, '.'), shown);
    }

    /// <summary>
    /// One request is enough by count, but 30 s are too short by default, so the first row shows
    /// nothing. A lower time to the first ad or a looser dependency lets it through. The two
    /// spellings of the dependency key are separate settings and read 0 in opposite ways: the
    /// upper-case one holds the ad back, the other lets it pass.
    /// </summary>
    [Theory]
    [InlineData("", "", ".")]
    [InlineData("INTERSTITIAL_TIME_TO_FIRST", "20", "x")]
    [InlineData("INTERSTITIAL_TIME_TO_FIRST_IN_SESSION", "20", ".")]
    [InlineData("INTERSTITIAL_AD_INTERVAL_DEPENDENCY", "1", "x")]
    [InlineData("INTERSTITIAL_AD_INTERVAL_DEPENDENCY", "0", ".")]
    [InlineData("Interstitial_ad_interval_dependency", "0", "x")]
    public void WhatTheStudioSaysToAllItsGamesHoldsHereToo(string key, string value, string expected)
    {
        using var game = new TestGame();
        var texts = new EditorRemoteConfig { ["INTERSTITIAL_FREQUENCY_INTERVAL"] = "1" };
        if (key.Length > 0)
            texts[key] = value;
        // The game's own setting counts more.
        texts["INTERSTITIAL_PLACEMENTS"] = "elsewhere";
        texts["interstitial_placements"] = Moment;
        var (policy, cinema) = Arrange(texts);
        game.RunFor(30, step: 0.5f);

        policy.ShowInterstitial(Moment);
        game.RunFor(1);

        Assert.Equal(expected, cinema.Shown.Count > 0 ? "x" : ".");
    }

    /// <summary>
    /// Each row alone must block all four requests, although 61 s pass before each. The review row
    /// works because its value equals the version in Application.Identity, and the placement row
    /// because its list lacks the moment asked for.
    /// </summary>
    [Theory]
    [InlineData("REVIEW_MODE", "1.2.3")]
    [InlineData("SHOW_INTERSTITIAL", "false")]
    [InlineData("INTERSTITIAL_FIRST_SESSION", "false")]
    [InlineData("interstitial_placements", "elsewhere;nowhere")]
    public void SomeReasonsKeepThemAwayAltogether(string key, string value)
    {
        using var game = new TestGame();
        Application.Identity = new("Company", "Game", "1.2.3");
        var (policy, cinema) = Arrange(new() { [key] = value });

        for (var i = 0; i < 4; i++)
        {
            game.RunFor(61, step: 0.5f);
            policy.ShowInterstitial(Moment);
        }
        game.RunFor(1);

        Assert.Equal((0, InterstitialShowState.Hidden), (cinema.Shown.Count, policy.InterstitialState));

        // Testers see an advertisement all the same.
        policy.ForceShowInterstitial("test");
        cinema.Close();
        Assert.Equal((1, InterstitialShowState.Hidden), (cinema.Shown.Count, policy.InterstitialState));
    }

    [Fact]
    public void NothingCanBePressedFromTheDecisionToTheEnd()
    {
        using var game = new TestGame();
        var (policy, cinema) = Arrange(new() { ["INTERSTITIAL_FREQUENCY_INTERVAL"] = "0" });
        game.RunFor(61, step: 0.5f);
        var states = new List<InterstitialShowState>();
        var answers = "";

        policy.ShowInterstitial(Moment, delay: 1, completed: wasShown => answers += $"first {wasShown}");
        // A request made while another is pending is refused and answered with False, before the
        // first one gets its answer. It also leaves the counters below at one.
        policy.ShowInterstitial(Moment, completed: wasShown => answers += $"second {wasShown}, ");
        states.Add(policy.InterstitialState);
        game.RunFor(1.4f);
        // The ad opens about half a second after the requested delay: not yet at 1.4 s, but by 1.6
        // s.
        Assert.Empty(cinema.Shown);
        game.RunFor(.2f);
        states.Add(policy.InterstitialState);
        cinema.Close();
        states.Add(policy.InterstitialState);

        Assert.Equal([Moment], cinema.Shown);
        Assert.Equal("second False, first True", answers);
        Assert.Equal(
            [InterstitialShowState.WillShow, InterstitialShowState.Showing, InterstitialShowState.Hidden],
            states
        );
        Assert.Equal((1, 1), (policy.InterstitialsStarted.InSession, policy.InterstitialsFinished.Total));
        Assert.False(WaitingScreen.IsShown);
    }

    [Fact]
    public void APlayerWhoBuysHisWayOutDuringTheCountdownGoesOnAtOnce()
    {
        using var game = new TestGame();
        var (policy, cinema) = Arrange(new() { ["INTERSTITIAL_FREQUENCY_INTERVAL"] = "0" });
        var bought = Assets.Create<Conditions.GenericCondition>("bought");
        policy.NoAdsCondition = bought;
        policy.InterstitialTeaserWindow = WindowTestContent.AdTeaser;
        game.RunFor(61, step: 0.5f);

        // Starting from null matters: Assert.False also fails on null, so the test proves that the
        // caller was answered.
        bool? wasShown = null;
        policy.ShowInterstitial(Moment, delay: 2, showTeaser: true, completed: answer => wasShown = answer);
        game.RunFor(1);
        // The condition is met after the request was accepted, so the policy has to look at it
        // again before the ad opens.
        bought.SetMetStatus(true);
        game.RunFor(2);

        Assert.Equal((0, InterstitialShowState.Hidden), (cinema.Shown.Count, policy.InterstitialState));
        Assert.False(wasShown);
    }

    /// <summary>
    /// An o marks an offer, an x an ad. The offer comes before the ad of a request, once 3, 5 and
    /// 10 ads have been seen. A player who declines still gets the ad that was waiting; one who
    /// buys gets neither that ad nor any later one.
    /// </summary>
    [Theory]
    [InlineData(false, "xxxoxxoxxxxxoxx")]
    [InlineData(true, "xxxo")]
    public void APlayerWhoHasSeenAdsIsOfferedToBeRidOfThem(bool buys, string expected)
    {
        using var game = new TestGame();
        var (policy, cinema) = Arrange(new() { ["INTERSTITIAL_FREQUENCY_INTERVAL"] = "0" });
        var bought = Assets.Create<Conditions.GenericCondition>("bought");
        policy.NoAdsCondition = bought;
        var events = "";
        var offer = new Offer();
        offer.Opened += () =>
        {
            events += 'o';
            bought.SetMetStatus(buys);
        };
        policy.NoAdsOffer = new NoAdsOfferController { Offer = offer };

        for (var request = 0; request < 12; request++)
        {
            game.RunFor(61, step: 0.5f);
            var before = cinema.Shown.Count;
            policy.ShowInterstitial(Moment);
            game.RunFor(2);
            if (offer.IsOpen)
            {
                // While the offer is open the ad is held back, but the request stays pending.
                Assert.Equal((before, InterstitialShowState.WillShow), (cinema.Shown.Count, policy.InterstitialState));
                offer.End(buys);
                game.RunFor(2);
            }
            cinema.Close();
            events += cinema.Shown.Count > before ? "x" : "";
            Assert.Equal(InterstitialShowState.Hidden, policy.InterstitialState);
        }

        Assert.Equal(expected, events);
    }

    [Fact]
    public void WithoutServicesASimulatedAdvertisementKeepsTheGameForFiveSeconds()
    {
        using var game = new TestGame();
        var (policy, _) = Arrange(new() { ["INTERSTITIAL_FREQUENCY_INTERVAL"] = "0" });
        var ads = new EditorAdsWrapper();
        policy.AdsSDK = ads;
        var film = Assets.Create<RewardedAdConfig>("film");
        var answers = "";

        // The simulated ad closes by itself, so nothing calls Close here: it is still showing
        // after 4.8 s and gone after 5.2 s.
        policy.ForceShowInterstitial(Moment);
        game.RunFor(4.8f);
        Assert.Equal(InterstitialShowState.Showing, policy.InterstitialState);
        game.RunFor(.4f);
        Assert.Equal(InterstitialShowState.Hidden, policy.InterstitialState);

        film.Show(null, () => answers += 'y', () => answers += 'n');
        game.RunFor(3);
        ads.RewardedVideoWillSucceed = false;
        film.Show(null, () => answers += 'y', () => answers += 'n');
        game.RunFor(3);
        Assert.Equal("yn", answers);
    }

    private static (AdsConfig Policy, Cinema Cinema) Arrange(EditorRemoteConfig texts)
    {
        // TryAdd leaves a value set by the test alone, which the row that forbids ads in the first
        // session needs.
        texts.TryAdd("INTERSTITIAL_FIRST_SESSION", "true");
        RemoteConfig.Config = texts;
        var (policy, cinema) = (AdsConfig.Instance, new Cinema());
        // Stored in capitals while requests use lower case, so the tests also require that
        // placements match regardless of case.
        policy.InterstitialPlacements = [Moment.ToUpperInvariant()];
        policy.AdsSDK = cinema;
        return (policy, cinema);
    }

    private sealed class Offer : ISpecialOffer
    {
        public event Action? Opened;
        public event Action? Bought;
        public event Action? Closed;

        public bool CanBuy => true;

        public bool IsOpen { get; private set; }

        public void Open(bool isUnasked)
        {
            // IsOpen changes before the event is raised, here and in End, so a listener already
            // sees the new state.
            IsOpen = true;
            Opened?.Invoke();
        }

        public void End(bool isBought)
        {
            // Exactly one of the two events ends an offer, and a missing listener is harmless.
            IsOpen = false;
            (isBought ? Bought : Closed)?.Invoke();
        }
    }

    private sealed class Cinema : IAdsSDK
    {
        public List<string> Shown { get; } = [];

        public event Action? InterstitialDisplayEvent;
        public event Action? InterstitialCloseEvent;

        public event Action? VideoDisplayEvent;
        public event Action? VideoSuccessEvent;
        public event Action? VideoFailEvent;

        public void ShowBanner() { }

        public void HideBanner() { }

        public bool IsRewardedReady(string placement) => true;

        public void ShowRewarded(string placement) => VideoDisplayEvent?.Invoke();

        public void EndFilm(bool isSeen) => (isSeen ? VideoSuccessEvent : VideoFailEvent)?.Invoke();

        public bool IsInterstitialReady(string placement) => true;

        public void ShowInterstitial(string placement)
        {
            Shown.Add(placement);
            InterstitialDisplayEvent?.Invoke();
        }

        /// <summary>
        /// Raises the event even when no ad is open; the tests call it after refused requests too,
        /// and the policy has to bear that.
        /// </summary>
        public void Close() => InterstitialCloseEvent?.Invoke();
    }
}

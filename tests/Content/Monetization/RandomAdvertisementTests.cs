/*
 * Rolls dice for forty steps: each gives the network a new mood, asks for up to two films, perhaps
 * shows an interstitial or moves the banner, and lets time pass, while WatchAsync plays the viewer
 * of whatever opens. Then the network turns good, the game gets time to settle, and one more film
 * shows that it still works. Four counters keep the books, and AssertCalm compares them whenever
 * nothing should be under way.
 */
using Device;
using Oskel;
using Torvik.Content.Shop.Tests;
using Torvik.Monetization;
using Torvik.Ui;
using Velmora;

namespace Torvik.Content.Monetization.Tests;

/// <summary>
/// Advertisements at any moment, networks in any mood, and a player who watches, skips or clicks: each film that was
/// watched to its end brings its prize once, the others bring nothing, and the game goes on.
/// </summary>
public sealed class RandomAdvertisementTests
{
    private static readonly AdSettings Good = new() { FillChance = 1, LoadTime = 0.5f };

    private static AdNetwork Network => Handset.Current.Mediation;

    /// <summary>
    /// Gives the seeds 1 to Count. A missing or unreadable FILM_SEEDS means 6.
    /// </summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, Count)];

    /// <summary>The number of players to try. FILM_SEEDS=300 tries more.</summary>
    private static int Count => int.TryParse(Environment.GetEnvironmentVariable("FILM_SEEDS"), out var all) ? all : 6;

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NothingThatANetworkDoesCostsAPrizeOrTheGame(int seed)
    {
        // The steps, the moods and the viewers all draw from this one source, so an added or
        // removed draw changes everything that follows for a seed.
        var dice = new Random(seed);
        var (asked, earned, refused, seen) = (0, 0, 0, 0);
        using var game = new TestGame();
        RemoteConfig.Config = new EditorRemoteConfig { ["INTERSTITIAL_FIRST_SESSION"] = "true" };
        DataSaveManager.Instance.GetProperty("BlacksmithBought", false).Value = true;
        AdsConfig.Instance.InterruptConditions = [];
        Handset.Current.Privacy.AllowAll();
        Handset.Current.AdDisplay.Creatives = ["turnip", "goose"];
        Handset.Current.AdDisplay.Opened += showing => WatchAsync(showing).Forget();
        Network.Settings = Good;
        StoreGame.Start(game);

        for (var step = 0; step < 40; step++)
        {
            Network.Settings = BadMood(dice);
            for (var clicks = dice.Next(3); clicks > 0; clicks--)
                AskForFilm();
            if (dice.Next(3) == 0)
                AdsConfig.Instance.ShowInterstitial("cave_loaded", dice.Next(2), showTeaser: dice.Next(2) == 0);
            if (dice.Next(5) == 0)
                AdsConfig.Instance.ShowBanner();
            if (dice.Next(5) == 0)
                AdsConfig.Instance.HideBanner();
            // One step in four lasts 250 seconds, enough for much to finish; the others last 0 to
            // 29, so that requests and films overlap.
            game.RunFor(dice.Next(4) == 0 ? 250 : dice.Next(30), step: 0.05f);
        }

        Network.Settings = Good;
        game.RunFor(200, step: 0.05f);
        AssertCalm();
        AskForFilm();
        game.RunFor(30, step: 0.05f);
        AssertCalm();
        // The last film brings one prize at most, so at least one came from the forty steps.
        Assert.True(earned > 1);

        void AskForFilm()
        {
            asked++;
            Advertisements.Chest.Show(null, () => earned++, () => refused++);
        }

        void AssertCalm()
        {
            // Each request must end in just one of the two callbacks, and prizes must match films
            // seen to the end: 50 asked could be 20 earned and 30 refused, with 20 seen.
            Assert.Equal((asked, seen), (earned + refused, earned));
            Assert.Equal((false, 1f), (WaitingScreen.IsShown, Time.Scale));
            Assert.Equal(InterstitialShowState.Hidden, AdsConfig.Instance.InterstitialState);
            Assert.False(SoundsController.Instance.Muted);
        }

        async Task WatchAsync(AdShowing showing)
        {
            // One viewer in four leaves after 6 seconds, the others 0.2 to 3.2 seconds past the
            // end. Six seconds can outlast a short film, so IsOver below decides what was seen.
            await Frames.RealSeconds(dice.Next(4) == 0 ? 6 : showing.Length + dice.Next(4) + 0.2f);
            if (dice.Next(4) == 0)
                showing.Click(showing.Creatives[0]);
            // Interstitials come through here as well, and they bring no prize.
            if (showing is { IsRewarded: true, IsOver: true })
                seen++;
            showing.Close();
        }
    }

    private static AdSettings BadMood(Random dice)
    {
        // Takes each kind of request with a chance of one in odds, independently of the others, so
        // the result may be empty.
        AdRequest[] Some(int odds) => [.. Enum.GetValues<AdRequest>().Where(_ => dice.Next(odds) == 0)];
        // FillChance becomes 0, 1/3, 2/3 or 1, and FilmTime 3 to 30.
        return Good with
        {
            FillChance = dice.Next(4) / 3f,
            LoadTime = dice.Next(6),
            Silent = Some(10),
            Failing = Some(10),
            Doubled = dice.Next(4) == 0,
            Delay = dice.Next(3) == 0 ? dice.Next(12) : 0,
            FilmTime = 3 + dice.Next(28),
        };
    }
}

/*
 * Checks that a request for a rewarded film gets exactly one answer, whatever the ad network does.
 * Start brings up the real advertisement service on a simulated handset and acts as the viewer,
 * and Film makes the placement to ask for. The second test does without the service and looks at
 * rewards given while films are disabled.
 */
using Device;
using Orlith;
using Orlith.Advertisements;
using Torvik.Conditions;
using Torvik.Ui;

namespace Torvik.Monetization.Tests;

public sealed class RewardedAdTests
{
    private const string Units = """
        { "LevelPlayConfigNode": { "adUnitsConfiguration": { "interstitialIds": "a", "rewardedIds": "b", "bannerIds": "c" } } }
        """;

    private static readonly AdSettings Reliable = new() { FillChance = 1 };

    static RewardedAdTests() => Registry.Use(typeof(RewardedAdTests).Assembly);

    /// <summary>
    /// A film that never reports its closing still earns the reward, while one that never opens
    /// counts as a failure.
    /// </summary>
    [Theory]
    [InlineData("watches", "success")]
    [InlineData("skips", "failure")]
    [InlineData("never shown", "failure")]
    [InlineData("never closed", "success")]
    [InlineData("nothing found", "failure")]
    public void AFilmEndsWithOneAnswerAndLeavesNobodyWaitingInSilence(string way, string expected)
    {
        using var game = new TestGame();
        Start(game, way == "nothing found" ? Reliable with { FillChance = 0 } : Reliable, watches: way != "skips");
        // Set after Start, so that a film is already loaded when the network falls silent. For
        // "nothing found" the fill was missing during Start, and the return to Reliable must not
        // turn the answer into a success.
        Handset.Current.Mediation.Settings = way switch
        {
            "never shown" => Reliable with { Silent = [AdRequest.Show] },
            "never closed" => Reliable with { Silent = [AdRequest.Close] },
            _ => Reliable,
        };
        var answers = new List<string>();

        Film().Show(null, () => answers.Add("success"), () => answers.Add("failure"));
        game.RunFor(30);

        Assert.Equal([expected], answers);
        // Whatever the way, the waiting screen must be gone, and time and sound must run normally
        // again.
        Assert.Equal((false, 1, 1), (WaitingScreen.IsShown, Time.Scale, game.Game.Audio.Volume));
    }

    [Fact]
    public void WithoutFilmsTheirRewardComesByItselfButNoFasterThanByWatching()
    {
        using var game = new TestGame();
        // The group holds no conditions, and the test needs it to count as met.
        AdsConfig.Instance.RewardedVideoDisabled = new ConditionGroup();
        var film = Film();
        var answers = "";
        void Ask() => film.Show(null, () => answers += "y", () => answers += "n");

        Ask();
        // Asked again at once, the second request is refused with a message; after 60 s the third
        // one is granted, which gives "yny".
        Ask();
        Assert.True(WindowsManager.Generic.InfoMessage.IsShown);
        game.RunFor(60);
        Ask();

        Assert.Equal("yny", answers);
    }

    private static RewardedAdConfig Film() => Assets.Create<RewardedAdConfig>("film", film => film.Placement = "here");

    private static void Start(TestGame game, AdSettings settings, bool watches)
    {
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(Units)));
        Core.UseServices(typeof(IMonoBehaviourHostService), typeof(AdvertisementsService));
        Handset.Current.Mediation.Settings = settings;
        var display = Handset.Current.AdDisplay;
        display.Creatives = ["goose"];
        // Checked every frame: a watcher closes the film when it is over, a skipper as soon as
        // skipping is possible.
        display.Opened += showing =>
            game.Game.FrameStarted += () =>
            {
                if (showing.IsOver || (showing.CanSkip && !watches))
                    showing.Close();
            };
        Core.Initialize();
        game.RunFor(5);
    }
}

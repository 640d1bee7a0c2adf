/*
 * Starts the advertising service on a simulated phone for the tests and plays the part of its
 * user. Start fills the configuration, prepares network and player, starts Core and returns once
 * the first advertisements have had time to load. Set can change the network at any time
 * afterwards. The settings live on the current Handset, not in this class.
 */
using Device;
using Orlith.Advertisements;

namespace Orlith.Tests;

/// <summary>
/// The advertising service on a network that finds something each time, unless a test wants it otherwise.
/// </summary>
internal static class Phone
{
    /// <summary>
    /// The words in capitals are replaced by Start. Those without quotation marks become JSON
    /// values, so their replacements must be valid JSON.
    /// </summary>
    private const string Settings = """
        {
          "LevelPlayConfigNode": {
            "adUnitsConfiguration": { "interstitialIds": "pause", "rewardedIds": "film 1, film 2, film 3", "bannerIds": "strip" }
          },
          "GoogleMobileAds": { "admobAppOpenAdId": "door", "registerTestDevices": TESTING, "testAndroidDevices": ["MACHINE"] },
          "PatternSelectorConfigNode": { "selectorConfigManual": PATTERN },
          "AppOpenAdsConfigNode": { "configuration": OPENING }
        }
        """;

    public static AdSettings Reliable { get; } = new() { FillChance = 1, LoadTime = 0.2f };

    public static AdDisplay Display => Handset.Current.AdDisplay;

    /// <summary>
    /// The player sees each advertisement to its end and then closes it, unless a test has another player.
    /// </summary>
    public static IAdvertisementsService Start(
        TestGame game,
        AdSettings? settings = null,
        Action<AdShowing>? player = null,
        string pattern = "{}",
        string opening = "{}",
        bool isTestDevice = false,
        params Type[] more
    )
    {
        // Each Replace also searches what the former ones inserted, so a pattern must not contain
        // OPENING, TESTING or MACHINE in capitals.
        var json = Settings
            .Replace("PATTERN", pattern)
            .Replace("OPENING", opening)
            .Replace("TESTING", isTestDevice ? "true" : "false")
            .Replace("MACHINE", Environment.MachineName);
        Core.UseConfig(new Config(Json.GetPropertyTreeFromJson(json)));
        Core.UseServices([typeof(IMonoBehaviourHostService), typeof(AdvertisementsService), .. more]);
        // Network, creatives and player must be ready before Core starts, since the first requests
        // go out during the start.
        Set(settings ?? Reliable);
        Display.Creatives = ["turnip", "goose"];
        Display.Opened += showing => (player ?? WatchToTheEnd)(showing);
        Core.Initialize();
        game.WaitFor(() => Core.IsInitialized, 5);
        // Loading takes 0.2 seconds on the reliable network, so 3 are ample for the first
        // advertisements.
        game.RunFor(3);
        return Core.GetService<IAdvertisementsService>()!;
    }

    public static void Set(AdSettings settings) =>
        (Handset.Current.Mediation.Settings, Handset.Current.OpeningAds.Settings) = (settings, settings);

    public static void WatchToTheEnd(AdShowing showing) => CloseAfter(showing, showing.Length);

    public static void CloseAfter(AdShowing showing, float seconds)
    {
        async Task WaitAndClose()
        {
            // Counts real seconds, because the game's time stands still behind an advertisement.
            // The extra 0.1 lets the film reach its end before it is closed.
            await Frames.RealSeconds(seconds + 0.1f);
            showing.Close();
        }
        WaitAndClose().Forget();
    }
}

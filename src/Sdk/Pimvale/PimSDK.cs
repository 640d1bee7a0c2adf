using Orlith;
using Orlith.Advertisements;
using Orlith.AdvertisingId;
using Orlith.Attribution;
using Orlith.GameServices;
using Orlith.ModuleInfo;
using Orlith.TesterGUI;

namespace Fennick.Pimvale;

/// <summary>
/// The studio's older way to its services, for code that was written for it. Without the services it does nothing. Its
/// events come once <see cref="StartPimSDK"/> was called, or the <see cref="Instance"/> was used.
/// </summary>
public sealed class PimSDK
{
    private const string NoAdsPreference = "PimSDK_NO_ADS";
    private const string BannerPlacement = "default_banner";

    private static readonly PerGame<PimSDK> One = new(static () => new PimSDK());

    private static readonly PerGame<bool> HasNoAds = new(static () => Preferences.GetInt(NoAdsPreference) == 1);

    public static event Action InitializationStartEvent
    {
        add => PimEvents.Current.Starting += value;
        remove => PimEvents.Current.Starting -= value;
    }

    public static event Action BackFromBackgroundEvent
    {
        add => PimEvents.Current.Resumed += value;
        remove => PimEvents.Current.Resumed -= value;
    }

    /// <summary>Raised once that service listens.</summary>
    public static event Action FbInitComplete
    {
        add => PimEvents.Current.FacebookStarted += value;
        remove => PimEvents.Current.FacebookStarted -= value;
    }

    public static event Action VideoDisplayEvent
    {
        add => PimEvents.Current.VideoDisplayed += value;
        remove => PimEvents.Current.VideoDisplayed -= value;
    }

    public static event Action VideoClickEvent
    {
        add => PimEvents.Current.VideoClicked += value;
        remove => PimEvents.Current.VideoClicked -= value;
    }

    /// <summary>Raised when the player has earned his reward.</summary>
    public static event Action VideoSuccessEvent
    {
        add => PimEvents.Current.VideoSucceeded += value;
        remove => PimEvents.Current.VideoSucceeded -= value;
    }

    /// <summary>Raised when the film was left before its end.</summary>
    public static event Action VideoCancelEvent
    {
        add => PimEvents.Current.VideoCancelled += value;
        remove => PimEvents.Current.VideoCancelled -= value;
    }

    public static event Action VideoFailEvent
    {
        add => PimEvents.Current.VideoFailed += value;
        remove => PimEvents.Current.VideoFailed -= value;
    }

    public static event Action InterstitialDisplayEvent
    {
        add => PimEvents.Current.InterstitialDisplayed += value;
        remove => PimEvents.Current.InterstitialDisplayed -= value;
    }

    public static event Action InterstitialClickEvent
    {
        add => PimEvents.Current.InterstitialClicked += value;
        remove => PimEvents.Current.InterstitialClicked -= value;
    }

    public static event Action InterstitialCloseEvent
    {
        add => PimEvents.Current.InterstitialClosed += value;
        remove => PimEvents.Current.InterstitialClosed -= value;
    }

    public static event Action InterstitialFailEvent
    {
        add => PimEvents.Current.InterstitialFailed += value;
        remove => PimEvents.Current.InterstitialFailed -= value;
    }

    public static event Action BannerDisplayEvent
    {
        add => PimEvents.Current.BannerDisplayed += value;
        remove => PimEvents.Current.BannerDisplayed -= value;
    }

    /// <summary>This is never raised any more: <see cref="ConversionData"/> has the same data.</summary>
    public static event Action<IReadOnlyDictionary<string, string>> ReceivedConversionData
    {
        add { }
        remove { }
    }

    private PimSDK() { }

    public static PimSDK Instance
    {
        get
        {
            StartPimSDK();
            return One.Value;
        }
    }

    public static bool InitializationComplete => Core.IsInitialized;

    /// <summary>True if it is known where the player comes from, or there is no service that could find out.</summary>
    public static bool HasConversionData =>
        Core.GetService<IAttributionService>() is not { ConversionDataStatus: ConversionStatus.Unspecified };

    public static IReadOnlyDictionary<string, string>? ConversionData =>
        Core.GetService<IAttributionService>()?.ConversionData;

    public static IAdvertisementsService? AdService => Core.GetService<IAdvertisementsService>();

    public static IAdUnitController<IInterstitialAdResult>? InterstitialController =>
        AdService?.GetInterstitialController();

    public static IAdUnitController<IRewardedAdResult>? RewardedController => AdService?.GetRewardedController();

    public static IBannerController? BannerController => AdService?.GetBannerController();

    public IGameServicesService? GameCenter => Core.GetService<IGameServicesService>();

    public IConsentService? ConsentService => Core.GetService<IConsentService>();

    private static bool AreAdsWanted => !HasNoAds.Value;

    public static void StartPimSDK() => PimEvents.Current.Start();

    /// <param name="permanent">True to do so in all later runs, too. Nothing brings them back.</param>
    public static void DisableAds(bool permanent)
    {
        HasNoAds.Value = true;
        if (permanent)
            Preferences.SetInt(NoAdsPreference, 1);
    }

    public static void ShowRewarded(string placement)
    {
        if (AreAdsWanted)
            RewardedController?.Show(placement: placement);
    }

    public static void ShowInterstitial(string placement)
    {
        if (AreAdsWanted)
            InterstitialController?.Show(placement: placement);
    }

    public static void StartCachingInterstitial()
    {
        if (AreAdsWanted)
            InterstitialController?.Prepare(nameof(StartCachingInterstitial));
    }

    public static void ShowBanner(string placement = BannerPlacement)
    {
        if (AreAdsWanted)
            BannerController?.Show(placement);
    }

    public static void HideBanner()
    {
        if (AreAdsWanted)
            BannerController?.Hide();
    }

    /// <summary>
    /// Whether a film is ready. Searches for one if there is none. This is also for players without advertisements:
    /// they may be offered a film.
    /// </summary>
    /// <param name="_">Unused: the studio's own games always count.</param>
    public static bool IsRewardedReady(string placement, bool _ = false) => IsReady(RewardedController, placement);

    /// <summary>Whether an advertisement is ready. Searches for one if there is none.</summary>
    public static bool IsInterstitialReady(string placement) => IsReady(InterstitialController, placement);

    /// <summary>Shows the counter at its own place, whatever old code asks for.</summary>
    public static void ShowFPSCounter(float _ = 0, float __ = 0) => Core.GetService<FpsCounterService>()?.Show();

    public static void HideFPSCounter() => Core.GetService<FpsCounterService>()?.Hide();

    /// <returns>The region in two letters.</returns>
    public static string GetDeviceRegion() => Machine.Locale.Region;

    public static void SetCustomUserId(string customUserId) =>
        Core.GetService<IAttributionService>()?.SetCustomUserId(customUserId);

    /// <summary>Opens the network settings, where the system lets programs do that.</summary>
    public static void ShowWifiSettings()
    {
        var settings = Machine.Platform switch
        {
            "Windows" => "ms-settings:network-wifi",
            "macOS" => "x-apple.systempreferences:com.apple.preference.network",
            _ => "",
        };
        if (settings.Length == 0 || !Application.Shell.Open(settings))
            Log.Warning("This system has no way to its network settings.");
    }

    public static void GameCenterLogIn() => Core.GetService<IGameServicesService>()?.LogIn();

    public static bool GameCenterIsSignedIn() => Core.GetService<IGameServicesService>() is { IsLoggedIn: true };

    /// <summary>Asks the player all questions that he was not asked yet.</summary>
    public static Task ShowConsent() => Ask(ConsentType.All);

    /// <summary>Asks the player about advertisers alone, unless he has said no to them.</summary>
    public async Task ShowIdfaPopupInReview()
    {
        try
        {
            if (
                Core.GetService<IAdvertisingIdService>()?.GetCachedConsentStatus() is not (null or ConsentStatus.Denied)
            )
                await Ask(ConsentType.AdvertisingIdentifier);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Error while showing popup: {0}", error.Message);
        }
    }

    public static string GetParameter(string key) => throw NoParameters();

    public static string GetLocalParameter(string key) => throw NoParameters();

    public static bool IsRewardedShowed() =>
        throw new NotSupportedException("If you get this exception, please report it");

    public static void ShowMoreGames() => throw new NotSupportedException("Please use Advertisements");

    public static void TrackNoRewardedVideo(string placement) => throw new NotSupportedException();

    public static string GetAppId() => throw new NotSupportedException();

    /// <summary>Does nothing: players sign out at the platform itself.</summary>
    public static void GameCenterLogOut() { }

    /// <summary>Does nothing: there is only one mode.</summary>
    public static void SetReviewMode(bool isOn) { }

    private static NotSupportedException NoParameters() =>
        new("Configuration from PimSDK is no longer supported. Use Core.Config instead.");

    private static Task Ask(ConsentType type) =>
        Core.GetService<IConsentService>()?.AskForConsentAsync(type) ?? Task.CompletedTask;

    private static bool IsReady<T>(IAdUnitController<T>? unit, string placement)
        where T : class, IAdResult
    {
        if (unit is { IsReady: false })
            unit.Prepare(placement);
        return unit is { IsReady: true };
    }
}

/// <summary>The modules of the SDK, for code that was written for the older interface.</summary>
public static class PimCoreModules
{
    /// <summary>The modules of the SDK, with their versions.</summary>
    public static IReadOnlyDictionary<string, string> Modules =>
        CoreModuleInfo.Modules.ToDictionary(static pair => pair.Key, static pair => pair.Value.Version);
}

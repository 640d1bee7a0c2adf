/*
 * Decides when a player who starts the game or returns to it sees an advertisement; the unit's
 * controller does the loading and showing. Initialize takes that controller only if the remote
 * switch is on and the first days are over, and while the field is null GetObstacle refuses each
 * attempt. Cold starts, regained focus and the game's own calls meet in ShowAdIfConditionsAreMet,
 * which checks for obstacles, waits for a ready advertisement and checks again. The last showing
 * is kept in Preferences, so the time between advertisements also counts across restarts.
 */
using System.Globalization;

namespace Orlith.Advertisements.AppOpenAds;

[InitializeAfterServices(typeof(AdvertisementsService))]
public sealed class AppOpenAdsService : CoreService, IAppOpenAdsService
{
    private const string FirstLaunchKey = "AppOpenInitialLaunchDate";
    private const string LastShowKey = "LastAppOpenAdShowTime";

    private AppOpenSwitch? _switch;
    private IAdUnitController<IAppOpenAdResult>? _controller;
    private string _placement = "default";
    private DateTime _firstLaunch;
    private bool _isDisabled;
    private bool _isTrying;
    /// <summary>
    /// Follows interstitials and rewarded advertisements, for which the event is raised. An
    /// app-open showing is noticed by the controller's IsShowing instead.
    /// </summary>
    private bool _isOtherShown;
    private double _otherGoneAt = double.NegativeInfinity;

    public bool AdsDisabled => _isDisabled || AdsRemotelyDisabled;

    /// <summary>
    /// True until Initialize has made the switch. Switching off counts at once; switching on after
    /// Initialize has given up needs another start.
    /// </summary>
    public bool AdsRemotelyDisabled => _switch is not { IsOn: true };

    public bool IsAdReady => _controller is { IsReady: true };

    /// <summary>Days until a new player sees the first advertisement.</summary>
    internal double DaysUntilFirst => Math.Max(0, Settings.CoolDownPeriodInDays - (Now - _firstLaunch).TotalDays);

    /// <summary>
    /// The longer of the two waits that remain. With 20 seconds for both, a showing 5 seconds ago
    /// and another advertisement gone for 12, it is max(15, 8) = 15. If neither ever happened, it
    /// is 0.
    /// </summary>
    internal double SecondsUntilNext =>
        Math.Max(
            0,
            Math.Max(
                Settings.MinimumTimeBetweenAdsInSeconds - (Now - LastShow).TotalSeconds,
                Settings.MinimumTimeAfterFullscreenAdInSeconds - (Time.RealNow - _otherGoneAt)
            )
        );

    private static DateTime LastShow => Read(LastShowKey) ?? DateTime.MinValue;

    private static AppOpenAdsConfiguration Settings => Core.Config.GetConfigNode<AppOpenAdsConfigNode>().Configuration;

    private static DateTime Now => Game.Current.Clock.GetUtcNow().UtcDateTime;

    public void DisableAds(bool disable) => _isDisabled = disable;

    public void ShowAdIfConditionsAreMet()
    {
        if (!_isTrying)
            TryToShowAsync().Forget();
    }

    public void LoadAdIfConditionsAreMet()
    {
        if (!AdsDisabled && !IsAdReady)
            _controller?.Prepare();
    }

    public void SetPlacement(string placement) => _placement = placement;

    /// <summary>
    /// Forgets the first start and the last advertisement, so the next start counts as the first one.
    /// </summary>
    internal void ResetConditions()
    {
        Preferences.Delete(FirstLaunchKey);
        Preferences.Delete(LastShowKey);
        Preferences.Save();
        _otherGoneAt = double.NegativeInfinity;
    }

    protected override void Initialize()
    {
        // Must come before AdsDisabled is read: without a switch that is true, and Initialize
        // would go no further.
        _switch = new AppOpenSwitch();
        // The first launch is noted even while the advertisements are switched off: a player of many days isn't new
        // when they come.
        _firstLaunch = GetFirstLaunch();
        // A player who starts in the first days sees none until the next start.
        if (AdsDisabled || Now - _firstLaunch < TimeSpan.FromDays(Settings.CoolDownPeriodInDays))
            return;
        var service = Core.GetService<IAdvertisementsService>();
        _controller = service?.GetAdUnitController<IAppOpenAdResult>();
        if (_controller == null)
            return;

        service!.FullscreenAdShown += OnFullscreenAdShown;
        _controller.Finished += OnFinished;
        _controller.Prepare();
        Core.MonoBehaviourHost!.ApplicationFocus += OnFocus;
        if (Settings.ShowAutomaticallyOnColdLaunch)
            ShowAdIfConditionsAreMet();
    }

    protected override void Deinitialize()
    {
        if (_controller == null)
            return;
        Core.GetService<IAdvertisementsService>()!.FullscreenAdShown -= OnFullscreenAdShown;
        _controller.Finished -= OnFinished;
        Core.MonoBehaviourHost!.ApplicationFocus -= OnFocus;
        // Also ends a wait that still runs in TryToShowAsync, which then shows nothing.
        _controller = null;
    }

    private static DateTime GetFirstLaunch()
    {
        if (Read(FirstLaunchKey) is { } first)
            return first;
        Write(FirstLaunchKey);
        return Now;
    }

    /// <returns>
    /// The time. It is null if there is none, if it can't be read, or if it lies in the future, as after a clock was
    /// put back.
    /// </returns>
    private static DateTime? Read(string key) =>
        DateTime.TryParse(
            Preferences.GetString(key),
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var time
        )
        && time <= Now
            ? time
            : null;

    private static void Write(string key)
    {
        // Written in UTC and without fractions of a second, so the time read back is slightly
        // early and not taken for one in the future.
        Preferences.SetString(key, Now.ToString("G", CultureInfo.InvariantCulture));
        Preferences.Save();
    }

    private void OnFullscreenAdShown(bool isShown)
    {
        _isOtherShown = isShown;
        if (!isShown)
            _otherGoneAt = Time.RealNow;
    }

    private void OnFocus(bool isFocused)
    {
        if (isFocused && Settings.ShowAutomaticallyOnWarmLaunch)
            ShowAdIfConditionsAreMet();
    }

    /// <summary>Waits a moment for an advertisement to be ready, and shows it.</summary>
    private async Task TryToShowAsync()
    {
        if (GetObstacle() is { } obstacle)
        {
            Log.InfoFormat("App Open Ad not shown. {0}", obstacle);
            return;
        }
        _isTrying = true;
        LoadAdIfConditionsAreMet();
        var patience = Settings.AutomaticLaunchTimeoutInSeconds;
        var end = Time.RealNow + patience;
        // Ends when an advertisement is ready, when Deinitialize has dropped the controller, or
        // when time is up: begun at 100 with 5 seconds, after 105.
        await Frames.Until(() => _controller is null or { IsReady: true } || Time.RealNow > end);
        _isTrying = false;
        // Another advertisement may have appeared during the wait, or DisableAds been called, so a
        // ready one is still held against the obstacles.
        if (_controller is not { IsReady: true })
            Log.InfoFormat("Attempt to show App Open Ad timeout without showing an ad. Timeout: {0}", patience);
        else if (GetObstacle() == null)
            _controller.Show(placement: _placement);
    }

    /// <returns>Why no advertisement can be shown; null if one can.</returns>
    internal string? GetObstacle()
    {
        if (AdsDisabled || _controller is null or { IsShowing: true })
            return "Disabled.";
        if (_isOtherShown)
            return "Another fullscreen ad is already shown.";
        var least = Settings.MinimumTimeAfterFullscreenAdInSeconds;
        // The limit itself still blocks: 20 of 20 seconds are not enough. Zero is tested apart,
        // because an advertisement gone this very moment would otherwise block with 0 <= 0.
        if (least > 0 && Time.RealNow - _otherGoneAt <= least)
            return "Fullscreen ad cooldown active.";
        return (Now - LastShow).TotalSeconds <= Settings.MinimumTimeBetweenAdsInSeconds
            ? "Time between ads not over."
            : null;
    }

    private void OnFinished(IAppOpenAdResult result)
    {
        // A failed showing doesn't start the time between advertisements.
        if (result.WasSuccess)
            Write(LastShowKey);
        // AdUnitController clears IsShowing before it raises Finished, so its Prepare doesn't
        // ignore this call.
        LoadAdIfConditionsAreMet();
    }
}

using Oskel;
using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.States;
using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// Decides whether an advertisement interrupts the game, or is shown beside it. Features ask at moments that are suited
/// for one. Mostly none is shown, and without an <see cref="AdsSDK"/> never.
/// </summary>
public sealed class AdsConfig : ConfigAssetSingleton<AdsConfig>
{
    /// <summary>The longest delay in seconds. Until then the game is covered, or counts something down.</summary>
    public const float LongestDelay = 10;

    private readonly StringRemoteValue _reviewModeVersion = new("REVIEW_MODE", "0");
    private readonly StringRemoteValue _remotePlacements = new("interstitial_placements")
    {
        StudioKey = "INTERSTITIAL_PLACEMENTS",
    };
    private readonly BoolRemoteValue _showsInterstitials = new("SHOW_INTERSTITIAL", true);
    private readonly BoolRemoteValue _showsInFirstSession = new("INTERSTITIAL_FIRST_SESSION")
    {
        StudioKey = "SHOW_INTERSTITIAL_ON_FIRST_SESSION",
    };
    private readonly FloatRemoteValue _showDelay = new("INTERSTITIAL_SHOW_DELAY", 0.5f) { Most = LongestDelay };
    private readonly FloatRemoteValue _extraSecondsOnStart = new("INTERSTITIAL_ON_START_MIN_TIME_INTERVAL", 15);
    private readonly BoolRemoteValue _showsBanners = new("SHOW_BANNER", true);
    private readonly BoolRemoteValue _showsBannersInFirstSession = new("BANNER_FIRST_SESSION")
    {
        StudioKey = "SHOW_BANNER_ON_FIRST_SESSION",
    };
    private readonly BoolRemoteValue _filmsPutOffInterstitials = new("VIDEO_AD_RESETS_INTERSTITIAL")
    {
        StudioKey = "RV_RESETS_INTERSTITIAL",
    };
    private readonly InterstitialsByeCPM _filmsPerInterstitial = new();
    private Action<bool>? _completed;

    /// <summary>Met if the player has bought the game without advertisements.</summary>
    public Condition? NoAdsCondition { get; set; }

    /// <summary>Conditions that must be met before any advertisement.</summary>
    public Condition[] ShowAdConditions { get; set; } = [];

    /// <summary>
    /// Further conditions that must be met before an advertisement that the player has not asked for.
    /// </summary>
    public Condition[] InterruptConditions { get; set; } = [];

    /// <summary>Met if the player gets rewards of films, that is video advertisements, without watching any.</summary>
    public ConditionGroup? RewardedVideoDisabled { get; set; }

    /// <summary>The moments at which one may be shown. The remote configuration can name others.</summary>
    public string[] InterstitialPlacements { get; set; } = [];

    public InterstitialPacing InterstitialPacing { get; set; } = new();

    /// <summary>The window that counts down to an announced advertisement.</summary>
    public WindowConfig? InterstitialTeaserWindow { get; set; }

    /// <summary>
    /// Offers the game without advertisements before some that aren't announced. An announcement has a way to avoid the
    /// advertisement anyway.
    /// </summary>
    public NoAdsOfferController? NoAdsOffer { get; set; }

    /// <summary>The service that shows advertisements; null while the studio's services don't run.</summary>
    [Runtime]
    public IAdsSDK? AdsSDK
    {
        get => field ??= CoreAdsWrapper.Find();
        set;
    }

    [Runtime]
    public InterstitialShowState InterstitialState { get; set; }

    [Runtime]
    public Counter InterstitialsStarted { get; } = new("interstitials_started");

    [Runtime]
    public Counter InterstitialsFinished { get; } = new("interstitials_closed");

    [Runtime]
    public Counter RewardedStarted { get; } = new("rewarded_started");

    [Runtime]
    public Counter RewardedFinished { get; } = new("rewarded_finished");

    /// <summary>Raised when the player has watched a film to its end, whatever its reward was.</summary>
    public event Action? FilmSeen;

    /// <summary>Raised when an interstitial was decided and comes in a moment.</summary>
    public event Action? WillShowInterstitial;

    /// <summary>
    /// Raised when an interstitial was shown, and the game goes on. This isn't raised if it was called off before.
    /// </summary>
    public event Action? WillHideInterstitial;

    /// <summary>True while a store examines this version. Advertisements should not disturb the examiners.</summary>
    public bool ReviewMode => _reviewModeVersion.Value == Application.Version;

    public bool IsNoAdsBought => NoAdsCondition is { IsMet: true };

    public bool IsRewardedVideosDisabled => RewardedVideoDisabled is { IsMet: true };

    /// <summary>True if an advertisement that the player has not asked for may be shown now.</summary>
    public bool CanInterrupt =>
        !ReviewMode && AllowsAds && (_showsInFirstSession.Value || !GameStateController.Instance.IsFirstLaunch);

    private bool AreConditionsMet => AreMet(ShowAdConditions);

    /// <summary>True if advertisements that the player has not asked for are allowed.</summary>
    private bool AllowsAds => AreConditionsMet && AreMet(InterruptConditions) && !IsNoAdsBought;

    private bool CanShowBanner =>
        !ReviewMode
        && AllowsAds
        && _showsBanners.Value
        && (_showsBannersInFirstSession.Value || !GameStateController.Instance.IsFirstLaunch);

    /// <param name="placement">The name of the moment.</param>
    /// <param name="delay">Seconds in which the player still sees what has just happened.</param>
    /// <param name="showTeaser">True to announce it, with a way to avoid it.</param>
    /// <param name="completed">
    /// Called when the game goes on, and whether there was an advertisement. If none comes, it is called at once.
    /// </param>
    public void ShowInterstitial(
        string placement,
        float delay = 0,
        bool showTeaser = false,
        Action<bool>? completed = null
    )
    {
        if (FindObstacle(placement) is { } obstacle)
        {
            GameLog.Current.Message($"[{nameof(AdsConfig)}] Won't show interstitial '{placement}': {obstacle}.");
            completed?.Invoke(false);
            return;
        }

        _completed = completed;
        InterstitialState = InterstitialShowState.WillShow;
        LeadTo(AdsSDK!, placement, delay, showTeaser ? InterstitialTeaserWindow : null).Forget();
    }

    /// <summary>Shows an advertisement now, whatever the rules say.</summary>
    public void ForceShowInterstitial(string placement)
    {
        if (
            AdsSDK is { } ads
            && InterstitialState == InterstitialShowState.Hidden
            && ads.IsInterstitialReady(placement)
        )
            Play(ads, placement);
    }

    /// <summary>
    /// Whether a film can be watched for a reward. Players who have bought the game without advertisements may still
    /// want one.
    /// </summary>
    public bool IsRewardedAvailable(string placement) =>
        AreConditionsMet && AdsSDK is { } ads && ads.IsRewardedReady(placement);

    public void ShowAdFailedMessage() => InfoMessage.Show("video_not_available");

    public void ShowBanner()
    {
        if (AdsSDK is not { } ads || !CanShowBanner)
            return;
        ads.ShowBanner();
        BannerView.Instance.OrNull()?.Show();
    }

    public void HideBanner()
    {
        AdsSDK?.HideBanner();
        BannerView.Instance.OrNull()?.Hide();
    }

    /// <summary>
    /// Starts the pause before the next interstitial anew, after something that has cost the player as much time as an
    /// advertisement.
    /// </summary>
    public void ResetInterstitialCounter(float additionalSeconds = 0) => InterstitialPacing.Restart(additionalSeconds);

    /// <summary>Called when the player has watched a film of his own will.</summary>
    internal void OnRewardedFinished()
    {
        var (interstitials, films) = (InterstitialsStarted.InSession, RewardedFinished.InSession);
        if (_filmsPutOffInterstitials.Value && _filmsPerInterstitial.ResetsInterstitialsDelay(interstitials, films))
            ResetInterstitialCounter();
        RewardedFinished.Increase();
        GameEvents.AdFinished(InterstitialsFinished, RewardedFinished);
        FilmSeen?.Invoke();
    }

    protected override void OnLoad()
    {
        base.OnLoad();
        if (NoAdsCondition != null)
            NoAdsCondition.ValueChanged += OnNoAdsChanged;
        if (RemoteConfig.IsReady)
            InterstitialPacing.Begin(InterstitialsFinished.Total > 0);
        else
            RemoteConfig.RemoteConfigReady += OnRemoteConfigReady;
    }

    protected override void OnUnload()
    {
        base.OnUnload();
        if (NoAdsCondition != null)
            NoAdsCondition.ValueChanged -= OnNoAdsChanged;
        RemoteConfig.RemoteConfigReady -= OnRemoteConfigReady;
    }

    private void OnRemoteConfigReady()
    {
        RemoteConfig.RemoteConfigReady -= OnRemoteConfigReady;
        InterstitialPacing.Begin(InterstitialsFinished.Total > 0);
    }

    /// <summary>
    /// Hides the banner, or lets it come back if the player no longer owns the game without advertisements.
    /// </summary>
    private void OnNoAdsChanged()
    {
        if (IsNoAdsBought)
            HideBanner();
    }

    private static bool AreMet(Condition[] conditions) =>
        Array.TrueForAll(conditions, static condition => condition.IsMet);

    /// <summary>
    /// Finds the reason why no advertisement is shown. The order matters: only requests that get as far as the pacing
    /// count for it.
    /// </summary>
    private string? FindObstacle(string placement) =>
        AdsSDK is not { } ads ? "the services don't run"
        : InterstitialState != InterstitialShowState.Hidden ? "another one is on its way"
        : !AllowsAds ? "global conditions not met"
        : !IsListed(placement) ? "invalid placement"
        : !_showsInterstitials.Value ? "disabled via remote config"
        : !_showsInFirstSession.Value && GameStateController.Instance.IsFirstLaunch ? "first session"
        : !InterstitialPacing.IsDue() ? "call/time interval not met"
        : ReviewMode ? "the version is under review"
        : !ads.IsInterstitialReady(placement) ? "SDK reports ad not ready"
        : null;

    private bool IsListed(string placement)
    {
        var listed =
            _remotePlacements.Value.Length > 0 ? _remotePlacements.Value.Split(';', ',') : InterstitialPlacements;
        return listed.Contains(placement, StringComparer.OrdinalIgnoreCase);
    }

    private async Task LeadTo(IAdsSDK ads, string placement, float delay, WindowConfig? teaser)
    {
        if (teaser == null && NoAdsOffer is { CanShowOffer: true } offer)
            await offer.ShowOffer();
        WillShowInterstitial?.Invoke();
        if (teaser != null)
            await CountDown(teaser, _showDelay.Value + delay);
        else
            await Frames.RealSeconds(delay);
        // Something has come up during the countdown: a fight, or the player has bought the game without
        // advertisements.
        if (!AllowsAds)
        {
            GoOn(wasShown: false);
            return;
        }

        WaitingScreen.Show();
        await Frames.RealSeconds(_showDelay.Value);
        Play(ads, placement);
    }

    private static Task CountDown(WindowConfig teaser, float seconds)
    {
        AdTeaserWindow.TotalTime = seconds;
        teaser.Show();
        return Frames.Until(static () => AdTeaserWindow.IsAdReady);
    }

    private void Play(IAdsSDK ads, string placement)
    {
        InterstitialsStarted.Increase();
        GameEvents.AdStarted(InterstitialsStarted, RewardedStarted);
        ads.InterstitialDisplayEvent += OnDisplayed;
        ads.InterstitialCloseEvent += OnClosed;
        InterstitialPacing.Restart(_extraSecondsOnStart.Value);
        ads.ShowInterstitial(placement);

        void OnDisplayed()
        {
            InterstitialState = InterstitialShowState.Showing;
            SoundsController.Instance.Muted = true;
        }

        void OnClosed()
        {
            ads.InterstitialDisplayEvent -= OnDisplayed;
            ads.InterstitialCloseEvent -= OnClosed;
            WillHideInterstitial?.Invoke();
            InterstitialPacing.Restart(0);
            InterstitialsFinished.Increase();
            NoAdsOffer?.OnInterstitialClosed();
            GameEvents.AdFinished(InterstitialsFinished, RewardedFinished);
            WaitingScreen.Hide(_showDelay.Value);
            SoundsController.Instance.Muted = false;
            GoOn(wasShown: true);
        }
    }

    private void GoOn(bool wasShown)
    {
        var completed = _completed;
        _completed = null;
        InterstitialState = InterstitialShowState.Hidden;
        completed?.Invoke(wasShown);
    }
}

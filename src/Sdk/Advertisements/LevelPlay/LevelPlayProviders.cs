/*
 * Connects the network's places to the SDK's advertisement units, with one provider for each kind.
 * Initialize creates the AdUnitManager and turns its events into states and into fields of
 * CurrentResult, so it must run before the other members are used. Prepare waits for the network's
 * start and then lets the manager load, while Show makes a new result and hands the placement to
 * the manager. The banner provider adds hiding, destroying and a showing that waits for the load.
 * LevelPlayMediationProviderSource tells which provider serves which result type.
 */
using Device;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>Shows the network's advertisements of one kind.</summary>
public abstract class LevelPlayProviderBase<T> : StateEventBase, IAdUnitProvider<T>, IMediationProvider
    where T : class, IAdResult
{
    /// <summary>
    /// Null until Initialize. Each showing that reaches the manager replaces it, and the manager's
    /// events write into whichever result is current.
    /// </summary>
    public T CurrentResult { get; private set; } = null!;

    public bool IsReady => Manager.IsReady;

    public double ExpectedRevenue => Manager.ExpectedRevenue;

    protected abstract AdFormat Format { get; }

    internal AdUnitManager Manager { get; private set; } = null!;

    public void Initialize()
    {
        var settings = Core.Config.GetConfigNode<LevelPlayConfigNode>();
        if (settings.StartMediationOnInitialization)
            LevelPlayInitializer.Current.StartAsync().Forget();
        // Testers show single places without the provider.
        CurrentResult = CreateResult("");
        // The manager's events use CurrentResult, so a result must exist before they are
        // connected.
        Manager = new AdUnitManager(Format, settings);
        Manager.LoadFinished += isReady => SetState(isReady ? AdState.Ready : AdState.PrepareFailed);
        Manager.Displayed += OnDisplayed;
        Manager.DisplayFailed += OnDisplayFailed;
        Manager.Clicked += OnClicked;
        // The result is marked before the state changes, so that whoever listens for Rewarded
        // already finds it complete. OnDisplayed, OnDisplayFailed and OnClicked keep the same
        // order.
        Manager.Rewarded += () =>
        {
            OnRewarded(CurrentResult);
            SetState(AdState.Rewarded);
        };
        Manager.Closed += () => SetState(AdState.Finished);
    }

    public void Deinitialize() { }

    /// <summary>
    /// Returns at once. The outcome comes later as a state: Ready or PrepareFailed from the
    /// manager's LoadFinished, or PrepareFailed from LoadAsync if the network doesn't start.
    /// </summary>
    public void Prepare(string placement)
    {
        SetState(AdState.Preparing);
        LoadAsync().Forget();
    }

    public void Show(string placement) => Show(placement, customData: null);

    public virtual void Show(string placement, string? customData)
    {
        // The advertisement comes too late for this showing, but in time for the next.
        if (!IsReady)
            Prepare(placement);
        // The new result must be in place before the manager shows, because an event raised during
        // that call would otherwise be written into the result of the showing before.
        CurrentResult = CreateResult(placement);
        Manager.Show(placement, customData);
    }

    public void Withdraw() => Manager.Withdraw();

    protected abstract T CreateResult(string placement);

    protected virtual void OnShown(T result, AdInfo info) { }

    protected virtual void OnRewarded(T result) { }

    /// <summary>
    /// Joins a start that is on its way or begins one, so Prepare also works when the settings
    /// don't start the network at initialization. When the network gives no answer within 30
    /// seconds, StartAsync returns false and the state becomes PrepareFailed.
    /// </summary>
    private async Task LoadAsync()
    {
        if (await LevelPlayInitializer.Current.StartAsync())
            Manager.LoadAll();
        else
            SetState(AdState.PrepareFailed);
    }

    private void OnDisplayed(AdInfo info)
    {
        CurrentResult.WasSuccess = true;
        if (CurrentResult is ILevelPlayResult sold)
            sold.AdInfo = info;
        OnShown(CurrentResult, info);
        SetState(AdState.Showing);
    }

    private void OnDisplayFailed(string reason)
    {
        CurrentResult.ErrorDescription = reason;
        SetState(AdState.ShowFailed);
    }

    private void OnClicked()
    {
        CurrentResult.WasClicked = true;
        SetState(AdState.Clicked);
    }
}

public sealed class LevelPlayBannerProvider
    : LevelPlayProviderBase<IBannerAdResult>,
        IHideableAdProvider,
        IDestroyableAdProvider
{
    /// <summary>
    /// The placement of a banner that was asked for before it was ready, or null when none waits. A
    /// later request replaces an earlier one.
    /// </summary>
    private string? _awaitedPlacement;

    public LevelPlayBannerProvider() => StateChanged += OnStateChanged;

    protected override AdFormat Format => AdFormat.Banner;

    /// <summary>
    /// Shows the banner. If it isn't found yet, it appears as soon as it is, unless it is hidden by then.
    /// </summary>
    public override void Show(string placement, string? customData)
    {
        // Without a ready banner the base method is not called, since it would pass the showing to
        // the manager at once. The placement is kept instead, and OnStateChanged shows it at
        // Ready.
        if (IsReady)
        {
            base.Show(placement, customData);
            return;
        }
        _awaitedPlacement = placement;
        Prepare(placement);
    }

    public void Hide()
    {
        // Forgets the waiting showing first; otherwise a load that ends after this call would
        // bring the banner back.
        _awaitedPlacement = null;
        Manager.Hide();
        SetState(AdState.Hidden);
    }

    public void Destroy()
    {
        Hide();
        Manager.Destroy();
    }

    protected override IBannerAdResult CreateResult(string placement) => new BannerAdResult(placement);

    /// <summary>
    /// Ends the wait begun by Show. After Show("menu") without a banner, the state goes to
    /// Preparing, which is ignored here, and then to Ready, which shows "menu". After PrepareFailed
    /// the placement is kept, so a later successful load still shows it.
    /// </summary>
    private void OnStateChanged(AdState state)
    {
        if (state != AdState.Ready || _awaitedPlacement is not { } placement)
            return;
        // Must come before Show, which stores the placement again if the banner is no longer
        // ready; clearing it afterwards would lose that request.
        _awaitedPlacement = null;
        Show(placement);
    }
}

public sealed class LevelPlayInterstitialProvider : LevelPlayProviderBase<IInterstitialAdResult>, IPlacementCap
{
    protected override AdFormat Format => AdFormat.Interstitial;

    public bool IsCapped(string placement) => Handset.Current.Mediation.IsCapped(placement);

    protected override IInterstitialAdResult CreateResult(string placement) =>
        new LevelPlayInterstitialAdResult(placement);
}

public sealed class LevelPlayRewardedProvider : LevelPlayProviderBase<IRewardedAdResult>, IPlacementCap
{
    protected override AdFormat Format => AdFormat.Rewarded;

    public bool IsCapped(string placement) => Handset.Current.Mediation.IsCapped(placement);

    protected override IRewardedAdResult CreateResult(string placement) => new LevelPlayRewardedAdResult(placement);

    protected override void OnShown(IRewardedAdResult result, AdInfo info) => result.Length = info.Length;

    protected override void OnRewarded(IRewardedAdResult result) => result.WasRewarded = true;
}

public sealed class LevelPlayMediationProviderSource : IMediationProviderSource
{
    /// <summary>
    /// Compares the exact result type, so any other type, even one derived from these three, gets
    /// null.
    /// </summary>
    public Type? GetProviderType(Type unit) =>
        unit == typeof(IBannerAdResult) ? typeof(LevelPlayBannerProvider)
        : unit == typeof(IInterstitialAdResult) ? typeof(LevelPlayInterstitialProvider)
        : unit == typeof(IRewardedAdResult) ? typeof(LevelPlayRewardedProvider)
        : null;
}

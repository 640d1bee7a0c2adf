/*
 * Takes advertisements of one unit from the cross-promotion service and reports their course as
 * states. Prepare starts WaitForAdAsync, which asks the service again and again and tells Ready
 * once it has something for the placement. Show gets an ad and subscribes to its events; the
 * handlers turn these into states and marks on CurrentResult, until OnHidden or OnShowFailed lets
 * go of the ad. Derived classes name the unit, create the result and may fill it in Complete.
 */
using Orlith.CrossPromo;

namespace Orlith.Advertisements.CrossPromoProvider;

/// <summary>Shows the studio's own games in one kind of advertisement.</summary>
public abstract class CrossPromoProviderBase<T> : StateEventBase, IAdUnitProvider<T>, ICrossPromoProvider
    where T : class, IAdResult
{
    private static readonly TimeSpan Interval = TimeSpan.FromMilliseconds(500);

    private readonly Dictionary<string, string> _trackingParameters = [];
    private readonly CancellationTokenSource _end = new();
    private string _placement = "";
    private bool _isWaiting;

    public T? CurrentResult { get; private set; }

    public bool IsReady => Service?.IsAdAvailable(Unit, _placement) == true;

    /// <summary>These advertisements bring no money.</summary>
    public double ExpectedRevenue => 0;

    public bool IsOfflineFill => Service is { IsOffline: true };

    protected abstract AdUnit Unit { get; }

    protected IAd? CurrentAd { get; private set; }

    private static ICrossPromoService? Service => Core.GetService<ICrossPromoService>();

    public void Initialize() { }

    /// <summary>
    /// Ends a running wait. The source isn't renewed, so this instance can't wait for an ad again.
    /// </summary>
    public void Deinitialize() => _end.Cancel();

    public void AddTrackingParameter(string key, string value) => _trackingParameters[key] = value;

    public void Prepare(string placement)
    {
        // IsReady reads this field, so a wait that is already running looks for the new placement
        // from its next check on.
        _placement = placement;
        if (Service is not { } service)
        {
            SetState(AdState.PrepareFailed);
            return;
        }
        service.PrepareQueues();
        if (!_isWaiting)
            WaitForAdAsync().Forget();
    }

    public virtual void Show(string placement)
    {
        _placement = placement;
        // Made before anything can fail, so that a failed showing has its own result and not that
        // of the last one.
        CurrentResult = CreateResult(placement);
        // Late events of an earlier ad would otherwise mark the new result.
        Release();
        CurrentAd = Service?.GetAd(Unit, placement);
        if (CurrentAd is not { } ad)
        {
            SetState(AdState.ShowFailed);
            return;
        }

        // Subscribed before the ad is shown, so that events raised during that call aren't missed.
        ad.Shown += OnShown;
        ad.Clicked += OnClicked;
        ad.Rewarded += OnRewarded;
        ad.Hidden += OnHidden;
        ad.ShowFailed += OnShowFailed;
        SetState(AdState.WillShow);
        // The parameters go to this ad alone. If none was found above, they stay for the next
        // showing.
        foreach (var (key, value) in _trackingParameters)
            ad.AddTrackingParam(key, value);
        _trackingParameters.Clear();
        ad.Show();
    }

    protected abstract T CreateResult(string placement);

    /// <summary>Called before the end is reported.</summary>
    protected virtual void Complete(T result, IAd ad) { }

    private async Task WaitForAdAsync()
    {
        _isWaiting = true;
        SetState(AdState.Preparing);
        // Checks before it waits, so an ad that is there already is reported at once. One that
        // arrives after 1.2 seconds is reported by the check at about 1.5.
        while (!IsReady)
            await Task.Delay(Interval, Game.Current.Clock, _end.Token);
        // Cleared before Ready is told, so that a listener can call Prepare and start a new wait.
        _isWaiting = false;
        SetState(AdState.Ready);
    }

    private void OnShown()
    {
        CurrentResult!.WasSuccess = true;
        SetState(AdState.Showing);
    }

    private void OnClicked()
    {
        CurrentResult!.WasClicked = true;
        SetState(AdState.Clicked);
    }

    /// <summary>
    /// Doesn't mark the result; the rewarded provider does that in Complete, when the ad is hidden.
    /// </summary>
    private void OnRewarded() => SetState(AdState.Rewarded);

    private void OnHidden()
    {
        // Set here as well, for an ad that ends without having raised Shown.
        CurrentResult!.WasSuccess = true;
        // Complete needs the ad, so it comes before Release. Release comes before the state is
        // told, or it would let go of a new ad that a listener shows at once.
        Complete(CurrentResult, CurrentAd!);
        Release();
        SetState(AdState.Finished);
    }

    private void OnShowFailed()
    {
        CurrentResult!.ErrorDescription = $"[{GetType().Name}] Failed to show Ad";
        Release();
        SetState(AdState.ShowFailed);
    }

    private void Release()
    {
        if (CurrentAd is not { } ad)
            return;
        ad.Shown -= OnShown;
        ad.Clicked -= OnClicked;
        ad.Rewarded -= OnRewarded;
        ad.Hidden -= OnHidden;
        ad.ShowFailed -= OnShowFailed;
        CurrentAd = null;
    }
}

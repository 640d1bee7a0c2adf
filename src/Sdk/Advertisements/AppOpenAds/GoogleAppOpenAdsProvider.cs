/*
 * Loads and shows one app-open advertisement at a time and turns the network's events into states
 * for the controller. Prepare starts LoadAsync, which waits for the network, replaces the former
 * advertisement and requests a new one. Its events come back through Report and OnDisplayed, which
 * drop those of an advertisement that is no longer the current one.
 */
using Device;
using Orlith.GoogleMobileAds;

namespace Orlith.Advertisements.AppOpenAds;

/// <summary>Shows the network's advertisements to players who open the game.</summary>
public sealed class GoogleAppOpenAdsProvider : StateEventBase, IAdUnitProvider<IAppOpenAdResult>
{
    private const string Name = "admob_openads";

    /// <summary>Seconds after which the network must have forgotten the request.</summary>
    private const double LongestLoad = 60;

    private NetworkAd? _ad;
    private bool _isWaiting;
    /// <summary>
    /// No new request is sent before this time. Requested at 100, a Prepare at 130 only sets the
    /// state and one at 160 loads anew; any report sets it to 0.
    /// </summary>
    private double _loadsUntil;

    public IAppOpenAdResult? CurrentResult { get; private set; }

    public bool IsReady => _ad is { IsReady: true };

    public double ExpectedRevenue => 0;

    public void Initialize() { }

    public void Deinitialize() => _ad?.Destroy();

    public void Prepare(string placement)
    {
        if (IsReady)
            return;
        SetState(AdState.Preparing);
        // A request that is only slow is answered sooner than a new one would be.
        if (!_isWaiting && Time.RealNow >= _loadsUntil)
            LoadAsync().Forget();
    }

    public void Show(string placement)
    {
        // Made before the network is asked, since OnDisplayed and a click write into it.
        CurrentResult = new AppOpenAdResult(placement);
        if (_ad is { IsReady: true } ad)
            ad.Show(placement);
        else
            SetState(AdState.ShowFailed);
    }

    public void Withdraw() => _ad?.Destroy();

    private async Task LoadAsync()
    {
        var id = Core.Config.GetConfigNode<GoogleMobileAdsConfigNode>().AdmobAppOpenAdId;
        if (id.Length == 0 || Core.GetService<GoogleMobileAdsService>() is not { } service)
        {
            SetState(AdState.PrepareFailed);
            return;
        }
        // The network may start much later, and _loadsUntil isn't set yet. The flag keeps further
        // calls of Prepare from starting a second load meanwhile.
        _isWaiting = true;
        await service.Started;
        _isWaiting = false;
        _ad?.Destroy();
        _ad = Create(id);
        _loadsUntil = Time.RealNow + LongestLoad;
        _ad.Load();
    }

    private NetworkAd Create(string id)
    {
        var ad = Handset.Current.OpeningAds.Create(AdFormat.AppOpen, id);
        ad.Loaded += _ => Report(ad, AdState.Ready);
        ad.LoadFailed += _ => Report(ad, AdState.PrepareFailed);
        ad.Displayed += info => OnDisplayed(ad, info);
        ad.DisplayFailed += _ => Report(ad, AdState.ShowFailed);
        ad.Clicked += _ => Report(ad, AdState.Clicked);
        ad.Closed += _ => Report(ad, AdState.Finished);
        return ad;
    }

    /// <summary>Reports a state. What an earlier advertisement still reports doesn't matter.</summary>
    private void Report(NetworkAd ad, AdState state)
    {
        if (ad != _ad)
            return;
        _loadsUntil = 0;
        if (state == AdState.Clicked)
            CurrentResult!.WasClicked = true;
        SetState(state);
    }

    private void OnDisplayed(NetworkAd ad, AdInfo info)
    {
        // WasSuccess is set at the first display, so a repeated event doesn't count the revenue
        // twice.
        if (ad != _ad || CurrentResult is not { WasSuccess: false } result)
            return;
        result.WasSuccess = true;
        if (info.Revenue > 0)
            Listeners.Tell(
                Core.GetService<IAdvertisementsService>()?.AdImpression,
                new AdImpressionInfo("LevelPlay", Name, info.Revenue, AdNetwork: "admob", Name, Name)
            );
        SetState(AdState.Showing);
    }
}

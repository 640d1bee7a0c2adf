using Device;
using Orlith.Firebase;

namespace Orlith.Advertisements.LevelPlay;

/// <summary>
/// Lets several places of one kind search for advertisements side by side. It asks for better offers than the best, and
/// shows the one that pays most.
/// </summary>
internal sealed class AdUnitManager
{
    private readonly AdFormat _format;
    private readonly LevelPlayConfigNode _settings;
    private readonly BidFloor _floor;
    private readonly List<LevelPlayAd> _ads = [];
    private readonly string _eventEnding;
    private bool _hasLooked;
    private double _presumedRevenue;
    private LevelPlayAd? _shown;
    private LevelPlayAd? _displayed;

    public AdUnitManager(AdFormat format, LevelPlayConfigNode settings)
    {
        (_format, _settings, _eventEnding) = (format, settings, format.ToString().ToLowerInvariant());
        _floor = new BidFloor(format, settings.AdUnitManagerConfiguration);
        _presumedRevenue = settings.AdUnitManagerConfiguration.FixedRevenue;
        foreach (var id in settings.GetAdUnitIds(format))
            Add(id, bidFloor: 0);
        Core.GetService<IFirebaseRemoteConfigService>()?.FetchRemoteConfig(Apply, onFailure: null);
    }

    /// <summary>Raised with whether an advertisement is ready.</summary>
    public event Action<bool>? LoadFinished;

    public event Action<AdInfo>? Displayed;

    /// <summary>Raised with the reason.</summary>
    public event Action<string>? DisplayFailed;

    public event Action? Clicked;
    public event Action? Rewarded;
    public event Action? Closed;

    public IReadOnlyList<LevelPlayAd> Ads => _ads;

    public bool IsReady => Best != null;

    public double ExpectedRevenue => Best?.Revenue ?? 0;

    /// <summary>The place with the best offer. Of equal ones it is the last.</summary>
    private LevelPlayAd? Best => _ads.Where(static ad => ad.IsReady).OrderBy(static ad => ad.Revenue).LastOrDefault();

    private bool IsAnyLoading => _ads.Exists(static ad => ad.IsLoading);

    public void LoadAll()
    {
        _hasLooked = true;
        if (_ads.Count == 0)
        {
            Log.ErrorFormat("[LevelPlay] No AdUnit IDs defined. {0} is not going to work.", _format);
            LoadFinished?.Invoke(false);
            return;
        }

        foreach (var ad in _ads.ToArray())
        {
            var isNeeded = !ad.IsReady || _settings.AdUnitManagerConfiguration.ReloadAdsDespiteReady;
            if (ad.WasShown || ad.IsStuck)
                Renew(ad, bidFloor: 0);
            else if (isNeeded && !ad.IsLoading)
                ad.Load();
        }
    }

    public void Show(string placement, string? customData = null)
    {
        _floor.OnShow();
        _shown = Best;
        if (_shown == null)
        {
            DisplayFailed?.Invoke("none was ready");
            return;
        }
        Report("ad_bid_revenue_", new Dictionary<string, object?> { ["value"] = _shown.Revenue });
        _shown.Network.Show(placement, customData);
    }

    public void Hide()
    {
        _shown?.Network.Hide();
        // The last banner is still there while the new one is on its way, or if it has failed.
        _displayed?.Network.Hide();
    }

    /// <summary>Lets go of all advertisements that were found. The next search begins anew.</summary>
    public void Destroy()
    {
        foreach (var ad in _ads.ToArray())
            Replace(ad, bidFloor: 0);
        (_shown, _displayed) = (null, null);
    }

    /// <inheritdoc cref="IAdUnitProvider{T}.Withdraw"/>
    public void Withdraw()
    {
        if (_shown is { } late)
            Renew(late, bidFloor: 0);
        _shown = null;
    }

    private LevelPlayAd Add(string id, double bidFloor)
    {
        var network = Handset.Current.Mediation.Create(_format, id, bidFloor);
        var ad = new LevelPlayAd(network);
        network.Loaded += info => OnLoaded(ad, info);
        network.LoadFailed += error => OnLoadFailed(ad, error);
        // Reports of an earlier advertisement don't concern the one that is shown now.
        network.Displayed += info => If(ad, () => OnDisplayed(ad, info));
        network.DisplayFailed += error => If(ad, () => OnDisplayFailed(ad, error));
        network.Clicked += _ => If(ad, () => Clicked?.Invoke());
        network.Rewarded += _ => If(ad, () => Rewarded?.Invoke());
        network.Closed += _ => If(ad, () => OnClosed(ad));
        _ads.Add(ad);
        return ad;
    }

    private void If(LevelPlayAd ad, Action call)
    {
        if (ad == _shown)
            call();
    }

    /// <summary>
    /// Makes the place anew and lets it search. An advertisement belongs to the price that was asked for it, so it
    /// can't be kept.
    /// </summary>
    private void Renew(LevelPlayAd ad, double bidFloor) => Replace(ad, bidFloor)?.Load();

    /// <returns>The new place; null if the old one was replaced already.</returns>
    private LevelPlayAd? Replace(LevelPlayAd ad, double bidFloor)
    {
        if (!_ads.Remove(ad))
            return null;
        ad.Network.Destroy();
        return Add(ad.Network.UnitId, bidFloor);
    }

    private void OnLoaded(LevelPlayAd ad, AdInfo info)
    {
        if (!ad.IsLoading)
            return;
        (ad.IsLoading, ad.WasLoaded) = (false, true);
        ad.IsRevenuePresumed = info.Revenue <= 0;
        ad.Revenue = ad.IsRevenuePresumed ? _presumedRevenue : info.Revenue;
        if (ad.IsRevenuePresumed)
            Report("ad_fixed_revenue_");
        if (_settings.GetSegment(_format, info.Revenue) is { } segment)
            Handset.Current.Mediation.SetMetaData("segment", segment);

        if (_settings.AdUnitManagerConfiguration.LoadStrategy == AdLoadStrategy.ReadyWhenFirst || !IsAnyLoading)
            LoadFinished?.Invoke(true);
        // These places found nothing while there was no offer to beat.
        foreach (var refused in _ads.Where(static one => one is { IsFailed: true, WasLoaded: false }).ToArray())
            TryAgain(refused);
        if (IsAnyLoading)
            return;
        _floor.OnOffer();
        if (_floor.CanRaise)
            AskForMore();
    }

    /// <summary>Lets the place with the lowest offer search for one that beats the best.</summary>
    private void AskForMore()
    {
        var ready = _ads.Where(static ad => ad.IsReady).ToArray();
        if (ready.Length > 1)
            Renew(ready.MinBy(static ad => ad.Revenue)!, _floor.Raise(ExpectedRevenue));
    }

    private void OnLoadFailed(LevelPlayAd ad, AdError error)
    {
        if (!ad.IsLoading)
            return;
        (ad.IsLoading, ad.IsFailed) = (false, true);
        Log.InfoFormat("[LevelPlay] {0} found nothing: {1}", ad.Network.UnitId, error.Message);
        if (!IsAnyLoading)
            LoadFinished?.Invoke(IsReady);
        TryAgain(ad);
    }

    /// <summary>
    /// Lets a place search again after a refusal. Without an offer to beat, the controller begins the next search.
    /// </summary>
    private void TryAgain(LevelPlayAd refused)
    {
        if (IsReady && _floor.CanTryAgain && _ads.Count > 1)
            Renew(refused, _floor.Lower(ExpectedRevenue));
    }

    private void OnDisplayed(LevelPlayAd ad, AdInfo info)
    {
        if (ad.WasShown)
            return;
        ad.WasShown = true;
        _displayed = ad;
        if (ad.IsRevenuePresumed && info.Revenue > 0)
            _presumedRevenue = info.Revenue;
        Listeners.Tell(
            Core.GetService<IAdvertisementsService>()?.AdImpression,
            new AdImpressionInfo(
                "LevelPlay",
                info.Placement,
                info.Revenue,
                AdNetwork: info.Creative,
                AdFormat: _eventEnding,
                info.UnitId
            )
        );
        Displayed?.Invoke(info);
        // A banner stays while the next one is searched for.
        if (_format == AdFormat.Banner)
            Renew(ad, bidFloor: 0);
    }

    private void OnDisplayFailed(LevelPlayAd ad, AdError error)
    {
        ad.IsFailed = true;
        DisplayFailed?.Invoke(error.Message);
        if (_settings.AdUnitManagerConfiguration.ReloadAdsOnFailed)
            Renew(ad, bidFloor: 0);
    }

    private void OnClosed(LevelPlayAd ad)
    {
        Closed?.Invoke();
        if (_settings.AdUnitManagerConfiguration.ReloadAdsOnClose)
            Renew(ad, bidFloor: 0);
    }

    private void Apply(IDictionary<string, string> remote)
    {
        _floor.Apply(remote.AsReadOnly());
        if (
            !remote.TryGetValue(_format.ToString().ToUpperInvariant() + "_ADUNIT_IDS", out var text)
            || AdUnitsConfiguration.Split(text) is not { Count: > 0 } ids
        )
            return;
        // Once a search has begun, the advertisements that were found are kept.
        if (!_hasLooked)
        {
            _ads.ForEach(static ad => ad.Network.Destroy());
            _ads.Clear();
        }
        foreach (var id in ids.Where(id => !_ads.Exists(ad => ad.Network.UnitId == id)))
            Add(id, bidFloor: 0);
    }

    private void Report(string name, Dictionary<string, object?>? parameters = null) =>
        Core.GetService<IFirebaseService>()?.LogEvent(name + _eventEnding, parameters ?? []);
}

/*
 * Connects the ad, store, attribution and remote config services to the trackers that report to
 * partners. The constructor builds the trackers around one shared ReportingRules, and Initialize
 * then gives these rules their remote values and subscribes to whichever services exist. Each
 * subscription puts its undoing into _stops, which Deinitialize runs. From then on ad impressions
 * go to AdImpressionTracking, showings and clicks to AdEvents, and payments to IapRevenueTracking.
 * Store purchases are told apart by token, so that one is counted once even across sessions.
 */
using Orlith.Advertisements;
using Orlith.Attribution;
using Orlith.Firebase;
using Orlith.InAppPurchases;
using Orlith.Partners;
using Orlith.TesterGUI;

namespace Orlith.BusinessLogic;

/// <summary>Listens to advertisements and purchases, and reports their revenue.</summary>
[RequiredServices]
[InitializeAfterServices(
    typeof(IAttributionService),
    typeof(IFacebookService),
    typeof(ITikTokAppEventsService),
    typeof(IFirebaseRemoteConfigService),
    typeof(IInAppPurchasesService),
    typeof(IAdvertisementsService)
)]
public sealed class BusinessLogicService : CoreService, IBusinessLogicService
{
    private const string ToldPreference = "ORLReportedPurchases";

    private readonly List<Action> _stops = [];
    /// <summary>
    /// Tokens of the purchases already counted, kept as one text with spaces between them, so a
    /// token must not contain a space.
    /// </summary>
    private readonly HashSet<string> _told = [.. Preferences.GetString(ToldPreference).Split(' ')];
    private readonly ReportingRules _rules = new(Core.Config.GetConfigNode<BusinessLogicConfigNode>());
    private readonly IapRevenueTracking _purchases;
    private readonly AdImpressionTracking _revenue;

    private readonly DeviceReports _device;

    /// <summary>
    /// DeviceReports needs AdEvents.News, so it is built only after the trackers.
    /// </summary>
    public BusinessLogicService()
    {
        (_purchases, _revenue, AdEvents) = (new(_rules), new(_rules), new(_rules));
        _device = new(_rules, AdEvents.News);
    }

    public IPurchaseDataSource PurchaseStatus => _purchases;

    internal AdEvents AdEvents { get; }

    /// <summary>For testers: the reports since the start.</summary>
    internal IEnumerable<EventHistory> Histories =>
        [_revenue.News.History, AdEvents.News.History, _purchases.News.History];

    public void TrackCustomAdImpression(IAdImpressionInfo impression) => _revenue.Track(impression);

    public void TrackCustomPurchase(double revenue, string currency, string contentId) =>
        _purchases.TrackCustomPurchase(revenue, currency, contentId);

    /// <summary>For testers: forgets that the player has ever bought anything.</summary>
    internal void ClearPurchaseStatus() => _purchases.SetPayer(false);

    protected override void Initialize()
    {
        // Without remote config, or with its import switched off, the rules get no Remote here and
        // the performance of the device isn't reported, as only this block leads to
        // TrackPerformance.
        if (_rules.Settings.ImportFirebaseConfig && Core.GetService<IFirebaseRemoteConfigService>() is { } remote)
        {
            // Has to be set before the fetch, whose callback reads the rules.
            _rules.Remote = remote.RemoteConfig;
            // Other code fetches too, which is no news to partners.
            remote.FetchRemoteConfig(_ => _device.TrackPerformance(), onFailure: null);
            remote.RemoteConfigUpdated += OnUpdated;
            _stops.Add(() => remote.RemoteConfigUpdated -= OnUpdated);
        }
        _device.TrackSize();
        if (Core.GetService<IInAppPurchasesService>() is { } store)
        {
            store.PurchaseUpdated += OnPurchaseUpdated;
            store.SubscriptionRenewed += OnSubscriptionRenewed;
            _stops.Add(() => store.PurchaseUpdated -= OnPurchaseUpdated);
            _stops.Add(() => store.SubscriptionRenewed -= OnSubscriptionRenewed);
        }
        if (Core.GetService<IAttributionService>() is { } attribution)
        {
            // The data or the failure may have come before this subscription, so what is already
            // known is handled first. While the answer is still open, neither branch runs and the
            // events bring it.
            if (attribution.ConversionData is { } known)
                OnConversionData(known);
            else if (attribution.ConversionDataStatus == ConversionStatus.Failed)
                OnConversionFailed("It had failed before the game asked.");
            attribution.ConversionDataReceived += OnConversionData;
            attribution.ConversionDataFailed += OnConversionFailed;
            _stops.Add(() => attribution.ConversionDataReceived -= OnConversionData);
            _stops.Add(() => attribution.ConversionDataFailed -= OnConversionFailed);
        }
        // Only the advertisements are set up below, so whatever can do without them belongs above
        // this return.
        if (Core.GetService<IAdvertisementsService>() is not { } ads)
            return;
        ads.AdImpression += _revenue.Track;
        _stops.Add(() => ads.AdImpression -= _revenue.Track);
        Follow("interstitial", ads.GetInterstitialController());
        Follow("rewarded", ads.GetRewardedController());
        if (ads.GetBannerController() is not { } banner)
            return;
        // A banner isn't followed through AdReports; just its clicks are reported.
        banner.Clicked += OnBannerClicked;
        _stops.Add(() => banner.Clicked -= OnBannerClicked);

        void OnBannerClicked() => AdEvents.TrackClick(banner.CurrentProvider);
        void OnUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changed) =>
            _device.TrackPerformance();
    }

    protected override void Deinitialize()
    {
        _stops.ForEach(static stop => stop());
        _stops.Clear();
    }

    /// <summary>Adds the player's origin to all that analytics is told of him.</summary>
    private static void OnConversionData(IReadOnlyDictionary<string, string> data)
    {
        var analytics = Core.GetService<IFirebaseService>();
        if (data.TryGetValue("af_status", out var status))
        {
            // Non-organic with a media_source gives that name; any other status, or a missing
            // media_source, gives organic. Without af_status neither Source nor ad_network
            // changes.
            var isPaid = status == "Non-organic";
            ReportingRules.Source = isPaid && data.TryGetValue("media_source", out var source) ? source : "organic";
            analytics?.SetUserPropertyString("ad_network", ReportingRules.Source);
        }
        if (data.TryGetValue("campaign", out var campaign))
            analytics?.SetUserPropertyString("campaign", campaign);
        if (data.TryGetValue("af_ad", out var creative))
            analytics?.SetUserPropertyString("creative", creative);
    }

    private static void OnConversionFailed(string reason)
    {
        Log.WarningFormat("Nobody knows where the player has come from: {0}", reason);
        // Source in the rules stays as it was; only the property is set.
        Core.GetService<IFirebaseService>()?.SetUserPropertyString("ad_network", "unknown");
    }

    private void Follow<T>(string adType, IAdUnitController<T>? unit)
        where T : class, IAdResult
    {
        if (unit == null)
            return;
        var reports = new AdReports<T>(adType, unit, AdEvents);
        reports.Start();
        _stops.Add(reports.Stop);
    }

    /// <summary>A purchase is reported more than once. Only the first time brings money.</summary>
    private void OnPurchaseUpdated(IPurchase purchase)
    {
        var isNew = purchase is { Restored: false, State: PurchaseState.Succeeded };
        // The token is added last, so that only a new purchase that isn't a subscription is
        // remembered; Add gives false for one already known. A purchase without a product counts
        // as no subscription and goes on.
        if (!isNew || purchase.Product?.Type == ProductType.Subscription || !_told.Add(purchase.Token))
            return;
        // As long as the store doesn't know that the buyer has got it, it reports it as new in each session.
        Preferences.Together(() =>
        {
            // Token and revenue belong together. A token stored alone would lose the payment for
            // good, as the next report would be turned away, and revenue stored alone would be
            // counted again.
            Preferences.SetString(ToldPreference, string.Join(' ', _told));
            _purchases.Track(purchase);
        });
    }

    private void OnSubscriptionRenewed(IPurchase purchase)
    {
        // Renewals aren't checked against _told: each one that succeeded is counted.
        if (purchase.State == PurchaseState.Succeeded)
            _purchases.Track(purchase);
    }
}

/*
 * Reports the player's origin, links, purchases and advertisement revenue to the attribution
 * partner, through the Report method it inherits. Initialize reads the settings, subscribes to
 * store and links, and begins the start, which runs in the background: it waits for consent, then
 * for the player's identifier, then for the data of other sources, and only then reports "start"
 * and raises AttributionProviderStarted. The uninstall token and the player's origin follow after
 * that. _isStarting and IsAttributionProviderStarted keep a second start from running, and
 * IsInitialized is checked after long waits, since the service may have been shut down meanwhile.
 */
using System.Globalization;
using Device;
using Orlith.GameServices;
using Orlith.Partners;

namespace Orlith.Attribution;

/// <summary>
/// Starts once the player has agreed, the platform has told who he is, and all parts of the SDK have added their data.
/// None of them can hold it up for long.
/// </summary>
[RequiredServices]
[InitializeAfterServices(typeof(IConsentService), typeof(IGameServicesService))]
public sealed class AppsFlyerService : PartnerService, IAttributionService
{
    /// <summary>
    /// The longest wait for a sign-in, added to Time.RealNow in FindPlayerAsync. The start goes on
    /// after it, signed in or not.
    /// </summary>
    private const float SignInPatience = 15;

    /// <summary>
    /// Filled by SetCustomUserId and awaited by the start. An identifier that comes before the
    /// start needs it is kept, and the first one wins.
    /// </summary>
    private readonly TaskCompletionSource<string> _customUserId = new();
    private AppsFlyerConfigNode _settings = new();
    /// <summary>
    /// True from the call of StartAsync until its waiting ends, in success or failure.
    /// </summary>
    private bool _isStarting;

    public event Action<IReadOnlyDictionary<string, string>>? ConversionDataReceived;
    public event Action<string>? ConversionDataFailed;
    public event Action<IReadOnlyDictionary<string, string>>? DeepLinkDataReceived;
    public event Action<string>? DeepLinkDataFailed;
    public event Action? AttributionProviderStarted;

    public bool IsAttributionProviderStarted { get; private set; }

    /// <summary>
    /// Consent is asked on each read, so the value becomes null again when the player withdraws it.
    /// </summary>
    public string? UniqueDeviceId =>
        Core.GetService<IConsentService>() is { } consent && IsAllowed(consent)
            ? Handset.Current.Attribution.DeviceId
            : null;

    public ConversionStatus ConversionDataStatus { get; private set; }
    public IReadOnlyDictionary<string, string>? ConversionData { get; private set; }

    public DeepLinkStatus DeepLinkDataStatus { get; private set; }
    public IReadOnlyDictionary<string, string>? DeepLinkData { get; private set; }

    public string? InviteLink =>
        IsAttributionProviderStarted && _settings.UserInviteAttribution ? DeepLinks.Invite(_settings.OneLinkId) : null;

    /// <summary>True if the partner understands the receipts of the store that this game comes from.</summary>
    internal bool SeesPurchases =>
        _settings.UsePurchaseConnector
        && Store.Brand is not (StoreBrand.Amazon or StoreBrand.Samsung or StoreBrand.Xiaomi);

    /// <summary>True if the partner will notice when the game is removed.</summary>
    internal bool HasUninstallToken { get; private set; }

    protected override string Partner => "attribution";

    private static LocalStore Store => Handset.Current.Store;

    public void StartAttributionProvider()
    {
        // StartAsync sets _isStarting before its first await, so a second call right after this
        // one finds it set. A start that ended without success leaves both flags false and can be
        // tried again.
        if (!_isStarting && !IsAttributionProviderStarted)
            StartAsync().Forget();
    }

    public void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        Report(eventName, parameters?.ToDictionary(static pair => pair.Key, static pair => (object?)pair.Value));

    public void SetAdditionalData(IReadOnlyDictionary<string, string> additionalData)
    {
        if (additionalData.Count > 0)
            SendEvent("additional data", additionalData);
        else
            Log.Warning("Additional data is empty.");
    }

    public void LogAdRevenue(string network, string mediation, double revenue, string adFormat)
    {
        // The comparison is exact, so only this spelling is held back.
        if (mediation == "Other")
        {
            Log.Warning("AppsFlyer will not log ad revenue for mediation type other.");
            return;
        }
        Report(
            "ad revenue",
            new Dictionary<string, object?>
            {
                ["network"] = network,
                ["mediation"] = mediation,
                ["revenue"] = revenue,
                ["ad_unit"] = adFormat,
            }
        );
    }

    public void SetCustomUserId(string customUserId)
    {
        // The identifier is taken only if the configuration asks for it, it isn't empty and none
        // was set before. TrySetResult returns false for a second one, which is logged and
        // dropped.
        if (_settings.CustomerUserIdSource != AppsFlyerCustomerUserIdSource.DeveloperProvided)
            Log.ErrorFormat(
                "SetCustomUserId should only be used when Customer User ID source is DeveloperProvided. configuredSource={0}",
                _settings.CustomerUserIdSource
            );
        else if (customUserId.Length == 0)
            Log.Error("Custom User ID is null or empty.");
        else if (!_customUserId.TrySetResult(customUserId))
            Log.Info("AppsFlyer is already starting or started. Custom User ID will not be updated.");
    }

    public void TrackPurchase(double revenue, string currency, string contentId)
    {
        // The reverse of the condition in OnPaid, so a store purchase is reported either from here
        // or from the store's event, and its revenue doesn't count twice.
        if (!SeesPurchases)
            SendEvent("af_purchase", Purchase(revenue, currency, contentId));
    }

    public void TrackCustomPurchase(double revenue, string currency, string contentId, string source)
    {
        // Unlike TrackPurchase, this is sent whatever SeesPurchases says; the event's own name and
        // the source keep it apart.
        var purchase = Purchase(revenue, currency, contentId);
        purchase["purchase_source"] = source;
        SendEvent("af_custom_purchase", purchase);
    }

    protected override void Initialize()
    {
        base.Initialize();
        // The settings must be there before the store's event is subscribed to and before the
        // start, as both read them.
        _settings = Core.Config.GetConfigNode<AppsFlyerConfigNode>();
        Store.Paid += OnPaid;
        var links = Handset.Current.Links;
        links.Opened += OnLinkOpened;
        links.Refused += OnLinkRefused;
        // A link that opened the game before the subscription raises no event here, so it is
        // handled by hand. Whoever subscribes to DeepLinkDataReceived later finds it in
        // DeepLinkData.
        if (links.Latest != null)
            OnLinkOpened(links.Latest);
        else
            DeepLinkDataStatus = DeepLinkStatus.NotFound;
        StartAttributionProvider();
    }

    protected override void Deinitialize()
    {
        // A start that is still waiting isn't cancelled here. It checks IsInitialized before it
        // reports.
        base.Deinitialize();
        Store.Paid -= OnPaid;
        Handset.Current.Links.Opened -= OnLinkOpened;
        Handset.Current.Links.Refused -= OnLinkRefused;
        IsAttributionProviderStarted = false;
    }

    /// <summary>
    /// The invariant culture keeps the point in the revenue: 4.99 becomes "4.99" on a device that
    /// would write "4,99".
    /// </summary>
    private static Dictionary<string, string> Purchase(double revenue, string currency, string contentId) =>
        new()
        {
            ["af_currency"] = currency,
            ["af_revenue"] = revenue.ToString(CultureInfo.InvariantCulture),
            ["af_quantity"] = "1",
            ["af_content_id"] = contentId,
        };

    private void OnPaid(StorePurchase purchase)
    {
        if (SeesPurchases)
            Report(
                "purchase seen in the store",
                new Dictionary<string, object?>
                {
                    ["product"] = purchase.ProductId,
                    ["dollars"] = purchase.Dollars,
                    ["sandbox"] = _settings.PurchaseConnectorSandbox,
                }
            );
    }

    /// <summary>The player wants to follow the link, whatever he lets partners know.</summary>
    private void OnLinkOpened(Uri link)
    {
        var data = new Dictionary<string, string> { ["deep_link_value"] = link.Host };
        foreach (var detail in link.Query.TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            // Split before unescaping, so that an escaped "&" or "=" stays part of its value. The
            // limit of 2 keeps further signs too: "a=b=c" gives "b=c" for a.
            var parts = detail.Split('=', 2);
            data.TryAdd(Uri.UnescapeDataString(parts[0]), Uri.UnescapeDataString(parts.ElementAtOrDefault(1) ?? ""));
        }
        (DeepLinkData, DeepLinkDataStatus) = (data, DeepLinkStatus.Found);
        // Data and status are set before the event, so a handler can read them from the service
        // too. The partner is told only that there was a link, not where it leads.
        DeepLinkDataReceived?.Invoke(data);
        Report("deep link");
    }

    private void OnLinkRefused(string reason)
    {
        // DeepLinkData is left alone and still holds the last link that was accepted.
        DeepLinkDataStatus = DeepLinkStatus.Error;
        DeepLinkDataFailed?.Invoke(reason);
    }

    private async Task StartAsync()
    {
        _isStarting = true;
        try
        {
            await StartOnceAllowedAsync();
        }
        finally
        {
            // Reset even after an exception; otherwise StartAttributionProvider would do nothing
            // for the rest of the run.
            _isStarting = false;
        }
        if (IsAttributionProviderStarted)
            await FindOriginAsync();
    }

    private async Task StartOnceAllowedAsync()
    {
        if (Core.GetService<IConsentService>() is not { } consent)
            return;
        await consent.WaitUntilAnswered();
        // The player may change his mind later in this run.
        while (!IsAllowed(consent))
        {
            // A new one for each round: one that is already completed would let the await return
            // at once, and the loop would spin while the player still refuses.
            var changed = new TaskCompletionSource();
            void OnChanged(ConsentType _) => changed.TrySetResult();
            consent.ConsentChanged += OnChanged;
            await changed.Task;
            consent.ConsentChanged -= OnChanged;
        }

        // An identifier from the game is awaited without a limit, while the search on the platform
        // ends by itself.
        var player =
            _settings.CustomerUserIdSource == AppsFlyerCustomerUserIdSource.DeveloperProvided
                ? await _customUserId.Task
                : await FindPlayerAsync();
        var data = await CollectAsync();
        // The waits above can outlast the service, and nothing may be reported after it was shut
        // down.
        if (!IsInitialized)
            return;
        // The identifier itself belongs in no log; only the partner would get it.
        data["customer_user_id"] = player.Length > 0 ? "known" : "";
        // The indexer overwrites, so these values win over pairs of the same name from the
        // sources.
        data["store"] = $"{Store.Brand}";
        if (_settings.UserInviteAttribution)
            data["invite_template"] = _settings.OneLinkId;
        Report("start", data);
        // Set before the event, so that handlers already see the started state and can get an
        // invite link.
        IsAttributionProviderStarted = true;
        AttributionProviderStarted?.Invoke();
        // Not awaited, so a slow token doesn't delay the search for the player's origin.
        HandOverUninstallTokenAsync().Forget();
    }

    private async Task HandOverUninstallTokenAsync()
    {
        // Without a token nothing is reported and HasUninstallToken stays false.
        if (await Handset.Current.Push.FetchTokenAsync() == null || !IsInitialized)
            return;
        Report("uninstall token", new Dictionary<string, object?> { ["token"] = "known" });
        HasUninstallToken = true;
    }

    private async Task FindOriginAsync()
    {
        try
        {
            ConversionData = await Handset.Current.Attribution.FindOriginAsync();
            ConversionDataStatus = ConversionStatus.Received;
            ConversionDataReceived?.Invoke(ConversionData);
        }
        catch (InvalidOperationException error)
        {
            // An InvalidOperationException counts as the answer that there is no origin. Other
            // exceptions aren't caught here.
            ConversionDataStatus = ConversionStatus.Failed;
            ConversionDataFailed?.Invoke(error.Message);
        }
    }

    private static async Task<string> FindPlayerAsync()
    {
        if (Core.GetService<IGameServicesService>() is not { } account)
            return "";
        // The wait ends with the sign-in, its failure or the time limit, whichever comes first:
        // begun at 40, it ends at 55 at the latest.
        var (end, hasFailed) = (Time.RealNow + SignInPatience, false);
        account.LogInFailed += OnFailed;
        await Frames.Until(() => account.IsLoggedIn || hasFailed || Time.RealNow >= end);
        account.LogInFailed -= OnFailed;
        return account.PlayerID;

        void OnFailed() => hasFailed = true;
    }

    private async Task<Dictionary<string, object?>> CollectAsync()
    {
        // Each source is created by reflection and needs a public constructor without parameters.
        // Constructor and Enabled run outside the catch in AskAsync, so an exception from them
        // ends the whole start.
        var sources = ReflectionUtility
            .GetInheritingTypes(typeof(IAttributionAdditionalDataSource))
            .Select(static type => (IAttributionAdditionalDataSource)Activator.CreateInstance(type)!)
            .Where(static source => source.Enabled);
        var data = new Dictionary<string, object?>();
        // All sources are asked side by side, so the wait is as long as the slowest one, not the
        // sum. The results keep the order of the sources, and the first source to give a key wins.
        foreach (var pairs in await Task.WhenAll(sources.Select(AskAsync)))
        {
            foreach (var (key, value) in pairs)
                data.TryAdd(key, value);
        }
        return data;
    }

    private async Task<IReadOnlyList<KeyValuePair<string, string>>> AskAsync(IAttributionAdditionalDataSource source)
    {
        try
        {
            // Zero or less means no limit.
            var patience =
                _settings.AdditionalDataTimeoutSeconds > 0
                    ? TimeSpan.FromSeconds(_settings.AdditionalDataTimeoutSeconds)
                    : Timeout.InfiniteTimeSpan;
            // Running out of time raises an exception here but doesn't stop the source's own work.
            return await source.GetAdditionalDataAsync().WaitAsync(patience, Game.Current.Clock);
        }
        catch (Exception error)
        {
            Log.WarningFormat("'{0}' has nothing to add: {1}", source.GetType().Name, error.Message);
            // Late and failing sources are treated alike: the substitute data if the source has
            // some, else nothing. One bad source thus doesn't cost the others their data.
            return (source as IAttributionAdditionalDataSourceWithTimeout)?.GetAdditionalDataAfterTimeout() ?? [];
        }
    }
}

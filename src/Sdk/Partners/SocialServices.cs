using Orlith.Attribution;
using Orlith.Firebase;

namespace Orlith.Partners;

/// <summary>Events for the network on which players talk about games.</summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService
{
    /// <summary>Raised when the network receives events, also those from before.</summary>
    event Action? SdkInitialized;

    bool IsSdkInitialized { get; }

    bool IsLoggedIn { get; }

    /// <summary>
    /// Starts the network. The service does so by itself, unless the configuration leaves it to the game.
    /// </summary>
    void InitializeSdk();

    /// <returns>Whether the player is logged in now.</returns>
    Task<bool> LogInAsync();

    void LogOut();

    /// <param name="value">A number for the event. The network adds up all of them.</param>
    void LogEvent(string eventName, double? value = null, IReadOnlyDictionary<string, object?>? parameters = null);

    void LogPurchase(double amount, string currency, IReadOnlyDictionary<string, object?>? parameters = null);
}

/// <summary>Events for the network on which players watch films of games.</summary>
[ServiceIdentifyingType]
public interface ITikTokAppEventsService : ICoreService
{
    /// <summary>True if the network accepts the game's credentials.</summary>
    bool SdkInitialized { get; }

    /// <param name="eventId">A name by which the network recognises an event that it is sent twice.</param>
    void TrackCustomEvent(
        string eventName,
        string? eventId = null,
        IReadOnlyDictionary<string, string>? parameters = null
    );

    /// <inheritdoc cref="TrackCustomEvent"/>
    void TrackStandardEvent(TikTokStandardEventName eventName, string? eventId = null);
}

/// <summary>Events that this partner understands by itself, under these names.</summary>
public enum TikTokStandardEventName
{
    ACHIEVE_LEVEL,
    ADD_PAYMENT_INFO,
    COMPLETE_TUTORIAL,
    CREATE_GROUP,
    CREATE_ROLE,
    GENERATE_LEAD,
    IN_APP_AD_CLICK,
    IN_APP_AD_IMPR,
    INSTALL_APP,
    JOIN_GROUP,
    LAUNCH_APP,
    LOGIN,
    RATE,
    REGISTRATION,
    SEARCH,
    SPEND_CREDITS,
    START_TRIAL,
    SUBSCRIBE,
    IMPRESSION_LEVEL_AD_REVENUE,
    UNLOCK_ACHIEVEMENT,
}

[RequiredServices]
[InitializeAfterServices(typeof(IConsentService))]
public sealed class FacebookService : PartnerService, IFacebookService
{
    public event Action? SdkInitialized;

    public bool IsSdkInitialized { get; private set; }

    public bool IsLoggedIn => Account.IsSignedIn;

    protected override string Partner => "social";

    protected override bool HasStarted => IsSdkInitialized;

    private static IReadOnlyDictionary<string, object?> NoParameters => new Dictionary<string, object?>();

    private static Device.PlayerAccount Account => Device.Handset.Current.SocialAccount;

    public void InitializeSdk()
    {
        if (IsSdkInitialized)
            return;
        IsSdkInitialized = true;
        Report("start");
        ReportWaiting();
        Listeners.Tell(SdkInitialized);
    }

    public Task<bool> LogInAsync() => Account.SignInAsync();

    public void LogOut() => Account.SignOut();

    public void LogEvent(
        string eventName,
        double? value = null,
        IReadOnlyDictionary<string, object?>? parameters = null
    ) =>
        Report(
            eventName,
            value == null
                ? parameters
                : new Dictionary<string, object?>(parameters ?? NoParameters) { ["value"] = value }
        );

    public void LogPurchase(double amount, string currency, IReadOnlyDictionary<string, object?>? parameters = null) =>
        Report(
            "purchase",
            new Dictionary<string, object?>(parameters ?? NoParameters) { ["amount"] = amount, ["currency"] = currency }
        );

    protected override void Initialize()
    {
        base.Initialize();
        StartOnceAnswered();
    }

    protected override void Deinitialize()
    {
        base.Deinitialize();
        IsSdkInitialized = false;
    }

    protected override void OnConsentChanged(ConsentType changed)
    {
        StartOnceAnswered();
        base.OnConsentChanged(changed);
    }

    /// <summary>
    /// Starts the network once the player has answered. It is told his answer about advertisers, whatever that is, and
    /// keeps to it.
    /// </summary>
    private void StartOnceAnswered()
    {
        var answer = Core.GetService<IConsentService>()?.GetConsents(ConsentType.AdvertisingIdentifier);
        if (
            answer?.FirstOrDefault() is { Status: not ConsentStatus.Unknown }
            && Core.Config.GetConfigNode<FacebookConfigNode>().InitializeAutomatically
        )
            InitializeSdk();
    }
}

[RequiredServices]
[InitializeAfterServices(typeof(IConsentService), typeof(IAttributionService), typeof(IFirebaseRemoteConfigService))]
public sealed class TikTokAppEventsService : PartnerService, ITikTokAppEventsService
{
    private const string ConsentIdentifier = "X6RuBxZ7G";

    private ConsentStatus _consentStatus;
    private bool _isStarting;

    public bool SdkInitialized { get; private set; }

    protected override string Partner => "films";

    public void TrackCustomEvent(
        string eventName,
        string? eventId = null,
        IReadOnlyDictionary<string, string>? parameters = null
    )
    {
        var told = parameters?.ToDictionary(static pair => pair.Key, static pair => (object?)pair.Value) ?? [];
        if (eventId != null)
            told["event_id"] = eventId;
        Report(eventName, told);
    }

    public void TrackStandardEvent(TikTokStandardEventName eventName, string? eventId = null) =>
        TrackCustomEvent($"{eventName}", eventId);

    protected override void Initialize()
    {
        base.Initialize();
        TrackStandardEvent(TikTokStandardEventName.LAUNCH_APP);
        StartAsync().Forget();
    }

    protected override void Deinitialize()
    {
        if (SdkInitialized)
            Report("logout");
        base.Deinitialize();
        (SdkInitialized, _consentStatus) = (false, ConsentStatus.Unknown);
    }

    protected override void OnConsentChanged(ConsentType changed)
    {
        base.OnConsentChanged(changed);
        if (SdkInitialized)
            Identify();
        else if (changed.HasFlag(ConsentType.AdvertisingIdentifier))
            StartAsync().Forget();
    }

    protected override bool IsAllowed(IConsentService consent) =>
        consent.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;

    /// <summary>
    /// Starts after the partner that knows where players come from. That one waits for their answers.
    /// </summary>
    private async Task StartAsync()
    {
        if (_isStarting || Core.GetService<IAttributionService>() is not { } attribution)
            return;
        _isStarting = true;
        try
        {
            await StartAfterAsync(attribution);
        }
        finally
        {
            _isStarting = false;
        }
    }

    private async Task StartAfterAsync(IAttributionService attribution)
    {
        await Frames.Until(() => attribution.IsAttributionProviderStarted || !IsInitialized);
        var remote = Core.GetService<IFirebaseRemoteConfigService>() is { } values
            ? await values.FetchRemoteConfigAsync()
            : null;
        var phone = Device.Handset.Current;
        var settings = Core.Config.GetConfigNode<TikTokAppEventsConfigNode>();
        var (game, network, token) = settings.Find(remote, isApple: phone.Store.Brand == Device.StoreBrand.Apple);
        var isAccepted = await phone.Films.StartAsync(game, network, token);
        if (!IsInitialized)
            return;
        SdkInitialized = isAccepted;
        if (!isAccepted)
        {
            Log.Warning("The network of films doesn't know the game by these credentials.");
            return;
        }
        Report(
            "start",
            new Dictionary<string, object?>
            {
                ["game"] = game,
                ["app"] = network,
                ["token"] = "known",
                ["debug"] = settings.EnableDebugMode,
            }
        );
        Identify();
    }

    /// <summary>Tells the network which installation this is, whenever the player begins to allow that.</summary>
    private void Identify()
    {
        var status = Core.GetService<IConsentService>()?.GetConsentStatus(ConsentIdentifier) ?? ConsentStatus.Unknown;
        if (status == _consentStatus)
            return;
        _consentStatus = status;
        if (status != ConsentStatus.Granted)
            return;
        // The identifier itself belongs in no log; only the network would get it.
        if (Core.GetService<IAttributionService>()?.UniqueDeviceId is { Length: > 0 })
            Report("identify", new Dictionary<string, object?> { ["device"] = "known" });
        else
            Log.Error("User identifier is null or empty.");
    }
}

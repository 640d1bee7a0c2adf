using Orlith.Attribution;
using Orlith.Firebase;

namespace Orlith.Partners;

/// <summary>Events for the network on which players talk about games.</summary>
[ServiceIdentifyingType]
public interface IFacebookService : ICoreService
{
    bool IsLoggedIn { get; }

    /// <returns>Whether the player is logged in now.</returns>
    Task<bool> LogInAsync();

    void LogOut();

    void LogEvent(string eventName, double? value = null, string? currency = null);

    void LogPurchase(double amount, string currency, string contentId);
}

/// <summary>Events for the network on which players watch films of games.</summary>
[ServiceIdentifyingType]
public interface ITikTokAppEventsService : ICoreService
{
    /// <summary>The network accepts the game's credentials.</summary>
    bool SdkInitialized { get; }

    /// <param name="eventId">By which the network recognises an event that it hears of twice.</param>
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
    public bool IsLoggedIn => Account.IsSignedIn;

    protected override string Partner => "social";

    private static Device.PlayerAccount Account => Device.Handset.Current.SocialAccount;

    public Task<bool> LogInAsync() => Account.SignInAsync();

    public void LogOut() => Account.SignOut();

    public void LogEvent(string eventName, double? value = null, string? currency = null) =>
        Report(
            eventName,
            value == null ? null : new Dictionary<string, object?> { ["value"] = value, ["fb_currency"] = currency }
        );

    public void LogPurchase(double amount, string currency, string contentId) =>
        Report(
            "purchase",
            new Dictionary<string, object?>
            {
                ["amount"] = amount,
                ["currency"] = currency,
                ["fb_content_id"] = contentId,
            }
        );
}

[RequiredServices]
[InitializeAfterServices(typeof(IConsentService), typeof(IAttributionService), typeof(IFirebaseRemoteConfigService))]
public sealed class TikTokAppEventsService : PartnerService, ITikTokAppEventsService
{
    private const string ConsentIdentifier = "X6RuBxZ7G";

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
        if (Core.GetService<IAttributionService>() is { } attribution)
            StartAsync(attribution).Forget();
    }

    protected override void Deinitialize()
    {
        base.Deinitialize();
        SdkInitialized = false;
    }

    protected override bool IsAllowed(IConsentService consent) =>
        consent.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;

    /// <summary>Follows the partner that knows where players come from, which waits for their answers.</summary>
    private async Task StartAsync(IAttributionService attribution)
    {
        await Frames.Until(() => attribution.IsAttributionProviderStarted || !IsInitialized);
        var remote = Core.GetService<IFirebaseRemoteConfigService>() is { } values
            ? await values.FetchRemoteConfigAsync()
            : null;
        var phone = Device.Handset.Current;
        var (game, network, token) = Core
            .Config.GetConfigNode<TikTokAppEventsConfigNode>()
            .Find(remote, isApple: phone.Store.Brand == Device.StoreBrand.Apple);
        var isAccepted = await phone.Films.StartAsync(game, network, token);
        if (!IsInitialized)
            return;
        SdkInitialized = isAccepted;
        if (isAccepted)
            Report(
                "start",
                new Dictionary<string, object?>
                {
                    ["game"] = game,
                    ["app"] = network,
                    ["token"] = "known",
                }
            );
        else
            Log.Warning("The network of films doesn't know the game by these credentials.");
    }
}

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
    void TrackCustomEvent(string eventName);

    void TrackStandardEvent(TikTokStandardEventName eventName);
}

/// <summary>Events that this partner understands by itself, under these names.</summary>
public enum TikTokStandardEventName
{
    ACHIEVE_LEVEL,
    COMPLETE_TUTORIAL,
    LAUNCH_APP,
    START_TRIAL,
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
[InitializeAfterServices(typeof(IConsentService))]
public sealed class TikTokAppEventsService : PartnerService, ITikTokAppEventsService
{
    private const string ConsentIdentifier = "X6RuBxZ7G";

    protected override string Partner => "films";

    public void TrackCustomEvent(string eventName) => Report(eventName);

    public void TrackStandardEvent(TikTokStandardEventName eventName) => Report($"{eventName}");

    protected override void Initialize()
    {
        base.Initialize();
        TrackStandardEvent(TikTokStandardEventName.LAUNCH_APP);
    }

    protected override bool IsAllowed(IConsentService consent) =>
        consent.GetConsentStatus(ConsentIdentifier) == ConsentStatus.Granted;
}

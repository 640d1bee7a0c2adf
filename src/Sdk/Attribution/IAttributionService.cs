namespace Orlith.Attribution;

/// <summary>Finds out which advertisement has brought the player, and reports what he brings.</summary>
[ServiceIdentifyingType]
public interface IAttributionService : ICoreService
{
    /// <summary>Raised with the player's origin, once it is known.</summary>
    event Action<IReadOnlyDictionary<string, string>>? ConversionDataReceived;

    /// <summary>Raised with the reason when the origin can't be found out.</summary>
    event Action<string>? ConversionDataFailed;

    /// <summary>
    /// Raised when a link has led the player into the game. "deep_link_value" tells the goal, the rest are details.
    /// </summary>
    event Action<IReadOnlyDictionary<string, string>>? DeepLinkDataReceived;

    /// <summary>Raised with the reason when a link that opened the game leads to no place in it.</summary>
    event Action<string>? DeepLinkDataFailed;

    event Action? AttributionProviderStarted;

    bool IsAttributionProviderStarted { get; }

    /// <summary>
    /// The partners' name for this installation; null unless the player lets them know it. Belongs in no log.
    /// </summary>
    string? UniqueDeviceId { get; }

    ConversionStatus ConversionDataStatus { get; }

    /// <summary>The data of <see cref="ConversionDataReceived"/>; null before it was raised.</summary>
    IReadOnlyDictionary<string, string>? ConversionData { get; }

    DeepLinkStatus DeepLinkDataStatus { get; }

    /// <summary>The last data of <see cref="DeepLinkDataReceived"/>; null before it was raised.</summary>
    IReadOnlyDictionary<string, string>? DeepLinkData { get; }

    /// <summary>
    /// The link with which the player can invite others. It is null if invites are switched off, and before the partner
    /// has started.
    /// </summary>
    string? InviteLink { get; }

    /// <summary>
    /// Starts the partner. The service does so by itself. It waits for the player's answer, and happens once.
    /// </summary>
    void StartAttributionProvider();

    /// <summary>The studio's own name for the player, if the configuration says that the game provides it.</summary>
    void SetCustomUserId(string customUserId);

    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null);

    /// <summary>Adds data to all that the partner is told from now on.</summary>
    void SetAdditionalData(IReadOnlyDictionary<string, string> additionalData);

    /// <param name="network">The buyer of the showing.</param>
    /// <param name="mediation">The seller that has chosen that buyer. Showings of "Other" aren't reported.</param>
    /// <param name="revenue">The revenue in dollars.</param>
    void LogAdRevenue(string network, string mediation, double revenue, string adFormat);

    /// <summary>Reports a purchase. Does nothing where the partner sees the store's purchases by itself.</summary>
    void TrackPurchase(double revenue, string currency, string contentId);

    /// <param name="source">Where the player paid, if not in the store.</param>
    void TrackCustomPurchase(double revenue, string currency, string contentId, string source);
}

public enum ConversionStatus
{
    Unspecified,
    Received,
    Failed,
}

public enum DeepLinkStatus
{
    Unspecified,
    Found,

    /// <summary>The player has started the game himself.</summary>
    NotFound,
    Error,
}

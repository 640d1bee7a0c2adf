namespace Orlith.Attribution;

/// <summary>Finds out through which advertisement the player has come, and tells what he brings.</summary>
[ServiceIdentifyingType]
public interface IAttributionService : ICoreService
{
    /// <summary>Where the player comes from, once it is known.</summary>
    event Action<IReadOnlyDictionary<string, string>>? ConversionDataReceived;

    /// <summary>It can't be found out, with the reason.</summary>
    event Action<string>? ConversionDataFailed;

    /// <summary>A link has led the player into the game: "deep_link_value" says where to, the rest are details.</summary>
    event Action<IReadOnlyDictionary<string, string>>? DeepLinkDataReceived;

    /// <summary>What has opened the game was no link into it, with the reason.</summary>
    event Action<string>? DeepLinkDataFailed;

    event Action? AttributionProviderStarted;

    bool IsAttributionProviderStarted { get; }

    /// <summary>The partners' name for this installation; null unless the player lets them know it. Belongs in no log.</summary>
    string? UniqueDeviceId { get; }

    ConversionStatus ConversionDataStatus { get; }

    /// <summary>What <see cref="ConversionDataReceived"/> told; null before.</summary>
    IReadOnlyDictionary<string, string>? ConversionData { get; }

    DeepLinkStatus DeepLinkDataStatus { get; }

    /// <summary>What <see cref="DeepLinkDataReceived"/> told last; null before.</summary>
    IReadOnlyDictionary<string, string>? DeepLinkData { get; }

    /// <summary>
    /// The link with which the player can invite others. Null where that isn't wanted, and before the partner has started.
    /// </summary>
    string? InviteLink { get; }

    /// <summary>The service asks for that itself. It waits for the player's answer, and happens once.</summary>
    void StartAttributionProvider();

    /// <summary>The studio's own name for the player, if the configuration says that the game provides it.</summary>
    void SetCustomUserId(string customUserId);

    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null);

    /// <summary>Goes with all that the partner hears from now on.</summary>
    void SetAdditionalData(IReadOnlyDictionary<string, string> additionalData);

    /// <param name="network">Who has paid for the showing.</param>
    /// <param name="mediation">Who has chosen that network. Of "Other" nothing is told.</param>
    /// <param name="revenue">In dollars.</param>
    void LogAdRevenue(string network, string mediation, double revenue, string adFormat);

    /// <summary>Does nothing where the partner sees the store's purchases by itself.</summary>
    void TrackPurchase(double revenue, string currency, string contentId);

    /// <param name="source">Where it was paid, other than in the store.</param>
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

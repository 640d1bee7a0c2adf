namespace Orlith.Attribution;

/// <summary>Finds out through which advertisement the player has come, and tells what he brings.</summary>
[ServiceIdentifyingType]
public interface IAttributionService : ICoreService
{
    /// <summary>Where the player comes from, once it is known.</summary>
    event Action<IReadOnlyDictionary<string, string>>? ConversionDataReceived;

    event Action? AttributionProviderStarted;

    bool IsAttributionProviderStarted { get; }

    /// <summary>What <see cref="ConversionDataReceived"/> told; null before.</summary>
    IReadOnlyDictionary<string, string>? ConversionData { get; }

    void SendEvent(string eventName, IReadOnlyDictionary<string, string>? parameters = null);

    /// <param name="network">Who has paid for the showing.</param>
    /// <param name="revenue">In dollars.</param>
    void LogAdRevenue(string network, string mediation, double revenue, string adFormat);

    void TrackPurchase(double revenue, string currency, string contentId);
}

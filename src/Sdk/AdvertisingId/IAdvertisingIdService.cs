namespace Orlith.AdvertisingId;

/// <summary>The identifier by which advertisers know the player again, and whether he lets them.</summary>
[ServiceIdentifyingType]
public interface IAdvertisingIdService : ICoreService
{
    event Action<ConsentStatus>? ConsentStatusChanged;

    /// <summary>Asks the platform anew. Callers who ask meanwhile share the answer.</summary>
    Task<AdvertisingIdInfo> GetAdvertisingIdInfoAsync();

    /// <summary>The status of the last answer; unknown before the first.</summary>
    ConsentStatus GetCachedConsentStatus();
}

/// <param name="IsSupported">True if the platform has answered.</param>
/// <param name="Id">The identifier. It is never logged or shown.</param>
/// <param name="ConsentStatus">Unknown after an error.</param>
/// <param name="ErrorMessage">Empty after a success.</param>
public sealed record AdvertisingIdInfo(
    bool IsSupported,
    string Id,
    ConsentStatus ConsentStatus,
    string ErrorMessage = ""
);

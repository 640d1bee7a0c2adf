namespace Orlith.Advertisements.AppOpenAds;

/// <summary>Shows an advertisement to whoever opens the game or comes back to it. It works by itself.</summary>
[ServiceIdentifyingType]
public interface IAppOpenAdsService : ICoreService
{
    bool AdsDisabled { get; }

    /// <summary>For moments at which one would disturb.</summary>
    void DisableAds(bool disable);
}

namespace Orlith.Advertisements.AppOpenAds;

/// <summary>Shows an advertisement to whoever opens the game or comes back to it. By itself or when the game says so, as configured.</summary>
[ServiceIdentifyingType]
public interface IAppOpenAdsService : ICoreService
{
    bool AdsDisabled { get; }

    /// <summary>The studio has switched them off.</summary>
    bool AdsRemotelyDisabled { get; }

    bool IsAdReady { get; }

    /// <summary>For moments at which an advertisement would disturb.</summary>
    void DisableAds(bool disable);

    /// <summary>For a game that decides by itself when it has been opened. Waits a moment for one to be ready.</summary>
    void ShowAdIfConditionsAreMet();

    /// <summary>Looks for one ahead, unless they are disabled or there is one. By itself the service does so as well.</summary>
    void LoadAdIfConditionsAreMet();

    /// <param name="placement">What the coming ones are noted with.</param>
    void SetPlacement(string placement);
}

namespace Orlith.Advertisements.AppOpenAds;

/// <summary>
/// Shows an advertisement to a player who opens the game or comes back to it: by itself or when the game asks for it,
/// as configured.
/// </summary>
[ServiceIdentifyingType]
public interface IAppOpenAdsService : ICoreService
{
    bool AdsDisabled { get; }

    /// <summary>True if the studio has switched them off.</summary>
    bool AdsRemotelyDisabled { get; }

    bool IsAdReady { get; }

    /// <summary>For moments at which an advertisement would disturb.</summary>
    void DisableAds(bool disable);

    /// <summary>
    /// Shows an advertisement if it is time for one, and waits a moment for it to be ready. For a game that decides by
    /// itself when it has been opened.
    /// </summary>
    void ShowAdIfConditionsAreMet();

    /// <summary>
    /// Loads an advertisement ahead, unless they are disabled or one is ready. The service also does so by itself.
    /// </summary>
    void LoadAdIfConditionsAreMet();

    /// <param name="placement">The moment of the game with which the coming advertisements are noted.</param>
    void SetPlacement(string placement);
}

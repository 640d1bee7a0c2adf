namespace Orlith.Advertisements;

/// <summary>
/// How one showing went. Each kind of advertisement has its own interface; controllers, providers and settings are
/// found by it.
/// </summary>
public interface IAdResult
{
    /// <summary>True if it was seen.</summary>
    bool WasSuccess { get; set; }

    string? ErrorDescription { get; set; }

    /// <summary>The moment of the game at which it was shown.</summary>
    string Placement { get; set; }

    bool WasClicked { get; set; }

    /// <summary>The class of the provider that showed it, or should have; null when there was none.</summary>
    Type? ProviderType { get; set; }
}

[AdUnitName("Banner")]
public interface IBannerAdResult : IAdResult;

[AdUnitName("Interstitial")]
public interface IInterstitialAdResult : IAdResult;

[AdUnitName("Rewarded")]
public interface IRewardedAdResult : IAdResult
{
    /// <summary>True if the player has seen the end.</summary>
    bool WasRewarded { get; set; }

    /// <summary>Seconds that must be seen for the reward; 0 if the network doesn't say.</summary>
    double Length { get; set; }
}

[AdUnitName("AppOpen")]
public interface IAppOpenAdResult : IAdResult;

/// <summary>A list of the studio's games over the whole screen.</summary>
[AdUnitName("CrossPromoMoreGames")]
public interface IMoreGamesAdResult : IAdResult;

/// <summary>The usual name of that kind of advertisement.</summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class AdUnitNameAttribute(string adUnitName) : Attribute
{
    public string AdUnitName => adUnitName;
}

using Orlith;
using Orlith.Advertisements.AppOpenAds;

namespace Torvik.Monetization;

/// <summary>
/// Now and then shows an advertisement when the game is opened. It shows none to a player who comes back to a fight, or
/// home from a match.
/// </summary>
public sealed class OpeningAds : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    private static readonly PerGame<bool> IsOpened = new();

    private static IAppOpenAdsService? Service => Core.GetService<IAppOpenAdsService>();

    protected override void OnStart()
    {
        Look();
        Every(SecondsBetweenLooks, Look, real: true);
        // The town is loaded anew after each match.
        if (IsOpened.Value)
            return;
        IsOpened.Value = true;
        Service?.ShowAdIfConditionsAreMet();
    }

    /// <summary>
    /// Allows none until the town is there again. Nobody looks in a match, and a player who comes back to it from
    /// another window would see an advertisement.
    /// </summary>
    protected override void OnDisable() => Service?.DisableAds(true);

    private static void Look() => Service?.DisableAds(!AdsConfig.Instance.CanInterrupt);
}

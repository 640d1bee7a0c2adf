using Orlith;
using Orlith.Advertisements.AppOpenAds;

namespace Torvik.Monetization;

/// <summary>
/// Greets whoever has opened the game with an advertisement, now and then, and keeps those away that would meet a player
/// who comes back to a fight.
/// </summary>
public sealed class OpeningAds : Component
{
    private const float SecondsBetweenLooks = 0.5f;

    private static IAppOpenAdsService? Service => Core.GetService<IAppOpenAdsService>();

    protected override void OnStart()
    {
        Look();
        Every(SecondsBetweenLooks, Look, real: true);
        Service?.ShowAdIfConditionsAreMet();
    }

    private static void Look() => Service?.DisableAds(!AdsConfig.Instance.CanInterrupt);
}

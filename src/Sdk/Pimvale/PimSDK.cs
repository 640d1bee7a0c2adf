using Orlith;
using Orlith.Advertisements;

namespace Fennick.Pimvale;

/// <summary>The studio's older way to advertisements, for code that was written for it. Without the services it does nothing.</summary>
public static class PimSDK
{
    private static IAdvertisementsService? Service => Core.GetService<IAdvertisementsService>();

    private static IAdUnitController<IInterstitialAdResult>? Interstitials =>
        Service?.GetAdUnitController<IInterstitialAdResult>();

    private static IAdUnitController<IRewardedAdResult>? Films => Service?.GetAdUnitController<IRewardedAdResult>();

    public static void ShowRewarded(string placement) => Films?.Show(placement: placement);

    public static void ShowInterstitial(string placement) => Interstitials?.Show(placement: placement);

    public static void ShowBanner() => Service?.GetBannerController()?.Show();

    public static void HideBanner() => Service?.GetBannerController()?.Hide();

    /// <summary>Looks for one if there is none.</summary>
    public static bool IsRewardedReady(string placement) => IsReady(Films, placement);

    /// <inheritdoc cref="IsRewardedReady"/>
    public static bool IsInterstitialReady(string placement) => IsReady(Interstitials, placement);

    private static bool IsReady<T>(IAdUnitController<T>? unit, string placement)
        where T : class, IAdResult
    {
        if (unit is { IsReady: false })
            unit.Prepare(placement);
        return unit is { IsReady: true };
    }
}

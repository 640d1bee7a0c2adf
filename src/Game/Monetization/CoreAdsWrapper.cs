using Orlith;
using Orlith.Advertisements;

namespace Torvik.Monetization;

/// <summary>The advertisements of the studio's services.</summary>
public sealed class CoreAdsWrapper(
    IAdUnitController<IInterstitialAdResult> interstitials,
    IAdUnitController<IRewardedAdResult> films,
    IBannerController banner
) : IAdsSDK
{
    public event Action? InterstitialDisplayEvent;
    public event Action? InterstitialCloseEvent;
    public event Action? VideoDisplayEvent;
    public event Action? VideoSuccessEvent;
    public event Action? VideoFailEvent;

    /// <returns>Null before the services have started, or when they show none.</returns>
    public static CoreAdsWrapper? Find() =>
        Core.GetService<IAdvertisementsService>() is { IsInitialized: true } service
        && service.GetAdUnitController<IInterstitialAdResult>() is { } interstitials
        && service.GetAdUnitController<IRewardedAdResult>() is { } films
        && service.GetBannerController() is { } banner
            ? new CoreAdsWrapper(interstitials, films, banner)
            : null;

    public void ShowBanner() => banner.Show();

    public void HideBanner() => banner.Hide();

    public bool IsInterstitialReady(string placement) => interstitials.IsReady;

    public void ShowInterstitial(string placement)
    {
        InterstitialDisplayEvent?.Invoke();
        interstitials.Show(_ => InterstitialCloseEvent?.Invoke(), placement);
    }

    public bool IsRewardedReady(string placement) => films.IsReady;

    public void ShowRewarded(string placement)
    {
        VideoDisplayEvent?.Invoke();
        films.Show(
            result =>
                (result is { WasSuccess: true, WasRewarded: true } ? VideoSuccessEvent : VideoFailEvent)?.Invoke(),
            placement
        );
    }
}

/*
 * Passes requests for banners, interstitials and rewarded films to the advertisement service, and
 * turns its callbacks into the events of IAdsSDK. Find creates a wrapper only if the service is
 * initialized and has controllers for interstitials and films. Listeners must subscribe before
 * they call a Show method, because the display event, and without a controller the closing or
 * failing one too, is raised within that call.
 */
using Orlith;
using Orlith.Advertisements;
using Torvik.Analytics;

namespace Torvik.Monetization;

/// <summary>The advertisements of the studio's services. It keeps working after a tester has restarted them.</summary>
public sealed class CoreAdsWrapper : IAdsSDK
{
    private CoreAdsWrapper() { }

    public event Action? InterstitialDisplayEvent;
    public event Action? InterstitialCloseEvent;
    public event Action? VideoDisplayEvent;
    public event Action? VideoSeenEvent;
    public event Action? VideoSuccessEvent;
    public event Action? VideoFailEvent;

    public bool WasVideoLeft { get; private set; }

    /// <summary>
    /// Looked up at each use and never kept in a field, so that a wrapper made earlier reaches the
    /// service that is registered now.
    /// </summary>
    private static IAdvertisementsService? Service => Core.GetService<IAdvertisementsService>();

    private static IAdUnitController<IInterstitialAdResult>? Interstitials => Service?.GetInterstitialController();

    private static IAdUnitController<IRewardedAdResult>? Films => Service?.GetRewardedController();

    /// <returns>Null before the services have started, or if they show no advertisements.</returns>
    public static CoreAdsWrapper? Find() =>
        Service is { IsInitialized: true } && Interstitials != null && Films != null ? new CoreAdsWrapper() : null;

    public void ShowBanner() => Service?.GetBannerController()?.Show();

    public void HideBanner() => Service?.GetBannerController()?.Hide();

    public bool IsInterstitialReady(string placement) => Interstitials is { IsReady: true };

    public void ShowInterstitial(string placement)
    {
        InterstitialDisplayEvent?.Invoke();
        if (Interstitials is { } unit)
            unit.Show(_ => InterstitialCloseEvent?.Invoke(), placement);
        else
            InterstitialCloseEvent?.Invoke();
    }

    public bool IsRewardedReady(string placement) => Films is { IsReady: true };

    public void ShowRewarded(string placement)
    {
        // Cleared first, so that a request that finds no controller doesn't report the previous
        // film as left.
        WasVideoLeft = false;
        VideoDisplayEvent?.Invoke();
        if (Films is not { } unit)
        {
            VideoFailEvent?.Invoke();
            return;
        }
        // The callback unsubscribes from this same local, as Films could return another controller
        // by then.
        unit.Rewarded += OnRewarded;
        unit.Show(
            result =>
            {
                unit.Rewarded -= OnRewarded;
                // Set before the event below, whose listeners read it: success without reward
                // gives true, no success gives false.
                WasVideoLeft = result is { WasSuccess: true, WasRewarded: false };
                (result is { WasSuccess: true, WasRewarded: true } ? VideoSuccessEvent : VideoFailEvent)?.Invoke();
            },
            placement,
            AdsAnalytics.Reward.Current is { Id: { } id, Amount: var amount } ? $"{id} {amount}" : null
        );

        void OnRewarded() => VideoSeenEvent?.Invoke();
    }
}

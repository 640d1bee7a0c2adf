/*
 * Plays an advertising network for tests, which read its two flags: HasBanner follows the last
 * show or hide call, and IsShowing stays true after the first interstitial, since nothing sets it
 * back.
 */
using Torvik.Monetization;

namespace Torvik.Content.Monetization.Tests;

/// <summary>A network that always has an advertisement, which never ends.</summary>
internal sealed class Cinema : IAdsSDK
{
    public bool IsShowing { get; private set; }
    public bool HasBanner { get; private set; }

    public event Action? InterstitialDisplayEvent;
    /// <summary>
    /// Handlers are accepted and dropped, so code that waits for a close waits on.
    /// </summary>
    public event Action? InterstitialCloseEvent
    {
        add { }
        remove { }
    }

    public event Action? VideoDisplayEvent
    {
        add { }
        remove { }
    }

    public event Action? VideoSuccessEvent
    {
        add { }
        remove { }
    }

    public event Action? VideoFailEvent
    {
        add { }
        remove { }
    }

    public void ShowBanner() => HasBanner = true;

    public void HideBanner() => HasBanner = false;

    public bool IsInterstitialReady(string placement) => true;

    public void ShowInterstitial(string placement)
    {
        // Set before the event, so handlers already see it as true.
        IsShowing = true;
        InterstitialDisplayEvent?.Invoke();
    }

    public bool IsRewardedReady(string placement) => false;

    public void ShowRewarded(string placement) { }
}

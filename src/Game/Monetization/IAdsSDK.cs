namespace Torvik.Monetization;

/// <summary>A service that shows advertisements. Each request ends with one of the events.</summary>
public interface IAdsSDK
{
    event Action? InterstitialDisplayEvent;

    /// <summary>Raised when an interstitial is over, whether it was seen or has failed.</summary>
    event Action? InterstitialCloseEvent;

    event Action? VideoDisplayEvent;

    /// <summary>Raised when a film has reached its end. The game goes on only once the player has closed it.</summary>
    event Action? VideoSeenEvent
    {
        add { }
        remove { }
    }

    /// <summary>Raised when the player has seen a film to its end and closed it.</summary>
    event Action? VideoSuccessEvent;

    event Action? VideoFailEvent;

    /// <summary>True if the film that failed last was running, and the player left before its end.</summary>
    bool WasVideoLeft => false;

    void ShowBanner();

    void HideBanner();

    bool IsInterstitialReady(string placement);

    void ShowInterstitial(string placement);

    bool IsRewardedReady(string placement);

    void ShowRewarded(string placement);
}

namespace Torvik.Monetization;

/// <summary>Whoever shows advertisements. Each request ends with one of the events.</summary>
public interface IAdsSDK
{
    event Action? InterstitialDisplayEvent;

    /// <summary>It is over, whether it was seen or failed.</summary>
    event Action? InterstitialCloseEvent;

    event Action? VideoDisplayEvent;

    /// <summary>Its end has come. The game goes on only once the player has closed it.</summary>
    event Action? VideoSeenEvent
    {
        add { }
        remove { }
    }

    /// <summary>The player has seen it to its end and closed it.</summary>
    event Action? VideoSuccessEvent;

    event Action? VideoFailEvent;

    /// <summary>The film that failed last was on, and the player didn't stay for its end.</summary>
    bool WasVideoLeft => false;

    void ShowBanner();

    void HideBanner();

    bool IsInterstitialReady(string placement);

    void ShowInterstitial(string placement);

    bool IsRewardedReady(string placement);

    void ShowRewarded(string placement);
}

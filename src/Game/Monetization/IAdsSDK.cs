namespace Torvik.Monetization;

/// <summary>Whoever shows advertisements. Each request ends with one of the events.</summary>
public interface IAdsSDK
{
    event Action? InterstitialDisplayEvent;

    /// <summary>It is over, whether it was seen or failed.</summary>
    event Action? InterstitialCloseEvent;

    event Action? VideoDisplayEvent;

    /// <summary>The player has seen it to its end.</summary>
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

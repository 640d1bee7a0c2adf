namespace Torvik.Monetization;

/// <summary>Whoever shows advertisements over the whole screen.</summary>
public interface IAdsSDK
{
    event Action? InterstitialDisplayEvent;

    /// <summary>It is over, whether it was seen or failed.</summary>
    event Action? InterstitialCloseEvent;

    bool IsInterstitialReady(string placement);

    void ShowInterstitial(string placement);
}

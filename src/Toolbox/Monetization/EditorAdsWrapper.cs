using Device;

namespace Torvik.Monetization;

/// <summary>
/// Plays advertisements without any service, to try single scenes out: <c>AdsConfig.Instance.AdsSDK = new
/// EditorAdsWrapper()</c>.
/// </summary>
public sealed class EditorAdsWrapper : IAdsSDK
{
    private const float InterstitialSeconds = 5;

    public event Action? InterstitialDisplayEvent;
    public event Action? InterstitialCloseEvent;
    public event Action? VideoDisplayEvent;
    public event Action? VideoSuccessEvent;
    public event Action? VideoFailEvent;

    /// <summary>Whether there are films with a reward, and the player sees them to the end.</summary>
    public bool RewardedVideoWillSucceed { get; set; } = true;

    private static AdDisplay Display => Handset.Current.AdDisplay;

    public void ShowBanner() => Display.ShowBanner(this, Display.Creatives.FirstOrDefault(""), static () => { });

    public void HideBanner() => Display.HideBanner(this);

    public bool IsInterstitialReady(string placement) => true;

    public void ShowInterstitial(string placement) => ShowInterstitialAsync().Forget();

    public bool IsRewardedReady(string placement) => RewardedVideoWillSucceed;

    public void ShowRewarded(string placement)
    {
        VideoDisplayEvent?.Invoke();
        (RewardedVideoWillSucceed ? VideoSuccessEvent : VideoFailEvent)?.Invoke();
    }

    private async Task ShowInterstitialAsync()
    {
        InterstitialDisplayEvent?.Invoke();
        await Frames.RealSeconds(InterstitialSeconds);
        InterstitialCloseEvent?.Invoke();
    }
}

using Velmora.DevMode;

namespace Torvik.Monetization;

public static class AdsCheats
{
    [DebugWindowProperty("Show Interstitial")]
    public static void ShowInterstitial() => AdsConfig.Instance.ForceShowInterstitial("test");

    /// <summary>Copies the placements, in the form of the remote value "interstitial_placements".</summary>
    [DebugWindowProperty("Copy Placements")]
    public static void CopyPlacements() =>
        InputState.Current.Clipboard.Text = string.Join(';', AdsConfig.Instance.InterstitialPlacements);
}

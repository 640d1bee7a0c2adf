/*
 * Draws test buttons that call the static members of PimSDK and logs four of its events as they
 * come. The handlers live as long as the drawn content: they are added while it is filled and
 * removed when the factory is destroyed.
 */
using Orlith.TesterGUI;

namespace Fennick.Pimvale;

/// <summary>Shows which events and values code gets that was written for the older interface.</summary>
public sealed class PimSDKAdsTesterGUI : ITesterGUIFoldout
{
    private const string Placement = "default";

    public string Name => "Advertisements PimSDK";

    public void FillContent(ElementFactory factory)
    {
        factory.AddButton("Show Rewarded Video", static () => PimSDK.ShowRewarded(Placement));
        factory.AddButton("Show Interstitial", static () => PimSDK.ShowInterstitial(Placement));
        var row = factory.AddRow();
        // ShowBanner has an optional parameter, so it needs a lambda here; the banner then gets
        // its own default placement, not the one above.
        row.AddButton("Show Banner", static () => PimSDK.ShowBanner());
        row.AddButton("Hide Banner", PimSDK.HideBanner);
        // Asking also prepares a film if none is ready, so a first False may turn into True on a
        // later press.
        factory.AddButton("Is Rewarded ready", () => factory.LogResult($"{PimSDK.IsRewardedReady(Placement)}"));
        factory.AddButton("Is Interstitial ready", () => factory.LogResult($"{PimSDK.IsInterstitialReady(Placement)}"));

        PimSDK.StartPimSDK();
        PimSDK.VideoSuccessEvent += OnVideoSuccess;
        PimSDK.VideoCancelEvent += OnVideoCancel;
        PimSDK.VideoFailEvent += OnVideoFail;
        PimSDK.InterstitialCloseEvent += OnInterstitialClose;
        // Without this, old handlers would go on logging to a destroyed factory.
        factory.Destroyed += () =>
        {
            PimSDK.VideoSuccessEvent -= OnVideoSuccess;
            PimSDK.VideoCancelEvent -= OnVideoCancel;
            PimSDK.VideoFailEvent -= OnVideoFail;
            PimSDK.InterstitialCloseEvent -= OnInterstitialClose;
        };

        void OnVideoSuccess() => factory.LogResult(nameof(PimSDK.VideoSuccessEvent));
        void OnVideoCancel() => factory.LogResult(nameof(PimSDK.VideoCancelEvent));
        void OnVideoFail() => factory.LogResult(nameof(PimSDK.VideoFailEvent));
        void OnInterstitialClose() => factory.LogResult(nameof(PimSDK.InterstitialCloseEvent));
    }
}

using Torvik.Ui;

namespace Torvik.Content;

/// <summary>The windows that all features share, and their object.</summary>
[Content]
public static class GameWindows
{
    /// <summary>Above every screen of the scenes.</summary>
    private const int CanvasOrder = CanvasLevels.Popups;

    /// <summary>The way of a curtain in canvas units: higher than any screen.</summary>
    private const float CurtainFall = 1400;

    public static WindowConfig LoadingWindow =>
        Assets.Asset<WindowConfig>(window => window.Prefab = LoadingScreen.Build);

    public static WindowConfig ProcessingScreen =>
        Assets.Asset<WindowConfig>(window => window.Prefab = WaitingCover.Build);

    public static WindowConfig GenericPopupWindow =>
        Assets.Asset<WindowConfig>(window => window.Prefab = PopupWindows.Generic);

    public static WindowConfig NoInternetWindow =>
        Assets.Asset<WindowConfig>(window => window.Prefab = PopupWindows.NoInternet);

    public static WindowConfig InfoMessageWindow =>
        Assets.Asset<WindowConfig>(window => window.Prefab = PopupWindows.Message);

    public static WindowConfig AdTeaserWindow =>
        Assets.Asset<WindowConfig>(window => window.Prefab = PopupWindows.AdTeaser);

    public static WindowConfig RateMeWindow => Assets.Asset<WindowConfig>(window => window.Prefab = RatingWindow.Build);

    public static WindowConfig NoAdsWindow => Assets.Asset<WindowConfig>(window => window.Prefab = PopupWindows.NoAds);

    [Key(Ui.WindowsManager.AddressableKey)]
    public static GameObject Host() =>
        new("Windows")
        {
            new Canvas { Order = CanvasOrder, Reference = new(ScreenParts.NarrowScreen, 720) },
            new GenericUi(),
            new WindowsManager
            {
                GenericWindows = new WindowsManager.GenericUI
                {
                    ProcessingScreen = ProcessingScreen,
                    LoadingWindow = LoadingWindow,
                    GenericPopup = GenericPopupWindow,
                    NoInternetPopup = NoInternetWindow,
                    InfoMessage = InfoMessageWindow,
                    RateMe = RateMeWindow,
                    NoAds = NoAdsWindow,
                },
            },
        };

    /// <summary>
    /// Makes an object a window that comes down like a curtain. A picture of many layers would show them all while it
    /// fades.
    /// </summary>
    public static GameObject AsCurtain(this GameObject node)
    {
        node.Fill();
        node.Add(
            new UiAnimation
            {
                UseGameStateToShowHide = false,
                DeltaPos = new(0, CurtainFall, 0),
                ShowEase = Ease.OutCubic,
                HideEase = Ease.InCubic,
            }
        );
        return node;
    }

    /// <summary>Makes an object a window that fades.</summary>
    public static GameObject AsWindow(this GameObject node)
    {
        node.Fill();
        node.Add(new CanvasGroup());
        node.Add(new UiAnimation { UseGameStateToShowHide = false, FadeInOut = true });
        return node;
    }
}

using Torvik.Monetization;

namespace Torvik.Ui;

/// <summary>Sells a game without advertisements, and goes by itself once the player has it.</summary>
public sealed class NoAdsPopup : Window
{
    protected override void OnFrame()
    {
        if (UIAnimation.IsShowed && AdsConfig.Instance.IsNoAdsBought)
            Hide();
    }
}

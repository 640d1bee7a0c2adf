using Torvik.Content.Shop;
using Torvik.Monetization;

namespace Torvik.Content;

/// <summary>When an advertisement may come between the player and the game, once somebody shows any.</summary>
[Content]
public static class Advertisements
{
    public static AdsConfig Policy =>
        Assets.Asset<AdsConfig>(ads =>
        {
            ads.InterstitialPlacements = ["cave_loaded", "chunk_completed", "back_to_town"];
            ads.NoAdsCondition = ShopProducts.IsQuiet;
            ads.InterstitialTeaserWindow = GameWindows.AdTeaserWindow;
        });
}

using Torvik.Monetization;

namespace Torvik.Content;

/// <summary>When an advertisement may come between the player and the game, and what films are watched for.</summary>
[Content]
public static class Advertisements
{
    public static AdsConfig Policy =>
        Assets.Asset<AdsConfig>(ads =>
        {
            ads.ShowAdConditions = [Peace];
            ads.InterstitialPlacements = ["cave_loaded", "chunk_completed", "player_death", "back_to_town"];
            ads.InterstitialPacing = new InterstitialPacing(secondsBetween: 240);
            ads.InterstitialTeaserWindow = GameWindows.AdTeaserWindow;
        });

    /// <summary>All that the player carries, for twice its value.</summary>
    public static RewardedAdConfig SellBackpack =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "sell_backpack");

    private static PeaceCondition Peace => Assets.Asset<PeaceCondition>(static _ => { });
}

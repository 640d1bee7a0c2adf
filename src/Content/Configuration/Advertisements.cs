using Torvik.Analytics;
using Torvik.Conditions;
using Torvik.Content.Shop;
using Torvik.Monetization;
using Torvik.Multiplayer;

namespace Torvik.Content;

/// <summary>When an advertisement may come between the player and the game, and what films are watched for.</summary>
[Content]
public static class Advertisements
{
    public static AdsConfig Policy =>
        Assets.Asset<AdsConfig>(ads =>
        {
            ads.NoAdsCondition = ShopProducts.IsQuiet;
            ads.ShowAdConditions = [Settled, Peace];
            ads.InterruptConditions = [ShopOffers.PostGalleryIsOpen];
            ads.InterstitialPlacements =
            [
                "cave_loaded",
                "chunk_completed",
                "player_death",
                "back_to_town",
                "enter_bonus_cave",
                "heal",
            ];
            ads.RewardedVideoDisabled = FilmsAreOff;
            ads.InterstitialPacing = new InterstitialPacing(secondsBetween: 240);
            ads.InterstitialTeaserWindow = GameWindows.AdTeaserWindow;
            ads.NoAdsOffer = new NoAdsOfferController { Offer = SpecialOffers.Quiet };
        });

    /// <summary>All that the player carries, for twice its value.</summary>
    public static RewardedAdConfig SellBackpack =>
        Assets.Asset<RewardedAdConfig>(static film =>
            (film.Placement, film.CountedAs) = ("sell_backpack", AdsAnalytics.VideoAdEnum.RewardMultiplier)
        );

    /// <summary>The gift on the shelf of the day.</summary>
    public static RewardedAdConfig ShopOffer =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "shop_offer");

    /// <summary>Other wares on that shelf.</summary>
    public static RewardedAdConfig DailyOffers =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "daily_offers");

    /// <summary>The next box of the matinee.</summary>
    public static RewardedAdConfig OpenBox => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "ad_box");

    /// <summary>A cup from Nurse Nettle.</summary>
    public static RewardedAdConfig Tea => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "elixir");

    /// <summary>For the nurse's healing where she has come a long way.</summary>
    public static RewardedAdConfig Healing => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "heal");

    /// <summary>A bottle from Trundle.</summary>
    public static RewardedAdConfig LampJuice =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "power_up");

    /// <summary>What a level of the season gives, twice.</summary>
    public static RewardedAdConfig PassReward =>
        Assets.Asset<RewardedAdConfig>(static film =>
            (film.Placement, film.CountedAs) = ("pass_reward", AdsAnalytics.VideoAdEnum.RewardMultiplier)
        );

    /// <summary>The stars of a match, several times.</summary>
    public static RewardedAdConfig MatchReward =>
        Assets.Asset<RewardedAdConfig>(static film =>
            (film.Placement, film.CountedAs) = ("match_reward", AdsAnalytics.VideoAdEnum.RewardMultiplier)
        );

    /// <summary>A bottle that is not there yet.</summary>
    public static RewardedAdConfig Turbo => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "turbo");

    /// <summary>A locked chest.</summary>
    public static RewardedAdConfig Chest => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "chest");

    /// <summary>Another turn of the Refund Wheel.</summary>
    public static RewardedAdConfig Spin => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "spin");

    public static RewardedAdConfig Boost => Assets.Asset<RewardedAdConfig>(static film => film.Placement = "boost");

    /// <summary>A bridge for players who have no coins for it.</summary>
    public static RewardedAdConfig BuildBridge =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "build_bridge");

    public static RewardedAdConfig SummonElevator =>
        Assets.Asset<RewardedAdConfig>(static film => film.Placement = "summon_elevator");

    /// <summary>A level for players who can't pay it.</summary>
    public static RewardedAdConfig PickaxeLevel =>
        Assets.Asset<RewardedAdConfig>(static film => SetLevel(film, AdsAnalytics.VideoAdEnum.Upgrade1));

    /// <inheritdoc cref="PickaxeLevel"/>
    public static RewardedAdConfig WeaponLevel =>
        Assets.Asset<RewardedAdConfig>(static film => SetLevel(film, AdsAnalytics.VideoAdEnum.Upgrade2));

    /// <inheritdoc cref="PickaxeLevel"/>
    public static RewardedAdConfig BackpackLevel =>
        Assets.Asset<RewardedAdConfig>(static film => SetLevel(film, AdsAnalytics.VideoAdEnum.Upgrade3));

    /// <summary>One level a day, of any tool: films help along, but carry nobody through the game.</summary>
    private static TimedCondition NextLevel =>
        Assets.Asset<TimedCondition>(static wait => (wait.Id, wait.Seconds) = ("level_for_film", 20 * 3600));

    /// <summary>
    /// True for a publisher who must do without films: the things that films would bring then come by themselves.
    /// </summary>
    private static ConditionGroup FilmsAreOff =>
        Assets.Asset<ConditionGroup>(static group => group.Conditions = [new ToggledCondition(FilmSwitch)]);

    private static RemoteConfigCondition FilmSwitch =>
        Assets.Asset<RemoteConfigCondition>(static films => films.RemoteConfig = new("rewarded_films_disabled", false));

    private static IsTutorialCompletedCondition Settled => Assets.Asset<IsTutorialCompletedCondition>(static _ => { });

    private static PeaceCondition Peace => Assets.Asset<PeaceCondition>(static _ => { });

    private static void SetLevel(RewardedAdConfig film, AdsAnalytics.VideoAdEnum tool) =>
        (film.Placement, film.CountedAs, film.Rest) = ("upgrade", tool, NextLevel);
}

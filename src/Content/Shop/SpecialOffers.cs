using System.Runtime.CompilerServices;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Items;
using Torvik.Monetization;
using Torvik.Shop;
using Torvik.Shop.Purchases;

namespace Torvik.Content.Shop;

/// <summary>Offers that lie in the shop for some days, and gifts that come every day.</summary>
[Content]
public static class SpecialOffers
{
    private const int Hour = 60 * 60;
    private const int Day = 24 * Hour;
    private const string Bundles = "special_offer";

    public static SpecialOfferIAP Crate =>
        Offer("special_offer", Bundles, ShopProducts.MovingInCrate, CrateIsGone, Hour / 3, 7 * Day);

    /// <summary>The offer for players who don't get the other one.</summary>
    public static SpecialOfferIAP Basket =>
        Offer(
            "picnic_offer",
            Bundles,
            ShopProducts.PicnicBasket,
            BasketIsGone,
            Hour / 3,
            7 * Day,
            // There are eggs and tickets in it.
            ShopOffers.DrainsAreOpen
        );

    public static SpecialOfferIAP Quiet =>
        Offer("no_ads_offer", "no_ads_offer", ShopProducts.PeaceAndQuiet, QuietIsGone, 4 * Day, 14 * Day, IsLoud);

    public static RemoteTimedCondition CrateIsGone => Gone("special_offer_end");
    public static RemoteTimedCondition BasketIsGone => Gone("picnic_offer_end");
    public static RemoteTimedCondition QuietIsGone => Gone("no_ads_offer_end");

    /// <summary>
    /// Met while the player has advertisements: one who has bought peace together with a hat has no use for it alone.
    /// </summary>
    public static InvertedGenericCondition IsLoud =>
        Assets.Asset<InvertedGenericCondition>(static condition => condition.ParentCondition = ShopProducts.IsQuiet);

    public static Offer CrateContents =>
        Assets.Asset<Offer>(offer =>
        {
            (offer.Id, offer.Title) = ("moving_in_crate", "moving_in_crate");
            offer.Payment = new OfferIAPPayment(ShopProducts.MovingInCrate);
            offer.Giver = new RewardGiver.Chest("jam_crate");
            offer.Items =
            [
                new CurrencyItem(Currencies.Gems, 200),
                DailyWares.FoundCards(12),
                new CurrencyItem(Currencies.Tea, 5),
                new GameItem(HelmetItems.CanaryHat),
            ];
        });

    public static Offer BasketContents =>
        Assets.Asset<Offer>(offer =>
        {
            (offer.Id, offer.Title) = ("picnic_basket", "picnic_basket");
            offer.Payment = new OfferIAPPayment(ShopProducts.PicnicBasket);
            offer.Giver = new RewardGiver.Villager("wilma", "wilma_gives");
            offer.Items =
            [
                new CurrencyItem(Currencies.Gems, 100),
                new CurrencyItem(Currencies.Tea, 10),
                new CurrencyItem(Currencies.NestEggs, 3),
                new CurrencyItem(Currencies.Tickets, 3),
            ];
        });

    /// <summary>The gift for the friends of the hens.</summary>
    public static Offer HenGift =>
        Assets.Asset<Offer>(offer =>
        {
            (offer.Id, offer.Title) = ("hen_gift", "hen_friends");
            offer.Giver = new RewardGiver.Villager("wilma", "wilma_gives");
            offer.Items = [new CurrencyItem(Currencies.Gems, 10)];
        });

    /// <summary>
    /// The time until the hens give again. It is shorter than a day: the gift was paid for, and nobody comes at the
    /// same minute every evening.
    /// </summary>
    public static TimedCondition HensHaveGiven =>
        Assets.Asset<TimedCondition>(wait => (wait.Id, wait.Seconds) = ("hen_gift", 20 * Hour));

    private static SpecialOfferIAP Offer(
        string id,
        string family,
        NonConsumableProduct product,
        RemoteTimedCondition end,
        int firstWait,
        int laterWait,
        Condition? condition = null,
        [CallerMemberName] string name = ""
    ) =>
        Assets.Asset<SpecialOfferIAP>(
            offer =>
            {
                (offer.Id, offer.Family, offer.Product, offer.TimeToOfferEnd) = (id, family, product, end);
                offer.Description = new StringRemoteValue($"{id}_text");
                offer.SecondsToNext = new IntArrayCurveRemoteValues($"{family}_waits", firstWait, laterWait);
                offer.ValidationConditions = condition is null ? [] : [condition];
            },
            name
        );

    private static RemoteTimedCondition Gone(string id, [CallerMemberName] string name = "") =>
        Assets.Asset<RemoteTimedCondition>(
            condition => (condition.Id, condition.Seconds) = (id, new IntRemoteValue($"{id}_seconds", 3 * Day)),
            name
        );
}

/*
 * Defines the shop's offers for money and for gems, the conditions under which they can be bought,
 * and the shelves on which the shop lays them. The public properties give only what differs, and
 * the private methods Gems, Coins and Lunch fill in the rest. Most assets take their name from the
 * calling property through CallerMemberName, so these names are part of the data. NeededFor is the
 * rule that other offers, such as those of the Matinee, use to hold back items of no use yet.
 */
using System.Runtime.CompilerServices;
using Torvik.Caves;
using Torvik.Conditions;
using Torvik.Content.Economy;
using Torvik.Content.Floors;
using Torvik.Content.Items;
using Torvik.HardMode;
using Torvik.Shop;
using Torvik.Shop.Purchases;
using Torvik.Turbo;

namespace Torvik.Content.Shop;

/// <summary>The wares on Barnaby's other counter. All of them can be had without it too.</summary>
[Content]
public static class ShopOffers
{
    public static Offer GemPinch => Gems(ShopProducts.GemPinch, 80);
    public static Offer GemPurse => Gems(ShopProducts.GemPurse, 200);
    public static Offer GemHatful => Gems(ShopProducts.GemHatful, 450);
    public static Offer GemBathtub => Gems(ShopProducts.GemBathtub, 1000);
    public static Offer GemVault => Gems(ShopProducts.GemVault, 2200);

    /// <summary>A hat, which brings nothing else.</summary>
    public static Offer Hat =>
        Assets.Asset<Offer>(offer =>
        {
            offer.Id = "peace_and_hat";
            offer.Title = "peace_and_hat";
            offer.Payment = new OfferIAPPayment(ShopProducts.PeaceAndHat);
            offer.Giver = new RewardGiver.Villager("wilma", "wilma_gives");
            offer.Items = [new GameItem(HelmetItems.CanaryHat)];
        });

    /// <summary>The premium side of the seasons, and a few steps up the stairs.</summary>
    public static Offer PremiumLease =>
        Assets.Asset<Offer>(offer =>
        {
            (offer.Id, offer.Title) = ("premium_lease", "premium_lease");
            // The lease itself is not among the items: ShopProducts.HasLease looks at the product
            // that is paid for here. The items are only what comes on top.
            offer.Payment = new OfferIAPPayment(ShopProducts.PremiumLease);
            offer.Giver = new RewardGiver.Villager("pomfrey", "premium_thanks");
            offer.Items = [new EarnedLevels(LevelNodes.Season, 2), new CurrencyItem(Currencies.Gems, 100)];
        });

    // Each amount is worth a trip on the floor with which it appears. A bigger one, shown earlier, would take the game
    // away.
    public static Offer CoinsOfPostGallery => Coins(600, PostGalleryIsOpen);
    public static Offer CoinsOfDrains => Coins(2000, DrainsAreOpen);
    public static Offer CoinsOfBoilerFloor => Coins(5500, BoilerFloorIsOpen);
    public static Offer CoinsOfCountingHouse => Coins(14000, CountingHouseIsOpen);
    public static Offer CoinsOfCistern => Coins(32000, CisternIsOpen);
    /// <summary>
    /// The last sack waits for the hard mode's condition and not for a floor, unlike the five
    /// before it.
    /// </summary>
    public static Offer CoinsOfDoubledRent => Coins(80000, RentHasDoubled);

    public static IReadOnlyList<Offer> AllCoins =>
        [
            CoinsOfPostGallery,
            CoinsOfDrains,
            CoinsOfBoilerFloor,
            CoinsOfCountingHouse,
            CoinsOfCistern,
            CoinsOfDoubledRent,
        ];

    /// <summary>A lunch for each floor beyond the first, sold once, and for less than its things cost apart.</summary>
    public static IReadOnlyList<Offer> Lunches =>
        [
            Lunch(CaveList.PostGallery, "parcel", 600),
            Lunch(CaveList.RepossessionYard, "jam_crate", 1200),
            Lunch(CaveList.Drains, "picnic_basket", 2000),
            Lunch(CaveList.Records, "thank_you_box", 3500),
            Lunch(CaveList.BoilerFloor, "parcel", 5500),
            Lunch(CaveList.ColdFloor, "jam_crate", 9000),
            Lunch(CaveList.CountingHouse, "strongbox", 14000),
            Lunch(CaveList.OldCrown, "picnic_basket", 21000),
            Lunch(CaveList.Cistern, "thank_you_box", 32000),
            Lunch(CaveList.Penthouse, "strongbox", 50000),
        ];

    /// <summary>
    /// Only what is listed here lies on these shelves. Lunches, Hat and PremiumLease are not among
    /// them. ForEver holds products, while Gems and Coins hold offers.
    /// </summary>
    public static ShopShelves Shelves =>
        Assets.Asset<ShopShelves>(shelves =>
        {
            shelves.Today = DailyWares.Today;
            shelves.Tray = TrundlesTray.Tray;
            shelves.Gems = [GemPinch, GemPurse, GemHatful, GemBathtub, GemVault];
            shelves.Coins = AllCoins;
            shelves.Boosts = Boosts.All;
            shelves.ForEver = [ShopProducts.PeaceAndQuiet, ShopProducts.PeaceAndHat, ShopProducts.HenFriends];
            shelves.Quiet = ShopProducts.IsQuiet;
        });

    /// <summary>
    /// The condition has nothing to set, so its initializer is empty. NeededFor gives it to offers
    /// of turbo energy.
    /// </summary>
    public static TurboModeUnlockedCondition FrenzyIsKnown => Assets.Asset<TurboModeUnlockedCondition>(static _ => { });

    public static CaveCompletedCondition PostGalleryIsOpen => Open(CaveList.PostGallery);
    /// <summary>
    /// Used twice: for the sack of 2000 coins, and in NeededFor for tickets and nest eggs. Another
    /// floor here would move all of these.
    /// </summary>
    public static CaveCompletedCondition DrainsAreOpen => Open(CaveList.Drains);
    public static CaveCompletedCondition BoilerFloorIsOpen => Open(CaveList.BoilerFloor);
    public static CaveCompletedCondition CountingHouseIsOpen => Open(CaveList.CountingHouse);
    public static CaveCompletedCondition CisternIsOpen => Open(CaveList.Cistern);
    public static HardmodePlayedTimelineCondition RentHasDoubled =>
        Assets.Asset<HardmodePlayedTimelineCondition>(static _ => { });

    /// <summary>
    /// The condition under which an item is of use: nobody pays for things that he couldn't use yet. The Night Shift
    /// opens with the fourth floor, where the first Vault is.
    /// </summary>
    internal static Condition? NeededFor(OfferItem item) =>
        item is not CurrencyItem { Node: var currency } ? null
        : currency == Currencies.TurboEnergy ? FrenzyIsKnown
        : currency == Currencies.Tickets || currency == Currencies.NestEggs ? DrainsAreOpen
        : null;

    /// <summary>
    /// Id, title and icon are the product's own, so a gem offer cannot differ from its product. The
    /// name is left to the compiler, which puts in the calling property, such as GemPinch.
    /// </summary>
    private static Offer Gems(ProductNode product, int amount, [CallerMemberName] string name = "") =>
        Assets.Asset<Offer>(
            offer =>
            {
                (offer.Id, offer.Title, offer.Icon) = (product.Id, product.Title, product.Icon);
                offer.Payment = new OfferIAPPayment(product);
                // 80, 200 and 450 gems come in a parcel, 1000 and 2200 in a strongbox.
                offer.Giver = new RewardGiver.Chest(amount < 1000 ? "parcel" : "strongbox");
                offer.FirstTimePurchaseBonus = true;
                offer.Items = [new CurrencyItem(Currencies.Gems, amount)];
            },
            name
        );

    /// <summary>
    /// Price and limit are the same for every sack, 15 gems and two purchases, so only the amount
    /// makes later ones better: 600 coins are 40 for a gem, 80000 are about 5333.
    /// </summary>
    private static Offer Coins(int amount, Condition condition, [CallerMemberName] string name = "") =>
        Assets.Asset<Offer>(
            offer =>
            {
                (offer.Id, offer.Title, offer.Icon) = ($"coins_{amount}", "coin_sack", "coin_sack");
                offer.Payment = new OfferPaymentIngameCurrency(Currencies.Gems);
                offer.Price = 15;
                offer.Giver = null;
                offer.Limit = 2;
                offer.CanBuyCondition = condition;
                offer.Items = [new CurrencyItem(Currencies.Coins, amount)];
            },
            name
        );

    /// <summary>
    /// The asset gets an explicit name because one property makes all the lunches: the compiler
    /// would name each of them Lunches. On floors that also have a sack, the coins are the same, so
    /// for the Drains 35 gems bring 2000 coins with tea and cards, where 15 bring the coins alone.
    /// </summary>
    private static Offer Lunch(CaveLoadSettings cave, string icon, int coins) =>
        Assets.Asset<Offer>(
            offer =>
            {
                (offer.Id, offer.Title, offer.Icon) = ($"lunch_{cave.Id}", $"place_{cave.Id}", icon);
                offer.Payment = new OfferPaymentIngameCurrency(Currencies.Gems);
                (offer.Price, offer.Limit) = (35, 1);
                offer.Giver = new RewardGiver.Villager("wilma", "wilma_gives");
                // The name is given here for the same reason: left out, it would be Lunch for
                // every cave. Floors with a condition property above thus have a second condition
                // asset under another name, and both ask for the same cave.
                offer.CanBuyCondition = Open(cave, $"{cave.Id}_is_open");
                offer.Items =
                [
                    new CurrencyItem(Currencies.Coins, coins),
                    new CurrencyItem(Currencies.Tea, 5),
                    DailyWares.FoundCards(6),
                ];
            },
            $"lunch_{cave.Id}"
        );

    /// <summary>
    /// Callers that are properties leave the name out and lend their own. A method that calls this
    /// for several caves must pass a different name for each.
    /// </summary>
    private static CaveCompletedCondition Open(CaveLoadSettings cave, [CallerMemberName] string name = "") =>
        Assets.Asset<CaveCompletedCondition>(condition => condition.CaveLoadSettings = cave, name);
}

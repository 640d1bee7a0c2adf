/*
 * Builds the four price tables by which items rise in level, one table per rarity, and the holder
 * that lists them from common to legendary. Each table joins its own ten coin prices to the card
 * counts in Cards, which the rarities share, so a change there moves them all at once. Beside the
 * rows stand the yields and prices for enchanting and fusing, which carry a key along with the
 * number given here. WeaponItems and WorkClothes pass these tables on when they fill an item.
 */
using Torvik.Content.Economy;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>
/// What the ten levels of an item cost by its rarity. Tuned together with what trips into the caves earn.
/// </summary>
[Content]
public static class Tiers
{
    /// <summary>Cards from one level to the next; the first makes the item the player's own.</summary>
    private static readonly int[] Cards = [1, 1, 2, 2, 3, 4, 5, 6, 8, 10];

    /// <summary>
    /// The order runs from the lowest rarity to the highest; a new rarity has to be entered here as
    /// well as given a property.
    /// </summary>
    public static InventoryTiersHolder All =>
        Assets.Asset<InventoryTiersHolder>(holder => holder.Tiers = [Common, Rare, Epic, Legendary]);

    /// <summary>
    /// The first price is 0, so the card that makes the item the player's own costs no coins.
    /// Reaching the last level takes 42 cards and 1370 coins in sum.
    /// </summary>
    public static InventoryItemCostTable Common =>
        Assets.Asset<InventoryItemCostTable>(tier =>
        {
            tier.Rarity = Rarity.Common;
            tier.ThemeColor = Color.Hex(0xA89AA0);
            tier.PriceCurrency = Currencies.Coins;
            tier.List = Rows(0, 20, 30, 50, 80, 110, 150, 210, 300, 420);
            tier.EnchantValue = Dust("common_card_dust", 1);
            tier.EnchantPrice = new("common_enchant_price", 50);
            tier.FuseValue = Dust("common_card_merge_value", 10);
            tier.FusePrice = new("common_merge_price", 50);
        });

    public static InventoryItemCostTable Rare =>
        Assets.Asset<InventoryItemCostTable>(tier =>
        {
            tier.Rarity = Rarity.Rare;
            tier.ThemeColor = Color.Hex(0x4FA8FF);
            tier.PriceCurrency = Currencies.Coins;
            tier.List = Rows(0, 60, 100, 150, 230, 330, 470, 680, 950, 1350);
            tier.EnchantValue = Dust("rare_card_dust", 3);
            tier.EnchantPrice = new("rare_enchant_price", 200);
            tier.FuseValue = Dust("rare_card_merge_value", 40);
            tier.FusePrice = new("rare_merge_price", 200);
        });

    /// <summary>
    /// A card's fuse value grows fourfold with each rarity: 10, 40, 160, 640. Four rare cards thus
    /// weigh as much as one epic card.
    /// </summary>
    public static InventoryItemCostTable Epic =>
        Assets.Asset<InventoryItemCostTable>(tier =>
        {
            tier.Rarity = Rarity.Epic;
            tier.ThemeColor = Color.Hex(0xA45CFF);
            tier.PriceCurrency = Currencies.Coins;
            tier.List = Rows(0, 400, 600, 900, 1300, 1900, 2700, 3800, 5300, 7500);
            tier.EnchantValue = Dust("epic_card_dust", 8);
            tier.EnchantPrice = new("epic_enchant_price", 2000);
            tier.FuseValue = Dust("epic_card_merge_value", 160);
            tier.FusePrice = new("epic_merge_price", 2000);
        });

    public static InventoryItemCostTable Legendary =>
        Assets.Asset<InventoryItemCostTable>(tier =>
        {
            tier.Rarity = Rarity.Legendary;
            tier.ThemeColor = Color.Hex(0xFFB02E);
            tier.PriceCurrency = Currencies.Coins;
            tier.List = Rows(0, 2000, 3000, 4500, 6500, 9000, 13000, 18000, 25000, 34000);
            tier.EnchantValue = Dust("legendary_card_dust", 20);
            tier.EnchantPrice = new("legendary_enchant_price", 15000);
            tier.FuseValue = Dust("legendary_card_merge_value", 640);
            tier.FusePrice = new("legendary_merge_price", 15000);
        });

    /// <summary>What one card is worth.</summary>
    private static IntRemoteValue Dust(string key, int value) => new(key, value) { Least = 1, Most = 10_000 };

    /// <summary>
    /// Pairs prices with Cards by position: in the common tier index 2 joins 2 cards to 30 coins.
    /// An eleventh price would run past the end of Cards and throw, while a shorter list would
    /// quietly give a table with fewer levels.
    /// </summary>
    private static InventoryItemCostTable.Cost[] Rows(params int[] prices) =>
        [.. prices.Select(static (price, index) => new InventoryItemCostTable.Cost(Cards[index], price))];
}

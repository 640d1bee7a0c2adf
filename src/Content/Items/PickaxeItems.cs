/*
 * Defines four pickaxes as assets, one for each tier, with a speed of attack and a whole damage.
 * The properties call the private Fill, which makes weapon upgrades and leaves the ten levels to
 * Gear. Ranges of speed overlap a little between tiers: the common one ends at 1.09 and the rare
 * one starts at 1.08.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Pickaxes: they make swings faster. Their force against rocks is the smith's work.</summary>
[Content]
public static class PickaxeItems
{
    /// <summary>
    /// The only pickaxe that is owned from the start, and the default of the pickaxe slot. Its
    /// speed grows by .01 a level, and its damage is 0 for five levels and 1 from the sixth.
    /// </summary>
    public static InventoryItem HandMeDown =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "hand_me_down", Tiers.Common, HandMeDownModel, speed: (1, 1.09f), damage: (0, 1), isOwned: true)
        );

    public static InventoryItem BorrowedForever =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "borrowed_forever", Tiers.Rare, BorrowedForeverModel, speed: (1.08f, 1.2f), damage: (1, 2))
        );

    public static InventoryItem TheLoudOne =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "loud_one", Tiers.Epic, TheLoudOneModel, speed: (1.18f, 1.34f), damage: (3, 6))
        );

    public static InventoryItem Foreclosure =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "foreclosure", Tiers.Legendary, ForeclosureModel, speed: (1.32f, 1.6f), damage: (8, 20))
        );

    public static GameObject HandMeDownModel() => Gear.Wear(Pickaxes.HandMeDown, new InventoryWeaponPrefab());

    public static GameObject BorrowedForeverModel() => Gear.Wear(Pickaxes.BorrowedForever, new InventoryWeaponPrefab());

    public static GameObject TheLoudOneModel() => Gear.Wear(Pickaxes.TheLoudOne, new InventoryWeaponPrefab());

    public static GameObject ForeclosureModel() => Gear.Wear(Pickaxes.Foreclosure, new InventoryWeaponPrefab());

    /// <summary>
    /// Owning a pickaxe from the start means one starting card; the others begin with none. Speed
    /// keeps three decimals, because rounded to whole numbers the range from 1 to 1.09 would be
    /// flat.
    /// </summary>
    private static void Fill(
        InventoryItem item,
        string id,
        InventoryItemCostTable tier,
        Template model,
        (float, float) speed,
        (float, float) damage,
        bool isOwned = false
    ) =>
        item.Fill(
            id,
            tier,
            ItemTypes.Pickaxe,
            model,
            new InventoryItemUpgradesWeapon { StartingCardsCount = isOwned ? 1 : 0 },
            part => new InventoryWeaponStats { AttackSpeed = speed.At(part), AttackDamage = damage.WholeAt(part) }
        );
}

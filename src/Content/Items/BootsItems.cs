/*
 * Defines four pairs of boots as assets, one for each tier, which give health and speed of
 * movement. The properties call the private Fill, which turns both ranges into the ten rows that
 * Gear builds. Health ranges don't overlap between tiers, while each range of speed starts where
 * the one below ends.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Boots: they get there first.</summary>
[Content]
public static class BootsItems
{
    /// <summary>
    /// Rounding can give two levels the same health: the fifth and the sixth both have 10, from
    /// 9.56 and 10.44. Speed still rises there, from .144 to .156.
    /// </summary>
    public static InventoryItem OddSocks =>
        Assets.Asset<InventoryItem>(item => Fill(item, "odd_socks", Tiers.Common, OddSocksModel, (6, 14), (.1f, .2f)));

    public static InventoryItem PuddleBoots =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "puddle_boots", Tiers.Rare, PuddleBootsModel, (15, 28), (.2f, .4f))
        );

    public static InventoryItem SpringHeels =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "spring_heels", Tiers.Epic, SpringHeelsModel, (30, 52), (.4f, .6f))
        );

    public static InventoryItem LandladysSlippers =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "landladys_slippers", Tiers.Legendary, LandladysSlippersModel, (55, 90), (.6f, 1))
        );

    public static GameObject OddSocksModel() => Gear.Wear(Footwear.OddSocks, new InventoryArmorPrefab());

    public static GameObject PuddleBootsModel() => Gear.Wear(Footwear.PuddleBoots, new InventoryArmorPrefab());

    public static GameObject SpringHeelsModel() => Gear.Wear(Footwear.SpringHeels, new InventoryArmorPrefab());

    public static GameObject LandladysSlippersModel() =>
        Gear.Wear(Footwear.LandladysSlippers, new InventoryArmorPrefab());

    /// <summary>
    /// Boots use the upgrades and stats of armour but set MoveSpeed and leave HitReduction alone,
    /// which is why they don't go through FillArmour. Health is rounded to whole numbers, speed to
    /// three decimals, since whole steps would swallow it.
    /// </summary>
    private static void Fill(
        InventoryItem item,
        string id,
        InventoryItemCostTable tier,
        Template model,
        (float, float) health,
        (float, float) speed
    ) =>
        item.Fill(
            id,
            tier,
            ItemTypes.Boots,
            model,
            new InventoryItemUpgradesArmor(),
            part => new InventoryArmorStats { Health = health.WholeAt(part), MoveSpeed = speed.At(part) }
        );
}

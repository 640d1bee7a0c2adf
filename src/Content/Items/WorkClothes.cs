/*
 * Defines four plain pieces of clothing as items, and the models that go with them. Each item
 * passes its id, the common price table, its type and its model method to Fill, much as the
 * weapons do. The stats are left as their classes create them, and the lambdas ignore the level,
 * so a higher one brings no gain.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>
/// The clothes that the digger wears while there is nothing better. They give nothing, and nobody finds them.
/// </summary>
[Content]
public static class WorkClothes
{
    public static InventoryItem WorkHelmet =>
        Assets.Asset<InventoryItem>(item =>
            item.Fill(
                "work_helmet",
                Tiers.Common,
                ItemTypes.Helmet,
                WorkHelmetModel,
                new InventoryItemUpgradesArmor(),
                static _ => new InventoryArmorStats()
            )
        );

    public static InventoryItem WorkWaistcoat =>
        Assets.Asset<InventoryItem>(item =>
            item.Fill(
                "work_waistcoat",
                Tiers.Common,
                ItemTypes.Armour,
                WorkWaistcoatModel,
                new InventoryItemUpgradesArmor(),
                static _ => new InventoryArmorStats()
            )
        );

    /// <summary>
    /// The type, the upgrades, the stats and the prefab in the model belong together; change one
    /// and the others have to follow.
    /// </summary>
    public static InventoryItem WorkBoots =>
        Assets.Asset<InventoryItem>(item =>
            item.Fill(
                "work_boots",
                Tiers.Common,
                ItemTypes.Boots,
                WorkBootsModel,
                new InventoryItemUpgradesArmor(),
                static _ => new InventoryArmorStats()
            )
        );

    /// <summary>
    /// The odd one out: a backpack has upgrades, stats and a prefab of its own kind, where the
    /// other three use those for armour.
    /// </summary>
    public static InventoryItem WorkBackpack =>
        Assets.Asset<InventoryItem>(item =>
            item.Fill(
                "work_backpack",
                Tiers.Common,
                ItemTypes.Backpack,
                WorkBackpackModel,
                new InventoryItemUpgradesBackpack(),
                static _ => new InventoryBackpackStats()
            )
        );

    /// <summary>
    /// Passed above as a method, so the model is built when the template is used and not when the
    /// item is filled.
    /// </summary>
    public static GameObject WorkHelmetModel() => Gear.Wear(Digger.Helmet, new InventoryArmorPrefab());

    public static GameObject WorkWaistcoatModel() => Gear.Wear(Digger.Waistcoat, new InventoryArmorPrefab());

    public static GameObject WorkBootsModel() => Gear.Wear(Digger.Boots, new InventoryArmorPrefab());

    public static GameObject WorkBackpackModel() => Gear.Wear(Digger.Backpack, new InventoryBackpackPrefab());
}

/*
 * Defines four pieces of body armour as assets, one each for the common, rare, epic and legendary
 * tiers. Each property hands an id, a model method and two ranges to FillArmour in Gear, which
 * spreads them over ten levels as whole health and hit reduction. The ranges of health don't
 * overlap, so the first level of a tier beats the last level of the tier below.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Armour, which holds off most of a hit.</summary>
[Content]
public static class ArmourItems
{
    /// <summary>
    /// Health climbs by 20/9 a level before rounding: 15, 17, 19, 22 and so on to 35. Hit reduction
    /// stays 0 for five levels and becomes 1 at the sixth, where 5/9 rounds up.
    /// </summary>
    public static InventoryItem PotatoSack =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Armour, "potato_sack", Tiers.Common, PotatoSackModel, (15, 35), (0, 1))
        );

    public static InventoryItem QuiltedWaistcoat =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Armour, "quilted_waistcoat", Tiers.Rare, QuiltedWaistcoatModel, (38, 70), (1, 2))
        );

    public static InventoryItem BoilerPlate =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Armour, "boiler_plate", Tiers.Epic, BoilerPlateModel, (75, 130), (2, 4))
        );

    public static InventoryItem CoatOfManyReceipts =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(
                ItemTypes.Armour,
                "coat_of_many_receipts",
                Tiers.Legendary,
                CoatOfManyReceiptsModel,
                (135, 230),
                (4, 8)
            )
        );

    public static GameObject PotatoSackModel() => Gear.Wear(Armours.PotatoSack, new InventoryArmorPrefab());

    public static GameObject QuiltedWaistcoatModel() => Gear.Wear(Armours.QuiltedWaistcoat, new InventoryArmorPrefab());

    public static GameObject BoilerPlateModel() => Gear.Wear(Armours.BoilerPlate, new InventoryArmorPrefab());

    public static GameObject CoatOfManyReceiptsModel() =>
        Gear.Wear(Armours.CoatOfManyReceipts, new InventoryArmorPrefab());
}

/*
 * Defines four helmets as assets, one for each tier, through FillArmour in Gear. They share the
 * stats of body armour, but with lower numbers in the same tier.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Helmets: they keep the head on.</summary>
[Content]
public static class HelmetItems
{
    /// <summary>
    /// With a range from 0 to 0 it takes nothing off a hit at any level. Health skips 15: the fifth
    /// level has 14 and the sixth has 15.56, which rounds to 16.
    /// </summary>
    public static InventoryItem PuddingBowl =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Helmet, "pudding_bowl", Tiers.Common, PuddingBowlModel, (10, 20), (0, 0))
        );

    public static InventoryItem CanaryHat =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Helmet, "canary_hat", Tiers.Rare, CanaryHatModel, (22, 40), (0, 1))
        );

    public static InventoryItem Lighthouse =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Helmet, "lighthouse", Tiers.Epic, LighthouseModel, (42, 75), (1, 2))
        );

    /// <summary>
    /// Hit reduction is 2 for three levels, 3 for the next four and 4 for the last three.
    /// </summary>
    public static InventoryItem SundayCrown =>
        Assets.Asset<InventoryItem>(item =>
            item.FillArmour(ItemTypes.Helmet, "sunday_crown", Tiers.Legendary, SundayCrownModel, (80, 130), (2, 4))
        );

    public static GameObject PuddingBowlModel() => Gear.Wear(Helmets.PuddingBowl, new InventoryArmorPrefab());

    public static GameObject CanaryHatModel() => Gear.Wear(Helmets.CanaryHat, new InventoryArmorPrefab());

    public static GameObject LighthouseModel() => Gear.Wear(Helmets.Lighthouse, new InventoryArmorPrefab());

    public static GameObject SundayCrownModel() => Gear.Wear(Helmets.SundayCrown, new InventoryArmorPrefab());
}

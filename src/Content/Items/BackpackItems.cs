/*
 * Defines four backpacks as assets, one for each tier, whose single stat is a whole capacity. Each
 * property goes through the private Fill, which adds the type and the backpack upgrades and leaves
 * the ten rows to Gear. The ranges of room don't overlap, so a better tier holds more from its
 * first level on.
 */
using Torvik.Content.Models;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>Backpacks: more ore on the way home.</summary>
[Content]
public static class BackpackItems
{
    /// <summary>
    /// Before rounding, each level adds 15/9, so the steps are uneven: 10, 12, 13, 15 and so on to
    /// 25.
    /// </summary>
    public static InventoryItem BreadBag =>
        Assets.Asset<InventoryItem>(item => Fill(item, "bread_bag", Tiers.Common, BreadBagModel, room: (10, 25)));

    public static InventoryItem LaundryBasket =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "laundry_basket", Tiers.Rare, LaundryBasketModel, room: (30, 60))
        );

    public static InventoryItem WheeledTrunk =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "wheeled_trunk", Tiers.Epic, WheeledTrunkModel, room: (65, 110))
        );

    public static InventoryItem BottomlessPocket =>
        Assets.Asset<InventoryItem>(item =>
            Fill(item, "bottomless_pocket", Tiers.Legendary, BottomlessPocketModel, room: (115, 200))
        );

    public static GameObject BreadBagModel() => Gear.Wear(Backpacks.BreadBag, new InventoryBackpackPrefab());

    public static GameObject LaundryBasketModel() => Gear.Wear(Backpacks.LaundryBasket, new InventoryBackpackPrefab());

    public static GameObject WheeledTrunkModel() => Gear.Wear(Backpacks.WheeledTrunk, new InventoryBackpackPrefab());

    public static GameObject BottomlessPocketModel() =>
        Gear.Wear(Backpacks.BottomlessPocket, new InventoryBackpackPrefab());

    /// <summary>
    /// The model is passed as a method and not as a built object, so filling the asset builds no
    /// body part. The row function gets 0 for the first level and 1 for the last, which makes both
    /// ends of the range exact.
    /// </summary>
    private static void Fill(
        InventoryItem item,
        string id,
        InventoryItemCostTable tier,
        Template model,
        (float, float) room
    ) =>
        item.Fill(
            id,
            tier,
            ItemTypes.Backpack,
            model,
            new InventoryItemUpgradesBackpack(),
            part => new InventoryBackpackStats { Capacity = room.WholeAt(part) }
        );
}

/*
 * Defines the six kinds of gear, each with an id and the currency of its dust. Items carry one as
 * their type, GearSlots gives the same one to the slot, and EquipmentScreen lists them for its
 * view.
 */
using Torvik.Content.Economy;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>The kinds of gear. Each has its own slot on the body and its own dust.</summary>
[Content]
public static class ItemTypes
{
    /// <summary>
    /// The id is the same word as that of the slot in GearSlots, but it is written out in both
    /// places, so changing one doesn't change the other.
    /// </summary>
    public static InventoryItemType Pickaxe =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("pickaxe", Currencies.PickaxeDust));

    public static InventoryItemType Weapon =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("weapon", Currencies.WeaponDust));

    public static InventoryItemType Helmet =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("helmet", Currencies.HelmetDust));

    public static InventoryItemType Armour =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("armour", Currencies.ArmourDust));

    public static InventoryItemType Boots =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("boots", Currencies.BootsDust));

    public static InventoryItemType Backpack =>
        Assets.Asset<InventoryItemType>(type => (type.Id, type.Dust) = ("backpack", Currencies.BackpackDust));
}

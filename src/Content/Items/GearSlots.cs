/*
 * Names the six places for gear and builds the slots that fill them. AddTo creates a slot for each
 * place with its type and default item, hangs each on the body, and hands the same slot objects to
 * the controller it returns. The controller is not attached here: the caller has to add it. A new
 * kind of gear needs an identifier, a slot, a place in the array and a field in the controller.
 */
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>The places on a body where gear goes.</summary>
[Content]
public static class GearSlots
{
    /// <summary>
    /// The Id is the part that ends up in analytics, as equipped_pickaxe, while the Name becomes
    /// the name of the slot's object.
    /// </summary>
    [Key("Pickaxe Slot")]
    public static InventoryItemSlotIdentifier Pickaxe =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "pickaxe");

    [Key("Weapon Slot")]
    public static InventoryItemSlotIdentifier Weapon =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "weapon");

    [Key("Helmet Slot")]
    public static InventoryItemSlotIdentifier Helmet =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "helmet");

    [Key("Armour Slot")]
    public static InventoryItemSlotIdentifier Armour =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "armour");

    [Key("Boots Slot")]
    public static InventoryItemSlotIdentifier Boots =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "boots");

    [Key("Backpack Slot")]
    public static InventoryItemSlotIdentifier Backpack =>
        Assets.Asset<InventoryItemSlotIdentifier>(slot => slot.Id = "backpack");

    /// <summary>Puts all slots on a body, each on an object of its own below the animator.</summary>
    /// <param name="body">The object of the animator.</param>
    /// <param name="backpack">The backpack that gets the room of the bag that is worn.</param>
    /// <returns>The controller, which belongs on the character's own object.</returns>
    public static InventoryController AddTo(GameObject body, Backpack backpack)
    {
        // A pickaxe uses the slot class for weapons, in keeping with its weapon stats and weapon
        // prefab. Only Type and Identifier tell this slot from the next one.
        var pickaxeSlot = new InventoryWeaponSlot
        {
            Identifier = Pickaxe,
            Type = ItemTypes.Pickaxe,
            DefaultItem = PickaxeItems.HandMeDown,
        };
        var weaponSlot = new InventoryWeaponSlot
        {
            Identifier = Weapon,
            Type = ItemTypes.Weapon,
            DefaultItem = WeaponItems.TinShovel,
        };
        // The defaults for helmet, armour, boots and backpack are work clothes, which are not in
        // ItemCatalogue. The default pickaxe and weapon are listed there.
        var helmetSlot = new InventoryArmorSlot
        {
            Identifier = Helmet,
            Type = ItemTypes.Helmet,
            DefaultItem = WorkClothes.WorkHelmet,
        };
        var armourSlot = new InventoryArmorSlot
        {
            Identifier = Armour,
            Type = ItemTypes.Armour,
            DefaultItem = WorkClothes.WorkWaistcoat,
        };
        var bootsSlot = new InventoryArmorSlot
        {
            Identifier = Boots,
            Type = ItemTypes.Boots,
            DefaultItem = WorkClothes.WorkBoots,
        };
        // Of the six slots, only this one reaches outside itself: it holds the backpack that the
        // caller passes in.
        var backpackSlot = new InventoryBackpackSlot
        {
            Identifier = Backpack,
            Type = ItemTypes.Backpack,
            DefaultItem = WorkClothes.WorkBackpack,
            Backpack = backpack,
        };
        // The array has the base type, so that weapon, armour and backpack slots can go through
        // one loop. A slot left out here would still be known to the controller but would lie on
        // no object.
        InventoryItemSlot[] slots = [pickaxeSlot, weaponSlot, helmetSlot, armourSlot, bootsSlot, backpackSlot];
        foreach (var slot in slots)
            body.Add(
                new GameObject(slot.Identifier.Name)
                {
                    slot,
                    new InventoryItemAnalytics { AnalyticsId = $"equipped_{slot.Identifier.Id}" },
                }
            );
        // These must be the very objects that were hung on the body above. New ones would leave
        // the controller with slots that are not in the scene.
        return new InventoryController
        {
            PickaxeSlot = pickaxeSlot,
            WeaponSlot = weaponSlot,
            HelmetSlot = helmetSlot,
            ArmorSlot = armourSlot,
            BootsSlot = bootsSlot,
            BackpackSlot = backpackSlot,
        };
    }
}

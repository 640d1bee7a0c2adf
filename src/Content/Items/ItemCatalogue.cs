/*
 * Gathers the items for which cards exist into one collection, grouped by kind.
 */
using Torvik.Items;

namespace Torvik.Content.Items;

/// <summary>
/// An item defined elsewhere is not in the collection until it is listed here by hand. The work
/// clothes that GearSlots uses as defaults are left out. Pickaxes, helmets, armour, boots and
/// backpacks each run from common to legendary, so a new item fits best at the place of its tier.
/// </summary>
[Content]
public static class ItemCatalogue
{
    /// <summary>All items of which cards can be found.</summary>
    public static InventoryItemsCollection Items =>
        Assets.Asset<InventoryItemsCollection>(all =>
            all.List = [
                PickaxeItems.HandMeDown,
                PickaxeItems.BorrowedForever,
                PickaxeItems.TheLoudOne,
                PickaxeItems.Foreclosure,
                WeaponItems.TinShovel,
                WeaponItems.FryingPan,
                WeaponItems.PeaCannon,
                WeaponItems.Doorbreaker,
                WeaponItems.Boomstapler,
                WeaponItems.TheLastWord,
                HelmetItems.PuddingBowl,
                HelmetItems.CanaryHat,
                HelmetItems.Lighthouse,
                HelmetItems.SundayCrown,
                ArmourItems.PotatoSack,
                ArmourItems.QuiltedWaistcoat,
                ArmourItems.BoilerPlate,
                ArmourItems.CoatOfManyReceipts,
                BootsItems.OddSocks,
                BootsItems.PuddleBoots,
                BootsItems.SpringHeels,
                BootsItems.LandladysSlippers,
                BackpackItems.BreadBag,
                BackpackItems.LaundryBasket,
                BackpackItems.WheeledTrunk,
                BackpackItems.BottomlessPocket,
            ]
        );
}

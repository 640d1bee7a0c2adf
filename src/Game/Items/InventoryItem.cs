using Torvik.Hero;
using Torvik.Localization;

namespace Torvik.Items;

/// <summary>A piece of equipment. What the player has of it is in <see cref="Upgrades"/>.</summary>
public sealed class InventoryItem : DroppableItem
{
    /// <summary>Stands where an item on its last level has no price.</summary>
    public static string MaxLevelText => LocalizationController.GetString("btn_max", "MAX");

    /// <summary>What the player sees: an object with an <see cref="InventoryItemPrefab"/>.</summary>
    public Template Model { get; set; } = null!;

    public InventoryItemType Type { get; set; } = null!;

    /// <summary>An icon's name.</summary>
    public string Icon { get; set; } = "";

    public InventoryItemUpgrades Upgrades { get; set; } = null!;

    public PoolData? CollectablePool { get; set; }

    public override PoolData? ItemPoolData => CollectablePool;

    public override Rarity Rarity => Upgrades.CostTable.Rarity;

    /// <summary>By the player of this game.</summary>
    public bool IsWorn => PlayerFacade.Instance?.Inventory.Controller.IsItemEquipped(this) == true;

    /// <summary>Dust of the item's kind.</summary>
    public int OwnedDust => Type.Dust.Value;
}

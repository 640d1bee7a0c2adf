using Torvik.Hero;
using Torvik.Localization;

namespace Torvik.Items;

/// <summary>A piece of equipment. <see cref="Upgrades"/> knows what the player has of it.</summary>
public sealed class InventoryItem : DroppableItem
{
    /// <summary>The text in place of a price for an item on its last level.</summary>
    public static string MaxLevelText => LocalizationController.GetString("btn_max", "MAX");

    /// <summary>The model that is seen: an object with an <see cref="InventoryItemPrefab"/>.</summary>
    public Template Model { get; set; } = null!;

    public InventoryItemType Type { get; set; } = null!;

    /// <summary>The name of its icon.</summary>
    public string Icon { get; set; } = "";

    public InventoryItemUpgrades Upgrades { get; set; } = null!;

    public PoolData? CollectablePool { get; set; }

    public override PoolData? ItemPoolData => CollectablePool;

    public override Rarity Rarity => Upgrades.CostTable.Rarity;

    /// <summary>True if the player of this game wears it.</summary>
    public bool IsWorn => PlayerFacade.Instance?.Inventory.Controller.IsItemEquipped(this) == true;

    /// <summary>The dust that the player has for items of this kind.</summary>
    public int OwnedDust => Type.Dust.Value;
}

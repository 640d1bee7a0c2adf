namespace Torvik.Items;

/// <summary>Wears a helmet, an armour or boots.</summary>
public sealed class InventoryArmorSlot : InventoryItemSlot
{
    /// <summary>Null for nothing, and for an item that is no armour.</summary>
    public IArmorStats? Stats => (Item?.Upgrades as InventoryItemUpgradesArmor)?.CurrentStats;

    /// <summary>Of the one with which everybody begins.</summary>
    public IArmorStats? PlainStats => (DefaultItem.Upgrades as InventoryItemUpgradesArmor)?.Rows[0];

    public bool AllowBeard => Prefab.OrNull() is InventoryArmorPrefab { AllowBeard: true };
}

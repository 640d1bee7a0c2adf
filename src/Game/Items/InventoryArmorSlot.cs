namespace Torvik.Items;

/// <summary>The slot for a helmet, an armour or boots.</summary>
public sealed class InventoryArmorSlot : InventoryItemSlot
{
    /// <summary>The numbers of the item; null if there is none, or it is no armour.</summary>
    public IArmorStats? Stats => (Item?.Upgrades as InventoryItemUpgradesArmor)?.CurrentStats;

    /// <summary>The numbers of the plain item with which everybody begins.</summary>
    public IArmorStats? PlainStats => (DefaultItem.Upgrades as InventoryItemUpgradesArmor)?.Rows[0];

    public bool AllowBeard => Prefab.OrNull() is InventoryArmorPrefab { AllowBeard: true };
}

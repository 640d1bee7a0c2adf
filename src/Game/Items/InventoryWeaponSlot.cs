namespace Torvik.Items;

/// <summary>Holds the pickaxe or the weapon.</summary>
public sealed class InventoryWeaponSlot : InventoryItemSlot
{
    /// <summary>Null for nothing, and for an item that is no tool.</summary>
    public IWeaponStats? Stats => (Item?.Upgrades as InventoryItemUpgradesWeapon)?.CurrentStats;

    /// <summary>Of the one with which everybody begins.</summary>
    public IWeaponStats? PlainStats => (DefaultItem.Upgrades as InventoryItemUpgradesWeapon)?.Rows[0];

    public InventoryWeaponPrefab? Weapon => Prefab.OrNull() as InventoryWeaponPrefab;
}

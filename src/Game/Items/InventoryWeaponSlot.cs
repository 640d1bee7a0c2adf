namespace Torvik.Items;

/// <summary>Holds the pickaxe or the weapon.</summary>
public sealed class InventoryWeaponSlot : InventoryItemSlot
{
    /// <summary>Null for nothing, and for an item that is no tool.</summary>
    public IWeaponStats? Stats => (Item?.Upgrades as InventoryItemUpgradesWeapon)?.CurrentStats;

    public InventoryWeaponPrefab? Weapon => Prefab.OrNull() as InventoryWeaponPrefab;
}

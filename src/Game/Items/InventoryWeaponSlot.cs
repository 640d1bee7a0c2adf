namespace Torvik.Items;

/// <summary>The slot for the pickaxe or the weapon.</summary>
public sealed class InventoryWeaponSlot : InventoryItemSlot
{
    /// <summary>The numbers of the item; null if there is none, or it is no tool.</summary>
    public IWeaponStats? Stats => (Item?.Upgrades as InventoryItemUpgradesWeapon)?.CurrentStats;

    /// <summary>The numbers of the plain item with which everybody begins.</summary>
    public IWeaponStats? PlainStats => (DefaultItem.Upgrades as InventoryItemUpgradesWeapon)?.Rows[0];

    public InventoryWeaponPrefab? Weapon => Prefab.OrNull() as InventoryWeaponPrefab;
}

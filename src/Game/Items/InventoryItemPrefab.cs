namespace Torvik.Items;

/// <summary>A component on the model of an item.</summary>
public abstract class InventoryItemPrefab : Component;

public class InventoryWeaponPrefab : InventoryItemPrefab
{
    /// <summary>The controller for the player's movements with it in the hand; null for the usual one.</summary>
    public AnimatorController? OverrideAnimator { get; set; }
}

public sealed class InventoryRangeWeaponPrefab : InventoryWeaponPrefab
{
    public required PoolData ProjectilePool { get; set; }
}

public sealed class InventoryArmorPrefab : InventoryItemPrefab
{
    public bool AllowBeard { get; set; } = true;
}

public sealed class InventoryBackpackPrefab : InventoryItemPrefab;

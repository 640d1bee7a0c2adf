namespace Torvik.Items;

/// <summary>Stands on the model of an item.</summary>
public abstract class InventoryItemPrefab : Component;

public class InventoryWeaponPrefab : InventoryItemPrefab
{
    /// <summary>How the player moves with it in the hand; null as without.</summary>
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

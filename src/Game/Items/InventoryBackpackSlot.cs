namespace Torvik.Items;

/// <summary>Wears a bag and lends its room to the ore.</summary>
public sealed class InventoryBackpackSlot : InventoryItemSlot
{
    /// <summary>Where the ore goes.</summary>
    public required Backpack Backpack { get; set; }

    /// <summary>Null for nothing, and for an item that is no bag.</summary>
    public IBackpackStats? Stats => (Item?.Upgrades as InventoryItemUpgradesBackpack)?.CurrentStats;

    protected override void OnRefreshStats() => Backpack.ItemSize = Stats?.Capacity ?? 0;
}

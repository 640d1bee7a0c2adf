namespace Torvik.Items;

/// <summary>Wears a bag and lends its room to the ore.</summary>
public sealed class InventoryBackpackSlot : InventoryItemSlot
{
    /// <summary>Where the ore goes.</summary>
    public required Backpack Backpack { get; set; }

    /// <summary>Null for nothing, and for an item that is no bag.</summary>
    public IBackpackStats? Stats => (Item?.Upgrades as InventoryItemUpgradesBackpack)?.CurrentStats;

    /// <param name="share">0 to 1: how much of its room counts beyond the plain bag with which everybody begins.</param>
    public void Lend(float share)
    {
        var plain = (DefaultItem.Upgrades as InventoryItemUpgradesBackpack)?.Rows[0].Capacity ?? 0;
        Backpack.ItemSize = plain + (int)(((Stats?.Capacity ?? 0) - plain) * share);
    }

    protected override void OnRefreshStats() => Lend(1);
}

namespace Torvik.Items;

/// <summary>The slot for a bag, which gives the ore more room.</summary>
public sealed class InventoryBackpackSlot : InventoryItemSlot
{
    /// <summary>The backpack that contains the ore.</summary>
    public required Backpack Backpack { get; set; }

    /// <summary>The numbers of the item; null if there is none, or it is no bag.</summary>
    public IBackpackStats? Stats => (Item?.Upgrades as InventoryItemUpgradesBackpack)?.CurrentStats;

    /// <param name="share">
    /// How much of its room counts beyond that of the plain bag with which everybody begins, from 0 to 1.
    /// </param>
    public void Lend(float share)
    {
        var plain = (DefaultItem.Upgrades as InventoryItemUpgradesBackpack)?.Rows[0].Capacity ?? 0;
        Backpack.ItemSize = plain + (int)(((Stats?.Capacity ?? 0) - plain) * share);
    }

    protected override void OnRefreshStats() => Lend(1);
}

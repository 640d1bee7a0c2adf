using Orlith;

namespace Torvik.Items;

/// <summary>What is saved of an item.</summary>
public sealed class InventoryItemData
{
    [SerializeToJsonAs("level")]
    public int Level { get; set; } = 1;

    /// <summary>All cards in hand; on the first level also the one by which the item is owned.</summary>
    [SerializeToJsonAs("cards")]
    public int Cards { get; set; }

    /// <summary>The player has not looked at it yet.</summary>
    [SerializeToJsonAs("isNew")]
    public bool IsNew { get; set; } = true;

    /// <summary>The part of the next level that is paid already.</summary>
    [SerializeToJsonAs("progress")]
    public float Progress { get; set; }
}

using Orlith;

namespace Torvik.Items;

/// <summary>The saved state of an item.</summary>
public sealed class InventoryItemData
{
    [SerializeToJsonAs("level")]
    public int Level { get; set; } = 1;

    /// <summary>
    /// All cards that aren't spent; on the first level also the one by which the player owns the item.
    /// </summary>
    [SerializeToJsonAs("cards")]
    public int Cards { get; set; }

    /// <summary>True if the player has not looked at it yet.</summary>
    [SerializeToJsonAs("isNew")]
    public bool IsNew { get; set; } = true;

    /// <summary>The part of the next level that is already paid.</summary>
    [SerializeToJsonAs("progress")]
    public float Progress { get; set; }
}

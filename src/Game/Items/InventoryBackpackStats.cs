/*
 * Holds a bag's capacity and compares it with another's.
 */
namespace Torvik.Items;

public sealed record InventoryBackpackStats : IBackpackStats, IComparableStats<InventoryBackpackStats>
{
    public int Capacity { get; init; }

    /// <summary>
    /// From 50 to 80 gives 30.
    /// </summary>
    public InventoryBackpackStats GetDiff(InventoryBackpackStats other) =>
        new() { Capacity = other.Capacity - Capacity };
}

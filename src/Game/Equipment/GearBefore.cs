using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>The state of a thing before it became better.</summary>
/// <param name="Progress">The part of the next level that was already paid.</param>
public readonly record struct GearBefore(int Level, float Progress, IItemStats Stats)
{
    public static GearBefore Of(InventoryItem item) =>
        new(item.Upgrades.Level, item.Upgrades.ProgressToNextLevel, item.Upgrades.Stats);
}

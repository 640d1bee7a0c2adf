using Torvik.Conditions;
using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Opens something for good once the player has found enough different things.</summary>
public sealed class UnlockWithOwnedItemsCount
{
    public int UnlockItemsCount { get; init; } = 10;

    /// <summary>Remembers that it was opened: things can be given away again.</summary>
    public required GenericCondition IsUnlocked { get; init; }

    public bool IsConditionMet()
    {
        if (!IsUnlocked.IsMet && InventoryItemsCollection.Instance.GetOwnedItemsCount() >= UnlockItemsCount)
            IsUnlocked.SetMetStatus(true);
        return IsUnlocked.IsMet;
    }
}

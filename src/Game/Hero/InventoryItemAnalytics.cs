/*
 * Sends the item's name as user data under AnalyticsId when the slot raises ItemEquipped.
 */
using Torvik.Analytics;
using Torvik.Items;

namespace Torvik.Hero;

/// <summary>Reports which thing the player wears in a slot.</summary>
public sealed class InventoryItemAnalytics : AnalyticsComponent<InventoryItemSlot>
{
    protected override void RegisterEventSending(InventoryItemSlot reported) => reported.ItemEquipped += OnEquipped;

    private void OnEquipped(InventoryItemSlot slot)
    {
        // A fellow's slot reports nothing, so his item can't replace the player's own value.
        if (!this.IsOfFellow)
            Player.SetUserData(AnalyticsId, slot.Item!.Name);
    }
}

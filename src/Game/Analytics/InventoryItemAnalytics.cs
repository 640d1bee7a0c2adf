using Torvik.Items;

namespace Torvik.Analytics;

/// <summary>Tells which thing the player wears in a slot.</summary>
public sealed class InventoryItemAnalytics : AnalyticsComponent<InventoryItemSlot>
{
    protected override void RegisterEventSending(InventoryItemSlot reported) =>
        reported.ItemEquipped += slot => Player.SetUserData(AnalyticsId, slot.Item!.Name);
}

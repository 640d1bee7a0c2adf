using Torvik.Items;

namespace Torvik.Collectables;

/// <summary>Cards of a piece of equipment.</summary>
public sealed class InventoryItemCollectable : GenericCollectable
{
    public InventoryItem? InvItem { get; set; }

    public int CardsToAdd { get; set; } = 1;

    protected override void OnCollect()
    {
        if (InvItem is not null)
            InventoryCollectedView.Collect(InvItem, CardsToAdd);
    }
}

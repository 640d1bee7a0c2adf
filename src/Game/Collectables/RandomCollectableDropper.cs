using Torvik.Items;

namespace Torvik.Collectables;

/// <summary>Drops cards of equipment that lie open, so that players who pass see what there is.</summary>
public sealed class RandomCollectableDropper : CollectableDropper
{
    public required InventoryItemCardSet Cards { get; init; }

    protected override void OnCollectableDropped(GenericCollectable collectable)
    {
        if (collectable is InventoryItemCollectable card)
            card.InvItem = Cards.GetPityBasedCard();
    }
}

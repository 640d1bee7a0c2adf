using Torvik.Hud;
using Torvik.Items;

namespace Torvik.Collectables;

/// <summary>Cards of equipment that are only drawn when they are taken.</summary>
public sealed class CardSetCollectable : GenericCollectable
{
    public required InventoryItemCardSet CardSet { get; set; }

    public int CardsCount { get; set; } = 3;

    protected override void OnCollect()
    {
        for (var i = 0; i < CardsCount; i++)
        {
            if (CardSet.GetPityBasedCard() is { } item)
                InventoryCollectedView.Collect(item, 1);
        }
    }
}

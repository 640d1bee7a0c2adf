using Torvik.Collectables;
using Torvik.Commentary;
using Torvik.Economy;
using Torvik.Hud;
using Torvik.Items;
using Torvik.Quests;
using Torvik.Shop;

namespace Torvik.Luck;

/// <summary>Cards and money that leap out when a player comes near.</summary>
public sealed class ChestCollectable : GenericCollectable
{
    public required ChestRewardDropper Dropper { get; init; }
    public required InventoryItemCardSet CardSet { get; init; }
    public required CurrencyNode CurrencyNode { get; init; }

    public int CardsCount { get; init; } = 3;
    public int Amount { get; init; } = 3;

    /// <summary>True if it contains one more card, of an item that the player does not have yet.</summary>
    public bool HoldsNewItem { get; init; }

    /// <summary>
    /// Raised when it is opened. Everything that listeners save then is saved together with the content.
    /// </summary>
    public Signal OnOpened { get; } = [];

    protected override void OnCollect()
    {
        DataSaveManager.Instance.Together(Empty);
        VoiceEvents.Instance?.ChestOpen();
    }

    /// <summary>Gives the content. It is the player's at once, and shown when it has reached him.</summary>
    private void Empty()
    {
        OnOpened.Raise();
        StatisticCounter.Instance?.Report(CollectableTypes.OpenChests);
        var money = new CurrencyItem(CurrencyNode, Amount);
        var given = new Handover(money.Collect(), null, "free").Hide();
        var cards = new List<CollectedCard>();
        for (var i = 0; i < CardsCount; i++)
            Take(CardSet.GetPityBasedCard());
        if (HoldsNewItem)
            Take(CardSet.GetNewCard());
        Dropper.Drop(
            [money.Prize, .. cards.Select(static card => new Prize(card.Item.Icon, 0, card.Item.Rarity))],
            () =>
            {
                given.Show(CurrencyAnimator.ScreenPoint(Transform.Position));
                cards.ForEach(InventoryCollectedView.Show);
            }
        );

        void Take(InventoryItem? item)
        {
            if (item is not null)
                cards.Add(InventoryCollectedView.Take(item, 1));
        }
    }
}

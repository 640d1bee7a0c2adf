using Torvik.Commentary;
using Torvik.Economy;
using Torvik.Items;
using Torvik.Quests;
using Torvik.Statistics;

namespace Torvik.Collectables;

/// <summary>Cards and something to spend, under a lid that opens for whoever comes near.</summary>
public sealed class ChestCollectable : GenericCollectable
{
    private const float SecondsToOpen = .4f;

    /// <summary>Degrees.</summary>
    private const float OpenAngle = -115;

    public required Transform Lid { get; init; }
    public required InventoryItemCardSet CardSet { get; init; }
    public required CurrencyNode CurrencyNode { get; init; }

    public int CardsCount { get; init; } = 3;
    public int Amount { get; init; } = 3;

    /// <summary>One more card, of something that the player does not have yet.</summary>
    public bool HoldsNewItem { get; init; }

    /// <summary>What listeners save is on the disk together with the content.</summary>
    public Signal OnOpened { get; } = [];

    protected override void OnCollect()
    {
        Lid.LocalRotateTo(new(OpenAngle, 0, 0), SecondsToOpen).SetEase(Ease.OutBack);
        DataSaveManager.Instance.Together(Empty);
        VoiceEvents.Instance?.ChestOpen();
    }

    private void Empty()
    {
        OnOpened.Raise();
        StatisticCounter.Instance?.Report(CollectableTypes.OpenChests);
        CurrencyNode.AddWithAnimation(Amount, Transform.Position);
        Analytics.Economy.CurrencyAccrual(CurrencyNode.Id, Amount, "free");
        for (var i = 0; i < CardsCount; i++)
            if (CardSet.GetPityBasedCard() is { } item)
                InventoryCollectedView.Collect(item, 1);
        if (HoldsNewItem && CardSet.GetNewCard() is { } news)
            InventoryCollectedView.Collect(news, 1);
    }
}

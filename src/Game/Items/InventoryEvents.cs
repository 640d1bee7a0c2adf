namespace Torvik.Items;

/// <summary>What happens to items, whichever they are.</summary>
public sealed class InventoryEvents : Singleton<InventoryEvents>
{
    /// <summary>Before the cards are counted.</summary>
    public event Action<CardAddedInfo>? CardsAdded;

    /// <summary>With the new level.</summary>
    public event Action<Rarity, int>? ItemUpgraded;

    internal void RaiseCardsAdded(CardAddedInfo info) => Game.Current.Tell(CardsAdded, listener => listener(info));

    internal void RaiseItemUpgraded(Rarity rarity, int level) =>
        Game.Current.Tell(ItemUpgraded, listener => listener(rarity, level));
}

/// <param name="IsNewUpgradeAvailable">Only for items that the player has not looked at.</param>
public readonly record struct CardAddedInfo(
    InventoryItemUpgrades Upgrades,
    int ValueAdded,
    bool IsNewItem,
    bool IsNewUpgradeAvailable
);

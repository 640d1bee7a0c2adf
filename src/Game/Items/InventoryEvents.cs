namespace Torvik.Items;

/// <summary>Events for all items.</summary>
public sealed class InventoryEvents : Singleton<InventoryEvents>
{
    /// <summary>Raised before the cards are counted.</summary>
    public event Action<CardAddedInfo>? CardsAdded;

    /// <summary>Raised with the new level.</summary>
    public event Action<Rarity, int>? ItemUpgraded;

    internal void RaiseCardsAdded(CardAddedInfo info) => Game.Current.Tell(CardsAdded, listener => listener(info));

    internal void RaiseItemUpgraded(Rarity rarity, int level) =>
        Game.Current.Tell(ItemUpgraded, listener => listener(rarity, level));
}

/// <param name="IsNewUpgradeAvailable">
/// True if it can be upgraded now; only for items that the player has not looked at.
/// </param>
public readonly record struct CardAddedInfo(
    InventoryItemUpgrades Upgrades,
    int ValueAdded,
    bool IsNewItem,
    bool IsNewUpgradeAvailable
);

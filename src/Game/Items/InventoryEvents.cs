namespace Torvik.Items;

/// <summary>What happens to items, whichever they are.</summary>
public sealed class InventoryEvents : Singleton<InventoryEvents>
{
    /// <summary>Before the cards are counted.</summary>
    public event Action<CardAddedInfo>? CardsAdded;

    /// <summary>With the new level.</summary>
    public event Action<Rarity, int>? ItemUpgraded;

    internal void RaiseCardsAdded(CardAddedInfo info) => Tell(CardsAdded, listener => listener(info));

    internal void RaiseItemUpgraded(Rarity rarity, int level) =>
        Tell(ItemUpgraded, listener => listener(rarity, level));

    /// <summary>Whoever fails to hear of it does not break off the payment that brought it.</summary>
    private static void Tell<T>(T? listeners, Action<T> call)
        where T : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                call(listener);
            }
            catch (Exception error)
            {
                Game.Current.Report(error, listener.Target);
            }
    }
}

/// <param name="IsNewUpgradeAvailable">Only for items that the player has not looked at.</param>
public readonly record struct CardAddedInfo(
    InventoryItemUpgrades Upgrades,
    int ValueAdded,
    bool IsNewItem,
    bool IsNewUpgradeAvailable
);

using Torvik.Economy;

namespace Torvik.Items;

/// <summary>A pack of cards: each draw first chooses a rarity by its weight, then any item of that rarity.</summary>
public sealed class InventoryItemCardSet : ConfigAsset
{
    public IReadOnlyList<CardSet> CardsList { get; set; } = [];

    /// <returns>Null if the pack is empty.</returns>
    public InventoryItem? GetRandomCard() =>
        GetRandomRarityCardSet(CardsList) is { } set
        && InventoryItemsCollection.Instance.Get(new() { Rarity = set.Rarity }) is { Count: > 0 } all
            ? Dice.Pick(all)
            : null;

    /// <summary>
    /// Draws a card. After too many draws of a rarity without a new item, the next one brings a new one.
    /// </summary>
    /// <returns>Null if the pack is empty.</returns>
    public InventoryItem? GetPityBasedCard()
    {
        if (GetRandomRarityCardSet(CardsList) is not { } set)
            return null;

        var all = InventoryItemsCollection.Instance.Get(new() { Rarity = set.Rarity });
        var missing = all.FindAll(static item => !item.Upgrades.HasItem);
        if (all.Count == 0)
            return null;

        var drawn = Dice.Pick(set.Pity.IsTriggered && missing.Count > 0 ? missing : all);
        if (missing.Contains(drawn))
            set.Pity.Reset();
        else if (!set.Pity.IsTriggered)
            set.Pity.Increment();
        return drawn;
    }

    /// <summary>Draws an item that the player does not have yet.</summary>
    /// <returns>Null if the player has every item of the pack.</returns>
    public InventoryItem? GetNewCard()
    {
        var missing = InventoryItemsCollection.Instance.GetItemsNotOwned();
        var sets = CardsList.Where(set => missing.Exists(item => item.Rarity == set.Rarity)).ToList();
        return GetRandomRarityCardSet(sets) is { } drawn
            ? Dice.Pick(missing.FindAll(item => item.Rarity == drawn.Rarity))
            : null;
    }

    private static CardSet? GetRandomRarityCardSet(IReadOnlyList<CardSet> sets)
    {
        var place = Dice.Range(0, sets.Sum(static set => set.Chance));
        foreach (var set in sets)
        {
            place -= set.Chance;
            if (place < 0)
                return set;
        }
        return null;
    }

    /// <param name="Weight">How likely the rarity is, compared with the others; 0 for never.</param>
    /// <param name="Pity">Counts the draws without a new item. All packs share one for each rarity.</param>
    public sealed record CardSet(Rarity Rarity, IntRemoteValue Weight, PityData Pity)
    {
        public int Chance => Math.Max(0, Weight.Value);
    }
}

using Torvik.Economy;

namespace Torvik.Items;

/// <summary>A pack of cards: each draw first chooses a rarity by its weight, then any item of it.</summary>
public sealed class InventoryItemCardSet : ConfigAsset
{
    public IReadOnlyList<CardSet> CardsList { get; set; } = [];

    /// <summary>After too many draws of a rarity without a new item the next one gives one.</summary>
    /// <returns>Null when the pack holds nothing.</returns>
    public InventoryItem? GetPityBasedCard()
    {
        if (GetRandomRarityCardSet() is not { } set)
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

    private CardSet? GetRandomRarityCardSet()
    {
        var place = Dice.Range(0, CardsList.Sum(static set => set.Chance));
        foreach (var set in CardsList)
        {
            place -= set.Chance;
            if (place < 0)
                return set;
        }
        return null;
    }

    /// <param name="Weight">0 for never.</param>
    /// <param name="Pity">All packs share one for each rarity.</param>
    public sealed record CardSet(Rarity Rarity, IntRemoteValue Weight, PityData Pity)
    {
        public int Chance => Math.Max(0, Weight.Value);
    }
}

using Torvik.Economy;
using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Cards that become one card of something rarer: the more they are worth, the rarer.</summary>
public sealed class InventoryFuseCalculator : FuseCalculatorBase
{
    /// <summary>From the lowest to the highest.</summary>
    public static IReadOnlyList<InventoryItemCostTable> Tiers => Assets.Single<InventoryTiersHolder>()!.Tiers;

    /// <summary>What the cards are enough for; null while it is not even the lowest.</summary>
    public InventoryItemCostTable? CurrentTier
    {
        get
        {
            var sum = Sum;
            return Tiers.LastOrDefault(tier => tier.Dust <= sum);
        }
    }

    /// <summary>More than for the rarest would be wasted.</summary>
    public override bool IsFull => base.IsFull || HasReachedTop;

    private bool HasReachedTop => CurrentTier == Tiers[^1];

    public override int GetUseful(InventoryItem item) =>
        (int)MathF.Ceiling((Tiers[^1].Dust - Sum) / (float)GetDustPerItem(item));

    public override bool CanAdd(InventoryItem item) => !HasReachedTop && base.CanAdd(item);

    /// <summary>Pays, takes the cards and gives what comes out, all or nothing of it.</summary>
    /// <returns>Null if there is too little of anything.</returns>
    public InventoryItem? Merge()
    {
        if (
            CurrentTier is not { } tier
            || !tier.PriceCurrency.CanAfford(tier.Price)
            || Draw(tier.Rarity) is not { } won
        )
            return null;

        DataSaveManager.Instance.Together(() =>
        {
            tier.PriceCurrency.RemoveWithReverseAnimation(tier.Price);
            ConsumeItems();
            won.Upgrades.AddCard(1);
        });
        return won;
    }

    /// <summary>Cards of a single thing never bring that thing again.</summary>
    private InventoryItem? Draw(Rarity rarity)
    {
        InventoryItem[] excluded = Items.Count == 1 ? [.. Items.Keys] : [];
        var all = InventoryItemsCollection.Instance;
        if (all.GetRandomItemFromRarity(rarity, excluded) is { } item)
            return item;
        // Somebody who has everything on its last level still gets a card.
        var rest = all.Get(new() { Rarity = rarity, ExcludeItems = excluded });
        return rest.Count > 0 ? Dice.Pick(rest) : null;
    }
}

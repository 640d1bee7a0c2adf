using Torvik.Economy;
using Torvik.Items;

namespace Torvik.Equipment;

/// <summary>Cards that become one card of something rarer: the more they are worth, the rarer it is.</summary>
public sealed class InventoryFuseCalculator : FuseCalculatorBase
{
    /// <summary>The tiers of results, from the lowest to the highest.</summary>
    public static IReadOnlyList<InventoryItemCostTable> Tiers => Assets.Single<InventoryTiersHolder>()!.Tiers;

    /// <summary>The tier for which the cards are enough; null if they aren't even enough for the lowest.</summary>
    public InventoryItemCostTable? CurrentTier
    {
        get
        {
            var sum = Sum;
            return Tiers.LastOrDefault(tier => tier.Dust <= sum);
        }
    }

    /// <summary>True also if the cards are enough for the rarest result: more would be wasted.</summary>
    public override bool IsFull => base.IsFull || HasReachedTop;

    private bool HasReachedTop => CurrentTier == Tiers[^1];

    public override int GetUseful(InventoryItem item) =>
        (int)MathF.Ceiling((Tiers[^1].Dust - Sum) / (float)GetDustPerItem(item));

    public override bool CanAdd(InventoryItem item) => !HasReachedTop && base.CanAdd(item);

    /// <summary>Pays, takes the cards and gives the result. It happens as a whole or not at all.</summary>
    /// <returns>The thing that came out; null if there are too few cards or coins.</returns>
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

    /// <summary>Draws the result. Cards of a single thing never bring that thing again.</summary>
    private InventoryItem? Draw(Rarity rarity)
    {
        InventoryItem[] excluded = Items.Count == 1 ? [.. Items.Keys] : [];
        var all = InventoryItemsCollection.Instance;
        if (all.GetRandomItemFromRarity(rarity, excluded) is { } item)
            return item;
        // A player who has everything on its last level still gets a card.
        var rest = all.Get(new() { Rarity = rarity, ExcludeItems = excluded });
        return rest.Count > 0 ? Dice.Pick(rest) : null;
    }
}

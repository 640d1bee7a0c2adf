using Torvik.Economy;
using Torvik.Items;

namespace Torvik.Shop;

/// <summary>
/// Things that the player has just got. They are already his. What remains is to show them to him, and to report them.
/// </summary>
/// <param name="Giver">The figure that hands them over; null if they fly to purse and bag without a ceremony.</param>
/// <param name="Source">The source in reports, as in <see cref="Analytics.Economy.CurrencyAccrual"/>.</param>
public sealed record Handover(IReadOnlyList<OfferItem> Items, RewardGiver? Giver, string Source)
{
    public static readonly Handover Nothing = new([], null, "");

    public IEnumerable<CurrencyItem> Money => Items.OfType<CurrencyItem>();

    /// <summary>The things in groups of the same kind, the best last.</summary>
    internal IEnumerable<Prize> Prizes => Sort(Items);

    /// <summary>Hides the money in the purse until it is shown.</summary>
    public Handover Hide()
    {
        foreach (var money in Money)
            if (TopBarView.TryGetCurrencyLabel(money.Node, out var label))
                label.Hold(money.Node.ToDisplay(money.Amount));
        return this;
    }

    /// <param name="from">The place from which it comes, in pixels.</param>
    public void Show(Vector2? from = null)
    {
        foreach (var money in Money)
            Analytics.Economy.CurrencyAccrual(money.Node.Id, money.Amount, Source, bought: Source == "iap");
        if (Giver == null)
        {
            FlyToPurse(from);
            WinningsView.Instance?.Show(Winnings, from);
        }
        else if (Items.Count > 0)
            OfferItemObtainer.Add(Hide());
    }

    private IEnumerable<WonCard> Winnings =>
        Sort(
                Items.Where(static item =>
                    item is not CurrencyItem money || !TopBarView.TryGetCurrencyLabel(money.Node, out _)
                )
            )
            .Select(prize => new WonCard(prize.Icon, prize.Rarity, Math.Max(1, prize.Amount), IsNew(prize)));

    private static IEnumerable<Prize> Sort(IEnumerable<OfferItem> items) =>
        items
            .Select(static item => item.Prize)
            .GroupBy(static prize => prize with { Amount = 0 })
            .Select(static same =>
                same.Count() == 1
                    ? same.First()
                    : same.Key with
                    {
                        Amount = same.Sum(static prize => Math.Max(1, prize.Amount)),
                    }
            )
            .OrderBy(static prize => prize.Rarity);

    /// <summary>Whether the player has no other cards of it than those that have just come.</summary>
    private bool IsNew(Prize prize)
    {
        var cards = Items.OfType<GameItem>().Where(card => card.Item.Icon == prize.Icon).ToList();
        return cards.Count > 0 && cards[0].Item.Upgrades.TotalCards <= cards.Sum(static card => card.Amount);
    }

    /// <summary>Shows the money fly to the purse, which already contains it.</summary>
    /// <inheritdoc cref="Show"/>
    internal void FlyToPurse(Vector2? from)
    {
        foreach (var money in Money)
        {
            var shown = money.Node.ToDisplay(money.Amount);
            CurrencyAnimator.Play(money.Node, from, shown, money.Node.DisplayOnlyValue - shown);
        }
    }
}

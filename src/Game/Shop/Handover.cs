using Torvik.Economy;

namespace Torvik.Shop;

/// <summary>What the player has just got. It is his already; what remains is to tell him, and those who count.</summary>
/// <param name="Giver">Null: it flies to the purse without a ceremony.</param>
/// <param name="Source">As in <see cref="Analytics.Economy.CurrencyAccrual"/>.</param>
public sealed record Handover(IReadOnlyList<OfferItem> Items, RewardGiver? Giver, string Source)
{
    public static readonly Handover Nothing = new([], null, "");

    public IEnumerable<CurrencyItem> Money => Items.OfType<CurrencyItem>();

    /// <param name="from">Where it comes from, in pixels.</param>
    public void Show(Vector2? from = null)
    {
        foreach (var money in Money)
            Analytics.Economy.CurrencyAccrual(money.Node.Id, money.Amount, Source, bought: Source == "iap");
        if (Giver == null)
            FlyToPurse(from);
        else if (Items.Count > 0)
            OfferItemObtainer.Add(this);
    }

    /// <summary>The purse counts what is in it already.</summary>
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

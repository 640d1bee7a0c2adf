using Orlith;
using Torvik.Economy;

namespace Torvik.Shop.Purchases;

/// <summary>
/// Remembers which payments have reached this progress. The store keeps the receipts. This list is saved together with
/// the goods, so each receipt counts once in every progress, whatever happens in between.
/// </summary>
[FormerlyKnownAs("Torvik.Purchases.DeliveredPurchases")]
internal sealed class DeliveredPurchases
{
    private readonly IDataProperty<Record> _saved = DataSaveManager.Instance.GetProperty(
        "delivered_purchases",
        new Record()
    );

    public bool Has(string token) => Find(token) != null;

    public void Add(string token, Handover handover)
    {
        var money = handover.Money.Select(static value => new Amount
        {
            Currency = value.Node.Id,
            Value = value.Amount,
        });
        _saved.Value.Purchases.Add(new Purchase { Token = token, Money = [.. money] });
        _saved.Save();
    }

    /// <summary>
    /// Takes back what is left of the money that a purchase has brought, because its payment was refunded.
    /// </summary>
    public void TakeBack(string token)
    {
        if (Find(token) is not { } purchase)
            return;
        DataSaveManager.Instance.InEarnest(() =>
        {
            foreach (var amount in purchase.Money)
            {
                var currency = CurrencyConfig.Instance.GetCurrency(amount.Currency);
                currency.Subtract(Math.Min(currency.Value, amount.Value));
            }
            _saved.Value.Purchases.Remove(purchase);
            _saved.Save();
        });
    }

    private Purchase? Find(string token) => _saved.Value.Purchases.Find(purchase => purchase.Token == token);

    public sealed class Record
    {
        public List<Purchase> Purchases { get; set; } = [];
    }

    public sealed class Purchase
    {
        public string Token { get; set; } = "";
        public List<Amount> Money { get; set; } = [];
    }

    public sealed class Amount
    {
        public string Currency { get; set; } = "";
        public int Value { get; set; }
    }
}

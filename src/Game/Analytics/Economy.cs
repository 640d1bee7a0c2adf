using Device;
using Torvik.Economy;

namespace Torvik.Analytics;

/// <summary>Reports of what the player earns and pays.</summary>
public static class Economy
{
    /// <param name="bought">Whether it was paid for with real money.</param>
    public static void CurrencyAccrual(string currencyId, int amount, string source, bool bought = false)
    {
        DevToDev.CurrencyAccrual(currencyId, amount, source, bought);
        EventSender.Track(
            "currency_earned",
            new CustomEventParameters
            {
                { "currency_id", currencyId },
                { "amount", amount },
                { "source", source },
                { "bought", bought },
            }.Values
        );
        CurrentBalance();
    }

    public static void VirtualCurrencyPayment(string purchaseId, string type, int amount, int price, string currency)
    {
        DevToDev.VirtualCurrencyPayment(purchaseId, type, amount, price, currency);
        GameEvents.CurrencySpent(currency, purchaseId, price);
        CurrentBalance();
    }

    public static void CurrentBalance()
    {
        var balance = new Dictionary<string, long>();
        foreach (var currency in CurrencyConfig.Instance.List)
            balance[currency.Id] = currency.Value;
        DevToDev.CurrentBalance(balance);
    }
}

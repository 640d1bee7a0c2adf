/*
 * Passes earnings and payments on to DevToDev, and some of them to a second receiver too: earnings
 * to EventSender, payments in one currency to GameEvents. Both of these end by sending the balance
 * of all listed currencies. Payments in resources or real money go to DevToDev alone, with no
 * balance after them.
 */
using Device;
using Torvik.Economy;

namespace Torvik.Analytics;

/// <summary>Reports of what the player earns and pays.</summary>
public static class Economy
{
    /// <param name="source">"free", "ad", "exchange", "resources", "quest" or "iap".</param>
    /// <param name="bought">Whether it was paid for with real money.</param>
    public static void CurrencyAccrual(string currencyId, int amount, string source, bool bought = false)
    {
        DevToDev.CurrencyAccrual(currencyId, amount, source, bought);
        EventSender.Track(
            "currency_earned",
            new Dictionary<string, object?>
            {
                ["currency_id"] = currencyId,
                ["amount"] = amount,
                ["source"] = source,
                ["bought"] = bought,
            }
        );
        // The balance is read now, so the currency must be changed before this report, or the old
        // amount is sent.
        CurrentBalance();
    }

    /// <param name="purchaseAmount">The amount that was bought for the price.</param>
    public static void VirtualCurrencyPayment(
        string purchaseId,
        string purchaseType,
        int purchaseAmount,
        int purchasePrice,
        string purchaseCurrency
    )
    {
        DevToDev.VirtualCurrencyPayment(purchaseId, purchaseType, purchaseAmount, purchasePrice, purchaseCurrency);
        GameEvents.CurrencySpent(purchaseCurrency, purchaseId, purchasePrice);
        CurrentBalance();
    }

    /// <summary>
    /// This price can consist of several resources, while GameEvents.CurrencySpent takes a single
    /// currency and price.
    /// </summary>
    public static void VirtualCurrencyPayment(
        string purchaseId,
        string purchaseType,
        int purchaseAmount,
        IReadOnlyDictionary<string, int> resources
    ) => DevToDev.VirtualCurrencyPayment(purchaseId, purchaseType, purchaseAmount, resources);

    public static void RealCurrencyPayment(
        string paymentId,
        float inAppPrice,
        string inAppName,
        string inAppCurrencyIsoCode
    ) => DevToDev.RealCurrencyPayment(paymentId, inAppPrice, inAppName, inAppCurrencyIsoCode);

    public static void CurrentBalance()
    {
        // Keyed by id, so of two currencies with the same id the later one counts. Empty
        // currencies are sent as 0.
        var balance = new Dictionary<string, long>();
        foreach (var currency in CurrencyConfig.Instance.List)
            balance[currency.Id] = currency.Value;
        DevToDev.CurrentBalance(balance);
    }
}

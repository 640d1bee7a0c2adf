using Device;

namespace Orlith.InAppPurchases.PhoneStores;

internal class PhoneProduct(InAppPurchasesProvider provider, string id, string storeId, ProductType type)
    : Product(provider, id, storeId, type)
{
    /// <summary>Fills in what is still unknown. A price that players have seen stays for this run.</summary>
    public virtual void Update(StoreProduct details)
    {
        if (Type == ProductType.None)
            Type = ResolveProductType(details.Type);
        if (OriginalJson == "")
            OriginalJson = details.OriginalJson;
        if (Price == "" && PriceOf(details) is { } price)
        {
            Price = price.Formatted;
            TrimmedPrice = TrimPrice(price.Formatted) ?? "";
            PriceAmount = price.AmountMicros / 1_000_000.0;
            CurrencyCode = price.CurrencyCode;
        }
        Initialized = true;
    }

    private static ProductType ResolveProductType(string type) =>
        type.ToUpperInvariant() switch
        {
            "IAP" => ProductType.Consumable,
            "SUBSCRIPTION" => ProductType.Subscription,
            _ => ProductType.None,
        };

    private static StorePrice? PriceOf(StoreProduct details) =>
        details.Price
        ?? details.Offers?.FirstOrDefault(static offer => string.IsNullOrEmpty(offer.OfferId))?.Phases.FirstOrDefault();
}

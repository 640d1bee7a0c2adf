using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

public interface IGoogleProduct : IProduct
{
    /// <summary>Those that the configuration names, in the store's order; empty for what is bought once.</summary>
    IReadOnlyList<GoogleSubscriptionBasePlan> SubscriptionBasePlans { get; }
}

internal sealed class GoogleProduct(InAppPurchasesProvider provider, string id, string storeId, ProductType type)
    : Product(provider, id, storeId, type),
        IGoogleProduct
{
    public IReadOnlyList<GoogleSubscriptionBasePlan> SubscriptionBasePlans { get; private set; } = [];

    /// <summary>Fills in what is still unknown; a price that players have seen stays for this run.</summary>
    public void Update(StoreProduct details, GooglePlayStoreConfigNode settings)
    {
        if (Type == ProductType.None)
            Type = ResolveProductType(details.Type);
        if (OriginalJson == "")
            OriginalJson = details.OriginalJson;
        if (details.Offers is { } offers)
            SubscriptionBasePlans = GoogleSubscriptionBasePlan.Match(offers, Definitions(settings));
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

    private List<GoogleSubscriptionBasePlanDefinition> Definitions(GooglePlayStoreConfigNode settings) =>
        settings.SubscriptionBasePlansAndOffers.Find(plans => plans.SubscriptionProductId == Id)?.BasePlans ?? [];
}

/*
 * Adds plans to the phone stores' product: each Update matches the offers that the store sent with
 * the plans configured for this id and keeps the result for the purchase of an offer.
 */
using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;
using Orlith.InAppPurchases.PhoneStores;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

public interface IGoogleProduct : IProduct
{
    /// <summary>
    /// The plans that the configuration names, in the store's order; empty for products that are bought once.
    /// </summary>
    IReadOnlyList<GoogleSubscriptionBasePlan> SubscriptionBasePlans { get; }
}

internal sealed class GoogleProduct(InAppPurchasesProvider provider, string id, string storeId, ProductType type)
    : PhoneProduct(provider, id, storeId, type),
        IGoogleProduct
{
    public IReadOnlyList<GoogleSubscriptionBasePlan> SubscriptionBasePlans { get; private set; } = [];

    /// <summary>
    /// Read from the settings at each use. A subscription without an entry gives an empty list and
    /// so ends up with no plans.
    /// </summary>
    private List<GoogleSubscriptionBasePlanDefinition> Definitions =>
        PhoneStoreProvider
            .Settings.SubscriptionBasePlansAndOffers.Find(plans => plans.SubscriptionProductId == Id)
            ?.BasePlans
        ?? [];

    public override void Update(StoreProduct details)
    {
        // Details without offers leave the earlier plans in place, while an empty list clears
        // them. The plans are already new when the base class updates.
        if (details.Offers is { } offers)
            SubscriptionBasePlans = GoogleSubscriptionBasePlan.Match(offers, Definitions);
        base.Update(details);
    }
}

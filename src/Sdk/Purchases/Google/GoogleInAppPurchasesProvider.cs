/*
 * Sells subscriptions by plan or offer on top of the common phone store. Without an offer,
 * PurchaseSubscription leaves the work to the service; with one, it announces the purchase, finds
 * the offer in the cached product and orders it by the store's token. CreateProduct supplies the
 * product type that this search needs.
 */
using Device;
using Orlith.InAppPurchases.PhoneStores;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

/// <summary>The store that sells a subscription in several plans.</summary>
internal sealed class GoogleInAppPurchasesProvider()
    : PhoneStoreProvider(IGoogleInAppPurchasesProvider.ProviderId, StoreBrand.Google),
        IGoogleInAppPurchasesProvider
{
    public void PurchaseSubscription(string productId, string? offerId)
    {
        if (offerId == null)
        {
            Service.Purchase(Id, productId);
            return;
        }

        Note(nameof(PurchaseSubscription));
        // Raised before the offer is looked up, so a failed search must still end in
        // PurchaseUpdated, as it does below.
        Service.InvokeWillPurchase(new ProductEventArgs(Id, productId));
        if (
            ProductCache.GetValueOrDefault(productId) is GoogleProduct product
            && FindOffer(product, offerId) is { } offer
        )
        {
            // If this subscription replaces another one, the token of the old purchase goes along;
            // otherwise it is null.
            Billing.Purchase(new StoreOrder(product.StoreId, FindReplaced(productId)?.Token, offer.Store.Token));
            return;
        }

        // An unknown product and an unknown offer both end here, and nothing is ordered.
        Fault(nameof(PurchaseSubscription), $"Product: {productId} doesn't contain definition for offerId: {offerId}");
        Service.InvokePurchaseUpdated(CreateFailedPurchase(productId, PurchaseFailureReason.ProductNotConfigured));
    }

    internal override Product CreateProduct(string productId, string storeProductId, ProductType type) =>
        new GoogleProduct(this, productId, storeProductId, type);

    /// <summary>
    /// Searches by the names of the configuration, not the store's. Each plan comes before its own
    /// offers, so a plan wins over its offer of the same name.
    /// </summary>
    private static GoogleSubscriptionBasePlan? FindOffer(GoogleProduct product, string offerId) =>
        product
            .SubscriptionBasePlans.SelectMany(static plan => plan.Offers.Prepend(plan))
            .FirstOrDefault(offer => offer.OfferId == offerId);
}

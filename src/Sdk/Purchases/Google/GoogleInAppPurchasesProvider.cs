using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;
using Orlith.InAppPurchases.Configuration;

namespace Orlith.InAppPurchases.Android.GooglePlayStore;

/// <summary>The store of the phone.</summary>
internal sealed class GoogleInAppPurchasesProvider : InAppPurchasesProvider, IGoogleInAppPurchasesProvider
{
    private string? _storeCountryCode;

    public override string Id => IGoogleInAppPurchasesProvider.ProviderId;

    public override string? StoreCountryCode =>
        string.IsNullOrWhiteSpace(_storeCountryCode) ? _storeCountryCode = Billing.StoreCountryCode : _storeCountryCode;

    internal override InAppPurchasesProviderConfigNode ConfigNode => Settings;

    internal static GooglePlayStoreConfigNode Settings => Core.Config.GetConfigNode<GooglePlayStoreConfigNode>();

    protected override bool ShouldAutomaticallyRestorePurchases => Settings.EnableAutomaticPurchaseRestoration;

    private static IBilling Billing => Handset.Current.Store;

    public override void Initialize()
    {
        base.Initialize();
        Billing.Listener = new GoogleInAppPurchasesNativeProxy(this, Billing);
        Billing.Initialize();
        // Whether the store is reached shows when it is asked for its prices.
        OnInitializationSucceeded();
    }

    public override void Deinitialize()
    {
        OnWillDeinitialize();
        Billing.Destroy();
        base.Deinitialize();
    }

    public override void RestorePurchases(bool shouldConsume)
    {
        base.RestorePurchases(shouldConsume);
        Billing.QueryPurchases();
    }

    public override void Purchase(IProduct product)
    {
        base.Purchase(product);
        Billing.Purchase(new StoreOrder(product.StoreId, FindReplaced(product.Id)?.Token));
    }

    public void PurchaseSubscription(string productId, string? offerId)
    {
        if (offerId == null)
        {
            Service.Purchase(Id, productId);
            return;
        }

        Note(nameof(PurchaseSubscription));
        Service.InvokeWillPurchase(new ProductEventArgs(Id, productId));
        if (
            ProductCache.GetValueOrDefault(productId) is GoogleProduct product
            && FindOffer(product, offerId) is { } offer
        )
        {
            Billing.Purchase(new StoreOrder(product.StoreId, FindReplaced(productId)?.Token, offer.Store.Token));
            return;
        }

        Fault(nameof(PurchaseSubscription), $"Product: {productId} doesn't contain definition for offerId: {offerId}");
        Service.InvokePurchaseUpdated(CreateFailedPurchase(productId, PurchaseFailureReason.ProductNotConfigured));
    }

    public override void Finalize(IPurchase purchase)
    {
        if (!PreflightFinalization(purchase))
            return;
        if (purchase.Product!.Type == ProductType.Consumable)
            Billing.Consume(purchase.Product.StoreId, purchase.Token);
        else
            Billing.Acknowledge(purchase.Product.StoreId, purchase.Token);
    }

    public override void StopSubscription(IProduct product) => Billing.StopSubscription(product.StoreId);

    internal override Product CreateProduct(string productId, string storeProductId, ProductType type) =>
        new GoogleProduct(this, productId, storeProductId, type);

    internal override Purchase CreatePurchase(string productId, string saveData)
    {
        var purchase = new GooglePurchase(this, productId, "");
        purchase.Restore(saveData);
        return purchase;
    }

    internal override Purchase CreateFailedPurchase(string productId, PurchaseFailureReason reason) =>
        new GoogleFailedPurchase(this, productId, reason);

    protected override void QueryInventory()
    {
        Note(nameof(QueryInventory));
        Billing.QueryInventory(
            StoreIds(static type => type is ProductType.Consumable or ProductType.NonConsumable),
            StoreIds(static type => type is ProductType.Subscription)
        );
    }

    private static GoogleSubscriptionBasePlan? FindOffer(GoogleProduct product, string offerId) =>
        product
            .SubscriptionBasePlans.SelectMany(static plan => plan.Offers.Prepend(plan))
            .FirstOrDefault(offer => offer.OfferId == offerId);

    private string[] StoreIds(Func<ProductType, bool> isWanted) =>
        [.. ProductCache.Values.Where(product => isWanted(product.Type)).Select(static product => product.StoreId)];

    /// <returns>The subscription whose place the bought one takes; null if there is none.</returns>
    private Purchase? FindReplaced(string productId) =>
        SubscriptionCache
            .GetValueOrDefault(productId, [])
            .Select(member =>
                PurchaseCache
                    .Values.Where(purchase => purchase.SubscriptionInfo is { Active: true })
                    .Where(purchase => purchase.Product?.Id == member)
                    .MaxBy(static purchase => purchase.Date)
            )
            .FirstOrDefault(static purchase => purchase != null);
}

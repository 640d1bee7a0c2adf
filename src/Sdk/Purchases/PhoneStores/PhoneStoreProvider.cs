using Device;
using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;
using Orlith.InAppPurchases.Configuration;

namespace Orlith.InAppPurchases.PhoneStores;

/// <summary>
/// A store that comes with the phone, and answers through its billing. A phone has one of them; all sell the same
/// products under the same ids.
/// </summary>
internal abstract class PhoneStoreProvider(string id, StoreBrand brand) : InAppPurchasesProvider
{
    private string? _storeCountryCode;

    public override string Id => id;

    public override string? StoreCountryCode =>
        string.IsNullOrWhiteSpace(_storeCountryCode) ? _storeCountryCode = Billing.StoreCountryCode : _storeCountryCode;

    public override bool IsOnThisDevice => Billing.Brand == brand;

    internal override InAppPurchasesProviderConfigNode ConfigNode => Settings;

    internal static GooglePlayStoreConfigNode Settings => Core.Config.GetConfigNode<GooglePlayStoreConfigNode>();

    protected override bool ShouldAutomaticallyRestorePurchases => Settings.EnableAutomaticPurchaseRestoration;

    protected static IBilling Billing => Handset.Current.Store;

    public override void Initialize()
    {
        base.Initialize();
        Billing.Listener = new BillingProxy(this, Billing);
        Billing.Initialize();
        // Whether the store can be reached is known when it is asked for its prices.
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

    public override void Purchase(IProduct product, string payload = "")
    {
        base.Purchase(product, payload);
        Billing.Purchase(new StoreOrder(product.StoreId, FindReplaced(product.Id)?.Token, Payload: payload));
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

    public override void ConsumeAll()
    {
        base.ConsumeAll();
        foreach (var purchase in PurchaseCache.Values.ToArray())
            if (purchase is { Finalized: false, Product: { Type: not ProductType.Subscription } product })
                Billing.Consume(product.StoreId, purchase.Token);
    }

    public override void StopSubscription(IProduct product) => Billing.StopSubscription(product.StoreId);

    internal override Product CreateProduct(string productId, string storeProductId, ProductType type) =>
        new PhoneProduct(this, productId, storeProductId, type);

    internal override Purchase CreatePurchase(string productId, string saveData)
    {
        var purchase = new PhonePurchase(this, productId, "");
        purchase.Restore(saveData);
        return purchase;
    }

    internal override Purchase CreateFailedPurchase(string productId, PurchaseFailureReason reason) =>
        new PhoneFailedPurchase(this, productId, reason);

    protected override void QueryInventory()
    {
        Note(nameof(QueryInventory));
        Billing.QueryInventory(
            StoreIds(static type => type is ProductType.Consumable or ProductType.NonConsumable),
            StoreIds(static type => type is ProductType.Subscription)
        );
    }

    /// <returns>The subscription that the bought one replaces; null if there is none.</returns>
    protected Purchase? FindReplaced(string productId) =>
        SubscriptionCache
            .GetValueOrDefault(productId, [])
            .Select(member =>
                PurchaseCache
                    .Values.Where(purchase => purchase.SubscriptionInfo is { Active: true })
                    .Where(purchase => purchase.Product?.Id == member)
                    .MaxBy(static purchase => purchase.Date)
            )
            .FirstOrDefault(static purchase => purchase != null);

    private string[] StoreIds(Func<ProductType, bool> isWanted) =>
        [.. ProductCache.Values.Where(product => isWanted(product.Type)).Select(static product => product.StoreId)];
}

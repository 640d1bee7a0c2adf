using Device;

namespace Orlith.InAppPurchases.PhoneStores;

/// <summary>Turns the store's answers into purchases like those of all stores.</summary>
internal sealed class BillingProxy(PhoneStoreProvider provider, IBilling billing) : IBillingListener
{
    public void InitializeSucceeded() => Note(nameof(InitializeSucceeded));

    public void InitializeFailed(string error) => Fault(nameof(InitializeFailed), error);

    public void QueryInventorySucceeded()
    {
        foreach (var details in billing.GetInventory())
            if (Find(details.ProductId) is { } product)
                product.Update(details);
        provider.OnQueryInventorySucceeded();
    }

    public void QueryInventoryFailed(string error)
    {
        Fault(nameof(QueryInventoryFailed), error);
        provider.OnQueryInventoryFailed();
    }

    public void QueryPurchasesStarted() => Note(nameof(QueryPurchasesStarted));

    public void QueryPurchasesSucceeded()
    {
        foreach (var told in billing.GetPurchases())
            Take(told);
        provider.OnRestorePurchasesSucceeded();
    }

    public void QueryPurchasesFailed(string error)
    {
        Fault(nameof(QueryPurchasesFailed), error);
        provider.OnRestorePurchasesFailed();
    }

    public void PurchaseUpdated(StorePurchase purchase) => Take(purchase);

    public void PurchaseFailed(StoreFailure failure)
    {
        Note($"{nameof(PurchaseFailed)} {failure}");
        provider.OnPurchaseUpdated(
            new PhoneFailedPurchase(
                provider,
                provider.GetProductId(failure.ProductId) ?? failure.ProductId,
                PhoneFailedPurchase.ReasonOf(failure.ResponseCode)
            )
            {
                BillingResponse = failure.ResponseCode,
                DebugMessage = failure.DebugMessage,
            }
        );
    }

    public void ConsumeSucceeded(string productId, string purchaseToken) => Finished(productId, purchaseToken);

    public void ConsumeFailed(string productId, string error) => NotFinished(productId, error);

    public void AcknowledgeSucceeded(string productId, string purchaseToken) => Finished(productId, purchaseToken);

    public void AcknowledgeFailed(string productId, string error) => NotFinished(productId, error);

    /// <summary>The game can't hand over products that aren't configured.</summary>
    private void Take(StorePurchase told)
    {
        var purchase = new PhonePurchase(provider, told);
        if (purchase.Product == null)
            return;

        SubscriptionTime? before = null;
        if (provider.PurchaseCache.TryGetValue(purchase.Token, out var known))
        {
            if (known is { State: PurchaseState.Succeeded, SubscriptionInfo: { } info })
                before = new SubscriptionTime(info.Active, info.ExpiryDate);
            known.Update(purchase);
        }
        else
            provider.PurchaseCache.Add(purchase.Token, known = purchase);
        provider.OnPurchaseUpdated(known);
        provider.OnSubscriptionChanged(known, before);
    }

    private void Finished(string storeProductId, string token)
    {
        if (!provider.PurchaseCache.TryGetValue(token, out var purchase))
        {
            purchase = new PhonePurchase(provider, provider.GetProductId(storeProductId) ?? storeProductId, token);
            // Receipts without a name would all count as one.
            if (token.Length > 0)
                provider.PurchaseCache.Add(token, purchase);
        }
        // If the store reports it twice, it is the same purchase.
        if (purchase.Finalized)
            return;
        purchase.Finalized = true;
        provider.OnPurchaseFinalizationSucceeded(purchase);
    }

    private void NotFinished(string storeProductId, string error)
    {
        Fault(nameof(NotFinished), $"ProductId: {storeProductId} Error: {error}");
        provider.OnPurchaseFinalizationFailed(provider.GetProductId(storeProductId), null);
    }

    private PhoneProduct? Find(string storeProductId) =>
        provider.ProductCache.Values.FirstOrDefault(product => product.StoreId == storeProductId) as PhoneProduct;

    private static void Note(string what) => Log.InfoFormat("{0} {1}::{2}", Defines.Tag, nameof(BillingProxy), what);

    private static void Fault(string where, string error) =>
        Log.ErrorFormat("{0} {1}::{2} Error: {3}", Defines.Tag, nameof(BillingProxy), where, error);
}

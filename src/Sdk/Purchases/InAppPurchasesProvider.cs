using Orlith.InAppPurchases.Configuration;

namespace Orlith.InAppPurchases;

/// <summary>
/// The common part of all stores: their products, the purchases, and what follows from an answer. A real one asks its
/// store and passes on the answers.
/// </summary>
public abstract class InAppPurchasesProvider : IInAppPurchasesProvider
{
    private LocalSubscriptions? _localSubscriptions;

    public abstract string Id { get; }
    public abstract string? StoreCountryCode { get; }
    public virtual bool TestMode => false;

    /// <summary>Whether this store is on this device. Another one of its kind may be there instead.</summary>
    public virtual bool IsOnThisDevice => true;
    public bool ProductsInitialized { get; private set; }

    /// <summary>The products by their ids, as the configuration lists them.</summary>
    internal Dictionary<string, Product> ProductCache { get; } = [];

    /// <summary>The purchases by their tokens.</summary>
    internal Dictionary<string, Purchase> PurchaseCache { get; } = [];

    /// <summary>For each subscription that others can replace, all subscriptions of its group.</summary>
    internal Dictionary<string, IReadOnlyList<string>> SubscriptionCache { get; } = [];

    internal InAppPurchasesService Service { get; set; } = null!;

    internal abstract InAppPurchasesProviderConfigNode ConfigNode { get; }

    /// <summary>True to ask for all purchases as soon as the prices are known.</summary>
    protected abstract bool ShouldAutomaticallyRestorePurchases { get; }

    private EventArgs Me => new(Id);

    private LocalSubscriptions Subscriptions => _localSubscriptions ??= new LocalSubscriptions(this);

    public IReadOnlyList<string> GetProductsByType(ProductType type) =>
        [
            .. ConfigNode
                .Products.Where(product => product.ProductType == type)
                .Select(static product => product.ProductId),
        ];

    public bool IsSubscriptionActive(string productId) =>
        PurchaseCache.Values.Any(purchase =>
            purchase is { State: PurchaseState.Succeeded, SubscriptionInfo.Active: true }
            && purchase.Product is { Type: ProductType.Subscription } product
            && product.Id == productId
        );

    public virtual void Initialize() => Note(nameof(Initialize));

    public virtual void Deinitialize()
    {
        Note(nameof(Deinitialize));
        ProductCache.Clear();
        PurchaseCache.Clear();
        SubscriptionCache.Clear();
        ProductsInitialized = false;
        Service.InvokeProviderDeinitialized(Me);
    }

    public void InitializeProducts()
    {
        Note(nameof(InitializeProducts));
        Service.InvokeWillInitializeProducts(Me);
        if (ProductsInitialized)
        {
            Service.InvokeProductsInitializationSucceeded(Me);
            return;
        }
        if (ConfigNode.Products.Count == 0)
        {
            Fault(nameof(InitializeProducts), "No products in config node");
            OnQueryInventoryFailed();
            return;
        }

        foreach (var product in ConfigNode.Products)
        {
            if (product.ProductType == ProductType.None)
                Note($"{nameof(InitializeProducts)} {product.ProductId} has no type, and only the store may know it.");
            ProductCache[product.ProductId] = CreateProduct(
                product.ProductId,
                product.StoreProductId,
                product.ProductType
            );
        }
        foreach (var group in ConfigNode.SubscriptionGroups)
        foreach (var member in group.ProductIds.Where(ProductCache.ContainsKey))
            SubscriptionCache[member] = group.ProductIds;
        Subscriptions.Load();
        QueryInventory();
    }

    public virtual void RestorePurchases(bool shouldConsume)
    {
        Note(nameof(RestorePurchases));
        Service.InvokeWillRestorePurchases(Me);
    }

    public virtual void Purchase(IProduct product, string payload = "")
    {
        Note($"{nameof(Purchase)} productId: {product.Id}");
        Service.InvokeWillPurchase(new ProductEventArgs(Id, product.Id));
    }

    public abstract void Finalize(IPurchase purchase);

    /// <summary>Uses up all that was paid for and not handed over, so that it can be bought again.</summary>
    public virtual void ConsumeAll() => Note(nameof(ConsumeAll));

    public abstract void StopSubscription(IProduct product);

    internal abstract Product CreateProduct(string productId, string storeProductId, ProductType type);

    /// <summary>Makes the purchase of a subscription that the device remembers.</summary>
    internal abstract Purchase CreatePurchase(string productId, string saveData);

    internal abstract Purchase CreateFailedPurchase(string productId, PurchaseFailureReason reason);

    /// <summary>Asks the store for the prices of all products.</summary>
    protected abstract void QueryInventory();

    /// <returns>False when there is nothing to finalise. That was reported already.</returns>
    protected bool PreflightFinalization(IPurchase purchase)
    {
        Service.InvokeWillFinalizePurchase(new PurchaseEventArgs(Id, purchase.Token));
        if (purchase is { Product: not null, Finalized: false })
            return true;

        Fault(nameof(Finalize), $"Provided purchase couldn't be finalized. Purchase.Token: {purchase.Token}");
        Service.InvokePurchaseFinalizationFailed(
            new ProductPurchaseEventArgs(Id, purchase.Product?.Id, purchase.Token)
        );
        return false;
    }

    internal string? GetProductId(string storeProductId) =>
        ProductCache.Values.FirstOrDefault(product => product.StoreId == storeProductId)?.Id;

    protected void OnInitializationSucceeded() => Service.InvokeProviderInitializationSucceeded(Me);

    protected void OnInitializationFailed() => Service.InvokeProviderInitializationFailed(Me);

    protected void OnWillDeinitialize() => Service.InvokeProviderWillDeinitialize(Me);

    internal void OnQueryInventorySucceeded()
    {
        Note(nameof(OnQueryInventorySucceeded));
        if (!ProductCache.Values.Any(static product => product.Initialized))
        {
            OnQueryInventoryFailed();
            return;
        }
        if (ProductsInitialized)
            return;

        ProductsInitialized = true;
        Service.InvokeProductsInitializationSucceeded(Me);
        if (ShouldAutomaticallyRestorePurchases)
            RestorePurchases(shouldConsume: true);
    }

    internal void OnQueryInventoryFailed()
    {
        Note(nameof(OnQueryInventoryFailed));
        ProductsInitialized = false;
        Service.InvokeProductsInitializationFailed(Me);
    }

    internal void OnRestorePurchasesSucceeded()
    {
        Note(nameof(OnRestorePurchasesSucceeded));
        Service.InvokeRestorePurchasesSucceeded(Me);
    }

    internal void OnRestorePurchasesFailed()
    {
        Note(nameof(OnRestorePurchasesFailed));
        Service.InvokeRestorePurchasesFailed(Me);
    }

    /// <summary>
    /// Passes on the store's news of a purchase. One that was paid but not handed over is finalised first, if the store
    /// does that by itself. The game is told afterwards.
    /// </summary>
    internal void OnPurchaseUpdated(IPurchase purchase)
    {
        Note($"{nameof(OnPurchaseUpdated)} State: {purchase.State} ProductId: {purchase.Product?.Id}");
        var isAutomatic = ConfigNode.ShouldFinalizePurchasesAutomatically && purchase.State == PurchaseState.Succeeded;
        if (isAutomatic && !purchase.Finalized)
            Finalize(purchase);
        else if (isAutomatic && purchase.Product is { Type: ProductType.Consumable } product)
            Service.InvokePurchaseUpdated(CreateFailedPurchase(product.Id, PurchaseFailureReason.AlreadyFinalized));
        else
            Service.InvokePurchaseUpdated(purchase);
    }

    internal void OnPurchaseFinalizationSucceeded(IPurchase purchase)
    {
        Note(nameof(OnPurchaseFinalizationSucceeded));
        Service.InvokePurchaseFinalizationSucceeded(purchase);
        if (ConfigNode.ShouldFinalizePurchasesAutomatically)
            Service.InvokePurchaseUpdated(purchase);
    }

    internal void OnPurchaseFinalizationFailed(string? productId, string? purchaseToken)
    {
        Note(nameof(OnPurchaseFinalizationFailed));
        Service.InvokePurchaseFinalizationFailed(new ProductPurchaseEventArgs(Id, productId, purchaseToken));
        if (ConfigNode.ShouldFinalizePurchasesAutomatically)
            Service.InvokePurchaseUpdated(CreateFailedPurchase(productId ?? "", PurchaseFailureReason.ConsumeFailed));
    }

    /// <summary>For a store that leaves a purchase as it is, so that callers don't wait for it any longer.</summary>
    protected void OnPurchaseFinalizationSkipped(IPurchase purchase) =>
        Service.InvokePurchaseFinalizationSkipped(purchase);

    /// <summary>Reports what has changed since the store's last news of a subscription, and remembers it.</summary>
    /// <param name="purchase">The subscription as it is now.</param>
    /// <param name="before">Its time before; null for one that was unknown, or not paid for.</param>
    internal void OnSubscriptionChanged(Purchase purchase, SubscriptionTime? before)
    {
        if (purchase.SubscriptionInfo is not { } now)
            return;

        var (wasActive, expiry) = before ?? default;
        if (now.Active)
        {
            // Purchases of another device bring no new revenue.
            if (now.ExpiryDate > expiry && (before != null || !purchase.Restored))
                OnSubscriptionRenewed(purchase);
            if (!wasActive && !purchase.Restored)
            {
                EndOthersOfGroup(purchase);
                OnSubscriptionStarted(purchase);
            }
        }
        else if (wasActive && purchase.Product is { } product)
            OnSubscriptionEnded(product.Id);
        Subscriptions.Save();
    }

    protected void OnSubscriptionStarted(IPurchase purchase) => Service.InvokeSubscriptionStarted(purchase);

    protected void OnSubscriptionRenewed(IPurchase purchase) => Service.InvokeSubscriptionRenewed(purchase);

    internal void OnSubscriptionEnded(string productId) =>
        Service.InvokeSubscriptionEnded(new ProductEventArgs(Id, productId));

    protected void Note(string what) => Log.InfoFormat("{0} {1}::{2}", Defines.Tag, GetType().Name, what);

    internal void Fault(string where, string what) =>
        Log.ErrorFormat("{0} {1}::{2} {3}", Defines.Tag, GetType().Name, where, what);

    private void EndOthersOfGroup(Purchase started)
    {
        if (started.Product is not { } product || !SubscriptionCache.TryGetValue(product.Id, out var group))
            return;

        foreach (var other in PurchaseCache.Values)
        {
            if (other is not { Product: { } ended, SubscriptionInfo: { Active: true } info })
                continue;
            if (ended.Id == product.Id || !group.Contains(ended.Id))
                continue;
            info.State = SubscriptionState.Inactive;
            OnSubscriptionEnded(ended.Id);
        }
    }
}

/// <param name="Expiry">The end in UTC.</param>
internal readonly record struct SubscriptionTime(bool WasActive, DateTime Expiry);

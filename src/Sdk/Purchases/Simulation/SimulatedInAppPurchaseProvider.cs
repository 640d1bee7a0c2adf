using Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;
using Orlith.InAppPurchases.Configuration;

namespace Orlith.InAppPurchases.Simulation;

/// <summary>
/// Sells what the real store sells, at one price, and answers within the call. It forgets all when it ends.
/// </summary>
internal sealed class SimulatedInAppPurchaseProvider : InAppPurchasesProvider, ISimulatedInAppProvider
{
    private const string UsualCountry = "US";

    private readonly Dictionary<string, PurchaseFailureReason> _productsToFail = [];
    private readonly Dictionary<string, SubscriptionSimulationData> _subscriptions = [];
    private string? _countryCode;
    private bool _isNetworkDown;

    public override string Id => ISimulatedInAppProvider.ProviderId;
    public override string StoreCountryCode => _countryCode ?? UsualCountry;
    public override bool TestMode => true;

    internal override InAppPurchasesProviderConfigNode ConfigNode =>
        Core.Config.GetConfigNode<GooglePlayStoreConfigNode>();

    protected override bool ShouldAutomaticallyRestorePurchases => true;

    public void SetSimulatedStoreCountryCode(string? countryCode) => _countryCode = countryCode;

    public void SetProductToAlwaysFail(string productId, PurchaseFailureReason reason) =>
        _productsToFail[productId] = reason;

    public void SetProductToAlwaysSucceed(string productId) => _productsToFail.Remove(productId);

    public void SetNetworkErrorSimulation(bool isEnabled) => _isNetworkDown = isEnabled;

    public void ResetSimulationSettings()
    {
        _countryCode = null;
        _productsToFail.Clear();
        _isNetworkDown = false;
        Note("Reset all simulation settings to defaults");
    }

    public override void Initialize()
    {
        base.Initialize();
        OnInitializationSucceeded();
    }

    public override void Deinitialize()
    {
        OnWillDeinitialize();
        base.Deinitialize();
    }

    public override void RestorePurchases(bool shouldConsume)
    {
        base.RestorePurchases(shouldConsume);
        if (_isNetworkDown)
            OnRestorePurchasesFailed();
        else
            OnRestorePurchasesSucceeded();
    }

    public override void Purchase(IProduct product, string payload = "")
    {
        base.Purchase(product, payload);
        var reason = _isNetworkDown
            ? PurchaseFailureReason.PurchasingUnavailable
            : _productsToFail.GetValueOrDefault(product.Id);
        if (_isNetworkDown || _productsToFail.ContainsKey(product.Id))
        {
            OnPurchaseUpdated(CreateFailedPurchase(product.Id, reason));
            return;
        }

        var purchase = product.Type == ProductType.Subscription ? Subscribe(product.Id) : Sell(product.Id);
        purchase.Payload = payload;
        OnPurchaseUpdated(purchase);
    }

    public override void Finalize(IPurchase purchase)
    {
        if (!PreflightFinalization(purchase))
            return;
        if (_isNetworkDown)
        {
            OnPurchaseFinalizationFailed(purchase.Product!.Id, purchase.Token);
            return;
        }

        ((Purchase)purchase).Finalized = true;
        OnPurchaseFinalizationSucceeded(purchase);
    }

    public override void StopSubscription(IProduct product) => CancelSubscription(product.Id);

    public void StartSubscription(string productId)
    {
        if (ProductCache.ContainsKey(productId))
            Subscribe(productId);
    }

    public void RenewSubscription(string productId)
    {
        if (!GetSubscriptionState(productId))
            return;
        _subscriptions[productId].Renew();
        OnSubscriptionRenewed(Note(productId, _subscriptions[productId]));
    }

    public void ExpireSubscription(string productId) => End(productId, isCancelled: false);

    public void CancelSubscription(string productId) => End(productId, isCancelled: true);

    public bool GetSubscriptionState(string productId) =>
        _subscriptions.TryGetValue(productId, out var subscription) && subscription.IsActive;

    public string? GetSubscriptionInfo(string productId) => _subscriptions.GetValueOrDefault(productId)?.ToString();

    internal override Product CreateProduct(string productId, string storeProductId, ProductType type) =>
        new SimulatedProduct(this, productId, storeProductId, type);

    internal override Purchase CreatePurchase(string productId, string saveData)
    {
        var purchase = new SimulatedPurchase(this, productId, "");
        purchase.Restore(saveData);
        return purchase;
    }

    internal override Purchase CreateFailedPurchase(string productId, PurchaseFailureReason reason) =>
        new SimulatedFailedPurchase(this, productId, reason);

    protected override void QueryInventory()
    {
        if (_isNetworkDown)
            OnQueryInventoryFailed();
        else
            OnQueryInventorySucceeded();
    }

    private Purchase Sell(string productId)
    {
        var purchase = new SimulatedPurchase(this, productId, $"sim_{productId}_{SimpleGuid.NewGuid(length: 22)}");
        PurchaseCache.Add(purchase.Token, purchase);
        return purchase;
    }

    private Purchase Subscribe(string productId)
    {
        if (!_subscriptions.TryGetValue(productId, out var subscription))
            _subscriptions[productId] = subscription = new SubscriptionSimulationData(
                $"sim_sub_{productId}_{SimpleGuid.NewGuid(length: 22)}"
            );

        subscription.Start();
        var purchase = Note(productId, subscription);
        OnSubscriptionStarted(purchase);
        foreach (var group in ConfigNode.SubscriptionGroups.Where(group => group.ProductIds.Contains(productId)))
        foreach (var other in group.ProductIds)
            if (other != productId && GetSubscriptionState(other))
                ExpireSubscription(other);
        return purchase;
    }

    private void End(string productId, bool isCancelled)
    {
        if (!_subscriptions.TryGetValue(productId, out var subscription))
        {
            Note($"Subscription was not active {productId}");
            return;
        }

        subscription.End(isCancelled);
        Note(productId, subscription);
        OnSubscriptionEnded(productId);
    }

    /// <summary>Keeps the purchase of a subscription as the tester has left it.</summary>
    private Purchase Note(string productId, SubscriptionSimulationData subscription)
    {
        if (!PurchaseCache.TryGetValue(subscription.PurchaseToken, out var purchase))
            PurchaseCache[subscription.PurchaseToken] = purchase = new SimulatedPurchase(
                this,
                productId,
                subscription.PurchaseToken
            );
        purchase.Finalized = true;
        purchase.SubscriptionInfo = new SubscriptionInfo(subscription.ExpiryDate);
        return purchase;
    }

    private sealed class SimulatedProduct : Product
    {
        public SimulatedProduct(InAppPurchasesProvider provider, string id, string storeId, ProductType type)
            : base(provider, id, storeId, type)
        {
            Initialized = true;
            (Price, TrimmedPrice, PriceAmount, CurrencyCode) = ("$0.99", "0.99", 0.99, "USD");
            OriginalJson = $$"""{"simulated": true, "productId": "{{id}}"}""";
        }
    }

    private sealed class SimulatedPurchase : Purchase
    {
        public SimulatedPurchase(InAppPurchasesProvider provider, string productId, string token)
            : base(provider, productId, token)
        {
            Date = Game.Current.Clock.GetUtcNow().UtcDateTime;
            BaseCost = "0.145";
            Sandboxed = true;
        }
    }

    private sealed class SimulatedFailedPurchase(
        InAppPurchasesProvider provider,
        string productId,
        PurchaseFailureReason reason
    ) : FailedPurchase(provider, productId, reason);
}

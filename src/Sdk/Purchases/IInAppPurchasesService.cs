namespace Orlith.InAppPurchases;

/// <summary>Sells the products of all stores. Everything is answered by events, on the game's thread.</summary>
[ServiceIdentifyingType]
public interface IInAppPurchasesService : IAsyncCoreService
{
    event Action<EventArgs>? ProviderInitializationSucceeded;
    event Action<EventArgs>? ProviderInitializationFailed;
    event Action<EventArgs>? ProviderWillDeinitialize;
    event Action<EventArgs>? ProviderDeinitialized;

    event Action? ProductsInitializationStarted;

    /// <summary>Raised when all stores have answered, whether they sell or not.</summary>
    event Action? ProductsInitializationFinished;
    event Action<EventArgs>? WillInitializeProducts;
    event Action<EventArgs>? ProductsInitializationSucceeded;
    event Action<EventArgs>? ProductsInitializationFailed;

    event Action? RestorePurchasesStarted;

    /// <inheritdoc cref="ProductsInitializationFinished"/>
    event Action? RestorePurchasesFinished;
    event Action<EventArgs>? WillRestorePurchases;
    event Action<EventArgs>? RestorePurchasesSucceeded;
    event Action<EventArgs>? RestorePurchasesFailed;

    event Action<ProductEventArgs>? WillPurchase;

    /// <summary>
    /// Raised with the result of a purchase, even of one from another session. This can come more than once: only the
    /// purchase's token tells whether the buyer has got it already.
    /// </summary>
    event Action<IPurchase>? PurchaseUpdated;

    event Action<PurchaseEventArgs>? WillFinalizePurchase;
    event Action<IPurchase>? PurchaseFinalizationSucceeded;
    event Action<ProductPurchaseEventArgs>? PurchaseFinalizationFailed;

    /// <summary>Raised when a store has decided to leave a purchase as it is.</summary>
    event Action<IPurchase>? PurchaseFinalizationSkipped;

    event Action<IPurchase>? SubscriptionStarted;
    event Action<ProductEventArgs>? SubscriptionEnded;
    event Action<IPurchase>? SubscriptionRenewed;

    IEnumerable<IProduct> Products { get; }
    IEnumerable<IPurchase> Purchases { get; }

    /// <summary>The store that sells; null when nothing can be sold.</summary>
    IInAppPurchasesProvider? DefaultProvider { get; }

    bool ProductsInitialized(string? providerId);

    bool TestMode(string? providerId);

    string? StoreCountryCode(string? providerId);

    T? GetProvider<T>()
        where T : class;

    IInAppPurchasesProvider? GetProvider(string? providerId);

    IProduct? GetProduct(string productId);

    IProduct? GetProduct(string? providerId, string productId);

    IPurchase? GetPurchase(string purchaseToken);

    /// <summary>Asks all stores for their prices, unless they are being asked already.</summary>
    void InitializeProducts();

    /// <summary>Asks all stores for all purchases, unless they are being asked already.</summary>
    void RestorePurchases(bool shouldConsume = true);

    /// <summary>Buys a product of the default store.</summary>
    void Purchase(string productId);

    void Purchase(string? providerId, string productId);

    /// <inheritdoc cref="IInAppPurchasesProvider.Purchase"/>
    void Purchase(IProduct product, string payload = "");

    /// <summary>Tells the store that the buyer has got what he has paid for.</summary>
    void Finalize(string purchaseToken);

    /// <inheritdoc cref="Finalize(string)"/>
    void Finalize(IPurchase purchase);
}

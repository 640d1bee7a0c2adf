namespace Orlith.InAppPurchases;

/// <summary>A store.</summary>
public interface IInAppPurchasesProvider
{
    string Id { get; }

    /// <summary>The country in two letters; null if unknown.</summary>
    string? StoreCountryCode { get; }

    /// <summary>True if no real money is taken.</summary>
    bool TestMode { get; }

    /// <summary>True if the store has sent the prices.</summary>
    bool ProductsInitialized { get; }

    IReadOnlyList<string> GetProductsByType(ProductType type);

    bool IsSubscriptionActive(string productId);

    void RestorePurchases(bool shouldConsume);

    /// <param name="payload">A text that comes back with the purchase, also in another session.</param>
    void Purchase(IProduct product, string payload = "");

    void Finalize(IPurchase purchase);

    /// <summary>Stops a subscription. It lasts as long as it is paid for, and is not renewed.</summary>
    void StopSubscription(IProduct product);
}

/// <summary>A store that needs no prices, for code that sells without a real one.</summary>
public interface IDummyInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "dummy";

    void DummyPurchase(string productId);
}

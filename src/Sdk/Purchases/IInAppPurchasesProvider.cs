namespace Orlith.InAppPurchases;

/// <summary>A store.</summary>
public interface IInAppPurchasesProvider
{
    string Id { get; }

    /// <summary>Two letters; null if unknown.</summary>
    string? StoreCountryCode { get; }

    /// <summary>No real money is taken.</summary>
    bool TestMode { get; }

    /// <summary>The store has told the prices.</summary>
    bool ProductsInitialized { get; }

    IReadOnlyList<string> GetProductsByType(ProductType type);

    bool IsSubscriptionActive(string productId);

    void RestorePurchases(bool shouldConsume);

    /// <param name="payload">Comes back with the purchase, also in another session.</param>
    void Purchase(IProduct product, string payload = "");

    void Finalize(IPurchase purchase);

    /// <summary>It lasts as long as it is paid for, and is not paid for again.</summary>
    void StopSubscription(IProduct product);
}

/// <summary>For somebody who wants to sell without a store: it needs no prices.</summary>
public interface IDummyInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "dummy";

    void DummyPurchase(string productId);
}

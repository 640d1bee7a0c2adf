namespace Device;

/// <summary>
/// What the phone's store offers to programs. Each request is answered through the <see cref="Listener"/> in a later
/// frame, or never. Product ids are those of the store.
/// </summary>
public interface IBilling
{
    IBillingListener? Listener { get; set; }

    /// <summary>Whose store this phone has.</summary>
    StoreBrand Brand { get; }

    string? StoreCountryCode { get; }

    void Initialize();

    /// <summary>Nothing is answered any more.</summary>
    void Destroy();

    void QueryInventory(IReadOnlyList<string> oneTimeProducts, IReadOnlyList<string> subscriptions);

    /// <summary>What the last query has found.</summary>
    IReadOnlyList<StoreProduct> GetInventory();

    void QueryPurchases();

    /// <inheritdoc cref="GetInventory"/>
    IReadOnlyList<StorePurchase> GetPurchases();

    void Purchase(StoreOrder order);

    /// <summary>The buyer keeps what he has paid for and does not pay again.</summary>
    void StopSubscription(string productId);

    /// <summary>The buyer has got what was paid for and may buy it again.</summary>
    void Consume(string productId, string purchaseToken);

    /// <summary>The buyer has got what was paid for and keeps it.</summary>
    void Acknowledge(string productId, string purchaseToken);
}

/// <summary>Hears the store's answers, on the game's thread.</summary>
public interface IBillingListener
{
    void InitializeSucceeded();
    void InitializeFailed(string error);
    void QueryInventorySucceeded();
    void QueryInventoryFailed(string error);
    void QueryPurchasesStarted();
    void QueryPurchasesSucceeded();
    void QueryPurchasesFailed(string error);

    /// <summary>Also for purchases that nobody has asked for in this run.</summary>
    void PurchaseUpdated(StorePurchase purchase);

    void PurchaseFailed(StoreFailure failure);
    void ConsumeSucceeded(string productId, string purchaseToken);
    void ConsumeFailed(string productId, string error);
    void AcknowledgeSucceeded(string productId, string purchaseToken);
    void AcknowledgeFailed(string productId, string error);
}

/// <param name="ReplacedToken">The purchase of a subscription that ends with this one.</param>
/// <param name="OfferToken">Which plan or offer of a subscription; null for the first.</param>
/// <param name="Payload">What the program wants to read on the receipt.</param>
public sealed record StoreOrder(
    string ProductId,
    string? ReplacedToken = null,
    string? OfferToken = null,
    string Payload = ""
);

/// <param name="ResponseCode">1: the buyer has changed his mind; 7: he has it already; see <see cref="BillingResponse"/>.</param>
public sealed record StoreFailure(string ProductId, BillingResponse ResponseCode, string DebugMessage);

public enum BillingResponse
{
    ServiceDisconnected = -1,
    Ok = 0,
    UserCanceled = 1,
    BillingUnavailable = 3,
    ItemUnavailable = 4,
    Error = 6,
    ItemAlreadyOwned = 7,
    NetworkError = 12,
}

public enum StoreBrand
{
    Google,
    Apple,
    Samsung,
    Xiaomi,
    Epic,
    Amazon,
}

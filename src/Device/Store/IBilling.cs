namespace Device;

/// <summary>
/// What the phone's store offers to programs. Each request is answered through the <see cref="Listener"/> in a later
/// frame, or never. Products have the identifiers of the store.
/// </summary>
public interface IBilling
{
    IBillingListener? Listener { get; set; }

    /// <summary>The company whose store this phone has.</summary>
    StoreBrand Brand { get; }

    string? StoreCountryCode { get; }

    void Initialize();

    /// <summary>Ends all answers.</summary>
    void Destroy();

    void QueryInventory(IReadOnlyList<string> oneTimeProducts, IReadOnlyList<string> subscriptions);

    /// <summary>The results of the last query.</summary>
    IReadOnlyList<StoreProduct> GetInventory();

    void QueryPurchases();

    /// <inheritdoc cref="GetInventory"/>
    IReadOnlyList<StorePurchase> GetPurchases();

    void Purchase(StoreOrder order);

    /// <summary>Ends a subscription. The buyer keeps what he has paid for and doesn't pay again.</summary>
    void StopSubscription(string productId);

    /// <summary>Tells the store that the buyer has got what he paid for, and may buy it again.</summary>
    void Consume(string productId, string purchaseToken);

    /// <summary>Tells the store that the buyer has got what he paid for, and keeps it.</summary>
    void Acknowledge(string productId, string purchaseToken);
}

/// <summary>Gets the store's answers, on the game's thread.</summary>
public interface IBillingListener
{
    void InitializeSucceeded();
    void InitializeFailed(string error);
    void QueryInventorySucceeded();
    void QueryInventoryFailed(string error);
    void QueryPurchasesStarted();
    void QueryPurchasesSucceeded();
    void QueryPurchasesFailed(string error);

    /// <summary>Called for each purchase, even one that the program didn't ask for since it began.</summary>
    void PurchaseUpdated(StorePurchase purchase);

    void PurchaseFailed(StoreFailure failure);
    void ConsumeSucceeded(string productId, string purchaseToken);
    void ConsumeFailed(string productId, string error);
    void AcknowledgeSucceeded(string productId, string purchaseToken);
    void AcknowledgeFailed(string productId, string error);
}

/// <param name="ReplacedToken">The token of a subscription that ends with this purchase.</param>
/// <param name="OfferToken">The token of a subscription's plan or offer; null for the first one.</param>
/// <param name="Payload">A text that the program wants to read on the receipt.</param>
public sealed record StoreOrder(
    string ProductId,
    string? ReplacedToken = null,
    string? OfferToken = null,
    string Payload = ""
);

/// <param name="ResponseCode">
/// UserCanceled: the buyer has changed his mind; ItemAlreadyOwned: he has it already.
/// </param>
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

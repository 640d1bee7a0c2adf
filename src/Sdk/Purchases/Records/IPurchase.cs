namespace Orlith.InAppPurchases;

/// <summary>A purchase as a store tells it, or a try that failed.</summary>
public interface IPurchase
{
    IInAppPurchasesProvider Provider { get; }
    PurchaseState State { get; }

    /// <summary>Null for what the configuration doesn't know.</summary>
    IProduct? Product { get; }

    /// <summary>The store's name for this one purchase; empty for failed ones.</summary>
    string Token { get; }

    /// <summary>What the game has sent with its order.</summary>
    string Payload { get; }

    /// <summary>In UTC; the year 1 if unknown.</summary>
    DateTime Date { get; }

    /// <summary>The store tells of it again.</summary>
    bool Restored { get; }

    /// <summary>For revenue reports; empty if unknown.</summary>
    string BaseCost { get; }

    /// <summary>Nobody has paid real money.</summary>
    bool Sandboxed { get; }

    ISubscriptionInfo? SubscriptionInfo { get; }

    /// <summary>The store knows that the buyer has got it.</summary>
    bool Finalized { get; }

    PurchaseFailureReason FailureReason { get; }
}

/// <summary>The numbers stand in reports.</summary>
public enum PurchaseState
{
    /// <summary>Neither paid nor awaited: the money was given back.</summary>
    Unspecified = 0,
    Succeeded = 1,
    Failed = 2,

    /// <summary>The money is on its way.</summary>
    Pending = 3,
}

/// <inheritdoc cref="PurchaseState"/>
public enum PurchaseFailureReason
{
    None = 0,
    PurchasingUnavailable = 1,
    ProductNotConfigured = 2,
    AlreadyOwned = 3,
    AlreadyFinalized = 4,
    UserCancelled = 5,
    ConsumeFailed = 7,
}

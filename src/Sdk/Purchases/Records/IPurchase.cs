namespace Orlith.InAppPurchases;

/// <summary>A purchase as a store reports it, or an attempt that failed.</summary>
public interface IPurchase
{
    IInAppPurchasesProvider Provider { get; }
    PurchaseState State { get; }

    /// <summary>The product; null if the configuration doesn't know it.</summary>
    IProduct? Product { get; }

    /// <summary>The store's name for this one purchase; empty for failed ones.</summary>
    string Token { get; }

    /// <summary>The text that the game has sent with its order.</summary>
    string Payload { get; }

    /// <summary>The time in UTC; the year 1 if unknown.</summary>
    DateTime Date { get; }

    /// <summary>True if the store has reported it before.</summary>
    bool Restored { get; }

    /// <summary>The price for revenue reports; empty if unknown.</summary>
    string BaseCost { get; }

    /// <summary>True if no real money was paid.</summary>
    bool Sandboxed { get; }

    ISubscriptionInfo? SubscriptionInfo { get; }

    /// <summary>True if the store knows that the buyer has got it.</summary>
    bool Finalized { get; }

    PurchaseFailureReason FailureReason { get; }
}

/// <summary>The states of a purchase. Reports contain their numbers.</summary>
public enum PurchaseState
{
    /// <summary>It is neither paid nor awaited: the money was given back.</summary>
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

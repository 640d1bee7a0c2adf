namespace Orlith.InAppPurchases.Simulation;

/// <summary>A store that does what a tester tells it.</summary>
public interface ISimulatedInAppProvider : IInAppPurchasesProvider
{
    const string ProviderId = "simulated";

    /// <param name="countryCode">Null for the usual one.</param>
    void SetSimulatedStoreCountryCode(string? countryCode);

    void SetProductToAlwaysFail(string productId, PurchaseFailureReason reason);

    void SetProductToAlwaysSucceed(string productId);

    /// <summary>True to simulate that the store can't be reached.</summary>
    void SetNetworkErrorSimulation(bool isEnabled);

    /// <summary>Sells from the usual country again, without any failures. Subscriptions stay as they are.</summary>
    void ResetSimulationSettings();

    /// <summary>Starts a subscription for an hour. It replaces others of its group.</summary>
    void StartSubscription(string productId);

    /// <summary>Renews a subscription for another hour.</summary>
    void RenewSubscription(string productId);

    void ExpireSubscription(string productId);

    void CancelSubscription(string productId);

    bool GetSubscriptionState(string productId);

    /// <returns>Null for one that was never started.</returns>
    string? GetSubscriptionInfo(string productId);
}

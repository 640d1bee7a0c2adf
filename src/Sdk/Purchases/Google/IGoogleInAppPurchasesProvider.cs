namespace Orlith.InAppPurchases.Android.GooglePlayStore;

public interface IGoogleInAppPurchasesProvider : IInAppPurchasesProvider
{
    const string ProviderId = "androidGooglePlayStore";

    /// <param name="offerId">A plan or an offer of the configuration; null for the usual one.</param>
    void PurchaseSubscription(string productId, string? offerId);
}

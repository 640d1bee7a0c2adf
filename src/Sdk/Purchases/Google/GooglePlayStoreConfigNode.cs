/*
 * Maps the game's names for subscriptions, plans and offers to the store's ids, as a tree of three
 * levels. GoogleProduct picks the entry for its own id, and the store's plans are then matched
 * against it; a plan that isn't listed here is left out.
 */
namespace Orlith.InAppPurchases.Android.GooglePlayStore.Configuration;

public sealed class GooglePlayStoreConfigNode : InAppPurchases.Configuration.InAppPurchasesProviderConfigNode
{
    public const string ConfigKey = "iapsAndroidGooglePlayStore";

    public override string Key => ConfigKey;

    /// <summary>The plans of subscriptions that the game knows, and their names.</summary>
    public List<GoogleSubscriptionBasePlansAndOffersDefinition> SubscriptionBasePlansAndOffers { get; set; } = [];

    public bool EnableAutomaticPurchaseRestoration { get; set; } = true;
}

public sealed class GoogleSubscriptionBasePlansAndOffersDefinition
{
    /// <summary>The game's id of the subscription.</summary>
    public string SubscriptionProductId { get; set; } = "";

    public List<GoogleSubscriptionBasePlanDefinition> BasePlans { get; set; } = [];
}

public sealed class GoogleSubscriptionBasePlanDefinition
{
    /// <summary>
    /// The name that the game passes to PurchaseSubscription to buy the plan itself.
    /// </summary>
    public string BasePlanId { get; set; } = "";
    public string StoreBasePlanId { get; set; } = "";
    public List<GoogleSubscriptionOfferDefinition> Offers { get; set; } = [];
}

public sealed class GoogleSubscriptionOfferDefinition
{
    public string OfferId { get; set; } = "";
    /// <summary>
    /// Looked up only within the store's plan above it, so two plans may have offers with the same
    /// store id.
    /// </summary>
    public string StoreOfferId { get; set; } = "";
}

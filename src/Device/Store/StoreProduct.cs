namespace Device;

/// <summary>The store's description of a product.</summary>
/// <param name="Type">"IAP" or "SUBSCRIPTION".</param>
/// <param name="Price">The price of a product that is bought once; null for a subscription.</param>
/// <param name="Offers">The plans of a subscription and their offers; null for other products.</param>
public sealed record StoreProduct(
    string ProductId,
    string Type,
    string OriginalJson,
    StorePrice? Price,
    IReadOnlyList<StoreSubscriptionOffer>? Offers = null
);

/// <param name="Formatted">The text that the buyer reads, with the sign of the currency.</param>
/// <param name="AmountMicros">The amount in millionths.</param>
public sealed record StorePrice(string Formatted, long AmountMicros, string CurrencyCode);

/// <summary>A plan of a subscription, or an offer for a plan.</summary>
/// <param name="OfferId">The offer's identifier; null for the plan itself.</param>
/// <param name="Token">The text with which exactly this can be ordered.</param>
/// <param name="Phases">The prices in the order in which they are paid.</param>
public sealed record StoreSubscriptionOffer(
    string BasePlanId,
    string? OfferId,
    string Token,
    IReadOnlyList<string> Tags,
    IReadOnlyList<StorePrice> Phases
);

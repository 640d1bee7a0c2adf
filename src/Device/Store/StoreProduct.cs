namespace Device;

/// <summary>What the store tells about a product.</summary>
/// <param name="Type">"IAP" or "SUBSCRIPTION".</param>
/// <param name="Price">The price of what is bought once.</param>
/// <param name="Offers">The plans of a subscription, and what is offered with them.</param>
public sealed record StoreProduct(
    string ProductId,
    string Type,
    string OriginalJson,
    StorePrice? Price,
    IReadOnlyList<StoreSubscriptionOffer>? Offers = null
);

/// <param name="Formatted">As the buyer reads it, with the sign of the currency.</param>
/// <param name="AmountMicros">In millionths.</param>
public sealed record StorePrice(string Formatted, long AmountMicros, string CurrencyCode);

/// <summary>A plan of a subscription, or an offer that belongs to one.</summary>
/// <param name="OfferId">Null for the plan itself.</param>
/// <param name="Token">Orders exactly this.</param>
/// <param name="Phases">What is paid first, and then.</param>
public sealed record StoreSubscriptionOffer(
    string BasePlanId,
    string? OfferId,
    string Token,
    IReadOnlyList<string> Tags,
    IReadOnlyList<StorePrice> Phases
);

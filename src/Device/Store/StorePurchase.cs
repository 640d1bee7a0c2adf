namespace Device;

/// <summary>The store's description of a purchase.</summary>
/// <param name="State">1 if it is paid; 2 if the money is on its way; 0 if neither, as after a refund.</param>
/// <param name="PurchaseTime">Milliseconds since 1970.</param>
/// <param name="IsRestored">Whether the buyer has got the product before.</param>
/// <param name="OriginalJson">The text that <paramref name="Signature"/> signs.</param>
/// <param name="ExpiryTime">Milliseconds since 1970; 0 if the purchase doesn't end.</param>
/// <param name="IsRenewing">Whether it will be paid for again when that time is over.</param>
/// <param name="Dollars">The price in dollars, whatever currency was paid in; 0 if unknown.</param>
/// <param name="Payload">The text that came with the order.</param>
public sealed record StorePurchase(
    string ProductId,
    int State,
    string PurchaseToken,
    string OrderId,
    int Quantity,
    long PurchaseTime,
    bool IsRestored,
    string OriginalJson,
    string Signature = "",
    long ExpiryTime = 0,
    bool IsRenewing = false,
    decimal Dollars = 0,
    string Payload = ""
);

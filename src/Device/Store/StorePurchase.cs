namespace Device;

/// <summary>What the store tells about a purchase.</summary>
/// <param name="State">1: paid; 2: the money is on its way; 0: neither, as after it was given back.</param>
/// <param name="PurchaseTime">Milliseconds since 1970.</param>
/// <param name="IsRestored">The buyer has got it before.</param>
/// <param name="OriginalJson">What <paramref name="Signature"/> signs.</param>
/// <param name="ExpiryTime">Milliseconds since 1970; 0 for what does not end.</param>
/// <param name="IsRenewing">It will be paid for again when that time is over.</param>
/// <param name="Dollars">What it cost, whatever currency was paid in; 0 if unknown.</param>
/// <param name="Payload">What came with the order.</param>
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

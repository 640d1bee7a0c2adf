using System.Globalization;
using Device;

namespace Orlith.InAppPurchases.PhoneStores;

/// <summary>The data with which servers check a purchase.</summary>
public interface IPhonePurchase : IPurchase
{
    string OriginalJson { get; }
    string Signature { get; }
    string OrderId { get; }
    int Quantity { get; }
}

internal sealed class PhonePurchase : Purchase, IPhonePurchase
{
    public PhonePurchase(InAppPurchasesProvider provider, StorePurchase told)
        : base(provider)
    {
        State = told.State switch
        {
            1 => PurchaseState.Succeeded,
            2 => PurchaseState.Pending,
            _ => PurchaseState.Unspecified,
        };
        Token = told.PurchaseToken;
        Restored = told.IsRestored;
        OriginalJson = told.OriginalJson;
        Signature = told.Signature;
        OrderId = told.OrderId;
        Quantity = told.Quantity;
        Payload = told.Payload;
        BaseCost = told.Dollars > 0 ? told.Dollars.ToString(CultureInfo.InvariantCulture) : "";
        Finalized = IsAcknowledged(told.OriginalJson);
        Product = provider.ProductCache.Values.FirstOrDefault(product => product.StoreId == told.ProductId);
        Date = TimeOf(told.PurchaseTime);
        if (told.ExpiryTime <= 0)
            return;
        SubscriptionInfo = new SubscriptionInfo(TimeOf(told.ExpiryTime)) { Renews = told.IsRenewing };
        if (State != PurchaseState.Succeeded)
            SubscriptionInfo.State = SubscriptionState.Inactive;
    }

    public PhonePurchase(InAppPurchasesProvider provider, string productId, string token)
        : base(provider, productId, token) { }

    public string OriginalJson { get; private set; } = "";
    public string Signature { get; private set; } = "";
    public string OrderId { get; private set; } = "";
    public int Quantity { get; private set; } = 1;

    public override void Update(Purchase other)
    {
        var wasFinalized = Finalized;
        base.Update(other);
        // An older answer doesn't know what the store was told meanwhile.
        Finalized |= wasFinalized;
        if (other is PhonePurchase told)
            (OriginalJson, Signature, OrderId, Quantity) = (
                told.OriginalJson,
                told.Signature,
                told.OrderId,
                told.Quantity
            );
    }

    private static DateTime TimeOf(long milliseconds) =>
        milliseconds > 0 ? DateTime.UnixEpoch.AddMilliseconds(milliseconds) : default;

    private static bool IsAcknowledged(string json)
    {
        try
        {
            return bool.TryParse(Json.GetPropertyTreeFromJson(json).GetProperty("acknowledged")?.Value, out var isSo)
                && isSo;
        }
        catch (InvalidJsonFormatException)
        {
            return false;
        }
    }
}

public interface IPhoneFailedPurchase : IPurchase
{
    BillingResponse BillingResponse { get; }
    string DebugMessage { get; }
}

internal sealed class PhoneFailedPurchase(
    InAppPurchasesProvider provider,
    string productId,
    PurchaseFailureReason reason
) : FailedPurchase(provider, productId, reason), IPhoneFailedPurchase
{
    public BillingResponse BillingResponse { get; init; }
    public string DebugMessage { get; init; } = "";

    public static PurchaseFailureReason ReasonOf(BillingResponse response) =>
        (int)response switch
        {
            -3 or -2 or -1 or 2 or 3 or 12 => PurchaseFailureReason.PurchasingUnavailable,
            1 => PurchaseFailureReason.UserCancelled,
            4 => PurchaseFailureReason.ProductNotConfigured,
            7 => PurchaseFailureReason.AlreadyOwned,
            _ => PurchaseFailureReason.None,
        };
}

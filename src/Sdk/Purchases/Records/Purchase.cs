namespace Orlith.InAppPurchases;

/// <summary>A purchase in a store. Each store has a class of its own, which fills in the store's data.</summary>
public abstract class Purchase : IPurchase
{
    private const string KeyPurchaseToken = "pt";
    private const string KeySubscriptionInfo = "si";

    private readonly InAppPurchasesProvider _provider;

    protected Purchase(InAppPurchasesProvider provider) => _provider = provider;

    protected Purchase(InAppPurchasesProvider provider, string productId, string token = "")
        : this(provider)
    {
        State = PurchaseState.Succeeded;
        Token = token;
        FindProduct(productId);
    }

    public IInAppPurchasesProvider Provider => _provider;
    public PurchaseState State { get; set; }
    public IProduct? Product { get; set; }
    public string Token { get; set; } = "";
    public string Payload { get; set; } = "";
    public DateTime Date { get; set; }
    public bool Restored { get; set; }
    public string BaseCost { get; set; } = "";
    public bool Sandboxed { get; set; }
    public SubscriptionInfo? SubscriptionInfo { get; set; }
    public bool Finalized { get; set; }
    public PurchaseFailureReason FailureReason { get; set; }

    /// <summary>True if this device remembers it.</summary>
    public bool Cached { get; set; }

    ISubscriptionInfo? IPurchase.SubscriptionInfo => SubscriptionInfo;

    /// <summary>Takes over newer data of the store.</summary>
    public virtual void Update(Purchase other)
    {
        State = other.State;
        if (other.Product != null && Product is Product own)
            own.Update(other.Product);
        else
            Product = other.Product ?? Product;
        Token = other.Token.Length > 0 ? other.Token : Token;
        Payload = other.Payload.Length > 0 ? other.Payload : Payload;
        Date = other.Date != default ? other.Date : Date;
        Restored = other.Restored;
        BaseCost = other.BaseCost.Length > 0 ? other.BaseCost : BaseCost;
        Sandboxed = other.Sandboxed;
        Finalized = other.Finalized;
        if (SubscriptionInfo != null && other.SubscriptionInfo != null)
            SubscriptionInfo.Update(other.SubscriptionInfo);
        else
            SubscriptionInfo = other.SubscriptionInfo ?? SubscriptionInfo;
        Cached = other.Cached;
    }

    /// <summary>The text for <see cref="Restore"/>. Only subscriptions are kept on the device.</summary>
    public string GetSaveData() =>
        $"{KeyPurchaseToken}:{Token}|{KeySubscriptionInfo}:{SubscriptionInfo?.GetDataString()}";

    public override string ToString() => $"{Product?.Id} {State} {FailureReason} {Token} ({Date:u})";

    /// <summary>Sets the values that the device has remembered.</summary>
    internal void Restore(string saveData)
    {
        var saved = SaveData.Read(saveData, '|');
        Cached = true;
        Token = saved.GetValueOrDefault(KeyPurchaseToken, "");
        if (saved.TryGetValue(KeySubscriptionInfo, out var subscription))
            SubscriptionInfo = new SubscriptionInfo(subscription);
    }

    protected void FindProduct(string productId)
    {
        if (_provider.ProductCache.TryGetValue(productId, out var product))
            Product = product;
        else
            Log.ErrorFormat(
                "{0} {1}::Update No initialized products found with Id={2}, please check the config!",
                Defines.Tag,
                GetType().Name,
                productId
            );
    }
}

/// <summary>A purchase that has failed.</summary>
public abstract class FailedPurchase : Purchase
{
    protected FailedPurchase(InAppPurchasesProvider provider, string productId, PurchaseFailureReason reason)
        : base(provider, productId)
    {
        State = PurchaseState.Failed;
        FailureReason = reason;
        Restored = reason == PurchaseFailureReason.AlreadyOwned;
    }
}

/// <summary>Names and values in one text, as the device keeps them.</summary>
internal static class SaveData
{
    /// <summary>
    /// Reads the values. One without a name is left out; if a name comes twice, the last value counts.
    /// </summary>
    public static Dictionary<string, string> Read(string text, char separator)
    {
        var values = new Dictionary<string, string>();
        foreach (var entry in text.Split(separator))
        {
            if (entry.Split(':', 2) is [var key, var value])
                values[key] = value;
        }
        return values;
    }
}

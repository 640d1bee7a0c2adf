using System.Security.Cryptography;
using System.Text;

namespace Orlith.InAppPurchases;

/// <summary>The subscriptions of a store as the device remembers them, until the store answers.</summary>
internal sealed class LocalSubscriptions(InAppPurchasesProvider provider)
{
    private const char Separator = '|';

    private string IndexKey => "QXSUBS_" + provider.Id;

    private bool IsEnabled => provider.ConfigNode.EnableLocalSubscriptionStorage;

    /// <summary>Reads them, and reports those that have ended meanwhile.</summary>
    public void Load()
    {
        if (!IsEnabled || !Preferences.Has(IndexKey))
            return;

        var index = Preferences.GetString(IndexKey).Split(Separator);
        foreach (var product in provider.ProductCache.Values)
        {
            var key = KeyOf(product);
            var isKept =
                product.Type == ProductType.Subscription
                && index.Contains(Sha1Sum(product.StoreId))
                && Preferences.Has(key);
            if (isKept)
                Take(provider.CreatePurchase(product.Id, Preferences.GetString(key)));
        }
        Save();
    }

    public void Save()
    {
        if (!IsEnabled)
            return;

        var index = new List<string>();
        foreach (var purchase in provider.PurchaseCache.Values)
        {
            if (purchase is not { Product: { Type: ProductType.Subscription } product, SubscriptionInfo: { } info })
                continue;
            if (info.State == SubscriptionState.Inactive)
                continue;
            Preferences.SetString(KeyOf(product), purchase.GetSaveData());
            index.Add(Sha1Sum(product.StoreId));
        }
        Preferences.SetString(IndexKey, string.Join(Separator, index));
        Preferences.Save();
    }

    private static string KeyOf(IProduct product) => Sha1Sum($"QXSUB_{product.StoreId}");

    private static string Sha1Sum(string text) => Convert.ToHexString(SHA1.HashData(Encoding.UTF8.GetBytes(text)));

    private void Take(Purchase remembered)
    {
        if (remembered.Token.Length == 0)
            return;
        if (provider.PurchaseCache.TryGetValue(remembered.Token, out var known))
        {
            known.Cached = true;
            return;
        }

        provider.PurchaseCache.Add(remembered.Token, remembered);
        if (remembered is { SubscriptionInfo: not { Active: true }, Product: { } product })
            provider.OnSubscriptionEnded(product.Id);
    }
}

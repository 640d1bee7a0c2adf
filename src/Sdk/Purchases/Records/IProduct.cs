namespace Orlith.InAppPurchases;

/// <summary>Something that a store sells.</summary>
public interface IProduct
{
    IInAppPurchasesProvider Provider { get; }

    /// <summary>The game's id of the product.</summary>
    string Id { get; }

    /// <summary>The store's id of the product.</summary>
    string StoreId { get; }

    /// <summary>True if the store has sent its price.</summary>
    bool Initialized { get; }

    /// <summary>The price as the buyer reads it.</summary>
    string Price { get; }

    /// <summary>The price without the sign of its currency.</summary>
    string TrimmedPrice { get; }

    double PriceAmount { get; }
    string CurrencyCode { get; }
    ProductType Type { get; }

    /// <summary>The data as it came from the store.</summary>
    string OriginalJson { get; }
}

/// <summary>The kinds of products. Configurations contain their numbers.</summary>
public enum ProductType
{
    None = 0,
    Consumable = 1,
    NonConsumable = 2,
    Subscription = 3,
}

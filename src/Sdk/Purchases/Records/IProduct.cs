namespace Orlith.InAppPurchases;

/// <summary>Something that a store sells.</summary>
public interface IProduct
{
    IInAppPurchasesProvider Provider { get; }

    /// <summary>What the game knows it by.</summary>
    string Id { get; }

    /// <summary>What the store knows it by.</summary>
    string StoreId { get; }

    /// <summary>The store has told its price.</summary>
    bool Initialized { get; }

    /// <summary>As the buyer reads it.</summary>
    string Price { get; }

    /// <summary>The price without the sign of its currency.</summary>
    string TrimmedPrice { get; }

    double PriceAmount { get; }
    string CurrencyCode { get; }
    ProductType Type { get; }

    /// <summary>As it came from the store.</summary>
    string OriginalJson { get; }
}

/// <summary>The numbers stand in configurations.</summary>
public enum ProductType
{
    None = 0,
    Consumable = 1,
    NonConsumable = 2,
    Subscription = 3,
}

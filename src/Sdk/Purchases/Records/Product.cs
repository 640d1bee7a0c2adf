using System.Text.RegularExpressions;

namespace Orlith.InAppPurchases;

/// <summary>A product of a store. Each store has a class of its own, which fills in the store's data.</summary>
public abstract partial class Product(
    InAppPurchasesProvider provider,
    string id,
    string storeId,
    ProductType type = ProductType.Consumable
) : IProduct
{
    public IInAppPurchasesProvider Provider => provider;
    public string Id { get; set; } = id;
    public string StoreId { get; set; } = storeId;
    public bool Initialized { get; set; }
    public string Price { get; set; } = "";
    public string TrimmedPrice { get; set; } = "";
    public double PriceAmount { get; set; }
    public string CurrencyCode { get; set; } = "";
    public ProductType Type { get; set; } = type;
    public string OriginalJson { get; set; } = "";

    /// <returns>The number in a price, with its separators; null if there is none of two digits or more.</returns>
    public static string? TrimPrice(string price) =>
        Number().Match(price) is { Success: true } match ? match.Value : null;

    /// <summary>Takes over the data of the other one.</summary>
    public void Update(IProduct other)
    {
        Id = Known(other.Id, Id);
        StoreId = Known(other.StoreId, StoreId);
        Initialized = other.Initialized;
        Price = Known(other.Price, Price);
        PriceAmount = other.PriceAmount > 0 ? other.PriceAmount : PriceAmount;
        CurrencyCode = Known(other.CurrencyCode, CurrencyCode);
        Type = other.Type != ProductType.None ? other.Type : Type;
        OriginalJson = Known(other.OriginalJson, OriginalJson);
        TrimmedPrice = Price == "" ? "" : TrimPrice(Price) ?? TrimmedPrice;
    }

    public override string ToString() => $"{Id} ({StoreId}, {Type}, {Price})";

    private static string Known(string other, string own) => other.Length > 0 ? other : own;

    [GeneratedRegex(@"[0-9][0-9 \u00A0,.]*[0-9]")]
    private static partial Regex Number();
}

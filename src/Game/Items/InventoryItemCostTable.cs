using Torvik.Economy;
using Torvik.Equipment;

namespace Torvik.Items;

/// <summary>The prices of levels for all items of one rarity. There is one table for each rarity.</summary>
public sealed class InventoryItemCostTable : ConfigAsset
{
    /// <summary>The prices; row 0 is that of the first level.</summary>
    public IReadOnlyList<Cost> List { get; set; } = [];

    public CurrencyNode PriceCurrency { get; set; } = null!;

    public Color ThemeColor { get; set; } = Color.White;

    public Rarity Rarity { get; set; }

    /// <summary>The dust that a card is worth while cards are merged.</summary>
    public IntRemoteValue FuseValue { get; set; } = new("");

    public IntRemoteValue FusePrice { get; set; } = new("");

    /// <summary>The dust that a card is worth otherwise.</summary>
    public IntRemoteValue EnchantValue { get; set; } = new("");

    public IntRemoteValue EnchantPrice { get; set; } = new("");

    /// <summary>The value of one card in dust, by what the equipment screen is used for.</summary>
    public int Dust => Math.Max(1, IsMerging ? FuseValue.Value : EnchantValue.Value);

    public int Price => Math.Max(0, IsMerging ? FusePrice.Value : EnchantPrice.Value);

    private static bool IsMerging => InventoryView.CurrentMode == InventoryView.Mode.Merge;

    public int GetRequiredCardsForLevel(int level) => GetRow(level).RequiredCards;

    public int GetPriceForLevel(int level) => GetRow(level).Price;

    public int GetRequiredDustForLevel(int level) => GetRequiredCardsForLevel(level) * Dust;

    private Cost GetRow(int level) => List[Math.Clamp(level - 1, 0, List.Count - 1)];

    /// <summary>The price of a level.</summary>
    public readonly record struct Cost(int RequiredCards, int Price);
}

/// <summary>The rarities from the lowest to the highest.</summary>
public sealed class InventoryTiersHolder : ConfigAsset
{
    public IReadOnlyList<InventoryItemCostTable> Tiers { get; set; } = [];
}

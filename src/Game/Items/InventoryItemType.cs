using Torvik.Economy;

namespace Torvik.Items;

/// <summary>A kind of equipment. Each has a slot of its own.</summary>
public sealed class InventoryItemType : ConfigAssetWithId
{
    /// <summary>The currency that cards of this kind are ground to.</summary>
    public CurrencyNode Dust { get; set; } = null!;
}

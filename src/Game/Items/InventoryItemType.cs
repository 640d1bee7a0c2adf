using Torvik.Economy;

namespace Torvik.Items;

/// <summary>A kind of equipment. Each kind has a slot of its own.</summary>
public sealed class InventoryItemType : ConfigAssetWithId
{
    /// <summary>The currency into which cards of this kind are ground.</summary>
    public CurrencyNode Dust { get; set; } = null!;
}

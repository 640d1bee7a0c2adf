namespace Torvik.Mining;

/// <summary>Everything that can be in a backpack.</summary>
public sealed class SellableResourcesCollection : ConfigAsset
{
    public IReadOnlyList<SellableResource> List { get; set; } = [];
}

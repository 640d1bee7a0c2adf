namespace Torvik.Mining;

/// <summary>Everything that can lie in a backpack.</summary>
public sealed class SellableResourcesCollection : ConfigAsset
{
    public IReadOnlyList<SellableResource> List { get; set; } = [];
}

namespace Torvik.Mining;

/// <summary>Makes pieces of ore that come out of no rock, such as those of a saved backpack.</summary>
public sealed class OreFactory : Component
{
    public required SellableResourcesCollection Collection { get; init; }

    /// <param name="name">The asset's, in its exact spelling.</param>
    /// <returns>Null for a kind that does not exist.</returns>
    public ResourceFlying? CreateByName(string name) =>
        GetSettingByName(name) is { } setting ? CreateBySetting(setting) : null;

    public SellableResource? GetSettingByName(string name)
    {
        foreach (var setting in Collection.List)
        {
            if (setting.Name == name)
                return setting;
        }
        return null;
    }

    public ResourceFlying CreateBySetting(SellableResource setting)
    {
        var piece = Pools.Get<ResourceFlying>(setting.PoolData);
        piece.Initialize(setting, setting.Color);
        return piece;
    }
}

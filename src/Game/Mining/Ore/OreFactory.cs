namespace Torvik.Mining;

/// <summary>Creates pieces of ore without a rock, for example those of a saved backpack.</summary>
public sealed class OreFactory : Component
{
    public required SellableResourcesCollection Collection { get; init; }

    /// <param name="name">The exact name of the asset.</param>
    /// <returns>Null if there is no such kind.</returns>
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

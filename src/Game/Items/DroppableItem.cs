namespace Torvik.Items;

/// <summary>Something that chests and enemies can drop.</summary>
public abstract class DroppableItem : ConfigAssetWithId
{
    /// <summary>The objects that lie on the ground to be picked up.</summary>
    public abstract PoolData? ItemPoolData { get; }

    public abstract Rarity Rarity { get; }
}

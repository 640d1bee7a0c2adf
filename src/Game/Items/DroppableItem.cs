namespace Torvik.Items;

/// <summary>An item that chests and enemies can drop.</summary>
public abstract class DroppableItem : ConfigAssetWithId
{
    /// <summary>The pool of the objects that lie on the ground to be picked up.</summary>
    public abstract PoolData? ItemPoolData { get; }

    public abstract Rarity Rarity { get; }
}

namespace Torvik.Items;

/// <summary>An object into which pieces of ore fly. A piece calls it in the order of these members.</summary>
public interface IResourceFlyingTarget
{
    /// <summary>Called when the piece will soon be on its way.</summary>
    void Enqueue(IOrePiece piece);

    /// <summary>Called when the piece starts.</summary>
    void Dequeue(IOrePiece piece);

    bool CanPickupMore { get; }

    /// <summary>The index that the next piece takes.</summary>
    int TotalFlyingResources { get; }

    /// <summary>The place of a piece, in the space of <see cref="HolderPoint"/>.</summary>
    Vector3 GetLocalPositionForItemByIndex(int index);

    void OnFlySetup(IOrePiece piece);

    Transform HolderPoint { get; }

    Vector3 OreScale { get; }

    /// <summary>True if there is no room left: then an arriving piece falls to the ground.</summary>
    bool IsOverTheLimit { get; }

    void OnFlyCompleted(IOrePiece piece);

    void RemoveSpecificOre(IOrePiece piece);
}

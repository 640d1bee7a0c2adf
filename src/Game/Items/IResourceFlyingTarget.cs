namespace Torvik.Items;

/// <summary>What pieces of ore fly into. A piece calls it in the order of these members.</summary>
public interface IResourceFlyingTarget
{
    /// <summary>The piece is on its way soon.</summary>
    void Enqueue(IOrePiece piece);

    /// <summary>The piece starts.</summary>
    void Dequeue(IOrePiece piece);

    bool CanPickupMore { get; }

    /// <summary>The index that the next piece takes.</summary>
    int TotalFlyingResources { get; }

    /// <summary>In the space of <see cref="HolderPoint"/>.</summary>
    Vector3 GetLocalPositionForItemByIndex(int index);

    void OnFlySetup(IOrePiece piece);

    Transform HolderPoint { get; }

    Vector3 OreScale { get; }

    /// <summary>An arriving piece has no room left and falls to the ground.</summary>
    bool IsOverTheLimit { get; }

    void OnFlyCompleted(IOrePiece piece);

    void RemoveSpecificOre(IOrePiece piece);
}

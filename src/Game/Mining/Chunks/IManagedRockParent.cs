namespace Torvik.Mining;

/// <summary>The chunk of rocks, as its rocks see it.</summary>
public interface IManagedRockParent
{
    Transform Transform { get; }

    IManagedRockDependency RockDependency { get; }

    /// <summary>The health of each rock at today's difficulty.</summary>
    int ChildrenHealth { get; }

    RockSettings ChildrenSettings { get; }

    /// <summary>
    /// Models that cover some of its rocks until the first blow, one for each of the rock templates; or nothing.
    /// </summary>
    IReadOnlyList<Model> ChildrenDress { get; }

    void ReportRockDestroyed(ManagedRock rock, RockSerializedData data);

    /// <summary>Reports that a rock has no more ore. It may still stand, or lie in pieces.</summary>
    void ReportRockDroppedAllResources();

    /// <summary>Reports that something has changed that is saved.</summary>
    void ReportRockChanged();
}

/// <summary>A chunk of rocks, as the code that fills it sees it.</summary>
public interface IInitializableRocksChunk
{
    void AddRock(ManagedRock rock, bool hasResources);

    void OnRocksGenerated();

    void Initialize(ChunkSerializedData data, RocksChunksRoot root);
}

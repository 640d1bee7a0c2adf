namespace Torvik.Mining;

/// <summary>What a chunk is to its rocks.</summary>
public interface IManagedRockParent
{
    Transform Transform { get; }

    IManagedRockDependency RockDependency { get; }

    /// <summary>The health of each rock at today's difficulty.</summary>
    int ChildrenHealth { get; }

    RockSettings ChildrenSettings { get; }

    /// <summary>What some of its rocks wear until the first blow, one model for each of the rock templates; or nothing.</summary>
    IReadOnlyList<Model> ChildrenDress { get; }

    void ReportRockDestroyed(ManagedRock rock, RockSerializedData data);

    /// <summary>The rock still stands, or lies in pieces, but has no more ore.</summary>
    void ReportRockDroppedAllResources();

    /// <summary>Something that is saved has changed.</summary>
    void ReportRockChanged();
}

/// <summary>What a chunk is to those that fill it.</summary>
public interface IInitializableRocksChunk
{
    void AddRock(ManagedRock rock, bool hasResources);

    void OnRocksGenerated();

    void Initialize(ChunkSerializedData data, RocksChunksRoot root);
}

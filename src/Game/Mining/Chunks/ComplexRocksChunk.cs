namespace Torvik.Mining;

/// <summary>Rocks in several rectangles, its <see cref="ComplexRocksChunkArea"/> children.</summary>
public sealed class ComplexRocksChunk : RocksChunkBase
{
    private ChunkArea[]? _areas;

    /// <summary>The place where its prize appears.</summary>
    public required Transform ChunkCenter { get; init; }

    public override IReadOnlyList<ChunkArea> Areas =>
        _areas ??= [.. GetAllInChildren<ComplexRocksChunkArea>().Select(area => area.Area)];

    public override Vector3 GetCenter() => ChunkCenter.Position;
}

/// <summary>One rectangle of a <see cref="ComplexRocksChunk"/>.</summary>
public sealed class ComplexRocksChunkArea : Component
{
    public int Width { get; set; } = 6;
    public int Height { get; set; } = 6;

    public ChunkArea Area => new(Transform, Width, Height);
}

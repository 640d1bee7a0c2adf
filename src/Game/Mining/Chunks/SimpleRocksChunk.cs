namespace Torvik.Mining;

/// <summary>A rectangle of rocks. Its object stands at the first rock; the others lie to its right and before it.</summary>
public sealed class SimpleRocksChunk : RocksChunkBase
{
    private ChunkArea[]? _areas;

    /// <summary>Rocks to the right.</summary>
    public int ChunkWidth { get; set; } = 6;

    /// <summary>Rocks forward.</summary>
    public int ChunkHeight { get; set; } = 6;

    public override IReadOnlyList<ChunkArea> Areas => _areas ??= [new(Transform, ChunkWidth, ChunkHeight)];

    public override Vector3 GetCenter() =>
        Transform.Position + Transform.Forward * ChunkHeight + Transform.Right * ChunkWidth;
}

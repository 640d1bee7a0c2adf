namespace Torvik.Mining;

/// <summary>
/// A rectangle of rocks. Its object is at the first rock; the others are to its right and in front of it.
/// </summary>
public sealed class SimpleRocksChunk : RocksChunkBase
{
    private ChunkArea[]? _areas;

    /// <summary>The number of rocks to the right.</summary>
    public int ChunkWidth { get; set; } = 6;

    /// <summary>The number of rocks forward.</summary>
    public int ChunkHeight { get; set; } = 6;

    public override IReadOnlyList<ChunkArea> Areas => _areas ??= [new(Transform, ChunkWidth, ChunkHeight)];

    public override Vector3 GetCenter() =>
        Transform.Position + Transform.Forward * ChunkHeight + Transform.Right * ChunkWidth;
}

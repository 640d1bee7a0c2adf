namespace Torvik.Mining;

/// <summary>
/// A block of a grid with the ids of its eight neighbours. An id is null where there is no neighbour.
/// </summary>
/// <param name="blockSize">The distance from one block to the next.</param>
/// <param name="blocks">The ids of all blocks of the grid by their places.</param>
public sealed class BlockWithNeighbours(
    int blockId,
    (int X, int Y) position2D,
    int blockSize,
    IReadOnlyDictionary<(int X, int Y), int> blocks,
    float positionY
)
{
    public int BlockId => blockId;

    public (int X, int Y) Position2D => position2D;

    /// <summary>The place in the world, at the height of the grid.</summary>
    public Vector3 Position3D => new(position2D.X, positionY, position2D.Y);

    public int? Top { get; } = Find(blocks, position2D, -blockSize, 0);
    public int? Bottom { get; } = Find(blocks, position2D, blockSize, 0);
    public int? Left { get; } = Find(blocks, position2D, 0, -blockSize);
    public int? Right { get; } = Find(blocks, position2D, 0, blockSize);
    public int? TopRight { get; } = Find(blocks, position2D, -blockSize, blockSize);
    public int? TopLeft { get; } = Find(blocks, position2D, -blockSize, -blockSize);
    public int? BottomRight { get; } = Find(blocks, position2D, blockSize, blockSize);
    public int? BottomLeft { get; } = Find(blocks, position2D, blockSize, -blockSize);

    private static int? Find(IReadOnlyDictionary<(int X, int Y), int> blocks, (int X, int Y) from, int x, int y) =>
        blocks.TryGetValue((from.X + x, from.Y + y), out var id) ? id : null;
}

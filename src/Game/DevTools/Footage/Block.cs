namespace Torvik.DevTools.Footage;

/// <summary>
/// A piece of ground with rock round it. Where a wall is left out, the player can walk to the next block.
/// </summary>
public sealed class Block : Component
{
    public required BlockSize Size { get; init; }

    /// <summary>The walls, one for each of the <see cref="DirectionNames"/>, in their order.</summary>
    public required IReadOnlyList<WallInfo> Walls { get; init; }

    public void Open(params ReadOnlySpan<DirectionNames> sides)
    {
        foreach (var side in sides)
            Walls[(int)side].IsActive = false;
    }

    /// <summary>Takes over the openings of another block that it replaces.</summary>
    public void ReplaceDataInWalls(Block other)
    {
        for (var i = 0; i < Walls.Count; i++)
            Walls[i].IsActive = other.Walls[i].IsActive;
    }
}

public enum BlockSize
{
    Large,
    Medium,
    Small,
    Square,
}

/// <summary>The directions seen from above, with the north at the top.</summary>
public enum DirectionNames
{
    Top,
    TopRight,
    Right,
    BottomRight,
    Bottom,
    BottomLeft,
    Left,
    TopLeft,
}

/// <param name="rocks">The visible rocks, which also stop the player.</param>
public sealed class WallInfo(GameObject rocks)
{
    public bool IsActive
    {
        get => rocks.Active;
        set => rocks.Active = value;
    }
}

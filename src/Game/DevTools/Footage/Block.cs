namespace Torvik.DevTools.Footage;

/// <summary>A piece of ground with rock round it. Where a wall is left out, one gets to the next block.</summary>
public sealed class Block : Component
{
    public required BlockSize Size { get; init; }

    /// <summary>One for each <see cref="DirectionNames"/>, in their order.</summary>
    public required IReadOnlyList<WallInfo> Walls { get; init; }

    public void Open(params ReadOnlySpan<DirectionNames> sides)
    {
        foreach (var side in sides)
            Walls[(int)side].IsActive = false;
    }

    /// <summary>Takes the place of another block: what was open stays open.</summary>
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

/// <summary>Seen from above, the north being the top.</summary>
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

/// <param name="rocks">What is seen of it, and what stops feet.</param>
public sealed class WallInfo(GameObject rocks)
{
    public bool IsActive
    {
        get => rocks.Active;
        set => rocks.Active = value;
    }
}

namespace Engine;

/// <summary>A block of open cells of one area. There are a hundred times fewer of these than cells.</summary>
internal sealed class NavRectangle
{
    public readonly List<NavDoor> Doors = [];

    /// <summary>The state of the tiles around for which the doors were found.</summary>
    public int DoorVersion = -1;
    public int Tile;
    public byte Area;

    /// <summary>The cell with the lowest x and z.</summary>
    public int First;
    public int X0;
    public int Z0;

    /// <summary>One beyond the last column.</summary>
    public int X1;

    /// <summary>One beyond the last row.</summary>
    public int Z1;

    public int Width => X1 - X0;
    public int Depth => Z1 - Z0;
}

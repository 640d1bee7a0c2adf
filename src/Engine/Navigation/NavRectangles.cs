/*
 * Cuts the open cells of a grid into rectangles that stay within square tiles, and finds the doors
 * through which a path passes from one to the next. `Touch` only marks tiles; `Refresh` or
 * `RefreshOne` must then rebuild them before cell lookups and rectangle numbers match the ground
 * again. `Rebuild` grows rectangles greedily and writes their numbers into `_ofCell`, which door
 * finding and lookups read. Doors are found on demand in `Doors` and kept until the version of the
 * tile or of a side neighbour changes.
 */
namespace Engine;

/// <summary>
/// The open cells merged into rectangles, tile by tile. When something changes, only the tiles around it are made anew,
/// and only when somebody asks for a path.
/// </summary>
internal sealed class NavRectangles
{
    /// <summary>
    /// In cells. Growth stops at the tile's edge, so a rebuild replaces whole rectangles and cuts
    /// none in another tile.
    /// </summary>
    private const int TileSize = 32;

    // The part of a cell by which the ends of doors are drawn in. It keeps the corners of paths off the blocked cells.
    private const float DoorFrame = 0.2f;

    private readonly NavGrid _grid;
    private readonly int _tilesX;
    private readonly int _tilesZ;
    private readonly List<NavRectangle> _all = [];
    /// <summary>
    /// Numbers given up by rebuilt tiles. They are handed out again, so a number kept across a
    /// refresh may mean another rectangle.
    /// </summary>
    private readonly Stack<int> _free = new();
    /// <summary>
    /// The rectangle number of each cell, or -1. In a tile marked as changed it still shows the
    /// state before the change.
    /// </summary>
    private readonly int[] _ofCell;
    private readonly List<int>[] _inTile;
    /// <summary>
    /// Raised once per rebuild of the tile; `VersionAround` adds them up to tell whether doors are
    /// out of date.
    /// </summary>
    private readonly int[] _versions;
    private readonly bool[] _isChanged;
    private readonly List<int> _changed = [];

    public NavRectangles(NavGrid grid)
    {
        _grid = grid;
        // Rounds up, so that a remainder gets a tile of its own: 70 cells make (70 + 31) / 32 = 3
        // tiles, the last one 6 cells wide.
        _tilesX = (grid.Width + TileSize - 1) / TileSize;
        _tilesZ = (grid.Depth + TileSize - 1) / TileSize;
        _ofCell = new int[grid.Size];
        Array.Fill(_ofCell, -1);
        _inTile = new List<int>[_tilesX * _tilesZ];
        _versions = new int[_inTile.Length];
        _isChanged = new bool[_inTile.Length];
        for (int tile = 0; tile < _inTile.Length; tile++)
        {
            _inTile[tile] = [];
            MarkChanged(tile);
        }
    }

    /// <summary>The numbers of rectangles are below this.</summary>
    public int Limit => _all.Count;

    public int Tiles => _inTile.Length;

    /// <summary>Changes whenever the ground did.</summary>
    public int Version { get; private set; }

    public NavRectangle this[int rectangle] => _all[rectangle];

    /// <returns>-1 for a cell that is not open.</returns>
    public int Of(int cell) => _ofCell[cell];

    /// <summary>To be called after cells in a box were opened or blocked.</summary>
    public void Touch(in Bounds box)
    {
        Version++;
        var (x0, z0, x1, z1) = _grid.Cells(box);
        // Neighbouring tiles need no mark. Their rectangles stay as they are, and their doors
        // lapse through the version sum once this tile is rebuilt.
        for (int z = z0 / TileSize; z <= z1 / TileSize; z++)
        for (int x = x0 / TileSize; x <= x1 / TileSize; x++)
            if (x < _tilesX && z < _tilesZ)
                MarkChanged(z * _tilesX + x);
    }

    public void Refresh()
    {
        while (RefreshOne()) { }
    }

    /// <returns>False when nothing was left to do.</returns>
    public bool RefreshOne()
    {
        if (_changed.Count == 0)
            return false;

        int tile = _changed[^1];
        _changed.RemoveAt(_changed.Count - 1);
        Rebuild(tile);
        _isChanged[tile] = false;
        return true;
    }

    /// <summary>
    /// Does beforehand what searches would ask for. A tile that has changed meanwhile is left to them.
    /// </summary>
    public void FindDoorsOf(int tile)
    {
        // The numbers listed for a changed tile are about to be given up, so doors found for them
        // would be wasted.
        if (_isChanged[tile])
            return;
        foreach (int number in _inTile[tile])
            Doors(number);
    }

    /// <summary>
    /// Returns the rectangle's own list, which is emptied and refilled when its doors are next
    /// found. Read it before the ground is refreshed again.
    /// </summary>
    public List<NavDoor> Doors(int number)
    {
        var rectangle = _all[number];
        int version = VersionAround(rectangle.Tile);
        if (rectangle.DoorVersion == version)
            return rectangle.Doors;
        rectangle.DoorVersion = version;
        rectangle.Doors.Clear();
        // The far corners are reached step by step, because cells of one rectangle may lie on
        // different floors and their index can't be worked out from x and z.
        int lastInRow = rectangle.First;
        for (int i = 1; i < rectangle.Width; i++)
            lastInRow = _grid.Next(lastInRow, NavGrid.PlusX);
        int lastRow = rectangle.First;
        for (int i = 1; i < rectangle.Depth; i++)
            lastRow = _grid.Next(lastRow, NavGrid.PlusZ);
        var (x0, z0, x1, z1) = (rectangle.X0, rectangle.Z0, rectangle.X1, rectangle.Z1);
        FindDoors(rectangle, rectangle.First, NavGrid.PlusX, rectangle.Width, NavGrid.MinusZ, new(x0, z0));
        FindDoors(rectangle, lastRow, NavGrid.PlusX, rectangle.Width, NavGrid.PlusZ, new(x0, z1));
        FindDoors(rectangle, rectangle.First, NavGrid.PlusZ, rectangle.Depth, NavGrid.MinusX, new(x0, z0));
        FindDoors(rectangle, lastInRow, NavGrid.PlusZ, rectangle.Depth, NavGrid.PlusX, new(x1, z0));
        return rectangle.Doors;
    }

    /// <summary>The cell of a rectangle under a point, or the one nearest to it.</summary>
    public int CellAt(int number, Vector2 point)
    {
        var rectangle = _all[number];
        int x = Math.Clamp(_grid.Column(point.X), rectangle.X0, rectangle.X1 - 1);
        int z = Math.Clamp(_grid.Row(point.Y), rectangle.Z0, rectangle.Z1 - 1);
        // Column and row don't tell the floor, so the floor whose cell bears this number is looked
        // for.
        for (int floor = 0; floor < _grid.Settings.Floors; floor++)
            if (_ofCell[_grid.Index(x, z, floor)] == number)
                return _grid.Index(x, z, floor);
        return rectangle.First;
    }

    public Vector2 ClosestPoint(int number, Vector2 point)
    {
        var rectangle = _all[number];
        float cell = _grid.Cell;
        // Keeps the point a twentieth of a cell inside the border, so that it doesn't fall on the
        // line shared with a neighbour.
        float rim = 0.05f * cell;
        return new Vector2(
            Math.Clamp(point.X, _grid.Min.X + rectangle.X0 * cell + rim, _grid.Min.X + rectangle.X1 * cell - rim),
            Math.Clamp(point.Y, _grid.Min.Z + rectangle.Z0 * cell + rim, _grid.Min.Z + rectangle.Z1 * cell - rim)
        );
    }

    public Vector2 Centre(int number)
    {
        var rectangle = _all[number];
        return new Vector2(
            _grid.Min.X + (rectangle.X0 + rectangle.X1) * 0.5f * _grid.Cell,
            _grid.Min.Z + (rectangle.Z0 + rectangle.Z1) * 0.5f * _grid.Cell
        );
    }

    private void MarkChanged(int tile)
    {
        if (_isChanged[tile])
            return;
        _isChanged[tile] = true;
        _changed.Add(tile);
    }

    private void Rebuild(int tile)
    {
        // The old numbers are released first, so that the new rectangles of this tile can take
        // them over.
        foreach (int old in _inTile[tile])
            _free.Push(old);
        _inTile[tile].Clear();
        _versions[tile]++;
        int x0 = tile % _tilesX * TileSize;
        int z0 = tile / _tilesX * TileSize;
        int x1 = Math.Min(x0 + TileSize, _grid.Width);
        int z1 = Math.Min(z0 + TileSize, _grid.Depth);
        // Clears every floor before any rectangle is grown. Clearing floor by floor could wipe out
        // cells claimed by a rectangle that had grown onto a later floor.
        for (int floor = 0; floor < _grid.Settings.Floors; floor++)
        for (int z = z0; z < z1; z++)
            Array.Fill(_ofCell, -1, _grid.Index(x0, z, floor), x1 - x0);
        for (int floor = 0; floor < _grid.Settings.Floors; floor++)
        for (int z = z0; z < z1; z++)
        for (int x = x0; x < x1; x++)
        {
            int cell = _grid.Index(x, z, floor);
            if (IsFree(cell))
                AddRectangle(tile, cell, x1, z1);
        }
    }

    private bool IsFree(int cell) => cell >= 0 && _ofCell[cell] < 0 && _grid.IsOpen(cell);

    private bool IsFree(int cell, byte area) => IsFree(cell) && _grid.Areas[cell] == area;

    /// <summary>Grows a rectangle from its first cell, as large and as square as it will go.</summary>
    private void AddRectangle(int tile, int first, int x1, int z1)
    {
        int x = _grid.X(first);
        int z = _grid.Z(first);
        byte area = _grid.Areas[first];
        int row = first;
        int width = RowLength(row, x1 - x, area);
        var (bestWidth, bestDepth) = (width, 1);
        // Rows only get narrower on the way down, so the best size so far is kept while deeper
        // ones are tried. A first row of 10 is worth 4 + 10 = 14; if the second allows only 3,
        // then 3 by 2 is worth 16 + 6 = 22 and wins.
        for (int depth = 2; z + depth <= z1; depth++)
        {
            row = _grid.Next(row, NavGrid.PlusZ);
            if (!IsFree(row, area))
                break;
            width = RowLength(row, width, area);
            if (Worth(width, depth) > Worth(bestWidth, bestDepth))
                (bestWidth, bestDepth) = (width, depth);
        }

        // A reused rectangle keeps its old doors in the list, but the door version of -1 matches
        // no sum of versions, so `Doors` clears them first.
        if (!_free.TryPop(out int number))
        {
            number = _all.Count;
            _all.Add(new NavRectangle());
        }
        var rectangle = _all[number];
        (rectangle.Tile, rectangle.First, rectangle.Area, rectangle.DoorVersion) = (tile, first, area, -1);
        (rectangle.X0, rectangle.Z0, rectangle.X1, rectangle.Z1) = (x, z, x + bestWidth, z + bestDepth);
        _inTile[tile].Add(number);
        Claim(number, rectangle);
    }

    /// <summary>
    /// The square of the shorter side counts four times, so compact blocks beat long strips: 3 by 3
    /// gives 36 + 9 = 45, while 32 by 1 gives only 4 + 32 = 36.
    /// </summary>
    private static int Worth(int width, int depth)
    {
        int shorter = Math.Min(width, depth);
        return shorter * shorter * 4 + width * depth;
    }

    /// <summary>
    /// Counts the first cell without testing it; the caller must know that it is free. `most` is
    /// the width of the rows above, which this one may not exceed.
    /// </summary>
    private int RowLength(int cell, int most, byte area)
    {
        int length = 1;
        while (length < most && IsFree(cell = _grid.Next(cell, NavGrid.PlusX), area))
            length++;
        return length;
    }

    /// <summary>
    /// Takes the same steps as the growth did, down the first column and then along each row, so it
    /// marks exactly the cells that were tested.
    /// </summary>
    private void Claim(int number, NavRectangle rectangle)
    {
        int row = rectangle.First;
        for (int z = 0; z < rectangle.Depth; z++)
        {
            int cell = row;
            for (int x = 0; x < rectangle.Width; x++)
            {
                _ofCell[cell] = number;
                if (x + 1 < rectangle.Width)
                    cell = _grid.Next(cell, NavGrid.PlusX);
            }
            if (z + 1 < rectangle.Depth)
                row = _grid.Next(row, NavGrid.PlusZ);
        }
    }

    /// <summary>
    /// Only the four side neighbours count, since doors lead over sides and not over corners.
    /// </summary>
    private int VersionAround(int tile)
    {
        int x = tile % _tilesX;
        int z = tile / _tilesX;
        int version = _versions[tile];
        // Versions only grow, so their sum changes with each of them.
        version += x > 0 ? _versions[tile - 1] : 0;
        version += x + 1 < _tilesX ? _versions[tile + 1] : 0;
        version += z > 0 ? _versions[tile - _tilesX] : 0;
        version += z + 1 < _tilesZ ? _versions[tile + _tilesX] : 0;
        return version;
    }

    /// <summary>Walks along one side and joins the neighbouring cells of one rectangle to one door.</summary>
    private void FindDoors(NavRectangle from, int cell, int along, int length, int outwards, Vector2 corner)
    {
        var step = along == NavGrid.PlusX ? Vector2.UnitX : Vector2.UnitY;
        int neighbour = -1;
        int start = 0;
        // Runs one step beyond the side, where the neighbour counts as -1, to close the last door.
        // With neighbours 5, 5, 7 the door to 5 reaches from 0.2 to 1.8 and is added at i = 2; the
        // one to 7 reaches from 2.2 to 2.8 and is added at i = 3.
        for (int i = 0; i <= length; i++)
        {
            int found = i < length ? NeighbourOf(cell, outwards) : -1;
            if (i + 1 < length)
                cell = _grid.Next(cell, along);
            if (found == neighbour)
                continue;
            if (neighbour >= 0)
            {
                var a = Place(corner + step * (start + DoorFrame));
                var b = Place(corner + step * (i - DoorFrame));
                from.Doors.Add(new NavDoor(neighbour, a, b, null));
            }
            neighbour = found;
            start = i;
        }
    }

    private int NeighbourOf(int cell, int outwards)
    {
        int outside = _grid.Next(cell, outwards);
        // A cell blocked since its tile was last rebuilt still bears a number, so the grid is
        // asked as well.
        return outside >= 0 && _grid.IsOpen(outside) ? _ofCell[outside] : -1;
    }

    private Vector2 Place(Vector2 inCells) => new Vector2(_grid.Min.X, _grid.Min.Z) + inCells * _grid.Cell;
}

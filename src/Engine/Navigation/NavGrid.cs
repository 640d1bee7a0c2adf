using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// The walkable ground as cells in columns, several floors in each. This is the truth about where agents can be; paths
/// are searched on rectangles made from it.
/// </summary>
internal sealed class NavGrid
{
    public const int PlusX = 0;
    public const int PlusZ = 1;
    public const int MinusX = 2;
    public const int MinusZ = 3;

    // The four straight directions, then the diagonals.
    private static readonly int[] StepX = [1, 0, -1, 0, 1, -1, -1, 1];
    private static readonly int[] StepZ = [0, 1, 0, -1, 1, 1, -1, -1];

    private const ushort EdgeBlock = 0x8000;

    private readonly int[] _steps = new int[8];

    /// <summary>For each direction 4 bits: 0 if there is no way, otherwise 8 plus the change of floor.</summary>
    private readonly uint[] _ways;

    /// <summary>
    /// How many obstacles lie on a cell. They are counted, so that overlapping ones can go one by one.
    /// </summary>
    private readonly ushort[] _blocks;

    public NavGrid(Bounds area, NavSettings settings)
    {
        Settings = settings;
        Min = area.Min;
        Max = area.Max;
        Cell = settings.CellSize;
        Width = Math.Max(1, (int)MathF.Ceiling(area.Size.X / Cell));
        Depth = Math.Max(1, (int)MathF.Ceiling(area.Size.Z / Cell));
        for (int i = 0; i < 8; i++)
            _steps[i] = StepX[i] + StepZ[i] * Width;
        Size = settings.Floors * Width * Depth;
        Heights = new float[Size];
        Array.Fill(Heights, float.NaN);
        Areas = new byte[Size];
        _ways = new uint[Size];
        _blocks = new ushort[Size];
    }

    public NavSettings Settings { get; }
    public Vector3 Min { get; }
    public Vector3 Max { get; }
    public float Cell { get; }
    public int Width { get; }
    public int Depth { get; }

    /// <summary>One more than the highest number of a cell.</summary>
    public int Size { get; }

    /// <summary>The heights of the floors; not a number where a column has no such floor.</summary>
    public float[] Heights { get; }

    public byte[] Areas { get; }

    public int Index(int x, int z, int floor) => (floor * Depth + z) * Width + x;

    public static int Diagonal(int x, int z) => z > 0 ? (x > 0 ? 4 : 5) : (x > 0 ? 7 : 6);

    public int X(int cell) => cell % Width;

    public int Z(int cell) => cell / Width % Depth;

    public int Column(float x) => (int)MathF.Floor((x - Min.X) / Cell);

    public int Row(float z) => (int)MathF.Floor((z - Min.Z) / Cell);

    public Vector3 Centre(int cell) =>
        new(Min.X + (X(cell) + 0.5f) * Cell, Heights[cell], Min.Z + (Z(cell) + 0.5f) * Cell);

    /// <returns>The neighbour in a direction, or -1 if no step leads there.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public int Next(int cell, int direction)
    {
        uint way = _ways[cell] >> direction * 4 & 15;
        return way == 0 ? -1 : cell + _steps[direction] + ((int)way - 8) * Width * Depth;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public bool IsOpen(int cell) => _blocks[cell] == 0 && _ways[cell] != 0;

    public bool IsOpen(int cell, uint areas) => IsOpen(cell) && (1u << Areas[cell] & areas) != 0;

    /// <summary>True if the cell is open, or would be without the obstacles on it.</summary>
    public bool IsGround(int cell, uint areas) =>
        _blocks[cell] < EdgeBlock && _ways[cell] != 0 && (1u << Areas[cell] & areas) != 0;

    /// <summary>Adds or takes away an obstacle.</summary>
    public void Block(in NavShape shape, bool add)
    {
        var (x0, z0, x1, z1) = Cells(shape.Bounds);
        for (int floor = 0; floor < Settings.Floors; floor++)
        for (int z = z0; z <= z1; z++)
        for (int x = x0; x <= x1; x++)
        {
            int cell = Index(x, z, floor);
            if (!shape.Contains(Centre(cell)))
                continue;
            if (add)
                _blocks[cell]++;
            else
                _blocks[cell]--;
        }
    }

    /// <summary>The columns and rows that a box covers, within the grid.</summary>
    public (int X0, int Z0, int X1, int Z1) Cells(in Bounds box) =>
        (
            Math.Max(0, Column(box.Min.X)),
            Math.Max(0, Row(box.Min.Z)),
            Math.Min(Width - 1, Column(box.Max.X)),
            Math.Min(Depth - 1, Row(box.Max.Z))
        );

    /// <summary>Works out anew which neighbours can be walked to.</summary>
    public void Connect(int x, int z)
    {
        for (int floor = 0; floor < Settings.Floors; floor++)
        {
            int cell = Index(x, z, floor);
            _ways[cell] = 0;
            if (!float.IsNaN(Heights[cell]))
                for (int direction = 0; direction < 8; direction++)
                    _ways[cell] |= Way(x, z, cell, floor, direction) << direction * 4;
        }
    }

    /// <summary>Blocks what is nearer to an edge of the ground than an agent's radius.</summary>
    public void KeepOffEdges(int x0, int z0, int x1, int z1)
    {
        x0 = Math.Max(0, x0);
        z0 = Math.Max(0, z0);
        x1 = Math.Min(Width - 1, x1);
        z1 = Math.Min(Depth - 1, z1);
        int reach = (int)MathF.Ceiling(Settings.Radius / Cell);
        for (int floor = 0; floor < Settings.Floors; floor++)
        for (int z = z0; z <= z1; z++)
        for (int x = x0; x <= x1; x++)
            _blocks[Index(x, z, floor)] &= EdgeBlock - 1;
        // An edge also blocks what is counted as another floor, such as the ground below a bridge.
        for (int floor = 0; floor < Settings.Floors; floor++)
        for (int z = Math.Max(0, z0 - reach); z <= Math.Min(Depth - 1, z1 + reach); z++)
        for (int x = Math.Max(0, x0 - reach); x <= Math.Min(Width - 1, x1 + reach); x++)
            if (IsEdge(Index(x, z, floor)))
                BlockAround(Index(x, z, floor), x0, z0, x1, z1);
    }

    /// <summary>The open cell nearest to a point, heights included, or -1.</summary>
    public int Nearest(Vector3 point, float radius, uint areas = NavAreas.All, bool underObstacles = false)
    {
        int column = Column(point.X);
        int row = Row(point.Z);
        int best = -1;
        float bestSquared = radius * radius;
        int rings = (int)(radius / Cell) + 1;
        for (int ring = 0; ring <= rings; ring++)
        {
            // Nothing farther out can be nearer.
            if (ring > 1 && (ring - 1) * Cell * ((ring - 1) * Cell) > bestSquared)
                break;
            for (int i = -ring; i <= ring; i++)
            {
                int stride = Math.Abs(i) == ring ? 1 : 2 * ring;
                for (int j = -ring; j <= ring; j += stride)
                    ConsiderColumn(column + i, row + j, point, areas, underObstacles, ref best, ref bestSquared);
            }
        }
        return best;
    }

    /// <summary>The point of a cell that is nearest to another point.</summary>
    public Vector3 Clamp(int cell, Vector3 point)
    {
        var centre = Centre(cell);
        float half = Cell * 0.4999f;
        return new Vector3(
            Math.Clamp(point.X, centre.X - half, centre.X + half),
            centre.Y,
            Math.Clamp(point.Z, centre.Z - half, centre.Z + half)
        );
    }

    /// <summary>Goes straight over the cells from a point in one of them.</summary>
    /// <param name="end">The last cell.</param>
    /// <param name="reached">The goal, or the place where the way is barred.</param>
    /// <param name="keepsOff">
    /// True if the way also counts as barred where it would touch the corner of a closed cell.
    /// </param>
    /// <returns>False if the way is barred.</returns>
    public bool Walk(
        int cell,
        Vector3 from,
        Vector3 to,
        uint areas,
        out int end,
        out Vector3 reached,
        bool keepsOff = false
    )
    {
        var walk = new GridWalk(this, cell, from, to);
        end = cell;
        reached = to;
        while (walk.Next(out int direction, out float share))
        {
            int next = Next(end, direction);
            if (next < 0 || !IsOpen(next, areas) || keepsOff && TouchesCorner(end, direction))
            {
                reached = Vector3.Lerp(from, to, MathF.Max(0, share - 1e-4f));
                reached.Y = Heights[end];
                return false;
            }
            end = next;
        }
        return true;
    }

    private bool TouchesCorner(int cell, int direction)
    {
        if (direction <= MinusZ)
            return false;
        int besideX = Next(cell, StepX[direction] > 0 ? PlusX : MinusX);
        int besideZ = Next(cell, StepZ[direction] > 0 ? PlusZ : MinusZ);
        return besideX < 0 || besideZ < 0 || !IsOpen(besideX) || !IsOpen(besideZ);
    }

    /// <summary>The height of the ground between the centres of the four nearest cells.</summary>
    public float HeightAt(int cell, Vector3 point)
    {
        var centre = Centre(cell);
        float right = (point.X - centre.X) / Cell;
        float ahead = (point.Z - centre.Z) / Cell;
        int zWay = ahead > 0 ? PlusZ : MinusZ;
        int besideX = Next(cell, right > 0 ? PlusX : MinusX);
        int besideZ = Next(cell, zWay);
        int across = besideX < 0 ? -1 : Next(besideX, zWay);
        float here = centre.Y;
        float atX = besideX < 0 ? here : Heights[besideX];
        float atZ = besideZ < 0 ? here : Heights[besideZ];
        float atBoth = across < 0 ? atX + atZ - here : Heights[across];
        (right, ahead) = (MathF.Abs(right), MathF.Abs(ahead));
        return (here * (1 - right) + atX * right) * (1 - ahead) + (atZ * (1 - right) + atBoth * right) * ahead;
    }

    /// <summary>The direction out of the ground around a cell.</summary>
    public Vector3 NormalAt(int cell)
    {
        if (cell < 0)
            return Vector3.UnitY;
        return Vector3.Normalize(new Vector3(-Rise(cell, PlusX, MinusX), 1, -Rise(cell, PlusZ, MinusZ)));
    }

    private float Rise(int cell, int ahead, int behind)
    {
        int next = Next(cell, ahead);
        int last = Next(cell, behind);
        return next < 0 || last < 0 ? 0 : (Heights[next] - Heights[last]) / (2 * Cell);
    }

    private void ConsiderColumn(
        int x,
        int z,
        Vector3 point,
        uint areas,
        bool underObstacles,
        ref int best,
        ref float bestSquared
    )
    {
        if ((uint)x >= (uint)Width || (uint)z >= (uint)Depth)
            return;
        float besideX = MathF.Max(0, MathF.Abs(Min.X + (x + 0.5f) * Cell - point.X) - Cell * 0.5f);
        float besideZ = MathF.Max(0, MathF.Abs(Min.Z + (z + 0.5f) * Cell - point.Z) - Cell * 0.5f);
        float flatSquared = besideX * besideX + besideZ * besideZ;
        for (int floor = 0; floor < Settings.Floors; floor++)
        {
            int cell = Index(x, z, floor);
            float up = Heights[cell] - point.Y;
            float squared = flatSquared + up * up;
            if (!(squared <= bestSquared) || squared == bestSquared && best >= 0)
                continue;
            if (!(underObstacles ? IsGround(cell, areas) : IsOpen(cell, areas)))
                continue;
            bestSquared = squared;
            best = cell;
        }
    }

    private uint Way(int x, int z, int cell, int floor, int direction)
    {
        int nextX = x + StepX[direction];
        int nextZ = z + StepZ[direction];
        if ((uint)nextX >= (uint)Width || (uint)nextZ >= (uint)Depth)
            return 0;
        float climb = direction < 4 ? Settings.Climb : Settings.Climb * 1.42f;
        for (int other = 0; other < Settings.Floors; other++)
            if (MathF.Abs(Heights[Index(nextX, nextZ, other)] - Heights[cell]) <= climb)
                return (uint)(other - floor + 8);
        return 0;
    }

    private bool IsEdge(int cell)
    {
        if (float.IsNaN(Heights[cell]))
            return false;
        for (int direction = 0; direction < 4; direction++)
            if (Next(cell, direction) < 0)
                return true;
        return false;
    }

    private void BlockAround(int edge, int x0, int z0, int x1, int z1)
    {
        // The edge itself lies half a cell away from the middle of the last cell.
        float reach = MathF.Max(0, Settings.Radius - 0.5f * Cell) + 1e-3f;
        int cells = (int)(reach / Cell);
        var (column, row) = (X(edge), Z(edge));
        for (int z = Math.Max(z0, row - cells); z <= Math.Min(z1, row + cells); z++)
        for (int x = Math.Max(x0, column - cells); x <= Math.Min(x1, column + cells); x++)
        {
            float squared = ((x - column) * (x - column) + (z - row) * (z - row)) * Cell * Cell;
            if (squared >= reach * reach)
                continue;
            for (int floor = 0; floor < Settings.Floors; floor++)
            {
                int cell = Index(x, z, floor);
                if (MathF.Abs(Heights[cell] - Heights[edge]) <= Settings.Climb * 3)
                    _blocks[cell] |= EdgeBlock;
            }
        }
    }
}

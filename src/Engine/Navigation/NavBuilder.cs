/*
 * Measures the ground under each cell of a part of the world and writes it into the grid.
 * BuildInSteps makes three passes whose order matters: heights are found first, steps between
 * neighbouring cells are derived from them, and edges are found from missing steps. Each row has
 * its own collider list and writes only its own cells. The edge pass runs only if the caller
 * enumerates to the end.
 */
namespace Engine;

/// <summary>Finds the floors of a grid's columns.</summary>
internal sealed class NavBuilder(NavSurface surface, NavGrid grid)
{
    /// <summary>
    /// Limits the surfaces tried per column, including those that turn out not to be floors.
    /// </summary>
    private const int MostHits = 16;
    private const int CellsAtOnce = 16;

    /// <summary>
    /// How many rows are built in one step. On a machine with few cores a step should not be felt, and many cores
    /// should have enough to do.
    /// </summary>
    private static readonly int RowsAtOnce = Math.Max(6, Environment.ProcessorCount * 2);

    private readonly Physics _physics = Game.Current.Physics;
    /// <summary>
    /// The least upward part of a normal that counts as ground: a slope limit of 45 degrees gives
    /// about 0.71.
    /// </summary>
    private readonly float _leastUp = MathF.Cos(surface.Settings.Slope * MathF.PI / 180);

    public void Build(Bounds part)
    {
        // An iterator runs only while it is enumerated, so this empty loop does all the work.
        foreach (var _ in BuildInSteps(part)) { }
    }

    /// <summary>Stops between short pieces of work, where the caller may leave it for a while.</summary>
    public IEnumerable<bool> BuildInSteps(Bounds part)
    {
        var (x0, z0, x1, z1) = grid.Cells(part);
        for (int z = z0; z <= z1; z += RowsAtOnce)
        {
            _physics.PlaceMoved();
            SharedLoop.Run(z, Math.Min(z + RowsAtOnce, z1 + 1), row => FindFloors(x0, x1, row));
            yield return true;
        }
        // Cells just outside the part also hold steps into it, so they are connected anew. The
        // right column is inclusive but the end row is exclusive, hence z1 + 2.
        var (left, right) = (Math.Max(0, x0 - 1), Math.Min(grid.Width - 1, x1 + 1));
        var end = Math.Min(grid.Depth, z1 + 2);
        for (int z = Math.Max(0, z0 - 1); z < end; z += RowsAtOnce * 4)
        {
            SharedLoop.Run(z, Math.Min(z + RowsAtOnce * 4, end), row => Connect(left, right, row));
            yield return true;
        }
        // Changed edges alter the blocked border up to a radius outside the part. A radius of 0.5
        // with cells of 0.2 gives 3 + 1 = 4 cells.
        int rim = (int)MathF.Ceiling(surface.Settings.Radius / grid.Cell) + 1;
        grid.KeepOffEdges(x0 - rim, z0 - rim, x1 + rim, z1 + rim);
    }

    private void Connect(int x0, int x1, int z)
    {
        for (int x = x0; x <= x1; x++)
            grid.Connect(x, z);
    }

    private void FindFloors(int x0, int x1, int z)
    {
        var near = new List<Collider>();
        if (surface.Floor is { } floor)
            for (int x = x0; x <= x1; x += CellsAtOnce)
                FollowFloor(floor, x, Math.Min(CellsAtOnce, x1 + 1 - x), z, near);
        else
            for (int x = x0; x <= x1; x++)
                FindFloors(x, z, near);
    }

    /// <summary>
    /// Finds the floors where the height of the ground is known. Mostly nothing stands there, and one look tells that
    /// for many cells.
    /// </summary>
    private void FollowFloor(Func<float, float, float> floor, int x, int count, int z, List<Collider> near)
    {
        Span<Vector3> places = stackalloc Vector3[CellsAtOnce];
        Bounds? all = null;
        for (int i = 0; i < count; i++)
        {
            places[i] = PlaceOf(x + i, z);
            places[i].Y = floor(places[i].X, places[i].Z);
            // Not a number means no ground here; such a cell neither widens the box nor becomes
            // free.
            if (!float.IsNaN(places[i].Y))
                all = all?.With(Body(places[i]).Bounds) ?? Body(places[i]).Bounds;
        }
        near.Clear();
        if (all is { } box)
            FindLevel(box, near);
        for (int i = 0; i < count; i++)
        {
            bool isFree = !float.IsNaN(places[i].Y) && IsFree(Body(places[i]), near);
            grid.Heights[grid.Index(x + i, z, 0)] = isFree ? places[i].Y : float.NaN;
        }
    }

    /// <summary>
    /// Casts down from the top of the grid, so floor 0 is the highest one found.
    /// </summary>
    private void FindFloors(int x, int z, List<Collider> near)
    {
        var from = PlaceOf(x, z);
        int floor = 0;
        float roof = float.PositiveInfinity;
        for (int i = 0; i < MostHits && floor < grid.Settings.Floors && from.Y > grid.Min.Y; i++)
        {
            var visitor = new GroundVisitor(surface, from, from.Y - grid.Min.Y);
            _physics.Tree.Cast(from, -Vector3.UnitY, default, ref visitor);
            if (visitor.Collider is not { } ground)
                break;
            from.Y -= visitor.Length;
            bool isGround = visitor.Normal.Y >= _leastUp && ground.GameObject.IsInLayer(surface.Ground);
            // A surface too steep or on another layer is no floor, yet still becomes the roof of
            // what lies below.
            if (isGround && roof - from.Y >= surface.Settings.Height && HasRoom(from, near))
                grid.Heights[grid.Index(x, z, floor++)] = from.Y;
            roof = from.Y;
            // Starts the next ray beneath this surface, so that it isn't met again.
            from.Y -= 0.05f;
        }
        // Clears floors left from an earlier build.
        for (; floor < grid.Settings.Floors; floor++)
            grid.Heights[grid.Index(x, z, floor)] = float.NaN;
    }

    private Vector3 PlaceOf(int x, int z) =>
        new(grid.Min.X + (x + 0.5f) * grid.Cell, grid.Max.Y, grid.Min.Z + (z + 0.5f) * grid.Cell);

    private bool HasRoom(Vector3 floor, List<Collider> near)
    {
        var body = Body(floor);
        near.Clear();
        FindLevel(body.Bounds, near);
        return IsFree(body, near);
    }

    /// <summary>The body of an agent that stands there, from the climbing height up to its head.</summary>
    private Convex Body(Vector3 floor)
    {
        // With a climb of 0.4 and a height of 2, the box spans 0.45 to 2 above the floor, so low
        // steps don't block it.
        float low = surface.Settings.Climb + 0.05f;
        float high = surface.Settings.Height;
        var half = new Vector3(grid.Cell, high - low, grid.Cell) / 2;
        return Convex.Box(floor + new Vector3(0, (low + high) / 2, 0), Quaternion.Identity, half);
    }

    private void FindLevel(in Bounds box, List<Collider> near)
    {
        _physics.Tree.Find(box, near);
        // Goes backwards, because removing an entry shifts those after it.
        for (int i = near.Count - 1; i >= 0; i--)
            if (!GroundVisitor.IsLevel(surface, near[i]))
                near.RemoveAt(i);
    }

    private static bool IsFree(in Convex body, List<Collider> near)
    {
        // The list may have been gathered for a whole run of cells, so bounds are compared before
        // the exact test.
        foreach (var collider in near)
            if (collider.Bounds.Overlaps(body.Bounds) && collider.Touches(body))
                return false;
        return true;
    }
}

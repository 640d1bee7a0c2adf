namespace Engine;

/// <summary>Finds the floors of a grid's columns.</summary>
internal sealed class NavBuilder(NavSurface surface, NavGrid grid)
{
    private const int MostHits = 16;

    /// <summary>One step of building on a machine with few cores should not be felt, and many cores should have enough to do.</summary>
    private static readonly int RowsAtOnce = Math.Max(6, Environment.ProcessorCount * 2);

    private readonly Physics _physics = Game.Current.Physics;
    private readonly float _leastUp = MathF.Cos(surface.Settings.Slope * MathF.PI / 180);

    public void Build(Bounds part)
    {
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
        var (left, right) = (Math.Max(0, x0 - 1), Math.Min(grid.Width - 1, x1 + 1));
        var end = Math.Min(grid.Depth, z1 + 2);
        for (int z = Math.Max(0, z0 - 1); z < end; z += RowsAtOnce * 4)
        {
            SharedLoop.Run(z, Math.Min(z + RowsAtOnce * 4, end), row => Connect(left, right, row));
            yield return true;
        }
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
        for (int x = x0; x <= x1; x++)
            FindFloors(x, z, near);
    }

    private void FindFloors(int x, int z, List<Collider> near)
    {
        var from = new Vector3(grid.Min.X + (x + 0.5f) * grid.Cell, grid.Max.Y, grid.Min.Z + (z + 0.5f) * grid.Cell);
        int floor = 0;
        float roof = float.PositiveInfinity;
        if (surface.Floor != null)
        {
            float height = surface.Floor(from.X, from.Z);
            bool isFree = !float.IsNaN(height) && HasRoom(new(from.X, height, from.Z), near);
            grid.Heights[grid.Index(x, z, floor++)] = isFree ? height : float.NaN;
        }
        else
            for (int i = 0; i < MostHits && floor < grid.Settings.Floors && from.Y > grid.Min.Y; i++)
            {
                var visitor = new GroundVisitor(surface, from, from.Y - grid.Min.Y);
                _physics.Tree.Cast(from, -Vector3.UnitY, default, ref visitor);
                if (visitor.Collider is not { } ground)
                    break;
                from.Y -= visitor.Length;
                bool isGround = visitor.Normal.Y >= _leastUp && (surface.Ground >> ground.GameObject.Layer & 1) != 0;
                if (isGround && roof - from.Y >= surface.Settings.Height && HasRoom(from, near))
                    grid.Heights[grid.Index(x, z, floor++)] = from.Y;
                roof = from.Y;
                from.Y -= 0.05f;
            }
        for (; floor < grid.Settings.Floors; floor++)
            grid.Heights[grid.Index(x, z, floor)] = float.NaN;
    }

    /// <summary>Whether an agent could stand there, seen from the climbing height up to its head.</summary>
    private bool HasRoom(Vector3 floor, List<Collider> near)
    {
        float low = surface.Settings.Climb + 0.05f;
        float high = surface.Settings.Height;
        var half = new Vector3(grid.Cell, high - low, grid.Cell) / 2;
        var body = Convex.Box(floor + new Vector3(0, (low + high) / 2, 0), Quaternion.Identity, half);
        near.Clear();
        _physics.Tree.Find(body.Bounds, near);
        foreach (var collider in near)
            if (GroundVisitor.IsLevel(surface, collider) && collider.Touches(body))
                return false;
        return true;
    }
}

namespace Engine;

/// <summary>
/// Makes the ground within a box walkable. It is built from the colliders there, little by little, but at the latest
/// when it is first needed. What moves by itself or has a <see cref="NavObstacle"/> is left out.
/// </summary>
[Order(-50)]
public sealed class NavSurface : Component
{
    private NavRectangles _rectangles = null!;
    private NavSearch _search = null!;
    private NavGrid? _grid;
    private IEnumerator<bool>? _building;

    /// <summary>
    /// The middle of the box, in the world as seen from the object's place; the object's turn doesn't count.
    /// </summary>
    public Vector3 Centre { get; set; }
    public Vector3 Size { get; set; } = new(100, 20, 100);
    public NavSettings Settings { get; set; } = NavSettings.Default;

    /// <summary>The layers that can be walked on.</summary>
    public uint Ground { get; set; } = Layers.All;

    /// <summary>The layers that stand in the way.</summary>
    public uint Walls { get; set; } = Layers.All;

    /// <summary>
    /// If given, tells the height of the ground at x and z instead of the colliders; not a number where there is none.
    /// What stands on it is still in the way. Called from several threads at once.
    /// </summary>
    public Func<float, float, float>? Floor { get; set; }

    public Bounds Bounds => Bounds.Around(Transform.Position + Centre, Size / 2);

    /// <summary>Changes whenever the ground did.</summary>
    internal int Version => _grid == null ? 0 : _rectangles.Version;

    /// <summary>
    /// True if it isn't built yet and there is a picture: then no frame has to wait for it. Without a picture every run
    /// takes the same course.
    /// </summary>
    internal bool MayTakeLonger => _grid == null && Display.Current.HasRenderer;

    internal NavGrid Grid
    {
        get
        {
            if (_grid == null)
                while (BuildOn()) { }
            return _grid!;
        }
    }

    /// <summary>Looks at the whole ground anew.</summary>
    public void Build()
    {
        Forget();
        _ = Grid;
    }

    /// <summary>One more short step, so that the ground is ready before the first search waits for it.</summary>
    /// <returns>False when nothing was left to do.</returns>
    internal bool BuildOn()
    {
        if (_grid != null && _building == null)
            return false;

        _building ??= BuildInSteps().GetEnumerator();
        if (_building.MoveNext())
            return true;

        _building = null;
        return false;
    }

    /// <summary>Does beforehand what would hold up the first search after much has changed.</summary>
    internal void PrepareSearch()
    {
        foreach (var _ in PrepareSearchInSteps()) { }
    }

    /// <summary>Looks anew at a part where the level has changed, for instance where a bridge was built.</summary>
    public void Rebuild(Bounds part)
    {
        if (_grid == null)
        {
            // The build that is under way may have passed that part already.
            _building = null;
            return;
        }
        // Obstacles are counted on the cells at their height, which may change.
        foreach (var obstacle in Game.Current.Navigation.Obstacles)
            if (IsIn(part, obstacle))
                Block(obstacle, add: false);
        new NavBuilder(this, _grid).Build(part);
        foreach (var obstacle in Game.Current.Navigation.Obstacles)
            if (IsIn(part, obstacle))
                Block(obstacle, add: true);
        _rectangles.Touch(part.Grown(Settings.Radius + Settings.CellSize * 2));
        ConnectLinks();
    }

    /// <summary>Makes the ground in a box one of another area; <see cref="NavAreas.NotWalkable"/> closes it.</summary>
    public void SetArea(Bounds box, int area)
    {
        var grid = Grid;
        var (x0, z0, x1, z1) = grid.Cells(box);
        for (int floor = 0; floor < grid.Settings.Floors; floor++)
        for (int z = z0; z <= z1; z++)
        for (int x = x0; x <= x1; x++)
        {
            int cell = grid.Index(x, z, floor);
            if (box.Contains(grid.Centre(cell)))
                grid.Areas[cell] = (byte)area;
        }
        _rectangles.Touch(box);
    }

    internal void FindPath(Vector3 from, Vector3 to, NavPath path, uint mask, float reach)
    {
        _ = Grid;
        _search.Find(from, to, path, mask, reach);
    }

    internal void Block(NavObstacle obstacle, bool add)
    {
        if (_grid == null)
            return;
        var shape = obstacle.Shape.GrownFor(Settings);
        _grid.Block(shape, add);
        _rectangles.Touch(shape.Bounds);
    }

    private IEnumerable<bool> BuildInSteps()
    {
        // A function for the height of the ground knows one floor only.
        var grid = new NavGrid(Bounds, Floor == null ? Settings : Settings with { Floors = 1 });
        foreach (var step in new NavBuilder(this, grid).BuildInSteps(Bounds))
            yield return step;

        _grid = grid;
        _rectangles = new NavRectangles(grid);
        _search = new NavSearch(grid, _rectangles, Game.Current.Navigation.Areas);
        foreach (var obstacle in Game.Current.Navigation.Obstacles)
            Block(obstacle, add: true);
        ConnectLinks();
        yield return true;

        foreach (var step in PrepareSearchInSteps())
            yield return step;
    }

    private IEnumerable<bool> PrepareSearchInSteps()
    {
        while (_rectangles.RefreshOne())
            yield return true;
        for (int tile = 0; tile < _rectangles.Tiles; tile++)
        {
            _rectangles.FindDoorsOf(tile);
            yield return true;
        }
    }

    private void Forget()
    {
        _grid = null;
        _building = null;
    }

    private bool IsIn(Bounds part, NavObstacle obstacle)
    {
        var bounds = obstacle.Shape.GrownFor(Settings).Bounds;
        return bounds.Min.X <= part.Max.X
            && bounds.Max.X >= part.Min.X
            && bounds.Min.Z <= part.Max.Z
            && bounds.Max.Z >= part.Min.Z;
    }

    internal void ConnectLinks()
    {
        if (_grid == null)
            return;
        _search.Jumps.Clear();
        foreach (var link in Game.Current.Navigation.Links)
        {
            float reach = Settings.Radius * 3;
            int start = _grid.Nearest(link.Transform.ToWorldPoint(link.From), reach);
            int end = _grid.Nearest(link.Transform.ToWorldPoint(link.To), reach);
            if (start < 0 || end < 0)
                continue;
            _search.Jumps.Add(new NavJump(start, end, link));
            if (link.TwoWay)
                _search.Jumps.Add(new NavJump(end, start, link));
        }
    }

    protected override void OnEnable() => Game.Current.Navigation.Surfaces.Add(this);

    protected override void OnDisable()
    {
        Game.Current.Navigation.Surfaces.Remove(this);
        Forget();
    }
}

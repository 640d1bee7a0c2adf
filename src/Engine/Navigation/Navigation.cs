namespace Engine;

/// <summary>
/// Everything about walking in one game: where agents can walk, paths, and the agents that follow them.
/// </summary>
public sealed class Navigation
{
    /// <summary>Milliseconds of each frame for building new ground.</summary>
    private const int UsualShare = 2;

    /// <summary>The same behind a loading page.</summary>
    private const int LoadingShare = 40;

    internal readonly List<NavSurface> Surfaces = [];
    internal readonly HashSet<NavObstacle> Obstacles = [];
    internal readonly List<NavLink> Links = [];
    internal readonly NavCrowd Crowd;

    public Navigation() => Crowd = new NavCrowd(this);

    public NavAreas Areas { get; } = new();

    /// <summary>How long the agents' path searches may take in a frame; the others wait for the next.</summary>
    public TimeSpan PathBudget { get; set; } = TimeSpan.FromMilliseconds(1);

    /// <summary>The nearest walkable point within a radius.</summary>
    public bool Sample(Vector3 point, float radius, out Vector3 nearest, uint areas = NavAreas.All)
    {
        nearest = point;
        float best = float.MaxValue;
        foreach (var surface in Surfaces)
        {
            if (!surface.Bounds.Grown(radius).Contains(point))
                continue;
            int cell = surface.Grid.Nearest(point, radius, areas);
            if (cell < 0)
                continue;
            var found = surface.Grid.Clamp(cell, point);
            float distance = Vector3.DistanceSquared(found, point);
            if (distance >= best)
                continue;
            best = distance;
            nearest = found;
        }
        return best < float.MaxValue;
    }

    /// <summary>Fills a path; start and goal may be a little off the walkable ground.</summary>
    /// <returns>Whether the path leads to the goal; false also in the first moments of new ground.</returns>
    public bool FindPath(Vector3 from, Vector3 to, NavPath path, uint areas = NavAreas.All)
    {
        path.Clear();
        if (FindSurface(from) is { MayTakeLonger: false } surface)
            surface.FindPath(from, to, path, areas, Reach(surface));
        return path.Status == NavPathStatus.Complete;
    }

    /// <summary>Goes straight over the ground.</summary>
    /// <param name="reached">The goal, or where an edge or obstacle bars the way.</param>
    /// <returns>Whether the way is free.</returns>
    public bool Walk(Vector3 from, Vector3 to, out Vector3 reached, uint areas = NavAreas.All)
    {
        reached = from;
        if (FindSurface(from) is not { } surface)
            return false;
        int cell = surface.Grid.Nearest(from, Reach(surface), areas);
        if (cell < 0)
            return false;
        bool isFree = surface.Grid.Walk(cell, surface.Grid.Clamp(cell, from), to, areas, out int end, out reached);
        reached.Y = surface.Grid.HeightAt(end, reached);
        return isFree;
    }

    /// <summary>
    /// Builds all new ground within a few frames. For use behind a loading page, so that the first path does not hold
    /// up the game.
    /// </summary>
    public async Task FinishAsync()
    {
        while (!BuildFor(LoadingShare))
            await Frames.Next();
        // Rocks may have come since the ground was ready.
        foreach (var surface in Surfaces)
            surface.PrepareSearch();
    }

    internal void Update(float seconds)
    {
        BuildFor(Display.Current.ShowsWorld ? UsualShare : LoadingShare);
        Crowd.Update(seconds);
    }

    /// <returns>Whether nothing is left to do.</returns>
    private bool BuildFor(int milliseconds)
    {
        var share = new FrameShare(milliseconds);
        foreach (var surface in Surfaces)
            while (surface.BuildOn())
                if (share.IsOver)
                    return false;
        return true;
    }

    /// <returns>Null where nobody can walk.</returns>
    public NavSurface? FindSurface(Vector3 point)
    {
        foreach (var surface in Surfaces)
            if (surface.Bounds.Grown(surface.Settings.Radius).Contains(point))
                return surface;
        return null;
    }

    /// <summary>How far from the walkable ground an agent still counts as standing on it.</summary>
    internal static float Reach(NavSurface surface) => surface.Settings.Height;

    internal void Add(NavObstacle obstacle)
    {
        Obstacles.Add(obstacle);
        foreach (var surface in Surfaces)
            surface.Block(obstacle, add: true);
    }

    internal void Remove(NavObstacle obstacle)
    {
        Obstacles.Remove(obstacle);
        foreach (var surface in Surfaces)
            surface.Block(obstacle, add: false);
    }

    internal void ConnectLinks()
    {
        foreach (var surface in Surfaces)
            surface.ConnectLinks();
    }
}

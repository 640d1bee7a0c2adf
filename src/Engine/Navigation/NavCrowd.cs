namespace Engine;

/// <summary>Moves all agents of a game, one frame at a time.</summary>
internal sealed class NavCrowd(Navigation navigation)
{
    /// <summary>Agents farther away than this don't see each other.</summary>
    private const float Sight = 5;

    /// <summary>Two agents on different floors don't see each other either.</summary>
    private const float Tall = 2.5f;

    /// <summary>A moving destination is searched anew at most this often, in seconds.</summary>
    private const float SearchInterval = 0.3f;

    /// <summary>Seconds of pushing against a wall after which an agent needs a new way.</summary>
    private const float LongestBar = 0.4f;

    private const float GentlePush = 0.08f;
    private const int SquareCount = 1024;

    private readonly int[] _squares = new int[SquareCount];
    private readonly List<(float Distance, NavAgent Agent)> _near = [];
    private readonly Avoidance _avoidance = new();
    private int _nextSearch;
    private int _frame;

    public readonly List<NavAgent> Agents = [];

    public void Update(float seconds)
    {
        if (seconds <= 0 || Agents.Count == 0)
            return;
        _frame++;
        foreach (var agent in Agents)
            agent.FollowObject(seconds);
        SearchPaths(seconds);
        for (int i = 0; i < Agents.Count; i++)
            Agents[i].Wish = Agents[i].IsOnMesh ? Wish(Agents[i], i, seconds) : default;
        SortIntoSquares();
        for (int i = 0; i < Agents.Count; i++)
            Steer(Agents[i], i, seconds);
        foreach (var agent in Agents)
            Move(agent, seconds);
        foreach (var agent in Agents)
            PushApart(agent);
        foreach (var agent in Agents)
            agent.MoveObject(seconds);
    }

    /// <summary>Searches paths in turn, as long as the time of this frame lasts.</summary>
    private void SearchPaths(float seconds)
    {
        foreach (var agent in Agents)
            agent.SearchWait -= seconds;
        var share = new FrameShare(navigation.PathBudget.TotalMilliseconds);
        for (int i = 0; i < Agents.Count; i++)
        {
            int index = (_nextSearch + i) % Agents.Count;
            var agent = Agents[index];
            if (!agent.IsPathPending || agent.SearchWait > 0 || agent.IsOnLink || !agent.IsOnMesh)
                continue;
            Search(agent);
            if (!share.IsOver)
                continue;
            _nextSearch = index + 1;
            return;
        }
    }

    private static void Search(NavAgent agent)
    {
        var surface = agent.Surface!;
        surface.FindPath(agent.Position, agent.Destination, agent.Path, agent.Areas, Navigation.Reach(surface));
        agent.HasPath = agent.Status != NavPathStatus.Invalid;
        agent.Corner = Math.Min(1, agent.Path.Points.Count - 1);
        agent.IsPathPending = false;
        agent.SearchWait = SearchInterval;
        agent.PathVersion = surface.Version;
    }

    /// <summary>The velocity towards the next corner. It is slower near the end.</summary>
    private Vector2 Wish(NavAgent agent, int index, float seconds)
    {
        if (!agent.HasPath || agent.IsStopped || agent.IsOnLink)
            return default;
        // A rock fell or was mined: perhaps there is a better way now.
        if (agent.PathVersion != agent.Surface!.Version && agent.SearchWait < -SearchInterval)
            agent.IsPathPending = true;
        PassCorners(agent, mayLook: (_frame + index) % 4 == 0);
        float left = agent.RemainingDistance - agent.StoppingDistance;
        if (agent.IsOnLink || left <= (agent.StoppingDistance > 0 ? 0 : 0.02f))
            return default;
        var way = Flat(agent.Path.Points[agent.Corner] - agent.Position);
        float distance = way.Length();
        if (distance < 1e-4f)
            return default;
        float speed = agent.Pace;
        // One long frame must not lead past the end: what lies there may be closed, and it would run against that for
        // ever.
        if (agent.AutoBraking)
            speed = MathF.Min(speed, MathF.Min(MathF.Sqrt(1.4f * agent.Acceleration * left), left / seconds));
        return way / distance * speed;
    }

    private static void PassCorners(NavAgent agent, bool mayLook)
    {
        var points = agent.Path.Points;
        var grid = agent.Surface!.Grid;
        float close = grid.Cell * 0.8f;
        while (agent.Corner < points.Count - 1)
        {
            float squared = Flat(points[agent.Corner] - agent.Position).LengthSquared();
            bool isThere = squared < close * close;
            if (agent.Path.LinkStarts.Contains(agent.Corner))
            {
                if (isThere)
                    agent.LinkShare = 0;
                return;
            }
            if (!isThere && !(mayLook && squared < 12 && CanSee(agent, grid, points[agent.Corner + 1])))
                return;
            agent.Corner++;
        }
    }

    private static bool CanSee(NavAgent agent, NavGrid grid, Vector3 point) =>
        grid.Walk(agent.Cell, agent.Position, point, agent.Path.Areas, out int end, out _)
        && MathF.Abs(grid.Heights[end] - point.Y) <= grid.Settings.Climb;

    private void SortIntoSquares()
    {
        Array.Fill(_squares, -1);
        for (int i = 0; i < Agents.Count; i++)
        {
            int square = Square(Agents[i].Position, 0, 0);
            Agents[i].NextInSquare = _squares[square];
            _squares[square] = i;
        }
    }

    private static int Square(Vector3 point, int besideX, int besideZ)
    {
        int x = (int)MathF.Floor(point.X / Sight) + besideX;
        int z = (int)MathF.Floor(point.Z / Sight) + besideZ;
        return (x * 73856093 ^ z * 19349663) & SquareCount - 1;
    }

    /// <summary>Finds the nearest agents on the same floor.</summary>
    private void FindNear(NavAgent agent, float reach)
    {
        _near.Clear();
        for (int z = -1; z <= 1; z++)
        for (int x = -1; x <= 1; x++)
        for (int i = _squares[Square(agent.Position, x, z)]; i >= 0; i = Agents[i].NextInSquare)
            Consider(agent, Agents[i], reach);
    }

    private void Consider(NavAgent agent, NavAgent other, float reach)
    {
        if (other == agent || !other.IsOnMesh || other.IsOnLink)
            return;
        var offset = other.Position - agent.Position;
        float distance = Flat(offset).LengthSquared();
        if (distance > reach * reach || MathF.Abs(offset.Y) > Tall)
            return;
        // Two squares of the table may share a place, which shows an agent twice.
        foreach (var (_, known) in _near)
            if (known == other)
                return;
        int place = _near.Count;
        while (place > 0 && _near[place - 1].Distance > distance)
            place--;
        if (place == Avoidance.MostNeighbours)
            return;
        if (_near.Count == Avoidance.MostNeighbours)
            _near.RemoveAt(_near.Count - 1);
        _near.Insert(place, (distance, other));
    }

    private void Steer(NavAgent agent, int index, float seconds)
    {
        if (!agent.IsOnMesh || agent.IsOnLink)
            return;
        var wanted = agent.Wish;
        if (agent.Avoids && wanted != default)
        {
            FindNear(agent, Sight);
            _avoidance.Clear();
            foreach (var (_, other) in _near)
                _avoidance.Add(agent, other, seconds);
            wanted = _avoidance.Solve(wanted, agent.Pace);
            // Where many push towards one place, they form an arch that blocks everybody. Giving way against a wall
            // doesn't help, so some have to squeeze past.
            float ease = Vector2.Dot(wanted, agent.Wish) / agent.Wish.LengthSquared();
            bool isStuck = agent.BarredFor > 0 || ease < .1f;
            // An agent that has got half through keeps its boldness, or it would be thrown back.
            float more =
                isStuck ? seconds * (.4f + index * .618f % 1)
                : ease > .6f ? -seconds
                : 0;
            agent.Boldness = Math.Clamp(agent.Boldness + more, 0, 1);
        }
        else
        {
            agent.Boldness = MathF.Max(0, agent.Boldness - seconds);
        }
        var change = wanted - agent.Flow;
        float most = agent.Acceleration * seconds;
        agent.NextFlow = change.LengthSquared() <= most * most ? wanted : agent.Flow + Vector2.Normalize(change) * most;
    }

    private static void Move(NavAgent agent, float seconds)
    {
        if (!agent.IsOnMesh)
            return;
        if (agent.IsOnLink)
        {
            if (agent.AutoTraverseLinks)
                CrossLink(agent, seconds);
            return;
        }
        agent.Flow = agent.NextFlow;
        if (agent.Flow == default)
            return;

        var before = agent.Position;
        Slide(agent, agent.Flow * seconds);
        float way = Flat(agent.Position - before).Length();
        if (way < agent.Flow.Length() * seconds * .1f)
            StepAside(agent, agent.Flow * seconds, agent.Flow.Length() * seconds - way);
        WatchProgress(agent, way / seconds, seconds);
    }

    /// <summary>
    /// Paths bend where closed cells end. An agent that has passed such a corner slightly off the path, even by a
    /// hair's breadth, is held by the next closed cell, though the way beside it is free.
    /// </summary>
    private static void StepAside(NavAgent agent, Vector2 step, float length)
    {
        // The greatest distance from a corner at which an agent still passes it, as a part of a cell.
        const float Breadth = .85f;

        var grid = agent.Surface!.Grid;
        var ahead = Vector2.Normalize(step) * grid.Cell;
        var aside = new Vector2(-ahead.Y, ahead.X) * Breadth;
        for (int side = 0; side < 2; side++, aside = -aside)
        {
            var beside = agent.Position + new Vector3(aside.X, 0, aside.Y);
            var beyond = beside + new Vector3(ahead.X, 0, ahead.Y);
            if (
                !grid.Walk(agent.Cell, agent.Position, beside, agent.Areas, out int cell, out _)
                || !grid.Walk(cell, beside, beyond, agent.Areas, out _, out _)
            )
                continue;
            Step(agent, aside * MathF.Min(1, length / aside.Length()));
            return;
        }
    }

    /// <summary>
    /// An agent that others have pushed off the way may stand in front of a corner now, and needs a new way.
    /// </summary>
    private static void WatchProgress(NavAgent agent, float speed, float seconds)
    {
        agent.BarredFor = speed < agent.Flow.Length() * .3f ? agent.BarredFor + seconds : 0;
        if (agent.BarredFor < LongestBar)
            return;

        agent.BarredFor = 0;
        agent.IsPathPending = agent.HasPath;
    }

    /// <summary>Crosses the link in a low arc from end to end.</summary>
    private static void CrossLink(NavAgent agent, float seconds)
    {
        var start = agent.Path.Points[agent.Corner];
        var end = agent.Path.Points[agent.Corner + 1];
        float length = MathF.Max(0.1f, Vector3.Distance(start, end));
        agent.LinkShare += seconds * agent.Pace / length;
        if (agent.LinkShare >= 1)
        {
            agent.CompleteLink();
            return;
        }
        float arc = agent.LinkShare * (1 - agent.LinkShare) * length;
        agent.Position = Vector3.Lerp(start, end, agent.LinkShare) + new Vector3(0, arc, 0);
        agent.Flow = Flat(end - start) / length * agent.Pace;
    }

    /// <summary>Moves straight, or else along the axis that is free.</summary>
    private static void Slide(NavAgent agent, Vector2 step)
    {
        if (!Step(agent, step) && !Step(agent, new Vector2(step.X, 0)))
            Step(agent, new Vector2(0, step.Y));
    }

    private static bool Step(NavAgent agent, Vector2 step)
    {
        if (step == default)
            return false;
        var grid = agent.Surface!.Grid;
        var to = agent.Position + new Vector3(step.X, 0, step.Y);
        if (!grid.Walk(agent.Cell, agent.Position, to, agent.Areas, out int end, out _))
            return false;
        agent.Cell = end;
        agent.Position = to with { Y = grid.HeightAt(end, to) };
        return true;
    }

    /// <summary>Pushes apart agents that overlap in spite of all. The less important one gives way more.</summary>
    private void PushApart(NavAgent agent)
    {
        if (!agent.IsOnMesh || agent.IsOnLink || !agent.Avoids)
            return;
        FindNear(agent, agent.Radius * 2);
        foreach (var (_, other) in _near)
        {
            var offset = Flat(agent.Position - other.Position);
            float distance = offset.Length();
            // An agent that squeezes past is not pushed back.
            float squeeze = Avoidance.Squeeze(MathF.Max(agent.Boldness, other.Boldness));
            float overlap = (agent.Radius + other.Radius) * squeeze - distance;
            if (overlap <= 0)
                continue;
            var away =
                distance > 1e-4f ? offset / distance : Vector2.UnitX * (agent.Priority >= other.Priority ? 1 : -1);
            Slide(agent, away * MathF.Min(overlap * Avoidance.Share(agent, other), GentlePush));
        }
    }

    private static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
}

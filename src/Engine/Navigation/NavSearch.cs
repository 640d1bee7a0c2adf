using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds paths over the rectangles of a grid and pulls them straight.</summary>
internal sealed class NavSearch(NavGrid grid, NavRectangles rectangles, NavAreas areas)
{
    /// <summary>How a rectangle was reached; of the present search if the mark says so.</summary>
    private struct Visit
    {
        public int Mark;
        public int From;
        public float Cost;
        public NavDoor Door;
        public Vector2 Entry;
    }

    /// <summary>Where the goal can't be reached, nobody goes this many times further to stand a little nearer to it.</summary>
    private const float ShareOfDetour = 1 / 20f;

    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<(NavDoor Door, int From)> _steps = [];
    private Visit[] _visits = [];
    private int _mark;
    private uint _mask;
    private Vector2 _goal;
    private Vector2 _wish;

    public readonly List<NavJump> Jumps = [];

    /// <param name="reach">How far start and goal may be from walkable ground.</param>
    public void Find(Vector3 from, Vector3 to, NavPath path, uint mask, float reach)
    {
        path.Clear();
        rectangles.Refresh();
        int start = grid.Nearest(from, reach, mask);
        if (start < 0)
            return;
        int goal = grid.Nearest(to, reach, mask);
        var first = grid.Clamp(start, from);
        var last = goal < 0 ? to : grid.Clamp(goal, to);
        _mask = mask;
        // Ground nearest to the wish may lie beyond a wall, and others get nearer to it on this side.
        (_goal, _wish) = (Flat(last), Flat(to));
        int target = goal < 0 ? -1 : rectangles.Of(goal);
        int end = Search(rectangles.Of(start), Flat(first), target, last.Y);
        path.Status = end == target ? NavPathStatus.Complete : NavPathStatus.Partial;
        if (end != target)
            _goal = rectangles.ClosestPoint(end, _wish);
        path.Areas = Trace(end);
        Straighten(path, first, start);
    }

    /// <returns>The goal's rectangle, or the one nearest to it that can be reached.</returns>
    private int Search(int start, Vector2 from, int target, float goalHeight)
    {
        if (_visits.Length < rectangles.Limit)
            Array.Resize(ref _visits, Math.Max(rectangles.Limit, _visits.Length * 2));
        // Odd marks tell that a rectangle is done with, even ones that it waits.
        _mark += 2;
        _open.Clear();
        _visits[start] = new Visit
        {
            Mark = _mark,
            From = -1,
            Entry = from,
        };
        _open.Enqueue(start, 0);
        int nearest = start;
        float least = float.MaxValue;
        while (_open.TryDequeue(out int current, out _))
        {
            if (_visits[current].Mark == _mark + 1)
                continue;
            _visits[current].Mark = _mark + 1;
            if (current == target)
                return current;
            float up = grid.Heights[rectangles[current].First] - goalHeight;
            float squared = Vector2.DistanceSquared(rectangles.ClosestPoint(current, _wish), _wish) + up * up;
            float worth = MathF.Sqrt(squared) + _visits[current].Cost * ShareOfDetour;
            if (worth < least)
                (nearest, least) = (current, worth);
            Expand(current);
        }
        return nearest;
    }

    private void Expand(int current)
    {
        float price = areas.Cost(rectangles[current].Area);
        var entry = _visits[current].Entry;
        foreach (ref readonly var door in CollectionsMarshal.AsSpan(rectangles.Doors(current)))
        {
            var crossing = door.Cross(entry, _goal);
            Reach(current, door, crossing, Vector2.Distance(entry, crossing) * price);
        }
        foreach (ref readonly var jump in CollectionsMarshal.AsSpan(Jumps))
        {
            if (rectangles.Of(jump.From) != current || rectangles.Of(jump.To) < 0 || !jump.Link.IsUsable(_mask))
                continue;
            var (begin, end) = (grid.Centre(jump.From), grid.Centre(jump.To));
            var door = new NavDoor(rectangles.Of(jump.To), Flat(begin), Flat(end), jump.Link);
            float cost = Vector2.Distance(entry, door.A) * price + Vector3.Distance(begin, end) * jump.Link.Cost;
            Reach(current, door, door.B, cost);
        }
    }

    private void Reach(int from, in NavDoor door, Vector2 entry, float cost)
    {
        ref var visit = ref _visits[door.To];
        cost += _visits[from].Cost;
        if (visit.Mark == _mark + 1 || visit.Mark == _mark && visit.Cost <= cost)
            return;
        if ((1u << rectangles[door.To].Area & _mask) == 0)
            return;
        visit = new Visit
        {
            Mark = _mark,
            From = from,
            Cost = cost,
            Door = door,
            Entry = entry,
        };
        _open.Enqueue(door.To, cost + Vector2.Distance(entry, _goal));
    }

    /// <returns>The areas on the way.</returns>
    private uint Trace(int end)
    {
        uint crossed = 1u << rectangles[end].Area;
        _steps.Clear();
        for (int at = end; _visits[at].From >= 0; at = _visits[at].From)
        {
            _steps.Add((_visits[at].Door, _visits[at].From));
            crossed |= 1u << rectangles[_visits[at].From].Area;
        }
        _steps.Reverse();
        return crossed;
    }

    /// <summary>Pulls the path tight between the start, the ends of links and the goal.</summary>
    private void Straighten(NavPath path, Vector3 start, int startCell)
    {
        path.Points.Add(start);
        var from = Flat(start);
        int firstStep = 0;
        int cell = startCell;
        for (int i = 0; i <= _steps.Count; i++)
        {
            if (i < _steps.Count && _steps[i].Door.Link is null)
                continue;
            Pull(path, from, i < _steps.Count ? _steps[i].Door.A : _goal, firstStep, i);
            LeaveOutCorners(path, cell);
            if (i == _steps.Count)
                return;
            path.LinkStarts.Add(path.Points.Count - 1);
            from = _steps[i].Door.B;
            cell = rectangles.CellAt(_steps[i].Door.To, from);
            path.Points.Add(At(cell, from));
            firstStep = i + 1;
        }
    }

    /// <summary>
    /// Narrows the view through the doors one by one. Where the next door lies outside the view, the path bends around
    /// the side that hides it.
    /// </summary>
    private void Pull(NavPath path, Vector2 from, Vector2 to, int firstStep, int endStep)
    {
        var (apex, left, right) = (from, from, from);
        var (leftStep, rightStep) = (firstStep - 1, firstStep - 1);
        for (int i = firstStep; i <= endStep; i++)
        {
            var (nextLeft, nextRight) = Sides(i, endStep, to);
            if (Turn(apex, right, nextRight) >= 0)
            {
                if (apex != right && Turn(apex, left, nextRight) >= 0)
                {
                    AddCorner(path, left, leftStep);
                    (apex, right, i, rightStep) = (left, left, leftStep, leftStep);
                    continue;
                }
                (right, rightStep) = (nextRight, i);
            }
            if (Turn(apex, left, nextLeft) <= 0)
            {
                if (apex != left && Turn(apex, right, nextLeft) <= 0)
                {
                    AddCorner(path, right, rightStep);
                    (apex, left, i, leftStep) = (right, right, rightStep, rightStep);
                    continue;
                }
                (left, leftStep) = (nextLeft, i);
            }
        }
        AddCorner(path, to, endStep - 1);
    }

    private (Vector2 Left, Vector2 Right) Sides(int step, int endStep, Vector2 end)
    {
        if (step >= endStep)
            return (end, end);
        var (door, from) = _steps[step];
        return Turn(rectangles.Centre(from), door.A, door.B) < 0 ? (door.A, door.B) : (door.B, door.A);
    }

    private void AddCorner(NavPath path, Vector2 point, int step)
    {
        int cell =
            step >= 0 && step < _steps.Count
                ? rectangles.CellAt(_steps[step].Door.To, point)
                : grid.Nearest(new Vector3(point.X, path.Points[^1].Y, point.Y), 2);
        var corner = cell < 0 ? new Vector3(point.X, path.Points[^1].Y, point.Y) : At(cell, point);
        if (Vector3.DistanceSquared(corner, path.Points[^1]) > 1e-4f)
            path.Points.Add(corner);
    }

    /// <summary>The doors were chosen before the path was pulled tight; some corners can now be seen past.</summary>
    private void LeaveOutCorners(NavPath path, int cell)
    {
        var points = path.Points;
        int first = path.LinkStarts.Count > 0 ? path.LinkStarts[^1] + 2 : 1;
        for (int i = first; i < points.Count - 1; )
        {
            bool isSeen =
                grid.Walk(cell, points[i - 1], points[i + 1], path.Areas, out int end, out _)
                && MathF.Abs(grid.Heights[end] - points[i + 1].Y) <= grid.Settings.Climb;
            if (isSeen)
            {
                points.RemoveAt(i);
                continue;
            }
            int next = grid.Nearest(points[i], grid.Cell * 2, _mask);
            if (next < 0)
                return;
            cell = next;
            i++;
        }
    }

    private Vector3 At(int cell, Vector2 point) => new(point.X, grid.Heights[cell], point.Y);

    private static Vector2 Flat(Vector3 point) => new(point.X, point.Z);

    private static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}

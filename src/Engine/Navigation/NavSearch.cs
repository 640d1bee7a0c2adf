using System.Collections;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Finds paths over the rectangles of a grid and pulls them straight.</summary>
internal sealed class NavSearch(NavGrid grid, NavRectangles rectangles, NavAreas areas)
{
    /// <summary>
    /// A way into a rectangle. It knows what can be seen of the rectangle's door from the last corner where all ways
    /// through the same doors bend. Lengths are those of the tight path.
    /// </summary>
    private struct Visit
    {
        public int Rectangle;

        /// <summary>The visit of the rectangle before, or -1.</summary>
        public int From;

        /// <summary>Another way into the same rectangle, or -1.</summary>
        public int Other;
        public NavDoor Door;

        /// <summary>The cost of the way to the goal, up to where it passes the door.</summary>
        public float Cost;
        public Vector2 Corner;
        public float CornerCost;

        /// <summary>The price of the ground since the corner.</summary>
        public float Price;

        /// <summary>What hides the ground on each side, and the visits whose doors end there.</summary>
        public Vector2 Left;
        public Vector2 Right;
        public int LeftVisit;
        public int RightVisit;

        /// <summary>True if it begins at the corner: there is no door between.</summary>
        public readonly bool IsCorner => Door.Link is not null || Door.A == Door.B;

        public void Bend(Vector2 corner, int visit, float cost)
        {
            Corner = Left = Right = corner;
            LeftVisit = RightVisit = visit;
            CornerCost = cost;
        }
    }

    /// <summary>
    /// Where the goal can't be reached, an agent goes no more than this many times further to stand a little nearer to
    /// it.
    /// </summary>
    private const float ShareOfDetour = 1 / 20f;

    /// <summary>Ways into a rectangle that are no shorter than another by this are the same.</summary>
    private const float Difference = .25f;

    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<(NavDoor Door, int From)> _steps = [];
    private readonly List<int> _behind = [];
    private readonly List<int> _around = [];
    private readonly Queue<(int Cell, float Distance)> _front = new();
    private BitArray? _isPassed;
    private Visit[] _visits = new Visit[256];
    private int _count;

    /// <summary>The latest visit of each rectangle. It belongs to the present search if the mark says so.</summary>
    private (int Mark, int Visit)[] _latest = [];
    private int _mark;
    private uint _mask;
    private Vector2 _goal;
    private Vector2 _wish;

    /// <summary>True if the goal can't be reached. Then all ground is looked at, and any way there will do.</summary>
    private bool _isVain;

    public readonly List<NavJump> Jumps = [];

    /// <param name="reach">How far start and goal may be from walkable ground.</param>
    public void Find(Vector3 from, Vector3 to, NavPath path, uint mask, float reach)
    {
        path.Clear();
        rectangles.Refresh();
        _mask = mask;
        int start = grid.Nearest(from, reach, mask);
        if (start < 0)
            return;
        int goal = grid.Nearest(to, reach, mask);
        var first = grid.Clamp(start, from);
        var last = goal < 0 ? to : grid.Clamp(goal, to);
        if (goal >= 0 && IsStraight(start, first, goal, last))
        {
            path.Points.Add(first);
            path.Points.Add(last);
            path.Areas = areas.Cheapest & mask;
            path.Status = NavPathStatus.Complete;
            return;
        }
        // The ground nearest to the wish may lie beyond a wall. Other ground on this side may be nearer to it.
        (_goal, _wish) = (Flat(last), Flat(to));
        int target = goal < 0 ? -1 : rectangles.Of(goal);
        _isVain = target < 0 || IsCutOff(target, rectangles.Of(start));
        int end = Search(rectangles.Of(start), Flat(first), target, last.Y);
        bool isComplete = _visits[end].Rectangle == target;
        path.Status = isComplete ? NavPathStatus.Complete : NavPathStatus.Partial;
        if (!isComplete)
            _goal = rectangles.ClosestPoint(_visits[end].Rectangle, _wish);
        if (!isComplete && path.EndsAtObstacles && FindBreach(to, reach) is var (visit, cell))
            (end, _goal) = (visit, Flat(grid.Centre(cell)));
        path.Areas = Trace(end);
        Straighten(path, first, start);
    }

    /// <summary>Most searches begin where the goal is in sight.</summary>
    private bool IsStraight(int start, Vector3 from, int goal, Vector3 to) =>
        grid.Walk(start, from, to, areas.Cheapest & _mask, out int end, out _, keepsOff: true) && end == goal;

    /// <summary>Whether the goal lies in a small place of its own, say within a heap of rocks.</summary>
    private bool IsCutOff(int goal, int start)
    {
        const int Small = 60;

        if (Jumps.Count > 0)
            return false;
        _around.Clear();
        _around.Add(goal);
        for (int i = 0; i < _around.Count; i++)
        {
            if (_around[i] == start || _around.Count > Small)
                return false;
            foreach (ref readonly var door in CollectionsMarshal.AsSpan(rectangles.Doors(_around[i])))
                if ((1u << rectangles[door.To].Area & _mask) != 0 && !_around.Contains(door.To))
                    _around.Add(door.To);
        }
        return true;
    }

    /// <returns>The visit of the goal's rectangle, or of the one nearest to it that can be reached.</returns>
    private int Search(int start, Vector2 from, int target, float goalHeight)
    {
        if (_latest.Length < rectangles.Limit)
            Array.Resize(ref _latest, Math.Max(rectangles.Limit, _latest.Length * 2));
        _mark++;
        _count = 0;
        _open.Clear();
        var first = new Visit
        {
            Rectangle = start,
            From = -1,
            Price = areas.Cost(rectangles[start].Area),
        };
        first.Bend(from, 0, 0);
        Add(first);
        int nearest = 0;
        float least = float.MaxValue;
        while (_open.TryDequeue(out int current, out _))
        {
            int rectangle = _visits[current].Rectangle;
            if (rectangle == target)
                return current;
            float up = grid.Heights[rectangles[rectangle].First] - goalHeight;
            float squared = Vector2.DistanceSquared(rectangles.ClosestPoint(rectangle, _wish), _wish) + up * up;
            float worth = MathF.Sqrt(squared) + _visits[current].Cost * ShareOfDetour;
            if (worth < least)
                (nearest, least) = (current, worth);
            Expand(current);
        }
        return nearest;
    }

    /// <summary>
    /// Spreads from the wish, under obstacles but round walls, until it meets ground that the search has come to.
    /// </summary>
    /// <returns>Null if no ground would lead there even without obstacles.</returns>
    private (int Visit, int Cell)? FindBreach(Vector3 wish, float reach)
    {
        int first = grid.Nearest(wish, reach, _mask, underObstacles: true);
        if (first < 0)
            return null;
        _isPassed ??= new BitArray(grid.Size);
        _isPassed.SetAll(false);
        _front.Clear();
        _front.Enqueue((first, 0));
        (int, int)? breach = null;
        float least = float.MaxValue;
        while (_front.TryDequeue(out var here) && here.Distance < least)
        {
            int rectangle = rectangles.Of(here.Cell);
            if (rectangle >= 0 && _latest[rectangle] is var (mark, visit) && mark == _mark)
            {
                float worth = here.Distance + _visits[visit].Cost * ShareOfDetour;
                if (worth < least)
                    (breach, least) = ((visit, here.Cell), worth);
                continue;
            }
            for (int direction = NavGrid.PlusX; direction <= NavGrid.MinusZ; direction++)
            {
                int next = grid.Next(here.Cell, direction);
                if (next < 0 || _isPassed[next] || !grid.IsGround(next, _mask))
                    continue;
                _isPassed[next] = true;
                _front.Enqueue((next, here.Distance + grid.Cell));
            }
        }
        return breach;
    }

    private void Expand(int current)
    {
        int rectangle = _visits[current].Rectangle;
        int last = _visits[current].From < 0 ? -1 : _visits[_visits[current].From].Rectangle;
        foreach (ref readonly var door in CollectionsMarshal.AsSpan(rectangles.Doors(rectangle)))
            if (door.To != last && (1u << rectangles[door.To].Area & _mask) != 0)
                Pass(current, door);
        foreach (ref readonly var jump in CollectionsMarshal.AsSpan(Jumps))
            if (rectangles.Of(jump.From) == rectangle && rectangles.Of(jump.To) >= 0 && jump.Link.IsUsable(_mask))
                Leap(current, jump);
    }

    private void Pass(int from, in NavDoor door)
    {
        // Most doors lead to rectangles that are known. That is found out before their view is worked out.
        ref readonly var before = ref _visits[from];
        var guess = door.Cross(LastCorner(before, _goal), _goal);
        if (!IsNews(door.To, guess, Cost(before, guess, before.Price)))
            return;
        var visit = before with { Rectangle = door.To, From = from, Door = door };
        // The view needs the visit in its place.
        Reserve();
        _visits[_count] = visit;
        See(ref visit, _count, _count);
        float price = areas.Cost(rectangles[door.To].Area);
        var entry = visit.Door.Cross(LastCorner(visit, _goal), _goal);
        visit.Cost = Cost(visit, entry, price);
        if (price != visit.Price)
        {
            visit.Bend(entry, _count, visit.Cost);
            visit.Price = price;
        }
        if (IsNews(door.To, entry, visit.Cost))
            Add(visit);
    }

    private void Leap(int from, NavJump jump)
    {
        var (begin, end) = (grid.Centre(jump.From), grid.Centre(jump.To));
        int to = rectangles.Of(jump.To);
        var visit = new Visit
        {
            Rectangle = to,
            From = from,
            Door = new NavDoor(to, Flat(begin), Flat(end), jump.Link),
            Price = areas.Cost(rectangles[to].Area),
        };
        ref readonly var before = ref _visits[from];
        visit.Cost = Cost(before, Flat(begin), before.Price) + Vector3.Distance(begin, end) * jump.Link.Cost;
        visit.Bend(Flat(end), _count, visit.Cost);
        if ((1u << rectangles[to].Area & _mask) != 0 && IsNews(to, Flat(end), visit.Cost))
            Add(visit);
    }

    private void Reserve()
    {
        if (_count == _visits.Length)
            Array.Resize(ref _visits, _count * 2);
    }

    private void Add(Visit visit)
    {
        Reserve();
        ref var latest = ref _latest[visit.Rectangle];
        visit.Other = latest.Mark == _mark ? latest.Visit : -1;
        latest = (_mark, _count);
        _visits[_count] = visit;
        _open.Enqueue(_count++, Cost(visit, _goal, 1));
    }

    /// <summary>Whether no other way into the same rectangle leads to the entry as quickly.</summary>
    private bool IsNews(int rectangle, Vector2 entry, float cost)
    {
        var latest = _latest[rectangle];
        for (int other = latest.Mark == _mark ? latest.Visit : -1; other >= 0; other = _visits[other].Other)
            if (_isVain || Cost(_visits[other], entry, _visits[other].Price) < cost + Difference)
                return false;
        return true;
    }

    /// <summary>Narrows the view by one more door.</summary>
    /// <returns>False if the door is hidden: then the way bends, and all doors up to the last are seen anew from there.</returns>
    private bool See(ref Visit visit, int door, int last)
    {
        var corner = visit.Corner;
        var (left, right) = Sides(_visits[door].Door, _visits[_visits[door].From].Rectangle);
        if (Turn(corner, visit.Right, right) >= 0)
        {
            if (corner != visit.Right && Turn(corner, visit.Left, right) >= 0)
            {
                Bend(ref visit, visit.Left, visit.LeftVisit, last);
                return false;
            }
            (visit.Right, visit.RightVisit) = (right, door);
        }
        if (Turn(corner, visit.Left, left) <= 0)
        {
            if (corner != visit.Left && Turn(corner, visit.Right, left) <= 0)
            {
                Bend(ref visit, visit.Right, visit.RightVisit, last);
                return false;
            }
            (visit.Left, visit.LeftVisit) = (left, door);
        }
        return true;
    }

    private void Bend(ref Visit visit, Vector2 corner, int at, int last)
    {
        visit.Bend(corner, at, visit.CornerCost + Vector2.Distance(visit.Corner, corner) * visit.Price);
        int first = _behind.Count;
        for (int door = last; door != at; door = _visits[door].From)
            _behind.Add(door);
        for (int i = _behind.Count - 1; i >= first; i--)
            if (!See(ref visit, _behind[i], last))
                break;
        _behind.RemoveRange(first, _behind.Count - first);
    }

    /// <summary>What a tight way costs that leads through the door.</summary>
    /// <param name="price">The price of the ground behind the door.</param>
    private static float Cost(in Visit visit, Vector2 to, float price)
    {
        if (visit.IsCorner)
            return visit.CornerCost + Vector2.Distance(visit.Corner, to) * price;
        var corner = LastCorner(visit, to);
        var entry = visit.Door.Cross(corner, to);
        float length = Vector2.Distance(visit.Corner, corner) + Vector2.Distance(corner, entry);
        return visit.CornerCost + length * visit.Price + Vector2.Distance(entry, to) * price;
    }

    private static Vector2 LastCorner(in Visit visit, Vector2 to)
    {
        var straight = visit.Door.Cross(visit.Corner, to);
        if (Turn(visit.Corner, visit.Left, straight) > 0)
            return visit.Left;
        return Turn(visit.Corner, visit.Right, straight) < 0 ? visit.Right : visit.Corner;
    }

    /// <returns>The areas on the way.</returns>
    private uint Trace(int end)
    {
        uint crossed = 1u << rectangles[_visits[end].Rectangle].Area;
        _steps.Clear();
        for (int at = end; _visits[at].From >= 0; at = _visits[at].From)
        {
            int from = _visits[_visits[at].From].Rectangle;
            _steps.Add((_visits[at].Door, from));
            crossed |= 1u << rectangles[from].Area;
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
        return step < endStep ? Sides(_steps[step].Door, _steps[step].From) : (end, end);
    }

    private (Vector2 Left, Vector2 Right) Sides(in NavDoor door, int from) =>
        Turn(rectangles.Centre(from), door.A, door.B) < 0 ? (door.A, door.B) : (door.B, door.A);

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
                grid.Walk(cell, points[i - 1], points[i + 1], path.Areas, out int end, out _, keepsOff: true)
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

namespace Torvik.Content.PlaceKit;

/// <summary>The closed lines at which a plan has a certain room, with the open ground on their left.</summary>
internal static class Outline
{
    private const float Cell = 1;

    /// <summary>The number of points on each side of a block. The points of a block are looked at together.</summary>
    private const int Block = 8;

    /// <param name="room">0 is the plan's own edge, less lies within the rock.</param>
    public static List<List<Vector2>> Trace(FloorPlan plan, float room = 0)
    {
        var margin = new Vector2(3 - MathF.Min(room, 0));
        var min = plan.Min - margin;
        var columns = (int)MathF.Ceiling((plan.Max.X + margin.X - min.X) / Cell);
        var rows = (int)MathF.Ceiling((plan.Max.Y + margin.Y - min.Y) / Cell);
        var field = new float[(columns + 1) * (rows + 1)];
        SharedLoop.Run(0, rows / Block + 1, MeasureBlocks);

        // Each cell's line runs from one of its edges to another; an edge is named by its lower or left corner.
        var next = new Dictionary<int, int>();
        var points = new Dictionary<int, Vector2>();
        for (var z = 0; z < rows; z++)
        for (var x = 0; x < columns; x++)
        {
            var corner = z * (columns + 1) + x;
            AddCell(corner);
        }
        return Join(next, points);

        void MeasureBlocks(int row)
        {
            for (var x = 0; x <= columns; x += Block)
                MeasureBlock(x, row * Block);
        }

        void MeasureBlock(int left, int near)
        {
            // Room changes by no more than the distance. So far from the line, one point speaks for those around it.
            var middle = plan.RoomAt(min + new Vector2(left + Block / 2, near + Block / 2) * Cell) - room;
            var isFar = MathF.Abs(middle) > Block * Cell * .75f + plan.Wobble;
            for (var z = near; z < Math.Min(near + Block, rows + 1); z++)
            for (var x = left; x < Math.Min(left + Block, columns + 1); x++)
                field[z * (columns + 1) + x] = isFar ? middle : plan.RoomAt(min + new Vector2(x, z) * Cell) - room;
        }

        void AddCell(int corner)
        {
            ReadOnlySpan<int> corners = [corner, corner + 1, corner + columns + 2, corner + columns + 1];
            ReadOnlySpan<int> edges = [corner * 2, (corner + 1) * 2 + 1, (corner + columns + 1) * 2, corner * 2 + 1];
            for (var side = 0; side < 4; side++)
            {
                var enters = field[corners[side]] > 0 && field[corners[(side + 1) % 4]] <= 0;
                if (!enters)
                    continue;

                // Counter-clockwise, to the edge where the line comes back to open ground.
                var other = side;
                do other = (other + 3) % 4;
                while (!(field[corners[other]] <= 0 && field[corners[(other + 1) % 4]] > 0));
                points[edges[side]] = Crossing(corners[side], corners[(side + 1) % 4]);
                next[edges[side]] = edges[other];
            }
        }

        Vector2 Crossing(int a, int b)
        {
            var part = field[a] / (field[a] - field[b]);
            return min + Vector2.Lerp(Corner(a), Corner(b), part) * Cell;
        }

        Vector2 Corner(int index) => new(index % (columns + 1), index / (columns + 1));
    }

    /// <summary>Leaves out points that lie nearly on the line between their neighbours.</summary>
    public static List<Vector2> Simplify(List<Vector2> loop, float tolerance)
    {
        var kept = new List<Vector2> { loop[0] };
        var start = 0;
        for (var end = 2; end <= loop.Count; end++)
        {
            var to = loop[end % loop.Count];
            for (var i = start + 1; i < end; i++)
            {
                if (DistanceToLine(loop[i], loop[start], to) <= tolerance)
                    continue;
                start = end - 1;
                kept.Add(loop[start]);
                break;
            }
        }
        return kept;
    }

    /// <summary>Points at even distances along a closed line, with its direction there.</summary>
    public static IEnumerable<(Vector2 Place, Vector2 Way)> Walk(List<Vector2> loop, float spacing)
    {
        var length = 0f;
        for (var i = 0; i < loop.Count; i++)
            length += Vector2.Distance(loop[i], loop[(i + 1) % loop.Count]);
        var step = length / MathF.Max(1, MathF.Round(length / spacing));
        var left = step / 2;
        for (var i = 0; i < loop.Count; i++)
        {
            var (from, to) = (loop[i], loop[(i + 1) % loop.Count]);
            var distance = Vector2.Distance(from, to);
            if (distance < 1e-4f)
                continue;
            var way = (to - from) / distance;
            for (; left < distance; left += step)
                yield return (from + way * left, way);
            left -= distance;
        }
    }

    private static List<List<Vector2>> Join(Dictionary<int, int> next, Dictionary<int, Vector2> points)
    {
        var loops = new List<List<Vector2>>();
        while (next.Count > 0)
        {
            var loop = new List<Vector2>();
            var edge = next.Keys.First();
            while (next.Remove(edge, out var following))
            {
                loop.Add(points[edge]);
                edge = following;
            }
            if (loop.Count > 3)
                loops.Add(loop);
        }
        return loops;
    }

    private static float DistanceToLine(Vector2 point, Vector2 from, Vector2 to)
    {
        var way = to - from;
        var length = way.LengthSquared();
        var part = length == 0 ? 0 : Math.Clamp(Vector2.Dot(point - from, way) / length, 0, 1);
        return Vector2.Distance(point, from + way * part);
    }
}

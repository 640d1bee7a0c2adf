namespace Kits;

/// <summary>Finds quickly how far a ray runs before it meets a shape.</summary>
sealed class TriangleTree
{
    readonly record struct Node(Vector3 Min, Vector3 Max, int First, int Count, int Left, int Right);

    const int TrianglesInLeaf = 4;
    readonly Vector3[] _corners;
    readonly int[] _order;
    readonly List<Node> _nodes = [];

    public TriangleTree(Geometry shape)
    {
        var corners = new List<Vector3>();
        foreach (var face in shape.Faces)
        {
            for (var i = 2; i < face.Points.Length; i++)
            {
                corners.Add(shape.Points[face.Points[0]]);
                corners.Add(shape.Points[face.Points[i - 1]]);
                corners.Add(shape.Points[face.Points[i]]);
            }
        }
        _corners = [.. corners];
        _order = [.. Enumerable.Range(0, _corners.Length / 3)];
        if (_order.Length > 0)
            Build(0, _order.Length);
    }

    /// <returns>The distance to the nearest triangle, at most <paramref name="reach"/>.</returns>
    public float Distance(Vector3 from, Vector3 direction, float reach)
    {
        if (_order.Length == 0)
            return reach;

        Span<int> waiting = stackalloc int[64];
        waiting[0] = 0;
        var count = 1;
        var inverse = Vector3.One / direction;
        var nearest = reach;
        while (count > 0)
        {
            var node = _nodes[waiting[--count]];
            if (!Meets(node, from, inverse, nearest))
                continue;
            if (node.Left >= 0)
            {
                waiting[count++] = node.Left;
                waiting[count++] = node.Right;
                continue;
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                nearest = Hit(_order[i] * 3, from, direction, nearest);
        }
        return nearest;
    }

    static bool Meets(in Node node, Vector3 from, Vector3 inverse, float reach)
    {
        var one = (node.Min - from) * inverse;
        var other = (node.Max - from) * inverse;
        var near = Vector3.Min(one, other);
        var far = Vector3.Max(one, other);
        var entry = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        var exit = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach));
        return entry <= exit;
    }

    float Hit(int triangle, Vector3 from, Vector3 direction, float nearest)
    {
        var corner = _corners[triangle];
        var one = _corners[triangle + 1] - corner;
        var two = _corners[triangle + 2] - corner;
        var across = Vector3.Cross(direction, two);
        var determinant = Vector3.Dot(one, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return nearest;

        var offset = from - corner;
        var u = Vector3.Dot(offset, across) / determinant;
        if (u is < 0 or > 1)
            return nearest;
        var aside = Vector3.Cross(offset, one);
        var v = Vector3.Dot(direction, aside) / determinant;
        if (v < 0 || u + v > 1)
            return nearest;
        var distance = Vector3.Dot(two, aside) / determinant;
        return distance > 1e-4f && distance < nearest ? distance : nearest;
    }

    int Build(int first, int count)
    {
        var index = _nodes.Count;
        var (min, max) = Bounds(first, count);
        _nodes.Add(new(min, max, first, count, -1, -1));
        if (count <= TrianglesInLeaf)
            return index;

        var size = max - min;
        var axis = 2;
        if (size.X > size.Y && size.X > size.Z)
            axis = 0;
        else if (size.Y > size.Z)
            axis = 1;
        var places = new float[count];
        for (var i = 0; i < count; i++)
        {
            var triangle = _order[first + i] * 3;
            places[i] = _corners[triangle][axis] + _corners[triangle + 1][axis] + _corners[triangle + 2][axis];
        }
        places.AsSpan().Sort(_order.AsSpan(first, count));

        var left = Build(first, count / 2);
        var right = Build(first + count / 2, count - count / 2);
        _nodes[index] = new(min, max, first, 0, left, right);
        return index;
    }

    (Vector3 Min, Vector3 Max) Bounds(int first, int count)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        for (var i = first; i < first + count; i++)
        {
            for (var corner = _order[i] * 3; corner < _order[i] * 3 + 3; corner++)
            {
                min = Vector3.Min(min, _corners[corner]);
                max = Vector3.Max(max, _corners[corner]);
            }
        }
        return (min, max);
    }
}

using System.Runtime.CompilerServices;

namespace Kits;

/// <summary>Finds quickly how far a ray runs before it meets a shape.</summary>
internal sealed class TriangleTree
{
    private readonly record struct Triangle(Vector3 Corner, Vector3 One, Vector3 Two);

    /// <summary>
    /// A part of the tree. A leaf has triangles. Any other node has two children, and the first one follows it
    /// directly.
    /// </summary>
    private record struct Node(Vector3 Min, int First, Vector3 Max, int Count);

    private const int TrianglesInLeaf = 4;
    private readonly Triangle[] _triangles;
    private readonly Node[] _nodes;
    private int _nodeCount;

    public TriangleTree(Geometry shape)
    {
        var triangles = new List<Triangle>();
        foreach (var face in shape.Faces)
        {
            var corner = shape.Points[face.Points[0]];
            for (var i = 2; i < face.Points.Length; i++)
            {
                var one = shape.Points[face.Points[i - 1]];
                var two = shape.Points[face.Points[i]];
                triangles.Add(new(corner, one - corner, two - corner));
            }
        }
        _triangles = [.. triangles];
        _nodes = new Node[Math.Max(1, _triangles.Length * 2)];
        if (_triangles.Length > 0)
            Build(0, _triangles.Length);
    }

    /// <summary>
    /// Measures how far a ray runs. Nearly all of the time for building a model is spent here, mostly at the first
    /// start. So this is optimized from the first call on.
    /// </summary>
    /// <returns>The distance to the nearest triangle, at most <paramref name="reach"/>.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Distance(Vector3 from, Vector3 direction, float reach)
    {
        Span<int> waiting = stackalloc int[64];
        var inverse = Vector3.One / direction;
        var nearest = reach;
        var count = 0;
        var current = 0;
        if (_nodeCount == 0 || Entry(_nodes[0], from, inverse, nearest) == float.MaxValue)
            return reach;

        while (true)
        {
            ref readonly var node = ref _nodes[current];
            if (node.Count == 0)
            {
                // The nearer child comes first, since what the ray hits there often hides the other one.
                var (near, far) = (current + 1, node.First);
                var nearEntry = Entry(_nodes[near], from, inverse, nearest);
                var farEntry = Entry(_nodes[far], from, inverse, nearest);
                if (farEntry < nearEntry)
                    (near, far, nearEntry, farEntry) = (far, near, farEntry, nearEntry);
                if (farEntry < float.MaxValue)
                    waiting[count++] = far;
                if (nearEntry < float.MaxValue)
                {
                    current = near;
                    continue;
                }
            }
            for (var i = node.First; i < node.First + node.Count; i++)
                nearest = Hit(_triangles[i], from, direction, nearest);
            if (count == 0)
                return nearest;
            current = waiting[--count];
        }
    }

    /// <returns>The distance at which the ray enters the node's box; the largest number if it doesn't.</returns>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Entry(in Node node, Vector3 from, Vector3 inverse, float reach)
    {
        var one = (node.Min - from) * inverse;
        var other = (node.Max - from) * inverse;
        var near = Vector3.Min(one, other);
        var far = Vector3.Max(one, other);
        var entry = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        var exit = MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, reach));
        return entry <= exit ? entry : float.MaxValue;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static float Hit(in Triangle triangle, Vector3 from, Vector3 direction, float nearest)
    {
        var across = Vector3.Cross(direction, triangle.Two);
        var determinant = Vector3.Dot(triangle.One, across);
        if (MathF.Abs(determinant) < 1e-9f)
            return nearest;

        var offset = from - triangle.Corner;
        var u = Vector3.Dot(offset, across) / determinant;
        if (u is < 0 or > 1)
            return nearest;
        var aside = Vector3.Cross(offset, triangle.One);
        var v = Vector3.Dot(direction, aside) / determinant;
        if (v < 0 || u + v > 1)
            return nearest;
        var distance = Vector3.Dot(triangle.Two, aside) / determinant;
        return distance > 1e-4f && distance < nearest ? distance : nearest;
    }

    private int Build(int first, int count)
    {
        var index = _nodeCount++;
        var (min, max) = Bounds(first, count);
        _nodes[index] = new(min, first, max, count);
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
            var triangle = _triangles[first + i];
            places[i] = triangle.Corner[axis] * 3 + triangle.One[axis] + triangle.Two[axis];
        }
        places.AsSpan().Sort(_triangles.AsSpan(first, count));

        Build(first, count / 2);
        var second = Build(first + count / 2, count - count / 2);
        _nodes[index] = new(min, second, max, 0);
        return index;
    }

    private (Vector3 Min, Vector3 Max) Bounds(int first, int count)
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var (corner, one, two) in _triangles.AsSpan(first, count))
        {
            min = Vector3.Min(min, Vector3.Min(corner, Vector3.Min(corner + one, corner + two)));
            max = Vector3.Max(max, Vector3.Max(corner, Vector3.Max(corner + one, corner + two)));
        }
        return (min, max);
    }
}

/*
 * Answers which triangle of a mesh a ray hits first, and which triangles have bounds that meet a
 * box, without testing them all. The constructor has Build split the triangles in halves
 * recursively, sorting _order so that each leaf owns one unbroken range of it. Ray and Find then
 * walk the nodes from index 0 with a small stack and skip every branch whose box is missed.
 * Nothing is written after construction, so queries share no changing state.
 */
namespace Engine;

/// <summary>The triangles of a mesh, ordered by place. Safe to read from several threads.</summary>
internal sealed class TriangleTree
{
    private const int LeafSize = 4;

    private readonly Vector3[] _corners;
    private readonly int[] _order;
    private readonly List<Node> _nodes = [];

    /// <param name="corners">Three for each triangle.</param>
    public TriangleTree(Vector3[] corners)
    {
        _corners = corners;
        // Leftover corners are dropped: 7 corners make 2 triangles.
        _order = new int[corners.Length / 3];
        for (int i = 0; i < _order.Length; i++)
            _order[i] = i;
        if (_order.Length > 0)
            Build(0, _order.Length);
    }

    public ReadOnlySpan<Vector3> Corners => _corners;

    /// <param name="distance">The distance in lengths of the direction.</param>
    /// <returns>The nearest triangle that the ray hits from either side, or -1.</returns>
    public int Ray(Vector3 from, Vector3 direction, float length, out float distance)
    {
        int nearest = -1;
        distance = length;
        if (_nodes.Count == 0)
            return -1;
        // A zero in the direction becomes an infinity here, which MeetsRay copes with.
        var inverse = Vector3.One / direction;
        // Each level leaves at most one more node waiting, and halving keeps the depth below 32
        // for any array length, so 64 places suffice.
        Span<int> open = stackalloc int[64];
        int count = 1;
        open[0] = 0;
        while (count > 0)
        {
            int index = open[--count];
            var node = _nodes[index];
            // The distance shrinks with each hit, so boxes that begin behind the nearest hit so
            // far are skipped.
            if (!node.MeetsRay(from, inverse, distance))
                continue;
            // A count of 0 marks an inner node; leaves hold at least one triangle.
            if (node.Count == 0)
            {
                open[count++] = node.Second;
                open[count++] = index + 1;
                continue;
            }
            for (int i = node.First; i < node.First + node.Count; i++)
            {
                int corner = _order[i] * 3;
                var (a, b, c) = (_corners[corner], _corners[corner + 1], _corners[corner + 2]);
                if (!Triangles.Ray(a, b, c, from, direction, distance, out float found))
                    continue;
                distance = found;
                nearest = _order[i];
            }
        }
        return nearest;
    }

    /// <summary>Adds the triangles whose bounds meet the box.</summary>
    public void Find(in Bounds box, List<int> into)
    {
        if (_nodes.Count == 0)
            return;
        Span<int> open = stackalloc int[64];
        int count = 1;
        open[0] = 0;
        while (count > 0)
        {
            int index = open[--count];
            var node = _nodes[index];
            if (!node.Bounds.Overlaps(box))
                continue;
            if (node.Count == 0)
            {
                open[count++] = node.Second;
                open[count++] = index + 1;
                continue;
            }
            // A leaf's box is wider than its triangles, so each one is tested again by its own
            // bounds.
            for (int i = node.First; i < node.First + node.Count; i++)
                if (BoundsOf(_order[i]).Overlaps(box))
                    into.Add(_order[i]);
        }
    }

    private void Build(int first, int count)
    {
        var bounds = BoundsOf(_order[first]);
        for (int i = first + 1; i < first + count; i++)
            bounds = bounds.With(BoundsOf(_order[i]));
        int index = _nodes.Count;
        if (count <= LeafSize)
        {
            _nodes.Add(new Node(bounds, first, count, 0));
            return;
        }
        // Holds the parent's place, so that the first child lands at index + 1. The real node
        // follows once the second child's index is known.
        _nodes.Add(default);
        var size = bounds.Size;
        int axis =
            size.X >= size.Y && size.X >= size.Z ? 0
            : size.Y >= size.Z ? 1
            : 2;
        Array.Sort(_order, first, count, Comparer<int>.Create((a, b) => Middle(a, axis).CompareTo(Middle(b, axis))));
        // Splitting by count, not by place, ends the recursion even if all middles coincide: 5
        // triangles become 2 and 3.
        int half = count / 2;
        Build(first, half);
        int second = _nodes.Count;
        Build(first + half, count - half);
        _nodes[index] = new Node(bounds, first, 0, second);
    }

    /// <summary>
    /// Three times the centre; only the order matters, so no division is needed.
    /// </summary>
    private float Middle(int triangle, int axis) =>
        _corners[triangle * 3][axis] + _corners[triangle * 3 + 1][axis] + _corners[triangle * 3 + 2][axis];

    private Bounds BoundsOf(int triangle)
    {
        var (a, b, c) = (_corners[triangle * 3], _corners[triangle * 3 + 1], _corners[triangle * 3 + 2]);
        return new Bounds(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c)));
    }

    /// <summary>A node without triangles of its own has its first child behind it in the list.</summary>
    private readonly record struct Node(Bounds Bounds, int First, int Count, int Second)
    {
        public bool MeetsRay(Vector3 from, Vector3 inverse, float length)
        {
            // The boxes get a hair of room, because the triangles themselves overlap a little at their edges.
            var room = new Vector3(1e-4f);
            var first = (Bounds.Min - room - from) * inverse;
            var second = (Bounds.Max + room - from) * inverse;
            // Zero times infinity is NaN, when a ray parallel to a face starts exactly on it.
            // MinNumber and MaxNumber then take the other operand.
            var near = Vector3.MinNumber(first, second);
            var far = Vector3.MaxNumber(first, second);
            float enter = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
            float leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
            // A start inside the box makes enter negative and still counts; a box wholly behind
            // the start has a negative leave.
            return enter <= leave && leave >= 0 && enter <= length;
        }
    }
}

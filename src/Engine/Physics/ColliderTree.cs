using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>
/// All enabled colliders, triggers too, ordered by place. It is apart from the tree of the simulated bodies, whose
/// rules for layers and sleep would get in the way of rays and triggers.
/// </summary>
internal sealed class ColliderTree
{
    private readonly DynamicTree _tree = new(static (_, _) => false);

    public void Add(TreeEntry entry)
    {
        entry.TakeBounds();
        _tree.AddProxy(entry, false);
    }

    public void Remove(TreeEntry entry) => _tree.RemoveProxy(entry);

    public void Move(TreeEntry entry)
    {
        if (entry.HasRoom)
            return;
        entry.MakeRoom();
        _tree.Update(entry);
    }

    /// <summary>Adds every collider whose bounds may meet the box.</summary>
    public void Find(in Bounds box, List<Collider> into)
    {
        var sink = new ColliderSink(into);
        _tree.Query(ref sink, new JBoundingBox(box.Min, box.Max));
    }

    /// <summary>
    /// Shows a visitor every collider whose bounds a moved box may meet, the near ones of the tree first.
    /// </summary>
    /// <param name="half">Half the size of the moved box; nothing for a ray.</param>
    public void Cast<TVisitor>(Vector3 from, Vector3 direction, Vector3 half, ref TVisitor visitor)
        where TVisitor : struct, ICastVisitor
    {
        if (_tree.Root == DynamicTree.NullNode)
            return;
        var nodes = _tree.Nodes;
        var inverse = Vector3.One / direction;
        Span<int> open = stackalloc int[256];
        int count = 0;
        open[count++] = _tree.Root;
        while (count > 0)
        {
            ref readonly var node = ref nodes[open[--count]];
            if (Entry(node, from, inverse, half) > visitor.Length)
                continue;
            if (node.IsLeaf)
            {
                visitor.Visit(((TreeEntry)node.Proxy!).Collider);
                continue;
            }
            // Hundreds of things in one place make a tree with very long branches.
            if (count + 2 > open.Length)
            {
                var longer = new int[open.Length * 2];
                open.CopyTo(longer);
                open = longer;
            }
            bool isLeftNearer =
                Entry(nodes[node.Left], from, inverse, half) <= Entry(nodes[node.Right], from, inverse, half);
            open[count++] = isLeftNearer ? node.Right : node.Left;
            open[count++] = isLeftNearer ? node.Left : node.Right;
        }
    }

    /// <returns>The distance at which the ray enters the node's box, infinite if it never does.</returns>
    private static float Entry(in DynamicTree.Node node, Vector3 from, Vector3 inverse, Vector3 half)
    {
        var first = ((Vector3)node.ExpandedBox.Min - half - from) * inverse;
        var second = ((Vector3)node.ExpandedBox.Max + half - from) * inverse;
        // A ray inside the plane of a side gives 0 * infinity; the number-aware minimum then leaves that axis out.
        var near = Vector3.MinNumber(first, second);
        var far = Vector3.MaxNumber(first, second);
        float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        float leave = MathF.Min(far.X, MathF.Min(far.Y, far.Z));
        return enter <= leave ? enter : float.PositiveInfinity;
    }

    private readonly struct ColliderSink(List<Collider> into) : ISink<IDynamicTreeProxy>
    {
        public void Add(in IDynamicTreeProxy item) => into.Add(((TreeEntry)item).Collider);
    }
}

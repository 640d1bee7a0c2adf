using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider's place in the tree that finds colliders by where they are.</summary>
internal sealed class TreeEntry(Collider collider) : IDynamicTreeProxy
{
    public Collider Collider => collider;

    public bool IsInTree => ((IPartitionedSetIndex)this).SetIndex >= 0;

    int IPartitionedSetIndex.SetIndex { get; set; } = -1;

    int IDynamicTreeProxy.NodePtr { get; set; }

    JVector IDynamicTreeProxy.Velocity => default;

    JBoundingBox IDynamicTreeProxy.WorldBoundingBox => new(collider.Bounds.Min, collider.Bounds.Max);
}

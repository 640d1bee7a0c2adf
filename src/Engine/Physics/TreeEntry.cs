using Jitter2.Collision;
using Jitter2.DataStructures;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider's place in the tree that finds colliders by where they are.</summary>
internal sealed class TreeEntry(Collider collider) : IDynamicTreeProxy
{
    // Some room around the collider. What moves once will move again, and then the tree need not be changed each time.
    private Bounds _room;

    public Collider Collider => collider;

    public bool IsInTree => ((IPartitionedSetIndex)this).SetIndex >= 0;

    /// <summary>Whether the collider is still within its box in the tree, and that box not far too large.</summary>
    public bool HasRoom
    {
        get
        {
            var bounds = collider.Bounds;
            return _room.Contains(bounds.Min)
                && _room.Contains(bounds.Max)
                && _room.Size.LengthSquared() < bounds.Size.LengthSquared() * 2 + 4;
        }
    }

    /// <summary>For a collider that stands still as a rule.</summary>
    public void TakeBounds() => _room = collider.Bounds;

    public void MakeRoom() => _room = collider.Bounds.Grown(0.2f + collider.Bounds.Size.X * 0.03f);

    int IPartitionedSetIndex.SetIndex { get; set; } = -1;

    int IDynamicTreeProxy.NodePtr { get; set; }

    JVector IDynamicTreeProxy.Velocity => default;

    JBoundingBox IDynamicTreeProxy.WorldBoundingBox => new(_room.Min, _room.Max);
}

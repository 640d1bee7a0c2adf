using Jitter2;
using Jitter2.Collision;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;

namespace Engine;

/// <summary>Keeps apart what the layers or a joint say doesn't collide.</summary>
internal sealed class LayerFilter(Layers layers) : IBroadPhaseFilter
{
    /// <summary>
    /// Whether two shapes can ever meet: a level's thousand walls are not looked at again in every step.
    /// </summary>
    public static bool CanMeet(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB) =>
        World.DefaultDynamicTreeFilter(proxyA, proxyB) && !(IsStatic(proxyA) && IsStatic(proxyB));

    public bool Filter(IDynamicTreeProxy proxyA, IDynamicTreeProxy proxyB)
    {
        if (proxyA is not RigidBodyShape first || proxyB is not RigidBodyShape second)
            return true;
        var firstTag = first.RigidBody!.Tag;
        var secondTag = second.RigidBody!.Tag;
        if (firstTag is Rigidbody { DetectCollisions: false } || secondTag is Rigidbody { DetectCollisions: false })
            return false;
        if (firstTag is Rigidbody one && secondTag is Rigidbody other && one.IsJoinedTo(other))
            return false;
        if (Find(firstTag, first) is not { } a || Find(secondTag, second) is not { } b)
            return true;
        // A character moves such bodies itself. If the simulation pressed them against a wall, it would drive them into
        // the ground.
        if (
            a is CharacterController character && character.Kicks(b)
            || b is CharacterController walker && walker.Kicks(a)
        )
            return false;
        return layers.Touch(a.GameObject.Layer, b.GameObject.Layer);
    }

    private static bool IsStatic(IDynamicTreeProxy proxy) =>
        proxy is RigidBodyShape { RigidBody.MotionType: MotionType.Static };

    private static Collider? Find(object? tag, RigidBodyShape shape) =>
        tag as Collider ?? (tag as Rigidbody)?.FindCollider(shape.ShapeId);
}

/*
 * Answers point, ray and overlap queries for colliders made of a single Convex in world space.
 * Subclasses only build that solid in MakeSolid; Measure stores it together with its bounds, and
 * the queries read Solid from there. ClosestPoint first lets the physics place what has moved,
 * while the internal queries take Solid as it stands.
 */
using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A collider of one simple form.</summary>
public abstract class ConvexCollider : Collider
{
    internal Convex Solid;

    private protected ConvexCollider() { }

    public sealed override Vector3 ClosestPoint(Vector3 point)
    {
        Game.Current.Physics.PlaceMoved();
        return Solid.ClosestPoint(point);
    }

    internal sealed override bool Ray(
        Vector3 from,
        Vector3 direction,
        float length,
        out float distance,
        out Vector3 normal
    ) => Solid.Ray(from, direction, length, out distance, out normal);

    internal sealed override bool Touches(in Convex solid) => Solid.Touches(solid);

    internal sealed override bool Touches(Collider other) => other.Touches(Solid);

    internal sealed override void CollectParts(in Bounds near, List<ConvexPart> into) =>
        into.Add(new ConvexPart(this, Solid));

    internal sealed override (Vector3 At, Quaternion Turn) Pose => (Solid.Position, Solid.Rotation);

    internal sealed override void CollectShapes(Vector3 at, Quaternion turn, List<RigidBodyShape> into)
    {
        var shape = MakeShape(Solid);
        // W near 1 or -1 both mean no turn, hence the Abs. Only a shape that is off the origin or
        // turned needs the wrapper.
        if (at.LengthSquared() < 1e-10f && MathF.Abs(turn.W) > 0.999999f)
            into.Add(shape);
        else
            into.Add(new TransformedShape(shape, at, JMatrix.CreateFromQuaternion(turn)));
    }

    private protected abstract Convex MakeSolid(Vector3 at, Quaternion turn, Vector3 scale);

    private protected sealed override bool Measure(Vector3 at, Quaternion turn, Vector3 scale)
    {
        var solid = MakeSolid(at, turn, scale);
        bool isReshaped = !solid.HasFormOf(Solid);
        // Keeping the old sizes while the form counts as the same stops tiny differences from
        // adding up unnoticed over many calls.
        if (!isReshaped)
            (solid.Half, solid.Radius) = (Solid.Half, Solid.Radius);
        Solid = solid;
        Bounds = solid.Bounds;
        return isReshaped;
    }

    /// <summary>
    /// Half sizes become full ones: a Half.Y of 0.5 gives a capsule length of 1.
    /// </summary>
    private static RigidBodyShape MakeShape(in Convex solid) =>
        solid.Kind switch
        {
            ConvexKind.Ball => new SphereShape(solid.Radius),
            ConvexKind.Capsule => new CapsuleShape(solid.Radius, solid.Half.Y * 2),
            _ => new BoxShape(solid.Half * 2),
        };
}

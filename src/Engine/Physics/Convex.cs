/*
 * Describes one ball, capsule, box, triangle or hull and answers questions about it: bounds,
 * overlap, closest point, rays, sweeps and separation. The static makers fill just the fields
 * their kind needs and leave the rest zero, which the shared formulas count on. Simple cases are
 * worked out here; the others go to the library's NarrowPhase, which gets position and rotation as
 * arguments and asks SupportMap for the outline in the solid's own space. Separation works on
 * copies with the radius taken off, so the solid itself stays as it is.
 */
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A convex solid at its place in the world. Rays, overlaps and sweeps work on these.</summary>
internal struct Convex : ISupportMappable
{
    /// <summary>
    /// Decides which of the fields below count. The switches treat whatever they do not name as a
    /// general solid for the library, so a new kind needs a look at each of them.
    /// </summary>
    public ConvexKind Kind;
    public Vector3 Position;
    public Quaternion Rotation;

    /// <summary>Half the size of a box. A capsule stands along y and has half the distance of its ends there.</summary>
    public Vector3 Half;

    /// <summary>The radius of a ball or capsule.</summary>
    public float Radius;

    /// <summary>The corners of a triangle or hull, seen from the position.</summary>
    private Vector3 _a;
    private Vector3 _b;
    private Vector3 _c;
    /// <summary>
    /// HasFormOf compares the array itself and not its contents, so corners changed in place still
    /// count as the same form.
    /// </summary>
    public Vector3[]? Corners;

    public static Convex Ball(Vector3 at, float radius) =>
        new()
        {
            Kind = ConvexKind.Ball,
            Position = at,
            Rotation = Quaternion.Identity,
            Radius = radius,
        };

    /// <summary>
    /// The half length leaves out the round ends: 0.5 with a radius of 0.5 makes a capsule 2 high.
    /// </summary>
    public static Convex Capsule(Vector3 at, Quaternion turn, float halfLength, float radius) =>
        new()
        {
            Kind = ConvexKind.Capsule,
            Position = at,
            Rotation = turn,
            Half = new Vector3(0, halfLength, 0),
            Radius = radius,
        };

    public static Convex Box(Vector3 at, Quaternion turn, Vector3 half) =>
        new()
        {
            Kind = ConvexKind.Box,
            Position = at,
            Rotation = turn,
            Half = half,
        };

    /// <summary>
    /// The middle becomes the position because GetCenter names the origin as the centre. Corners
    /// (0,0,0), (3,0,0) and (0,3,0) give the position (1,1,0) and _a = (-1,-1,0). With no rotation,
    /// the offsets are already along the world's axes, so other methods use them unturned.
    /// </summary>
    public static Convex Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var centre = (a + b + c) / 3;
        return new Convex
        {
            Kind = ConvexKind.Triangle,
            Position = centre,
            Rotation = Quaternion.Identity,
            _a = a - centre,
            _b = b - centre,
            _c = c - centre,
        };
    }

    /// <summary>
    /// The corners are seen from the position before turning, and there must be at least one. They
    /// should surround the origin, which GetCenter gives as the middle.
    /// </summary>
    public static Convex Hull(Vector3 at, Quaternion turn, Vector3[] corners) =>
        new()
        {
            Kind = ConvexKind.Hull,
            Position = at,
            Rotation = turn,
            Corners = corners,
        };

    /// <summary>
    /// Follows the order of the corners: (0,0,0), (1,0,0), (0,1,0) gives +z. Corners on one line
    /// have no normal and give NaN.
    /// </summary>
    public readonly Vector3 TriangleNormal => Vector3.Normalize(Vector3.Cross(_b - _a, _c - _a));

    /// <summary>Whether only the place differs, so that a body's shape can stay.</summary>
    public readonly bool HasFormOf(in Convex other) =>
        Kind == other.Kind
        && IsSame(Half, other.Half)
        && IsSame(new Vector3(Radius), new Vector3(other.Radius))
        && Corners == other.Corners;

    /// <summary>
    /// The scale of a turning object is worked out from its matrix and is never twice quite the same.
    /// </summary>
    public static bool IsSame(Vector3 size, Vector3 other) =>
        Vector3.DistanceSquared(size, other) <= 1e-8f * size.LengthSquared();

    public readonly Bounds Bounds
    {
        get
        {
            if (Kind == ConvexKind.Ball)
                return Bounds.Around(Position, new Vector3(Radius));
            if (Kind is ConvexKind.Box or ConvexKind.Capsule)
            {
                // The turned half axes, made positive and added, give the exact reach of a box.
                // Half sizes of 1 turned 45 degrees about y reach about 1.414 in x and z and 1 in
                // y. A capsule has only the y part plus its radius; a box has radius 0.
                var x = Vector3.Abs(Vector3.Transform(new Vector3(Half.X, 0, 0), Rotation));
                var y = Vector3.Abs(Vector3.Transform(new Vector3(0, Half.Y, 0), Rotation));
                var z = Vector3.Abs(Vector3.Transform(new Vector3(0, 0, Half.Z), Rotation));
                return Bounds.Around(Position, x + y + z + new Vector3(Radius));
            }
            if (Kind == ConvexKind.Triangle)
                return new Bounds(
                    Position + Vector3.Min(_a, Vector3.Min(_b, _c)),
                    Position + Vector3.Max(_a, Vector3.Max(_b, _c))
                );
            return HullBounds();
        }
    }

    public readonly bool Touches(in Convex other)
    {
        // Detectors mostly look at balls, so these have a way of their own.
        if (Kind == ConvexKind.Ball && other.Kind == ConvexKind.Ball)
        {
            float reach = Radius + other.Radius;
            return Vector3.DistanceSquared(Position, other.Position) <= reach * reach;
        }
        // A ball touches whatever has a point within its radius of the centre, so the other
        // solid's closest point is enough. Just touching counts, as it does between two balls.
        if (other.Kind == ConvexKind.Ball)
            return IsNear(other.Position, other.Radius);
        if (Kind == ConvexKind.Ball)
            return other.IsNear(Position, Radius);
        return NarrowPhase.Overlap(this, other, Rotation, other.Rotation, Position, other.Position);
    }

    /// <summary>
    /// A point inside is its own closest point and so is near at any distance. The distance must
    /// not be negative, as squaring would hide the sign.
    /// </summary>
    public readonly bool IsNear(Vector3 point, float distance) =>
        Vector3.DistanceSquared(ClosestPoint(point), point) <= distance * distance;

    /// <summary>The point itself if it lies inside.</summary>
    public readonly Vector3 ClosestPoint(Vector3 point)
    {
        switch (Kind)
        {
            case ConvexKind.Ball:
                return WithinRadius(Position, point);
            case ConvexKind.Capsule:
                // Half is (0, h, 0) here, so turning it gives the way from the middle to one end.
                var axis = Vector3.Transform(Half, Rotation);
                return WithinRadius(Vectors.FindNearestPointOnLine(Position - axis, Position + axis, point), point);
            case ConvexKind.Box:
                var local = Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));
                // In the box's own space, clamping each axis finds the closest point: half sizes
                // of 1 and a local (3,0.5,0) give (1,0.5,0). If nothing was clamped, the given
                // point is returned as it is, free of rounding from turning it there and back.
                var inside = Vector3.Clamp(local, -Half, Half);
                return inside == local ? point : Position + Vector3.Transform(inside, Rotation);
            case ConvexKind.Triangle:
                return Position + Triangles.ClosestPoint(_a, _b, _c, point - Position);
            default:
                // A ball of radius 0 serves as the point. The library finds no distance when the
                // two overlap, and then the point lies inside.
                var probe = Ball(point, 0);
                bool apart = NarrowPhase.Distance(
                    this,
                    probe,
                    Rotation,
                    probe.Rotation,
                    Position,
                    point,
                    out var closest,
                    out _,
                    out _,
                    out _
                );
                return apart ? closest : point;
        }
    }

    /// <summary>A ray that starts inside passes through the solid. The direction has length 1.</summary>
    public readonly bool Ray(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        switch (Kind)
        {
            case ConvexKind.Ball:
                return RayOnBall(from, direction, length, out distance, out normal);
            case ConvexKind.Box:
                return RayOnBox(from, direction, length, out distance, out normal);
            case ConvexKind.Triangle:
                normal = default;
                if (!Triangles.Ray(_a, _b, _c, from - Position, direction, length, out distance))
                    return false;
                normal = TriangleNormal;
                // A triangle can be hit from both sides, so the normal is turned to face the start
                // of the ray.
                if (Vector3.Dot(normal, direction) > 0)
                    normal = -normal;
                return true;
            default:
                bool hit = NarrowPhase.RayCast(
                    this,
                    Rotation,
                    Position,
                    from,
                    direction,
                    out distance,
                    out JVector found
                );
                // The library's cast knows nothing of the length, so it is checked here. A hit
                // without a normal is turned down too, in keeping with the rule that a start
                // inside passes through.
                normal = found;
                return hit && normal != default && distance <= length;
        }
    }

    /// <summary>Moves another solid against this one. If they touch from the start, it passes through.</summary>
    /// <param name="distance">How much of the motion is free, in world units.</param>
    public readonly bool Sweep(
        in Convex moving,
        Vector3 direction,
        float length,
        out float distance,
        out Vector3 normal,
        out Vector3 point
    )
    {
        // Only the moving solid has a velocity; this one gets none. The result is in multiples of
        // the direction, so it is a distance in world units only if the direction has length 1.
        bool hit = NarrowPhase.Sweep(
            moving,
            this,
            moving.Rotation,
            Rotation,
            moving.Position,
            Position,
            direction,
            default,
            out _,
            out JVector onThis,
            out JVector found,
            out distance
        );
        // The library's normal points from the moving solid to this one; callers get the way out
        // of this one.
        normal = -(Vector3)found;
        point = onThis;
        return hit && normal != default && distance <= length;
    }

    /// <summary>
    /// How far a ball or capsule is from this solid, negative when it is inside. The normal points from here to it.
    /// </summary>
    public readonly void Separation(in Convex round, out float distance, out Vector3 normal, out Vector3 point)
    {
        // The distance of the cores is exact and smooth also while the round hulls overlap a little.
        var core = round;
        // A ball shrinks to a point and a capsule to a line. Both are copies, so the full radii
        // are still there for the sums below.
        core.Radius = 0;
        var own = this;
        own.Radius = 0;
        bool apart = NarrowPhase.Distance(
            core,
            own,
            core.Rotation,
            Rotation,
            core.Position,
            Position,
            out _,
            out JVector onThis,
            out JVector towardsThis,
            out float gap
        );
        // Cores this close give no dependable direction, so the full solids are then compared by
        // depth.
        if (apart && gap > 1e-4f)
        {
            normal = -(Vector3)towardsThis;
            // Balls of radius 1 and 0.5 with centres 1.2 apart have a gap of 1.2 and a distance of
            // -0.3. The point moves out by the own radius, from the core to the real surface.
            distance = gap - round.Radius - Radius;
            point = (Vector3)onThis + normal * Radius;
            return;
        }
        NarrowPhase.Collision(
            round,
            this,
            round.Rotation,
            Rotation,
            round.Position,
            Position,
            out _,
            out onThis,
            out towardsThis,
            out float depth
        );
        // Depth counts up as the solids sink into each other, while the distance has to go below
        // zero.
        normal = -(Vector3)towardsThis;
        distance = -depth;
        point = onThis;
        // From the very middle of something round all ways out are as long, and none is found.
        if (normal == default && Radius > 0)
            (normal, distance) = (Vector3.UnitX, -round.Radius - Radius);
    }

    /// <summary>
    /// Gives the outermost point in a direction. Direction and result are both in the solid's own
    /// space, so applying Position or Rotation here would place it twice.
    /// </summary>
    public readonly void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        switch (Kind)
        {
            case ConvexKind.Ball:
                result = Rim(towards);
                break;
            case ConvexKind.Capsule:
                // The end on the side of the direction is taken, then the rim around it. With
                // Half.Y = 1, radius 0.5 and direction (3,4,0) this gives (0,1,0) + (0.3,0.4,0) =
                // (0.3,1.4,0).
                result = new Vector3(0, MathF.CopySign(Half.Y, towards.Y), 0) + Rim(towards);
                break;
            case ConvexKind.Box:
                // The outermost corner has the signs of the direction: Half (1,2,3) towards
                // (-1,2,0.5) gives (-1,2,3).
                result = Vector3.CopySign(Half, towards);
                break;
            case ConvexKind.Triangle:
                result = Farthest(towards, [_a, _b, _c]);
                break;
            default:
                result = Farthest(towards, Corners);
                break;
        }
    }

    public readonly void GetCenter(out JVector point) => point = default;

    /// <summary>
    /// The direction may have any length. Zero has no outermost point, so the centre is returned
    /// instead of dividing by zero.
    /// </summary>
    private readonly Vector3 Rim(Vector3 direction)
    {
        float length = direction.Length();
        return length > 0 ? direction * (Radius / length) : default;
    }

    /// <summary>
    /// Compares every corner and keeps the first of equals. An empty or null array throws at the
    /// first read.
    /// </summary>
    private static Vector3 Farthest(Vector3 direction, ReadOnlySpan<Vector3> corners)
    {
        var farthest = corners[0];
        float reach = Vector3.Dot(farthest, direction);
        foreach (var corner in corners[1..])
        {
            float other = Vector3.Dot(corner, direction);
            if (other <= reach)
                continue;
            reach = other;
            farthest = corner;
        }
        return farthest;
    }

    /// <summary>
    /// A point at the core itself has distance 0 and is returned before the division.
    /// </summary>
    private readonly Vector3 WithinRadius(Vector3 core, Vector3 point)
    {
        var away = point - core;
        float distance = away.Length();
        return distance <= Radius ? point : core + away * (Radius / distance);
    }

    private readonly Bounds HullBounds()
    {
        // Starts reversed, so that the box adds nothing of its own and the corners alone decide
        // both ends.
        var bounds = new Bounds(new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var corner in Corners!)
        {
            var at = Position + Vector3.Transform(corner, Rotation);
            bounds = bounds.With(new Bounds(at, at));
        }
        return bounds;
    }

    private readonly bool RayOnBall(
        Vector3 from,
        Vector3 direction,
        float length,
        out float distance,
        out Vector3 normal
    )
    {
        normal = default;
        distance = 0;
        var offset = from - Position;
        // How far along the ray its closest approach to the centre lies. At 0 or less the ray is
        // moving away or past, even if it starts on the surface.
        float towards = -Vector3.Dot(offset, direction);
        if (towards <= 0 || offset.LengthSquared() < Radius * Radius)
            return false;
        float missSquared = (offset + direction * towards).LengthSquared();
        if (missSquared > Radius * Radius)
            return false;
        // From (0.6,0,-5) along z at a ball of radius 1, the approach is at 5 and misses the
        // centre by 0.6. Half the chord is 0.8, so the hit is at 4.2 with normal (0.6,0,-0.8). The
        // maximum keeps rounding from giving a distance just below 0.
        distance = MathF.Max(0, towards - MathF.Sqrt(Radius * Radius - missSquared));
        normal = Vector3.Normalize(offset + direction * distance);
        return distance <= length;
    }

    private readonly bool RayOnBox(
        Vector3 from,
        Vector3 direction,
        float length,
        out float distance,
        out Vector3 normal
    )
    {
        var back = Quaternion.Conjugate(Rotation);
        var start = Vector3.Transform(from - Position, back);
        var along = Vector3.Transform(direction, back);
        distance = float.NegativeInfinity;
        normal = default;
        // Starting from the length makes the end of the ray count as leaving, so a box beyond it
        // fails the last test.
        float leave = length;
        int side = -1;
        for (int axis = 0; axis < 3; axis++)
        {
            // Along this axis the ray never crosses a side. It either lies outside for good, or
            // the axis sets no limit.
            if (MathF.Abs(along[axis]) < 1e-9f)
            {
                if (MathF.Abs(start[axis]) > Half[axis])
                    return false;
                continue;
            }
            // The side by which the ray leaves; the one opposite is where it enters. With half
            // size 1, start 3 and direction -1, reach is -1, entry 2 and leaving 4.
            float reach = MathF.CopySign(Half[axis], along[axis]);
            float entry = (-reach - start[axis]) / along[axis];
            leave = MathF.Min(leave, (reach - start[axis]) / along[axis]);
            // The ray is inside only after it has entered on all axes, so the latest entry counts
            // and names the side that was hit.
            if (entry <= distance)
                continue;
            distance = entry;
            side = axis;
        }
        // No side means a direction of zero, a negative distance means a start inside or a box
        // behind, and leaving before entering is a miss. The distance may then be negative
        // infinity, so it is to be read only after a hit.
        if (side < 0 || distance < 0 || distance > leave)
            return false;
        normal[side] = -MathF.Sign(along[side]);
        normal = Vector3.Transform(normal, Rotation);
        return true;
    }
}

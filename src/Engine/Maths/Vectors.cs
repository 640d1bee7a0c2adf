namespace Engine;

/// <summary>What games do with directions and places.</summary>
public static class Vectors
{
    /// <summary>The square of a distance that counts as none.</summary>
    private const float SamePlace = 1e-10f;

    /// <summary>
    /// The direction with length 1. A vector of almost no length gives zero, where other functions give NaN.
    /// </summary>
    public static Vector3 Normalized(this Vector3 vector)
    {
        float length = vector.Length();
        return length < 1e-5f ? Vector3.Zero : vector / length;
    }

    /// <summary>The same way over the ground, without height.</summary>
    public static Vector3 Flat(this Vector3 vector) => vector.AsX0Z();

    public static float FlatDistance(Vector3 from, Vector3 to) => (to - from).Flat().Length();

    /// <summary>Tells near from far without a square root.</summary>
    /// <returns>0 for the same place, 1 beyond the threshold, otherwise -1.</returns>
    public static int DistanceCheck(Vector3 source, Vector3 destination, float distanceThreshold) =>
        Vector3.DistanceSquared(source, destination) switch
        {
            < SamePlace => 0,
            var squared => squared > distanceThreshold * distanceThreshold ? 1 : -1,
        };

    /// <inheritdoc cref="DistanceCheck(Vector3, Vector3, float)"/>
    public static int DistanceCheck(Vector3 source, Vector3 destination, float distanceThreshold, out float distance)
    {
        distance = Vector3.Distance(source, destination);
        var check = DistanceCheck(source, destination, distanceThreshold);
        if (check == 0)
            distance = 0;
        return check;
    }

    /// <summary>Where the line through two points meets a plane, also behind its start.</summary>
    /// <returns>A point that isn't finite if the line runs beside the plane.</returns>
    public static Vector3 RayVsPlane(Vector3 rayStart, Vector3 rayTarget, Vector3 planePoint, Vector3 planeNormal) =>
        RayVsPlane((rayStart, rayTarget - rayStart), planePoint, planeNormal);

    /// <inheritdoc cref="RayVsPlane(Vector3, Vector3, Vector3, Vector3)"/>
    public static Vector3 RayVsPlane((Vector3 From, Vector3 Direction) ray, Vector3 planePoint, Vector3 planeNormal) =>
        ray.From
        + ray.Direction * (Vector3.Dot(planePoint - ray.From, planeNormal) / Vector3.Dot(ray.Direction, planeNormal));

    /// <summary>Goes towards a place by that much at most, and never past it.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        float length = way.Length();
        return length <= most || length == 0 ? to : from + way * (most / length);
    }

    /// <summary>A share of the way, as one that starts and ends gently.</summary>
    public static Vector3 SmoothStep(Vector3 from, Vector3 to, float part) =>
        Vector3.Lerp(from, to, E.IO(Math.Clamp(part, 0, 1)));

    /// <summary>Turns a direction towards another by that many degrees at most, keeping its length.</summary>
    public static Vector3 TurnTowards(this Vector3 from, Vector3 to, float degrees)
    {
        float angle = Angle(from, to);
        if (angle <= degrees)
            return to.Normalized() * from.Length();
        var turn = Quaternion.Slerp(Quaternion.Identity, Angles.Between(from, to), degrees / angle);
        return Vector3.Transform(from, turn);
    }

    /// <summary>Degrees between two directions, 0 to 180.</summary>
    public static float Angle(Vector3 from, Vector3 to)
    {
        float lengths = from.Length() * to.Length();
        return lengths < 1e-10f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / lengths, -1, 1)) * 180 / MathF.PI;
    }

    /// <summary>
    /// A point of the bow from a start to an end that leans towards a third point. It goes on beyond 0 and 1.
    /// </summary>
    public static Vector3 CubicBezier(Vector3 start, Vector3 lean, Vector3 end, float part) =>
        Vector3.Lerp(Vector3.Lerp(start, lean, part), Vector3.Lerp(lean, end, part), part);

    /// <summary>The point of the line between two ends that is nearest to another point.</summary>
    public static Vector3 FindNearestPointOnLine(Vector3 origin, Vector3 end, Vector3 point)
    {
        var way = end - origin;
        var share = Vector3.Dot(point - origin, way) / MathF.Max(way.LengthSquared(), 1e-12f);
        return origin + way * Math.Clamp(share, 0, 1);
    }

    /// <param name="ray">Goes on for ever, backwards too. Its direction has length 1.</param>
    public static float DistanceToLine(this Vector3 point, (Vector3 From, Vector3 Direction) ray) =>
        Vector3.Cross(ray.Direction, point - ray.From).Length();

    /// <param name="digits">The digits behind the point, 0 to 15.</param>
    public static Vector3 Round(this Vector3 vector, int digits) =>
        new(
            (float)Math.Round((double)vector.X, digits),
            (float)Math.Round((double)vector.Y, digits),
            (float)Math.Round((double)vector.Z, digits)
        );

    /// <summary>Whether nothing but the last digits can be different.</summary>
    public static bool Approximately(Vector3 a, Vector3 b)
    {
        var most = Vector3.Max(Vector3.Abs(a), Vector3.Abs(b)) * 1e-6f;
        var apart = Vector3.Abs(a - b) - Vector3.Max(most, new Vector3(float.Epsilon * 8));
        return apart is { X: < 0, Y: < 0, Z: < 0 };
    }

    /// <summary>The direction with length 1, after small parts of it were left out.</summary>
    /// <param name="approx">Parts smaller than this count as 0.</param>
    public static Vector3 NormalizeApproximately(this Vector3 vector, float approx)
    {
        for (var axis = 0; axis < 3; axis++)
            if (MathF.Abs(vector[axis]) < approx)
                vector[axis] = 0;
        return vector.Normalized();
    }

    public static bool IsNaN(this Vector3 vector) => float.IsNaN(vector.X + vector.Y + vector.Z);

    /// <summary>The middle of points; zero without any.</summary>
    public static Vector3 CenterOfVectors(params ReadOnlySpan<Vector3> points)
    {
        var sum = Vector3.Zero;
        foreach (var point in points)
            sum += point;
        return points.Length == 0 ? sum : sum / points.Length;
    }

    /// <summary>
    /// Follows a moving place softly, like a spring that doesn't swing beyond its goal. The way is the same at every
    /// frame rate.
    /// </summary>
    /// <param name="velocity">Belongs to the follower; it is read and written each time.</param>
    /// <param name="time">Roughly the seconds by which it lags behind.</param>
    public static Vector3 Follow(this Vector3 from, Vector3 to, ref Vector3 velocity, float time, float delta)
    {
        float stiffness = 2 / MathF.Max(time, 1e-4f);
        float rest = MathF.Exp(-stiffness * delta);
        var offset = from - to;
        var pull = (velocity + offset * stiffness) * delta;
        velocity = (velocity - pull * stiffness) * rest;
        return to + (offset + pull) * rest;
    }
}

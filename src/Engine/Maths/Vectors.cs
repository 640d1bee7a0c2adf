namespace Engine;

/// <summary>What games do with directions and places.</summary>
public static class Vectors
{
    /// <summary>The direction with length 1. Almost nothing has none and gives zero, where others give NaN.</summary>
    public static Vector3 Normalized(this Vector3 vector)
    {
        float length = vector.Length();
        return length < 1e-5f ? Vector3.Zero : vector / length;
    }

    /// <summary>The same over the ground, without height.</summary>
    public static Vector3 Flat(this Vector3 vector) => new(vector.X, 0, vector.Z);

    public static float FlatDistance(Vector3 from, Vector3 to) => (to - from).Flat().Length();

    /// <summary>Goes towards a place by so much at most, and never past it.</summary>
    public static Vector3 MoveTowards(this Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        float length = way.Length();
        return length <= most || length == 0 ? to : from + way * (most / length);
    }

    /// <summary>Turns a direction towards another by so many degrees at most, keeping its length.</summary>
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

    /// <summary>A point of the bow from a start to an end that leans towards a third point. It goes on beyond 0 and 1.</summary>
    public static Vector3 CubicBezier(Vector3 start, Vector3 lean, Vector3 end, float part) =>
        Vector3.Lerp(Vector3.Lerp(start, lean, part), Vector3.Lerp(lean, end, part), part);

    /// <summary>The middle of points; zero without any.</summary>
    public static Vector3 CenterOfVectors(params ReadOnlySpan<Vector3> points)
    {
        var sum = Vector3.Zero;
        foreach (var point in points)
            sum += point;
        return points.Length == 0 ? sum : sum / points.Length;
    }

    /// <summary>
    /// Follows a moving place softly, like a spring without swinging over. Gives the same way at every frame rate.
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

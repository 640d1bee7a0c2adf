namespace Torvik.Combat;

/// <summary>The way of a thing that is thrown or shot: a low arc from one point to another.</summary>
internal readonly record struct FlightArc
{
    private readonly Vector3 _start;
    private readonly Vector3 _top;
    private readonly Vector3 _end;

    /// <param name="speed">The speed over the ground, in world units a second.</param>
    /// <param name="curvature">The height of the arc's control point over the middle of the way.</param>
    /// <param name="shortest">The shortest time of the flight, in seconds.</param>
    public FlightArc(Vector3 start, Vector3 end, float speed, float curvature, float shortest = 0)
    {
        (_start, _end) = (start, end);
        _top = (start + end) / 2 + new Vector3(0, curvature, 0);
        Duration = MathF.Max(shortest, Vectors.FlatDistance(start, end) / speed);
    }

    /// <summary>The time of the flight in seconds; 0 if one point lies above the other.</summary>
    public float Duration { get; }

    public Vector3 At(float seconds)
    {
        if (Duration <= 0)
            return _end;
        var part = seconds / Duration;
        return Vectors.CubicBezier(_start, _top, _end, part);
    }
}

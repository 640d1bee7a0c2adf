/*
 * Runs a curve through the points and, in the constructor, sums straight distances between its
 * steps into a table. At looks a distance up there to find the step, so equal distances give
 * nearly equal travel however the points are spaced. Nearest goes the other way, from a place to a
 * distance that At accepts.
 */
namespace Engine;

/// <summary>A smooth line through points, measured along the way.</summary>
public sealed class CameraPath
{
    private const int StepsBetweenPoints = 16;

    private readonly Vector3[] _points;
    private readonly bool _isClosed;

    /// <summary>The way from the start to each step.</summary>
    private readonly float[] _lengths;

    public CameraPath(params Vector3[] points)
        : this(points, isClosed: false) { }

    private CameraPath(Vector3[] points, bool isClosed)
    {
        if (points.Length < 2)
            throw new ArgumentException("A path needs two points at least.", nameof(points));

        // The array is kept, not copied; changing it later would leave the table wrong.
        _points = points;
        _isClosed = isClosed;
        // Three points make 33 entries when open, 49 when closed.
        _lengths = new float[Sections * StepsBetweenPoints + 1];
        for (var i = 1; i < _lengths.Length; i++)
            _lengths[i] = _lengths[i - 1] + Vector3.Distance(AtStep(i - 1), AtStep(i));
    }

    public float Length => _lengths[^1];

    private int Sections => _isClosed ? _points.Length : _points.Length - 1;

    /// <summary>From the last point back to the first.</summary>
    public static CameraPath Loop(params Vector3[] points) => new(points, isClosed: true);

    /// <param name="distance">World units along the way.</param>
    public Vector3 At(float distance)
    {
        // Floor also wraps negative distances: with length 10, -3 becomes 7.
        if (_isClosed)
            distance -= MathF.Floor(distance / Length) * Length;
        var found = Array.BinarySearch(_lengths, Math.Clamp(distance, 0, Length));
        if (found >= 0)
            return AtStep(found);

        // A miss returns the complement of the next larger entry, so distance lies strictly
        // between two entries and the division can't be by zero.
        var before = ~found - 1;
        var part = (distance - _lengths[before]) / (_lengths[before + 1] - _lengths[before]);
        return AtStep(before + part);
    }

    /// <returns>How far along the way the nearest place lies.</returns>
    public float Nearest(Vector3 point)
    {
        var best = 0;
        for (var i = 1; i < _lengths.Length; i++)
            if (Vector3.DistanceSquared(AtStep(i), point) < Vector3.DistanceSquared(AtStep(best), point))
                best = i;
        // The nearest step's neighbours bracket the search.
        return Refine(point, _lengths[Math.Max(0, best - 1)], _lengths[Math.Min(_lengths.Length - 1, best + 1)]);
    }

    private float Refine(Vector3 point, float from, float to)
    {
        // Each round keeps two thirds, leaving about 0.15% of the bracket.
        for (var i = 0; i < 16; i++)
        {
            var third = (to - from) / 3;
            if (Vector3.DistanceSquared(At(from + third), point) < Vector3.DistanceSquared(At(to - third), point))
                to -= third;
            else
                from += third;
        }
        return (from + to) / 2;
    }

    private Vector3 AtStep(float step)
    {
        var place = step / StepsBetweenPoints;
        // The last step stays in the last section with t = 1.
        var i = Math.Clamp((int)place, 0, Sections - 1);
        var t = place - i;
        var (a, b, c, d) = (Point(i - 1), Point(i), Point(i + 1), Point(i + 2));
        // Catmull-Rom: b at t = 0, c at t = 1.
        return .5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    /// <summary>
    /// Open ends repeat their end point.
    /// </summary>
    private Vector3 Point(int i) =>
        _isClosed ? _points[Numbers.IndexInBounds(i, _points.Length)] : _points[Math.Clamp(i, 0, _points.Length - 1)];
}

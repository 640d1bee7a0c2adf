/*
 * Keeps a convex body as a list of flat sides and shapes it by clipping them against planes. Box
 * starts a body, and Rock, Bevel and Split are series of Cut, which clips each side with CutSide,
 * gathers the new corners in a rim and closes the hole with a lid ordered by Around. Corners run
 * counter-clockwise seen from outside and normals are unit vectors pointing out; Edges, Reach,
 * Contains and Paint rely on this. A body that is cut away entirely has no sides, and the methods
 * accept that. Paint finally merges the corners into a Geometry.
 */
namespace Kits;

/// <summary>
/// A convex body cut by planes: bevelled boxes, boulders, crystals, and the parts that a rock breaks into. Immutable:
/// every cut returns the rest as a new body.
/// </summary>
public sealed class Solid
{
    /// <summary>
    /// The normal is stored, not worked out from the corners, so clipping leaves it exact even when
    /// the side becomes tiny.
    /// </summary>
    public readonly record struct Side(Vector3[] Corners, Vector3 Normal, SideKind Kind)
    {
        public Vector3 Middle => Average(Corners);

        public float Area
        {
            get
            {
                // Adds the cross products of a fan of triangles from the first corner. Each is
                // twice a triangle's area, hence the half below.
                var sum = Vector3.Zero;
                for (var i = 2; i < Corners.Length; i++)
                    sum += Vector3.Cross(Corners[i - 1] - Corners[0], Corners[i] - Corners[0]);
                return sum.Length() / 2;
            }
        }
    }

    /// <summary>
    /// Called once for each side that is painted, so a side has one colour.
    /// </summary>
    public delegate Color Brush(SideKind kind, Vector3 normal, Vector3 middle);

    /// <summary>
    /// Corners this close to a plane count as lying on it. Without this margin, rounding would
    /// produce slivers.
    /// </summary>
    private const float Thickness = 2e-5f;
    /// <summary>
    /// A squared distance: corners closer than 1e-4 are one point.
    /// </summary>
    private const float SamePoint = 1e-8f;
    /// <summary>
    /// Filled only while a new body is being built. Cut and Bevel may return the body itself, so
    /// adding to it later would change other holders' bodies too.
    /// </summary>
    private readonly List<Side> _sides = [];

    public IReadOnlyList<Side> Sides => _sides;

    /// <summary>
    /// The mean of the corners of all sides, not the centre of mass: a corner counts once for each
    /// side that has it. A body without sides gives zero.
    /// </summary>
    public Vector3 Middle => Average([.. _sides.SelectMany(side => side.Corners)]);

    public static Solid Box(Vector3 half) => Box(-half, half);

    public static Solid Box(Vector3 min, Vector3 max)
    {
        var box = new Solid();
        // Each bit of the index picks the larger value on one axis: 1 for x, 2 for y, 4 for z. So
        // 5 is the corner at max x, min y, max z.
        Vector3 Corner(int index) =>
            new((index & 1) != 0 ? max.X : min.X, (index & 2) != 0 ? max.Y : min.Y, (index & 4) != 0 ? max.Z : min.Z);
        void Add(Vector3 normal, int a, int b, int c, int d) =>
            box._sides.Add(new([Corner(a), Corner(b), Corner(c), Corner(d)], normal, SideKind.Surface));

        Add(Vector3.UnitZ, 4, 5, 7, 6);
        Add(-Vector3.UnitZ, 1, 0, 2, 3);
        Add(Vector3.UnitX, 5, 1, 3, 7);
        Add(-Vector3.UnitX, 0, 4, 6, 2);
        Add(Vector3.UnitY, 6, 7, 3, 2);
        Add(-Vector3.UnitY, 0, 1, 5, 4);
        return box;
    }

    /// <summary>A chiselled boulder, cut from an ellipsoid by planes that each go a little too deep.</summary>
    public static Solid Rock(Vector3 radii, int planes, int seed, float rough = .16f)
    {
        // On low detail, counts below 11 become 7, and larger ones stay as they are.
        if (DetailScope.IsLow && planes < 11)
            planes = 7;
        var rock = Box(radii * 1.02f);
        // The order of the draws is part of the result. Another call in the loop would change the
        // rock of every seed.
        var chance = new Random(seed);
        var goldenAngle = MathF.PI * (3 - MathF.Sqrt(5));
        for (var i = 0; i < planes; i++)
        {
            // Steps evenly from top to bottom while the golden angle turns round the axis, which
            // spreads the planes over the whole body.
            var height = 1 - 2 * (i + .5f) / planes;
            var width = MathF.Sqrt(1 - height * height);
            var angle = i * goldenAngle + (chance.NextSingle() - .5f) * .9f + seed;
            // Must come after the width. With 7 planes the first height is .86 and may rise to
            // 1.01, whose width would be the root of a negative number.
            height += (chance.NextSingle() - .5f) * .3f;
            var normal = Vector3.Normalize(
                new Vector3(MathF.Cos(angle) * width, height, MathF.Sin(angle) * width) / radii
            );
            // The length is the distance at which the plane would just touch the ellipsoid. With
            // the default roughness it is cut to between .80 and .96 of that.
            var depth = (normal * radii).Length() * (1 - rough * chance.NextSingle() - .04f);
            rock = rock.Cut(normal, depth);
        }
        return rock;
    }

    public Solid Move(Vector3 by)
    {
        var moved = new Solid();
        foreach (var side in _sides)
            moved._sides.Add(side with { Corners = Array.ConvertAll(side.Corners, corner => corner + by) });
        return moved;
    }

    /// <summary>
    /// Keeps the part behind a plane. The distance is measured from the origin along the plane's normal.
    /// </summary>
    public Solid Cut(Vector3 normal, float distance, SideKind kind = SideKind.Surface)
    {
        // The normal must have length 1, because the distance and the margins are measured along
        // it. CutThrough takes any length but zero.
        var rest = new Solid();
        var rim = new List<Vector3>();
        var isCut = false;
        foreach (var side in _sides)
        {
            var corners = CutSide(side.Corners, normal, distance, rim, ref isCut);
            // A side left lying wholly in the plane is dropped, as the lid takes its place.
            if (corners.Count > 2 && !corners.TrueForAll(IsOnPlane))
                rest._sides.Add(side with { Corners = [.. corners] });
        }
        // Comes before the rest is used. A plane that only touches a side has dropped that side
        // from the rest, which would leave a hole, so the whole body is returned instead.
        if (!isCut)
            return this;

        // Without sides left everything was in front of the plane, and the empty body is returned.
        if (rest._sides.Count > 0 && rim.Count > 2)
            rest._sides.Add(new(Around(rim, normal), normal, kind));
        return rest;

        bool IsOnPlane(Vector3 corner) => MathF.Abs(Vector3.Dot(normal, corner) - distance) <= Thickness * 2;
    }

    public Solid CutThrough(Vector3 point, Vector3 normal, SideKind kind = SideKind.Surface)
    {
        normal = Vector3.Normalize(normal);
        return Cut(normal, Vector3.Dot(normal, point), kind);
    }

    /// <summary>Cuts off every edge sharper than the angle. Low detail keeps its edges.</summary>
    public Solid Bevel(float width, float fromDegrees = 18, Func<Vector3, bool>? where = null)
    {
        if (DetailScope.IsLow)
            return this;

        // The edges are listed before the first cut, so edges that arise from bevelling aren't
        // bevelled again.
        var bevelled = this;
        foreach (var (normal, distance) in Edges(width, MathF.Cos(fromDegrees * MathF.PI / 180), where))
            bevelled = bevelled.Cut(normal, distance, SideKind.Bevel);
        return bevelled;
    }

    /// <summary>
    /// Cuts the body into one cell round each seed. They fit exactly; where they touch, their sides are of the kind
    /// Break.
    /// </summary>
    public Solid[] Split(IReadOnlyList<Vector3> seeds)
    {
        var cells = new Solid[seeds.Count];
        for (var i = 0; i < cells.Length; i++)
        {
            var cell = this;
            for (var other = 0; other < cells.Length; other++)
            {
                // The plane halfway to another seed keeps what is nearer to this one. Seeds must
                // differ, or the plane has no direction. The cells keep the order of the seeds,
                // and a single seed gives the body itself.
                if (other != i)
                    cell = cell.CutThrough((seeds[i] + seeds[other]) / 2, seeds[other] - seeds[i], SideKind.Break);
            }
            cells[i] = cell;
        }
        return cells;
    }

    /// <summary>The distance from a point inside to the surface.</summary>
    public float Reach(Vector3 from, Vector3 direction)
    {
        var reach = float.MaxValue;
        foreach (var side in _sides)
        {
            // Only planes that the ray moves towards can end it. A plane .2 away, met at a speed
            // of .5, is reached after .4. The result counts in lengths of the direction, so pass a
            // unit vector to get metres.
            var speed = Vector3.Dot(side.Normal, direction);
            if (speed > 1e-4f)
                reach = MathF.Min(reach, Vector3.Dot(side.Normal, side.Corners[0] - from) / speed);
        }
        return reach;
    }

    public bool Contains(Vector3 point)
    {
        foreach (var side in _sides)
        {
            // A point in front of any side's plane is outside; one exactly on the surface counts
            // as inside.
            if (Vector3.Dot(side.Normal, point - side.Corners[0]) > 0)
                return false;
        }
        // Without sides the loop rejects nothing, but an empty body contains no point.
        return _sides.Count > 0;
    }

    public Geometry Paint(Color color) => Paint((_, _, _) => color);

    public Geometry Paint(Brush brush)
    {
        var shape = new Geometry();
        foreach (var side in _sides)
        {
            var points = new List<int>();
            foreach (var corner in side.Corners)
            {
                var point = IndexOf(shape.Points, corner);
                // Corners that merge into one point would give the face an edge without length. A
                // side with fewer than three different points is left out below.
                if (points.Count == 0 || (points[^1] != point && points[0] != point))
                    points.Add(point);
            }
            if (points.Count > 2)
                shape.AddFace(brush(side.Kind, side.Normal, side.Middle), [.. points]).Kind = side.Kind;
        }
        return shape;
    }

    /// <summary>
    /// Returns the index of a known point or adds the corner, so that neighbouring sides share
    /// their points.
    /// </summary>
    private static int IndexOf(List<Vector3> points, Vector3 corner)
    {
        for (var i = 0; i < points.Count; i++)
        {
            if (Vector3.DistanceSquared(points[i], corner) < SamePoint)
                return i;
        }
        points.Add(corner);
        return points.Count - 1;
    }

    /// <summary>
    /// Walks round one side, keeps the corners behind or on the plane and puts a new one where an
    /// edge crosses it. It only ever sets isCut to true, so the flag gathers over all sides.
    /// </summary>
    private static List<Vector3> CutSide(
        Vector3[] corners,
        Vector3 normal,
        float distance,
        List<Vector3> rim,
        ref bool isCut
    )
    {
        var kept = new List<Vector3>(corners.Length + 1);
        for (var i = 0; i < corners.Length; i++)
        {
            var here = corners[i];
            var next = corners[(i + 1) % corners.Length];
            var above = Vector3.Dot(normal, here) - distance;
            var nextAbove = Vector3.Dot(normal, next) - distance;
            if (above > Thickness)
                isCut = true;
            else
                AddNew(kept, here);
            if (MathF.Abs(above) <= Thickness)
                AddToRim(rim, here);

            // Both ends must lie clearly on opposite sides. If one is on the plane, that corner
            // already serves as the crossing.
            var crosses = above > Thickness ? nextAbove < -Thickness : above < -Thickness && nextAbove > Thickness;
            if (!crosses)
                continue;
            // The signs differ, so the divisor isn't 0. From .3 in front to .1 behind, the share
            // is .3 / .4, or three quarters of the way.
            var crossing = Vector3.Lerp(here, next, above / (above - nextAbove));
            AddNew(kept, crossing);
            AddToRim(rim, crossing);
        }
        // AddNew compares only with the corner before, so the last one is checked against the
        // first here.
        if (kept.Count > 1 && Vector3.DistanceSquared(kept[0], kept[^1]) < SamePoint / 10)
            kept.RemoveAt(kept.Count - 1);
        return kept;
    }

    private static void AddNew(List<Vector3> corners, Vector3 corner)
    {
        if (corners.Count == 0 || Vector3.DistanceSquared(corners[^1], corner) > SamePoint / 10)
            corners.Add(corner);
    }

    /// <summary>
    /// Two sides share each crossing and work it out in opposite directions, so the values can
    /// differ slightly and are merged here.
    /// </summary>
    private static void AddToRim(List<Vector3> rim, Vector3 corner)
    {
        foreach (var known in rim)
        {
            if (Vector3.DistanceSquared(known, corner) < SamePoint)
                return;
        }
        rim.Add(corner);
    }

    /// <summary>
    /// The rim comes in the order of the sides. As it is convex, sorting by the angle round its
    /// middle gives the outline, counter-clockwise about the normal.
    /// </summary>
    private static Vector3[] Around(List<Vector3> rim, Vector3 normal)
    {
        var corners = rim.ToArray();
        var middle = Average(corners);
        // The helper axis changes when the normal is close to y, where the cross product would be
        // almost zero.
        var right = Vector3.Normalize(Vector3.Cross(normal, MathF.Abs(normal.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
        var up = Vector3.Cross(normal, right);
        var angles = Array.ConvertAll(
            corners,
            corner => MathF.Atan2(Vector3.Dot(corner - middle, up), Vector3.Dot(corner - middle, right))
        );
        Array.Sort(angles, corners);
        return corners;
    }

    private List<(Vector3 Normal, float Distance)> Edges(float width, float maxCosine, Func<Vector3, bool>? where)
    {
        var open = new Dictionary<(Vector3, Vector3), Vector3>();
        var cuts = new List<(Vector3, float)>();
        foreach (var side in _sides)
        {
            for (var i = 0; i < side.Corners.Length; i++)
            {
                var from = side.Corners[i];
                var to = side.Corners[(i + 1) % side.Corners.Length];
                // Two neighbours run along their shared edge in opposite directions. The first
                // stores its normal, and the second finds it under the reversed key, so each edge
                // is handled once.
                if (!open.Remove((Rounded(to), Rounded(from)), out var other))
                {
                    open[(Rounded(from), Rounded(to))] = side.Normal;
                    continue;
                }
                var cosine = Vector3.Dot(other, side.Normal);
                // Skips edges that are flatter than the limit, and those folded back so far that
                // the two normals nearly cancel out.
                if (cosine >= maxCosine || cosine < -.98f || where?.Invoke((from + to) / 2) == false)
                    continue;
                var normal = Vector3.Normalize(other + side.Normal);
                var halfAngle = MathF.Acos(Math.Clamp(cosine, -1, 1)) / 2;
                // The sine makes the cut start the full width from the edge on both sides. At a
                // right angle and width .1 the plane lies .071 below the edge.
                cuts.Add((normal, Vector3.Dot(normal, from) - width * MathF.Sin(halfAngle)));
            }
        }
        return cuts;
    }

    /// <summary>
    /// Makes keys in steps of half a millimetre, since the corners of two neighbours may differ by
    /// a rounding error.
    /// </summary>
    private static Vector3 Rounded(Vector3 corner) =>
        new(MathF.Round(corner.X * 2000), MathF.Round(corner.Y * 2000), MathF.Round(corner.Z * 2000));

    private static Vector3 Average(ReadOnlySpan<Vector3> points)
    {
        var sum = Vector3.Zero;
        foreach (var point in points)
            sum += point;
        // The lower limit of 1 makes an empty list give zero.
        return sum / Math.Max(1, points.Length);
    }
}

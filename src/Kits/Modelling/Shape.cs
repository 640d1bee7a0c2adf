/*
 * Builds meshes by laying out rings of points and joining neighbouring rings with faces. Lathe and
 * Tube fill a Geometry ring by ring, Blob feeds Lathe a softened half circle and warps the result,
 * and Extrude stacks copies of an outline along z. Cube and Ball leave the points to other makers,
 * while Crystal cuts a Solid with planes and gets its Geometry from painting it. Corners run
 * counter-clockwise seen from outside, so the cap at the start of a shape takes its ring in
 * reverse. DetailScope is read during the call, so the same arguments can give different meshes.
 */
namespace Kits;

/// <summary>The first pieces of every model. Round ones stand on y or are centred; all sizes are metres.</summary>
public static class Shape
{
    /// <summary>A box round the origin whose bevelled edges catch the light.</summary>
    public static Geometry Cube(float width, float height, float depth, Color color, float bevel = .03f) =>
        BeveledBox.Make(new Vector3(width, height, depth) / 2, bevel, color);

    /// <summary>A profile of radii and heights, turned about the y axis from the bottom up.</summary>
    public static Geometry Lathe(int sides, Color color, params (float Radius, float Height)[] profile) =>
        Lathe(sides, color, 360, profile);

    /// <summary>
    /// Joins one ring per profile entry. A turn below 360 degrees gives an open shell without caps.
    /// Entries must run upwards, or the faces look inwards.
    /// </summary>
    public static Geometry Lathe(int sides, Color color, float degrees, params (float Radius, float Height)[] profile)
    {
        sides = DetailScope.Segments(sides);
        var shape = new Geometry();
        var isClosed = degrees >= 360;
        // An open turn can't end on its first column, so it needs one more: 4 sides take 4 columns
        // when closed and 5 when open.
        var columns = isClosed ? sides : sides + 1;
        var rings = new int[profile.Length][];
        for (var i = 0; i < profile.Length; i++)
        {
            var (radius, height) = profile[i];
            rings[i] = new int[columns];
            var isPoint = radius < 1e-5f;
            for (var column = 0; column < columns; column++)
            {
                rings[i][column] = shape.Points.Count;
                // On the axis all columns would fall on one place. They share the first column's
                // index, by which AddQuad recognizes a tip.
                if (isPoint && column > 0)
                {
                    rings[i][column] = rings[i][0];
                    continue;
                }
                // The half step turns flat sides, not corners, towards the axes: with 4 sides the
                // first corner is at 45 degrees.
                var angle = (column + .5f) / sides * degrees * MathF.PI / 180;
                shape.Points.Add(new(MathF.Sin(angle) * radius, height, MathF.Cos(angle) * radius));
            }
        }
        for (var i = 0; i + 1 < rings.Length; i++)
        {
            for (var column = 0; column < sides; column++)
            {
                // The remainder only wraps on a closed turn. On an open one the last value is
                // sides, which is still a valid column.
                var next = (column + 1) % columns;
                AddQuad(shape, color, rings[i][column], rings[i][next], rings[i + 1][next], rings[i + 1][column]);
            }
        }
        // A ring that has shrunk to a point needs no cap, as its triangles already close the
        // shape.
        if (isClosed && profile[0].Radius > 1e-5f)
            shape.AddFace(color, [.. rings[0].Reverse()]);
        if (isClosed && profile[^1].Radius > 1e-5f)
            shape.AddFace(color, [.. rings[^1]]);
        return shape;
    }

    /// <summary>A round beam through places with a radius each.</summary>
    public static Geometry Tube(int sides, Color color, params (Vector3 Place, float Radius)[] path)
    {
        // Set before any point is added, because the index sums below rely on exactly this many
        // points in each ring.
        sides = DetailScope.Segments(sides);
        var shape = new Geometry();
        var side = Vector3.UnitX;
        for (var i = 0; i < path.Length; i++)
        {
            // An inner ring faces along the line between its two neighbours, which halves the
            // bend; the end rings use their only neighbour. The places compared must differ, since
            // a zero vector has no direction.
            var direction = Vector3.Normalize(
                path[Math.Min(i + 1, path.Length - 1)].Place - path[Math.Max(i - 1, 0)].Place
            );
            // A side almost parallel to the beam would leave next to nothing after the projection
            // below, so such a beam starts from z.
            if (i == 0 && MathF.Abs(Vector3.Dot(direction, side)) > .9f)
                side = Vector3.UnitZ;
            // Carries the previous ring's side over and removes only the part along the new
            // direction. This keeps the columns of neighbouring rings aligned, so the beam doesn't
            // twist.
            side = Vector3.Normalize(side - direction * Vector3.Dot(side, direction));
            var up = Vector3.Cross(side, direction);
            // Even a radius of 0 keeps a tiny ring with distinct corners, so a pointed end needs
            // no special faces.
            var radius = MathF.Max(path[i].Radius, .0005f);
            for (var column = 0; column < sides; column++)
            {
                var (sine, cosine) = MathF.SinCos((column + .5f) / sides * MathF.Tau);
                shape.Points.Add(path[i].Place + (side * cosine - up * sine) * radius);
            }
        }
        for (var ring = 0; ring + 1 < path.Length; ring++)
        {
            for (var column = 0; column < sides; column++)
            {
                var next = (column + 1) % sides;
                var below = ring * sides;
                var above = below + sides;
                shape.AddFace(color, below + column, below + next, above + next, above + column);
            }
        }
        var last = (path.Length - 1) * sides;
        shape.AddFace(color, [.. Enumerable.Range(0, sides).Reverse()]);
        shape.AddFace(color, [.. Enumerable.Range(last, sides)]);
        // With 8 sides the faces turn by 45 degrees and look round; with 6 they turn by 60 and
        // keep their edges. The caps of a straight beam stay sharp at 90.
        return shape.Smooth(50);
    }

    /// <summary>A rounded box: torsos, heads, boots, gloves. Softness 1 is a ball, .4 nearly a box.</summary>
    public static Geometry Blob(
        float radiusX,
        float radiusY,
        float radiusZ,
        Color color,
        float softness = .6f,
        int sides = 12,
        int rings = 7
    )
    {
        // The default 7 rings become 4, which is also the lowest count here.
        if (DetailScope.IsLow)
            rings = Math.Max(4, rings - 3);
        var profile = new (float, float)[rings + 1];
        for (var i = 0; i <= rings; i++)
        {
            var (height, radius) = MathF.SinCos(-MathF.PI / 2 + MathF.PI * i / rings);
            // The poles are set to 0 by hand. The cosine there is only about 4e-8 off, but to the
            // power .6 that grows to about 4e-5, too wide for Lathe to take as a point.
            profile[i] = (i == 0 || i == rings ? 0 : Soften(radius), Soften(height));
        }
        var size = new Vector3(radiusX, radiusY, radiusZ);
        return Lathe(sides, color, profile)
            .Warp(point =>
            {
                var radius = new Vector2(point.X, point.Z).Length();
                // Points on the axis have no direction to soften, and dividing by their radius
                // would fail.
                if (radius < 1e-5f)
                    return new Vector3(0, point.Y, 0) * size;
                // Softens the direction round the axis, which makes the round section squarer. At
                // 45 degrees and softness .6, .71 becomes .81 on both axes, so the corner moves
                // out to 1.15 times the radius.
                var x = Soften(point.X / radius) * radius;
                var z = Soften(point.Z / radius) * radius;
                return new Vector3(x, point.Y, z) * size;
            })
            .Smooth(60);

        // Pushes values between -1 and 1 away from 0 and keeps their sign: at softness .6, .5
        // becomes .66, while 0 and 1 stay.
        float Soften(float value) => MathF.Sign(value) * MathF.Pow(MathF.Abs(value), softness);
    }

    /// <summary>A ball of equal triangles: 20 at detail 0, four times as many at each further one.</summary>
    public static Geometry Ball(float radiusX, float radiusY, float radiusZ, Color color, int detail = 1)
    {
        // Neighbours among the 20 triangles of an even ball turn by about 42 degrees, so the
        // smoothing by 60 below covers low detail too.
        var ball = BallMaker.Make(DetailScope.IsLow ? 0 : detail);
        return ball.Scale(radiusX, radiusY, radiusZ).Paint(color).Smooth(60);
    }

    public static Geometry Ball(float radius, Color color, int detail = 1) =>
        Ball(radius, radius, radius, color, detail);

    /// <summary>An outline in x and y (counter-clockwise) with a depth along z and bevelled rims.</summary>
    public static Geometry Extrude(float depth, float bevel, Color color, params Vector2[] outline)
    {
        var shape = new Geometry();
        var count = outline.Length;
        var half = depth / 2;
        if (DetailScope.IsLow || bevel <= 0)
        {
            AddRing(outline, -half);
            AddRing(outline, half);
        }
        else
        {
            // The outer rings are inset and the middle ones keep the full outline, so the depth
            // stays as asked. It must exceed twice the bevel, or the middle rings change places.
            var inner = Inset(outline, bevel);
            AddRing(inner, -half);
            AddRing(outline, -half + bevel);
            AddRing(outline, half - bevel);
            AddRing(inner, half);
        }
        var rings = shape.Points.Count / count;
        for (var ring = 0; ring + 1 < rings; ring++)
        {
            // Four rings give three bands: 0 and 2 are the bevels and 1 is the wall. Two rings
            // give only a wall.
            var isBevel = rings > 2 && ring != 1;
            for (var i = 0; i < count; i++)
            {
                var next = (i + 1) % count;
                var below = ring * count;
                var above = below + count;
                var face = shape.AddFace(
                    isBevel ? color.Times(1.2f) : color,
                    below + i,
                    below + next,
                    above + next,
                    above + i
                );
                face.Kind = isBevel ? SideKind.Bevel : SideKind.Surface;
            }
        }
        shape.AddFace(color, [.. Enumerable.Range((rings - 1) * count, count)]);
        shape.AddFace(color, [.. Enumerable.Range(0, count).Reverse()]);
        return shape;

        void AddRing(Vector2[] ring, float z)
        {
            foreach (var point in ring)
                shape.Points.Add(new(point, z));
        }
    }

    /// <summary>A pointed prism that stands on the ground, dark at its foot.</summary>
    public static Geometry Crystal(float radius, float height, Color low, Color high, int sides = 6, int seed = 0)
    {
        // The box reaches from -height to height, and this cut removes all below the ground.
        var crystal = Solid.Box(new Vector3(radius * 3, height, radius * 3)).Cut(-Vector3.UnitY, 0);
        for (var i = 0; i < sides; i++)
        {
            // Each plane turns by up to .35 of a step, so the sides differ in width but keep their
            // order.
            var (sine, cosine) = MathF.SinCos((i + Noise.Hash(seed, i, 5) * .35f) / sides * MathF.Tau);
            var normal = Vector3.Normalize(new(cosine, -.1f, sine));
            crystal = crystal.Cut(normal, radius * Uneven(i) * .8f);
        }
        for (var i = 0; i < sides; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .2f) / sides * MathF.Tau);
            // Each tip plane meets the axis between about .86 and 1.04 of the height. For 6 sides
            // the indices 9 to 14 don't meet the 0 to 5 used above, so tips vary apart from
            // widths.
            var top = height * (Uneven(i + 9) * .5f + .45f);
            crystal = crystal.CutThrough(new(0, top, 0), new(cosine, .75f, sine), SideKind.Bevel);
        }
        return crystal
            .Paint(low)
            .Paint(
                (point, normal, _) =>
                {
                    // Depends only on the normal, so all corners of a face get the same shift. The
                    // tip planes have a normal.Y of .6 and so also get the extra .35 below.
                    var uneven = Noise.Hash((int)(normal.X * 50), (int)(normal.Z * 50), seed) - .5f;
                    return low.Mix(high, point.Y / height * .9f + (normal.Y > .2f ? .35f : 0) + uneven * .35f);
                }
            );

        float Uneven(int index) => 1 + (Noise.Hash(seed, index, 3) - .5f) * .35f;
    }

    /// <summary>
    /// Drops the doubled corner where one ring is a tip: a equals b at the bottom, c equals d at
    /// the top.
    /// </summary>
    private static void AddQuad(Geometry shape, Color color, int a, int b, int c, int d)
    {
        if (a == b)
            shape.AddFace(color, a, c, d);
        else if (c == d)
            shape.AddFace(color, a, b, c);
        else
            shape.AddFace(color, a, b, c, d);
    }

    /// <summary>
    /// Moves each corner so that both its edges shift inwards by the same width. Neighbouring
    /// points must differ, as each edge is normalized.
    /// </summary>
    private static Vector2[] Inset(Vector2[] outline, float by)
    {
        var inner = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Vector2.Normalize(outline[i] - outline[(i + outline.Length - 1) % outline.Length]);
            var after = Vector2.Normalize(outline[(i + 1) % outline.Length] - outline[i]);
            var inwards = new Vector2(-before.Y, before.X);
            var both = inwards + new Vector2(-after.Y, after.X);
            // At a right angle the dot product is 1, so the corner moves by the width along both
            // inward normals. At sharp corners it nears 0, and the limit .35 keeps the corner from
            // shooting far inwards.
            inner[i] = outline[i] + both / MathF.Max(.35f, Vector2.Dot(both, inwards)) * by;
        }
        return inner;
    }
}

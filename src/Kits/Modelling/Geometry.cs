namespace Kits;

/// <summary>
/// A shape in the making: polygons over shared points, in metres, facing +z with the ground at 0. Every method changes
/// the shape and returns it, so that a part reads as one sentence. <see cref="Shape"/> makes the first pieces.
/// </summary>
public sealed class Geometry
{
    public List<Vector3> Points { get; } = [];
    public List<Face> Faces { get; } = [];
    public int TriangleCount => Faces.Sum(face => face.Points.Length - 2);

    public Face AddFace(Color color, params int[] points)
    {
        var colors = new Color[points.Length];
        Array.Fill(colors, color);
        var face = new Face { Points = points, Colors = colors };
        Faces.Add(face);
        return face;
    }

    /// <summary>Adds a copy of another shape.</summary>
    public Geometry Add(Geometry other)
    {
        var offset = Points.Count;
        Points.AddRange(other.Points);
        foreach (var face in other.Faces)
            Faces.Add(face.Copy(offset));
        return this;
    }

    public Geometry Add(Geometry other, float x, float y, float z)
    {
        var first = Points.Count;
        Add(other);
        for (var i = first; i < Points.Count; i++)
            Points[i] += new Vector3(x, y, z);
        return this;
    }

    public Geometry Add(Geometry other, Vector3 at) => Add(other, at.X, at.Y, at.Z);

    /// <summary>Adds something small. Models with low detail leave it out.</summary>
    public Geometry AddFine(Geometry other, float x = 0, float y = 0, float z = 0) =>
        DetailScope.IsLow ? this : Add(other, x, y, z);

    public Geometry Copy() => new Geometry().Add(this);

    public Geometry Transform(Matrix4x4 matrix)
    {
        for (var i = 0; i < Points.Count; i++)
            Points[i] = Vector3.Transform(Points[i], matrix);
        if (matrix.GetDeterminant() < 0)
            foreach (var face in Faces)
                face.Flip();
        return this;
    }

    public Geometry Move(float x, float y, float z) => Transform(Matrix4x4.CreateTranslation(x, y, z));

    public Geometry Move(Vector3 by) => Transform(Matrix4x4.CreateTranslation(by));

    public Geometry Scale(float factor) => Transform(Matrix4x4.CreateScale(factor));

    public Geometry Scale(float x, float y, float z) => Transform(Matrix4x4.CreateScale(x, y, z));

    /// <summary>Turns the shape by angles in degrees: about z first, then x, then y, as joints turn.</summary>
    public Geometry Turn(float x, float y, float z) =>
        Transform(
            Matrix4x4.CreateFromYawPitchRoll(
                float.DegreesToRadians(y),
                float.DegreesToRadians(x),
                float.DegreesToRadians(z)
            )
        );

    /// <summary>Turns the shape so that its upper end points in a direction.</summary>
    public Geometry Aim(Vector3 direction)
    {
        direction = Vector3.Normalize(direction);
        var axis = Vector3.Cross(Vector3.UnitY, direction);
        var sine = axis.Length();
        if (sine < 1e-5f)
            return direction.Y > 0 ? this : Turn(180, 0, 0);
        return Transform(Matrix4x4.CreateFromAxisAngle(axis / sine, MathF.Atan2(sine, direction.Y)));
    }

    /// <summary>Adds a mirrored copy on the other side of the middle.</summary>
    public Geometry Mirror() => Add(Copy().Scale(-1, 1, 1));

    public Geometry Warp(Func<Vector3, Vector3> change)
    {
        for (var i = 0; i < Points.Count; i++)
            Points[i] = change(Points[i]);
        return this;
    }

    public Geometry Rough(float amount, float frequency, int seed = 0) =>
        Warp(point => point + Noise.Offset(point * frequency + new Vector3(seed * 13.7f)) * amount);

    /// <summary>Grows or shrinks the width between two heights, up to the factor at the upper one.</summary>
    public Geometry Taper(float from, float to, float factor) =>
        Warp(point =>
        {
            var width = float.Lerp(1, factor, Math.Clamp((point.Y - from) / (to - from), 0, 1));
            return new(point.X * width, point.Y, point.Z * width);
        });

    /// <summary>Bends an upright shape forwards, by this many degrees a metre.</summary>
    public Geometry Bend(float degrees)
    {
        var curvature = degrees * MathF.PI / 180;
        if (MathF.Abs(curvature) < 1e-4f)
            return this;
        var radius = 1 / curvature;
        return Warp(point =>
        {
            var angle = point.Y * curvature;
            return new(point.X, MathF.Sin(angle) * (radius - point.Z), radius - MathF.Cos(angle) * (radius - point.Z));
        });
    }

    /// <summary>Takes away the faces that the test picks by their middle and normal.</summary>
    public Geometry Drop(Func<Vector3, Vector3, bool> test)
    {
        Faces.RemoveAll(face => test(Middle(face), Normal(face)));
        return this;
    }

    public Vector3 Normal(Face face)
    {
        var sum = Vector3.Zero;
        for (var i = 0; i < face.Points.Length; i++)
            sum += Vector3.Cross(Points[face.Points[i]], Points[face.Points[(i + 1) % face.Points.Length]]);
        var length = sum.Length();
        return length < 1e-12f ? Vector3.UnitY : sum / length;
    }

    public Vector3 Middle(Face face)
    {
        var sum = Vector3.Zero;
        foreach (var point in face.Points)
            sum += Points[point];
        return sum / face.Points.Length;
    }

    public (Vector3 Min, Vector3 Max) Bounds()
    {
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (var face in Faces)
        {
            foreach (var point in face.Points)
            {
                min = Vector3.Min(min, Points[point]);
                max = Vector3.Max(max, Points[point]);
            }
        }
        return (min, max);
    }
}

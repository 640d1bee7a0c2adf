namespace Kits;

/// <summary>Colours and surfaces of a <see cref="Geometry"/>.</summary>
public static class Painting
{
    /// <summary>Gives a corner's colour from where it is, its face's normal and the colour it has.</summary>
    public delegate Color Brush(Vector3 point, Vector3 normal, Color color);

    public static Geometry Each(this Geometry shape, Action<Face> change)
    {
        shape.Faces.ForEach(change);
        return shape;
    }

    public static Geometry Paint(this Geometry shape, Color color) =>
        shape.Each(face => Array.Fill(face.Colors, color));

    public static Geometry Paint(this Geometry shape, Brush brush) =>
        shape.Each(face =>
        {
            var normal = shape.Normal(face);
            for (var i = 0; i < face.Colors.Length; i++)
                face.Colors[i] = brush(shape.Points[face.Points[i]], normal, face.Colors[i]);
        });

    /// <summary>From one colour to another between two heights.</summary>
    public static Geometry Gradient(
        this Geometry shape,
        float from,
        float to,
        Color low,
        Color high,
        float amount = 1
    ) => shape.Paint((point, _, color) => color.Mix(low.Mix(high, (point.Y - from) / (to - from)), amount));

    /// <summary>A little lighter or darker from face to face, as if cut by hand.</summary>
    public static Geometry Jitter(this Geometry shape, float amount, int seed = 1)
    {
        var index = 0;
        return shape.Each(face =>
        {
            var factor = 1 + (Noise.Hash(index++, seed, 7) * 2 - 1) * amount;
            for (var i = 0; i < face.Colors.Length; i++)
                face.Colors[i] = face.Colors[i].Times(factor);
        });
    }

    /// <summary>Rounds off edges flatter than this angle, by light alone.</summary>
    public static Geometry Smooth(this Geometry shape, float degrees = 45)
    {
        var cosine = MathF.Cos(degrees * MathF.PI / 180);
        return shape.Each(face => face.SmoothCosine = cosine);
    }

    public static Geometry Flat(this Geometry shape) => shape.Each(face => face.SmoothCosine = 2);

    public static Geometry Glow(this Geometry shape, float strength) => shape.Each(face => face.Glow = strength);

    /// <summary>Lets the object's own tint colour it: paint such parts in greys.</summary>
    public static Geometry Tint(this Geometry shape, float amount = 1) => shape.Each(face => face.Tint = amount);

    public static Geometry Gloss(this Geometry shape, float strength) => shape.Each(face => face.Gloss = strength);

    /// <summary>How much it moves in the wind.</summary>
    public static Geometry Sway(this Geometry shape, float amount) => shape.Each(face => face.Sway = amount);

    public static Geometry Sway(this Geometry shape, Func<Vector3, float> amount) =>
        shape.Each(face => face.Sway = amount(shape.Middle(face)));

    /// <summary>Hangs everything on one joint.</summary>
    public static Geometry On(this Geometry shape, J joint) =>
        shape.Each(face =>
        {
            face.FirstJoint = face.SecondJoint = (byte)joint;
            face.Weights = null;
        });

    /// <summary>Bends between two joints; the weight is that of the first.</summary>
    public static Geometry Between(this Geometry shape, J first, J second, Func<Vector3, float> weight) =>
        shape.Each(face =>
        {
            face.FirstJoint = (byte)first;
            face.SecondJoint = (byte)second;
            face.Weights = Array.ConvertAll(face.Points, point => Math.Clamp(weight(shape.Points[point]), 0, 1));
        });
}

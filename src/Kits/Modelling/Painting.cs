namespace Kits;

/// <summary>Colours and surfaces of a <see cref="Geometry"/>.</summary>
public static class Painting
{
    /// <summary>
    /// Gives the new colour of a corner. It gets the corner's place, the face's normal and the old colour.
    /// </summary>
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

    /// <summary>Changes from one colour to another between two heights.</summary>
    public static Geometry Gradient(
        this Geometry shape,
        float from,
        float to,
        Color low,
        Color high,
        float amount = 1
    ) => shape.Paint((point, _, color) => color.Mix(low.Mix(high, (point.Y - from) / (to - from)), amount));

    /// <summary>Makes each face a little lighter or darker, as if the shape was cut by hand.</summary>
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

    /// <summary>
    /// Makes edges that are flatter than this angle look round. Only the light changes, not the shape.
    /// </summary>
    public static Geometry Smooth(this Geometry shape, float degrees = 45)
    {
        var cosine = MathF.Cos(degrees * MathF.PI / 180);
        return shape.Each(face => face.SmoothCosine = cosine);
    }

    public static Geometry Flat(this Geometry shape) => shape.Each(face => face.SmoothCosine = 2);

    public static Geometry Glow(this Geometry shape, float strength) => shape.Each(face => face.Glow = strength);

    /// <summary>Lets the object's own tint colour the shape. Paint such parts in greys.</summary>
    public static Geometry Tint(this Geometry shape, float amount = 1) => shape.Each(face => face.Tint = amount);

    public static Geometry Gloss(this Geometry shape, float strength) => shape.Each(face => face.Gloss = strength);

    /// <summary>Sets how much the shape moves in the wind.</summary>
    public static Geometry Sway(this Geometry shape, float amount) => shape.Each(face => face.Sway = amount);

    public static Geometry Sway(this Geometry shape, Func<Vector3, float> amount) =>
        shape.Each(face => face.Sway = amount(shape.Middle(face)));

    /// <summary>Hangs the whole shape on one joint.</summary>
    public static Geometry On(this Geometry shape, J joint) =>
        shape.Each(face =>
        {
            face.FirstJoint = face.SecondJoint = (byte)joint;
            face.Weights = null;
        });

    /// <summary>Bends the shape between two joints. The weight is that of the first.</summary>
    public static Geometry Between(this Geometry shape, J first, J second, Func<Vector3, float> weight) =>
        shape.Each(face =>
        {
            face.FirstJoint = (byte)first;
            face.SecondJoint = (byte)second;
            face.Weights = Array.ConvertAll(face.Points, point => Math.Clamp(weight(shape.Points[point]), 0, 1));
        });
}

namespace Kits;

/// <summary>A flat polygon of a <see cref="Geometry"/>, counter-clockwise when seen from outside.</summary>
public sealed class Face
{
    public required int[] Points;

    /// <summary>A colour for each corner.</summary>
    public required Color[] Colors;

    public SideKind Kind;

    /// <summary>How much the face shines by itself, from 0 to 1.</summary>
    public float Glow;

    /// <summary>How much the object's own tint colours the face, from 0 to 1.</summary>
    public float Tint;

    public float Gloss;
    public float Sway;

    /// <summary>
    /// The least cosine between the normals of two neighbours at which their common corners are rounded off. Above 1
    /// the face is flat.
    /// </summary>
    public float SmoothCosine = 2;

    public byte FirstJoint;
    public byte SecondJoint;

    /// <summary>The first joint's weight for each corner; null if that joint has all of it.</summary>
    public float[]? Weights;

    internal Face Copy(int offset)
    {
        var copy = (Face)MemberwiseClone();
        copy.Points = Array.ConvertAll(Points, point => point + offset);
        copy.Colors = [.. Colors];
        copy.Weights = Weights == null ? null : [.. Weights];
        return copy;
    }

    internal void Flip()
    {
        Array.Reverse(Points);
        Array.Reverse(Colors);
        if (Weights != null)
            Array.Reverse(Weights);
    }
}

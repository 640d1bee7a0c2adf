namespace Engine;

/// <summary>
/// How a part of a canvas comes to the screen: from its units to pixels (y down, from its upper left corner), and how
/// opaque it is.
/// </summary>
public struct CanvasPose
{
    public Matrix3x2 Matrix;
    public float Alpha;

    /// <summary>Premultiplied bytes; additive light keeps no opacity of its own.</summary>
    public readonly uint Pack(in Color color, bool additive = false)
    {
        var alpha = color.A * Alpha;
        var bytes = alpha * 255;
        return (uint)(color.R * bytes + 0.5f)
            | (uint)(color.G * bytes + 0.5f) << 8
            | (uint)(color.B * bytes + 0.5f) << 16
            | (additive ? 0 : (uint)(bytes + 0.5f) << 24);
    }

    /// <summary>The same pose with its origin moved by local units.</summary>
    public readonly CanvasPose Shifted(float x, float y)
    {
        var shifted = this;
        shifted.Matrix.M31 += x * Matrix.M11 + y * Matrix.M21;
        shifted.Matrix.M32 += x * Matrix.M12 + y * Matrix.M22;
        return shifted;
    }
}

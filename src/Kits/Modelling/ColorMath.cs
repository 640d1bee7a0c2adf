namespace Kits;

/// <summary>Calculates with colours, to paint models.</summary>
public static class ColorMath
{
    /// <summary>Makes a colour lighter with factors above 1, darker with factors below.</summary>
    public static Color Times(this Color color, float factor) => color.Times(new Vector3(factor));

    public static Color Times(this Color color, Vector3 factors)
    {
        var rgb = Vector3.Clamp(color.Rgb * factors, Vector3.Zero, Vector3.One);
        return new(rgb.X, rgb.Y, rgb.Z, color.A);
    }

    public static Color Mix(this Color color, Color other, float part) =>
        Color.Lerp(color, other, Math.Clamp(part, 0, 1));

    public static Color Grey(float brightness) => new(brightness, brightness, brightness);
}

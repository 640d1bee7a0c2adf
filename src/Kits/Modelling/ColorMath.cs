namespace Kits;

/// <summary>What painting a model asks of colours.</summary>
public static class ColorMath
{
    /// <summary>Lighter above 1, darker below.</summary>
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

using SkiaSharp;

namespace Kits;

/// <summary>
/// Light and dark sides of a colour that stay colourful: light goes to warm white, dark keeps its hue and never turns
/// grey.
/// </summary>
public static class Shade
{
    private static readonly Color WarmLight = Color.Hex(0xFFF6D8);
    private static readonly Color Wine = Color.Hex(0x5C0F1E);
    private static readonly Color Forest = Color.Hex(0x06402C);
    private static readonly Color Violet = Color.Hex(0x1E1250);

    public static Color Lighter(this Color color, float amount) =>
        Color.Lerp(color, WarmLight, amount).WithAlpha(color.A);

    public static Color Darker(this Color color, float amount)
    {
        const float Clearly = 30 / 255f;
        var isGreen = color.G > color.R + Clearly && color.G > color.B + Clearly;
        var isWarm = color.R > color.B + 2 * Clearly;
        var depth =
            isGreen ? Forest
            : isWarm ? Wine
            : Violet;
        return Color.Lerp(color, depth, amount).WithAlpha(color.A);
    }

    public static SKColor ToSkia(this Color color) => new(Part(color.R), Part(color.G), Part(color.B), Part(color.A));

    private static byte Part(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}

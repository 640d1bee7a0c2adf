using SkiaSharp;

namespace Engine;

/// <summary>A font file in use.</summary>
internal sealed class FontFace(SKTypeface typeface, float stoutness)
{
    /// <summary>Where font files keep colours: "CBDT", "COLR" and "sbix".</summary>
    private static readonly uint[] PaintingTables = [0x43424454, 0x434F4C52, 0x73626978];

    public SKTypeface Typeface => typeface;

    /// <summary>How much of a style's weight its letters can take before the holes in them close.</summary>
    public float Stoutness => stoutness;

    /// <summary>The height of a line, as a share of the letters' size.</summary>
    public float Height { get; } = Measure(typeface);

    /// <summary>True if its letters are small paintings, as emoji are. They have no shape to fill.</summary>
    public bool IsPainted { get; } = typeface.TryGetTableTags(out var tables) && tables.Intersect(PaintingTables).Any();

    private static float Measure(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, 1000);
        return (font.Metrics.Descent - font.Metrics.Ascent) / 1000;
    }
}

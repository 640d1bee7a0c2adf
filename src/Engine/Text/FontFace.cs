using SkiaSharp;

namespace Engine;

/// <summary>A font file in use.</summary>
internal sealed class FontFace(SKTypeface typeface, float stoutness)
{
    public SKTypeface Typeface => typeface;

    /// <summary>Share of a style's weight that its letters bear before their counters clog.</summary>
    public float Stoutness => stoutness;

    /// <summary>What a line takes, as a share of the letters' size.</summary>
    public float Height { get; } = Measure(typeface);

    private static float Measure(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, 1000);
        return (font.Metrics.Descent - font.Metrics.Ascent) / 1000;
    }
}

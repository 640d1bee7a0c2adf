using SkiaSharp;

namespace Engine;

/// <summary>A font file in use.</summary>
internal sealed class FontFace(SKTypeface typeface, float stoutness)
{
    public SKTypeface Typeface => typeface;

    /// <summary>Share of a style's weight that its letters bear before their counters clog.</summary>
    public float Stoutness => stoutness;
}

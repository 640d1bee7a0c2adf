namespace Engine.Desktop;

/// <summary>What one degree of quality means for the renderer.</summary>
/// <param name="Scale">The width of the world's picture as a share of the window's.</param>
/// <param name="PixelLight">True if it lights and grades each pixel; otherwise each corner of a triangle.</param>
/// <param name="ShadowSize">The side of the shadow map; 0 draws dark discs below characters instead.</param>
internal sealed record Tier(float Scale, bool PixelLight, int ShadowSize, bool Bloom, bool Smooth)
{
    private static readonly Tier[] All =
    [
        new(1, false, 0, false, false),
        new(1, true, 0, false, true),
        new(1, true, 2048, true, true),
        new(2, true, 4096, true, false),
    ];

    public static Tier Of(Quality quality) => All[(int)quality];
}

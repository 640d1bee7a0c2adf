using SkiaSharp;

namespace Engine;

/// <summary>A picture drawn by code at the size it is shown in, so it is crisp on every screen.</summary>
public sealed class Sprite : ISharedData
{
    public required string Name { get; init; }

    /// <summary>Natural size in canvas units.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>
    /// Left, top, right, bottom: the edges that keep their size when the picture is stretched. All 0: scaled as a
    /// whole.
    /// </summary>
    public Vector4 Borders { get; init; }

    /// <summary>How far the picture reaches beyond its rectangle on every side: outline, shadow, glow.</summary>
    public float Bleed { get; init; }

    /// <summary>True for rays and glows: they are baked once at a modest size and stretched.</summary>
    public bool Soft { get; init; }

    /// <summary>Draws into a rectangle from (0, 0) to <see cref="Size"/>.</summary>
    public required Action<SKCanvas> Paint { get; init; }

    public bool IsSliced => Borders != default;
}

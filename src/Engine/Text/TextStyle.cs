namespace Engine;

/// <summary>How a text looks. Lengths are canvas units.</summary>
public sealed record TextStyle(float Size) : ISharedData
{
    public Color Color { get; init; } = Color.White;

    /// <summary>The colour at the foot of the letters; null is one colour for all of them.</summary>
    public Color? ColorBelow { get; init; }

    public float Outline { get; init; }

    /// <summary>How far the outline falls below the letters, like a thick edge.</summary>
    public float Drop { get; init; }

    public Color Ink { get; init; } = Color.Hex(0x17122B);

    /// <summary>Rounds and thickens every letter, as a share of the size.</summary>
    public float Weight { get; init; } = 0.035f;

    /// <summary>Distance of lines, as a share of what the font wants.</summary>
    public float LineHeight { get; init; } = 1.05f;

    /// <summary>Thickened letters need air between them.</summary>
    internal float Spacing => Outline > 0 ? Size * 0.018f : 0;
}

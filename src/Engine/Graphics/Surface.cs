namespace Engine;

/// <summary>How one object's surface differs from what its model says. Every value may change each frame.</summary>
public sealed class Surface
{
    /// <summary>Multiplies the whole model's colour; an opacity below 1 lets the background through.</summary>
    public Color Color { get; set; } = Color.White;

    /// <summary>The light of the surface itself, even in the dark.</summary>
    public Color Emission { get; set; } = Color.Black;
    public float EmissionStrength { get; set; } = 1;

    /// <summary>How much is gone: 0 is whole, 1 is gone, with a burning edge between.</summary>
    public float Dissolve { get; set; }
    public Color DissolveEdge { get; set; } = Color.Hex(0xFFB347);

    /// <summary>A line round the object's shape; null has none.</summary>
    public Color? Outline { get; set; }

    /// <summary>The width of the line in world units.</summary>
    public float OutlineWidth { get; set; } = .045f;

    /// <summary>
    /// World units by which the line lies behind the object. Otherwise it would show as dots in each groove.
    /// </summary>
    public float OutlineDepth { get; set; } = .08f;

    /// <summary>
    /// The colour in which the object's shape, with its outline, is seen through what stands in front of it. With null
    /// it is hidden there.
    /// </summary>
    public Color? Silhouette { get; set; }

    /// <summary>Veins of light that run over the surface: lava, portals, beams. Its offset moves them.</summary>
    public Color Flow { get; set; } = Color.White;
    public float FlowStrength { get; set; }
    public float FlowSize { get; set; } = 1;
    public Vector2 FlowOffset { get; set; }

    /// <summary>The offset per second, for a flow that runs by itself.</summary>
    public Vector2 FlowSpeed { get; set; }

    /// <summary>Another place that is seen in the surface as through a window; null is the surface itself.</summary>
    public Outlook? Outlook { get; set; }

    public Surface Copy() => (Surface)MemberwiseClone();

    public bool IsTransparent => Color.A < .999f;

    /// <summary>
    /// True when nothing but an outline is set, so that the object itself can be drawn with all others.
    /// </summary>
    internal bool IsPlain =>
        Color == Color.White
        && Dissolve <= 0
        && FlowStrength <= 0
        && Outlook is null
        && (Emission == Color.Black || EmissionStrength <= 0);
}

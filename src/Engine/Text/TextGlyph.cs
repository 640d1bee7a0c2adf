namespace Engine;

/// <summary>A placed letter or icon; lengths in canvas units from the text's upper left corner.</summary>
internal struct TextGlyph
{
    public FontFace? Face;
    public ushort Id;

    /// <summary>The place: of a letter the point on the base line, of an icon the upper left corner.</summary>
    public Vector2 At;
    public float Size;

    /// <summary>Extra thickness, as a share of the size.</summary>
    public float Weight;

    /// <summary>The colour from markup; null is the style's.</summary>
    public Color? Color;
    public Sprite? Icon;
}

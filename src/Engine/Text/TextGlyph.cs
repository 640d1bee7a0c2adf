namespace Engine;

/// <summary>A placed letter or icon; lengths in canvas units from the text's upper left corner.</summary>
internal struct TextGlyph
{
    public FontFace? Face;
    public ushort Id;

    /// <summary>Of a letter, the point on the base line; of an icon, the upper left corner.</summary>
    public Vector2 At;
    public float Size;

    /// <summary>Extra thickness, as a share of the size.</summary>
    public float Weight;

    /// <summary>From markup; unset, the style's.</summary>
    public Color? Color;
    public Sprite? Icon;
}

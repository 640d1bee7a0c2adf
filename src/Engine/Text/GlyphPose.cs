namespace Engine;

/// <summary>How one letter differs from its place in the text.</summary>
public struct GlyphPose
{
    /// <summary>How far the letter is moved, in canvas units, y up.</summary>
    public Vector2 Offset;

    /// <summary>The letter's size about its middle.</summary>
    public float Scale;

    public float Alpha;

    /// <summary>The colour of the letter; null is the text's own colour.</summary>
    public Color? Color;
}

/// <summary>Moves single letters of a text: called for each of them in every frame.</summary>
public delegate void GlyphEffect(int index, int count, ref GlyphPose pose);

namespace Engine;

/// <summary>How one letter differs from its place in the text.</summary>
public struct GlyphPose
{
    /// <summary>Canvas units, y up.</summary>
    public Vector2 Offset;

    /// <summary>About the middle of the letter.</summary>
    public float Scale;

    public float Alpha;

    /// <summary>Unset, the text's own colour.</summary>
    public Color? Color;
}

/// <summary>Moves single letters of a text: called for each of them in every frame.</summary>
public delegate void GlyphEffect(int index, int count, ref GlyphPose pose);

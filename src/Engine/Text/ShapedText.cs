namespace Engine;

/// <summary>A text laid out in canvas units, whatever size it is drawn at. Its memory is used again.</summary>
internal sealed class ShapedText
{
    private TextGlyph[] _glyphs = new TextGlyph[8];

    public int Count { get; private set; }

    public Vector2 Size { get; set; }

    /// <summary>The base line of the first line.</summary>
    public float BaseLine { get; set; }

    public int Lines { get; set; }

    public ReadOnlySpan<TextGlyph> Glyphs => _glyphs.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public void Add(in TextGlyph glyph)
    {
        if (Count == _glyphs.Length)
            Array.Resize(ref _glyphs, Count * 2);
        _glyphs[Count++] = glyph;
    }
}

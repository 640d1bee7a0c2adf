using Buffer = HarfBuzzSharp.Buffer;

namespace Engine;

/// <summary>
/// Finds the letters of a text and their places by the cheapest way that is right for it. Numbers come from a table,
/// and a line of Latin or Cyrillic needs shaping alone. Everything else needs the full layout.
/// </summary>
internal sealed class TextShaper
{
    private static readonly Lazy<FontMetrics> Loaded = new(() => new FontMetrics(Fonts.Main.Typeface));
    private readonly Buffer _buffer = new();
    private readonly RichLayout _rich = new();

    public static FontMetrics Metrics => Loaded.Value;

    /// <summary>
    /// The language, such as "ja". Chinese, Japanese and Korean share characters that each of them writes in its own
    /// way.
    /// </summary>
    public string Language
    {
        get => _rich.Language;
        set => _rich.Language = value;
    }

    /// <param name="text">The letters, with markup.</param>
    /// <param name="style">How they look.</param>
    /// <param name="width">Where lines break; 0 keeps one line.</param>
    /// <param name="align">Side that short lines keep to.</param>
    /// <param name="icons">Where inline icons come from.</param>
    /// <param name="hasMarkup">Whether tags are read.</param>
    /// <param name="result">Filled anew.</param>
    public void Shape(
        string text,
        TextStyle style,
        float width,
        TextAlign align,
        IIconSet? icons,
        bool hasMarkup,
        ShapedText result
    )
    {
        result.Clear();
        if (IsNumber(text))
            ShapeNumber(text, style, result);
        else if (width <= 0 && IsPlainLine(text))
            ShapeLine(text, style, result);
        else
            _rich.Shape(text, style, width, align, icons, hasMarkup, result);
    }

    /// <summary>Distance of the cursor from the left end of a plain line, before the letter at an index.</summary>
    public float FindCursor(string line, TextStyle style, int index) => _rich.FindCursor(line, style, index);

    /// <summary>The index of the letter nearest to a distance from the left end of a plain line.</summary>
    public int FindIndex(string line, TextStyle style, float distance) => _rich.FindIndex(line, style, distance);

    private static bool IsNumber(string text)
    {
        foreach (var letter in text)
            if (!(letter is >= '0' and <= '9' or '.' or ',' or '/' or '%' or '+' or '-' or ':' or ' '))
                return false;
        return true;
    }

    private static bool IsPlainLine(string text)
    {
        foreach (var letter in text)
            if (letter is < ' ' or '<' or > '\u052F')
                return false;
        return true;
    }

    private static void ShapeNumber(string text, TextStyle style, ShapedText result)
    {
        var x = 0f;
        var baseLine = BaseLine(style);
        foreach (var letter in text)
        {
            var (glyph, advance) = Metrics.Ascii(letter);
            if (letter != ' ')
                Add(result, glyph, new Vector2(x, baseLine), style);
            x += advance * style.Size + style.Spacing;
        }

        Finish(result, style, x);
    }

    private void ShapeLine(string text, TextStyle style, ShapedText result)
    {
        _buffer.ClearContents();
        _buffer.AddUtf16(text);
        _buffer.GuessSegmentProperties();
        Metrics.Shaping.Shape(_buffer);
        var infos = _buffer.GetGlyphInfoSpan();
        var positions = _buffer.GetGlyphPositionSpan();
        var x = 0f;
        var baseLine = BaseLine(style);
        for (var i = 0; i < infos.Length; i++)
        {
            var shift = new Vector2(
                FontMetrics.ToShare(positions[i].XOffset),
                -FontMetrics.ToShare(positions[i].YOffset)
            );
            Add(result, (ushort)infos[i].Codepoint, new Vector2(x, baseLine) + shift * style.Size, style);
            x += FontMetrics.ToShare(positions[i].XAdvance) * style.Size + style.Spacing;
        }

        Finish(result, style, x);
    }

    private static float BaseLine(TextStyle style) => (Metrics.Ascent + (style.LineHeight - 1) * 0.5f) * style.Size;

    private static void Add(ShapedText result, ushort glyph, Vector2 at, TextStyle style) =>
        result.Add(
            new TextGlyph
            {
                Face = Fonts.Main,
                Id = glyph,
                At = at,
                Size = style.Size,
                Weight = style.Weight,
            }
        );

    private static void Finish(ShapedText result, TextStyle style, float width)
    {
        result.Size = new Vector2(width, (Metrics.Ascent + Metrics.Descent) * style.LineHeight * style.Size);
        result.BaseLine = BaseLine(style);
        result.Lines = 1;
    }
}

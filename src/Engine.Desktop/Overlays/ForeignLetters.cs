using System.Buffers;
using ImGuiNET;

namespace Engine.Desktop;

/// <summary>
/// Texts with letters that the library has no pictures of, such as Chinese and Arabic. The game's own layout places
/// them, so that they join and run as they should. Nothing of this exists until the first such text is shown.
/// </summary>
internal sealed class ForeignLetters : IDisposable
{
    private const int AtlasSize = 2048;

    /// <summary>The most texts that are kept, about ten screens of them.</summary>
    private const int MostTexts = 500;

    private static readonly SearchValues<char> Usual = SearchValues.Create([
        .. ImGuiLetters.Known,
        '\t',
        '\n',
        '\r',
        '\uFEFF',
    ]);

    private readonly Dictionary<(string Text, float Height, float Width), ForeignText> _texts = [];
    private readonly ShapedText _shaped = new();
    private Atlas? _atlas;
    private AtlasTexture? _copy;
    private GlyphPictures _pictures = null!;

    /// <summary>The texture with the letters; 0 without one. Its colours are premultiplied.</summary>
    public uint Texture => _copy?.Handle ?? 0;

    // Whether the text has such letters. For nearly all texts the first and much faster look is enough.
    public static bool IsNeededFor(string text) =>
        text.AsSpan().ContainsAnyExceptInRange('\t', '~') && text.AsSpan().ContainsAnyExcept(Usual);

    /// <summary>The size of a text in pixels.</summary>
    /// <param name="width">Where lines break; 0 keeps one line.</param>
    public Vector2 Measure(string text, float height, float width = 0) => Find(text, height, width).Size;

    /// <param name="height">The height of a line with the library's letters.</param>
    /// <inheritdoc cref="Measure"/>
    public Vector2 Draw(ImDrawListPtr list, string text, Vector2 at, float height, Color color, float width = 0)
    {
        var found = Find(text, height, width);
        var alpha = color.A * ImGui.GetStyle().Alpha;
        var tint = new Color(color.R * alpha, color.G * alpha, color.B * alpha, alpha).ToRgba32();
        list.PushTextureID((nint)Texture);
        foreach (var (picture, place) in found.Letters)
        {
            var corner = Vector2.Round(at) + place;
            var uv = picture.Uv;
            list.AddImage(
                (nint)Texture,
                corner,
                corner + new Vector2(picture.Width, picture.Height),
                new Vector2(uv.Left, uv.Top),
                new Vector2(uv.Right, uv.Bottom),
                tint
            );
        }
        list.PopTextureID();
        return found.Size;
    }

    /// <summary>Called before a frame. When too many texts are kept, they are forgotten.</summary>
    public void Tidy()
    {
        if (_atlas is not { IsFull: true } && _texts.Count < MostTexts)
            return;
        _texts.Clear();
        if (_atlas is not { IsFull: true } atlas)
            return;
        atlas.Clear();
        _pictures = new GlyphPictures(atlas);
    }

    /// <summary>Called after a frame, before it is shown.</summary>
    public void Send() => _copy?.Update();

    public void Dispose()
    {
        _copy?.Dispose();
        _atlas?.Dispose();
    }

    private ForeignText Find(string text, float height, float width)
    {
        var key = (text, height, MathF.Round(width));
        if (!_texts.TryGetValue(key, out var found))
            _texts[key] = found = Make(text, height, key.Item3);
        return found;
    }

    private ForeignText Make(string text, float height, float width)
    {
        if (_atlas == null)
        {
            _atlas = new Atlas(AtlasSize);
            _copy = new AtlasTexture(_atlas);
            _pictures = new GlyphPictures(_atlas);
        }

        // The library measures letters by their lines, the layout by their own size.
        var metrics = TextShaper.Metrics;
        var size = height / (metrics.Ascent + metrics.Descent);
        var style = new TextStyle(size) { Weight = 0, LineHeight = 1 };
        Canvases.Current.Shaper.Shape(text, style, width, TextAlign.Left, null, hasMarkup: false, _shaped);

        var lift = new Vector2(0, MathF.Round(metrics.Ascent * size - _shaped.BaseLine));
        var letters = new List<(AtlasRegion, Vector2)>(_shaped.Count);
        foreach (ref readonly var glyph in _shaped.Glyphs)
            if (
                glyph.Face != null
                && _pictures.Get(glyph.Face, glyph.Id, glyph.Size, 0, 0, 0) is { IsEmpty: false } found
            )
                letters.Add((found, Vector2.Round(glyph.At) + found.Origin + lift));
        return new ForeignText([.. letters], new(_shaped.Size.X, MathF.Max(height, _shaped.Size.Y + lift.Y)));
    }

    private sealed record ForeignText((AtlasRegion Picture, Vector2 Place)[] Letters, Vector2 Size);
}

using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;

namespace Engine;

/// <summary>What laying out the main font needs, as shares of the text's size.</summary>
internal sealed class FontMetrics
{
    private const int Precision = 16000;
    private readonly (ushort Glyph, float Advance)[] _ascii = new (ushort, float)[128];

    public FontMetrics(SKTypeface typeface)
    {
        using var font = new SKFont(typeface, 1000) { Hinting = SKFontHinting.None, Subpixel = true };
        Ascent = -font.Metrics.Ascent / 1000;
        Descent = font.Metrics.Descent / 1000;
        var width = new float[1];
        for (var letter = ' '; letter < 127; letter++)
        {
            var glyph = font.GetGlyph(letter);
            font.GetGlyphWidths([glyph], width, default, null);
            _ascii[letter] = (glyph, width[0] / 1000);
        }

        Shaping = OpenShaping(typeface);
    }

    public float Ascent { get; }

    public float Descent { get; }

    public Font Shaping { get; }

    public (ushort Glyph, float Advance) Ascii(char letter) => _ascii[letter];

    public static float ToShare(int shapedLength) => shapedLength / (float)Precision;

    private static unsafe Font OpenShaping(SKTypeface typeface)
    {
        using var stream = typeface.OpenStream(out var index);
        var length = stream.Length;

        // The shaper reads the file in place for as long as the program runs, so it must never move.
        var bytes = (nint)NativeMemory.Alloc((nuint)length);
        stream.Read(bytes, length);
        var font = new Font(new Face(new Blob(bytes, length, MemoryMode.ReadOnly), index));
        font.SetScale(Precision, Precision);
        font.SetFunctionsOpenType();
        return font;
    }
}

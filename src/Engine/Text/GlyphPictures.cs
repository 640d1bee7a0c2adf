/*
 * Bakes letters into the atlas on first request and hands out the same region afterwards. Get
 * rounds the lengths into a key and looks it up; on a miss, Draw fills the letter's path, fattened
 * by weight and outline together, while Paint keeps a painted letter's own colours. Entries are
 * not dropped here, so lengths that change steadily keep filling the atlas.
 */
using SkiaSharp;

namespace Engine;

/// <summary>The pictures of letters in the atlas: the letter itself, and its outline with the drop below.</summary>
internal sealed class GlyphPictures(Atlas atlas)
{
    private readonly Dictionary<Key, AtlasRegion> _known = [];

    /// <summary>All lengths in pixels.</summary>
    public AtlasRegion Get(FontFace face, ushort glyph, float size, float weight, float outline, float drop)
    {
        // Rounding lets nearly equal lengths share a picture: sizes 20 and 20.1 both give step 80.
        // The picture itself has the exact lengths of whichever request came first.
        var key = new Key(face, glyph, Steps(size, 4), Steps(weight, 16), Steps(outline, 16), Steps(drop, 16));
        if (_known.TryGetValue(key, out var region))
            return region;
        if (!face.IsPainted)
            return _known[key] = Draw(face, glyph, size, weight + outline, drop);
        // A painted letter has no path to widen, so its outline is empty; weight and drop don't
        // change its picture.
        return _known[key] = outline > 0 ? AtlasRegion.Nothing : Paint(face, glyph, size);
    }

    private static int Steps(float length, int perPixel) => (int)(length * perPixel + 0.5f);

    private AtlasRegion Paint(FontFace face, ushort glyph, float size)
    {
        using var font = new SKFont(face.Typeface, size);
        using var letters = new SKTextBlobBuilder();
        letters.AddRun([glyph], font);
        using var letter = letters.Build();
        var bounds = new SKRect[1];
        font.GetGlyphWidths([glyph], null, bounds);
        var room = SKRectI.Ceiling(bounds[0]);
        return atlas.Bake(
            room.Width + 2,
            room.Height + 2,
            new Vector2(room.Left - 1, room.Top - 1),
            canvas =>
            {
                using var paint = new SKPaint();
                canvas.DrawText(letter, 0, 0, paint);
            }
        );
    }

    private AtlasRegion Draw(FontFace face, ushort glyph, float size, float reach, float drop)
    {
        using var font = new SKFont(face.Typeface, size) { Hinting = SKFontHinting.None, Subpixel = true };
        using var path = font.GetGlyphPath(glyph);
        if (path is null || path.IsEmpty)
            return AtlasRegion.Nothing;
        using var shape = Fatten(path, reach);
        var bounds = shape.TightBounds;
        var left = (int)MathF.Floor(bounds.Left - 1);
        var top = (int)MathF.Floor(bounds.Top - 1);
        var right = (int)MathF.Ceiling(bounds.Right + 1);
        // Only the bottom grows by the drop, because y points down here and the copies are shifted
        // that way.
        var bottom = (int)MathF.Ceiling(bounds.Bottom + drop + 1);
        return atlas.Bake(right - left, bottom - top, new Vector2(left, top), canvas => Draw(canvas, shape, drop));
    }

    private static SKPath Fatten(SKPath letter, float reach)
    {
        if (reach <= 0)
            return new SKPath(letter);

        using var pen = new SKPaint();
        pen.Style = SKPaintStyle.StrokeAndFill;
        // The stroke is centred on the edge, so only half of it lies outside: a reach of 2 needs a
        // width of 4.
        pen.StrokeWidth = reach * 2;
        pen.StrokeJoin = SKStrokeJoin.Round;
        return pen.GetFillPath(letter);
    }

    private static void Draw(SKCanvas canvas, SKPath shape, float drop)
    {
        const float Step = 1.5f;
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Color = SKColors.White;
        canvas.DrawPath(shape, paint);
        // Copies close enough to merge into one solid side: a drop of 4 draws them at 4, 2.5 and
        // 1. Starting from the full drop makes the lowest one exact.
        for (var fall = drop; fall > 0; fall -= Step)
        {
            canvas.Save();
            canvas.Translate(0, fall);
            canvas.DrawPath(shape, paint);
            canvas.Restore();
        }
    }

    private readonly record struct Key(FontFace Face, ushort Glyph, int Size, int Weight, int Outline, int Drop);
}

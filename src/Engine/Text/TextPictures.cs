/*
 * Turns shaped glyphs into quads at the place a pose gives. Draw first checks that the kept
 * pictures match the atlas generation and the pixel scale, and calls Find if not; then it draws
 * outlines, letters and icons. Letter pictures are kept by glyph index in two parallel arrays,
 * while icons are asked of the painter on each draw. An effect on the label may move or fade a
 * glyph just before its quad goes to the batch.
 */
namespace Engine;

/// <summary>Draws a shaped text and remembers which pictures its letters have.</summary>
internal sealed class TextPictures
{
    private AtlasRegion[] _letters = [];
    private AtlasRegion[] _outlines = [];
    private object? _generation;
    private float _scale;

    /// <summary>
    /// Draw compares only generation and scale, so this call must come first after the glyphs,
    /// outline or drop change; otherwise old pictures would appear at the new places.
    /// </summary>
    public void Forget() => _generation = null;

    public void Draw(CanvasPainter painter, ShapedText text, Label label, float fit, in CanvasPose pose)
    {
        var scale = painter.Scale * fit;
        if (_generation != painter.Atlas.Generation || _scale != scale)
            Find(painter, text, label.Style, scale);

        var at = pose;
        // The fit stands on the left so that it scales the text's own coordinates before the pose
        // moves them.
        at.Matrix = Matrix3x2.CreateScale(fit) * pose.Matrix;
        if (painter.IsUpright(pose.Matrix))
        {
            // The base line on a whole pixel keeps the letters' feet sharp.
            var line = text.BaseLine * scale;
            at.Matrix.M31 = MathF.Round(at.Matrix.M31);
            at.Matrix.M32 = MathF.Round(at.Matrix.M32 + line) - line;
        }

        // All outlines are drawn first, because they would cover the neighbouring letters.
        var glyphs = text.Glyphs;
        if (label.Style.Outline > 0)
            for (var i = 0; i < glyphs.Length; i++)
                if (glyphs[i].Icon is null)
                    DrawLetter(painter.Batch, _outlines[i], glyphs, i, label, scale, at, isOutline: true);
        for (var i = 0; i < glyphs.Length; i++)
            if (glyphs[i].Icon is null)
                DrawLetter(painter.Batch, _letters[i], glyphs, i, label, scale, at, isOutline: false);
            else
                DrawIcon(painter, glyphs, i, label, fit, at);
    }

    private void Find(CanvasPainter painter, ShapedText text, TextStyle style, float scale)
    {
        _generation = painter.Atlas.Generation;
        _scale = scale;
        var glyphs = text.Glyphs;
        // The arrays only grow. Entries of icons or beyond the glyph count may be left from an
        // earlier text, but Draw does not read them.
        if (_letters.Length < glyphs.Length)
        {
            _letters = new AtlasRegion[glyphs.Length + 4];
            _outlines = new AtlasRegion[glyphs.Length + 4];
        }

        for (var i = 0; i < glyphs.Length; i++)
        {
            ref readonly var glyph = ref glyphs[i];
            if (glyph.Face is null)
                continue;
            var size = glyph.Size * scale;
            var weight = glyph.Weight * size;
            _letters[i] = painter.Glyphs.Get(glyph.Face, glyph.Id, size, weight, 0, 0);
            if (style.Outline > 0)
                _outlines[i] = painter.Glyphs.Get(
                    glyph.Face,
                    glyph.Id,
                    size,
                    weight,
                    style.Outline * scale,
                    style.Drop * scale
                );
        }
    }

    private static void DrawLetter(
        QuadBatch batch,
        AtlasRegion picture,
        ReadOnlySpan<TextGlyph> glyphs,
        int index,
        Label label,
        float scale,
        CanvasPose pose,
        bool isOutline
    )
    {
        // Skipped before the effect is asked, yet the glyph still counts in the index and count
        // that effects get.
        if (picture.IsEmpty)
            return;
        ref readonly var glyph = ref glyphs[index];
        var corner = glyph.At + picture.Origin / scale;
        var size = new Vector2(picture.Width, picture.Height) / scale;
        Color? tint = glyph.Color;
        if (label.Effect is { } effect)
        {
            var letter = Ask(effect, index, glyphs.Length, ref pose);
            // Scaling keeps this rough middle of the letter in place: at size 40 it lies 12 right
            // of the glyph's point and 14 above the base line.
            var middle = glyph.At + new Vector2(glyph.Size * 0.3f, -glyph.Size * 0.35f);
            corner = middle + (corner - middle) * letter.Scale + new Vector2(letter.Offset.X, -letter.Offset.Y);
            size *= letter.Scale;
            tint = letter.Color ?? tint;
        }

        var style = label.Style;
        var isPainted = glyph.Face!.IsPainted;
        var above = pose.Pack(
            isPainted ? Color.White.WithAlpha(label.Color.A)
            : isOutline ? Multiply(style.Ink, label.Color, alphaOnly: true)
            : Multiply(tint ?? style.Color, label.Color, alphaOnly: false)
        );
        var below = above;
        // A colour from markup or the effect fills the letter evenly, so only untinted letters get
        // the second colour at their foot.
        if (!isPainted && !isOutline && tint is null && style.ColorBelow is { } foot)
            below = pose.Pack(Multiply(foot, label.Color, false));
        var at = new Area(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
        batch.Quad(null, pose.Matrix, at, picture.Uv, above, below);
    }

    private static void DrawIcon(
        CanvasPainter painter,
        ReadOnlySpan<TextGlyph> glyphs,
        int index,
        Label label,
        float fit,
        CanvasPose pose
    )
    {
        ref readonly var glyph = ref glyphs[index];
        var icon = glyph.Icon!;
        // Makes the icon as high as the glyph's size: 64 high, glyph size 32, fit 1 and painter
        // scale 2 give 1.
        var picture = painter.Bake(icon, glyph.Size / icon.Size.Y * fit * painter.Scale);
        var corner = glyph.At + picture.Origin / (fit * painter.Scale);
        if (label.Effect is { } effect)
        {
            var letter = Ask(effect, index, glyphs.Length, ref pose);
            corner += new Vector2(letter.Offset.X, -letter.Offset.Y);
        }

        var size = new Vector2(picture.Width, picture.Height) / (fit * painter.Scale);
        var color = pose.Pack(Color.White.WithAlpha(label.Color.A));
        var at = new Area(corner.X, corner.Y, corner.X + size.X, corner.Y + size.Y);
        painter.Batch.Quad(null, pose.Matrix, at, picture.Uv, color, color);
    }

    private static GlyphPose Ask(GlyphEffect effect, int index, int count, ref CanvasPose pose)
    {
        // Starting from 1, an effect changes only what it sets. An outlined letter asks twice per
        // draw, so the effect must answer alike both times to keep letter and outline together.
        var letter = new GlyphPose { Scale = 1, Alpha = 1 };
        effect(index, count, ref letter);
        pose.Alpha *= letter.Alpha;
        return letter;
    }

    /// <summary>The outline keeps its ink whatever colour the text gets.</summary>
    private static Color Multiply(in Color own, in Color by, bool alphaOnly) =>
        alphaOnly ? own.WithAlpha(own.A * by.A) : new Color(own.R * by.R, own.G * by.G, own.B * by.B, own.A * by.A);
}

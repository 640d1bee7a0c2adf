/*
 * Draws the sign from polygons laid out once around the origin, in a space 278 units high that
 * Draw moves to the wanted point and scales. The ink outline goes down first, the coloured facets
 * cover its inside, and LogoSheen adds its light over the whole. The two crystals meet on the line
 * x = 0, where their facets share corners.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>The studio's sign: two crystals that lean against each other.</summary>
internal static class LogoSign
{
    private static readonly Color Ink = Color.Hex(0x2A1030);

    // Each facet with its colour, for the larger left crystal and the smaller right one.
    private static readonly (SKPath Shape, Color Color)[] Facets =
    [
        (Film.Polygon(new(-124, -92), new(-88, -132), new(-62, -86), new(-84, -50)), Color.Hex(0xFFF0B8)),
        (Film.Polygon(new(-124, -92), new(-84, -50), new(0, 132), new(-34, 104)), Color.Hex(0xF28A1E)),
        (Film.Polygon(new(-84, -50), new(-62, -86), new(0, 34), new(0, 132)), Color.Hex(0xFFC23F)),
        (Film.Polygon(new(-88, -132), new(-50, -112), new(-62, -86)), Color.Hex(0xFFDA75)),
        (Film.Polygon(new(-50, -112), new(0, -6), new(0, 34), new(-62, -86)), Color.Hex(0xFFA32B)),
        (Film.Polygon(new(112, -112), new(84, -146), new(58, -104), new(78, -68)), Color.Hex(0xFFD7DF)),
        (Film.Polygon(new(112, -112), new(78, -68), new(0, 132), new(32, 100)), Color.Hex(0xA8246A)),
        (Film.Polygon(new(78, -68), new(58, -104), new(0, 34), new(0, 132)), Color.Hex(0xF0487E)),
        (Film.Polygon(new(84, -146), new(46, -124), new(58, -104)), Color.Hex(0xFF9DB4)),
        (Film.Polygon(new(46, -124), new(0, -6), new(0, 34), new(58, -104)), Color.Hex(0xCE2F74)),
    ];

    /// <summary>
    /// The outer corners of both crystals as one loop. It repeats corners from the facets, so a
    /// corner moved there has to be moved here too, or the ink border and the sheen leave the
    /// crystals' edge.
    /// </summary>
    private static readonly SKPath Outline = Film.Polygon(
        new(-124, -92),
        new(-88, -132),
        new(-50, -112),
        new(0, -6),
        new(46, -124),
        new(84, -146),
        new(112, -112),
        new(32, 100),
        new(0, 132),
        new(-34, 104)
    );

    public static void Draw(SKCanvas canvas, SKPoint at, float size, float sheen)
    {
        canvas.Save();
        canvas.Translate(at.X, at.Y);
        canvas.Scale(size * 1.14f);
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeWidth = 16,
            StrokeJoin = SKStrokeJoin.Round,
            Color = Ink.ToSkia(),
        };
        canvas.DrawPath(Outline, paint);
        // Half of the 16 wide ink stroke lies outside the outline and stays in sight as a border
        // of 8 units. The same paint now strokes the facets in their own colour, which closes the
        // hairlines between smoothed neighbours.
        paint.StrokeWidth = 0.8f;
        foreach (var (shape, color) in Facets)
        {
            paint.Color = color.ToSkia();
            canvas.DrawPath(shape, paint);
        }
        // Drawn before Restore, so these bounds count in the sign's own units: -150 to 150
        // encloses the outline, which goes from -124 to 112.
        LogoSheen.Draw(canvas, Outline, sheen, -150, 150);
        canvas.Restore();
    }
}

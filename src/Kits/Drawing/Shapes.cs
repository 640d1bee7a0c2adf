/*
 * Builds the paths that pictures are drawn from, out of measures or SVG path data. Each method
 * returns a path that the caller then holds; the builders and paints used on the way are disposed
 * here. Svg, Star and Polygon end in Rounded, which softens their corners, while Gear joins paths
 * from Circle and Box.
 */
using SkiaSharp;

namespace Kits;

/// <summary>Outlines to draw with, in a box of 100 by 100 with y down.</summary>
public static class Shapes
{
    public static SKPath Circle(float x, float y, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddCircle(x, y, radius);
        return path.Detach();
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    /// <summary>A box with round corners, from its upper left one.</summary>
    public static SKPath Box(float x, float y, float width, float height, float radius)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRect(x, y, x + width, y + height), radius, radius);
        return path.Detach();
    }

    public static SKPath Ring(float x, float y, float outside, float inside)
    {
        using var path = new SKPathBuilder();
        // Both circles run the same way round, so the usual winding rule would fill the hole as
        // well.
        path.FillType = SKPathFillType.EvenOdd;
        path.AddCircle(x, y, outside);
        path.AddCircle(x, y, inside);
        return path.Detach();
    }

    /// <summary>A star or a toothed disc. The first point looks up.</summary>
    public static SKPath Star(float x, float y, int points, float outside, float inside, float round = 0)
    {
        using var path = new SKPathBuilder();
        // Tips and notches take turns, so five points make ten corners, 36 degrees apart. Sine for
        // x and minus cosine for y start at the top and go clockwise.
        for (var i = 0; i < points * 2; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / points);
            var radius = i % 2 == 0 ? outside : inside;
            var corner = new SKPoint(x + sin * radius, y - cos * radius);
            if (i == 0)
                path.MoveTo(corner);
            else
                path.LineTo(corner);
        }

        path.Close();
        return Rounded(path.Detach(), round);
    }

    /// <summary>A regular polygon; the first corner looks up.</summary>
    public static SKPath Polygon(float x, float y, int corners, float radius, float round = 0)
    {
        using var path = new SKPathBuilder();
        for (var i = 0; i < corners; i++)
        {
            // Four corners give a square standing on its tip: the second lies at x + radius, level
            // with the middle.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / corners);
            var corner = new SKPoint(x + sin * radius, y - cos * radius);
            if (i == 0)
                path.MoveTo(corner);
            else
                path.LineTo(corner);
        }

        path.Close();
        return Rounded(path.Detach(), round);
    }

    /// <summary>Path data as in SVG files, with its corners rounded by a radius.</summary>
    public static SKPath Svg(string data, float round = 0) => Rounded(SKPath.ParseSvgPathData(data), round);

    /// <summary>
    /// Teeth reach 0.85 of depth beyond radius, so the whole is wider than radius says. With radius
    /// 40 and depth 8 a tooth goes from 46.8 down to 26 from the middle, deep enough to merge with
    /// the disc.
    /// </summary>
    public static SKPath Gear(float x, float y, int teeth, float radius, float depth)
    {
        var gear = Circle(x, y, radius);
        for (var i = 0; i < teeth; i++)
        {
            using var tooth = Box(x - depth, y - radius - depth * 0.85f, depth * 2, depth * 2.6f, depth / 2);
            // Turns the tooth in place, which is why each round starts with a new one at the top.
            tooth.Transform(SKMatrix.CreateRotationDegrees(i * 360f / teeth, x, y));
            gear = gear.Op(tooth, SKPathOp.Union);
        }

        return gear;
    }

    /// <summary>The body of a line of the given width.</summary>
    public static SKPath Stroke(string data, float width)
    {
        // Round caps add half the width beyond each end of the line.
        using var line = SKPath.ParseSvgPathData(data);
        using var paint = new SKPaint();
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = width;
        paint.StrokeCap = SKStrokeCap.Round;
        paint.StrokeJoin = SKStrokeJoin.Round;
        var body = paint.GetFillPath(line);
        // Melts overlapping parts of the outline into one; if that fails, the outline stays as it
        // was.
        return body.Simplify() ?? body;
    }

    private static SKPath Rounded(SKPath path, float radius)
    {
        // Without a radius the given path itself is the result, not a copy, so it mustn't be
        // disposed here.
        if (radius <= 0)
            return path;
        using var corners = SKPathEffect.CreateCorner(radius);
        using var paint = new SKPaint();
        paint.PathEffect = corners;
        return paint.GetFillPath(path);
    }
}

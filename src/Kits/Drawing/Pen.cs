using SkiaSharp;

namespace Kits;

/// <summary>
/// Draws pictures in the game's own hand, in a box of 100 by 100. One thick ink line goes round everything, thin seams
/// run between the parts, and light falls on each from the upper left. Colours are 0xRRGGBB.
/// </summary>
public sealed class Pen(SKCanvas canvas)
{
    private const float Outline = 4.6f;
    private const float Seam = 1.5f;
    private readonly List<Action> _silhouettes = [];
    private readonly List<Action> _bodies = [];
    private SKMatrix _size = SKMatrix.Identity;
    private SKMatrix _pose = SKMatrix.Identity;

    /// <summary>Makes everything that follows smaller, so that it stays inside the box when it is turned.</summary>
    public Pen Fit(float scale, float x = 0, float y = 0)
    {
        _pose = _size = SKMatrix.CreateTranslation(x, y).PreConcat(SKMatrix.CreateScale(scale, scale, 50, 50));
        return this;
    }

    /// <summary>Turns everything that follows clockwise about the middle.</summary>
    public Pen Turn(float degrees)
    {
        _pose = _size.PreConcat(SKMatrix.CreateRotationDegrees(degrees, 50, 50));
        return this;
    }

    /// <summary>Moves everything that follows, then scales it about the middle. This resets a turn.</summary>
    public Pen Move(float x, float y, float scale = 1)
    {
        _pose = _size.PreConcat(SKMatrix.CreateTranslation(x, y)).PreConcat(SKMatrix.CreateScale(scale, scale, 50, 50));
        return this;
    }

    /// <summary>Draws a body of its own.</summary>
    /// <param name="shape">The outline in the box of 100 by 100.</param>
    /// <param name="color">0xRRGGBB.</param>
    /// <param name="shade">The strength of the dark side.</param>
    /// <param name="gloss">The strength of the lit side.</param>
    /// <param name="foot">The colour of the lower end; 0 for a darker shade of the body's colour.</param>
    public Pen Solid(SKPath shape, uint color, float shade = 1, float gloss = 1, uint foot = 0)
    {
        var placed = Place(shape);
        _silhouettes.Add(() => Ink(placed, Outline, Palette.Ink));
        return Body(placed, color, shade, gloss, foot, hasSeam: true);
    }

    public Pen Solid(string svg, uint color, float shade = 1, float gloss = 1, uint foot = 0) =>
        Solid(Shapes.Svg(svg), color, shade, gloss, foot);

    /// <summary>Draws a part that lies on a body, with a seam round it.</summary>
    public Pen Part(SKPath shape, uint color, float shade = 1, float gloss = 1, uint foot = 0) =>
        Body(Place(shape), color, shade, gloss, foot, hasSeam: true);

    public Pen Part(string svg, uint color, float shade = 1, float gloss = 1, uint foot = 0) =>
        Part(Shapes.Svg(svg), color, shade, gloss, foot);

    /// <summary>Draws a part that lies on a body, without a seam.</summary>
    public Pen Inlay(SKPath shape, uint color, float shade = 1, float gloss = 1, uint foot = 0) =>
        Body(Place(shape), color, shade, gloss, foot, hasSeam: false);

    public Pen Inlay(string svg, uint color, float shade = 1, float gloss = 1, uint foot = 0) =>
        Inlay(Shapes.Svg(svg), color, shade, gloss, foot);

    /// <summary>Draws a mark without light and shade, such as a glint, a facet or a hole.</summary>
    public Pen Flat(SKPath shape, uint color, float opacity = 1)
    {
        var placed = Place(shape);
        _bodies.Add(() =>
        {
            using var paint = Paint(Color.Hex(color).WithAlpha(opacity));
            canvas.DrawPath(placed, paint);
        });
        return this;
    }

    public Pen Flat(string svg, uint color, float opacity = 1) => Flat(Shapes.Svg(svg), color, opacity);

    public Pen Line(string svg, uint color, float width, float opacity = 1)
    {
        var placed = Place(Shapes.Svg(svg));
        _bodies.Add(() =>
        {
            using var paint = Paint(Color.Hex(color).WithAlpha(opacity));
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = width;
            canvas.DrawPath(placed, paint);
        });
        return this;
    }

    /// <summary>Draws light that fades out over a radius.</summary>
    public Pen Glow(float x, float y, float radius, uint color, float opacity = 1)
    {
        _bodies.Add(() =>
        {
            var light = Color.Hex(color).WithAlpha(opacity);
            using var fading = SKShader.CreateRadialGradient(
                new SKPoint(x, y),
                radius,
                [light.ToSkia(), light.WithAlpha(0).ToSkia()],
                SKShaderTileMode.Clamp
            );
            using var paint = Paint(Color.White);
            paint.Shader = fading;
            canvas.DrawCircle(x, y, radius, paint);
        });
        return this;
    }

    /// <summary>
    /// Puts everything on the canvas. All ink comes first, so that neighbouring bodies share one outline.
    /// </summary>
    public void Finish()
    {
        foreach (var draw in _silhouettes)
            draw();
        foreach (var draw in _bodies)
            draw();
    }

    private static SKPaint Paint(Color color) =>
        new()
        {
            IsAntialias = true,
            Color = color.ToSkia(),
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = SKStrokeCap.Round,
        };

    private SKPath Place(SKPath shape)
    {
        var placed = new SKPath(shape);
        placed.Transform(_pose);
        return placed;
    }

    private void Ink(SKPath shape, float reach, Color color)
    {
        using var paint = Paint(color);
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = reach * 2;
        canvas.DrawPath(shape, paint);
    }

    private Pen Body(SKPath shape, uint rgb, float shade, float gloss, uint foot, bool hasSeam)
    {
        var color = Color.Hex(rgb);
        var below = foot == 0 ? color.Darker(0.3f * shade) : Color.Hex(foot);
        _bodies.Add(() =>
        {
            if (hasSeam)
                Ink(shape, Seam, Color.Lerp(color, Palette.Ink, 0.82f));
            FillBody(shape, color.Lighter(0.3f * gloss), color, below);
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            var depth = Math.Clamp(Math.Min(shape.Bounds.Width, shape.Bounds.Height) * 0.11f, 1.2f, 6);
            Crescent(shape, -depth, -depth * 1.15f, color.Darker(0.75f).WithAlpha(0.43f * shade));
            Crescent(shape, depth * 0.62f, depth * 0.8f, Color.White.WithAlpha(0.59f * gloss));
            canvas.Restore();
        });
        return this;
    }

    private void FillBody(SKPath shape, Color above, Color middle, Color below)
    {
        var bounds = shape.Bounds;
        using var shading = SKShader.CreateLinearGradient(
            new SKPoint(bounds.MidX, bounds.Top),
            new SKPoint(bounds.MidX, bounds.Bottom),
            [above.ToSkia(), middle.ToSkia(), below.ToSkia()],
            [0, 0.45f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = Paint(Color.White);
        paint.Shader = shading;
        canvas.DrawPath(shape, paint);
    }

    /// <summary>
    /// Draws the edge that shows when the shape is moved: the side turned to the light or away from it.
    /// </summary>
    private void Crescent(SKPath shape, float x, float y, Color color)
    {
        if (color.A <= 0)
            return;
        using var moved = new SKPath(shape);
        moved.Transform(SKMatrix.CreateTranslation(x, y));
        using var edge = shape.Op(moved, SKPathOp.Difference);
        if (edge is null)
            return;
        using var paint = Paint(color);
        canvas.DrawPath(edge, paint);
    }
}

/*
 * Paints round-cornered layers onto a canvas for a panel of a given width and height. Each public
 * method paints at once and returns the pen, so the order of the chained calls is the order of the
 * layers, and later ones cover earlier ones. Insets give a layer's distance from the panel's
 * edges, and Draw turns them into a box.
 */
using SkiaSharp;

namespace Kits;

/// <summary>Draws panels and buttons as layers of round-cornered boxes, one inside the other.</summary>
internal sealed class PanelPen(SKCanvas canvas, float width, float height)
{
    private static readonly Color ShadowInk = Color.Hex(0x0A0618);

    /// <summary>A blurred shadow, a little wider than the panel and below it.</summary>
    public PanelPen Shadow(float radius, float fall, float blur, float opacity, Insets insets = default)
    {
        using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur);
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Color = ShadowInk.WithAlpha(opacity).ToSkia();
        paint.MaskFilter = softness;
        // Save and Restore keep the shift to this layer; without them, the layers that follow
        // would sit lower too.
        canvas.Save();
        canvas.Translate(0, fall);
        Draw(insets, radius, paint);
        canvas.Restore();
        return this;
    }

    /// <summary>A layer in one colour; negative distances reach beyond the panel.</summary>
    public PanelPen Fill(Insets insets, float radius, Color color)
    {
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Color = color.ToSkia();
        Draw(insets, radius, paint);
        return this;
    }

    /// <summary>A layer with colours from above (0) to below (1).</summary>
    public PanelPen Fill(Insets insets, float radius, params ReadOnlySpan<(float At, Color Color)> colors)
    {
        using var shading = Shading(insets, colors);
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Shader = shading;
        Draw(insets, radius, paint);
        return this;
    }

    /// <summary>A line along the edge of a layer.</summary>
    public PanelPen Rim(
        Insets insets,
        float radius,
        float thickness,
        params ReadOnlySpan<(float At, Color Color)> colors
    )
    {
        using var shading = Shading(insets, colors);
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Shader = shading;
        // A stroke lies half on each side of the box's edge: an inset of 1 with a thickness of 2
        // covers the strip from 0 to 2 units inside.
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = thickness;
        Draw(insets, radius, paint);
        return this;
    }

    /// <summary>
    /// The gradient spans the layer's own box, not the panel. Clamp extends the end colours, so
    /// stops may start at 0.75. The caller disposes of the shader.
    /// </summary>
    private SKShader Shading(Insets insets, ReadOnlySpan<(float At, Color Color)> colors)
    {
        var shades = new SKColor[colors.Length];
        var places = new float[colors.Length];
        for (var i = 0; i < colors.Length; i++)
            (places[i], shades[i]) = (colors[i].At, colors[i].Color.ToSkia());
        return SKShader.CreateLinearGradient(
            new SKPoint(0, insets.Top),
            new SKPoint(0, height - insets.Bottom),
            shades,
            places,
            SKShaderTileMode.Clamp
        );
    }

    private void Draw(Insets insets, float radius, SKPaint paint)
    {
        // The radius isn't fitted to the insets. Callers lower it as the inset grows, such as 22
        // at 0 and 17 at 5, to keep the corners concentric.
        var box = new SKRect(insets.Left, insets.Top, width - insets.Right, height - insets.Bottom);
        canvas.DrawRoundRect(box, radius, radius, paint);
    }
}

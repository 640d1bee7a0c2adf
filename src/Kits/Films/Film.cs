using SkiaSharp;

namespace Kits;

/// <summary>Tools for films that are drawn by code: stretches of time, glows and rays.</summary>
public static class Film
{
    /// <summary>How much of a stretch of the film has passed, from 0 to 1.</summary>
    public static float Part(float time, float from, float to, Ease ease = Ease.OutQuad) =>
        Easing.Apply(Math.Clamp((time - from) / (to - from), 0, 1), ease);

    /// <summary>A light without an edge.</summary>
    public static void Glow(SKCanvas canvas, SKPoint center, float radius, Color color, float strength = 1)
    {
        if (strength <= 0 || radius <= 0)
            return;

        using var shader = SKShader.CreateRadialGradient(
            center,
            radius,
            [Shade(1), Shade(0.42f), Shade(0.12f), Shade(0)],
            [0, 0.28f, 0.62f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader, BlendMode = SKBlendMode.Plus };
        canvas.DrawRect(SKRect.Create(center.X - radius, center.Y - radius, 2 * radius, 2 * radius), paint);

        SKColor Shade(float share) => color.WithAlpha(color.A * strength * share).ToSkia();
    }

    /// <summary>Beams of different width that turn round a place.</summary>
    public static void Rays(SKCanvas canvas, SKPoint center, float radius, int count, float turn, Color color)
    {
        using var shader = SKShader.CreateRadialGradient(
            center,
            radius,
            [color.ToSkia(), color.WithAlpha(0).ToSkia()],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint
        {
            Shader = shader,
            BlendMode = SKBlendMode.Plus,
            IsAntialias = true,
        };
        using var builder = new SKPathBuilder();
        for (var i = 0; i < count; i++)
        {
            var angle = turn + (i + 0.3f * MathF.Sin(i * 5.1f)) * MathF.Tau / count;
            var half = (0.35f + 0.3f * MathF.Sin(i * 2.7f + 1)) * MathF.PI / count;
            builder.MoveTo(center);
            builder.LineTo(At(center, angle - half, radius));
            builder.LineTo(At(center, angle + half, radius));
            builder.Close();
        }
        using var beams = builder.Detach();
        canvas.DrawPath(beams, paint);
    }

    /// <param name="angle">The direction in radians, clockwise from the right.</param>
    public static SKPoint At(SKPoint center, float angle, float distance) =>
        new(center.X + MathF.Cos(angle) * distance, center.Y + MathF.Sin(angle) * distance);

    public static SKPath Polygon(params ReadOnlySpan<SKPoint> corners)
    {
        using var path = new SKPathBuilder();
        path.AddPoly(corners);
        return path.Detach();
    }
}

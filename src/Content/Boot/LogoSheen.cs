using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>A slanting light that runs over a shape once.</summary>
internal static class LogoSheen
{
    /// <param name="progress">From 0 to 1. Outside of that range no light is seen.</param>
    public static void Draw(SKCanvas canvas, SKPath shape, float progress, float left, float right)
    {
        if (progress is <= 0 or >= 1)
            return;

        const float Width = 70;
        var x = left - Width + (right - left + 2 * Width) * progress;
        using var shader = SKShader.CreateLinearGradient(
            new SKPoint(x - Width, 0),
            new SKPoint(x + Width, Width * 0.7f),
            [SKColors.Transparent, SKColors.White.WithAlpha(215), SKColors.Transparent],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint
        {
            Shader = shader,
            IsAntialias = true,
            BlendMode = SKBlendMode.Plus,
        };
        canvas.DrawPath(shape, paint);
    }
}

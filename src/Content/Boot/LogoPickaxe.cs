using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>One swing of a pickaxe, from the upper right.</summary>
internal static class LogoPickaxe
{
    private const float Reach = 300;

    private static readonly SKPoint Hand = new(276, 16);

    public static void Draw(SKCanvas canvas, SKPoint stone, float seconds, float hit)
    {
        var gone = Film.Part(seconds, hit + 0.1f, hit + 0.4f, Ease.InQuad);
        var come = Film.Part(seconds, hit - 0.42f, hit - 0.2f);
        if (come <= 0 || gone >= 1)
            return;

        for (var ghost = 5; ghost >= 0; ghost--)
        {
            var alpha = come * (1 - gone) * (ghost == 0 ? 1 : 0.13f);
            DrawAt(canvas, stone, AngleAt(seconds - ghost * 0.009f, hit), alpha, 80 * gone);
            if (seconds >= hit)
                ghost = Math.Min(ghost, 1);
        }
    }

    /// <summary>Winds up, comes down ever faster and springs back a little.</summary>
    private static float AngleAt(float seconds, float hit)
    {
        if (seconds >= hit)
            return 16 * Film.Part(seconds, hit, hit + 0.35f);
        var windUp = 62 + 22 * Film.Part(seconds, hit - 0.42f, hit - 0.17f);
        return windUp * (1 - Film.Part(seconds, hit - 0.17f, hit, Ease.InCubic));
    }

    private static void DrawAt(SKCanvas canvas, SKPoint stone, float angle, float alpha, float away)
    {
        canvas.Save();
        canvas.Translate(stone.X + Hand.X + away, stone.Y + Hand.Y + away * 0.3f);
        canvas.RotateDegrees(angle - 52);
        using var paint = new SKPaint { IsAntialias = true };
        DrawHandle(canvas, paint, alpha);
        DrawHead(canvas, paint, alpha);
        canvas.Restore();
    }

    private static void DrawHandle(SKCanvas canvas, SKPaint paint, float alpha)
    {
        paint.Color = Color.Hex(0x17122B).WithAlpha(alpha).ToSkia();
        canvas.DrawRoundRect(SKRect.Create(-15, -Reach - 6, 30, Reach + 66), 13, 13, paint);
        paint.Color = Color.Hex(0xA9784C).WithAlpha(alpha).ToSkia();
        canvas.DrawRoundRect(SKRect.Create(-10, -Reach, 20, Reach + 55), 9, 9, paint);
        paint.Color = Color.Hex(0xCDA06C).WithAlpha(alpha).ToSkia();
        canvas.DrawRoundRect(SKRect.Create(-10, -Reach, 7, Reach + 55), 4, 4, paint);
    }

    private static void DrawHead(SKCanvas canvas, SKPaint paint, float alpha)
    {
        using var whole = new SKPath();
        whole.MoveTo(-196, -Reach + 78);
        whole.QuadTo(-104, -Reach - 42, 0, -Reach - 44);
        whole.QuadTo(104, -Reach - 42, 172, -Reach + 52);
        whole.QuadTo(84, -Reach + 12, 0, -Reach + 16);
        whole.QuadTo(-96, -Reach + 12, -196, -Reach + 78);
        whole.Close();
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 12;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = Color.Hex(0x17122B).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(whole, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Color.Hex(0x79829A).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(whole, paint);

        using var upper = new SKPath();
        upper.MoveTo(-196, -Reach + 78);
        upper.QuadTo(-104, -Reach - 42, 0, -Reach - 44);
        upper.QuadTo(104, -Reach - 42, 172, -Reach + 52);
        upper.QuadTo(92, -Reach - 14, 0, -Reach - 16);
        upper.QuadTo(-102, -Reach - 12, -196, -Reach + 78);
        upper.Close();
        paint.Color = Color.Hex(0xD5DCE8).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(upper, paint);
    }
}

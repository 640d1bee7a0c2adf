/*
 * Draws a pickaxe that appears, winds up, strikes at the moment hit, springs back and fades while
 * it drifts off. Draw is given the time and keeps nothing between calls; it asks AngleAt for the
 * angle and lets DrawAt paint the handle and head there, several times over for a trail.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>One swing of a pickaxe, from the upper right.</summary>
internal static class LogoPickaxe
{
    private const float Reach = 300;

    private static readonly SKPath Head = SKPath.ParseSvgPathData(
        "M-196 -222 Q-104 -342 0 -344 Q104 -342 172 -248 Q84 -288 0 -284 Q-96 -288 -196 -222 Z"
    );
    private static readonly SKPath Shine = SKPath.ParseSvgPathData(
        "M-196 -222 Q-104 -342 0 -344 Q104 -342 172 -248 Q92 -314 0 -316 Q-102 -312 -196 -222 Z"
    );

    private static readonly SKPoint Hand = new(276, 16);

    public static void Draw(SKCanvas canvas, SKPoint stone, float seconds, float hit)
    {
        var gone = Film.Part(seconds, hit + 0.1f, hit + 0.4f, Ease.InQuad);
        var come = Film.Part(seconds, hit - 0.42f, hit - 0.2f);
        // Nothing is visible until 0.42 seconds before the hit, nor from 0.4 seconds after it.
        if (come <= 0 || gone >= 1)
            return;

        // Counts down so that the pickaxe itself, ghost 0, lies on top of its faint earlier
        // positions, which are 9 milliseconds apart.
        for (var ghost = 5; ghost >= 0; ghost--)
        {
            var alpha = come * (1 - gone) * (ghost == 0 ? 1 : 0.13f);
            DrawAt(canvas, stone, AngleAt(seconds - ghost * 0.009f, hit), alpha, 80 * gone);
            // From the hit on the trail is cut short: after ghost 5 this sets 1, the loop's step
            // makes it 0, and only the pickaxe itself follows.
            if (seconds >= hit)
                ghost = Math.Min(ghost, 1);
        }
    }

    /// <summary>Winds up, comes down ever faster and springs back a little.</summary>
    private static float AngleAt(float seconds, float hit)
    {
        if (seconds >= hit)
            return 16 * Film.Part(seconds, hit, hit + 0.35f);
        // The angle grows from 62 to 84 degrees, then falls to 0 exactly at the hit, where the
        // spring back also starts from 0, so there is no jump.
        var windUp = 62 + 22 * Film.Part(seconds, hit - 0.42f, hit - 0.17f);
        return windUp * (1 - Film.Part(seconds, hit - 0.17f, hit, Ease.InCubic));
    }

    private static void DrawAt(SKCanvas canvas, SKPoint stone, float angle, float alpha, float away)
    {
        canvas.Save();
        canvas.Translate(stone.X + Hand.X + away, stone.Y + Hand.Y + away * 0.3f);
        // The origin is the hand, and a positive angle lifts the head up to the right. At angle 0
        // the turn of -52 brings the left tip, (-196, -222), to about 20 left of the stone and 34
        // below it.
        canvas.RotateDegrees(angle - 52);
        using var paint = new SKPaint { IsAntialias = true };
        // The handle comes first: it needs the new paint's plain fill, and the head has to cover
        // its upper end.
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
        // The wide stroke leaves a dark rim of 6 units; the style must return to Fill before the
        // lighter shapes, or they would cover it.
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 12;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = Color.Hex(0x17122B).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(Head, paint);
        paint.Style = SKPaintStyle.Fill;
        paint.Color = Color.Hex(0x79829A).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(Head, paint);
        paint.Color = Color.Hex(0xD5DCE8).WithAlpha(alpha).ToSkia();
        canvas.DrawPath(Shine, paint);
    }
}

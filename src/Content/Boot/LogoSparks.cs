/*
 * Draws a burst of 54 glowing strokes that fly from one point. The constructor fixes the velocity,
 * life and width of each spark, and Draw works out the rest from the time since the blow, so
 * frames can be drawn in any order.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>What flies from the blow: bright, quick, and soon gone.</summary>
internal sealed class LogoSparks
{
    private const int Count = 54;
    private const float Seconds = 0.9f;

    private static readonly Color White = Color.Hex(0xFFF6D8);
    private static readonly Color Ember = Color.Hex(0xFF8A2E);

    private readonly (SKPoint Way, float Life, float Width)[] _sparks = new (SKPoint, float, float)[Count];

    public LogoSparks()
    {
        // The fixed seed gives the same burst each time. One more draw from it would change all
        // sparks after it.
        var random = new Random(5);
        for (var i = 0; i < Count; i++)
        {
            var way = Film.At(default, random.NextSingle() * MathF.Tau, 260 + 900 * random.NextSingle());
            _sparks[i] = (way, 0.35f + 0.65f * random.NextSingle(), 2 + 3 * random.NextSingle());
        }
    }

    public void Draw(SKCanvas canvas, SKPoint at, float since)
    {
        if (since is < 0 or > Seconds)
            return;

        using var paint = new SKPaint
        {
            IsAntialias = true,
            StrokeCap = SKStrokeCap.Round,
            BlendMode = SKBlendMode.Plus,
        };
        foreach (var (way, life, width) in _sparks)
        {
            // Life is a share of Seconds, so sparks last between 0.315 and 0.9 seconds.
            var age = since / (Seconds * life);
            if (age >= 1)
                continue;

            paint.Color = Color.Lerp(White, Ember, age).WithAlpha(1 - age * age).ToSkia();
            paint.StrokeWidth = width * (1 - 0.6f * age);
            // The tail is the spark's own place 0.035 seconds earlier, so fast sparks look longer.
            // Without the Max, it would start before the blow, on the wrong side.
            canvas.DrawLine(Place(at, way, since), Place(at, way, MathF.Max(0, since - 0.035f)), paint);
        }
    }

    /// <summary>The air slows them, then they fall.</summary>
    private static SKPoint Place(SKPoint at, SKPoint way, float since)
    {
        // Reach nears 1/3 and never passes it: a spark sent sideways at 900 gets 178 units far in
        // 0.3 seconds, and never beyond 300.
        var reach = (1 - MathF.Exp(-3 * since)) / 3;
        return new SKPoint(at.X + way.X * reach, at.Y + way.Y * reach + 420 * since * since);
    }
}

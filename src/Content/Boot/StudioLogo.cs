/*
 * Draws the logo film on a field of 1280 by 720, working out each picture from the time alone.
 * Draw paints from back to front: cave, rays and glow, sign, stone, pickaxe, sparks, flash, and
 * last the name. The parts share Hit as the moment at which the stone breaks, and each takes its
 * own progress from it.
 */
using SkiaSharp;

namespace Torvik.Content.Boot;

/// <summary>A pickaxe opens a stone, and out of it comes the sign of the studio.</summary>
public sealed class StudioLogo : VideoClip
{
    /// <summary>
    /// LogoSounds has this moment as a plain 0.52. Change both together, or the blow is heard at
    /// the wrong time.
    /// </summary>
    private const float Hit = 0.52f;
    private const float NameAt = 0.86f;

    private static readonly SKPoint Stone = new(640, 322);

    private static readonly Color Night = Color.Hex(0x2B2352);
    private static readonly Color Deep = Color.Hex(0x0B0820);
    private static readonly Color Warmth = Color.Hex(0xFFB347);
    private static readonly Color Ember = Color.Hex(0xFF7A2E);

    private readonly LogoStone _stone = new();
    private readonly LogoSparks _sparks = new();

    /// <summary>
    /// Leaves room for the last light: over the name it ends at 1.62 + 0.12 + 0.6 = 2.34.
    /// </summary>
    public override float Seconds => 2.4f;

    public override AudioClipReference Sound => LogoSounds.Studio;

    public override void Draw(SKCanvas canvas, float seconds)
    {
        var opened = Film.Part(seconds, Hit, Hit + 0.7f, Ease.OutCubic);
        DrawCave(canvas, seconds, opened);

        // What is drawn up to Restore shakes with the blow. The cave before it and the name after
        // it stand still.
        canvas.Save();
        Shake(canvas, seconds);
        // Sign, rays and glow rise by 42 units to make room for the name, while the stone and what
        // flies from it keep to the fixed point.
        var center = new SKPoint(
            Stone.X,
            Stone.Y - 42 * Film.Part(seconds, NameAt - 0.1f, NameAt + 0.5f, Ease.InOutCubic)
        );
        Film.Rays(canvas, center, 640, 15, seconds * 0.22f, Warmth.WithAlpha(0.17f * opened));
        Film.Glow(canvas, center, 150 + 270 * opened, Ember, 0.75f * opened);
        // Behind the stone, so that the flying shards pass in front of the growing sign.
        if (seconds >= Hit)
            LogoSign.Draw(canvas, center, Film.Part(seconds, Hit, Hit + 0.55f, Ease.OutBack), Sheen(seconds, 0));
        _stone.Draw(canvas, Stone, seconds, Hit);
        LogoPickaxe.Draw(canvas, Stone, seconds, Hit);
        _sparks.Draw(canvas, Stone, seconds - Hit);
        DrawFlash(canvas, seconds);
        canvas.Restore();

        LogoName.Draw(canvas, new SKPoint(640, 572), seconds - NameAt, Sheen(seconds, 0.12f));
    }

    /// <summary>
    /// The place of the light that runs over sign and name, from 0 to 1. Outside of that range there is none.
    /// </summary>
    private static float Sheen(float seconds, float later) => (seconds - 1.62f - later) / 0.6f;

    private static void DrawCave(SKCanvas canvas, float seconds, float opened)
    {
        canvas.Clear(Deep.ToSkia());
        var light = 0.55f + 0.45f * Film.Part(seconds, 0, 0.3f);
        // The gradient ends in the colour of the cleared canvas. Its radius of 760 just passes the
        // farthest corner, about 749 away.
        using var shader = SKShader.CreateRadialGradient(
            new SKPoint(640, 330),
            760,
            [
                Color.Lerp(Deep, Color.Lerp(Night, Color.Hex(0x5B2F5E), opened * 0.6f), light).ToSkia(),
                Color.Lerp(Deep, Color.Hex(0x1A1438), light).ToSkia(),
                Deep.ToSkia(),
            ],
            [0, 0.5f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(0, 0, 1280, 720, paint);
    }

    private static void Shake(SKCanvas canvas, float seconds)
    {
        var since = seconds - Hit;
        if (since is < 0 or > 0.45f)
            return;

        // Falls with the square: 15 units at the blow, 3.75 at half time, 0 at the end, so the
        // picture comes to rest without a jump.
        var strength = 15 * MathF.Pow(1 - since / 0.45f, 2);
        canvas.Translate(MathF.Sin(since * 95) * strength, MathF.Cos(since * 78) * strength * 0.8f);
    }

    private static void DrawFlash(SKCanvas canvas, float seconds)
    {
        var since = seconds - Hit;
        // In 0.22 seconds the flash grows from 190 to 608 while it fades out.
        if (since is >= 0 and < 0.22f)
            Film.Glow(canvas, Stone, 190 + 1900 * since, Color.Hex(0xFFF3D0), 1 - since / 0.22f);
    }
}

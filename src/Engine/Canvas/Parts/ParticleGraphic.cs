/*
 * Turns the live particles of a ParticleSystem into canvas quads, one for each particle that has
 * size and opacity. OnCreate fetches the system and sets its flags; Draw depends on that reference
 * and only reads the particles. Looks that are no Picture fall back to a shared round spot,
 * painted by PaintSpot.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// Shows the particles of the system beside it on the canvas instead of in the world, as for a shower of confetti.
/// Sizes, speeds and gravity then count in canvas units.
/// </summary>
public sealed class ParticleGraphic : Graphic
{
    private static readonly Sprite Spot = new()
    {
        Name = "spot",
        Size = new(32),
        Soft = true,
        Paint = PaintSpot,
    };

    private ParticleSystem _system = null!;

    public ParticleGraphic() => TakesPointer = false;

    protected override void OnCreate()
    {
        base.OnCreate();
        _system = Need<ParticleSystem>();
        _system.IsOnCanvas = true;
        _system.InWorld = false;
        // Screens go on even while the world is paused.
        _system.Unscaled = true;
    }

    protected internal override void Draw(CanvasPainter painter, in CanvasPose pose)
    {
        var sprite = _system.Look is Picture picture ? picture.Sprite : Spot;
        // A quad either adds or covers, so a share between is decided at half; exactly 0.5 covers.
        var isAdditive = _system.Look.Added > .5f;
        var size = Rect.LaidOut;
        // The pivot counted from the upper left corner with y down: at height 100, a pivot of y 1
        // gives 0, and 0.25 gives 75.
        var origin = new Vector2(Rect.Pivot.X * size.X, (1 - Rect.Pivot.Y) * size.Y);
        foreach (ref readonly var particle in _system.Live)
        {
            var half = _system.SizeOf(particle);
            var color = _system.ColorOf(particle) * Color;
            if (half <= 0 || color.A <= 0)
                continue;

            var place = pose.Shifted(origin.X + particle.Position.X, origin.Y - particle.Position.Y);
            // Multiplied from the left, so the particle turns about its own middle, not about the
            // pivot.
            place.Matrix = Matrix3x2.CreateRotation(particle.Angle * MathF.PI / 180) * place.Matrix;
            // Half the width sets the height, keeping the sprite's shape: 10 with a 32 by 64
            // sprite gives 20.
            var high = half * sprite.Size.Y / sprite.Size.X;
            var uv = painter.Bake(sprite, painter.Scale).Uv;
            var packed = place.Pack(color, isAdditive);
            painter.Batch.Quad(null, place.Matrix, new Area(-half, -high, half, high), uv, packed, packed);
        }
    }

    private static void PaintSpot(SKCanvas canvas)
    {
        // Solid up to 0.55 of the radius, 8.8 of 16, then fading to nothing at the rim.
        using var fade = SKShader.CreateRadialGradient(
            new SKPoint(16, 16),
            16,
            [SKColors.White, SKColors.White, SKColors.White.WithAlpha(0)],
            [0, .55f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = fade, IsAntialias = true };
        canvas.DrawCircle(16, 16, 16, paint);
    }
}

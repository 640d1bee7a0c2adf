/*
 * Paints the parts of the wheel as separate sprites, each with a Paint callback that draws in that
 * sprite's own units. Rim and Face belong together: both derive from Size, and the face fits into
 * the dark hole that the rim leaves. PaintFace draws the wedges for the looks it is given and then
 * calls PaintPeg for the borders. Disc and Plain are the shared helpers for shaded circles and
 * paints.
 */
using SkiaSharp;

namespace Torvik.Content.Luck;

/// <summary>The Refund Wheel, painted: the disc, and the frame in which it turns.</summary>
internal static class WheelArt
{
    private const float Size = 500;
    private const float Middle = Size / 2;

    /// <summary>
    /// Circles are painted from the largest to the smallest, and each leaves only a band of the one
    /// before: radii 250, 244, 236 and 212 give bands of 6, 8 and 24. The face has a radius of 210,
    /// so 2 units of ink stay visible around it. The shadow reaches 8 units below the sprite, which
    /// Bleed has to cover.
    /// </summary>
    public static Sprite Rim { get; } =
        new()
        {
            Name = "wheel rim",
            Size = new Vector2(Size),
            Bleed = 12,
            Paint = canvas =>
            {
                using var shadow = Plain(Color.Black.WithAlpha(0.35f));
                canvas.DrawCircle(Middle, Middle + 8, Middle, shadow);
                Disc(canvas, Middle, Palette.Ink, Palette.Ink);
                // The two golds run in opposite directions, light to dark and then dark to light,
                // which makes the ring look bevelled.
                Disc(canvas, Middle - 6, Color.Hex(0xFFE68A), Color.Hex(0xC8701A));
                Disc(canvas, Middle - 14, Color.Hex(0xE89A2C), Color.Hex(0xFFC94A));
                Disc(canvas, Middle - 38, Palette.Ink, Palette.Ink);
            },
        };

    public static Sprite Lamp { get; } =
        new()
        {
            Name = "wheel lamp",
            Size = new Vector2(20),
            Bleed = 4,
            Paint = canvas =>
            {
                using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3);
                using var glow = Plain(Color.Hex(0xFFE36A));
                glow.MaskFilter = softness;
                canvas.DrawCircle(10, 10, 8, glow);
                using var bulb = Plain(Color.Hex(0xFFFDF0));
                canvas.DrawCircle(10, 10, 6, bulb);
            },
        };

    public static Sprite Pointer { get; } =
        new()
        {
            Name = "wheel pointer",
            Size = new Vector2(70, 84),
            Bleed = 6,
            Paint = canvas =>
            {
                // The path is drawn in larger units: its tip at (43, 100) lands at (34.4, 80),
                // inside the 70 by 84 sprite.
                canvas.Scale(0.8f);
                new Pen(canvas)
                    .Solid("M6 30 Q6 2 43 2 Q80 2 80 30 Q78 46 43 100 Q8 46 6 30 Z", 0xF04A3E)
                    .Part(Shapes.Circle(43, 30, 15), 0xFFF3DC, shade: 0.6f)
                    .Finish();
            },
        };

    public static Sprite Hub { get; } =
        new()
        {
            Name = "wheel hub",
            Size = new Vector2(110),
            Bleed = 8,
            Paint = canvas =>
            {
                // Stretches a drawing of 100 units to the sprite's 110, so the centre at 50 lands
                // on 55.
                canvas.Scale(1.1f);
                new Pen(canvas)
                    .Solid(Shapes.Circle(50, 50, 44), 0xFFB526)
                    .Part(Shapes.Circle(50, 50, 33), 0xFFD65A, shade: 0.8f)
                    .Finish();
            },
        };

    /// <summary>The lever of a cash register.</summary>
    public static Sprite Lever { get; } =
        new()
        {
            Name = "wheel lever",
            Size = new Vector2(70, 190),
            Bleed = 6,
            Paint = canvas =>
                new Pen(canvas)
                    .Solid(Shapes.Box(27, 44, 16, 140, 7), 0xB9C6E0)
                    .Solid(Shapes.Circle(35, 32, 27), 0xF04A3E)
                    .Finish(),
        };

    /// <summary>
    /// The dark slot is 24 wide and the lever's shaft 16, so at equal scale 4 units stay free on
    /// each side.
    /// </summary>
    public static Sprite LeverFoot { get; } =
        new()
        {
            Name = "wheel lever foot",
            Size = new Vector2(100),
            Bleed = 6,
            Paint = canvas =>
                new Pen(canvas)
                    .Solid(Shapes.Box(10, 22, 80, 62, 14), 0xE89A2C)
                    .Part(Shapes.Box(38, 30, 24, 34, 10), 0x5A3218, shade: 0.4f, gloss: 0)
                    .Finish(),
        };

    /// <summary>The wedges, from the one at the top clockwise, with a peg between each two.</summary>
    public static Sprite Face(IReadOnlyList<CardLook> wedges) =>
        new()
        {
            Name = "wheel face",
            Size = new Vector2(Size - 80),
            Paint = canvas => PaintFace(canvas, wedges),
        };

    /// <summary>
    /// Works in a square of 420 units, the size that Face gives its sprite. An empty list paints
    /// nothing, as neither loop runs.
    /// </summary>
    private static void PaintFace(SKCanvas canvas, IReadOnlyList<CardLook> wedges)
    {
        var radius = (Size - 80) / 2;
        var angle = 360f / wedges.Count;
        var box = new SKRect(2, 2, radius * 2 - 2, radius * 2 - 2);
        using var seam = Plain(Palette.Ink);
        seam.Style = SKPaintStyle.Stroke;
        seam.StrokeWidth = 6;
        using var gloss = Plain(Color.White.WithAlpha(0.22f));
        gloss.Style = SKPaintStyle.Stroke;
        gloss.StrokeWidth = 5;
        for (var i = 0; i < wedges.Count; i++)
        {
            // Skia counts degrees clockwise from three o'clock, so -90 is the top, and half a
            // wedge back centres the first one there. With 8 wedges the first runs from -112.5 to
            // -67.5.
            var start = -90 - angle / 2 + i * angle;
            using var outline = new SKPathBuilder();
            outline.MoveTo(radius, radius);
            // Without a forced move, the arc is joined to the centre by a straight line; Close
            // draws the other edge.
            outline.ArcTo(box, start, angle, false);
            outline.Close();
            using var wedge = outline.Detach();
            using var shading = SKShader.CreateRadialGradient(
                new SKPoint(radius, radius),
                radius,
                [wedges[i].Below.ToSkia(), wedges[i].Above.ToSkia(), wedges[i].Frame.Lighter(0.2f).ToSkia()],
                [0.15f, 0.7f, 1],
                SKShaderTileMode.Clamp
            );
            // The shader supplies the colours; opaque white only keeps them at full strength.
            using var fill = Plain(Color.White);
            fill.Shader = shading;
            canvas.DrawPath(wedge, fill);
            // The next wedge's fill covers half of this seam, and its own seam then draws the
            // shared border again. So fill and seam must stay in this order within each turn.
            canvas.DrawPath(wedge, seam);
            // Two degrees are left free at either end to keep the gloss off the seams.
            canvas.DrawArc(new SKRect(10, 10, radius * 2 - 10, radius * 2 - 10), start + 2, angle - 4, false, gloss);
        }

        // Pegs need a loop of their own, since each sits on a border and a later wedge would paint
        // over half of it.
        for (var i = 0; i < wedges.Count; i++)
            PaintPeg(canvas, radius, (i + 0.5f) * angle);
    }

    private static void PaintPeg(SKCanvas canvas, float radius, float angle)
    {
        // Turning the canvas about the centre lets each peg be drawn as if at the top, so the
        // angle counts from there without the -90 used for wedges. Restore keeps the turns from
        // adding up.
        canvas.Save();
        canvas.RotateDegrees(angle, radius, radius);
        using var paint = Plain(Palette.Ink);
        canvas.DrawCircle(radius, 12, 10, paint);
        paint.Color = Color.Hex(0xFFF0C0).ToSkia();
        canvas.DrawCircle(radius, 11, 6.5f, paint);
        canvas.Restore();
    }

    /// <summary>
    /// The gradient spans just this circle's height, so a small disc still shows both colours in
    /// full. Equal colours give a flat disc. The centre is fixed at Middle, which suits only
    /// sprites of the full Size.
    /// </summary>
    private static void Disc(SKCanvas canvas, float radius, Color above, Color below)
    {
        using var shading = SKShader.CreateLinearGradient(
            new SKPoint(0, Middle - radius),
            new SKPoint(0, Middle + radius),
            [above.ToSkia(), below.ToSkia()],
            SKShaderTileMode.Clamp
        );
        using var paint = Plain(Color.White);
        paint.Shader = shading;
        canvas.DrawCircle(Middle, Middle, radius, paint);
    }

    /// <summary>
    /// Makes a new paint on each call, which the caller must dispose of and may alter freely.
    /// </summary>
    private static SKPaint Plain(Color color) => new() { IsAntialias = true, Color = color.ToSkia() };
}

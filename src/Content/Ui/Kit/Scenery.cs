/*
 * Draws night scenery in code with SkiaSharp: a moon, hills, a vignette, a mountain with doors, a
 * cloud and five houses. Each picture is a Sprite made once, which carries its size and a Paint
 * callback; the drawing happens when that callback is given a canvas. Coordinates are units of the
 * sprite's own size, with y growing downwards, and later shapes cover earlier ones. The callbacks
 * get their paints mostly from Plain and Gradient and dispose of them when the painting ends.
 */
using SkiaSharp;

namespace Torvik.Content;

/// <summary>Pictures of Lower Tuppence by night, for screens that cover the world.</summary>
public static class Scenery
{
    /// <summary>
    /// Red, green and blue only; ToSkia adds the opaque alpha.
    /// </summary>
    private const uint WindowLight = 0xFFD37A;

    /// <summary>The places of the eleven doors on the way up.</summary>
    private static readonly (float X, float Y)[] Doors =
    [
        (420, 470),
        (520, 452),
        (612, 424),
        (548, 384),
        (468, 352),
        (520, 312),
        (590, 280),
        (542, 236),
        (492, 200),
        (536, 160),
        (516, 112),
    ];

    public static Sprite Moon { get; } =
        new()
        {
            Name = "moon",
            Size = new Vector2(100),
            Bleed = 2,
            Paint = canvas =>
            {
                using var face = Gradient(0, 100, 0xFFF9E2, 0xFFDf9E);
                canvas.DrawCircle(50, 50, 48, face);
                // Half opacity lets the gradient of the face tint the craters.
                using var crater = Plain(0xF2C985, 0.5f);
                canvas.DrawCircle(34, 38, 9, crater);
                canvas.DrawCircle(62, 60, 13, crater);
                canvas.DrawCircle(66, 28, 6, crater);
                canvas.DrawCircle(38, 70, 5, crater);
            },
        };

    /// <summary>Hills on the horizon; several stand side by side without a seam.</summary>
    public static Sprite Range { get; } =
        new()
        {
            Name = "range",
            Size = new Vector2(800, 300),
            Soft = true,
            Paint = canvas =>
            {
                // The outline meets both sides at height 190, which is why copies side by side
                // join without a step. Change both ends together.
                using var hills = SKPath.ParseSvgPathData(
                    "M0 300 L0 190 L90 110 L160 150 L290 20 L380 120 L500 60 L600 150 L700 90 L800 190 L800 300 Z"
                );
                using var paint = Gradient(0, 300, 0x70509E, 0x46316F);
                canvas.DrawPath(hills, paint);
            },
        };

    /// <summary>Dark edges, clear in the middle.</summary>
    public static Sprite Vignette { get; } =
        new()
        {
            Name = "vignette",
            Size = new Vector2(256, 144),
            Soft = true,
            Paint = canvas =>
            {
                using var paint = new SKPaint();
                // The middle stays clear up to half the radius, 75 units, and darkens from there.
                // A corner lies about 147 units from the centre, so it gets an alpha of roughly
                // 182 of the full 190.
                paint.Shader = SKShader.CreateRadialGradient(
                    new SKPoint(128, 72),
                    150,
                    [new SKColor(10, 4, 30, 0), new SKColor(10, 4, 30, 0), new SKColor(10, 4, 30, 190)],
                    [0, 0.5f, 1],
                    SKShaderTileMode.Clamp
                );
                canvas.DrawRect(0, 0, 256, 144, paint);
            },
        };

    /// <summary>Mount Arrears with its eleven lit doors.</summary>
    public static Sprite Mountain { get; } =
        new()
        {
            Name = "mountain",
            Size = new Vector2(1024, 560),
            Soft = true,
            Paint = PaintMountain,
        };

    public static Sprite Cloud { get; } =
        new()
        {
            Name = "cloud",
            Size = new Vector2(300, 90),
            Soft = true,
            Paint = canvas =>
            {
                using var mist = Plain(0xC9B6F2, 0.34f);
                using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 8);
                mist.MaskFilter = softness;
                // The three ovals overlap on purpose of shape: where two of them meet, the mist
                // covers about 56% instead of 34%.
                canvas.DrawOval(150, 58, 124, 18, mist);
                canvas.DrawOval(110, 46, 56, 22, mist);
                canvas.DrawOval(186, 42, 64, 26, mist);
            },
        };

    /// <summary>A house with its lights on; each number is another one.</summary>
    public static Sprite House(int number) => Houses[number % Houses.Length];

    /// <summary>
    /// The length of this array is also where House wraps round, so another house needs only a
    /// higher count here.
    /// </summary>
    private static Sprite[] Houses { get; } = [.. Enumerable.Range(0, 5).Select(MakeHouse)];

    /// <summary>
    /// The number is captured by the callback and seeds the house, so it decides the whole look.
    /// </summary>
    private static Sprite MakeHouse(int number) =>
        new()
        {
            Name = $"house {number}",
            Size = new Vector2(130, 170),
            Bleed = 4,
            Paint = canvas => PaintHouse(canvas, number),
        };

    /// <summary>
    /// Paints from back to front: the whole mountain, its lit right side, the snow, the dashed way
    /// and last the doors, which cover the way where it passes them.
    /// </summary>
    private static void PaintMountain(SKCanvas canvas)
    {
        using var near = SKPath.ParseSvgPathData(
            "M110 560 L250 430 L300 446 L372 330 L400 338 L452 190 L476 200 L512 60 L540 42 L566 74 L590 168 L622 176 "
                + "L668 292 L700 296 L772 400 L830 410 L960 560 Z"
        );
        using var nearPaint = Gradient(40, 560, 0x7C5AA8, 0x2C1E52);
        canvas.DrawPath(near, nearPaint);

        using var lit = SKPath.ParseSvgPathData(
            "M540 42 L566 74 L590 168 L622 176 L668 292 L700 296 L772 400 L830 410 L960 560 L700 560 L640 420 L600 400 L566 250 L548 180 Z"
        );
        using var litPaint = Gradient(40, 560, 0xB48AD0, 0x4A3378);
        canvas.DrawPath(lit, litPaint);

        using var snow = SKPath.ParseSvgPathData(
            "M512 60 L540 42 L566 74 L580 130 L562 112 L550 138 L536 110 L520 134 L504 104 Z"
        );
        using var snowPaint = Plain(0xFFE9F4);
        canvas.DrawPath(snow, snowPaint);

        using var steps = Plain(0xF4C98C, 0.35f);
        steps.Style = SKPaintStyle.Stroke;
        steps.StrokeWidth = 3;
        steps.PathEffect = SKPathEffect.CreateDash([7, 6], 0);
        using var path = new SKPathBuilder();
        path.MoveTo(380, 520);
        // The way joins the doors in table order, so the table must run from the foot to the top.
        // It passes 10 below each door's centre, near the threshold.
        foreach (var (x, y) in Doors)
            path.LineTo(x, y + 10);
        using var way = path.Detach();
        canvas.DrawPath(way, steps);
        // Doors shrink with height to look farther off: the first has scale 1.2, the eleventh 1.2
        // - 10 * 0.055 = 0.65. A much longer table would need a smaller step to keep the scale
        // above zero.
        for (var i = 0; i < Doors.Length; i++)
            PaintDoor(canvas, Doors[i].X, Doors[i].Y, 1.2f - i * 0.055f);
    }

    private static void PaintDoor(SKCanvas canvas, float x, float y, float scale)
    {
        // From here the door is drawn around the origin. Restore must follow, or the next door
        // would be moved and scaled on top of this one.
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(scale);
        using var glow = new SKPaint { IsAntialias = true };
        glow.Shader = SKShader.CreateRadialGradient(
            new SKPoint(0, 0),
            34,
            [new SKColor(255, 200, 110, 190), new SKColor(255, 170, 80, 0)],
            SKShaderTileMode.Clamp
        );
        canvas.DrawCircle(0, 0, 34, glow);
        using var arch = SKPath.ParseSvgPathData("M-9 12 L-9 -3 Q-9 -13 0 -13 Q9 -13 9 -3 L9 12 Z");
        using var light = Gradient(-13, 12, 0xFFF3C4, 0xFFA94A);
        canvas.DrawPath(arch, light);
        canvas.Restore();
    }

    /// <summary>
    /// Width is 74 to 99 and wall height 62 to 95. Even the widest house starts at 15.5, so its
    /// roof, 11 wider at each side, stays within the 130 units.
    /// </summary>
    private static void PaintHouse(SKCanvas canvas, int number)
    {
        // A fixed seed gives the same house at each painting. The order of the draws matters too:
        // one more call in between changes everything drawn after it.
        var random = new Random(number + 3);
        var width = 74 + random.Next(26);
        var height = 62 + random.Next(34);
        var left = (130 - width) / 2f;
        var eaves = 170 - height;
        var ridge = eaves - 34 - random.Next(16);

        // The chimney comes before the roof, which then hides its foot.
        using var chimney = Plain(0x1E1440);
        canvas.DrawRect(left + width * 0.68f, ridge - 2, 13, 34, chimney);
        using var wall = Gradient(eaves, 170, 0x4B3476, 0x2A1C4E);
        canvas.DrawRect(left, eaves, width, height, wall);
        using var roof = SKPath.ParseSvgPathData(
            $"M{left - 11} {eaves + 4} L{left + width / 2f - 8} {ridge} L{left + width / 2f + 8} {ridge} L{left + width + 11} {eaves + 4} Z"
        );
        using var tiles = Gradient(ridge, eaves, 0x6E3F7E, 0x3A2360);
        canvas.DrawPath(roof, tiles);

        // The draw stands before the check of i, so both windows use up a number. The left window
        // is always lit, the right one in four of five cases on average.
        for (var i = 0; i < 2; i++)
            PaintWindow(canvas, left + width * (0.26f + i * 0.46f), eaves + 24, isLit: random.Next(5) > 0 || i == 0);
        // The small attic window is lit in houses with an even number.
        PaintWindow(canvas, left + width * 0.5f, ridge + 25, isLit: number % 2 == 0, 0.7f);
        using var door = Plain(0x170F36);
        canvas.DrawRoundRect(left + width * 0.4f, 170 - 30, 18, 34, 8, 8, door);
    }

    private static void PaintWindow(SKCanvas canvas, float x, float y, bool isLit, float scale = 1)
    {
        // The glow is painted first so that it lies behind the pane.
        if (isLit)
        {
            using var glow = new SKPaint { IsAntialias = true };
            glow.Shader = SKShader.CreateRadialGradient(
                new SKPoint(x, y),
                30 * scale,
                [new SKColor(255, 200, 110, 130), new SKColor(255, 170, 80, 0)],
                SKShaderTileMode.Clamp
            );
            canvas.DrawCircle(x, y, 30 * scale, glow);
        }

        using var pane = Plain(isLit ? WindowLight : 0x1E1440);
        canvas.DrawRoundRect(x - 8 * scale, y - 9 * scale, 16 * scale, 18 * scale, 3, 3, pane);
        using var cross = Plain(0x3A2360);
        // The bars keep a thickness of 2 at any scale; only their length shrinks with the window.
        canvas.DrawRect(x - 1, y - 9 * scale, 2, 18 * scale, cross);
        canvas.DrawRect(x - 8 * scale, y - 1, 16 * scale, 2, cross);
    }

    /// <summary>
    /// Opacity runs from 0 to 1 and is cut down to a whole byte: 0.34 becomes 86. The caller
    /// disposes of the paint.
    /// </summary>
    private static SKPaint Plain(uint color, float opacity = 1) =>
        new() { IsAntialias = true, Color = ToSkia(color).WithAlpha((byte)(opacity * 255)) };

    /// <summary>
    /// Runs straight down between two heights, measured in the canvas's current coordinates; above
    /// and below them the end colours go on.
    /// </summary>
    private static SKPaint Gradient(float top, float bottom, uint above, uint below) =>
        new()
        {
            IsAntialias = true,
            Shader = SKShader.CreateLinearGradient(
                new SKPoint(0, top),
                new SKPoint(0, bottom),
                [ToSkia(above), ToSkia(below)],
                SKShaderTileMode.Clamp
            ),
        };

    /// <summary>
    /// SKColor reads the top byte as alpha, so without the added 0xFF these colours would be fully
    /// transparent.
    /// </summary>
    private static SKColor ToSkia(uint rgb) => new(0xFF000000 | rgb);
}

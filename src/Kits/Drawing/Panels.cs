/*
 * Builds the sprites of panels, buttons, bars and round controls as stacks of layers on a Skia
 * canvas. A property or method hands a name, a size and a paint callback to Panel, Sliced, Whole
 * or Soft, which keep one Sprite for each name and colour in Made. Asking again gives back the
 * same Sprite, and nothing is painted until its Paint runs. Panel gives the callback a PanelPen of
 * the sprite's size, while the others give it the bare canvas, for clipping, turning or blurring.
 * Layers go from back to front, and a face that ends higher than the layer behind it leaves a lip
 * showing below.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using static Kits.Palette;

namespace Kits;

/// <summary>The panels, buttons, bars and frames that screens are built of.</summary>
public static class Panels
{
    /// <summary>
    /// The key is only the name and the colour. Size, borders, bleed and paint callback are ignored
    /// once an entry exists, so a name must stand for one design, and a picture that depends on a
    /// colour must pass it on or the first colour asked for would be returned for the others. Card
    /// uses the look's name and frame colour, so looks that differ only in other values would share
    /// one sprite. Threads that race for a new key may each build a Sprite, but they all get the
    /// one that was stored.
    /// </summary>
    private static readonly ConcurrentDictionary<(string Name, Color Color), Sprite> Made = new();

    private static readonly Color White = Color.White;

    /// <summary>A window: steel-blue body with a light rim.</summary>
    public static Sprite Window =>
        Panel(
            "window",
            new Vector2(96),
            30,
            bleed: 16,
            pen =>
                pen.Shadow(22, 6, 5, 0.59f, (-2, 0, -2, -4))
                    .Fill(-4, 26, Ink)
                    .Fill(0, 22, (0, Hex(0x8FA6E6)), (0.5f, Hex(0x5C70B8)), (1, Hex(0x414F92)))
                    .Fill(5, 17, Hex(0x1E2450))
                    .Fill(7, 15, (0, WindowAbove), (1, WindowBelow))
        );

    /// <summary>A recess for lists, rows of numbers and text fields.</summary>
    public static Sprite Well =>
        Panel(
            "well",
            new Vector2(64),
            20,
            bleed: 2,
            pen =>
                pen.Fill((0, 0, 0, -1.5f), 16, White.WithAlpha(0.19f))
                    .Fill(0, 16, Recess)
                    .Fill((0, 3, 0, 0), 15, (0, Hex(0x1A1F48)), (0.3f, Hex(0x232A5A)), (1, Hex(0x262E62)))
        );

    /// <summary>A raised row or small panel inside a window.</summary>
    public static Sprite Tile =>
        Panel(
            "tile",
            new Vector2(64),
            20,
            bleed: 5,
            pen =>
                pen.Fill((-2, -2, -2, -4), 16, Recess)
                    .Fill(0, 14, Hex(0x303C78))
                    .Fill((0, 0, 0, 4), 14, (0, Hex(0x6076C4)), (1, Hex(0x45569C)))
                    .Rim((1, 1, 1, 5), 13, 2, (0, White.WithAlpha(0.47f)), (0.5f, White.WithAlpha(0)))
        );

    /// <summary>A <see cref="Tile"/> for things that are paid for.</summary>
    public static Sprite PremiumTile => PaintPremium("premium tile", Hex(0xFFC93A), Hex(0xB04ADC), Hex(0x7430B4));

    /// <summary>A <see cref="PremiumTile"/> that the player hasn't paid for yet.</summary>
    public static Sprite ClosedPremiumTile =>
        PaintPremium("closed premium tile", Hex(0xB08A6A), Hex(0x7A4A9C), Hex(0x503078));

    /// <summary>A see-through background for things that lie over the world.</summary>
    public static Sprite Plate =>
        Panel(
            "plate",
            new Vector2(48),
            22,
            bleed: 3,
            pen =>
                pen.Fill(0, 20, Hex(0x120D26).WithAlpha(0.72f))
                    .Rim(1, 19, 2, (0, White.WithAlpha(0.24f)), (1, White.WithAlpha(0.05f)))
        );

    /// <summary>The frame of a big offer.</summary>
    public static Sprite Banner =>
        Panel(
            "banner",
            new Vector2(110, 120),
            (30, 40, 30, 40),
            bleed: 10,
            pen =>
                pen.Shadow(20, 5, 4, 0.5f)
                    .Fill(-4, 23, Ink)
                    .Fill(0, 19, (0, Hex(0xFFE88A)), (0.5f, Hex(0xFFB82C)), (1, Hex(0xD87A12)))
                    .Fill(5, 14, Hex(0x5A1A70))
                    .Fill(7, 12, (0, Hex(0xC04EE0)), (0.5f, Hex(0x8A34C8)), (1, Hex(0x56208E)))
        );

    /// <summary>A frame that lies over the edges of a picture. The picture begins eight units inside.</summary>
    public static Sprite Frame(Color color) =>
        Panel(
            "frame",
            new Vector2(96),
            30,
            bleed: 8,
            pen =>
                pen.Rim(-1, 21, 5, (0, Ink), (1, Ink))
                    .Rim(5, 16, 9, (0, color.Lighter(0.45f)), (0.5f, color), (1, color.Darker(0.3f)))
                    .Rim(2.5f, 18, 1.8f, (0, White.WithAlpha(0.7f)), (0.4f, White.WithAlpha(0)))
                    .Rim(10.5f, 11, 3, (0, Ink), (1, Ink)),
            color
        );

    /// <summary>The background of a bar.</summary>
    public static Sprite Track =>
        Panel(
            "track",
            new Vector2(44, 24),
            (14, 11, 14, 11),
            bleed: 4,
            pen =>
                pen.Fill(-3, 15, Ink)
                    .Fill(0, 12, InkSoft)
                    .Fill(0, 12, (0, Color.Black.WithAlpha(0.59f)), (0.42f, Color.Black.WithAlpha(0)))
        );

    /// <summary>A glowing frame round the chosen thing.</summary>
    public static Sprite Selection =>
        Sliced(
            "selection",
            new Vector2(64),
            24,
            bleed: 12,
            canvas =>
            {
                // The glow is drawn straight on the canvas because PanelPen has no blurred line.
                // Its box from -3 to 67 is the one that Rim gets from an inset of -3 on 64 units,
                // so the sharp line runs along the middle of the glow. Half of the 9 unit stroke
                // lies outside that box, which reaches 7.5 units beyond the sprite before the blur
                // widens it; the bleed of 12 has to stay above that.
                using var softness = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 3.5f);
                using var glow = new SKPaint();
                glow.IsAntialias = true;
                glow.Style = SKPaintStyle.Stroke;
                glow.StrokeWidth = 9;
                glow.Color = Hex(0xFFE36A).WithAlpha(0.67f).ToSkia();
                glow.MaskFilter = softness;
                canvas.DrawRoundRect(new SKRect(-3, -3, 67, 67), 18, 18, glow);
                // Comes after the glow, so that the crisp line lies on top of the soft one.
                new PanelPen(canvas, 64, 64).Rim(-3, 18, 4, (0, Hex(0xFFF2A8)), (1, Hex(0xFFF2A8)));
            }
        );

    /// <summary>
    /// A ring round the control that keys and gamepad will press. It leaves room for the control's own frame.
    /// </summary>
    public static Sprite Focus =>
        Sliced(
            "focus",
            new Vector2(64),
            26,
            bleed: 16,
            canvas =>
                new PanelPen(canvas, 64, 64)
                    .Rim(-7, 22, 10, (0, Ink), (1, Ink))
                    .Rim(-7, 22, 5, (0, White), (1, Hex(0x8CE8FF)))
        );

    /// <summary>The handle of a slider and the knob of the stick.</summary>
    public static Sprite Knob =>
        Whole(
            "knob",
            new Vector2(90),
            bleed: 6,
            canvas =>
                new PanelPen(canvas, 90, 90)
                    .Shadow(45, 4, 2.5f, 0.47f, 1)
                    .Fill(1, 44, Ink)
                    .Fill(4, 41, (0, White), (1, Hex(0x97A8D8)))
                    .Fill(15, 30, (0, Hex(0xB4C2EA)), (1, Hex(0xF0F4FF)))
        );

    /// <summary>
    /// A see-through disc with four arrows. The callback needs no values from here, so the method
    /// itself is passed.
    /// </summary>
    public static Sprite StickGround => Whole("stick", new Vector2(200), 0, PaintStickGround);

    /// <summary>A plain disc, to darken round buttons while they cool down.</summary>
    public static Sprite Disc =>
        Whole("disc", new Vector2(100), 0, canvas => new PanelPen(canvas, 100, 100).Fill(1, 49, White));

    /// <summary>A plain box with small round corners, for marks and cursors of any colour.</summary>
    public static Sprite Block => Panel("block", new Vector2(16), 5, 0, pen => pen.Fill(0, 4, White));

    /// <summary>A step of a way that has been taken.</summary>
    public static Sprite StepTaken => Diamond("step taken", Hex(0xFFE36A), Hex(0xFF9A1F));

    /// <summary>A step that is still to come.</summary>
    public static Sprite Step => Diamond("step", Hex(0x161A3D), Hex(0x343F7A));

    /// <summary>
    /// A ringed disc. Each radius is 62, half the size, less the inset, which makes every layer a
    /// full circle: 63 at -1, 59.5 at 2.5, 53 at 9 and 51 at 11. What stays visible is ink 3.5
    /// wide, a light ring 6.5 wide, ink 2 wide and the dark middle. When an inset changes, its
    /// radius must change with it.
    /// </summary>
    public static Sprite MapDisc =>
        Whole(
            "map disc",
            new Vector2(124),
            bleed: 6,
            canvas =>
                new PanelPen(canvas, 124, 124)
                    .Fill(-1, 63, Ink)
                    .Fill(2.5f, 59.5f, (0, Hex(0xA9BCF0)), (1, Navy))
                    .Fill(9, 53, Ink)
                    .Fill(11, 51, Hex(0x1A1F48))
        );

    /// <summary>Soft light behind something precious.</summary>
    public static Sprite Glow =>
        Soft(
            "glow",
            64,
            canvas =>
            {
                // The light is centred at (32, 32) and reaches opacity 0 at 32 units, just where
                // the circle touches the sides of the box. Clamp keeps the corners beyond it
                // clear, so the square doesn't show.
                using var light = Radial(32, (0, 0.75f), (0.45f, 0.24f), (1, 0));
                canvas.DrawRect(0, 0, 64, 64, light);
            }
        );

    /// <summary>Ten beams from the middle.</summary>
    public static Sprite Rays =>
        Soft(
            "rays",
            256,
            canvas =>
            {
                // Puts the origin in the middle of the 256 box. The beam starts at (0, 0), the
                // light is centred there, and RotateDegrees turns about the origin, so all three
                // rely on this shift.
                canvas.Translate(128, 128);
                using var light = Radial(0, 126, (0, 0.59f), (1, 0));
                // The wedge is 40 wide at a distance of 128, about 18 degrees, so ten of them at
                // steps of 36 degrees leave gaps about as wide as the beams. The light is gone at
                // 126 units, which hides the straight outer end of the wedge.
                using var beam = Shapes.Svg("M0 0 L-20 -128 L20 -128 Z");
                for (var i = 0; i < 10; i++)
                {
                    canvas.DrawPath(beam, light);
                    // The turns add up, so each pass draws the same path 36 degrees further on.
                    // Ten passes make 360 degrees; another number of beams needs another angle.
                    canvas.RotateDegrees(36);
                }
            }
        );

    /// <summary>A chunky key with a lip below, gloss above and a white inner line.</summary>
    public static Sprite Button(Color color) =>
        Panel(
            "button",
            new Vector2(72, 64),
            (22, 26, 22, 24),
            bleed: 9,
            pen =>
                pen.Shadow(16, 4, 2.2f, 0.47f, (-2, 0, -2, -2))
                    .Fill(-3, 17, Ink)
                    .Fill(0, 14, (0.75f, color.Darker(0.38f)), (1, color.Darker(0.55f)))
                    .Fill(
                        (0, 0, 0, 6),
                        14,
                        (0, color.Lighter(0.42f)),
                        (0.42f, color.Lighter(0.1f)),
                        (0.46f, color),
                        (1, color.Darker(0.1f))
                    )
                    .Rim(
                        (2, 2, 2, 8),
                        12,
                        2,
                        (0, White.WithAlpha(0.82f)),
                        (0.35f, White.WithAlpha(0.16f)),
                        (1, White.WithAlpha(0.08f))
                    ),
            color
        );

    /// <summary>A round button with a deep bowl.</summary>
    public static Sprite Round(Color color) =>
        Whole(
            "round",
            new Vector2(100),
            bleed: 8,
            canvas =>
            {
                // Each box is square with a radius of half its side, so the layers are circles.
                // Uneven insets move a circle: (4, 2, 4, 6) gives a box of 92 by 92 centred at
                // (50, 48), 2 units above the middle, which leaves more of the dark layer visible
                // below as a lip. The last layer is the dark edge round the bowl.
                new PanelPen(canvas, 100, 100)
                    .Shadow(50, 5, 2.6f, 0.51f)
                    .Fill(-1.5f, 51.5f, Ink)
                    .Fill(2, 48, color.Darker(0.52f))
                    .Fill((4, 2, 4, 6), 46, (0, color.Lighter(0.62f)), (0.5f, color), (1, color.Darker(0.25f)))
                    .Fill((10.5f, 9, 10.5f, 12), 39.5f, color.Darker(0.72f));
                // The bowl is lit from a point 12 units above its centre. Its lowest point is at
                // 48 + 38 = 86, exactly 50 units from the light's centre at 36, so the darkest
                // colour is reached just at the lower edge. The top, at 10, is only 26 units away
                // and gets about the middle colour.
                using var bowl = SKShader.CreateRadialGradient(
                    new SKPoint(50, 36),
                    50,
                    [color.Lighter(0.18f).ToSkia(), color.Darker(0.3f).ToSkia(), color.Darker(0.58f).ToSkia()],
                    [0, 0.55f, 1],
                    SKShaderTileMode.Clamp
                );
                using var paint = new SKPaint();
                paint.IsAntialias = true;
                paint.Shader = bowl;
                // A radius of 38 inside the 39.5 of the layer before leaves a thin dark ring, 1
                // unit wide at the top and 2 at the bottom.
                canvas.DrawCircle(50, 48, 38, paint);
            },
            color
        );

    /// <summary>The empty place of a round button, for things that lie over the world.</summary>
    public static Sprite Hollow =>
        Whole(
            "hollow",
            new Vector2(100),
            bleed: 2,
            canvas =>
                new PanelPen(canvas, 100, 100)
                    .Fill(2, 48, Hex(0x120D26).WithAlpha(0.42f))
                    .Rim(4, 46, 3, (0, White.WithAlpha(0.42f)), (1, White.WithAlpha(0.14f)))
        );

    /// <summary>The filled part of a bar.</summary>
    public static Sprite Bar(Color color) =>
        Panel(
            "bar",
            new Vector2(44, 24),
            (14, 11, 14, 11),
            bleed: 0,
            pen =>
                pen.Fill(
                        1,
                        11,
                        (0, color.Lighter(0.35f)),
                        (0.48f, color.Lighter(0.08f)),
                        (0.52f, color),
                        (1, color.Darker(0.3f))
                    )
                    .Fill((7, 4, 7, 15), 2.5f, White.WithAlpha(0.47f)),
            color
        );

    /// <summary>A small label on a corner: a number, "new", a level.</summary>
    public static Sprite Badge(Color color) =>
        Panel(
            "badge",
            new Vector2(34),
            15,
            bleed: 4,
            pen =>
                pen.Fill(-2.5f, 19, Ink).Fill(0, 16, (0, color.Lighter(0.4f)), (0.5f, color), (1, color.Darker(0.28f))),
            color
        );

    /// <summary>The tongue of a page, open below.</summary>
    public static Sprite Tab(Color color) =>
        Sliced(
            "tab",
            new Vector2(72, 56),
            (22, 20, 22, 20),
            bleed: 6,
            canvas =>
            {
                // Cuts the drawing one unit below the sprite's height of 56, while the other sides
                // leave 8 units for the ink, which reaches 3 beyond the box. The clip must come
                // before the layers, as it only affects what is drawn later.
                canvas.ClipRect(new SKRect(-8, -8, 80, 57));
                // The pen is told a height of 80, so the lower round corners and the lower ink
                // line fall below the clip and the tab ends open. Gradients span these 80 units
                // too: the stop at 0.7 is at 0.7 * 80 = 56, the sprite's lower edge. The rim's
                // light fades out halfway down, at 40, so no white line runs into the cut.
                new PanelPen(canvas, 72, 80)
                    .Fill(-3, 17, Ink)
                    .Fill(0, 14, (0, color.Lighter(0.4f)), (0.25f, color), (0.7f, color.Darker(0.08f)))
                    .Rim(2, 12, 2, (0, White.WithAlpha(0.67f)), (0.5f, White.WithAlpha(0)));
            },
            color
        );

    /// <summary>The coloured head of a window.</summary>
    public static Sprite Header(Color color) =>
        Sliced(
            "header",
            new Vector2(64, 62),
            20,
            bleed: 0,
            canvas =>
            {
                // Keeps the drawing to the sprite's box. With a bleed of 0, the lower part of the
                // taller panel must not reach beyond it.
                canvas.ClipRect(new SKRect(0, 0, 64, 62));
                // A panel 92 high in a sprite 62 high: the upper corners are round, the lower ones
                // are cut off, and the head ends in a straight edge. The last stop lies at 0.67 *
                // 92, about 62, so the gradient is complete at the cut. The second layer runs from
                // 58 to 92 - 30 = 62, a dark strip of 4 units along the foot. A new height must be
                // carried into all of these numbers.
                new PanelPen(canvas, 64, 92)
                    .Fill(0, 15, (0, color.Lighter(0.3f)), (0.34f, color), (0.67f, color.Darker(0.22f)))
                    .Fill((0, 58, 0, 30), 0, Hex(0x100C2C).WithAlpha(0.38f));
            },
            color
        );

    /// <summary>A band with folded ends for a title.</summary>
    public static Sprite Ribbon(Color color) =>
        Sliced("ribbon", new Vector2(150, 62), (48, 20, 48, 20), 8, canvas => PaintRibbon(canvas, color), color);

    /// <summary>The card of a thing, framed by its rarity.</summary>
    public static Sprite Card(CardLook look) =>
        Panel(
            look.Name,
            new Vector2(110, 130),
            (26, 60, 26, 34),
            bleed: 7,
            pen =>
            {
                pen.Fill((-3, -3, -3, -6), 18, Ink)
                    .Fill((0, 0, 0, -3), 15, look.Frame.Darker(0.55f))
                    .Fill(0, 15, (0, look.Frame.Lighter(0.6f)), (0.5f, look.Frame), (1, look.Frame.Darker(0.2f)))
                    .Fill(5, 10, look.Below.Darker(0.5f))
                    .Fill(6.5f, 9, (0, look.Above), (1, look.Below));
                // Fine cards get one more light line, from 9.1 to 10.9 units inside. It has to
                // come last, because the face would cover it.
                if (look.IsFine)
                    pen.Rim(10, 6.5f, 1.8f, (0, look.Frame.Lighter(0.75f)), (1, look.Frame.Lighter(0.45f)));
            },
            look.Frame
        );

    /// <summary>A speech bubble. <see cref="BubbleTail"/> hangs below it.</summary>
    public static Sprite Bubble =>
        Panel(
            "bubble",
            new Vector2(64),
            24,
            bleed: 8,
            pen =>
                pen.Shadow(20, 3, 3, 0.35f).Fill(-3, 23, Ink).Fill(0, 20, (0, White), (0.6f, White), (1, Hex(0xE9E2F4)))
        );

    /// <summary>Points at the person who speaks. Its upper edge lies inside the bubble.</summary>
    public static Sprite BubbleTail =>
        Whole(
            "bubble tail",
            new Vector2(34, 26),
            bleed: 5,
            canvas =>
            {
                // Cuts off the top of both triangles at 3, so the tail has ink on its two sides
                // but none across the top, and its light part runs on into the bubble. That part
                // has the colour of the lower end of Bubble's gradient, 0xE9E2F4; change both
                // together or a step will show. Pen only collects the shapes, and nothing reaches
                // the canvas before Finish.
                canvas.ClipRect(new SKRect(-4, 3, 38, 31));
                new Pen(canvas).Flat("M1 2 L33 2 L12 25 Z", 0x17122B).Flat("M6 0 L28 0 L14 18 Z", 0xE9E2F4).Finish();
            }
        );

    private static Color Hex(uint rgb) => Color.Hex(rgb);

    /// <summary>
    /// Makes a new PanelPen on each painting, as the canvas is only known then. The pen measures
    /// from the sprite's size without the bleed, so layers with negative insets reach out into the
    /// bleed. Leave the colour at its default only if the name alone settles the picture.
    /// </summary>
    internal static Sprite Panel(
        string name,
        Vector2 size,
        Insets borders,
        float bleed,
        Action<PanelPen> draw,
        Color color = default
    ) => Sliced(name, size, borders, bleed, canvas => draw(new PanelPen(canvas, size.X, size.Y)), color);

    /// <summary>
    /// The borders go into the sprite in the order left, top, right, bottom. For Button, (22, 26,
    /// 22, 24) on 72 by 64 leaves a middle of 28 by 14. The factory is static and gets its values
    /// as an argument, so it captures nothing; the paint callback is kept in the sprite and must
    /// stay usable for as long as the sprite is.
    /// </summary>
    internal static Sprite Sliced(
        string name,
        Vector2 size,
        Insets borders,
        float bleed,
        Action<SKCanvas> paint,
        Color color = default
    ) =>
        Made.GetOrAdd(
            (name, color),
            static (key, make) =>
                new Sprite
                {
                    Name = key.Name,
                    Size = make.size,
                    Borders = new Vector4(make.borders.Left, make.borders.Top, make.borders.Right, make.borders.Bottom),
                    Bleed = make.bleed,
                    Paint = make.paint,
                },
            (size, borders, bleed, paint)
        );

    /// <summary>
    /// Passes borders of 0 on each side, for pictures such as discs and diamonds that have no edges
    /// to set apart from a middle.
    /// </summary>
    internal static Sprite Whole(
        string name,
        Vector2 size,
        float bleed,
        Action<SKCanvas> paint,
        Color color = default
    ) => Sliced(name, size, 0, bleed, paint, color);

    /// <summary>
    /// Makes a square sprite marked as Soft, without setting borders or bleed, so the picture has
    /// to fade out inside its box. It shares Made with Sliced, under the default colour, so its
    /// names must differ from the uncoloured ones there.
    /// </summary>
    private static Sprite Soft(string name, float size, Action<SKCanvas> paint) =>
        Made.GetOrAdd(
            (name, default),
            static (key, make) =>
                new Sprite
                {
                    Name = key.Name,
                    Size = new Vector2(make.size),
                    Soft = true,
                    Paint = make.paint,
                },
            (size, paint)
        );

    /// <summary>
    /// For a light that fills its box: the radius is also the centre's x and y, so 32 fits a box of
    /// 64.
    /// </summary>
    private static SKPaint Radial(float radius, params ReadOnlySpan<(float At, float Opacity)> light) =>
        Radial(radius, radius, light);

    /// <summary>
    /// Makes a paint that is white throughout and changes only in opacity, from the centre (0) to
    /// the radius (1). The one number for the middle serves as x and y; Rays passes 0 because it
    /// has moved the origin. The caller disposes of the paint.
    /// </summary>
    private static SKPaint Radial(float middle, float radius, params ReadOnlySpan<(float At, float Opacity)> light)
    {
        var colors = new SKColor[light.Length];
        var places = new float[light.Length];
        for (var i = 0; i < light.Length; i++)
            (places[i], colors[i]) = (light[i].At, White.WithAlpha(light[i].Opacity).ToSkia());
        return new SKPaint
        {
            IsAntialias = true,
            Shader = SKShader.CreateRadialGradient(
                new SKPoint(middle, middle),
                radius,
                colors,
                places,
                SKShaderTileMode.Clamp
            ),
        };
    }

    /// <summary>
    /// Has the size, borders, bleed and outer layers of Tile, so either can stand in the other's
    /// place. The rim ends 4 units above the foot and leaves a lip; the face's insets (4, 4, 4, 8)
    /// add 4 to each of the rim's, so the rim is equally wide all round. The three colours aren't
    /// part of the key, so each set of them needs its own name.
    /// </summary>
    private static Sprite PaintPremium(string name, Color rim, Color above, Color below) =>
        Panel(
            name,
            new Vector2(64),
            20,
            bleed: 5,
            pen =>
                pen.Fill((-2, -2, -2, -4), 16, Recess)
                    .Fill(0, 14, rim.Darker(0.45f))
                    .Fill((0, 0, 0, 4), 14, (0, rim.Lighter(0.4f)), (1, rim))
                    .Fill((4, 4, 4, 8), 10.5f, (0, above), (1, below))
        );

    /// <summary>
    /// Draws an upright square and lets the turned canvas make a diamond of it. The colours aren't
    /// part of the key, so each pair needs its own name.
    /// </summary>
    private static Sprite Diamond(string name, Color above, Color below) =>
        Whole(
            name,
            new Vector2(30),
            bleed: 2,
            canvas =>
            {
                // Turns about the middle of the 30 box. The ink square has sides of 24, and its
                // sharp corners would reach 17 units from the middle; rounded by 6 they reach
                // about 14.5 and stay inside the 15 there are. The gradient turns as well, so the
                // colour for above ends up at the upper right.
                canvas.RotateDegrees(45, 15, 15);
                new PanelPen(canvas, 30, 30)
                    .Fill(3, 6, Ink)
                    .Fill(6, 3.5f, (0, above), (1, below))
                    .Rim(7, 3, 1.4f, (0, White.WithAlpha(0.6f)), (0.6f, White.WithAlpha(0)));
            }
        );

    private static void PaintStickGround(SKCanvas canvas)
    {
        // Inset and radius add up to 100, half the size, which makes both layers circles.
        new PanelPen(canvas, 200, 200)
            .Fill(2, 98, Hex(0x120D26).WithAlpha(0.31f))
            .Rim(5, 95, 5, (0, White.WithAlpha(0.67f)), (1, White.WithAlpha(0.27f)));
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        paint.Color = White.WithAlpha(0.56f).ToSkia();
        using var arrow = Shapes.Svg("M100 14 L112 28 L88 28 Z", 3);
        for (var i = 0; i < 4; i++)
        {
            canvas.DrawPath(arrow, paint);
            // Turns about the middle of the disc, so the one arrow, which points up, is drawn for
            // up, right, down and left in turn. The ground comes before this loop, or it would lie
            // over the arrows.
            canvas.RotateDegrees(90, 100, 100);
        }
    }

    private static void PaintRibbon(SKCanvas canvas, Color color)
    {
        // Two tails with a notch at the outer end, mirrored about x = 75: 10 on the left matches
        // 140 on the right. They reach down to 64, and the ink adds 3, so 67 must stay within the
        // height of 62 and the bleed of 8.
        using var ends = Shapes.Svg("M-2 16 L30 16 L30 64 L-2 64 L10 40 Z M152 16 L120 16 L120 64 L152 64 L140 40 Z");
        using var paint = new SKPaint();
        paint.IsAntialias = true;
        // Fills the tails with ink and widens them by half the stroke, 3 units.
        paint.Style = SKPaintStyle.StrokeAndFill;
        paint.StrokeWidth = 6;
        paint.StrokeJoin = SKStrokeJoin.Round;
        paint.Color = Ink.ToSkia();
        canvas.DrawPath(ends, paint);
        // The same paint, now without the stroke, covers the inside and leaves only the 3 units of
        // ink round it.
        paint.Style = SKPaintStyle.Fill;
        paint.Color = color.Darker(0.42f).ToSkia();
        canvas.DrawPath(ends, paint);
        // The band comes last and covers the tails' inner ends, from 15 or 18 to 30, so they seem
        // to come from behind it. Its dark layer ends at 62 - 10 = 52 and its face at 62 - 14 =
        // 48, which leaves a lip of 4.
        new PanelPen(canvas, 150, 62)
            .Fill((15, -3, 15, 7), 11, Ink)
            .Fill((18, 0, 18, 10), 8, color.Darker(0.35f))
            .Fill((18, 0, 18, 14), 8, (0, color.Lighter(0.45f)), (0.5f, color), (1, color.Darker(0.14f)))
            .Rim((20, 2, 20, 16), 6, 2, (0, White.WithAlpha(0.75f)), (0.5f, White.WithAlpha(0)));
    }
}

/*
 * Builds the general signs of the icon set as static sprites. The initialisers run once, when the
 * class is initialised, so later reads give back the stored sprite. Draw gets a lambda that chains
 * calls on one pen, and the order of calls is the order of layers: what comes later covers what
 * came before. Coordinates lie on a field of about 100 by 100 with y growing downwards, and
 * colours are written as red, green, blue. The class is partial and C# fixes no order of
 * initialisers between its files, so an initialiser must not read a sprite from another file.
 */
using SkiaSharp;
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>
    /// The outline mirrors itself about x = 50 (control points 8 and 92, 6 and 94, 16 and 84), so
    /// move points in pairs. The pale glint sits on the left lobe alone.
    /// </summary>
    public static Sprite Heart { get; } =
        Draw(pen =>
            pen.Solid("M50 88 C8 58 6 40 10 28 C16 10 40 10 50 28 C60 10 84 10 90 28 C94 40 92 58 50 88 Z", 0xFF3F5C)
                .Flat("M20 32 Q24 20 36 22 Q28 26 26 38 Z", 0xFFFFFF, 0.82f)
        );

    /// <summary>A speech bubble.</summary>
    public static Sprite Speech { get; } =
        Draw(pen =>
            pen.Solid(
                    "M22 12 L78 12 Q94 12 94 28 L94 54 Q94 70 78 70 L52 70 L28 92 L32 70 L22 70 Q6 70 6 54 L6 28 Q6 12 22 12 Z",
                    0xF6FAFF,
                    shade: 0.5f
                )
                .Line("M24 32 L76 32 M24 50 L58 50", 0x4B5EA8, 7)
        );

    /// <summary>A hand that points to its upper end.</summary>
    public static Sprite Finger { get; } =
        Draw(pen =>
            pen.Solid(
                    "M38 14 Q38 6 46 6 Q54 6 54 14 L54 42 Q58 36 65 38 Q70 40 70 45 Q75 41 81 44 Q86 47 86 53 L86 70 Q86 94 60 94 L52 94 Q38 94 30 80 L16 58 Q12 50 19 46 Q26 43 31 50 L38 60 Z",
                    0xFFEBD2,
                    shade: 0.5f
                )
                .Line("M54 44 L54 58 M70 46 L70 58", 0xB98A6A, 3.4f)
        );

    /// <summary>
    /// The eyes mirror about x = 50 (34 + 66 = 100). The tooth lines stop at 88 so that, even with
    /// half their width of 3.4 added, they stay above the jaw's edge at 90.
    /// </summary>
    public static Sprite Skull { get; } =
        Draw(pen =>
            pen.Solid(
                    "M50 8 Q90 8 90 46 Q90 62 76 68 L76 80 Q76 90 66 90 L34 90 Q24 90 24 80 L24 68 Q10 62 10 46 Q10 8 50 8 Z",
                    0xF4ECDC,
                    shade: 0.7f
                )
                .Flat(Oval(34, 46, 11, 12), 0x2B1A3C)
                .Flat(Oval(66, 46, 11, 12), 0x2B1A3C)
                .Flat("M50 58 L56 68 L44 68 Z", 0x2B1A3C)
                .Line("M42 78 L42 88 M50 78 L50 88 M58 78 L58 88", 0x2B1A3C, 3.4f)
        );

    /// <summary>
    /// A five-pointed star reaches further up than down. With 46 as the outer reach, the tip is at
    /// 53 - 46 = 7 and the lower points at 53 + 46 * cos 36° = 90, so a centre of 53 keeps it
    /// roughly in the middle.
    /// </summary>
    public static Sprite Star { get; } = Draw(pen => pen.Solid(Shapes.Star(50, 53, 5, 46, 23, 6), 0xFFC92E));

    public static Sprite Bolt { get; } =
        Draw(pen => pen.Solid(Svg("M58 4 L18 56 L44 56 L36 96 L82 38 L55 38 Z", 3), 0xFFD737));

    /// <summary>
    /// The hands are one bent line: 19 straight up, then about 14 towards the lower right, at 120
    /// degrees from the top, which reads as four o'clock.
    /// </summary>
    public static Sprite Clock { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 52, 38), 0xFF8A3C)
                .Part(Circle(50, 52, 27), 0xFFF4DC, shade: 0.3f, gloss: 0)
                .Line("M50 34 L50 53 L62 60", 0x3A2348, 6)
        );

    /// <summary>Something that costs nothing but watching a film.</summary>
    public static Sprite Video { get; } =
        Draw(pen =>
            pen.Solid(Box(6, 18, 88, 64, 14), 0x9B5CFF)
                .Inlay(Svg("M39 33 L70 50 L39 67 Z", 4), 0xFFFFFF, shade: 0.2f, gloss: 0)
        );

    /// <summary>Another sign for a film.</summary>
    public static Sprite FilmReel { get; } =
        Draw(pen =>
        {
            // Here the lambda has a block body and returns nothing, so the drawing has to be
            // recorded in the pen itself and not in the value that the chain hands back.
            pen.Solid(Circle(50, 50, 42), 0x9B5CFF).Flat(Circle(50, 50, 6), 0xFFFFFF);
            // Five holes round the hub. Their centres are 2 * 25 * sin 36° = 29 apart, more than
            // the width of 20, so they don't touch. They reach from 15 to 35 from the middle,
            // clear of the hub at 6 and the rim at 42.
            for (var i = 0; i < 5; i++)
            {
                // Sine serves for x and cosine for y, so the angle starts at the top and runs
                // clockwise.
                var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 5);
                // Cosine is subtracted because y grows downwards: i = 0 gives (50, 25), i = 1
                // about (73.8, 42.3).
                pen.Flat(Circle(50 + sine * 25, 50 - cosine * 25, 10), 0xFFFFFF);
            }
        });

    /// <summary>
    /// The shackle goes first: its legs end at 46 and the body starts at 42, so the body hides
    /// their cut ends. Keep that overlap when moving either.
    /// </summary>
    public static Sprite Lock { get; } =
        Draw(pen =>
            pen.Solid(
                    "M26 46 L26 34 Q26 8 50 8 Q74 8 74 34 L74 46 L62 46 L62 34 Q62 20 50 20 Q38 20 38 34 L38 46 Z",
                    0xB9C6DE
                )
                .Solid(Box(16, 42, 68, 48, 10), 0xFFC232)
                .Flat(Circle(50, 62, 7), 0x4A2A18)
                .Flat("M47 64 L53 64 L55 79 L45 79 Z", 0x4A2A18)
        );

    public static Sprite Check { get; } =
        Draw(pen => pen.Solid(Svg("M10 54 L24 40 L41 56 L76 18 L91 32 L42 84 Z", 4), 0x6BE04A));

    public static Sprite Close { get; } =
        Draw(pen =>
            pen.Solid(
                Svg("M24 10 L50 36 L76 10 L90 24 L64 50 L90 76 L76 90 L50 64 L24 90 L10 76 L36 50 L10 24 Z", 4),
                0xFFFFFF,
                shade: 0.5f
            )
        );

    public static Sprite Plus { get; } =
        Draw(pen =>
            pen.Solid(
                Svg("M38 12 L62 12 L62 38 L88 38 L88 62 L62 62 L62 88 L38 88 L38 62 L12 62 L12 38 L38 38 Z", 4),
                0x74E04E
            )
        );

    public static Sprite Up { get; } =
        Draw(pen => pen.Solid(Svg("M50 10 L90 50 L68 50 L68 88 L32 88 L32 50 L10 50 Z", 5), 0x6FE04C));

    /// <summary>
    /// Up turned by half a circle: a point (x, y) there is (100 - x, 100 - y) here. Change both
    /// together.
    /// </summary>
    public static Sprite Down { get; } =
        Draw(pen => pen.Solid(Svg("M50 90 L10 50 L32 50 L32 12 L68 12 L68 50 L90 50 Z", 5), 0xFF5A50));

    /// <summary>
    /// Not a quarter turn of Up: the shaft is 32 wide instead of 36, and the head 76 instead of 80.
    /// </summary>
    public static Sprite Left { get; } =
        Draw(pen => pen.Solid(Svg("M50 12 L50 34 L90 34 L90 66 L50 66 L50 88 L10 50 Z", 5), 0xFFFFFF, shade: 0.5f));

    /// <summary>
    /// Left mirrored, with 100 - x for x, so the two must change together.
    /// </summary>
    public static Sprite Right { get; } =
        Draw(pen => pen.Solid(Svg("M50 12 L50 34 L10 34 L10 66 L50 66 L50 88 L90 50 Z", 5), 0xFFFFFF, shade: 0.5f));

    /// <summary>The corners of a screen.</summary>
    public static Sprite FullScreen { get; } =
        Draw(pen =>
            pen.Solid(
                Stroke("M14 38 L14 18 L38 18 M62 18 L86 18 L86 38 M86 62 L86 82 L62 82 M38 82 L14 82 L14 62", 13),
                0xFFFFFF,
                shade: 0.5f
            )
        );

    /// <summary>
    /// The bars span 18 to 42 and 58 to 82, which leaves equal margins of 18.
    /// </summary>
    public static Sprite Pause { get; } =
        Draw(pen =>
            pen.Solid(Box(18, 14, 24, 72, 8), 0xFFFFFF, shade: 0.5f)
                .Solid(Box(58, 14, 24, 72, 8), 0xFFFFFF, shade: 0.5f)
        );

    /// <summary>Skips to what comes next.</summary>
    public static Sprite Skip { get; } =
        Draw(pen => pen.Solid(Svg("M10 18 L50 50 L10 82 Z M46 18 L86 50 L46 82 Z", 6), 0xFFFFFF, shade: 0.5f));

    public static Sprite Settings { get; } =
        Draw(pen =>
            pen.Solid(Gear(50, 50, 8, 31, 10), 0xC9D4E8).Part(Circle(50, 50, 15), 0x6D7C9E, shade: 0.4f, gloss: 0)
        );

    /// <summary>
    /// A quadratic curve gets only halfway to its control point, so the waves bulge to x = 69.5 and
    /// 88, not to 75 and 98.
    /// </summary>
    public static Sprite SoundOn { get; } =
        Draw(pen =>
            pen.Solid(Speaker, 0xFFFFFF, shade: 0.5f)
                .Solid(Stroke("M64 34 Q75 50 64 66 M78 20 Q98 50 78 80", 9), 0x7FD8FF, shade: 0.4f)
        );

    public static Sprite Music { get; } =
        Draw(pen =>
            pen.Solid(
                "M34 20 L84 8 L84 70 Q84 84 69 84 Q56 83 57 72 Q60 60 73 62 L73 32 L45 39 L45 80 Q45 94 30 94 Q17 93 18 82 Q21 70 34 72 Z",
                0xFFFFFF,
                shade: 0.5f
            )
        );

    public static Sprite Info { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 50, 41), 0x3B9DFF)
                .Inlay(Circle(50, 28, 7.5f), 0xFFFFFF, shade: 0.2f, gloss: 0)
                .Inlay(Box(43, 41, 14, 35, 5), 0xFFFFFF, shade: 0.2f, gloss: 0)
        );

    /// <summary>
    /// At y = 34 the triangle is about 15 wide on either side of the middle, enough for the bar's
    /// 6. Moving the bar up soon makes it touch the edges.
    /// </summary>
    public static Sprite Alert { get; } =
        Draw(pen =>
            pen.Solid(Svg("M50 6 L96 90 L4 90 Z", 10), 0xFFC22E)
                .Flat(Box(44, 34, 12, 28, 5), 0x3A1A10)
                .Flat(Circle(50, 74, 7), 0x3A1A10)
        );

    /// <summary>Somebody has news.</summary>
    public static Sprite News { get; } =
        Draw(pen => pen.Solid(Svg("M38 8 L62 8 L57 62 L43 62 Z", 8), 0xFFD95C).Solid(Circle(50, 84, 11), 0xFFD95C));

    /// <summary>
    /// The hook ends at 64 and the dot begins at 76.5, so a gap remains even if half the stroke's
    /// width, 8.5, is added to the end.
    /// </summary>
    public static Sprite Question { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M28 32 Q30 12 50 12 Q74 14 72 34 Q70 46 56 52 Q50 56 50 64", 17), 0xFFD95C)
                .Solid(Circle(50, 86, 9.5f), 0xFFD95C)
        );

    /// <summary>
    /// The arc flags choose the long way round, clockwise, from the lower right to the upper right:
    /// about 297 degrees round (50, 48). The arrowhead comes second to cover the arc's end at (76,
    /// 28).
    /// </summary>
    public static Sprite Refresh { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M80 62 A33 33 0 1 1 76 28", 14), 0xFFFFFF, shade: 0.5f)
                .Solid(Svg("M62 38 L92 40 L90 10 Z", 3), 0xFFFFFF, shade: 0.5f)
        );

    /// <summary>
    /// The handle starts 34 from the lens's centre, right on the ring's outer edge, and is drawn
    /// first so that the ring covers its end. The glass has the ring's inner radius, 23, and so
    /// fills the hole.
    /// </summary>
    public static Sprite Search { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M66 66 L88 88", 16), 0xB9713A)
                .Solid(Shapes.Ring(42, 42, 34, 23), 0xC3D3EA)
                .Flat(Circle(42, 42, 23), 0x9FE8FF, 0.75f)
                .Flat("M28 42 Q28 29 41 27 L42 32 Q34 34 33 42 Z", 0xFFFFFF)
        );

    /// <summary>
    /// The clapper comes first. It spans 74 to 94, and the bell, which ends at 76, hides its top.
    /// </summary>
    public static Sprite Bell { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 84, 10), 0xE8951C)
                .Solid("M50 8 Q60 8 60 16 Q82 24 80 56 L90 76 L10 76 L20 56 Q18 24 40 16 Q40 8 50 8 Z", 0xFFC93A)
        );

    public static Sprite Fire { get; } =
        Draw(pen =>
            pen.Solid(
                    "M52 4 Q58 22 74 34 Q90 48 86 66 Q80 94 50 94 Q20 94 14 66 Q12 48 28 36 Q30 48 38 50 Q34 24 52 4 Z",
                    0xFF6A22,
                    shade: 0.6f,
                    gloss: 0.6f
                )
                .Inlay(
                    "M52 42 Q56 54 64 60 Q72 68 66 78 Q60 88 50 88 Q38 88 34 78 Q32 68 40 60 Q42 66 46 66 Q44 52 52 42 Z",
                    0xFFDF3E,
                    shade: 0.3f,
                    gloss: 0.5f
                )
        );

    public static Sprite Frost { get; } =
        Draw(pen =>
            pen.Solid(Flake, 0xBDF1FF, shade: 0.4f, gloss: 0.8f)
                .Inlay(Circle(50, 50, 9), 0xFFFFFF, shade: 0.2f, gloss: 0)
        );

    /// <summary>Anything wet: ink, acid, rain.</summary>
    public static Sprite Drop { get; } =
        Draw(pen =>
            pen.Solid("M50 6 Q84 44 84 64 Q84 94 50 94 Q16 94 16 64 Q16 44 50 6 Z", 0x4C9BFF, shade: 0.6f, gloss: 0.6f)
                .Flat("M30 58 Q30 78 46 82 Q34 72 36 56 Z", 0xFFFFFF, 0.75f)
        );

    /// <summary>
    /// A constant, so its value doesn't depend on where it stands among the initialisers.
    /// </summary>
    private const string Speaker = "M8 36 L26 36 L52 12 L52 88 L26 64 L8 64 Z";

    /// <summary>
    /// Calls Stroke on each read. A static field with an initialiser down here would still be null
    /// while Frost's initialiser, higher up, runs. The six spokes are 40 long and 60 degrees apart:
    /// 40 * cos 30° = 34.6 gives x = 84.6, and 40 * sin 30° = 20 gives y = 30. The barbs meet their
    /// spoke 26 from the centre.
    /// </summary>
    private static SKPath Flake =>
        Stroke(
            "M50 50 L50 10 M50 50 L84.6 30 M50 50 L84.6 70 M50 50 L50 90 M50 50 L15.4 70 M50 50 L15.4 30"
                + " M39 13 L50 24 L61 13 M76.5 22 L72.5 37 L87.5 41 M87.5 59 L72.5 63 L76.5 78"
                + " M61 87 L50 76 L39 87 M23.5 78 L27.5 63 L12.5 59 M12.5 41 L27.5 37 L23.5 22",
            7.5f
        );
}

/*
 * Builds icons for money, keys, chests and rewards as static Sprite properties, each filled once
 * by its initializer, so later reads return the stored value. Each initializer hands Draw a lambda
 * that chains calls on a pen, with outlines from Shapes or from SVG path strings. Coordinates lie
 * on a grid of about 100 by 100, with y growing downward. Call order is stacking order: later
 * shapes cover earlier ones, and a Turn governs the shapes after it until the next Turn.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>
    /// The inner disc sits one unit higher than the outer one, so the rim is 10 units wide at the
    /// top and 12 at the bottom.
    /// </summary>
    public static Sprite Coin { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 50, 40), 0xFFB81F)
                .Part(Circle(50, 49, 29), 0xFFD94A, shade: 0.6f, gloss: 0.0f, foot: 0xFFC02A)
                .Inlay(Star(50, 49, 5, 19, 9, 3), 0xE88A12, shade: 0.3f, gloss: 0.4f)
                .Flat("M24 38 Q30 22 46 17 L52 22 Q34 28 29 43 Z", 0xFFFFFF, 0.82f)
        );

    /// <summary>
    /// White and dark overlays at different opacities tint one pink base into facets that meet at
    /// 50 40. The sliver from 50 to 68 at y 40 stays plain pink. GemShape repeats this outline, so
    /// change both together.
    /// </summary>
    public static Sprite Gem { get; } =
        Draw(pen =>
            pen.Solid(Svg("M30 14 L70 14 L91 40 L50 90 L9 40 Z", 3), 0xFF4FB0, shade: 0.6f)
                .Flat("M30 15 L50 40 L9 40 Z", 0xFFFFFF, 0.40f)
                .Flat("M70 15 L50 40 L91 40 Z", 0xFFFFFF, 0.20f)
                .Flat("M30 15 L70 15 L50 40 Z", 0xFFFFFF, 0.60f)
                .Flat("M9 40 L50 40 L50 90 Z", 0xFFFFFF, 0.19f)
                .Flat("M91 40 L68 40 L50 90 Z", 0x500050, 0.25f)
                .Flat(Star(30, 28, 4, 11, 2.6f), 0xFFFFFF)
        );

    /// <summary>Keys of chests and the Vault.</summary>
    public static Sprite NestEgg { get; } =
        Draw(pen =>
            pen.Solid("M50 6 Q78 14 78 46 Q78 68 50 68 Q22 68 22 46 Q22 14 50 6 Z", 0xFFE7B5, shade: 0.7f)
                .Flat(Circle(40, 30, 4.5f), 0xE0954A, 0.8f)
                .Flat(Circle(58, 24, 3.5f), 0xE0954A, 0.8f)
                .Flat(Circle(62, 42, 5), 0xE0954A, 0.8f)
                .Solid("M6 52 Q26 64 50 62 Q74 64 94 52 Q96 90 50 93 Q4 90 6 52 Z", 0xC98A45)
                .Line("M16 64 Q34 76 54 72 M26 80 Q50 88 78 76 M60 68 Q74 68 86 62 M40 84 L48 76", 0x7A4522, 3.4f, 0.8f)
        );

    /// <summary>
    /// The ring comes before the cup, whose right edge at x 76 hides the ring's inner part and
    /// leaves a handle.
    /// </summary>
    public static Sprite Tea { get; } =
        Draw(pen =>
            pen.Solid(Ring(74, 54, 19, 9), 0xF3F6FF)
                .Solid("M10 38 L76 38 Q78 84 43 88 Q8 84 10 38 Z", 0xF3F6FF, shade: 0.8f)
                .Part(Oval(43, 40, 32, 9), 0x9CCB3B, shade: 0.5f, gloss: 0.3f)
                .Part("M43 54 Q60 58 54 74 Q36 74 34 60 Q36 55 43 54 Z", 0x57B947, shade: 0.5f, gloss: 0.5f)
                .Line("M50 59 L40 71", 0x2C6E2C, 2.6f)
                .Solid(Stroke("M32 24 Q26 16 33 8 M52 24 Q46 16 53 8", 5.5f), 0xFFFFFF, shade: 0.2f)
        );

    /// <summary>
    /// Turn comes first so that the whole ticket leans as one. The side notches are curves pulled
    /// towards x 84 and 16, but a quadratic curve goes only halfway to its control point, so they
    /// are 5 units deep, not 10.
    /// </summary>
    public static Sprite Ticket { get; } =
        Draw(pen =>
            pen.Turn(-14)
                .Solid(Svg("M6 28 L94 28 L94 42 Q84 50 94 58 L94 74 L6 74 L6 58 Q16 50 6 42 Z", 3), 0xFF5B6E)
                .Flat(Svg("M14 35 L86 35 L86 67 L14 67 Z", 3), 0xFFFFFF, 0.22f)
                .Line("M70 34 L70 38 M70 45 L70 49 M70 56 L70 60 M70 66 L70 68", 0x8E1B38, 3)
                .Inlay(Star(42, 52, 5, 15, 7, 2), 0xFFD94A, shade: 0.5f)
        );

    /// <summary>
    /// Both stars stand clear above the mound: the larger ends at y 43, where the slope below it is
    /// still lower.
    /// </summary>
    public static Sprite Dust { get; } =
        Draw(pen =>
            pen.Solid(
                    "M8 80 Q10 62 28 60 Q32 36 50 34 Q68 36 73 58 Q91 62 92 80 Q92 88 82 88 L18 88 Q8 88 8 80 Z",
                    0x8F6BFF,
                    shade: 0.8f
                )
                .Flat(Circle(40, 62, 5), 0xFFFFFF, 0.56f)
                .Flat(Circle(62, 70, 4), 0xFFFFFF, 0.50f)
                .Flat(Circle(28, 77, 4), 0xFFFFFF, 0.44f)
                .Flat(Circle(54, 50, 3), 0xFFFFFF, 0.56f)
                .Solid(Star(72, 26, 4, 17, 5, 1), 0xE7DCFF, shade: 0.2f)
                .Solid(Star(30, 26, 4, 12, 3.6f, 1), 0xCDB8FF, shade: 0.2f)
        );

    /// <summary>
    /// Written upright along x 50, then tilted by the Turn. Shaft and teeth are three closed
    /// outlines in one path, so they are shaded in one call. The collar comes last to cover the
    /// joint of ring and shaft.
    /// </summary>
    public static Sprite Key { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(
                    "M45 44 L55 44 L55 94 L45 94 Z M55 70 L70 70 L70 79 L55 79 Z M55 84 L66 84 L66 93 L55 93 Z",
                    0xFFB526,
                    shade: 0.8f
                )
                .Solid(Ring(50, 27, 22, 9), 0xFFC93A)
                .Solid(Box(41, 46, 18, 8, 3), 0xFFD95C, shade: 0.5f)
        );

    /// <summary>
    /// The straps run from y 16 to 88 across lid and box, so they must follow both. The rim then
    /// covers the straps, and the lock covers the rim.
    /// </summary>
    public static Sprite Chest { get; } =
        Draw(pen =>
            pen.Solid(Box(8, 46, 84, 42, 6), 0xB5652C)
                .Solid("M8 48 Q8 16 34 16 L66 16 Q92 16 92 48 Z", 0xCF7B36)
                .Part("M20 17 L32 16 L32 88 L20 88 Z", 0xFFC232, shade: 0.7f)
                .Part("M68 16 L80 17 L80 88 L68 88 Z", 0xFFC232, shade: 0.7f)
                .Solid(Box(6, 43, 88, 10, 3), 0xFFCF4A, shade: 0.7f)
                .Solid(Box(38, 38, 24, 28, 6), 0xFFDD6A)
                .Flat(Circle(50, 49, 4.4f), 0x3A1A10)
                .Flat("M48 50 L52 50 L54 60 L46 60 Z", 0x3A1A10)
        );

    /// <summary>
    /// The second Turn gives the front card its own tilt. The star shares it and sits at the box's
    /// middle: 34 + 25 = 59, 14 + 35 = 49.
    /// </summary>
    public static Sprite Card { get; } =
        Draw(pen =>
            pen.Turn(-12)
                .Solid(Box(14, 14, 50, 70, 8), 0x3F87E8)
                .Turn(10)
                .Solid(Box(34, 14, 50, 70, 8), 0xF6EFE0, shade: 0.4f)
                .Part(Star(59, 49, 5, 18, 9, 2), 0xFFB92A, shade: 0.5f)
        );

    /// <summary>
    /// The ribbon spans lid and body, from 28 to 28 + 62 = 90. ThankYouBox returns this same icon,
    /// so a change shows there too.
    /// </summary>
    public static Sprite Gift { get; } =
        Draw(pen =>
            pen.Solid(Box(14, 42, 72, 48, 6), 0x9A55F0)
                .Solid(Box(8, 28, 84, 20, 6), 0xB074FF)
                .Part(Box(42, 28, 16, 62, 1), 0xFFC93A)
                .Solid(
                    "M50 28 Q22 30 22 16 Q24 4 38 10 Q48 16 50 28 Z M50 28 Q78 30 78 16 Q76 4 62 10 Q52 16 50 28 Z",
                    0xFFC93A,
                    shade: 0.7f
                )
        );

    /// <summary>
    /// The bowl is drawn late to hide the handles' inner halves and the top of the stem; the base
    /// hides the stem's foot.
    /// </summary>
    public static Sprite Trophy { get; } =
        Draw(pen =>
            pen.Solid(Ring(22, 32, 17, 9), 0xFFB526)
                .Solid(Ring(78, 32, 17, 9), 0xFFB526)
                .Solid(Box(42, 58, 16, 22, 2), 0xE8951C)
                .Solid(Box(24, 76, 52, 15, 5), 0x8A4B24)
                .Solid("M20 10 L80 10 Q82 64 50 66 Q18 64 20 10 Z", 0xFFC93A)
                .Inlay(Star(50, 34, 5, 14, 7, 1), 0xFFF3C0, shade: 0.3f)
        );

    /// <summary>
    /// The balls cover the three tips. The side ones sit one unit inward of their tips, so they end
    /// at 7 - 6 = 1 and 93 + 6 = 99, inside the grid.
    /// </summary>
    public static Sprite Crown { get; } =
        Draw(pen =>
            pen.Solid(Svg("M10 84 L6 28 L30 48 L50 12 L70 48 L94 28 L90 84 Z", 3), 0xFFC22E)
                .Part(Box(10, 70, 80, 16, 3), 0xFFDD6A)
                .Part(Circle(50, 54, 8), 0xFF3F7C, shade: 0.6f)
                .Solid(Circle(50, 12, 7), 0xFF5B6E)
                .Solid(Circle(7, 27, 6), 0x4FA8FF)
                .Solid(Circle(93, 27, 6), 0x4FA8FF)
        );
}

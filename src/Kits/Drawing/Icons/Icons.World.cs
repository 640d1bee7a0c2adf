/*
 * Draws places, people and things of the world as static sprites, made once and then handed out
 * again. There is no turning or fitting here, so the numbers are final positions on the field of
 * about 100 by 100. Depth comes from order alone: parts at the back are drawn first and run a
 * little way under those in front, and these overlaps hide the joints.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>
    /// The faint dark layer covers the middle panel between the folds at 36 and 64. In the route, T
    /// mirrors the last control point (30, 50) about (42, 58), which gives (54, 66) and a smooth
    /// bend.
    /// </summary>
    public static Sprite Map { get; } =
        Draw(pen =>
            pen.Solid(Svg("M10 22 L36 12 L64 22 L90 12 L90 78 L64 88 L36 78 L10 88 Z", 3), 0xF8DFA6, shade: 0.5f)
                .Flat("M36 13 L64 23 L64 87 L36 77 Z", 0xA05A10, 0.19f)
                .Line("M20 70 Q30 50 42 58 T66 42", 0xD64A2C, 5)
                .Line("M70 28 L82 40 M82 28 L70 40", 0xD64A2C, 6)
        );

    /// <summary>
    /// Legs, comb and beak come before the body, which covers their roots; the eye and wattle come
    /// after it.
    /// </summary>
    public static Sprite Hen { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M42 82 L42 94 M58 82 L58 94", 6), 0xFF9A2B)
                .Solid("M60 18 Q58 4 67 8 Q72 -1 78 7 Q88 4 85 18 Z", 0xF2453F)
                .Solid("M84 27 L98 33 L84 40 Z", 0xFFB526)
                .Solid(
                    "M6 30 Q22 28 30 42 Q50 48 56 30 Q58 12 73 12 Q88 13 88 31 L88 50 Q86 84 50 86 Q12 84 6 30 Z",
                    0xFFF6E6,
                    shade: 0.8f
                )
                .Part("M26 54 Q44 48 62 54 Q58 76 40 74 Q28 70 26 54 Z", 0xF3DDBB, shade: 0.6f)
                .Flat(Circle(76, 27, 4.6f), 0x2B1A3C)
                .Inlay("M82 40 Q90 48 83 54 Q76 48 82 40 Z", 0xF2453F, shade: 0.4f)
        );

    /// <summary>
    /// The seal comes last and is centred on the flap's point, at y = 56.
    /// </summary>
    public static Sprite Letter { get; } =
        Draw(pen =>
            pen.Solid(Box(6, 20, 88, 62, 8), 0xFFF1D2, shade: 0.6f)
                .Part("M9 24 L91 24 L54 56 Q50 59 46 56 Z", 0xFFE0A8, shade: 0.5f)
                .Solid(Circle(50, 56, 11), 0xF2453F)
        );

    /// <summary>A rune, which opens the next door.</summary>
    public static Sprite Rune { get; } =
        Draw(pen =>
            pen.Solid(Svg("M24 14 L66 6 L88 28 L82 82 L40 94 L12 68 Z", 4), 0x7F78A8)
                .Glow(50, 50, 36, 0x5FE8FF, 0.55f)
                .Line("M46 22 L46 80 M46 30 L66 46 L46 60 M32 70 L46 58", 0xC4FBFF, 7.5f)
        );

    public static Sprite Door { get; } =
        Draw(pen =>
            pen.Solid("M12 93 L12 42 Q12 6 50 6 Q88 6 88 42 L88 93 Z", 0x8D93B4)
                .Part("M24 92 L24 44 Q24 18 50 18 Q76 18 76 44 L76 92 Z", 0xC27A3C)
                .Line("M41 22 L41 90 M59 22 L59 90", 0x6B3818, 3)
                .Inlay(Circle(68, 60, 5.5f), 0xFFD95C)
        );

    /// <summary>
    /// The figure in front is drawn second and covers the other between x = 50 and 70.
    /// </summary>
    public static Sprite People { get; } =
        Draw(pen =>
            pen.Solid("M50 88 Q50 52 74 52 Q98 52 98 88 Z", 0x2FA6A0)
                .Solid(Circle(74, 34, 16), 0xE8A878, shade: 0.7f)
                .Solid("M2 92 Q2 52 36 52 Q70 52 70 92 Z", 0x3B9DFF)
                .Solid(Circle(36, 30, 20), 0xF6B98E, shade: 0.7f)
        );

    /// <summary>
    /// The chimney's foot, at y = 40, ends within the roof's slope, which is drawn over it.
    /// </summary>
    public static Sprite Home { get; } =
        Draw(pen =>
            pen.Solid(Box(68, 12, 13, 28, 2), 0xB5652C)
                .Solid(Box(18, 42, 64, 48, 4), 0xFBE9C9, shade: 0.6f)
                .Solid(Svg("M50 6 L96 48 L84 56 L50 26 L16 56 L4 48 Z", 3), 0xE2603F)
                .Part("M40 90 L40 66 Q50 54 60 66 L60 90 Z", 0xA9784C)
        );

    /// <summary>
    /// The rolls are 17 high with a corner of 8.5, half of that, so their ends are fully round.
    /// They cover the paper's upper and lower edges.
    /// </summary>
    public static Sprite Quest { get; } =
        Draw(pen =>
            pen.Solid(Box(18, 14, 64, 72, 3), 0xFFEFC8, shade: 0.5f)
                .Line("M34 38 L66 38 M34 50 L66 50 M34 62 L54 62", 0xA8743C, 5)
                .Solid(Box(8, 6, 84, 17, 8.5f), 0xE8C078)
                .Solid(Box(8, 77, 84, 17, 8.5f), 0xE8C078)
                .Solid(Circle(70, 64, 9), 0xF2453F)
        );

    /// <summary>
    /// The awning's scallops dip to 48 and the white stripes to 47, so the stripes stay inside the
    /// red.
    /// </summary>
    public static Sprite Shop { get; } =
        Draw(pen =>
            pen.Solid(Box(14, 40, 72, 50, 4), 0xFBE9C9, shade: 0.6f)
                .Part(Box(24, 56, 24, 34, 3), 0xA9784C)
                .Part(Box(56, 56, 22, 18, 3), 0x9FE8FF, shade: 0.5f)
                .Solid(
                    "M12 10 L88 10 L98 40 Q90 54 79 42 Q69 54 59 42 Q50 54 41 42 Q31 54 21 42 Q10 54 2 40 Z",
                    0xFF5B6E
                )
                .Flat("M28 11 L43 11 L40 42 Q31 52 21 42 Z M57 11 L72 11 L79 42 Q69 52 60 42 Z", 0xFFFFFF, 0.85f)
        );

    /// <summary>
    /// The cloth starts at x = 24, exactly where the pole ends.
    /// </summary>
    public static Sprite Flag { get; } =
        Draw(pen =>
            pen.Solid(Box(14, 4, 10, 92, 4), 0xB9713A).Solid(Svg("M24 10 L90 14 L74 34 L90 56 L24 56 Z", 3), 0xF2453F)
        );
}

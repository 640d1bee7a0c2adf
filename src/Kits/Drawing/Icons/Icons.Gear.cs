/*
 * Draws tools, weapons, armour and other gear, one sprite to a property, with nothing shared
 * between the chains. The long tools are laid out upright along x 50 and slanted by a Turn at the
 * start, so their parts can be measured on a straight axis. Several drawings get a darker or
 * lighter side from a half-clear Flat over the body, whose points repeat those of the shape below
 * and have to move with it.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>
    /// The grain marks come right after the handle and repeat every 10 units. The head and its
    /// block follow, so they hide the handle's upper end at y 20.
    /// </summary>
    public static Sprite Pickaxe { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(44.5f, 20, 11, 78, 5), 0xB9713A)
                .Flat(
                    "M46 62 L54 58 L54 63 L46 67 Z M46 72 L54 68 L54 73 L46 77 Z M46 82 L54 78 L54 83 L46 87 Z",
                    0x401808,
                    0.44f
                )
                .Solid(Svg("M2 40 Q18 8 50 8 Q82 8 98 40 Q78 27 62 27 L38 27 Q22 27 2 40 Z", 2), 0xC3D3EA)
                .Solid(Box(38, 8, 24, 24, 5), 0x7D8FB0)
        );

    /// <summary>The digger's shovel, which is also a weapon.</summary>
    public static Sprite Shovel { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(44.5f, 6, 11, 58, 5), 0xB9713A)
                .Solid(Stroke("M36 4 L64 4 M38 4 Q38 16 50 18 Q62 16 62 4", 7), 0x8A4B24)
                .Solid(Svg("M30 52 L70 52 L70 76 Q66 96 50 104 Q34 96 30 76 Z", 3), 0xC3D3EA)
                .Flat("M50 56 L66 56 L66 76 Q62 92 50 98 Z", 0x4A5F9A, 0.3f)
                .Part(Box(41, 46, 18, 16, 4), 0x7D8FB0)
        );

    /// <summary>
    /// The blade ends at y 66 and the grip starts at 70. The guard is painted later and covers 66
    /// to 75.5 in the middle, which closes that gap. The sword is over 100 long, but after the turn
    /// it lies on the diagonal, where there is room.
    /// </summary>
    public static Sprite Sword { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Svg("M40 66 L40 16 L50 0 L60 16 L60 66 Z", 1), 0xD5E4F8, shade: 0.5f)
                .Flat("M50 3 L60 17 L60 66 L50 66 Z", 0x4A5F9A, 0.33f)
                .Solid(Box(45, 70, 10, 22, 3), 0x9A4A2C)
                .Solid(Svg("M26 62 Q50 70 74 62 L76 71 Q50 80 24 71 Z", 3), 0xFFBC2E)
                .Solid(Circle(50, 95, 6.5f), 0xFFBC2E)
        );

    /// <summary>
    /// The plume goes down to y 24 and the helmet starts at 16, so painting the plume first hides
    /// its foot. The outline leaves the face open between x 38 and 62, and the nose guard comes
    /// last to hang into it.
    /// </summary>
    public static Sprite Helmet { get; } =
        Draw(pen =>
            pen.Solid("M50 4 Q58 -2 66 8 Q58 12 56 24 L44 24 Q42 10 50 4 Z", 0xFF4A4A)
                .Solid(
                    "M14 56 Q14 16 50 16 Q86 16 86 56 L86 80 Q86 88 78 88 L66 88 L62 62 L38 62 L34 88 L22 88 Q14 88 14 80 Z",
                    0xA9BCD8
                )
                .Solid("M12 48 Q50 36 88 48 L88 60 Q50 48 12 60 Z", 0xFFC232, shade: 0.7f)
                .Part("M45 18 L55 18 L56 72 L50 80 L44 72 Z", 0xFFD25A, shade: 0.6f)
        );

    /// <summary>
    /// The outline looks like Torso but is separate. The gem's lower tip at 50 53 meets the lower
    /// edge of the breastplate, which is also at 53 in the middle.
    /// </summary>
    public static Sprite Armour { get; } =
        Draw(pen =>
            pen.Solid(
                    Svg("M30 12 Q50 28 70 12 L92 24 L84 50 L78 48 L76 84 Q50 96 24 84 L22 48 L16 50 L8 24 Z", 3),
                    0x8FB2E6
                )
                .Part(Svg("M33 20 Q50 34 67 20 L64 48 Q50 58 36 48 Z", 3), 0xB4D0F7, shade: 0.6f)
                .Part("M24 66 Q50 76 76 66 L76 77 Q50 87 24 77 Z", 0xFFC232, shade: 0.6f)
                .Part(Svg("M50 34 L58 43 L50 53 L42 43 Z", 1), 0xFF4F7B, shade: 0.6f)
        );

    /// <summary>
    /// A single boot. The sole starts at y 82 and the upper ends at 84, so no gap shows.
    /// </summary>
    public static Sprite Boots { get; } =
        Draw(pen =>
            pen.Solid(Svg("M34 8 L66 8 L64 50 Q66 60 80 62 Q94 66 92 84 L34 84 Z", 5), 0xB4622F)
                .Solid(Box(29, 6, 41, 17, 6), 0xFFE2B8)
                .Solid(Svg("M32 82 L94 82 L94 91 L32 91 Z", 3), 0x6B4A3A)
                .Line("M46 36 L60 36 M46 48 L60 48", 0xFFDF9C, 5)
        );

    /// <summary>
    /// The side pouches come first and the body covers 9 units of each: the left one ends at x 26
    /// and the body starts at 17. The clasp comes last, as it lies across the flap's lower edge at
    /// y 54.
    /// </summary>
    public static Sprite Backpack { get; } =
        Draw(pen =>
            pen.Solid("M36 22 Q36 8 50 8 Q64 8 64 22 L57 22 Q57 15 50 15 Q43 15 43 22 Z", 0x8A4B24)
                .Solid(Box(8, 50, 18, 34, 8), 0xB4642D)
                .Solid(Box(74, 50, 18, 34, 8), 0xB4642D)
                .Solid(Box(17, 20, 66, 70, 20), 0xE08A3C)
                .Part(
                    "M17 44 L17 38 Q17 18 38 18 L62 18 Q83 18 83 38 L83 44 Q83 54 73 54 L27 54 Q17 54 17 44 Z",
                    0xF5A653,
                    shade: 0.8f
                )
                .Part(Box(28, 60, 44, 24, 8), 0xC8722F, shade: 0.6f, gloss: 0.5f)
                .Part(Box(43, 42, 14, 20, 4), 0xFFDC64)
        );

    /// <summary>
    /// The thumb is a shape of its own in the same colour as the hand, so change both colours
    /// together. The cuff starts at y 62 and hides the hand's straight end at 66.
    /// </summary>
    public static Sprite Gloves { get; } =
        Draw(pen =>
            pen.Solid(
                    Svg(
                        "M26 46 Q24 14 34 14 Q42 14 42 30 Q42 8 52 8 Q61 8 60 30 Q62 12 70 14 Q79 17 76 40 L74 66 L28 66 Z",
                        4
                    ),
                    0x4FBF6A
                )
                .Solid(Svg("M28 50 Q10 36 10 46 Q10 58 30 70 Z", 3), 0x4FBF6A)
                .Solid(Box(24, 62, 54, 26, 8), 0xFFC232)
        );

    /// <summary>
    /// The prefix on Shapes.Ring sets the shape apart from this property, which has the same name.
    /// The band is 30 - 18 = 12 thick, so its top spans y 32 to 44. The stone goes down to 48 and
    /// covers it there.
    /// </summary>
    public static Sprite Ring { get; } =
        Draw(pen =>
            pen.Solid(Shapes.Ring(50, 62, 30, 18), 0xFFC22E)
                .Solid(Svg("M34 12 L66 12 L78 27 L50 48 L22 27 Z", 2), 0x37D3FF, shade: 0.7f)
                .Flat("M34 12 L50 27 L66 12 Z", 0xFFFFFF, 0.63f)
                .Flat("M22 27 L50 27 L50 48 Z", 0xFFFFFF, 0.31f)
        );

    /// <summary>
    /// The dark half repeats the right side of the blue face, point for point, apart from starting
    /// at y 20 instead of 19. Reshape one and the other must follow.
    /// </summary>
    public static Sprite Shield { get; } =
        Draw(pen =>
            pen.Solid("M50 6 Q68 18 90 18 Q92 72 50 94 Q8 72 10 18 Q32 18 50 6 Z", 0xFFC232)
                .Part(
                    "M50 19 Q64 27 79 28 Q78 66 50 81 Q22 66 21 28 Q36 27 50 19 Z",
                    0x4A9BFF,
                    shade: 0.6f,
                    gloss: 0.8f
                )
                .Flat("M50 20 Q64 27 79 28 Q78 66 50 81 Z", 0x002060, 0.22f)
        );

    /// <summary>
    /// The liquid keeps 6 units away from the glass at its widest, 20 to 80 inside 14 to 86. The
    /// long highlight follows the liquid because it belongs to the glass in front. The neck ring
    /// hides where cork and glass meet.
    /// </summary>
    public static Sprite Potion { get; } =
        Draw(pen =>
            pen.Solid(Box(38, 6, 24, 14, 4), 0xB9743C)
                .Solid(
                    "M40 18 L60 18 L60 36 Q86 44 86 66 Q86 92 50 92 Q14 92 14 66 Q14 44 40 36 Z",
                    0xDFF4FF,
                    shade: 0.4f
                )
                .Inlay(
                    "M20 60 Q34 52 50 60 Q66 68 80 59 Q84 86 50 86 Q16 86 20 60 Z",
                    0xFF3D55,
                    shade: 0.8f,
                    gloss: 0.5f
                )
                .Flat(Circle(60, 73, 4.5f), 0xFFFFFF, 0.50f)
                .Flat(Circle(49, 78, 3), 0xFFFFFF, 0.50f)
                .Flat("M24 58 Q26 47 38 43 L40 48 Q31 52 30 62 Z", 0xFFFFFF, 0.88f)
                .Part(Box(36, 17, 28, 7, 3), 0xEEF8FF, shade: 0.4f)
        );

    /// <summary>
    /// The handle reaches 7 units into the head, which is painted over it. The gold band stands out
    /// 2 units above and below the head.
    /// </summary>
    public static Sprite Hammer { get; } =
        Draw(pen =>
            pen.Turn(40)
                .Solid(Box(44, 34, 12, 62, 5), 0xB9713A)
                .Flat("M46 66 L54 62 L54 67 L46 71 Z M46 78 L54 74 L54 79 L46 83 Z", 0x401808, 0.44f)
                .Solid(Svg("M18 14 L72 14 L82 20 L82 34 L72 41 L18 41 Z", 4), 0xAFC0DA)
                .Part(Box(40, 12, 20, 31, 4), 0xFFC232)
        );

    /// <summary>
    /// The sticks and the fuse are turned, but the spark is placed after Turn(0), in upright
    /// coordinates. A turn of 24 degrees about the middle takes the fuse's end from 62 12 to about
    /// 76 20, and the star sits at 74 20. Work it out again if the angle or the fuse changes.
    /// </summary>
    public static Sprite Dynamite { get; } =
        Draw(pen =>
            pen.Turn(24)
                .Solid(Box(20, 30, 19, 58, 5), 0xEE3B3B)
                .Solid(Box(61, 30, 19, 58, 5), 0xEE3B3B)
                .Solid(Box(40, 26, 20, 64, 5), 0xFF5145)
                .Solid(Box(16, 50, 68, 13, 3), 0x5A4452, shade: 0.6f, gloss: 0.4f)
                .Line("M50 26 Q50 12 62 12", 0xE9D3A0, 5)
                .Turn(0)
                .Solid(Star(74, 20, 8, 17, 8), 0xFFD53A, shade: 0.2f)
        );

    /// <summary>
    /// The glow just fits the glass: 58 - 24 and 58 + 24 are y 34 and 82, the ends of the box. It
    /// comes before the flame, which stays sharp on top.
    /// </summary>
    public static Sprite Lamp { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M32 30 Q34 6 50 6 Q66 6 68 30", 7), 0x8D9CBC)
                .Solid(Box(26, 24, 48, 14, 5), 0xC9793B)
                .Solid(Box(24, 34, 52, 48, 8), 0xFFE9A0, shade: 0.4f)
                .Glow(50, 58, 24, 0xFF9A2B, 0.9f)
                .Inlay("M50 42 Q62 54 60 64 Q58 74 50 74 Q42 74 40 64 Q40 54 50 42 Z", 0xFFD94A, shade: 0.3f)
                .Solid(Box(20, 78, 60, 14, 5), 0xC9793B)
        );
}

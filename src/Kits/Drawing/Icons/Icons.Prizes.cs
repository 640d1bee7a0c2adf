/*
 * Holds the icons for prizes, their boxes and card work, built like the others in this class: Draw
 * receives a lambda, and the lambda stacks shapes on a pen from back to front. ThankYouBox is the
 * exception, since it stores nothing and returns Gift at each read; it therefore does not depend
 * on the order in which the parts of this class are initialized, which C# leaves open. Turn sets
 * an angle and does not add to the last one: Merge leans its side cards by -18 and 18, then uses
 * Turn(0) to draw the front card upright. Match runs from y -4 to 104 before its tilt.
 */
using static Kits.Shapes;

namespace Kits;

/// <summary>Icons for prizes, for the boxes that they come in, and for work with cards.</summary>
public static partial class Icons
{
    /// <summary>A badge, which beaten clerks leave behind.</summary>
    public static Sprite NameBadge { get; } =
        Draw(pen =>
            pen.Turn(-8)
                .Solid(Box(8, 30, 84, 52, 10), 0xE2503F)
                .Part(Box(16, 46, 68, 28, 5), 0xFFF4DC, shade: 0.4f)
                .Line("M26 56 L62 56", 0x5A3A5E, 5)
                .Line("M26 66 L50 66", 0x9A7F96, 4)
                .Solid(Circle(50, 26, 9), 0xFFC93A)
                .Flat(Circle(47, 23, 3), 0xFFFFFF, 0.9f)
        );

    /// <summary>Five cards become one of the next rarity.</summary>
    public static Sprite Merge { get; } =
        Draw(pen =>
            pen.Turn(-18)
                .Solid(Box(6, 30, 38, 52, 6), 0x4FA8FF)
                .Turn(18)
                .Solid(Box(56, 30, 38, 52, 6), 0x4FA8FF)
                .Turn(0)
                .Solid(Box(27, 16, 46, 64, 7), 0xB668FF)
                .Part(Shapes.Star(50, 48, 5, 17, 8, 2), 0xFFD94A, shade: 0.5f)
        );

    /// <summary>Grinds spare cards to dust.</summary>
    public static Sprite Mill { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M50 20 L50 10 L82 10", 7), 0xA9B8D4)
                .Solid(Circle(84, 12, 8), 0xE2503F)
                .Solid("M22 44 Q22 20 50 20 Q78 20 78 44 Z", 0xA9B8D4)
                .Solid(Svg("M18 42 L82 42 L86 90 L14 90 Z", 4), 0xB9713A)
                .Part(Box(30, 58, 40, 22, 4), 0x7A4426, shade: 0.7f)
                .Inlay("M34 78 Q36 66 44 67 Q50 58 57 66 Q66 66 66 78 Z", 0xA884FF, shade: 0.5f)
                .Flat(Circle(50, 54, 3.4f), 0xFFD95C)
        );

    /// <summary>The seal on the lease and on everything official.</summary>
    public static Sprite WaxSeal { get; } =
        Draw(pen =>
            pen.Solid(Svg("M30 60 L22 98 L36 88 L46 99 L54 66 Z", 2), 0xFFC93A)
                .Solid(Svg("M70 60 L78 98 L64 88 L54 99 L46 66 Z", 2), 0xFFC93A)
                .Solid(
                    "M50 6 Q62 0 70 10 Q86 12 86 28 Q97 40 88 52 Q88 68 72 72 Q62 84 50 76 Q36 84 28 72 Q12 68 13 52 Q3 40 14 28 Q14 12 30 10 Q38 0 50 6 Z",
                    0xE23A4C
                )
                .Part(Circle(50, 41, 25), 0xF0566A, shade: 0.9f, gloss: 0.2f)
                .Inlay(Svg("M50 24 L65 37 L60 37 L60 55 L40 55 L40 37 L35 37 Z", 2), 0xA81E38, shade: 0.3f, gloss: 0.2f)
        );

    /// <summary>
    /// The crescent is a single closed path: down the outer edge, round the lower tip, and back up
    /// the inner edge to its start at 60 6, so Z adds no straight side. The middle of a quadratic
    /// curve goes only halfway to its control point. The inner edge from 50 52 by 44 26 to 60 6
    /// thus passes through 49.5 27.5, not 44 26. That leaves the hollow free for the star, whose
    /// left tip is at 76 - 15 = 61. The two spots must stay on the body; the one at 32 56 spans x
    /// 27 to 37 there.
    /// </summary>
    public static Sprite Moon { get; } =
        Draw(pen =>
            pen.Solid("M60 6 Q28 8 18 40 Q12 80 50 92 Q76 96 90 74 Q60 78 50 52 Q44 26 60 6 Z", 0xFFE9A8)
                .Flat(Circle(32, 56, 5), 0xE0B060, 0.5f)
                .Flat(Circle(46, 76, 4), 0xE0B060, 0.5f)
                .Solid(Shapes.Star(76, 30, 4, 15, 5, 1), 0xFFF6D8, shade: 0.2f)
        );

    /// <summary>Its handle turns the Refund Wheel.</summary>
    public static Sprite CashRegister { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M84 60 L94 24", 6), 0xA9B8D4)
                .Solid(Circle(95, 20, 8), 0xE2503F)
                .Solid(Box(26, 8, 48, 22, 5), 0xFFC93A)
                .Part(Box(32, 13, 36, 12, 2), 0xFFF4DC, shade: 0.4f)
                .Line("M40 19 L60 19", 0xB0304A, 4)
                .Solid(Svg("M20 34 L80 34 L88 66 L12 66 Z", 4), 0xE8A030)
                .Flat(Circle(34, 46, 4), 0xFFF4DC)
                .Flat(Circle(50, 46, 4), 0xFFF4DC)
                .Flat(Circle(66, 46, 4), 0xFFF4DC)
                .Flat(Circle(30, 57, 4), 0xFFF4DC)
                .Flat(Circle(50, 57, 4), 0xFFF4DC)
                .Flat(Circle(70, 57, 4), 0xFFF4DC)
                .Solid(Box(6, 66, 88, 24, 5), 0xC07A2C)
                .Part(Box(38, 74, 24, 8, 4), 0xFFDD6A)
        );

    /// <summary>A free crate of jam.</summary>
    public static Sprite JamCrate { get; } =
        Draw(pen =>
            pen.Solid(Box(22, 12, 24, 40, 6), 0xD8324A)
                .Solid(Box(54, 12, 24, 40, 6), 0xFFA03C)
                .Solid(Box(19, 6, 30, 12, 4), 0xF4ECDC)
                .Solid(Box(51, 6, 30, 12, 4), 0xF4ECDC)
                .Solid(Box(8, 42, 84, 48, 4), 0xC98A4A)
                .Line("M12 58 L88 58 M12 74 L88 74", 0x7A4A24, 3.4f, 0.8f)
                .Solid(Box(16, 42, 10, 48, 2), 0xB07036)
                .Solid(Box(74, 42, 10, 48, 2), 0xB07036)
        );

    /// <summary>
    /// The tapes repeat the box's measurements, so they must change with it: the upright one has
    /// its top 24 and height 66, the level one its left edge 10 and width 80. They cross at 43 + 7
    /// = 50 and 50 + 6 = 56, which is the centre of the seal. The crossing is 14 by 12, so its
    /// corners lie about 9.2 units from that centre, and the seal's radius of 11 covers them. The
    /// bow is one path that starts and ends at 50 26, two units below the box's top edge, so no gap
    /// shows between them.
    /// </summary>
    public static Sprite Parcel { get; } =
        Draw(pen =>
            pen.Solid(Box(10, 24, 80, 66, 5), 0xD9A066)
                .Part(Box(43, 24, 14, 66, 1), 0xF3E6C8, shade: 0.6f)
                .Part(Box(10, 50, 80, 12, 1), 0xF3E6C8, shade: 0.6f)
                .Solid("M50 26 Q26 28 28 14 Q32 4 50 24 Q68 4 72 14 Q74 28 50 26 Z", 0xF3E6C8)
                .Solid(Circle(50, 56, 11), 0xE23A4C)
        );

    /// <summary>A real strongbox, not the enemy that looks like one.</summary>
    public static Sprite Strongbox { get; } =
        Draw(pen =>
            pen.Solid(Box(16, 84, 14, 11, 3), 0x4A5478)
                .Solid(Box(70, 84, 14, 11, 3), 0x4A5478)
                .Solid(Box(8, 12, 84, 76, 8), 0x7D8FC4)
                .Part(Box(18, 22, 64, 56, 5), 0x94A8DC, shade: 0.8f)
                .Solid(Ring(50, 50, 19, 10), 0xFFC93A)
                .Solid(Stroke("M50 30 L50 70 M30 50 L70 50", 6), 0xFFDD6A)
        );

    /// <summary>The town's gift for everything that is built.</summary>
    public static Sprite ThankYouBox => Gift;

    /// <summary>The spark at the end of a burning fuse.</summary>
    public static Sprite Spark { get; } =
        Draw(pen =>
            pen.Solid(Shapes.Star(50, 50, 8, 44, 19), 0xFFB22C, shade: 0.3f)
                .Flat(Shapes.Star(50, 50, 8, 25, 11), 0xFFF6C0)
        );

    /// <summary>A burning match, the first light in the game.</summary>
    public static Sprite Match { get; } =
        Draw(pen =>
            pen.Turn(-24)
                .Solid(Box(46, 34, 8, 70, 3), 0xE8C48A)
                .Solid("M50 -4 Q66 14 64 28 Q62 42 50 43 Q38 42 36 28 Q36 16 50 -4 Z", 0xFF9A2C)
                .Inlay("M50 12 Q58 24 57 31 Q56 38 50 38 Q44 38 43 31 Q43 24 50 12 Z", 0xFFF0A0, shade: 0.2f)
        );

    /// <summary>A clerk of the Office, with big ears and a pen behind one of them.</summary>
    public static Sprite Nib { get; } =
        Draw(pen =>
            pen.Solid("M22 48 Q0 22 4 14 Q20 12 34 34 Z", 0x86BF3F)
                .Solid("M78 48 Q100 22 96 14 Q80 12 66 34 Z", 0x86BF3F)
                .Solid(Stroke("M76 52 L94 6", 5.5f), 0xFFC93A)
                .Solid(Svg("M70 62 L79 53 L72 50 Z", 1), 0x3A3058)
                .Solid("M20 50 Q20 18 50 18 Q80 18 80 50 Q82 88 50 90 Q18 88 20 50 Z", 0x95D048)
                .Inlay(Oval(38, 50, 9.5f, 11), 0xFFFFFF, shade: 0.3f, gloss: 0)
                .Inlay(Oval(62, 50, 9.5f, 11), 0xFFFFFF, shade: 0.3f, gloss: 0)
                .Flat(Circle(40, 52, 4.6f), 0x2B1A3C)
                .Flat(Circle(60, 52, 4.6f), 0x2B1A3C)
                .Line("M28 36 L44 41 M72 36 L56 41", 0x3E6A1C, 4.4f)
                .Line("M38 73 Q50 68 62 73", 0x2B4A14, 4)
        );
}

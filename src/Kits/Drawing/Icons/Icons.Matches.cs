/*
 * Draws the star ores, the token and the till, and then garden things and tools such as the stove,
 * the rake and the dice. The three ores go through StarOre, which holds one drawing and takes the
 * colour, while the other sprites have a chain of their own. As elsewhere in Icons, a chain paints
 * from back to front. The clothes line of Washing depends on that: one path is drawn dark at width
 * 7 and again light at width 3, which leaves a dark edge of 2 on both sides.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>The ores of the matches at night. The rarer one is, the warmer is its colour.</summary>
    public static Sprite EveningStar { get; } = StarOre(0x3FE0FF);
    /// <summary>
    /// Gives only the colour. The compiler adds the name of the property, here "NightStar", as the
    /// second argument.
    /// </summary>
    public static Sprite NightStar { get; } = StarOre(0xFFC23A);
    /// <summary>
    /// Another ore can be added in the same way, with a property of its own, since the name is
    /// taken from the property that calls.
    /// </summary>
    public static Sprite MorningStar { get; } = StarOre(0xFF6FC0);

    /// <summary>
    /// The attribute makes the compiler fill in the name of the property whose initializer calls
    /// this, and the method hands it on to Draw, so the sprites get different names though they
    /// share one lambda. Renaming a property therefore changes the name that Draw receives. The
    /// default value is there because the attribute needs an optional parameter. The colour is used
    /// for the large star and for the small one at its upper right, and the pale star between them
    /// is white at 0.45, so the ore's colour shows through.
    /// </summary>
    private static Sprite StarOre(uint color, [System.Runtime.CompilerServices.CallerMemberName] string name = "") =>
        Draw(
            pen =>
                pen.Solid(Svg("M50 8 L64 35 L94 40 L72 61 L77 91 L50 77 L23 91 L28 61 L6 40 L36 35 Z", 5), color)
                    .Flat("M50 31 L57 45 L72 47 L61 58 L64 73 L50 66 L36 73 L39 58 L28 47 L43 45 Z", 0xFFFFFF, 0.45f)
                    .Solid(Svg("M86 3 L88 14 L99 18 L89 24 L89 36 L80 28 L69 31 L74 21 L67 11 L79 12 Z", 2), color),
            name
        );

    /// <summary>The money of one match. It has six sides, so that nobody takes it for a coin.</summary>
    public static Sprite Token { get; } =
        Draw(pen =>
            pen.Solid(Polygon(50, 50, 6, 45, 5), 0xF2B33A)
                .Part(Polygon(50, 49.5f, 6, 31, 4), 0x4A5CC4, shade: 0.8f, gloss: 0.3f)
                .Inlay(
                    "M57 31 Q38 34 38 50 Q38 66 57 69 Q67 69 71 62 Q54 62 53 50 Q53 38 70 37 Q66 31 57 31 Z",
                    0xFFF0B4,
                    shade: 0.2f
                )
                .Flat("M17 38 L42 14 L50 11 L50 17 L22 40 Z", 0xFFFFFF, 0.75f)
        );

    /// <summary>Barnaby's till, as it stands on the market at night.</summary>
    public static Sprite Till { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 10, 9), 0xFFE36A)
                .Solid(Box(16, 14, 68, 28, 7), 0xFFC62E)
                .Part(Box(22, 20, 56, 16, 4), 0x2B2340, shade: 0.2f, gloss: 0)
                .Line(
                    "M30 24 L30 32 M42 24 Q38 28 42 32 Q46 28 42 24 M56 24 Q52 28 56 32 Q60 28 56 24 M70 24 Q66 28 70 32 Q74 28 70 24",
                    0xFFF3C0,
                    2.6f
                )
                .Solid(Svg("M14 42 L86 42 L95 74 L5 74 Z", 4), 0xE8434F)
                .Flat(Circle(24, 51, 4.6f), 0xFFF3DC)
                .Flat(Circle(37, 51, 4.6f), 0xFFF3DC)
                .Flat(Circle(50, 51, 4.6f), 0xFFF3DC)
                .Flat(Circle(63, 51, 4.6f), 0xFFF3DC)
                .Flat(Circle(76, 51, 4.6f), 0x5FE0C0)
                .Flat(Circle(20, 65, 5), 0xFFF3DC)
                .Flat(Circle(35, 65, 5), 0xFFF3DC)
                .Flat(Circle(50, 65, 5), 0xFFF3DC)
                .Flat(Circle(65, 65, 5), 0xFFF3DC)
                .Flat(Circle(80, 65, 5), 0x5FE0C0)
                .Solid(Box(1, 74, 98, 21, 5), 0xB92C40)
                .Part(Box(9, 79, 82, 10, 4), 0xFFC62E, shade: 0.6f)
        );

    /// <summary>
    /// Drawn with the tip down, and the turn of 45 degrees swings it to the lower left. The lead
    /// follows the sides of the wood: at y 90 the right side is at 62 - 12 * 18 / 26, about 53.7,
    /// and the lead reaches 53.5. The body starts after the wood and overlaps it by 2 units, and
    /// the rubber covers the body's upper end at y 18.
    /// </summary>
    public static Sprite Pencil { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Svg("M38 72 L62 72 L50 98 Z", 2), 0xF8DFA6)
                .Flat("M46.5 90 L53.5 90 L50 97 Z", 0x2B1A3C)
                .Solid(Box(38, 18, 24, 56, 2), 0xFFC23A)
                .Flat("M46 19 L54 19 L54 73 L46 73 Z", 0xFFFFFF, 0.35f)
                .Solid(Box(37, 2, 26, 20, 6), 0xFF7A9A)
        );

    /// <summary>The stove of a garden. A garden without it is lost.</summary>
    public static Sprite Stove { get; } =
        Draw(pen =>
            pen.Solid(Svg("M60 4 L76 4 L76 40 L60 40 Z", 2), 0x565B78)
                .Solid(Stroke("M26 82 L20 95 M74 82 L80 95", 8), 0x565B78)
                .Solid("M12 38 L88 38 Q96 60 84 80 Q80 87 70 87 L30 87 Q20 87 16 80 Q4 60 12 38 Z", 0x7E86A8)
                .Solid(Box(6, 30, 88, 12, 6), 0x9AA3C4)
                .Part(Box(28, 50, 44, 28, 8), 0x3A2230, shade: 0.3f, gloss: 0)
                .Inlay(
                    "M34 77 Q32 64 42 60 Q42 68 48 66 Q46 56 54 52 Q54 62 62 64 Q68 70 65 77 Z",
                    0xFF8A22,
                    shade: 0.2f
                )
                .Inlay("M42 77 Q42 70 49 68 Q52 64 54 62 Q54 70 58 73 Q59 76 57 77 Z", 0xFFE36A, shade: 0)
                .Line("M36 51 L36 77 M50 51 L50 77 M64 51 L64 77", 0x565B78, 3.4f)
        );

    /// <summary>Hangs at the places of a side, to show that they belong to it.</summary>
    public static Sprite Washing { get; } =
        Draw(pen =>
            pen.Line("M2 20 Q50 34 98 20", 0x17122B, 7)
                .Line("M2 20 Q50 34 98 20", 0xE9DCC0, 3)
                .Solid(
                    Svg("M28 26 L40 30 L60 30 L72 26 L92 42 L80 58 L73 53 L73 90 L27 90 L27 53 L20 58 L8 42 Z", 3),
                    0xFFFFFF
                )
                .Flat("M40 30 Q50 44 60 30 Z", 0x8FA3C4, 0.9f)
                .Solid(Box(30, 17, 7, 18, 2.5f), 0xE0A05A)
                .Solid(Box(63, 17, 7, 18, 2.5f), 0xE0A05A)
        );

    /// <summary>
    /// The shank joins the two ends: it lies over the handle from y 62 to 66, and the blade,
    /// painted later, hides its upper end, as the blade's edge is at 52 in the middle and the shank
    /// goes up to 48. The shadow covers only the right half of the blade.
    /// </summary>
    public static Sprite Trowel { get; } =
        Draw(pen =>
            pen.Turn(38)
                .Solid(Box(42, 62, 16, 34, 7), 0xB5713A)
                .Solid(Stroke("M50 66 L50 48", 7), 0x79829A)
                .Solid("M50 2 Q74 18 72 46 Q50 58 28 46 Q26 18 50 2 Z", 0xC3CCDB)
                .Flat("M50 8 Q66 20 66 43 Q58 47 50 47 Z", 0x4B5EA8, 0.28f)
        );

    /// <summary>
    /// The turn lifts the tip of the left tine, at 20 8, to about y -2, and Fit shrinks the drawing
    /// towards the middle, which brings it to about 5. A longer tine needs a smaller factor. The
    /// tines are five lines of one path, 15 apart, and the bar is painted over their lower ends at
    /// y 30.
    /// </summary>
    public static Sprite Rake { get; } =
        Draw(pen =>
            pen.Fit(0.88f)
                .Turn(38)
                .Solid(Box(46, 26, 8, 72, 4), 0xB5713A)
                .Solid(Stroke("M20 30 L20 8 M35 30 L35 6 M50 30 L50 6 M65 30 L65 6 M80 30 L80 8", 6), 0xC3CCDB)
                .Solid(Box(14, 26, 72, 11, 5), 0x79829A)
        );

    /// <summary>
    /// The stem comes first, so the flower hides its upper end and the rim of the pot its lower
    /// one: it starts at y 46 and the rim at 43. The yellow centre has to follow the four petals,
    /// since it covers the place where they meet.
    /// </summary>
    public static Sprite FlowerPot { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M50 46 Q48 34 52 24", 6), 0x57B04C)
                .Solid(Circle(38, 18, 10), 0xFFFFFF)
                .Solid(Circle(64, 18, 10), 0xFFFFFF)
                .Solid(Circle(51, 8, 10), 0xFFFFFF)
                .Solid(Circle(51, 28, 10), 0xFFFFFF)
                .Solid(Circle(51, 18, 9), 0xFFC23A)
                .Solid(Svg("M18 54 L82 54 L73 94 L27 94 Z", 4), 0xD9703A)
                .Solid(Box(11, 43, 78, 17, 6), 0xE8854A)
        );

    /// <summary>Draws something else by chance.</summary>
    public static Sprite Dice { get; } =
        Draw(pen =>
            pen.Turn(-12)
                .Solid(Box(14, 14, 72, 72, 15), 0xFFFFFF, shade: 0.7f)
                .Flat(Circle(33, 33, 7.5f), 0x3F4A78)
                .Flat(Circle(67, 33, 7.5f), 0x3F4A78)
                .Flat(Circle(50, 50, 7.5f), 0xE23A4C)
                .Flat(Circle(33, 67, 7.5f), 0x3F4A78)
                .Flat(Circle(67, 67, 7.5f), 0x3F4A78)
        );
}

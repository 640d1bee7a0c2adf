/*
 * Draws the ore icons as static Sprite properties, each made by passing Draw a lambda that stacks
 * shapes on a pen from back to front. Most icons hold their own numbers, but Bluebell places the
 * shared Blossom outline three times with Move, and Sunsalt nests three calls of Cube, which
 * returns the pen it was given. Highlights and shadows are Flat shapes of low opacity over a base
 * colour, so they must follow the shape that they tint. Lastpenny's circular line ends at 49.9
 * instead of 50, because an SVG arc whose two ends coincide draws nothing.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>Thick round discs.</summary>
    public static Sprite Pennystone { get; } =
        Draw(pen =>
            pen.Solid(Circle(64, 34, 27), 0xF09A1E)
                .Part(Circle(61, 32, 23), 0xFFB02E)
                .Part(Circle(61, 32, 12), 0xFFC65A, shade: 0.4f)
                .Solid(Circle(34, 66, 29), 0xE88F18)
                .Part(Circle(31, 63, 25), 0xFFB02E)
                .Part(Circle(31, 63, 13), 0xFFCE6C, shade: 0.4f)
                .Solid(Circle(77, 76, 18), 0xE88F18)
                .Part(Circle(75, 74, 15), 0xFFB02E)
        );

    /// <summary>Drops with a lip.</summary>
    public static Sprite Bluebell { get; } =
        Draw(pen =>
            pen.Move(-27, 14, 0.62f)
                .Solid(Blossom, 0x3C8CE8)
                .Move(28, 17, 0.58f)
                .Solid(Blossom, 0x3C8CE8)
                .Move(0, -6, 0.94f)
                .Solid(Blossom, 0x4FA8FF)
                .Flat("M20 74 Q34 62 50 68 Q66 62 80 74 Q66 82 50 77 Q34 82 20 74 Z", 0x0A3E8C, 0.45f)
                .Flat(Oval(40, 36, 4.5f, 14), 0xFFFFFF, 0.8f)
        );

    /// <summary>Plump prisms.</summary>
    public static Sprite Plumglass { get; } =
        Draw(pen =>
            pen.Solid(Svg("M8 50 L20 40 L34 48 L34 82 L20 90 L8 82 Z", 4), 0x8A45E6)
                .Solid(Svg("M66 42 L80 33 L93 42 L93 80 L80 88 L66 80 Z", 4), 0x8A45E6)
                .Solid(Svg("M28 24 L50 8 L72 24 L72 80 L50 94 L28 80 Z", 5), 0xA45CFF)
                .Flat("M50 40 L70 26 L70 78 L50 91 Z", 0x3A0F90, 0.3f)
                .Flat("M31 25 L50 12 L69 25 L50 38 Z", 0xFFFFFF, 0.5f)
                .Flat("M34 36 L39 39 L39 74 L34 71 Z", 0xFFFFFF, 0.55f)
        );

    /// <summary>Dripping candles.</summary>
    public static Sprite Limewax { get; } =
        Draw(pen =>
            pen.Solid("M6 90 L6 56 Q18 44 30 56 L30 90 Z", 0x9AD42E)
                .Solid("M68 90 L68 44 Q81 32 94 44 L94 90 Z", 0x9AD42E)
                .Solid("M26 90 L26 24 Q50 2 74 24 L74 90 Z", 0xB8F03C)
                .Part(
                    "M24 22 Q50 0 76 22 L76 52 Q70 62 65 50 L65 38 Q58 30 54 40 L54 64 Q48 74 43 62 L43 40 Q38 32 34 42 L34 48 Q28 56 24 48 Z",
                    0xD9FF7C,
                    shade: 0.6f
                )
                .Solid(Box(2, 84, 96, 10, 5), 0x86BE28)
        );

    /// <summary>Little bricks.</summary>
    public static Sprite Rosebrick { get; } =
        Draw(pen =>
            pen.Solid(Box(6, 66, 40, 24, 3), 0xE83A68)
                .Solid(Box(52, 66, 42, 24, 3), 0xFF4F7B)
                .Solid(Box(24, 38, 44, 24, 3), 0xFF6F93)
                .Solid(Box(72, 38, 22, 24, 3), 0xE83A68)
                .Solid(Box(40, 10, 40, 24, 3), 0xFF4F7B)
        );

    /// <summary>Glossy blobs.</summary>
    public static Sprite Emberjam { get; } =
        Draw(pen =>
            pen.Solid(
                    "M10 70 Q2 48 22 44 Q18 16 44 14 Q66 8 72 34 Q96 34 92 62 Q92 90 62 88 Q48 96 36 88 Q14 90 10 70 Z",
                    0xFF6A2A
                )
                .Inlay(Circle(46, 38, 20), 0xFF8A40, shade: 0.6f, gloss: 0.6f)
                .Inlay(Circle(68, 62, 19), 0xFF8A40, shade: 0.6f, gloss: 0.6f)
                .Inlay(Circle(30, 66, 15), 0xFF8A40, shade: 0.6f, gloss: 0.6f)
                .Flat(Oval(39, 29, 8, 5), 0xFFFFFF, 0.9f)
                .Flat(Oval(62, 54, 7, 4), 0xFFFFFF, 0.9f)
                .Flat(Oval(25, 60, 5, 3.4f), 0xFFFFFF, 0.9f)
        );

    /// <summary>Six-armed plates.</summary>
    public static Sprite Hushice { get; } =
        Draw(pen =>
            pen.Solid(
                    Stroke("M50 50 L50 8 M50 50 L86 29 M50 50 L86 71 M50 50 L50 92 M50 50 L14 71 M50 50 L14 29", 17),
                    0x8FF0FF,
                    shade: 0.7f
                )
                .Part(Polygon(50, 50, 6, 25, 2), 0xC8FAFF, shade: 0.5f)
                .Flat(Polygon(50, 50, 6, 12), 0x3FB4E0, 0.6f)
        );

    /// <summary>Perfect dark pearls.</summary>
    public static Sprite Inkpearl { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 32, 25), 0x3F5BFF, shade: 1, gloss: 0.5f, foot: 0x101860)
                .Solid(Circle(28, 68, 23), 0x3F5BFF, shade: 1, gloss: 0.5f, foot: 0x101860)
                .Solid(Circle(73, 70, 21), 0x3F5BFF, shade: 1, gloss: 0.5f, foot: 0x101860)
                .Flat(Circle(41, 22, 6.5f), 0xFFFFFF, 0.95f)
                .Flat(Circle(20, 59, 6), 0xFFFFFF, 0.95f)
                .Flat(Circle(66, 62, 5.5f), 0xFFFFFF, 0.95f)
        );

    /// <summary>Stacked cubes.</summary>
    public static Sprite Sunsalt { get; } = Draw(pen => Cube(Cube(Cube(pen, 28, 66, 22), 73, 68, 20), 50, 30, 23));

    /// <summary>Snail curls.</summary>
    public static Sprite Tidelock { get; } =
        Draw(pen =>
            pen.Solid("M6 88 Q2 76 16 74 L84 74 Q98 76 94 88 Z", 0x1EB89A)
                .Solid(Circle(50, 46, 39), 0x2FE3C0)
                .Line(
                    "M50 46 Q50 38 58 40 Q68 46 62 58 Q50 70 37 58 Q26 42 40 27 Q60 14 75 32 Q84 50 74 68",
                    0x0A5A54,
                    7
                )
        );

    /// <summary>Cut nuggets.</summary>
    public static Sprite Ashgold { get; } =
        Draw(pen =>
            pen.Solid(Svg("M24 46 L42 66 L28 92 L6 68 Z", 4), 0xE08A4C)
                .Solid(Svg("M77 46 L95 68 L74 92 L58 66 Z", 4), 0xE08A4C)
                .Solid(Svg("M50 6 L77 42 L52 95 L23 42 Z", 4), 0xFFB07A)
                .Flat("M50 10 L73 42 L51 50 Z", 0xFFFFFF, 0.6f)
                .Flat("M27 44 L51 50 L52 91 Z", 0x7A3018, 0.3f)
                .Flat("M17 68 L28 56 L32 72 L27 85 Z", 0xFFFFFF, 0.3f)
        );

    /// <summary>Crescents.</summary>
    public static Sprite Moonrent { get; } =
        Draw(pen =>
            pen.Solid("M62 6 Q20 8 18 46 Q20 86 66 86 Q40 70 40 46 Q40 20 62 6 Z", 0xD8C8FF)
                .Solid("M84 38 Q60 42 60 64 Q62 88 90 88 Q76 78 75 64 Q74 48 84 38 Z", 0xB9A2FF)
                .Flat(Star(78, 20, 4, 13, 3.6f), 0xFFFFFF)
        );

    /// <summary>One coin with a hole.</summary>
    public static Sprite Lastpenny { get; } =
        Draw(pen =>
            pen.Solid(Shapes.Ring(50, 50, 42, 12), 0xFFF0B0, foot: 0xD8A850)
                .Line("M50 16 A34 34 0 1 1 49.9 16 Z", 0xA87428, 3, 0.8f)
                .Line("M50 28 L50 22 M50 78 L50 72 M22 50 L28 50 M72 50 L78 50", 0xA87428, 4.4f, 0.9f)
        );

    /// <summary>Any ore.</summary>
    public static Sprite Ore { get; } =
        Draw(pen =>
            pen.Solid(Svg("M22 84 L8 60 L22 34 L46 18 L74 26 L92 54 L84 82 Z", 4), 0x7F86A0)
                .Flat("M22 34 L46 18 L54 44 L30 54 Z", 0xFFFFFF, 0.22f)
                .Part(Svg("M36 46 L50 34 L60 50 L48 66 Z", 2), 0xFFB12C, shade: 0.6f)
                .Part(Svg("M64 58 L76 50 L82 64 L70 74 Z", 2), 0xFFC94A, shade: 0.6f)
                .Part(Svg("M22 62 L32 58 L36 72 L26 76 Z", 2), 0xFF9A2C, shade: 0.6f)
        );

    /// <summary>
    /// The side crystals come first, in a darker blue, so that the middle one overlaps them: it
    /// spans x 28 to 70, while they reach 36 and start at 64. The dark overlay tints its right half
    /// and stays a unit or two inside the outline, so if the outline's corners move, the overlay's
    /// must move with them.
    /// </summary>
    public static Sprite Crystal { get; } =
        Draw(pen =>
            pen.Solid(Svg("M20 88 L8 62 L22 40 L36 60 L36 88 Z", 2), 0x38B8FF)
                .Solid(Svg("M64 88 L66 56 L80 36 L93 60 L84 88 Z", 2), 0x38B8FF)
                .Solid(Svg("M32 90 L28 34 L48 6 L70 32 L68 90 Z", 2), 0x5BE3FF)
                .Flat("M48 8 L50 90 L67 90 L69 33 Z", 0x004A9A, 0.21f)
                .Flat("M34 38 L46 18 L44 60 L38 76 Z", 0xFFFFFF, 0.56f)
        );

    /// <summary>
    /// One petal shape, mirrored about x 50: 73 pairs with 27, 92 with 8, and 68 with 32, so an
    /// edit on one side needs its twin on the other. Bluebell uses it at three sizes, and its lip
    /// and shine are written in these same coordinates under the last Move, so they follow the
    /// front blossom. Being a const, it is fixed at compile time and can be used by an initializer
    /// that stands above it; a static field down here would still be null when that initializer
    /// runs.
    /// </summary>
    private const string Blossom =
        "M50 8 Q74 16 73 46 Q74 62 92 72 Q84 90 68 84 Q58 94 50 86 Q42 94 32 84 Q16 90 8 72 Q26 62 27 46 Q26 16 50 8 Z";

    /// <summary>Seen from a corner.</summary>
    private static Pen Cube(Pen pen, float x, float y, float radius)
    {
        // Half the width of a regular hexagon that stands on a corner, as a share of its radius:
        // the cosine of 30 degrees, about 0.866, rounded. With another value the sides of the
        // cube's outline would no longer be equal in length, and the faces would stop matching the
        // six-sided base behind them.
        const float Wide = 0.87f;
        // The side corners lie half a radius above and below the centre. For Sunsalt's first cube,
        // at 28 66 with radius 22, left is 28 - 19.14 = 8.86, right is 47.14 and half is 11, so
        // the left corners are at y 55 and 77. The division is in float, so radius 23 gives 11.5.
        float left = x - radius * Wide,
            right = x + radius * Wide,
            half = radius / 2;
        // The base hexagon is one unit larger than the faces and shows as a thin edge around them.
        // Left, right and top faces then meet at the centre x y; for 28 66 22 the top face runs
        // 8.86 55, 28 44, 47.14 55, 28 66. Invariant keeps the decimal point a dot: under a
        // culture with decimal commas, 8.86 would become 8,86, which a path reads as two numbers.
        // Returning the pen lets calls nest, and the innermost runs first, so Sunsalt's upper cube
        // at 50 30 is drawn last and overlaps the other two.
        return pen.Solid(Polygon(x, y, 6, radius + 1, 2), 0xFFE45C)
            .Flat(
                FormattableString.Invariant($"M{left} {y - half} L{x} {y} L{x} {y + radius} L{left} {y + half} Z"),
                0xF2B52E
            )
            .Flat(
                FormattableString.Invariant($"M{right} {y - half} L{x} {y} L{x} {y + radius} L{right} {y + half} Z"),
                0xC9781C
            )
            .Flat(
                FormattableString.Invariant($"M{left} {y - half} L{x} {y - radius} L{right} {y - half} L{x} {y} Z"),
                0xFFF2A8
            );
    }
}

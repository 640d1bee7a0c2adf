/*
 * Draws the icons of shop goods as static Sprite properties, each built by a lambda that Draw
 * receives and that stacks shapes on a pen from back to front. The five gem packs share AddGem,
 * which places a small gem through Move and leaves the pen moved and scaled. Those icons therefore
 * call Move(0, 0) before they go on with shapes in full-size coordinates. What stands in a
 * container is drawn before it, so that the container hides the lower part; GemVault instead
 * paints its inside first and puts the gems on top.
 */
using static Kits.Shapes;

namespace Kits;

/// <summary>Icons for the things that the shop sells.</summary>
public static partial class Icons
{
    /// <summary>
    /// The same outline as in Gem, kept as a const for AddGem. The facets there are written against
    /// these corners, so moving a corner means moving them too, and Gem as well if the two should
    /// stay alike.
    /// </summary>
    private const string GemShape = "M30 14 L70 14 L91 40 L50 90 L9 40 Z";

    /// <summary>
    /// The largest gem comes last and stands in front. Move(0, 0) then ends its placement; without
    /// it the sparkle would be shrunk to 0.7 and shifted up with that gem.
    /// </summary>
    public static Sprite GemPinch { get; } =
        Draw(pen =>
            pen.AddGem(-20, 12, 0.6f)
                .AddGem(21, 14, 0.56f)
                .AddGem(0, -13, 0.7f)
                .Move(0, 0)
                .Flat(Shapes.Star(20, 26, 4, 11, 2.6f), 0xFFFFFF)
        );

    /// <summary>
    /// The gems are shifted up by 24 to 32 units, so the purse, drawn later, covers their lower
    /// parts. The two clasp balls touch at x 50: 44 + 6 and 56 - 6.
    /// </summary>
    public static Sprite GemPurse { get; } =
        Draw(pen =>
            pen.AddGem(-18, -24, 0.5f)
                .AddGem(19, -25, 0.5f)
                .AddGem(0, -32, 0.56f)
                .Move(0, 0)
                .Solid("M24 44 Q4 62 8 78 Q12 94 50 94 Q88 94 92 78 Q96 62 76 44 Z", 0x8E5BE8)
                .Solid(Box(20, 36, 60, 13, 6), 0xFFC93A)
                .Solid(Circle(44, 36, 6), 0xFFDD6A)
                .Solid(Circle(56, 36, 6), 0xFFDD6A)
                .Line("M26 60 Q34 68 32 84 M74 60 Q66 68 68 84", 0x4A2496, 3, 0.7f)
        );

    /// <summary>A hat full of gems, held the wrong way up.</summary>
    public static Sprite GemHatful { get; } =
        Draw(pen =>
            pen.AddGem(-24, -20, 0.5f)
                .AddGem(25, -20, 0.5f)
                .AddGem(-9, -29, 0.56f)
                .AddGem(12, -30, 0.54f)
                .Move(0, 0)
                .Solid("M22 46 L78 46 L72 92 Q50 99 28 92 Z", 0x3F4A78)
                .Part("M23 52 L77 52 L75.500 64 L24.500 64 Z", 0xE2503F, shade: 0.6f)
                .Solid("M4 42 Q50 56 96 42 Q96 54 50 60 Q4 54 4 42 Z", 0x55639C)
        );

    /// <summary>
    /// Feet and tap come before the tub and its rim, which hide their joints: the tap starts at y
    /// 46, behind the rim that spans y 44 to 56. The rim also covers the tub's top edge at y 50.
    /// </summary>
    public static Sprite GemBathtub { get; } =
        Draw(pen =>
            pen.AddGem(-30, -14, 0.46f)
                .AddGem(28, -14, 0.46f)
                .AddGem(-12, -22, 0.56f)
                .AddGem(12, -24, 0.54f)
                .AddGem(0, -34, 0.44f)
                .Move(0, 0)
                .Solid(Stroke("M88 46 L88 20 Q88 12 80 14", 6), 0xFFC93A)
                .Solid(Circle(24, 90, 7), 0xFFC93A)
                .Solid(Circle(76, 90, 7), 0xFFC93A)
                .Solid("M7 50 L93 50 Q92 86 68 88 L32 88 Q8 86 7 50 Z", 0xF3F6FF, shade: 0.8f)
                .Solid(Box(2, 44, 96, 12, 6), 0xFFFFFF, shade: 0.7f)
                .Flat(Circle(30, 68, 4), 0x8FE9FF, 0.8f)
                .Flat(Circle(40, 75, 3), 0x8FE9FF, 0.8f)
        );

    /// <summary>
    /// The dark inside must come before the gems, and the lower row of gems after the upper ones,
    /// so that they pile up towards the viewer. The door starts at x 74, just past the inside's
    /// right edge at 15 + 58 = 73, and so hides none of it.
    /// </summary>
    public static Sprite GemVault { get; } =
        Draw(pen =>
            pen.Solid(Box(6, 6, 76, 80, 9), 0x7D8FC4)
                .Part(Box(15, 15, 58, 62, 5), 0x2B2458, shade: 0.4f, gloss: 0.2f)
                .AddGem(-22, 4, 0.42f)
                .AddGem(3, 2, 0.46f)
                .AddGem(-10, -14, 0.42f)
                .AddGem(-24, 28, 0.5f)
                .AddGem(3, 30, 0.56f)
                .Move(0, 0)
                .Solid(Svg("M74 8 L97 18 L97 84 L74 92 Z", 3), 0x94A8DC)
                .Solid(Oval(86, 50, 6, 13), 0xFFC93A)
        );

    /// <summary>
    /// The tie spans y 23 to 32 and bridges the gap between the ruffle, which ends at y 26, and the
    /// sack, which starts at y 28.
    /// </summary>
    public static Sprite CoinSack { get; } =
        Draw(pen =>
            pen.Solid("M34 26 Q20 10 32 8 Q42 14 50 7 Q58 14 68 8 Q80 10 66 26 Z", 0xD9A066)
                .Solid("M34 28 L66 28 Q94 52 90 76 Q86 94 50 94 Q14 94 10 76 Q6 52 34 28 Z", 0xC98A4A)
                .Solid(Box(30, 23, 40, 9, 4), 0xE2503F)
                .Solid(Circle(50, 64, 19), 0xFFB81F)
                .Inlay(Shapes.Star(50, 64, 5, 12, 6, 2), 0xFFF0A0, shade: 0.4f)
        );

    /// <summary>Tea in which the spoon stands upright.</summary>
    public static Sprite StrongTea { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M48 40 L56 10", 6), 0xC3D3EA)
                .Solid(Oval(58, 9, 7, 9), 0xC3D3EA)
                .Solid(Ring(76, 60, 18, 9), 0xE2503F)
                .Solid("M12 38 L76 38 L72 86 Q70 93 62 93 L26 93 Q18 93 16 86 Z", 0xF0563F)
                .Part(Oval(44, 39, 32, 9), 0x6B2C1C, shade: 0.5f, gloss: 0.3f)
                .Inlay(Svg("M47 52 L33 72 L43 72 L40 87 L56 66 L46 66 Z", 1), 0xFFE04A, shade: 0.3f)
                .Solid(Stroke("M24 26 Q18 18 25 10", 5), 0xFFFFFF, shade: 0.2f)
        );

    /// <summary>
    /// The handle starts at 78 34, about 39 units from the pan's centre. That is inside its radius
    /// of 42, so the pan, drawn next, hides the handle's end.
    /// </summary>
    public static Sprite SecondBreakfast { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M78 34 L98 10", 8), 0x4A4C74)
                .Solid(Circle(46, 56, 42), 0x5A6290)
                .Part(Circle(46, 55, 33), 0x3A4068, shade: 0.5f, gloss: 0.2f)
                .Solid(
                    "M24 48 Q24 30 42 33 Q60 24 68 42 Q80 56 66 68 Q58 82 42 76 Q20 76 24 48 Z",
                    0xFFFDF4,
                    shade: 0.5f
                )
                .Solid(Circle(47, 53, 12.5f), 0xFFB31F)
                .Flat(Oval(43, 48, 4, 3), 0xFFFFFF, 0.85f)
        );

    /// <summary>
    /// The sole starts at y 72 and the upper ends at y 76, so the sole, drawn later, hides the
    /// upper's lower edge.
    /// </summary>
    public static Sprite GoodShoes { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M6 44 L18 44 M3 60 L14 60 M7 76 L16 76", 6), 0xBDF5FF, shade: 0.3f)
                .Solid("M28 26 L56 26 Q58 46 74 50 Q98 54 97 76 L28 76 Z", 0x3FC0A8)
                .Part("M27 24 L57 24 L58 36 L27 36 Z", 0xFFFFFF, shade: 0.6f)
                .Solid(Box(24, 72, 75, 14, 6), 0xFFF3DC)
                .Line("M58 50 L66 42 M66 54 L74 46", 0xFFFFFF, 4.4f)
                .Solid("M30 46 Q6 40 10 22 Q22 22 34 34 Z", 0xFFFFFF, shade: 0.6f)
        );

    /// <summary>A blade that comes from the whetstone.</summary>
    public static Sprite FreshEdge { get; } =
        Draw(pen =>
            pen.Solid(Svg("M6 70 L94 70 L88 94 L12 94 Z", 4), 0x8C83A8)
                .Turn(-24)
                .Solid(Box(2, 40, 28, 15, 5), 0xB5652C)
                .Solid(Svg("M28 32 L94 40 Q98 62 78 64 L28 62 Z", 3), 0xC3D3EA)
                .Part("M28 55 L92 52 Q90 64 78 64 L28 62 Z", 0xFFFFFF, shade: 0.3f)
                .Turn(0)
                .Solid(Shapes.Star(80, 16, 4, 20, 6, 1), 0xFFF6A8, shade: 0.2f)
                .Solid(Shapes.Star(52, 10, 4, 11, 3.6f, 1), 0xFFFFFF, shade: 0.2f)
        );

    /// <summary>A film that is asleep.</summary>
    public static Sprite PeaceAndQuiet { get; } =
        Draw(pen =>
            pen.Solid(Box(6, 34, 80, 56, 10), 0x8E5BE8)
                .Part(Box(14, 42, 64, 40, 6), 0xB48CFF, shade: 0.6f)
                .Line("M26 60 Q32 66 38 60 M54 60 Q60 66 66 60", 0x2B1A3C, 4.4f)
                .Line("M41 72 Q46 75 51 72", 0x2B1A3C, 3.6f)
                .Solid("M10 38 Q22 8 58 10 Q88 10 94 34 Q78 26 70 36 Z", 0x4FA8FF)
                .Solid("M6 34 Q40 24 76 34 L76 44 Q40 34 6 44 Z", 0xFFFFFF, shade: 0.6f)
                .Solid(Circle(94, 38, 8), 0xFFFFFF, shade: 0.6f)
                .Solid(Svg("M82 52 L98 52 L89 66 L99 66 L99 72 L81 72 L90 58 L82 58 Z", 1), 0xFFF6D8, shade: 0.2f)
        );

    /// <summary>A hen, for the friends of the hens.</summary>
    public static Sprite HenFriend { get; } =
        Draw(pen =>
            pen.Solid("M50 94 Q2 62 4 32 Q8 6 32 8 Q46 10 50 24 Q54 10 68 8 Q92 6 96 32 Q98 62 50 94 Z", 0xFF4F7B)
                .Solid("M42 28 Q40 14 48 17 Q52 8 58 16 Q68 13 64 28 Z", 0xF2B233)
                .Solid("M28 62 Q26 28 52 28 Q74 28 72 56 Q72 76 50 78 Q32 76 28 62 Z", 0xFFF6E6, shade: 0.7f)
                .Solid("M70 44 L86 51 L70 57 Z", 0xFFB526)
                .Flat(Circle(59, 45, 4.6f), 0x2B1A3C)
                .Line("M36 58 Q44 66 52 58", 0xD8B890, 3.6f)
        );

    /// <summary>
    /// The crate's top is at y 42, and the things in it end at y 44 to 46, so their cut ends are
    /// hidden only while they are drawn first. The posts follow the plank lines to cover them where
    /// they cross.
    /// </summary>
    public static Sprite MovingInCrate { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M24 44 L14 2", 7), 0xB5652C)
                .Solid(Svg("M2 12 Q12 -6 36 -2 L34 6 Q16 4 8 18 Z", 2), 0xA9B8D4)
                .Solid(Svg("M56 26 L88 26 L80 4 L64 4 Z", 3), 0xFFD23C)
                .Solid(Box(69, 26, 6, 20, 1), 0x6C70A0)
                .Solid("M46 46 Q28 34 34 18 Q48 20 48 34 Q50 16 62 16 Q64 34 50 46 Z", 0x57B947)
                .Solid(Box(4, 42, 92, 52, 5), 0xC98A4A)
                .Line("M8 59 L92 59 M8 77 L92 77", 0x7A4A24, 3.4f, 0.8f)
                .Solid(Box(10, 42, 11, 52, 2), 0xB07036)
                .Solid(Box(79, 42, 11, 52, 2), 0xB07036)
                .Solid("M50 86 Q34 76 36 66 Q40 58 50 66 Q60 58 64 66 Q66 76 50 86 Z", 0xE23A4C)
        );

    /// <summary>
    /// The cloth reaches down to at least y 52 along its whole width, so it must come last to hide
    /// the basket's edge at y 46, the slats' upper ends at y 48 and the feet of the handle. Its red
    /// patches are three outlines in one path and follow the cloth's zigzag.
    /// </summary>
    public static Sprite PicnicBasket { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M16 52 Q18 4 50 4 Q82 4 84 52", 8), 0xA8662E)
                .Solid(Svg("M58 46 L54 16 Q62 8 70 16 L72 46 Z", 3), 0x57B947)
                .Solid(Box(57, 6, 9, 12, 2), 0xD9B27A)
                .Solid(Circle(33, 38, 13), 0xE23A4C)
                .Solid(Stroke("M33 26 Q34 18 40 17", 4), 0x7A4A24)
                .Solid(Svg("M6 46 L94 46 L86 96 L14 96 Z", 5), 0xD39A55)
                .Line("M12 62 L88 62 M15 78 L85 78 M30 48 L33 94 M50 48 L50 94 M70 48 L67 94", 0x8A5526, 3.2f, 0.75f)
                .Solid(Svg("M2 40 L98 40 L98 52 L80 68 L66 52 L50 68 L34 52 L20 68 L2 52 Z", 3), 0xFFF3DC)
                .Flat(
                    "M8 44 L20 44 L20 60 L8 49 Z M34 44 L50 44 L50 62 L36 50 Z M66 44 L80 44 L80 61 L68 50 Z",
                    0xE2503F
                )
        );

    /// <summary>
    /// Outline and facets use the coordinates of a full-size gem, and Move shifts and scales them
    /// together. This is Gem with three of its five tints and no sparkle, so the upper right facet
    /// stays plain pink. The pen comes back still moved: a further AddGem replaces that placement
    /// with its own, but other shapes need Move(0, 0) first.
    /// </summary>
    private static Pen AddGem(this Pen pen, float x, float y, float size) =>
        pen.Move(x, y, size)
            .Solid(Svg(GemShape, 3), 0xFF4FB0, shade: 0.6f)
            .Flat("M30 15 L50 40 L9 40 Z", 0xFFFFFF, 0.4f)
            .Flat("M30 15 L70 15 L50 40 Z", 0xFFFFFF, 0.6f)
            .Flat("M91 40 L68 40 L50 90 Z", 0x500050, 0.25f);
}

/*
 * Fills static properties with sprites, each made once when the Icons type is first set up and
 * then handed out from its property. Each initializer gives Draw a function that chains shapes
 * onto a pen, in coordinates of roughly 0 to 100 with y growing downwards. Later calls paint over
 * earlier ones, so the order of a chain is its stacking order, and moving a call changes what is
 * hidden. Fit and Turn stand before the shapes they act on. The drawings share only the Torso
 * path. An exception in one initializer would make the whole type unusable, not just that sprite.
 */
using static Kits.Shapes;

namespace Kits;

/// <summary>Clothes of the digger and things to carry on the back. Each looks like its model.</summary>
public static partial class Icons
{
    /// <summary>
    /// Outline of a garment as an SVG path, used by WorkWaistcoat and PotatoSack, so a change here
    /// moves both. It mirrors about x 50: matching left and right x add up to 100, such as 6 and 94
    /// or 21 and 79. A Q curve goes only half way to its control point here: the neckline has its
    /// ends at 12 and its control at 24 and dips to 18, and the hem, at 88 with control 97, reaches
    /// 92.5. The details laid on it are placed by these numbers.
    /// </summary>
    private const string Torso = "M30 12 Q50 24 70 12 L94 24 L87 48 L79 46 L79 88 Q50 97 21 88 L21 46 L13 48 L6 24 Z";

    /// <summary>
    /// The brim box, from y 62 to 77, hides the lower edge of the dome at 66. The glow comes last
    /// and has a radius of 24, more than the 14.5 of the lamp, so the light also falls on the
    /// helmet around it.
    /// </summary>
    public static Sprite WorkHelmet { get; } =
        Draw(pen =>
            pen.Solid("M14 66 Q12 20 50 18 Q88 20 86 66 Z", 0xFFB92E)
                .Part("M44 12 Q50 9 56 12 L58 66 L42 66 Z", 0xFFD05A, shade: 0.6f)
                .Solid(Box(4, 62, 92, 15, 7), 0xFFB92E)
                .Solid(Box(34, 38, 32, 28, 7), 0x5B6788)
                .Solid(Circle(50, 52, 14.5f), 0xC9D6EA)
                .Inlay(Circle(50, 52, 10), 0xFFF6C8, shade: 0.3f)
                .Glow(50, 52, 24, 0xFFEFA0, 0.65f)
        );

    /// <summary>
    /// The rim box is painted after the blue band and starts at y 70, so it cuts off the band's
    /// lower edge. The crack and the plaster follow the rim, and the plaster lies over the crack
    /// because it comes later.
    /// </summary>
    public static Sprite PuddingBowl { get; } =
        Draw(pen =>
            pen.Solid("M34 20 L66 20 L63 10 Q50 6 37 10 Z", 0xE6DFD2)
                .Solid("M10 72 Q12 18 50 18 Q88 18 90 72 Z", 0xFFFAF0, foot: 0xC8C0C8)
                .Inlay("M11 60 Q50 70 89 60 L90 71 Q50 81 10 71 Z", 0x4F7FC4, shade: 0.5f)
                .Solid(Box(3, 70, 94, 15, 7), 0xFFFAF0, foot: 0xC8C0C8)
                .Line("M62 26 L57 36 L66 43 L60 52", 0x8A8296, 2.6f)
                .Part(Svg("M50 33 L76 41 L73 50 L47 42 Z", 3), 0xE9B98A, shade: 0.5f)
                .Inlay("M30 12 Q34 4 44 7 Q42 15 34 16 Z", 0x8A4F2C)
        );

    /// <summary>
    /// The bird is painted after the nest, so it sits in front of it. The beak starts at x 74,
    /// while the head ends at 62 + 14 = 76. Those 2 units of overlap keep a gap from showing
    /// between them.
    /// </summary>
    public static Sprite CanaryHat { get; } =
        Draw(pen =>
            pen.Solid("M24 76 Q24 48 34 46 L66 46 Q76 48 76 76 Z", 0x5AA57A)
                .Part("M23 64 Q50 72 77 64 L77 75 Q50 82 23 75 Z", 0x4FA8FF, shade: 0.6f)
                .Solid(Oval(50, 81, 46, 10.5f), 0x4F8F6A)
                .Solid("M22 44 Q50 58 78 44 Q76 56 64 57 L36 57 Q24 56 22 44 Z", 0xC9A05A)
                .Line("M30 51 L42 55 M48 50 L62 54 M62 50 L70 48", 0x7A5524, 2.2f)
                .Solid("M28 46 Q22 38 16 36 Q24 30 34 34 Q40 24 54 22 Q74 24 72 40 Q70 50 50 50 Z", 0xFFD93A)
                .Solid(Circle(62, 20, 14), 0xFFDF4A)
                .Solid(Svg("M74 15 L88 21 L74 27 Z", 1), 0xFF8A2E)
                .Flat(Circle(66, 17, 3.4f), 0x17122B)
                .Part("M36 34 Q50 30 56 38 Q48 46 36 42 Z", 0xF2BC1E, shade: 0.6f)
        );

    /// <summary>
    /// Here the glow comes first, so it shines from behind the tower. The red bands are two closed
    /// pieces of one path and follow the slanting walls: at y 50 the left wall is at 38 - 5 * 18 /
    /// 34, about 35.4, and the band starts at 35.5. If the tower changes its shape, work the bands
    /// out again. Fit shrinks it all because the glow would reach y 26 - 30 = -4, above the top.
    /// </summary>
    public static Sprite Lighthouse { get; } =
        Draw(pen =>
            pen.Fit(0.92f)
                .Glow(50, 26, 30, 0xFFF0A0, 0.8f)
                .Solid("M16 84 Q18 62 34 62 L66 62 Q82 62 84 84 Z", 0x7E8FC8)
                .Solid("M33 66 L38 32 L62 32 L67 66 Z", 0xFFFFFF)
                .Inlay("M35.5 50 L37 40 L63 40 L64.5 50 Z M32.5 67 L34 59 L66 59 L67.5 67 Z", 0xE2453F, shade: 0.6f)
                .Solid(Box(34, 28, 32, 7, 3), 0x4A5578)
                .Solid(Box(40, 14, 20, 15, 3), 0xFFF3A8, shade: 0.2f)
                .Solid("M36 15 Q50 -8 64 15 Z", 0xE2453F)
                .Solid(Box(6, 79, 88, 13, 6), 0x6E7FB8)
        );

    /// <summary>
    /// The three balls sit on the tips of the gold, each with its centre 2 above its tip: the
    /// middle tip is at 50 14 and its ball at 50 12. Move them together. The white band starts at y
    /// 71 and hides the straight lower edge of the gold at 74, and the dark spots have to come
    /// after the band.
    /// </summary>
    public static Sprite SundayCrown { get; } =
        Draw(pen =>
            pen.Solid("M20 70 Q20 34 50 32 Q80 34 80 70 Z", 0xC0344E)
                .Solid(Svg("M12 74 L8 28 L29 46 L50 14 L71 46 L92 28 L88 74 Z", 3), 0xFFC22E)
                .Solid(Circle(8, 26, 6.5f), 0xFF6F9A)
                .Solid(Circle(50, 12, 7.5f), 0xFF9A2E)
                .Solid(Circle(92, 26, 6.5f), 0xFF6F9A)
                .Part(Svg("M50 40 L59 51 L50 62 L41 51 Z", 1), 0x37D3FF, shade: 0.6f)
                .Part(Circle(25, 57, 5), 0xFF6F9A)
                .Part(Circle(75, 57, 5), 0xFF6F9A)
                .Solid(Box(8, 71, 84, 18, 9), 0xFFFFFF, foot: 0xC8C4DC)
                .Flat(
                    "M22 76 L25 82 L19 82 Z M42 77 L45 83 L39 83 Z M62 77 L65 83 L59 83 Z M80 76 L83 82 L77 82 Z",
                    0x3A3552
                )
        );

    /// <summary>
    /// The two brown panels mirror each other about x 50 and leave a strip of shirt between them,
    /// 12 wide at y 40 and 10 at the hem. The collar comes last to cover the upper ends of the
    /// panels.
    /// </summary>
    public static Sprite WorkWaistcoat { get; } =
        Draw(pen =>
            pen.Solid(Svg(Torso, 3), 0xF4F1EC, foot: 0xC4C0CE)
                .Part(Svg("M29 14 L44 40 L45 92 L21 87 L23 44 L22 19 Z", 2), 0xA8683A)
                .Part(Svg("M71 14 L56 40 L55 92 L79 87 L77 44 L78 19 Z", 2), 0xA8683A)
                .Part(Box(26, 60, 13, 15, 3), 0xC07C48, shade: 0.6f)
                .Part(Box(61, 60, 13, 15, 3), 0xC07C48, shade: 0.6f)
                .Solid("M30 11 Q50 28 70 11 L73 22 Q50 40 27 22 Z", 0xFFF1DA)
        );

    /// <summary>
    /// The left boot is painted whole before the right one, which stands in front and covers it
    /// from x 42 on. Each sole starts at y 82, though the upper goes down to 84, so that the two
    /// overlap. Only the front boot has laces.
    /// </summary>
    public static Sprite WorkBoots { get; } =
        Draw(pen =>
            pen.Solid(Svg("M12 26 L42 26 L41 56 Q43 64 52 66 Q62 70 60 84 L12 84 Z", 5), 0x8A5634)
                .Solid(Box(8, 22, 38, 14, 6), 0xB98A5C)
                .Solid(Svg("M9 82 L62 82 L62 91 L9 91 Z", 3), 0x4A342C)
                .Solid(Svg("M42 20 L74 20 L73 54 Q75 62 84 64 Q95 68 93 84 L42 84 Z", 5), 0xA8683A)
                .Solid(Box(38, 15, 41, 15, 6), 0xD4A878)
                .Solid(Svg("M39 82 L95 82 L95 92 L39 92 Z", 3), 0x5B4034)
                .Line("M52 40 L66 44 M52 49 L66 53 M54 58 L70 61", 0xF0DCA8, 4)
        );

    /// <summary>
    /// The flap covers the top of the bag, then the straps run over both, and the buckles close the
    /// chain so that they lie on the straps. The buckles are centred at x 38 and 62, near where the
    /// slanting straps pass at that height.
    /// </summary>
    public static Sprite WorkBackpack { get; } =
        Draw(pen =>
            pen.Solid("M38 26 Q38 12 50 12 Q62 12 62 26 L56 26 Q56 19 50 19 Q44 19 44 26 Z", 0x6B4A3A)
                .Solid(Svg("M24 30 Q50 18 76 30 L82 84 Q50 96 18 84 Z", 6), 0xB08A5C)
                .Part("M22 32 Q50 18 78 32 L79 52 Q50 68 21 52 Z", 0xC9A474, shade: 0.8f)
                .Line("M36 38 L38 78 M64 38 L62 78", 0x6B4A3A, 6)
                .Solid(Box(32, 54, 12, 10, 3), 0xE0C070)
                .Solid(Box(56, 54, 12, 10, 3), 0xE0C070)
        );

    /// <summary>
    /// The weave is a single faint line path, painted straight after the sack, so the potato, the
    /// patch and the band at the hem cover it. The potato's two eyes must follow its shape, or it
    /// would hide them.
    /// </summary>
    public static Sprite PotatoSack { get; } =
        Draw(pen =>
            pen.Solid(Svg(Torso, 4), 0xC79E64)
                .Line("M30 40 L34 80 M50 36 L50 88 M70 40 L66 80 M24 56 L76 56 M23 72 L77 72", 0x8A6434, 1.8f, 0.4f)
                .Inlay("M34 38 Q42 28 56 33 Q70 38 66 50 Q58 60 44 55 Q30 50 34 38 Z", 0x7A5030)
                .Flat(Circle(44, 42, 2.2f), 0x4A2E1C)
                .Flat(Circle(55, 48, 2.2f), 0x4A2E1C)
                .Part(Svg("M60 62 L74 59 L76 73 L63 76 Z", 1), 0xD84A60, shade: 0.6f)
                .Part("M21 76 Q50 86 79 76 L79 82 Q50 92 21 82 Z", 0xF0DCA8, shade: 0.6f)
        );

    /// <summary>
    /// Has an outline of its own, so a change to Torso does not reach it. The seams run right
    /// across the front and the button strip is laid over them, which hides where two of them meet
    /// at 50 66. The buttons stand 14 apart on the middle line, at y 52, 66 and 80.
    /// </summary>
    public static Sprite QuiltedWaistcoat { get; } =
        Draw(pen =>
            pen.Solid(Svg("M32 10 Q50 24 68 10 L84 20 L80 46 L82 88 Q50 97 18 88 L20 46 L16 20 Z", 3), 0x5F96E8)
                .Line(
                    "M20 36 L50 66 L80 36 M19 60 L46 90 M81 60 L54 90 M34 16 L82 64 M66 16 L18 64",
                    0x2F5FA8,
                    2.4f,
                    0.75f
                )
                .Part(Svg("M33 12 L46 36 L46 93 L54 93 L54 36 L67 12 L58 17 L50 32 L42 17 Z", 1), 0x3A6CC0)
                .Solid(Circle(50, 52, 3.6f), 0xFFC232)
                .Solid(Circle(50, 66, 3.6f), 0xFFC232)
                .Solid(Circle(50, 80, 3.6f), 0xFFC232)
                .Solid("M31 9 Q50 26 69 9 L72 19 Q50 38 28 19 Z", 0xF8ECD0)
        );

    /// <summary>
    /// The chimney comes first, so the body hides its lower end: the box reaches down to y 26,
    /// while the body's shoulder is at 24 or higher there. The gauge is built from the outside in,
    /// with radius 16, then 11.5, then the hand. The rivets lie on the lower band and have to
    /// follow it.
    /// </summary>
    public static Sprite BoilerPlate { get; } =
        Draw(pen =>
            pen.Solid(Box(68, 0, 11, 26, 3), 0x5B5674)
                .Solid(Svg("M28 14 Q50 24 72 14 L80 24 L82 86 Q50 98 18 86 L20 24 Z", 4), 0x8A80AE)
                .Solid(Oval(16, 28, 15, 12), 0xA398CC)
                .Solid(Oval(84, 28, 15, 12), 0xA398CC)
                .Part("M20 30 Q50 40 80 30 L80 38 Q50 48 20 38 Z", 0xC6BCE8, shade: 0.6f)
                .Part("M18 72 Q50 84 82 72 L82 81 Q50 93 18 81 Z", 0xC6BCE8, shade: 0.6f)
                .Solid(Circle(50, 57, 16), 0xFFC22E)
                .Inlay(Circle(50, 57, 11.5f), 0xFFFFFF, shade: 0.4f)
                .Line("M50 58 L57 50", 0xE2453F, 3.6f)
                .Flat(Circle(27, 77, 2.4f), 0xFFD25A)
                .Flat(Circle(73, 77, 2.4f), 0xFFD25A)
        );

    /// <summary>
    /// The outline runs from the hem up to 50 60 and down again, which cuts a slit between the two
    /// tails. The lower receipts keep clear of it: at y 84 its left edge is at x 46, and the
    /// nearest receipt ends at 41. Neighbouring receipts overlap a little, so their order decides
    /// which lies on top. The writing comes after the receipts, and the collar covers the neck edge
    /// at the end.
    /// </summary>
    public static Sprite CoatOfManyReceipts { get; } =
        Draw(pen =>
            pen.Solid(
                    Svg(
                        "M30 8 Q50 20 70 8 L94 22 L88 48 L80 46 L88 94 L56 96 L50 60 L44 96 L12 94 L20 46 L12 48 L6 22 Z",
                        3
                    ),
                    0xF0B040
                )
                .Part(Svg("M18 40 L31 37 L34 57 L21 60 Z", 1), 0xFFF3D6, shade: 0.5f)
                .Part(Svg("M34 32 L46 35 L43 55 L31 52 Z", 1), 0xFFB6A0, shade: 0.5f)
                .Part(Svg("M67 32 L80 36 L77 56 L64 52 Z", 1), 0xBFE3D0, shade: 0.5f)
                .Part(Svg("M55 35 L67 33 L69 53 L57 55 Z", 1), 0xFFF3D6, shade: 0.5f)
                .Part(Svg("M16 64 L29 61 L32 82 L18 85 Z", 1), 0xCFD6FF, shade: 0.5f)
                .Part(Svg("M32 60 L44 62 L41 84 L30 82 Z", 1), 0xFFF3D6, shade: 0.5f)
                .Part(Svg("M57 60 L69 59 L71 80 L59 82 Z", 1), 0xFFD58A, shade: 0.5f)
                .Part(Svg("M71 60 L82 63 L82 84 L70 81 Z", 1), 0xFFB6A0, shade: 0.5f)
                .Line(
                    "M22 46 L29 45 M23 51 L30 50 M60 41 L65 40 M61 46 L66 45 M35 68 L41 69 M34 74 L40 75",
                    0x6A5A70,
                    2
                )
                .Solid("M31 7 Q50 24 69 7 L73 17 Q50 37 27 17 Z", 0xFFD65A)
        );

    /// <summary>
    /// Each sock has its own angle: the second Turn applies from there on, and the stripes stay in
    /// line because they follow the sock under the same Turn. The stripes span the leg exactly,
    /// from x 44 to 70 and from 10 to 37. The last circle reaches x 68, beyond the tip of the front
    /// sock at about 63.
    /// </summary>
    public static Sprite OddSocks { get; } =
        Draw(pen =>
            pen.Turn(-8)
                .Solid(Svg("M44 4 L70 4 L70 44 Q72 52 86 55 Q98 60 95 74 L52 74 Q44 72 44 60 Z", 5), 0x63B45E)
                .Inlay("M44 14 L70 14 L70 22 L44 22 Z M44 30 L70 30 L70 38 L44 38 Z", 0xF6CC60, shade: 0.5f)
                .Turn(6)
                .Solid(Svg("M10 20 L37 20 L37 60 Q40 68 54 71 Q66 76 63 92 L18 92 Q10 90 10 78 Z", 5), 0xF06454)
                .Inlay("M10 31 L37 31 L37 39 L10 39 Z M10 47 L37 47 L37 55 L10 55 Z", 0xFFF3DE, shade: 0.5f)
                .Solid(Circle(61, 83, 7), 0xF4B88C)
        );

    /// <summary>
    /// The pupils are not centred in the eyes. They sit 2 and 1 units further right and 1 lower,
    /// which turns the look towards the toe. The sole is painted over the bottom of the boot, whose
    /// outline goes down to y 84.
    /// </summary>
    public static Sprite PuddleBoots { get; } =
        Draw(pen =>
            pen.Solid(Svg("M32 14 L66 14 L65 50 Q68 58 82 60 Q96 64 94 84 L32 84 Z", 6), 0xFFCB3A)
                .Solid(Box(27, 8, 44, 14, 6), 0xFFDD68)
                .Solid(Circle(72, 54, 9), 0xFFFFFF, shade: 0.4f)
                .Solid(Circle(87, 57, 8), 0xFFFFFF, shade: 0.4f)
                .Flat(Circle(74, 55, 4), 0x17122B)
                .Flat(Circle(88, 58, 3.6f), 0x17122B)
                .Line("M72 72 Q82 78 90 71", 0xA0661A, 3)
                .Solid(Box(29, 80, 68, 11, 4), 0x4FA8FF)
                .Solid("M10 84 Q6 76 12 68 Q20 76 18 84 Q14 90 10 84 Z", 0x6FC4FF)
        );

    /// <summary>
    /// The springs pass through Stroke, which makes a shape of a line, so Solid can paint them like
    /// the other bodies. The laces use Line, which draws on the pen directly. Each spring starts at
    /// y 80, just below the sole box, which ends at 66 + 9 = 75.
    /// </summary>
    public static Sprite SpringHeels { get; } =
        Draw(pen =>
            pen.Solid(Svg("M36 6 L68 6 L66 40 Q69 48 82 50 Q96 54 94 70 L36 70 Z", 5), 0x9A62E0)
                .Solid(Box(31, 4, 42, 14, 6), 0xC8A0FF)
                .Line("M50 28 L62 28 M50 38 L62 38", 0xFFE0A0, 4)
                .Solid(Box(33, 66, 64, 9, 3), 0x4A5578)
                .Solid(Stroke("M38 80 L60 83 L38 88 L60 92 L40 97", 5), 0xD5E4F8)
                .Solid(Stroke("M72 80 L92 83 L72 88 L92 92 L74 97", 5), 0xD5E4F8)
                .Solid(Stroke("M22 50 L10 44 M20 62 L6 62 M22 74 L10 80", 4), 0xFFD65A)
        );

    /// <summary>
    /// The three white balls overlap so that they read as one trim: the first ends at x 16 + 9.5 =
    /// 25.5 and the second starts at 30 - 11 = 19. The crown comes after them and covers the right
    /// side of the last one, which reaches x 57.
    /// </summary>
    public static Sprite LandladysSlippers { get; } =
        Draw(pen =>
            pen.Solid(Svg("M10 66 Q12 44 34 46 Q60 34 82 50 Q98 60 94 82 L12 82 Z", 6), 0xFF8FB0)
                .Solid(Box(7, 78, 89, 12, 6), 0xFFC22E)
                .Solid(Circle(16, 56, 9.5f), 0xFFFFFF, shade: 0.5f)
                .Solid(Circle(30, 49, 11), 0xFFFFFF, shade: 0.5f)
                .Solid(Circle(46, 45, 11), 0xFFFFFF, shade: 0.5f)
                .Solid(Svg("M58 44 L54 20 L65 30 L73 14 L80 31 L92 22 L86 47 Q72 54 58 44 Z", 2), 0xFFC93A)
                .Solid(Circle(73, 13, 4.5f), 0xFF5F8A)
                .Part(Circle(73, 39, 4.5f), 0x37D3FF)
        );

    /// <summary>
    /// Turn sets the angle and does not add to the one before, so the loaves stand at -16, 4 and 22
    /// degrees and Turn(0) puts the bag upright again. The cuts on a loaf must stay before the next
    /// Turn, or they would slant away from it. The middle loaf starts at y -4, and Fit brings that
    /// back inside: 50 - 54 * 0.9 is 1.4. The bag comes last to hide the lower ends of the loaves.
    /// </summary>
    public static Sprite BreadBag { get; } =
        Draw(pen =>
            pen.Fit(0.9f)
                .Turn(-16)
                .Solid(Box(22, 0, 18, 60, 9), 0xD8954A)
                .Line("M26 14 L36 9 M26 26 L36 21", 0xFFE6B0, 3.4f)
                .Turn(4)
                .Solid(Box(41, -4, 18, 60, 9), 0xE6A658)
                .Line("M45 8 L55 3 M45 20 L55 15 M45 32 L55 27", 0xFFE6B0, 3.4f)
                .Turn(22)
                .Solid(Box(60, 4, 18, 60, 9), 0xD8954A)
                .Line("M64 18 L74 13 M64 30 L74 25", 0xFFE6B0, 3.4f)
                .Turn(0)
                .Solid("M24 42 Q50 50 76 42 Q94 66 84 90 Q50 100 16 90 Q6 66 24 42 Z", 0xF3E8D0)
                .Inlay("M15 62 Q50 72 85 62 L88 71 Q50 82 12 71 Z", 0x7FA0C8, shade: 0.5f)
                .Solid("M22 40 Q50 48 78 40 L79 48 Q50 57 21 48 Z", 0xE2D3B2)
        );

    /// <summary>
    /// The washing is painted first and the basket hides its lower part. The last piece starts at y
    /// 46, within the rim box of 38 to 51, and comes after it, so it hangs out over the rim. It has
    /// the colour of the cloth on the right, and the two should change together.
    /// </summary>
    public static Sprite LaundryBasket { get; } =
        Draw(pen =>
            pen.Solid("M20 40 Q16 20 32 20 Q40 8 54 16 Q70 8 76 22 Q90 24 82 42 Z", 0xFFFFFF, foot: 0xC8D0E8)
                .Part("M20 38 Q18 22 34 22 Q44 26 42 40 Z", 0x4FA8FF)
                .Part("M58 40 Q56 22 72 20 Q88 24 82 42 Z", 0xFF8F7E)
                .Solid("M12 44 L88 44 L78 92 L22 92 Z", 0xD8A862)
                .Line("M16 56 L84 56 M18 68 L82 68 M20 80 L80 80", 0x8A5F2C, 3, 0.7f)
                .Line("M28 46 L34 90 M42 46 L45 90 M58 46 L55 90 M72 46 L66 90", 0x8A5F2C, 2.4f, 0.55f)
                .Solid(Box(7, 38, 86, 13, 6), 0xE8BC78)
                .Solid("M60 46 L76 46 L74 70 L68 64 L62 72 Z", 0xFF8F7E)
        );

    /// <summary>
    /// The handle and the wheels come before the trunk, so it hides where they join: the handle
    /// goes down to y 22 and the trunk starts at 18, and the wheels start at 81 while the trunk
    /// ends at 86. The lock is centred on x 50 and lies over the lid line.
    /// </summary>
    public static Sprite WheeledTrunk { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M32 22 L32 5 L68 5 L68 22", 6), 0xC9D6EA)
                .Solid(Circle(26, 90, 9), 0x5B6788)
                .Solid(Circle(74, 90, 9), 0x5B6788)
                .Solid(Box(12, 18, 76, 68, 10), 0x8A5CC8)
                .Part(Box(22, 18, 10, 68, 2), 0xFFC232)
                .Part(Box(68, 18, 10, 68, 2), 0xFFC232)
                .Line("M13 42 L87 42", 0x4A2F7A, 3)
                .Solid(Box(42, 35, 16, 16, 4), 0xFFD25A)
                .Part(Svg("M37 60 L56 56 L59 70 L40 74 Z", 1), 0xFFF3D6, shade: 0.4f)
                .Part(Circle(58, 77, 5), 0xFF8F7E, shade: 0.5f)
        );

    /// <summary>
    /// The glow lies behind everything and shows only above and beside the pocket. The opening is
    /// made of three layers that need their order: the gold rim, the light oval in it and the
    /// smaller dark oval, which lets a little of the light one through at 0.85.
    /// </summary>
    public static Sprite BottomlessPocket { get; } =
        Draw(pen =>
            pen.Fit(0.92f)
                .Glow(50, 24, 30, 0xC08CFF, 0.8f)
                .Solid("M12 20 L88 20 L90 58 Q84 86 50 96 Q16 86 10 58 Z", 0x5A46B0, foot: 0x2A2266)
                .Flat(Star(32, 50, 4, 7, 2.4f), 0xFFF0B0)
                .Flat(Star(62, 42, 4, 5, 1.8f), 0xFFF0B0)
                .Flat(Star(50, 66, 4, 9, 3), 0xFFF6D0)
                .Flat(Star(72, 64, 4, 5, 1.8f), 0xFFF0B0)
                .Flat(Star(34, 74, 4, 4, 1.5f), 0xFFF0B0)
                .Solid(Box(6, 10, 88, 20, 9), 0xFFC22E)
                .Inlay(Oval(50, 17, 34, 5.5f), 0xC89CFF, shade: 0.3f)
                .Flat(Oval(50, 18, 26, 3), 0x3A1F80, 0.85f)
        );
}

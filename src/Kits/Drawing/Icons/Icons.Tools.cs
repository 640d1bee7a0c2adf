/*
 * Draws the digger's tools, mostly upright along x = 50 and then tilted by Turn(45), clockwise
 * about (50, 50). Turn sets the angle instead of adding to it, so Turn(0) goes back to the upright
 * field for parts that must not tilt. The four picks pass their turned pen through Handle, which
 * draws shaft and wraps and returns the pen, so that the head then lands on top of the shaft. A
 * tilted tool may run past 0 or 100, as the diagonal offers more room; where even that is too
 * little, Fit comes first and shrinks and shifts the whole.
 */
using static Kits.Shapes;

namespace Kits;

/// <summary>Things that the digger can take in the hand. Each looks like its model.</summary>
public static partial class Icons
{
    /// <summary>
    /// Symmetrical about x = 50, with the tips at (2, 40) and (98, 40).
    /// </summary>
    private const string PickHead = "M2 40 Q18 8 50 8 Q82 8 98 40 Q78 27 62 27 L38 27 Q22 27 2 40 Z";
    /// <summary>
    /// The right half of PickHead, cut at x = 50, for heads that carry something else on the left.
    /// It repeats the same curve, so a change to one belongs in the other.
    /// </summary>
    private const string PickHalf = "M50 8 Q82 8 98 40 Q78 27 62 27 L50 27 Z";

    public static Sprite HandMeDown { get; } =
        Draw(pen =>
            Handle(pen.Turn(45), 0xC98A4A, 0xC94F34)
                .Solid(Svg(PickHead, 2), 0xA9B4C8)
                .Part(Svg("M70 12 L84 21 L78 29 L65 25 Z", 1), 0xC8955A, shade: 0.6f)
                .Line("M71 17 L67 22 M78 20 L73 26", 0x4A3324, 1.6f)
                .Solid(Box(38, 7, 24, 26, 5), 0xFFBC2E)
        );

    /// <summary>
    /// The pale tips repeat the head's outline: (83, 20) lies close to its upper edge, which passes
    /// (82.6, 19.5). After Turn(0) come the string and its tag, which hang upright. The string
    /// starts at (58, 46), which is a point on the tilted shaft, so it moves only if changed by
    /// hand.
    /// </summary>
    public static Sprite BorrowedForever { get; } =
        Draw(pen =>
            Handle(pen.Turn(45), 0x8A5F4A, 0x4FA8FF)
                .Solid(Svg(PickHead, 2), 0x6FA0DC)
                .Inlay("M2 40 Q8 27 17 20 L24 30 Q12 33 2 40 Z M98 40 Q92 27 83 20 L76 30 Q88 33 98 40 Z", 0xF4FAFF)
                .Solid(Box(37, 6, 26, 27, 5), 0xD5E4F8)
                .Turn(0)
                .Line("M58 46 Q66 56 70 62", 0xF3E6C8, 3)
                .Solid(Svg("M62 62 L80 56 L90 84 L72 90 Z", 2), 0xFFF3D6, shade: 0.5f)
                .Line("M70 69 L79 66 M72 76 L82 73", 0xB0304A, 3.4f)
        );

    /// <summary>
    /// The horn's corner (4, -4) would land at about y = -21 once turned. Shrinking by 0.86 about
    /// the centre and moving down 12 brings it to about 1, just inside the field.
    /// </summary>
    public static Sprite LoudOne { get; } =
        Draw(pen =>
            Handle(pen.Fit(0.86f, 0, 12).Turn(45), 0x6A5490, 0xA45CFF)
                .Solid(Svg(PickHalf, 2), 0xA595E8)
                .Solid("M46 12 L26 10 Q14 8 4 -4 Q-4 18 4 42 Q14 28 26 26 L46 25 Z", 0xF2B83E)
                .Inlay(Oval(3, 19, 5.5f, 21), 0x7A4A1C, shade: 0.5f, gloss: 0)
                .Solid(Box(38, 4, 24, 29, 5), 0x8A55E0)
                .Glow(50, 18, 9, 0xE0C8FF, 0.9f)
        );

    /// <summary>
    /// The collar, from 37 to 63, is drawn after the half head and the hammer's neck and hides
    /// where they end, at 50 and 42. Fit works as in LoudOne: the hammer's corner (4, 0) ends up
    /// near y = 0.
    /// </summary>
    public static Sprite Foreclosure { get; } =
        Draw(pen =>
            Handle(pen.Fit(0.88f, 2, 10).Turn(45), 0x7A3A44, 0xFFBC2E)
                .Solid(Svg(PickHalf, 2), 0xFFC63A)
                .Inlay("M98 40 Q92 27 83 20 L76 30 Q88 33 98 40 Z", 0xFFF6D0)
                .Solid(Box(4, 0, 20, 37, 6), 0xA04A44)
                .Solid(Box(22, 10, 20, 16, 4), 0x8A3C38)
                .Part(Box(9, 0, 5, 37, 2), 0xFFC63A, shade: 0.5f)
                .Solid(Box(37, 3, 26, 32, 5), 0xFFB41F)
                .Part(Star(50, 19, 9, 10, 8), 0xD23A4A, shade: 0.7f)
        );

    /// <summary>
    /// The blade is at the lower end, so the tilt takes it to the lower left. Its tip at y = 105
    /// needs no Fit: turned, it lies at about (11, 89).
    /// </summary>
    public static Sprite TinShovel { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(44.5f, 6, 11, 56, 5), 0xB9713A)
                .Part(Box(43, 24, 14, 7, 3), 0x6E97A8)
                .Part(Box(43, 35, 14, 7, 3), 0x6E97A8)
                .Solid(Stroke("M34 5 L66 5", 9), 0xC98A4A)
                .Solid(Svg("M29 52 L71 52 L72 78 Q64 96 50 105 Q36 96 28 78 Z", 4), 0xB4C0D2)
                .Line("M50 62 L50 90 M39 64 L40 82 M61 64 L60 82", 0x6F7C96, 3, 0.6f)
                .Part(Box(41, 45, 18, 16, 4), 0x7D8FB0)
        );

    /// <summary>
    /// The egg is drawn upright, so its place is worked out by hand: the pan's centre (50, 28) is
    /// 22 above the pivot and turns to about (65.6, 34.4), where the egg lies. Move the pan and the
    /// egg must follow.
    /// </summary>
    public static Sprite FryingPan { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(43, 66, 14, 38, 6), 0xA8683A)
                .Solid(Box(45, 54, 10, 18, 2), 0x5A6484)
                .Solid(Circle(50, 28, 32), 0x59637F)
                .Part(Circle(50, 28, 24.5f), 0x3C445C, shade: 0.4f, gloss: 0.3f)
                .Turn(0)
                .Inlay("M52 22 Q66 16 78 24 Q90 34 82 46 Q70 56 58 48 Q44 38 52 22 Z", 0xFFFFFF, shade: 0.5f)
                .Inlay(Circle(68, 34, 8.5f), 0xFFC02E, shade: 0.7f)
        );

    /// <summary>
    /// Has a shaft of its own, 12 wide with two wraps, instead of Handle's. The head comes later
    /// and covers the shaft's top, from 30 to 40.
    /// </summary>
    public static Sprite Doorbreaker { get; } =
        Draw(pen =>
            pen.Fit(0.84f, 0, 8)
                .Turn(45)
                .Solid(Box(44, 30, 12, 72, 5), 0x6A5490)
                .Part(Box(42.5f, 68, 15, 7, 3), 0xA45CFF)
                .Part(Box(42.5f, 80, 15, 7, 3), 0xA45CFF)
                .Solid(Box(0, 4, 74, 36, 10), 0xB0703C)
                .Line("M6 14 L40 14 M10 30 L52 30", 0x6A3A1C, 2.4f, 0.6f)
                .Part(Box(20, 3, 9, 38, 3), 0x9A62F0)
                .Part(Box(46, 3, 9, 38, 3), 0x9A62F0)
                .Solid(Svg("M68 0 L88 4 L98 14 L98 30 L88 40 L68 44 Z", 4), 0xA9B8D4)
                .Solid(Ring(84, 31, 10, 5.5f), 0xFFC22E)
        );

    /// <summary>
    /// The glow is placed before the turn, so its centre is in upright coordinates. The dark layer
    /// covers just the right half of the blade, from x = 50, which gives it a ridge. Guard and
    /// pommel come last to hide the joints.
    /// </summary>
    public static Sprite LastWord { get; } =
        Draw(pen =>
            pen.Glow(62, 38, 44, 0xFFE28A, 0.55f)
                .Turn(45)
                .Solid(Svg("M50 -14 L63 -6 L67 8 L57 66 L43 66 L33 8 L37 -6 Z", 3), 0xFFD65A, foot: 0xFF9A1F)
                .Flat("M50 -12 L63 -6 L67 8 L57 66 L50 66 Z", 0xC86A10, 0.3f)
                .Flat("M41 4 L47 0 L47 50 L45 50 Z", 0xFFFFFF, 0.7f)
                .Solid(Box(45, 70, 10, 18, 3), 0x8A3A4A)
                .Solid(Svg("M28 62 L72 62 L76 71 L24 71 Z", 3), 0xFFBC2E)
                .Solid(Circle(50, 96, 10), 0xFFC93A)
        );

    /// <summary>
    /// The hopper and its peas are upright, after Turn(0). The spout's end at (38, 50) falls within
    /// the tilted barrel, which it covers.
    /// </summary>
    public static Sprite PeaCannon { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(37, 14, 26, 78, 8), 0x7FB0DC)
                .Part(Box(36, 46, 28, 22, 3), 0xFFF3D6, shade: 0.5f)
                .Inlay(Circle(50, 57, 6.5f), 0x6CC03C)
                .Solid(Box(32, 4, 36, 15, 6), 0x9AC4E8)
                .Solid(Circle(50, 0, 10), 0x7FD44A)
                .Turn(0)
                .Solid("M18 20 L54 14 L46 36 L44 50 L32 50 L30 38 Z", 0xB8C6DE)
                .Solid(Circle(27, 15, 7.5f), 0x74CC40)
                .Solid(Circle(38, 9, 8), 0x86DC50)
                .Solid(Circle(48, 13, 7), 0x74CC40)
        );

    /// <summary>
    /// The red side boxes reach 4 under the body, which is drawn over them and leaves no gap.
    /// </summary>
    public static Sprite Boomstapler { get; } =
        Draw(pen =>
            pen.Turn(45)
                .Solid(Box(24, 26, 14, 54, 5), 0xF04A3E)
                .Solid(Box(62, 26, 14, 54, 5), 0xF04A3E)
                .Line("M31 26 Q30 14 40 12 M69 26 Q70 14 60 12", 0xF3E0B0, 4)
                .Solid(Box(34, 4, 32, 92, 10), 0x9A62F0)
                .Part(Box(41, 10, 18, 62, 4), 0xC9D6EA)
                .Part(Box(32, 50, 36, 11, 3), 0xFFC22E)
                .Solid(Star(50, 0, 8, 15, 7.5f), 0xFFD94A, shade: 0.2f)
        );

    /// <summary>With three wraps where the hand goes.</summary>
    private static Pen Handle(Pen pen, uint wood, uint wrap) =>
        pen.Solid(Box(44.5f, 20, 11, 80, 5), wood)
            .Part(Box(43, 64, 14, 7.5f, 3), wrap)
            .Part(Box(43, 75, 14, 7.5f, 3), wrap)
            .Part(Box(43, 86, 14, 7.5f, 3), wrap);
}

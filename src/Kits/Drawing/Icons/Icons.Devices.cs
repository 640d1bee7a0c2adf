/*
 * Draws a cloud and the keys, sticks and buttons of input devices, one sprite to a property. Most
 * have a chain of their own, while the two gamepad button sprites share PadButtons and differ only
 * in which circle gets the Lit colour.
 */
using static Kits.Shapes;

namespace Kits;

public static partial class Icons
{
    /// <summary>
    /// One closed path of curves. Z draws the straight line from 78 80 back to 26 80, which makes
    /// the flat base.
    /// </summary>
    public static Sprite Cloud { get; } =
        Draw(pen =>
            pen.Solid(
                "M26 80 C8 80 2 56 22 50 C20 26 50 14 62 34 C82 26 98 44 88 58 C98 66 90 80 78 80 Z",
                0xDCEBFF,
                shade: 0.5f
            )
        );

    /// <summary>
    /// The screen leaves 7 units of the body free on both sides. The button at y 85.5 is half way
    /// between the screen's end at 77 and the body's end at 94.
    /// </summary>
    public static Sprite Handset { get; } =
        Draw(pen =>
            pen.Solid(Box(24, 6, 52, 88, 11), 0x5C6FB8)
                .Inlay(Box(31, 17, 38, 60, 4), 0x8FE0FF, shade: 0.5f)
                .Flat(Circle(50, 85.5f, 3.6f), 0xE8EEFF)
        );

    /// <summary>The space bar of a keyboard.</summary>
    public static Sprite SpaceKey { get; } =
        Draw(pen =>
            pen.Solid(Box(2, 32, 96, 38, 9), 0xE8EEFF, shade: 0.4f).Line("M30 44 L30 57 L70 57 L70 44", 0x3A4478, 6.5f)
        );

    /// <summary>The four arrows of a keyboard.</summary>
    public static Sprite ArrowKeys { get; } =
        Draw(pen =>
            pen.Solid(Box(35, 15, 30, 31, 7), 0xE8EEFF, shade: 0.4f)
                .Solid(Box(2, 50, 30, 31, 7), 0xE8EEFF, shade: 0.4f)
                .Solid(Box(35, 50, 30, 31, 7), 0xE8EEFF, shade: 0.4f)
                .Solid(Box(68, 50, 30, 31, 7), 0xE8EEFF, shade: 0.4f)
                .Flat("M50 22 L58 35 L42 35 Z", 0x3A4478)
                .Flat("M9 65 L22 57 L22 73 Z", 0x3A4478)
                .Flat("M50 74 L42 60 L58 60 Z", 0x3A4478)
                .Flat("M91 65 L78 57 L78 73 Z", 0x3A4478)
        );

    /// <summary>A gamepad's left stick.</summary>
    public static Sprite PadStick { get; } =
        Draw(pen =>
            pen.Solid(Circle(50, 50, 40), 0x3A4478, shade: 0.3f)
                .Solid(Circle(50, 50, 23), 0xE8EEFF, shade: 0.4f)
                .Flat("M50 14 L56 22 L44 22 Z", 0xE8EEFF)
                .Flat("M50 86 L44 78 L56 78 Z", 0xE8EEFF)
                .Flat("M14 50 L22 44 L22 56 Z", 0xE8EEFF)
                .Flat("M86 50 L78 56 L78 44 Z", 0xE8EEFF)
        );

    /// <summary>The four buttons on a gamepad's right, by their places. Each maker gives them other names.</summary>
    public static Sprite PadTopButton { get; } = PadButtons(top: Lit);
    /// <summary>
    /// The argument needs its name, since a plain PadButtons(Lit) would light the top button.
    /// </summary>
    public static Sprite PadLeftButton { get; } = PadButtons(left: Lit);

    /// <summary>
    /// Must stay a constant: the sprites above use it, and a static field set down here would still
    /// be 0 when their initializers run.
    /// </summary>
    private const uint Lit = 0xFFFFFF;
    /// <summary>
    /// Serves as a default argument below, which the language allows only for a constant.
    /// </summary>
    private const uint Unlit = 0x4A568E;

    /// <summary>
    /// A button that the caller does not name stays Unlit, and the right and bottom ones take no
    /// argument. The centres lie 30 from 50 50, so neighbours are about 42 apart and, with a radius
    /// of 17, do not touch.
    /// </summary>
    private static Sprite PadButtons(uint top = Unlit, uint left = Unlit) =>
        Draw(pen =>
            pen.Solid(Circle(50, 20, 17), top, shade: 0.3f)
                .Solid(Circle(20, 50, 17), left, shade: 0.3f)
                .Solid(Circle(80, 50, 17), Unlit, shade: 0.3f)
                .Solid(Circle(50, 80, 17), Unlit, shade: 0.3f)
        );
}

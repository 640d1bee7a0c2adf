using static Kits.Shapes;

namespace Kits;

/// <summary>The faces of the Deep Office's staff.</summary>
public static partial class Icons
{
    /// <summary>A rat that grins with paper teeth.</summary>
    public static Sprite Shredder { get; } =
        Draw(pen =>
            pen.Solid(Circle(22, 26, 17), 0x8A6F74)
                .Solid(Circle(78, 26, 17), 0x8A6F74)
                .Part(Circle(22, 27, 9), 0xF0AFA8, shade: 0.5f)
                .Part(Circle(78, 27, 9), 0xF0AFA8, shade: 0.5f)
                .Solid("M14 50 Q18 20 50 20 Q82 20 86 50 Q88 90 50 92 Q12 90 14 50 Z", 0xA08288)
                .Flat(Circle(35, 42, 5.4f), 0x2B1A3C)
                .Flat(Circle(65, 42, 5.4f), 0x2B1A3C)
                .Line("M26 31 L42 36 M74 31 L58 36", 0x4A3440, 4.4f)
                .Solid(Oval(50, 52, 8, 6), 0xFF7A9C)
                .Solid("M24 62 Q50 70 76 62 Q76 84 50 85 Q24 84 24 62 Z", 0x3A2430)
                .Inlay("M29 65 L35 76 L41 67 L47 78 L53 67 L59 78 L65 66 L71 75 L73 63 Q50 70 27 63 Z", 0xFFF6E0)
        );

    /// <summary>A puddle with a tie.</summary>
    public static Sprite Damp { get; } =
        Draw(pen =>
            pen.Solid("M4 84 Q2 70 18 66 Q20 22 50 16 Q80 22 82 66 Q98 70 96 84 Q92 94 50 94 Q8 94 4 84 Z", 0x1FAE88)
                .Part("M32 40 Q36 26 50 24 Q42 32 40 46 Z", 0xFFFFFF, shade: 0.5f)
                .Inlay(Oval(39, 47, 8.5f, 10), 0xFFFFFF, shade: 0.3f, gloss: 0)
                .Inlay(Oval(61, 47, 8.5f, 10), 0xFFFFFF, shade: 0.3f, gloss: 0)
                .Flat(Circle(41, 49, 4.2f), 0x0A3A2C)
                .Flat(Circle(59, 49, 4.2f), 0x0A3A2C)
                .Line("M42 63 Q50 60 58 63", 0x0A5A44, 3.6f)
                .Solid("M44 68 L56 68 L53 74 L58 88 L50 95 L42 88 L47 74 Z", 0xE23A4C)
        );
}

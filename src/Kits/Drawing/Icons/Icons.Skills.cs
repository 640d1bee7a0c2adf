using static Kits.Shapes;

namespace Kits;

/// <summary>The skills that Ambrose teaches.</summary>
public static partial class Icons
{
    /// <summary>Boiling kettles from above.</summary>
    public static Sprite KettleRain { get; } =
        Draw(pen =>
            pen.Fit(0.94f, 2, 0)
                .Turn(24)
                .Solid(Stroke("M26 40 Q28 8 52 8 Q76 8 78 40", 7), 0x4A4C74)
                .Solid(Svg("M74 52 L92 34 L101 40 L84 72 Z", 3), 0xFF9A3C)
                .Solid("M20 62 Q20 32 52 32 Q84 32 84 62 L82 76 Q80 84 70 84 L34 84 Q24 84 22 76 Z", 0xFFB03A)
                .Part("M21 62 Q52 72 83 62 L82 72 Q52 82 22 72 Z", 0xFFF1D2, shade: 0.5f)
                .Solid(Oval(52, 33, 18, 6), 0xFFC75A)
                .Solid(Circle(52, 24, 6), 0xE2503F)
                .Turn(0)
                .Solid("M88 62 Q98 78 88 84 Q78 78 88 62 Z", 0x8FE9FF, shade: 0.5f)
                .Solid("M74 76 Q82 90 74 95 Q66 90 74 76 Z", 0x8FE9FF, shade: 0.5f)
        );

    /// <summary>Lamps that hunt.</summary>
    public static Sprite HornetLamps { get; } =
        Draw(pen =>
            pen.Fit(0.95f, 0, 2)
                .Turn(-16)
                .Solid("M38 34 Q4 2 2 24 Q0 46 36 46 Z", 0xD8F6FF, shade: 0.5f)
                .Solid("M62 34 Q96 2 98 24 Q100 46 64 46 Z", 0xD8F6FF, shade: 0.5f)
                .Solid(Svg("M44 84 L56 84 L50 102 Z", 1), 0x4A4C74)
                .Solid("M28 52 Q28 28 50 28 Q72 28 72 52 Q72 84 50 88 Q28 84 28 52 Z", 0xFFD23C)
                .Part("M28 50 L72 50 L72 60 L28 60 Z", 0x3A3058, shade: 0.4f)
                .Part("M31 70 L69 70 L64 79 L36 79 Z", 0x3A3058, shade: 0.4f)
                .Solid(Box(36, 20, 28, 11, 4), 0x6C70A0)
                .Solid(Stroke("M42 18 Q50 6 58 18", 5), 0x6C70A0)
                .Flat(Oval(42, 41, 4, 5), 0x2B1A3C)
                .Flat(Oval(58, 41, 4, 5), 0x2B1A3C)
                .Line("M36 34 L45 38 M64 34 L55 38", 0x2B1A3C, 3.2f)
        );

    /// <summary>Five strokes round the digger.</summary>
    public static Sprite BroomStorm { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M16 30 Q34 4 66 10", 7), 0xBDF5FF, shade: 0.3f)
                .Solid(Stroke("M86 70 Q66 98 34 90", 7), 0xBDF5FF, shade: 0.3f)
                .Solid(Svg("M62 -2 L82 13 L58 22 Z", 2), 0xBDF5FF, shade: 0.3f)
                .Solid(Svg("M38 102 L18 87 L42 78 Z", 2), 0xBDF5FF, shade: 0.3f)
                .Turn(45)
                .Solid(Box(45, -2, 10, 62, 5), 0xC07A3E)
                .Solid(Svg("M36 58 L64 58 L74 96 L62 92 L56 99 L50 92 L43 99 L38 92 L26 96 Z", 3), 0xFFC94A)
                .Line("M42 70 L38 88 M50 70 L50 88 M58 70 L62 88", 0x9A5A1C, 3, 0.7f)
                .Solid(Box(35, 52, 30, 11, 4), 0xE2503F)
        );

    /// <summary>A barrel with a bow.</summary>
    public static Sprite PartyPopper { get; } =
        Draw(pen =>
            pen.Fit(0.92f, 0, 4)
                .Solid(Stroke("M52 20 Q56 4 74 6", 5), 0xF3E0B0)
                .Solid(Shapes.Star(80, 8, 8, 16, 8), 0xFFE04A, shade: 0.2f)
                .Solid("M22 22 Q50 14 78 22 Q90 56 78 90 Q50 98 22 90 Q10 56 22 22 Z", 0xC87A3C)
                .Line("M38 20 Q32 56 38 92 M62 20 Q68 56 62 92", 0x7A4020, 2.6f, 0.7f)
                .Part("M18 32 Q50 24 82 32 L84 42 Q50 34 16 42 Z", 0x5AC8E8, shade: 0.7f)
                .Part("M16 72 Q50 80 84 72 L82 82 Q50 90 18 82 Z", 0x5AC8E8, shade: 0.7f)
                .Solid("M50 56 Q22 32 16 48 Q12 66 50 60 Z M50 56 Q78 32 84 48 Q88 66 50 60 Z", 0xFF4F7B)
                .Solid("M48 60 L34 82 L46 78 Z M52 60 L66 82 L54 78 Z", 0xFF4F7B)
                .Solid(Circle(50, 57, 8), 0xFF7A9C)
        );

    /// <summary>The floor answers.</summary>
    public static Sprite EchoStomp { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M4 74 Q8 92 50 93 Q92 92 96 74", 7), 0x8FE9FF, shade: 0.3f)
                .Solid(Stroke("M22 70 Q26 79 50 80 Q74 79 78 70", 6), 0xD6FAFF, shade: 0.3f)
                .Solid(Svg("M34 14 L62 14 L62 42 Q84 44 86 64 L34 64 Z", 4), 0xD07A3C)
                .Part(Box(30, 8, 36, 14, 5), 0xFFE0B0, shade: 0.6f)
                .Solid(Box(31, 60, 57, 11, 4), 0x5A3A52)
                .Line("M56 34 L64 34 M56 42 L66 44", 0xFFE0B0, 3.6f)
                .Solid(Svg("M10 58 L20 48 L26 60 Z", 2), 0xA89AC8)
                .Solid(Svg("M88 44 L99 50 L90 59 Z", 2), 0xA89AC8)
        );

    /// <summary>Tea that doesn't keep one waiting.</summary>
    public static Sprite SecondCup { get; } =
        Draw(pen =>
            pen.Solid(Ring(80, 42, 13, 7), 0xBDD4FF)
                .Solid("M34 28 L82 28 Q83 60 58 62 Q33 60 34 28 Z", 0xBDD4FF, shade: 0.8f)
                .Part(Oval(58, 29, 23, 6), 0x9CCB3B, shade: 0.5f, gloss: 0.3f)
                .Solid(Stroke("M50 18 Q45 11 51 4 M65 18 Q60 11 66 4", 5), 0xFFFFFF, shade: 0.2f)
                .Solid(Ring(64, 70, 14, 8), 0xF3F6FF)
                .Solid("M8 56 L66 56 Q68 94 37 97 Q6 94 8 56 Z", 0xF3F6FF, shade: 0.8f)
                .Part(Oval(37, 57, 28, 8), 0x9CCB3B, shade: 0.5f, gloss: 0.3f)
        );

    /// <summary>A frenzy that lasts.</summary>
    public static Sprite LongBreath { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M56 40 Q84 40 86 24 Q86 10 72 12", 8), 0xBDF5FF, shade: 0.3f)
                .Solid(Stroke("M58 56 L94 56", 8), 0xBDF5FF, shade: 0.3f)
                .Solid(Stroke("M56 72 Q82 72 84 84 Q84 96 70 94", 8), 0xBDF5FF, shade: 0.3f)
                .Solid(Circle(34, 54, 30), 0xFFC08A)
                .Solid(Circle(60, 56, 7), 0xE2503F)
                .Part(Circle(44, 64, 11), 0xFF8A7A, shade: 0.3f)
                .Line("M36 42 L48 46", 0x2B1A3C, 5)
                .Solid("M4 44 Q6 14 36 16 Q58 18 60 36 L10 44 Z", 0xFFB03A)
                .Flat(Circle(44, 28, 6), 0xFFF6C8)
        );

    /// <summary>A light that goes on.</summary>
    public static Sprite LongWick { get; } =
        Draw(pen =>
            pen.Solid(Stroke("M50 56 Q50 46 62 44 Q80 40 70 28 Q62 22 58 32", 6), 0xF3E0B0)
                .Glow(54, 18, 22, 0xFF9A2B, 0.8f)
                .Solid("M54 2 Q70 18 66 28 Q62 36 54 36 Q44 34 44 26 Q44 16 54 2 Z", 0xFFB03A, shade: 0.4f)
                .Part("M55 16 Q62 24 58 30 Q50 30 51 24 Z", 0xFFF2A8, shade: 0.2f)
                .Solid("M28 56 Q50 48 72 56 L72 88 Q50 96 28 88 Z", 0xFFF1D2, shade: 0.7f)
                .Part(Oval(50, 57, 20, 5), 0xFFE0A0, shade: 0.4f)
                .Solid("M14 84 Q50 98 86 84 Q84 98 50 99 Q16 98 14 84 Z", 0xC9793B)
        );

    /// <summary>Through, not round.</summary>
    public static Sprite DrillDash { get; } =
        Draw(pen =>
            pen.Turn(-45)
                .Solid(Stroke("M0 34 L12 34 M-4 50 L10 50 M0 66 L12 66", 6), 0xBDF5FF, shade: 0.3f)
                .Solid(Box(16, 26, 24, 48, 7), 0xFF7A3C)
                .Part(Box(22, 34, 8, 32, 3), 0xFFD08A, shade: 0.6f)
                .Solid(Svg("M38 22 L100 50 L38 78 Z", 5), 0xC3D3EA)
                .Inlay("M48 26 L60 31 Q56 50 60 69 L48 74 Q43 50 48 26 Z", 0x7D8FB8, shade: 0.6f)
                .Inlay("M70 35 L81 40 Q79 50 81 60 L70 65 Q67 50 70 35 Z", 0x7D8FB8, shade: 0.6f)
        );
}

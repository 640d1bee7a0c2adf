/*
 * Draws the faces that stand for players and keeps each as three sprites: framed in its own mood,
 * and bare, laughing or sad. Faces ties a number to a ground colour, a mood and a drawing method,
 * and the sprite arrays are built from it in the same order, so one number finds the same face in
 * each. Painting a sprite ends in Draw, which hands a new Pen to the face's method and then
 * finishes it. Those methods work in a box of 100 by 100 with y down, from back to front, and
 * PaintAvatar shrinks and clips that box into the frame.
 */
using SkiaSharp;
using static Kits.Shapes;

namespace Kits;

/// <summary>
/// The pictures that players choose for themselves: a face in a round frame. Hats and ears stand out of it.
/// </summary>
public static partial class Portraits
{
    private const uint DarkSkin = 0x96603F;
    /// <summary>
    /// The outer edge of the white ring. Ink reaches 3.5 further, to 49.5, which just fits the box
    /// of 100, and the ground ends 4 further in, at 42. The sky's ends in PaintAvatar, 8 and 92,
    /// are 50 minus and plus that 42 and have to change with it.
    /// </summary>
    private const float Radius = 46;

    /// <summary>
    /// A face's place here is its number, so a new row belongs at the end: one put in between would
    /// change the face that later numbers show. The mood counts only for the framed picture. This
    /// field must stay above the arrays below, because static fields are set in the order they are
    /// written and those read it.
    /// </summary>
    private static readonly (uint Ground, Mood Mood, Action<Pen, Mood> Draw)[] Faces =
    [
        (0x2F94F5, Mood.Happy, DrawDigger),
        (0x3FA85A, Mood.Happy, DrawBraids),
        (0xF08A24, Mood.Sly, DrawCurls),
        (0x9A55F0, Mood.Calm, DrawHenInHelmet),
        (0xD23A5A, Mood.Laughing, DrawGrandmother),
        (0x35A894, Mood.Proud, DrawTrundle),
        (0x4B5EA8, Mood.Tired, DrawMoon),
        (0xC8703A, Mood.Calm, DrawBadger),
        (0x6A5AD8, Mood.Worried, DrawPumpkin),
        (0xE2603F, Mood.Calm, DrawSnowman),
        (0x57708C, Mood.Calm, DrawRock),
        (0x7250A8, Mood.Laughing, DrawNib),
    ];

    private static readonly Sprite[] Avatars = [.. Faces.Select(static (_, number) => MakeAvatar(number))];
    private static readonly Sprite[] Heads = [.. Faces.Select(static (_, number) => MakeHead(number, Mood.Laughing))];
    /// <summary>
    /// As long as Heads, since both come from Faces; AvatarHead relies on that when it wraps a
    /// number by the length of Heads for either array.
    /// </summary>
    private static readonly Sprite[] SadHeads = [.. Faces.Select(static (_, number) => MakeHead(number, Mood.Sad))];

    public static int AvatarCount => Faces.Length;

    /// <param name="number">
    /// The picture's number. An unknown number, such as one from a newer game, shows one of those that exist.
    /// </param>
    public static Sprite Avatar(int number) => Avatars[(int)((uint)number % (uint)Avatars.Length)];

    /// <summary>The same face without its frame, laughing or crying, to stand in front of a picture.</summary>
    public static Sprite AvatarHead(int number, bool isSad = false) =>
        (isSad ? SadHeads : Heads)[(int)((uint)number % (uint)Heads.Length)];

    /// <summary>
    /// The sad and the laughing head differ only in the mood passed on to the face's method; the
    /// mood in Faces plays no part here.
    /// </summary>
    private static Sprite MakeHead(int number, Mood mood) =>
        new()
        {
            Name = $"head {number} {mood}",
            Size = new Vector2(100, 112),
            Bleed = 14,
            Paint = canvas =>
            {
                // Leaves the bleed of 14 open at the left, right and top, but cuts at 112, the
                // lower edge of the sprite, so that shoulders and bodies that run on end in a
                // straight line. It comes before the shift, which would otherwise move the cut to
                // 114.
                canvas.ClipRect(new(-14, -14, 114, 112));
                canvas.Translate(0, 2);
                Draw(canvas, number, mood);
            },
        };

    private static Sprite MakeAvatar(int number) =>
        new()
        {
            Name = $"avatar {number}",
            Size = new Vector2(100),
            Bleed = 12,
            Paint = canvas => PaintAvatar(canvas, number),
        };

    private static void Draw(SKCanvas canvas, int number, Mood mood)
    {
        var pen = new Pen(canvas);
        Faces[number].Draw(pen, mood);
        pen.Finish();
    }

    /// <summary>
    /// Paints discs from large to small, so that each leaves a rim of the one before: ink from 49.5
    /// to 46, white from 46 to 42, then the ground. The face comes last and may cover the rims.
    /// </summary>
    private static void PaintAvatar(SKCanvas canvas, int number)
    {
        var color = Color.Hex(Faces[number].Ground);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink.ToSkia() };
        canvas.DrawCircle(50, 50, Radius + 3.5f, paint);
        paint.Color = SKColors.White;
        canvas.DrawCircle(50, 50, Radius, paint);
        using var sky = SKShader.CreateLinearGradient(
            new SKPoint(0, 8),
            new SKPoint(0, 92),
            [color.Lighter(0.4f).ToSkia(), color.Darker(0.2f).ToSkia()],
            SKShaderTileMode.Clamp
        );
        // The shader now gives the colour in place of the white, which still matters for its full
        // opacity.
        paint.Shader = sky;
        canvas.DrawCircle(50, 50, Radius - 4, paint);

        // The face may show inside the ground's circle or anywhere above y 52, out to the bleed of
        // 12. So hats and ears can cross the frame while the body is cut round by it. Circle and
        // box overlap and count as one area because both run the same way round; with an even-odd
        // fill the overlap would become a hole.
        using var room = new SKPathBuilder();
        room.AddCircle(50, 50, Radius - 4);
        room.AddRect(new SKRect(-12, -12, 112, 52));
        using var opening = room.Detach();
        canvas.Save();
        canvas.ClipPath(opening, antialias: true);
        // Set after the clip, which is measured in the frame's own units. The middle of the face,
        // 50 and 50, lands on 50 and 56. The bobble of Nightcap reaches x 106, which becomes 94.8,
        // beyond the ground's edge at 92. The clip's line at 52 lies at y 45 in the face's box.
        canvas.Translate(10, 16);
        canvas.Scale(0.8f);
        Draw(canvas, number, Faces[number].Mood);
        canvas.Restore();
    }

    /// <summary>
    /// Sits on the front of a helmet and so comes after it. DrawCurls has a lamp of its own, 6
    /// lower, which doesn't follow changes made here.
    /// </summary>
    private static Pen Lamp(this Pen pen) =>
        pen.Solid(Circle(50, 19, 9.5f), 0x7D8FB8).Inlay(Circle(50, 19, 6), 0xFFF6C8, shade: 0.2f);

    /// <summary>
    /// The band is drawn over the lower edge of the cap and hides it, and the bobble shares the
    /// band's colour. It comes after the face, as it lies on the forehead.
    /// </summary>
    private static Pen Nightcap(this Pen pen, uint color, uint brim) =>
        pen.Solid("M14 44 Q20 4 56 0 Q92 0 98 36 Q84 26 78 26 Q84 34 86 44 Q50 26 14 44 Z", color)
            .Solid(Stroke("M13 46 Q50 26 87 46", 10), brim)
            .Solid(Circle(97, 42, 9), brim);

    /// <summary>A digger from next door.</summary>
    private static void DrawBraids(Pen pen, Mood mood) =>
        pen.Solid(Stroke("M24 62 Q12 82 18 108", 12), 0xA2552A)
            .Solid(Stroke("M76 62 Q88 82 82 108", 12), 0xA2552A)
            .Shoulders(0x3F4A78, 0xFFC23A)
            .Ears(Skin)
            .Solid(Head, Skin, shade: 0.7f)
            .Part("M24 52 Q24 24 50 24 Q76 24 76 52 Q70 40 50 40 Q30 40 24 52 Z", 0xA2552A, shade: 0.6f)
            .Face(mood, 0x7A3E20, 0xEE8E6A)
            .Flat(Circle(33, 60, 1.5f), 0xB5603A)
            .Flat(Circle(38, 62, 1.5f), 0xB5603A)
            .Flat(Circle(67, 60, 1.5f), 0xB5603A)
            .Flat(Circle(62, 62, 1.5f), 0xB5603A)
            .Solid("M18 42 Q16 4 50 4 Q84 4 82 42 Q50 28 18 42 Z", 0xFFC23A)
            .Solid("M10 44 Q50 24 90 44 Q88 50 50 38 Q12 50 10 44 Z", 0xF0A02A)
            .Lamp();

    /// <summary>
    /// The five discs are the hair behind the head, so they come before it; the fringe comes after
    /// it. The lamp's middle at y 25 follows the headband, whose curve passes y 26.5 there.
    /// </summary>
    private static void DrawCurls(Pen pen, Mood mood) =>
        pen.Solid(Circle(22, 40, 15), 0x35243C)
            .Solid(Circle(78, 40, 15), 0x35243C)
            .Solid(Circle(34, 20, 16), 0x35243C)
            .Solid(Circle(66, 20, 16), 0x35243C)
            .Solid(Circle(50, 13, 16), 0x35243C)
            .Shoulders(0xE23A4C, 0xFFF3DC)
            .Ears(DarkSkin)
            .Solid(Head, DarkSkin, shade: 0.7f)
            .Part("M24 50 Q26 24 50 24 Q74 24 76 50 Q66 36 50 36 Q34 36 24 50 Z", 0x35243C, shade: 0.4f)
            .Face(mood, 0x26182C, 0x7C4A30)
            .Solid(Stroke("M22 33 Q50 20 78 33", 8), 0x2FA6A0)
            .Solid(Circle(50, 25, 9.5f), 0x7D8FB8)
            .Inlay(Circle(50, 25, 6), 0xFFF6C8, shade: 0.2f);

    /// <summary>
    /// Draws its own eyes and beak instead of calling Face, so it knows just two looks: sad, with
    /// the inner ends of the brows raised from 46 to 41, and one for every other mood.
    /// </summary>
    private static void DrawHenInHelmet(Pen pen, Mood mood)
    {
        pen.Solid("M10 124 Q10 78 50 76 Q90 78 90 124 Z", 0xFBF4E6)
            .Solid("M20 54 Q18 20 50 20 Q82 20 80 54 Q82 92 50 92 Q18 92 20 54 Z", 0xFFFBF0, shade: 0.7f)
            .Flat(Circle(36, 52, 6), 0x2B1A3C)
            .Flat(Circle(64, 52, 6), 0x2B1A3C)
            .Flat(Circle(38, 49.5f, 2.2f), 0xFFFFFF)
            .Flat(Circle(66, 49.5f, 2.2f), 0xFFFFFF)
            .Line(mood == Mood.Sad ? "M27 46 L43 41 M73 46 L57 41" : "M27 42 L43 46 M73 42 L57 46", 0xC8A878, 5)
            .Solid("M45 72 Q44 90 50 90 Q56 90 55 72 Z", 0xE23A4C)
            .Solid(Svg("M35 62 L65 62 L50 78 Z", 4), 0xFFA51F)
            .Solid("M20 40 Q20 8 50 8 Q80 8 80 40 Q50 28 20 40 Z", 0xE23A4C)
            .Solid("M12 42 Q50 24 88 42 Q86 48 50 37 Q14 48 12 42 Z", 0xC22438)
            .Lamp();
        // Without Face, the tears have to be added here. The badger and the snowman change only
        // their mouths.
        if (mood == Mood.Sad)
            pen.Tear(28).Tear(70);
    }

    private static void DrawGrandmother(Pen pen, Mood mood) =>
        pen.Solid(Circle(50, 8, 14), 0xE6E2EA)
            .Shoulders(0x2FA39A, 0xFFF8E4)
            .Solid("M18 54 Q14 17 50 16 Q86 17 82 54 L78 72 L22 72 Z", 0xE6E2EA)
            .Solid(Head, Skin, shade: 0.7f)
            .Part("M24 52 Q26 23 50 23 Q74 23 76 52 Q66 35 50 36 Q34 35 24 52 Z", 0xF2EEF4, shade: 0.6f)
            .Face(mood, 0xB4AAB8, 0xF09A72)
            .Glasses(0x3F4A78);

    /// <summary>
    /// The disc takes the place of head and shoulders. Its spots come before Face so that they
    /// can't cover the eyes or mouth.
    /// </summary>
    private static void DrawMoon(Pen pen, Mood mood) =>
        pen.Solid(Circle(50, 58, 38), 0xFFDF8A, shade: 0.8f)
            .Flat(Circle(26, 72, 5), 0xE8B45A, 0.6f)
            .Flat(Circle(72, 80, 6), 0xE8B45A, 0.6f)
            .Face(mood, 0xC98A3A, 0xF2B25A)
            .Nightcap(0x5A6AE0, 0xFFFFFF);

    /// <summary>
    /// Only the mouth follows the mood. With y down, a middle point above the ends, 76 against 83,
    /// turns the corners down, and one below them, 84 against 78, makes a smile.
    /// </summary>
    private static void DrawBadger(Pen pen, Mood mood) =>
        pen.Shoulders(0x4B8A4A, 0xF4E2C0)
            .Solid(Circle(22, 30, 11), 0x3A3450)
            .Solid(Circle(78, 30, 11), 0x3A3450)
            .Solid("M16 56 Q16 18 50 18 Q84 18 84 56 Q84 92 50 92 Q16 92 16 56 Z", 0xF7F2EC)
            .Inlay("M40 20 Q26 22 24 44 Q24 62 32 66 Q44 62 44 46 Z", 0x3A3450, shade: 0.4f)
            .Inlay("M60 20 Q74 22 76 44 Q76 62 68 66 Q56 62 56 46 Z", 0x3A3450, shade: 0.4f)
            .Flat(Circle(36, 51, 6), 0xFFFFFF)
            .Flat(Circle(64, 51, 6), 0xFFFFFF)
            .Flat(Circle(37, 51.5f, 3.6f), 0x17122B)
            .Flat(Circle(63, 51.5f, 3.6f), 0x17122B)
            .Solid(Oval(50, 66, 9, 6.5f), 0x2B1A3C)
            .Line(mood == Mood.Sad ? "M40 83 Q50 76 60 83" : "M40 78 Q50 84 60 78", 0x2B1A3C, 3.6f);

    /// <summary>The pumpkin from the smithy, which has been through a lot.</summary>
    private static void DrawPumpkin(Pen pen, Mood mood) =>
        pen.Solid(Stroke("M50 26 Q48 12 60 4", 9), 0x57803A)
            .Solid(Oval(24, 62, 20, 30), 0xF08A24)
            .Solid(Oval(76, 62, 20, 30), 0xF08A24)
            .Solid(Oval(50, 62, 30, 34), 0xFF9A2E, shade: 0.7f)
            .Face(mood, 0xA8500E, 0xE8741A)
            .Solid(Stroke("M64 36 L82 50", 8), 0xF4E2C0)
            .Solid(Stroke("M80 36 L66 50", 8), 0xF4E2C0);

    /// <summary>
    /// The lower ball reaches down to y 158 and counts on being cut: the bare head shows it to 110,
    /// the frame to 95 at most.
    /// </summary>
    private static void DrawSnowman(Pen pen, Mood mood) =>
        pen.Solid(Circle(50, 122, 36), 0xE4EEFA)
            .Solid(Circle(50, 56, 34), 0xF7FBFF, shade: 0.8f)
            .Solid(Stroke("M20 86 Q50 102 80 86", 12), 0x2F94F5)
            .Solid(Stroke("M70 92 L76 114", 11), 0x2F94F5)
            .Flat(Circle(38, 48, 5), 0x2B1A3C)
            .Flat(Circle(62, 48, 5), 0x2B1A3C)
            .Flat(Circle(39.5f, 46, 1.8f), 0xFFFFFF)
            .Flat(Circle(63.5f, 46, 1.8f), 0xFFFFFF)
            .Line(mood == Mood.Sad ? "M36 78 Q50 68 64 78" : "M36 70 Q50 80 64 70", 0x2B1A3C, 3.6f)
            .Solid(Svg("M46 54 L46 64 L76 62 Z", 2), 0xFF8A22)
            .Solid(Svg("M28 26 L31 -4 L69 -4 L72 26 Z", 4), 0x3A3450)
            .Part("M30 12 Q50 18 70 12 L71 23 Q50 29 29 23 Z", 0xE23A4C, shade: 0.6f)
            .Solid(Stroke("M18 28 Q50 36 82 28", 9), 0x3A3450);

    /// <summary>
    /// The crystals come first so that the stone covers their feet, and the light and dark sides
    /// come before Face.
    /// </summary>
    private static void DrawRock(Pen pen, Mood mood) =>
        pen.Solid(Svg("M70 30 L84 2 L96 34 L88 50 Z", 2), 0x2FE3F0)
            .Solid(Svg("M12 44 L14 14 L34 30 Z", 2), 0x2FE3F0)
            .Solid(Svg("M10 66 L22 30 L48 16 L78 26 L92 58 L86 96 L50 106 L16 98 Z", 6), 0xA89AB4)
            .Flat(Svg("M22 32 L48 18 L46 38 L28 46 Z", 3), 0xFFFFFF, 0.35f)
            .Flat(Svg("M92 58 L86 95 L66 100 L74 66 Z", 3), 0x3A2A5C, 0.25f)
            .Face(mood, 0x6A5A78, 0x8E7F9C);
}

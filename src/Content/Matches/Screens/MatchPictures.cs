/*
 * Paints the scenes for the kinds of match out of gradients, lights and icons, laid from back to
 * front. MatchLook holds the scenes as functions, so a call builds new objects: the two without a
 * parameter show the match, and the two with isWon show the same place afterwards. The gardens
 * before and after share the helpers for hills, cottages and washing, so a change there shows in
 * both. In the rows of houses, i * 3 + 15 keeps the house number from going below zero, as i = -5
 * gives 0, and i & 1 sets every second house lower.
 */
using Torvik.Ui;
using static Kits.Shapes;
using static Kits.Ui;

namespace Torvik.Content.Matches;

/// <summary>Each kind of match in one picture.</summary>
internal static class MatchPictures
{
    /// <summary>
    /// The two ends of the night gradient. A lost closing time uses them again, so its picture
    /// afterwards stays at night.
    /// </summary>
    private static readonly Color NightSky = Color.Hex(0x1B1750);
    private static readonly Color NightGlow = Color.Hex(0x8A4FA0);
    /// <summary>
    /// The ground at night; AfterClosingTime takes other colours for it when the match is won.
    /// </summary>
    private static readonly Color Pavement = Color.Hex(0x3A3478);
    private static readonly Color DeepPavement = Color.Hex(0x1E1A48);
    /// <summary>
    /// Lights the pool under the till and the glow around it, in two strengths, 0.5 and 0.8.
    /// </summary>
    private static readonly Color LampLight = Color.Hex(0xFFC23A);
    /// <summary>
    /// The sky of the gardens during the match and after a victory; a defeat has colours of its own
    /// in AfterNeighbours.
    /// </summary>
    private static readonly Color DaySky = Color.Hex(0x58B4EE);
    private static readonly Color DayHaze = Color.Hex(0xDDF4FF);
    /// <summary>
    /// The lawn keeps these colours whether the match is won or lost; there the sky and the rays
    /// tell the difference.
    /// </summary>
    private static readonly Color Grass = Color.Hex(0x9AD04E);
    private static readonly Color DeepGrass = Color.Hex(0x5E9A38);

    /// <summary>
    /// Drawn once, when the class is set up, and then kept, because the initializer of a property
    /// runs one time. Later shapes cover earlier ones, so the body comes first, then the round
    /// tops, and the small dots last.
    /// </summary>
    private static Sprite Hedge { get; } =
        Icons.Draw(static pen =>
            pen.Solid(Box(22, 34, 56, 70, 20), 0x3F8A3A)
                .Solid(Circle(36, 30, 22), 0x57B04C)
                .Solid(Circle(64, 30, 22), 0x57B04C)
                .Solid(Circle(50, 14, 20), 0x6CC858)
                .Flat(Circle(34, 56, 4), 0xFFFFFF, 0.9f)
                .Flat(Circle(60, 70, 4), 0xFFFFFF, 0.9f)
                .Flat(Circle(64, 46, 4), 0xFFC23A)
        );

    /// <summary>Everything is dark but the till, and everybody wants it.</summary>
    public static GameObject ClosingTime() =>
        Box()[
            Plain(NightSky, NightGlow).Fill(),
            Light(Panels.Glow, 260, Color.Hex(0xFFE2A0).WithAlpha(0.6f)).At(At.TopRight, -50, -82),
            Icon(Scenery.Moon, 66).At(At.TopRight, 46, 20)
        ][
            Enumerable
                .Range(-4, 9)
                .Select(static i =>
                    Icon(Scenery.House(i * 3 + 15), 0).Size(110, 144).At(At.Bottom, i * 92, 58 - (i & 1) * 9)
                )
        ][
            Plain(Pavement, DeepPavement).BottomBar(78),
            Light(Panels.Disc, 0, LampLight.WithAlpha(0.5f))
                .Size(330, 74)
                .At(At.Bottom, 0, -2)
                .Tune<Image>(static pool => pool.IsStretched = true),
            Light(Panels.Glow, 400, LampLight.WithAlpha(0.8f)).At(At.Bottom, 0, -96),
            Head("nib", Mood.Sly, 92).At(At.BottomLeft, -2, 2).With(Creeping(1, 0)),
            Head("nib", Mood.Angry, 80).At(At.BottomLeft, 56, 26).With(Creeping(1, 0.4f)),
            Head("nib", Mood.Sly, 92).At(At.BottomRight, -2, 2).Flipped().With(Creeping(-1, 0.6f)),
            Icon("till", 138)
                .At(At.Bottom, 0, 42)
                .Center()
                .With<Floating>(static till => (till.Breath, till.Period) = (0.025f, 1.3f)),
            Head("digger", Mood.Determined, 104).At(At.Bottom, -88, -12),
            Head("neighbour", Mood.Determined, 104).At(At.Bottom, 88, -12).Flipped()
        ];

    /// <summary>The street at six in the morning, or still at night.</summary>
    public static GameObject AfterClosingTime(bool isWon) =>
        Box()[
            isWon ? Plain(Color.Hex(0x5F7FE0), Color.Hex(0xFFC48A)).Fill() : Plain(NightSky, NightGlow).Fill(),
            Light(Panels.Glow, 700, Color.Hex(isWon ? 0xFFF0B0u : 0x8FA0FFu).WithAlpha(isWon ? 1 : 0.35f))
                .At(At.Bottom, 0, -190),
            isWon
                ? Light(Panels.Rays, 1100, Color.Hex(0xFFF3C0).WithAlpha(0.6f)).At(At.Bottom, 0, -460).Center().Turns(3)
                : null
        ][
            Enumerable
                .Range(-5, 11)
                .Select(i =>
                    Icon(Scenery.House(i * 3 + 15), 0).Size(128, 168).At(At.Bottom, i * 108, 50 - (i & 1) * 10)
                )
        ][
            Plain(isWon ? Color.Hex(0xB08AA8) : Pavement, isWon ? Color.Hex(0x6A5488) : DeepPavement).BottomBar(74),
            isWon ? Icon("till", 132).At(At.BottomRight, 40, 22) : null
        ];

    /// <summary>The gardens, by sun or by moon.</summary>
    public static GameObject AfterNeighbours(bool isWon) =>
        Box()[
            isWon ? Plain(DaySky, DayHaze).Fill() : Plain(Color.Hex(0x55608F), Color.Hex(0xA9B4D0)).Fill(),
            isWon
                ? Light(Panels.Rays, 1100, Color.Hex(0xFFF6C8).WithAlpha(0.6f)).At(At.Top, 0, -460).Center().Turns(4)
                : null,
            Hill(-260, 330),
            Hill(220, 300),
            Cottage(0).Size(190).At(At.BottomLeft, 30, 50),
            Cottage(1).Size(190).At(At.BottomRight, 30, 50).Flipped(),
            Plain(Grass, DeepGrass).BottomBar(66),
            Washing()
        ];

    /// <summary>A hedge, and what the player thinks of the people behind it.</summary>
    public static GameObject Neighbours() =>
        Box()[
            Plain(DaySky, DayHaze).Fill(),
            Light(Panels.Rays, 520, Color.Hex(0xFFF6C8).WithAlpha(0.5f)).At(At.Top, 0, -240).Center().Turns(4),
            Hill(-150, 250),
            Hill(150, 230),
            Cottage(0).At(At.Bottom, -186, 62),
            Cottage(1).At(At.Bottom, 186, 62).Flipped(),
            Plain(Grass, DeepGrass).BottomBar(74),
            Washing(),
            Icon("stove", 82).At(At.BottomLeft, 8, 12),
            Icon("stove", 82).At(At.BottomRight, 8, 12),
            Head("digger", Mood.Angry, 118)
                .At(At.Bottom, -92, -14)
                .With<Floating>(static one => (one.Way, one.Period) = (new(3, 2), 1.1f)),
            Head("neighbour", Mood.Laughing, 118)
                .At(At.Bottom, 92, -14)
                .Flipped()
                .With<Floating>(static one => (one.Way, one.Period, one.Phase) = (new(2, 4), 0.7f, 0.4f)),
            Icon(Hedge, 96).At(At.Bottom, 0, -8)
        ];

    /// <summary>
    /// The icon is made with size 0 because Size then sets both sides: a width of 92 gives a height
    /// of 92 * 1.12 = 103.04.
    /// </summary>
    private static GameObject Head(string name, Mood mood, float width) =>
        Icon(Portraits.Get(name, mood), 0).Size(width, width * 1.12f);

    /// <summary>Turns a figure round, so that it looks the other way. Call it after the place is set.</summary>
    private static GameObject Flipped(this GameObject node)
    {
        // A scale of -1 mirrors about the pivot, so the pivot goes to the middle first; with a
        // pivot at the edge the figure would land beside its place. The scale is set, not
        // multiplied, so a second call does not turn the figure back.
        node.Center().Transform.LocalScale = new Vector3(-1, 1, 1);
        return node;
    }

    /// <summary>The movement of a figure that creeps towards the middle, and back when somebody looks.</summary>
    private static Acting Creeping(float side, float phase) =>
        new()
        {
            X = Curve.Smooth((0, 0), (0.45f, 20 * side), (0.7f, 22 * side), (0.8f, 0), (1, 0)),
            Y = Curve.Smooth((0, 0), (0.1f, 4), (0.2f, 0), (0.3f, 4), (0.4f, 0), (1, 0)),
            Period = 3.4f,
            Phase = phase,
        };

    /// <summary>
    /// A disc, stretched into an ellipse and sunk by 0.42 of its height, so that 0.58 shows as a
    /// hill: a height of 250 puts 105 below the lower edge and leaves 145 above it.
    /// </summary>
    private static GameObject Hill(float x, float height) =>
        Light(Panels.Disc, 0, Color.Hex(0x7CC060))
            .Size(460, height)
            .At(At.Bottom, x, -height * 0.42f)
            .Tune<Image>(static hill => hill.IsStretched = true);

    /// <summary>
    /// Side 0 gets the orange roof and any other side the blue one. These are the colours of teams
    /// 0 and 1 in MatchLook, from which Washing tints the shirts, so change them together.
    /// </summary>
    private static GameObject Cottage(int side)
    {
        var roof = (uint)(side == 0 ? 0xF58A24 : 0x3A86F0);
        // The lambda captures the roof, so the drawing differs by side. The name carries the side
        // too, which keeps the two cottages apart.
        return Icon(
            Icons.Draw(
                pen =>
                    pen.Solid(Svg("M68 4 L80 4 L80 40 L68 40 Z", 2), 0xA9784C)
                        .Solid(Svg("M16 44 L84 44 L84 98 L16 98 Z", 3), 0xFBE9C9, shade: 0.6f)
                        .Solid(Svg("M50 8 L98 50 L2 50 Z", 5), roof)
                        .Part("M40 98 L40 74 Q50 62 60 74 L60 98 Z", 0x8F5630, shade: 0.6f)
                        .Part(Box(22, 60, 13, 14, 3), 0x8FE0FF, shade: 0.3f)
                        .Part(Box(66, 60, 13, 14, 3), 0x8FE0FF, shade: 0.3f),
                $"cottage {side}"
            ),
            130
        );
    }

    /// <summary>A washing line on which both sides hang theirs.</summary>
    private static GameObject Washing() =>
        Row(2, along: 0.5f).Size(300, 60).At(At.Top, 0, 26)[
            Enumerable
                .Range(0, 5)
                .Select(static i =>
                    Icon("washing", 58)
                        .Tune<Image>(shirt => shirt.Color = MatchLook.SideOf(i & 1).Lighter(0.25f))
                        .With<Floating>(shirt => (shirt.Turn, shirt.Period, shirt.Phase) = (4, 2.2f, i * 0.17f))
                )
        ];
}

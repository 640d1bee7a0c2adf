using Torvik.Content.Clips;
using Torvik.Content.Models;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The spool is <see cref="J.Pack"/>; each side's pins are, from front to back, arm, forearm, shin and leg. They share
/// a hub, so a pin's own turn is what it adds to its elder's.
/// </summary>
public static class RedTaperClips
{
    public const float StabHits = .34f;
    public const float WrapHits = .56f;
    public const float SpitLetsGo = .46f;

    /// <summary>The line is seen from here up to <see cref="SwingLands"/>.</summary>
    public const float SwingLeaves = .28f;
    public const float SwingLands = 1.02f;
    public const float MultiplyBursts = .86f;

    private static readonly Key[] Rest =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Pack, -16, 0, 0),
        .. Pins(0, 0, 0, 0),
    ];

    /// <summary>Drums its pins like fingers on a desk.</summary>
    public static readonly Clip Idle = new("RedTaperIdle", 2.6f, Drum);
    public static readonly Clip Walk = new("RedTaperWalk", .42f, Scuttle);

    /// <summary>The first blow: rears up and comes down with both front pins.</summary>
    public static readonly Clip Stab = new Clip("RedTaperStab", .85f)
        .K(0, E.Lin, Rest)
        .K(.20f, E.Out, (J.Hips, -22, 0, 0), (J.Pack, -26, 0, 0), (J.Pos, 0, 0, -.10f), (J.Squash, .05f, 0, 0))
        .K(.20f, E.Out, Pins(84, 30, -6, -10))
        .K(StabHits, E.In, (J.Hips, 6, 0, 0), (J.Pack, 14, 0, 0), (J.Pos, 0, 0, .26f), (J.Squash, -.10f, 0, 0))
        .K(StabHits, E.In, Pins(4, 8, 0, 0, 22))
        .K(.46f, E.Out, (J.Hips, 4, 0, 0), (J.Squash, -.02f, 0, 0))
        .K(.85f, E.IO, Rest);

    /// <summary>The second: knits in the air and pulls tight.</summary>
    public static readonly Clip Wrap = new Clip("RedTaperWrap", 1.05f)
        .K(0, E.Lin, Rest)
        .K(.16f, E.Out, (J.Hips, -14, 0, 0), (J.Pack, -30, 0, 0))
        .K(.16f, E.Out, Pins(70, 0, 0, 0))
        .K(.26f, E.IO, Pins(52, 0, 0, 0, 26))
        .K(.36f, E.IO, Pins(78, 0, 0, 0, -10))
        .K(.46f, E.IO, Pins(60, 0, 0, 0, 26))
        .K(.46f, E.IO, (J.Hips, -18, 0, 0), (J.Pack, -34, 0, 0))
        .K(WrapHits, E.In, (J.Hips, 4, 0, 0), (J.Pack, 6, 0, 0), (J.Pos, 0, 0, .16f), (J.Squash, -.06f, 0, 0))
        .K(WrapHits, E.In, Pins(24, 0, 0, 0, 44))
        .K(.70f, E.Out, (J.Hips, -8, 0, 0), (J.Pos, 0, 0, -.08f), (J.Squash, .04f, 0, 0))
        .K(.70f, E.Out, Pins(30, 0, 0, 0, 34))
        .K(1.05f, E.IO, Rest);

    /// <summary>Takes a long breath of tape, and out with it.</summary>
    public static readonly Clip Spit = new Clip("RedTaperSpit", 1)
        .K(0, E.Lin, Rest)
        .K(.32f, E.Out, (J.Hips, -8, 0, 0), (J.Pack, -48, 0, 0), (J.Squash, .12f, 0, 0), (J.Pos, 0, 0, -.14f))
        .K(SpitLetsGo, E.In, (J.Hips, 4, 0, 0), (J.Pack, -4, 0, 0), (J.Squash, -.16f, 0, 0), (J.Pos, 0, 0, .12f))
        .K(.56f, E.Out, (J.Hips, -4, 0, 0), (J.Pack, -26, 0, 0), (J.Squash, .05f, 0, 0), (J.Pos, 0, 0, -.06f))
        .K(1, E.IO, Rest);

    /// <summary>Leaps onto its own thread and lands where it was looking. The way there is the game's affair.</summary>
    public static readonly Clip Swing = new Clip("RedTaperSwing", 1.3f)
        .K(0, E.Lin, Rest)
        .K(.20f, E.Out, (J.Squash, -.24f, 0, 0), (J.Pack, -34, 0, 0), (J.Pos, 0, 0, -.08f))
        .K(SwingLeaves, E.In, (J.Squash, .16f, 0, 0), (J.Pos, 0, .40f, 0))
        .K(SwingLeaves, E.In, Pins(-10, -10, -10, -10))
        .K(.50f, E.Out, (J.Pos, 0, 1.5f, 0), (J.Squash, .04f, 0, 0), (J.Hips, 0, 0, 0), (J.Pack, 40, 0, 180))
        .K(.50f, E.Out, Pins(62, 66, 66, 62))
        .K(.80f, E.Lin, (J.Pos, 0, 1.5f, 0), (J.Pack, 30, 0, 420))
        .K(.80f, E.Lin, Pins(56, 62, 62, 56))
        .K(SwingLands, E.In, (J.Pos, 0, 0, 0), (J.Squash, -.22f, 0, 0), (J.Pack, -10, 0, 720))
        .K(SwingLands, E.In, Pins(10, 14, 14, 10))
        // Two full turns end where they began.
        .K(SwingLands + .01f, E.Step, (J.Pack, -10, 0, 0))
        .K(1.3f, E.IO, Rest);

    /// <summary>Spins until the small ones come off.</summary>
    public static readonly Clip Multiply = new Clip("RedTaperMultiply", 1.5f)
        .K(0, E.Lin, Rest)
        .K(.24f, E.Out, (J.Squash, -.16f, 0, 0), (J.Pack, -20, 0, -40))
        .K(MultiplyBursts, E.In, (J.Squash, .16f, 0, 0), (J.Pack, -30, 0, 720))
        .K(MultiplyBursts + .01f, E.Step, (J.Pack, -30, 0, 0))
        .K(1, E.Out, (J.Squash, -.14f, 0, 0), (J.Pack, -4, 0, 14))
        .K(1.2f, E.IO, (J.Squash, .05f, 0, 0), (J.Pack, -20, 0, -10))
        .K(1.5f, E.IO, Rest);

    public static readonly Clip Hurt = new Clip("RedTaperHurt", .42f)
        .K(0, E.Lin, Rest)
        .K(.07f, E.Out, (J.Hips, -8, 0, 0), (J.Pack, -40, 0, 34), (J.Pos, 0, .02f, -.14f), (J.Squash, -.14f, 0, 0))
        .K(.07f, E.Out, Pins(26, 14, 14, 20))
        .K(.20f, E.IO, (J.Pack, 0, 0, -16), (J.Squash, .05f, 0, 0))
        .K(.42f, E.IO, Rest);

    /// <summary>Ties itself up, neatly, and falls over.</summary>
    public static readonly Clip TieUp = new Clip("RedTaperTieUp", 2.1f)
        .K(0, E.Lin, Rest)
        .K(.12f, E.Out, (J.Hips, -8, 0, 0), (J.Pack, -40, 0, 30), (J.Pos, 0, .03f, -.12f))
        .K(.12f, E.Out, Pins(30, 20, 20, 24))
        .K(
            .34f,
            E.IO,
            (J.Hips, 0, 0, 0),
            (J.Pack, -10, 0, -20),
            (J.Pos, 0, 0, 0),
            (J.Squash, 0, 0, 0),
            (J.Root, 0, 0, 0)
        )
        .K(.34f, E.IO, Pins(0, 0, 0, 0))
        .K(.84f, E.IO, (J.Pack, -10, 0, 360), (J.Squash, .10f, 0, 0), (J.Pos, 0, .12f, 0))
        .K(.84f, E.IO, Pins(-26, -30, -30, -26))
        .K(1.02f, E.Lin, (J.Root, 0, 0, 12), (J.Squash, .05f, 0, 0))
        // Over its own knees.
        .K(1.14f, E.Lin, (J.Root, 0, 0, 45), (J.Pos, .55f, -.05f, 0))
        .K(1.21f, E.Lin, (J.Root, 0, 0, 90), (J.Pos, .80f, -.35f, 0))
        .K(1.27f, E.Lin, (J.Root, 0, 0, 130), (J.Pos, .85f, -.75f, 0), (J.Squash, 0, 0, 0))
        .K(1.34f, E.Lin, (J.Root, 0, 0, 174), (J.Pos, .06f, -.98f, 0), (J.Squash, -.08f, 0, 0))
        .K(1.44f, E.Out, (J.Root, 0, 0, 187), (J.Squash, .04f, 0, 0))
        .K(1.44f, E.Out, Pins(14, -10, 4, 14))
        .K(1.66f, E.IO, (J.Root, 0, 0, 176), (J.Squash, 0, 0, 0))
        .K(1.66f, E.IO, Pins(-8, 8, -10, 0))
        .K(2.1f, E.IO, (J.Root, 0, 0, 180), (J.Pos, 0, -1, 0), (J.Pack, 0, 0, 360))
        .K(2.1f, E.IO, Pins(-30, -34, -34, -30));

    /// <summary>
    /// How far each pair of pins is lifted outwards, from front to back, in degrees; below 0 they close under the
    /// spool.
    /// </summary>
    /// <param name="reach">How far the front pair is swung forward, in degrees.</param>
    private static Key[] Pins(float first, float second, float third, float fourth, float reach = 0) =>
        [
            .. Side.Both.SelectMany(side =>
                (Key[])
                    [
                        (side.Arm, 0, -side.Sign * reach, side.Sign * first),
                        (side.Forearm, 0, side.Sign * reach, side.Sign * (second - first)),
                        (side.Leg, 0, 0, side.Sign * fourth),
                        (side.Shin, 0, 0, side.Sign * (third - fourth)),
                    ]
            ),
        ];

    /// <param name="index">0 is the front pin.</param>
    private static void Place(Pose pose, Side side, int index, float swing, float lift)
    {
        var own = new Vector3(0, -side.Sign * swing, side.Sign * lift);
        switch (index)
        {
            case 0:
                pose[side.Arm] = own;
                pose[side.Forearm] -= own;
                break;
            case 1:
                pose[side.Forearm] += own;
                break;
            case 2:
                pose[side.Shin] += own;
                break;
            default:
                pose[side.Leg] = own;
                pose[side.Shin] -= own;
                break;
        }
    }

    private static void Drum(Pose pose, float phase)
    {
        var breath = MathF.Sin(phase * MathF.Tau);
        pose[J.Pack] = new(-16 + breath * 3, MathF.Sin(phase * MathF.Tau + 1) * 8, 0);
        pose.Squash = breath * .015f;
        for (var pin = 0; pin < 4; pin++)
        {
            Place(
                pose,
                Side.Right,
                pin,
                0,
                20 * (Rhythm.Swell(phase, .50f - pin * .035f, .08f) + Rhythm.Swell(phase, .72f - pin * .035f, .08f))
            );
            Place(pose, Side.Left, pin, 0, 0);
        }
    }

    private static void Scuttle(Pose pose, float phase)
    {
        for (var pin = 0; pin < 4; pin++)
            foreach (var side in Side.Both)
            {
                var isEven = (pin + (side.Sign > 0 ? 1 : 0)) % 2 == 0;
                var (sine, cosine) = MathF.SinCos((phase + (isEven ? 0 : .5f) + pin * .04f) * MathF.Tau);
                Place(pose, side, pin, -cosine * 15, MathF.Max(0, sine) * 17);
            }
        pose[J.Pack] = new(
            -14 + MathF.Cos(phase * MathF.Tau * 2) * 4,
            MathF.Sin(phase * MathF.Tau) * 5,
            MathF.Cos(phase * MathF.Tau) * 7
        );
        pose.Pos = new(0, MathF.Abs(MathF.Sin(phase * MathF.Tau)) * .03f, 0);
    }
}

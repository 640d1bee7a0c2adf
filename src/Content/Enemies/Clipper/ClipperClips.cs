/*
 * Holds the Clipper's animations, of two kinds. Idle and Walk are computed from a phase by Stand
 * and Scuttle, which take a pose from Gait and then lay the shears over it through HoldShears and
 * Open. The snips, Hurt and Jam are lists of timed keys that begin at Rest; Jam alone ends lying
 * down instead of returning there. The two public times mark the moments of impact inside those
 * clips, and Clippers reads them too.
 */
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>Elbows out like a crab, and never quite still. Turning a hand about z opens its shears.</summary>
public static class ClipperClips
{
    /// <summary>
    /// Both a key time in Snip and the moment Clippers gives to its swings, so blow and picture
    /// move together. It has to stay between the neighbouring keys at .28 and .42.
    /// </summary>
    public const float SnipHits = .32f;
    /// <summary>
    /// Several keys of Jam share this time, at which he hits the floor, and Clippers hangs its Land
    /// event on it. It belongs between the keys at 1.14 and 1.62.
    /// </summary>
    public const float JamLands = 1.46f;

    private const float SnipSeconds = .74f;

    /// <summary>
    /// Has to stand above the clips: static fields are filled in the order they are written, and
    /// the keyed clips below read this array while they are being built. The arm and hand angles
    /// equal those of HoldShears with both shears at 0, so a blow starts from and returns to the
    /// arms of the idle pose.
    /// </summary>
    private static readonly Key[] Rest = Stance.Standing.But(
        (J.Chest, 8, 0, 0),
        (J.Head, -14, 0, 0),
        (J.ArmR, -44, 0, -28),
        (J.ArmL, -44, 0, 28),
        (J.ForeR, -58, 0, 0),
        (J.ForeL, -58, 0, 0),
        (J.HandR, 0, 0, 26),
        (J.HandL, 0, 0, -26)
    );

    public static readonly Clip Idle = new("ClipperIdle", 2.4f, Stand);
    public static readonly Clip Walk = new("ClipperWalk", .6f, Scuttle);

    /// <summary>Two normal blows: the right hand's, and the left one's.</summary>
    public static readonly Clip SnipRight = Snip("SnipRight", Side.Right, Side.Left);
    public static readonly Clip SnipLeft = Snip("SnipLeft", Side.Left, Side.Right);

    /// <summary>
    /// The shears fly open to 80 by .07, clap to 0 at .16 and are back at their resting 26 by the
    /// end.
    /// </summary>
    public static readonly Clip Hurt = new Clip("ClipperHurt", .4f)
        .K(0, E.Lin, Rest)
        .K(.07f, E.Out, (J.Chest, -24, 16, 0), (J.Head, -30, 0, 12), (J.Pos, 0, .03f, -.14f), (J.Squash, -.1f, 0, 0))
        .K(.07f, E.Out, (J.ArmR, -70, 0, -80), (J.ArmL, -70, 0, 80), (J.HandR, 0, 0, 80), (J.HandL, 0, 0, -80))
        .K(.16f, E.In, (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0))
        .K(.4f, E.Back, Rest);

    /// <summary>His shears bite into each other. He pulls; they let go; he doesn't.</summary>
    public static readonly Clip Jam = new Clip("ClipperJam", 2.1f)
        .K(0, E.Lin, Rest)
        .K(
            .14f,
            E.Out,
            (J.Chest, -20, 0, 0),
            (J.Head, -26, 0, 0),
            (J.ArmR, -80, 0, -70),
            (J.ArmL, -80, 0, 70),
            (J.Pos, 0, .05f, -.08f)
        )
        .K(.14f, E.Out, (J.HandR, 0, 0, 70), (J.HandL, 0, 0, -70))
        .K(
            .32f,
            E.In,
            (J.Chest, 20, 0, 0),
            (J.Head, -10, 0, 0),
            (J.ArmR, -70, 34, 0),
            (J.ArmL, -70, -34, 0),
            (J.Pos, 0, -.04f, 0)
        )
        .K(.32f, E.In, (J.HandR, 0, 0, 0), (J.HandL, 0, 0, 0), (J.ForeR, -50, 0, 0), (J.ForeL, -50, 0, 0))
        .K(
            .62f,
            E.IO,
            (J.Chest, 2, -24, 0),
            (J.Head, -8, 22, 0),
            (J.Pos, 0, -.03f, -.08f),
            (J.LegR, -20, 0, -16),
            (J.LegL, -20, 0, 16)
        )
        .K(.88f, E.IO, (J.Chest, 2, 24, 0), (J.Head, -8, -22, 0), (J.ShinR, 30, 0, 0), (J.ShinL, 30, 0, 0))
        .K(
            1.14f,
            E.Out,
            (J.Chest, -16, 0, 0),
            (J.Head, -4, 0, 0),
            (J.Pos, 0, .02f, -.12f),
            (J.Squash, .06f, 0, 0),
            (J.Root, -10, 0, 0)
        )
        .K(
            JamLands,
            E.In,
            (J.Root, -84, 0, 0),
            (J.Pos, 0, 0, .20f),
            (J.Chest, -8, 0, 0),
            (J.Head, 14, 0, 0),
            (J.Squash, -.06f, 0, 0)
        )
        .K(JamLands, E.In, (J.ArmR, -60, 0, -96), (J.ArmL, -60, 0, 96), (J.ForeR, -20, 0, 0), (J.ForeL, -20, 0, 0))
        .K(JamLands, E.In, (J.LegR, -70, 0, -14), (J.LegL, -82, 0, 14), (J.ShinR, 20, 0, 0), (J.ShinL, 30, 0, 0))
        .K(1.62f, E.Out, (J.Root, -79, 0, 0), (J.Squash, .02f, 0, 0), (J.HandR, 0, 0, 40), (J.HandL, 0, 0, -40))
        .K(
            2.1f,
            E.IO,
            (J.Root, -88, 0, 0),
            (J.Squash, 0, 0, 0),
            (J.Head, 6, 20, 0),
            (J.ArmR, -10, 0, -98),
            (J.ArmL, -10, 0, 98)
        )
        .K(2.1f, E.IO, (J.LegR, -6, 0, -16), (J.LegL, -10, 0, 18), (J.HandR, 0, 0, 14), (J.HandL, 0, 0, -14));

    /// <summary>
    /// Writes one blow for either hand. Turns about Y and Z carry the side's sign and turns about X
    /// do not, so the same numbers serve as mirror images. Hips and chest wind up by 22 and 34 and
    /// the head turns back by 52, which leaves only 4: he keeps looking ahead while his body
    /// twists.
    /// </summary>
    private static Clip Snip(string name, Side side, Side other)
    {
        var sign = side.Sign;
        // The body swings from .20 to the hit at .32, but the striking hand still holds its shears
        // open at 70 until .28. They then close through 80 degrees in the last .04 seconds, which
        // makes the snip fall on the hit. Keys with the same time form one pose, split up by body
        // part.
        return new Clip(name, SnipSeconds)
            .K(0, E.Lin, Rest)
            .K(
                .20f,
                E.Out,
                (J.Hips, -4, sign * 22, 0),
                (J.Chest, -10, sign * 34, 0),
                (J.Head, 2, sign * -52, 0),
                (J.Pos, 0, .03f, -.12f)
            )
            .K(
                .20f,
                E.Out,
                (side.Arm, -24, 0, sign * 78),
                (side.Forearm, -96, 0, 0),
                (side.Hand, 0, 0, sign * -74),
                (J.Squash, .06f, 0, 0)
            )
            .K(
                .20f,
                E.Out,
                (other.Arm, -66, 0, -sign * 16),
                (other.Forearm, -60, 0, 0),
                (side.Leg, 24, 0, sign * 10),
                (other.Leg, -26, 0, -sign * 8),
                (other.Shin, 16, 0, 0)
            )
            .K(.28f, E.In, (side.Hand, 0, 0, sign * -70))
            .K(
                SnipHits,
                E.In,
                (J.Hips, 6, sign * -22, 0),
                (J.Chest, 24, sign * -36, 0),
                (J.Head, -26, sign * 52, 0),
                (J.Pos, 0, -.07f, .24f)
            )
            .K(
                SnipHits,
                E.In,
                (side.Arm, -106, 0, sign * -8),
                (side.Forearm, -6, 0, 0),
                (side.Hand, 0, 0, sign * 10),
                (J.Squash, -.08f, 0, 0)
            )
            .K(
                SnipHits,
                E.In,
                (other.Arm, -6, 0, -sign * 88),
                (other.Forearm, -34, 0, 0),
                (side.Leg, 32, 0, sign * 10),
                (other.Leg, -50, 0, -sign * 8),
                (other.Shin, 44, 0, 0),
                (side.Shin, 16, 0, 0)
            )
            .K(.42f, E.Out, (J.Chest, 20, sign * -40, 0), (side.Hand, 0, 0, sign * -12), (J.Squash, -.02f, 0, 0))
            .K(SnipSeconds, E.IO, Rest)
            .LevelSoles();
    }

    /// <summary>
    /// The right shears snap twice in the first half of the loop and the left twice in the second.
    /// Two openings may be added because they don't overlap: the one that shuts at .42 begins at
    /// .315, after the first has shut at .30. The sum therefore stays within 0 to 1.
    /// </summary>
    private static void Stand(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        HoldShears(pose, Open(phase, .30f) + Open(phase, .42f), Open(phase, .76f) + Open(phase, .88f));
        pose[J.Head] = new(-14 + MathF.Sin(phase * MathF.Tau) * 2, MathF.Sin(phase * MathF.Tau) * 12, 0);
    }

    private static void Scuttle(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .35f);
        // Copied before HoldShears adds its 5 to the chest. Writing the copy back with 6 more
        // replaces that addition, so the chest ends at the stride's angle plus 6, not plus 11.
        var chest = pose[J.Chest];
        HoldShears(pose, Open(phase, .35f), Open(phase, .85f));
        pose[J.Chest] = chest with { X = chest.X + 6 };
        pose[J.Head] = new(-20, 0, 0);
        pose.LevelSoles();
    }

    /// <summary>
    /// Takes 0 to 1 for each hand and turns it into angles: a hand goes from 26 to 66, and its arm
    /// lifts and spreads a little along with it. The chest is added to, so a gait must have set it
    /// first; arms and hands are overwritten.
    /// </summary>
    private static void HoldShears(Pose pose, float right, float left)
    {
        pose[J.Chest].X += 5;
        pose[J.ArmR] = new(-44 - right * 10, 0, -28 - right * 6);
        pose[J.ArmL] = new(-44 - left * 10, 0, 28 + left * 6);
        pose[J.ForeR] = new(-58, 0, 0);
        pose[J.ForeL] = new(-58, 0, 0);
        pose[J.HandR] = new(0, 0, 26 + right * 40);
        pose[J.HandL] = new(0, 0, -26 - left * 40);
    }

    /// <summary>How far the shears are open: they open slowly, and snap shut at that phase.</summary>
    private static float Open(float phase, float shut)
    {
        const float Slow = .08f;
        const float Snap = .025f;
        // With shut at .30 the shears begin to open at .195, are half open at .235, fully at .275,
        // half again at .2875 and shut at .30. The phase does not wrap, so a shut below .105 would
        // lose the start of its opening.
        var late = phase - shut;
        return late < -Slow - Snap || late > 0 ? 0
            : late > -Snap ? -late / Snap
            : (late + Slow + Snap) / Slow;
    }
}

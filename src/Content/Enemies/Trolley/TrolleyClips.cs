/*
 * Supplies the motion of the trolley, its rider and its pusher as clips of two kinds. Prod, Hurt
 * and Crash are chains of timed keys that start from the shared Rest pose, and the last key of a
 * chain falls on the clip's own length. The others compute the pose from the phase through Stand,
 * Push, Scrape and Fly, where one unit of phase is one full turn of the sine. Walking and charging
 * are the same Push at a haste of 0 and 1, and Fly starts from it too.
 */
using Torvik.Content.Clips;
using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Enemies;

/// <summary>
/// The trolley is <see cref="J.Hips"/>; chest, head and arms are the rider's. The pusher is <see cref="J.LegR"/>, with
/// the joints below it as his right leg; <see cref="J.LegL"/> and its shin are his left one.
/// </summary>
public static class TrolleyClips
{
    /// <summary>
    /// Both blow keys of Prod sit at this time, and Trolleys hands it to StaffMoves.Swing with the
    /// clip, so pose and blow move together. It has to stay between the neighbouring keys at .22
    /// and .48.
    /// </summary>
    public const float ProdHits = .36f;

    /// <summary>
    /// The moment in Crash when hips and position are back at zero and the chest has folded to 84.
    /// Trolleys attaches the landing event to the same number; it has to stay between the keys at
    /// .30 and .64.
    /// </summary>
    public const float CrashLands = .50f;

    /// <summary>
    /// Has to stand above the clips: static fields are initialised from top to bottom, and a clip
    /// built earlier would get null here. Every joint that the keyed clips move has an entry, so a
    /// newly keyed joint needs one as well.
    /// </summary>
    private static readonly Key[] Rest =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Chest, 0, 0, 0),
        (J.Head, -10, 0, 0),
        (J.ArmR, -12, 0, -14),
        (J.ForeR, -46, 0, 0),
        (J.HandR, -10, 0, 0),
        (J.ArmL, -8, 0, 18),
        (J.ForeL, -40, 0, 0),
        (J.LegR, 0, 0, 0),
        (J.ShinR, 0, 0, 0),
        (J.FootR, 0, 0, 0),
        (J.LegL, 0, 0, 0),
        (J.ShinL, 0, 0, 0),
    ];

    /// <summary>The rider nods off, again.</summary>
    public static readonly Clip Idle = new("TrolleyIdle", 3.4f, Stand);
    /// <summary>
    /// At haste 0 the legs swing 32 degrees to either side; Charge gets 58 from the same code.
    /// </summary>
    public static readonly Clip Walk = new("TrolleyWalk", .62f, (pose, phase) => Push(pose, phase, 0));

    /// <summary>The normal blow, with the fork.</summary>
    public static readonly Clip Prod = new Clip("TrolleyProd", .8f)
        .K(0, E.Lin, Rest)
        .K(
            .22f,
            E.Out,
            (J.Hips, -5, 0, 0),
            (J.Pos, 0, 0, -.10f),
            (J.Chest, -14, -30, 0),
            (J.Head, -4, 34, 0),
            (J.ArmR, 46, 0, -30),
            (J.ForeR, -92, 0, 0),
            (J.HandR, 56, 0, 0),
            (J.ArmL, -60, 0, 10)
        )
        .K(.22f, E.Out, (J.LegR, -6, 0, 0), (J.ShinR, 14, 0, 0), (J.LegL, -20, 0, 0), (J.ShinL, 20, 0, 0))
        .K(
            ProdHits,
            E.In,
            (J.Hips, 3, 0, 0),
            (J.Pos, 0, 0, .24f),
            (J.Chest, 34, 26, 0),
            (J.Head, -34, -28, 0),
            (J.ArmR, -78, 0, 4),
            (J.ForeR, -4, 0, 0),
            (J.HandR, 46, 0, 0),
            (J.ArmL, 40, 0, 40)
        )
        .K(
            ProdHits,
            E.In,
            (J.LegR, 6, 0, 0),
            (J.ShinR, 30, 0, 0),
            (J.FootR, 10, 0, 0),
            (J.LegL, -34, 0, 0),
            (J.ShinL, 14, 0, 0)
        )
        .K(.48f, E.Out, (J.Chest, 30, 26, 0), (J.Hips, -2, 0, 0))
        .K(.8f, E.IO, Rest);

    /// <summary>While the lane fills, the pusher scrapes the floor like a bull, and the fork comes down.</summary>
    public static readonly Clip Paw = new("TrolleyPaw", .56f, Scrape);

    /// <summary>Flat out, front wheels in the air.</summary>
    public static readonly Clip Charge = new("TrolleyCharge", .34f, (pose, phase) => Push(pose, phase, 1));

    /// <summary>For the lone one: a run-up behind him, he hangs on and lets his legs fly.</summary>
    public static readonly Clip Ride = new("TrolleyRide", .5f, Fly);

    /// <summary>
    /// Thrown back at .08, swung past the middle at .22 (chest from -22 to 16), then back to Rest
    /// at the clip's full length. The .22 key leaves out arms and leg, so their next key is the
    /// closing one.
    /// </summary>
    public static readonly Clip Hurt = new Clip("TrolleyHurt", .46f)
        .K(0, E.Lin, Rest)
        .K(
            .08f,
            E.Out,
            (J.Hips, -12, 0, 6),
            (J.Pos, 0, .04f, -.16f),
            (J.Chest, -22, 10, 0),
            (J.Head, -20, 0, 14),
            (J.ArmR, -70, 0, -50),
            (J.ArmL, -70, 0, 60),
            (J.LegR, -8, 0, 0)
        )
        .K(.22f, E.In, (J.Hips, 4, 0, -4), (J.Pos, 0, 0, -.04f), (J.Chest, 16, 0, 0), (J.Head, 6, 0, -8))
        .K(.46f, E.IO, Rest);

    /// <summary>Tea break: it stops at once, they do not, and so both hang over the edge of things.</summary>
    public static readonly Clip Crash = new Clip("TrolleyCrash", 2)
        .K(0, E.Lin, Rest)
        .K(
            .12f,
            E.Out,
            (J.Hips, -12, 0, 0),
            (J.Pos, 0, .05f, -.14f),
            (J.Chest, -24, 0, 0),
            (J.Head, -24, 0, 0),
            (J.ArmR, -90, 0, -60),
            (J.ArmL, -90, 0, 60),
            (J.LegR, -10, 0, 0)
        )
        .K(
            .30f,
            E.In,
            (J.Hips, 13, 0, 0),
            (J.Pos, 0, .19f, .06f),
            (J.Chest, 30, 0, 0),
            (J.Head, 0, 0, 0),
            (J.LegR, 20, 0, 0),
            (J.ShinR, -30, 0, 0),
            (J.LegL, 30, 0, 0),
            (J.ShinL, 40, 0, 0),
            (J.FootR, 40, 0, 0)
        )
        .K(
            CrashLands,
            E.In,
            (J.Hips, 0, 0, 0),
            (J.Pos, 0, 0, 0),
            (J.Chest, 84, 0, 0),
            (J.Head, 34, 0, 0),
            (J.ArmR, -70, 0, -16),
            (J.ForeR, -4, 0, 0),
            (J.HandR, 4, 0, 0),
            (J.ArmL, -76, 0, 16),
            (J.ForeL, -4, 0, 0)
        )
        .K(
            CrashLands,
            E.In,
            (J.LegR, 38, 0, 0),
            (J.ShinR, 10, 0, 0),
            (J.FootR, 30, 0, 0),
            (J.LegL, 52, 0, 0),
            (J.ShinL, 24, 0, 0)
        )
        .K(
            .64f,
            E.Out,
            (J.Hips, -4, 0, 0),
            (J.Chest, 76, 0, 0),
            (J.Head, 20, 0, 0),
            (J.ArmR, -96, 0, -22),
            (J.ArmL, -96, 0, 22),
            (J.LegR, 32, 0, 0)
        )
        .K(
            .86f,
            E.In,
            (J.Hips, 0, 0, 0),
            (J.Chest, 90, 0, 0),
            (J.Head, 30, 12, 0),
            (J.ArmR, -84, 0, -8),
            (J.ArmL, -84, 0, 8),
            (J.LegR, 38, 0, 0),
            (J.ShinR, -30, 0, 0),
            (J.LegL, 12, 0, 0),
            (J.ShinL, 16, 0, 0)
        )
        .K(1.4f, E.IO, (J.Chest, 86, 0, 0), (J.LegR, 35, 0, 0), (J.FootR, 8, 0, 0))
        .K(2, E.IO, (J.Chest, 90, 0, 0), (J.LegR, 38, 0, 0));

    /// <summary>
    /// Blends two weights into the resting angles: sleep sinks chest and head, start jerks them up
    /// again. The angles at zero weight match Rest for the rider's arms and head pitch.
    /// </summary>
    private static void Stand(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        var sleep = Rhythm.Hold(phase, .36f, .70f, .16f);
        var start = Rhythm.Swell(phase, .745f, .07f);
        // Seven whole waves per cycle, so the loop closes without a jump. The negative halves are
        // cut to 0, which leaves the foot still between two taps.
        var tap = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 7));
        pose[J.Chest] = new(sleep * 14 - start * 16, sine * 4, sleep * 8);
        // With sleep at 1 and start at 0 the pitch is -10 + 40 = 30, and the factor 1 - sleep
        // stops him looking about while he is asleep.
        pose[J.Head] = new(-10 + sleep * 40 - start * 18, sine * 14 * (1 - sleep), sleep * 10);
        pose[J.ArmR] = new(-12 - start * 30, 0, -14 - start * 20);
        pose[J.ForeR] = new(-46 + sleep * 8, 0, 0);
        pose[J.HandR] = new(-10 + sleep * 12, 0, 0);
        // The left arm flies further than the one with the fork: at a full start it goes to -48
        // and 48, the right one to -42 and -34.
        pose[J.ArmL] = new(-8 - start * 40, 0, 18 + start * 30);
        pose[J.ForeL] = new(-40, 0, 0);
        pose[J.LegR] = new(-2 + cosine * 2, 0, 0);
        pose[J.LegL] = new(-4 - tap * 8, 0, 0);
        pose[J.ShinL] = new(tap * 6, 0, 0);
        pose[J.Hips] = new(-start * 3, 0, 0);
    }

    /// <param name="haste">0 walks, 1 charges.</param>
    private static void Push(Pose pose, float phase, float haste)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Three whole waves per cycle, so the shaking of the wheels also meets itself at the loop.
        var rattle = MathF.Sin(phase * MathF.Tau * 3);
        pose[J.Hips] = new(-haste * 9 + rattle * (.6f + haste), sine * 1.5f, rattle * (1 + haste));
        // The absolute value turns both halves of the wave into hops, so the trolley does not sink
        // below its base height. At haste 1 it rides between .03 and .045.
        pose.Pos = new(0, MathF.Abs(rattle) * .015f + haste * .03f, 0);

        var lean = 4 + haste * 9;
        var stride = 32 + haste * 26;
        pose[J.LegR] = new(lean + MathF.Abs(cosine) * 3, 0, sine * 3);
        // This joint hangs below the leaning LegR, so the lean is taken off again. At haste 0 and
        // sine 1 that gives 4 + 28 = 32, the mirror image of the -32 of the left leg.
        pose[J.ShinR] = new(sine * stride - lean + haste * 10, 0, 0);
        // The lower leg folds only in the half cycle in which the thigh's angle falls; the left
        // one does so in the other half. The bend runs from 8 to 48 when walking and to 94 when
        // charging.
        pose[J.FootR] = new(8 + MathF.Max(0, -cosine) * (40 + haste * 46), 0, 0);
        pose[J.LegL] = new(-sine * stride + haste * 10, 0, 0);
        pose[J.ShinL] = new(8 + MathF.Max(0, cosine) * (40 + haste * 46), 0, 0);

        pose[J.Chest] = new(haste * 30 + rattle * 2, sine * 3, 0);
        // Works against the chest, which haste bends by 30, so that the rider still looks ahead.
        pose[J.Head] = new(-12 - haste * 20 + rattle * 3, 0, sine * 4);
        pose[J.ArmR] = new(-12 - haste * 26, 0, -14);
        pose[J.ForeR] = new(-46 + haste * 20, 0, 0);
        pose[J.HandR] = new(-10 + haste * 30 + rattle * 3, 0, 0);
        pose[J.ArmL] = new(-8 + haste * 60 + rattle * 6, 0, 18 + haste * 40);
        pose[J.ForeL] = new(-40, 0, 0);
    }

    private static void Scrape(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose[J.Hips] = new(sine * 2, 0, 0);
        pose.Pos = new(0, 0, -.06f + sine * .03f);
        pose[J.LegR] = new(12 + sine * 3, 0, 0);
        // Cancels the 12 of LegR above it, which keeps the standing leg nearly upright while the
        // other one scrapes.
        pose[J.ShinR] = new(-12, 0, 0);
        pose[J.LegL] = new(10 + sine * 38, 0, 0);
        // Folds up to 62 while the thigh's angle falls from 48 to -28, and stays at 16 on the way
        // back.
        pose[J.ShinL] = new(16 + MathF.Max(0, -cosine) * 46, 0, 0);
        pose[J.Chest] = new(20, 0, 0);
        pose[J.Head] = new(-22, cosine * 5, 0);
        pose[J.ArmR] = new(-26, 0, -14);
        pose[J.ForeR] = new(-30, 0, 0);
        pose[J.HandR] = new(34 + sine * 4, 0, 0);
        pose[J.ArmL] = new(-50, 0, 10);
        pose[J.ForeL] = new(-60, 0, 0);
    }

    private static void Fly(Pose pose, float phase)
    {
        // Has to come first: it fills in position, chest, head and arms of the charge, and the
        // lines below replace hips and legs. Called last, it would put the running legs back.
        Push(pose, phase, 1);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose[J.Hips] = new(6 + sine * 2, 0, cosine * 2);
        pose[J.LegR] = new(42 + sine * 4, 0, 0);
        // LegR carries this joint, so 42 + 32 = 74 is the middle of its swing, as for LegL. The
        // cosine enters the two with opposite signs, so the legs part and close.
        pose[J.ShinR] = new(32 + cosine * 14, 0, -6);
        pose[J.FootR] = new(14, 0, 0);
        pose[J.LegL] = new(74 - cosine * 14, 0, 6);
        pose[J.ShinL] = new(14, 0, 0);
    }
}

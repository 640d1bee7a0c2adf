/*
 * Holds the secretary's movements, in two kinds. Stand, Mince and Pirouette are worked out by a
 * function from a phase that runs from 0 to 1, while Nip, Bow and AsPlanned are lists of keys at
 * fixed seconds. Keyed clips start from a pose of another clip, and Nip and Bow go back to Stand,
 * so Stand and Pirouette must be declared before the clips that use them. The hit times are shared
 * with the code that sets up his attacks.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>
/// Chin up, elbows in. <see cref="J.Jaw"/> are his feelers, which say what he doesn't; <see cref="J.Tool"/> is the
/// thumb of the right claw.
/// </summary>
public static class MrPinchClips
{
    /// <summary>
    /// Both the strike keys in Nip and the damage use this moment, so the claw closes as the blow
    /// lands. Keep it between .33 and .52, the keys on either side.
    /// </summary>
    public const float NipHits = .36f;
    /// <summary>
    /// The moment AsPlanned has him flat on his back: Root goes from 0 at 1.60 to -90 here. He then
    /// bounces to -83 at 2.10 and is down again at 2.26. The clip doesn't go back to Stand, so he
    /// stays lying.
    /// </summary>
    public const float AsPlannedLands = 1.96f;

    /// <summary>
    /// Degrees about Z for the thumb, whose pivot the body sets up. Nip goes 8 beyond it just
    /// before the strike.
    /// </summary>
    private const float Open = 34;

    public static readonly Clip Stand = new("Stand", 2.8f, Wait);

    /// <summary>Many small steps, as on a hot plate.</summary>
    public static readonly Clip Mince = new("Mince", .42f, Trip);

    /// <summary>
    /// Rows with the same time make up one pose. He winds up until .22, has the thumb at 42 by .33
    /// and at -4 by NipHits, so 46 degrees close in .03 seconds. The strike is then held until .52,
    /// which lets the eye catch it before he returns to Stand.
    /// </summary>
    public static readonly Clip Nip = Stance
        .From(Stand, "Nip", .9f)
        .K(.22f, E.Out, (J.Hips, 0, -26, 0), (J.Chest, -10, -26, 0), (J.Head, 0, 50, 0), (J.Pos, 0, .02f, -.12f))
        .K(.22f, E.Out, (J.ArmR, 20, 0, -30), (J.ForeR, -120, 0, 0), (J.HandR, 30, 0, 0), (J.Tool, 0, 0, Open))
        .K(.22f, E.Out, (J.ArmL, -50, 0, 40), (J.Jaw, -20, 0, 0), (J.Squash, .04f, 0, 0))
        .K(.33f, E.In, (J.Tool, 0, 0, Open + 8))
        .K(NipHits, E.In, (J.Hips, 6, 22, 0), (J.Chest, 16, 26, 0), (J.Head, -16, -46, 0), (J.Pos, 0, -.12f, .30f))
        .K(NipHits, E.In, (J.ArmR, -92, -22, 0), (J.ForeR, 0, 0, 0), (J.HandR, -6, 0, 0), (J.Tool, 0, 0, -4))
        .K(NipHits, E.In, (J.ArmL, 30, 0, 60), (J.LegR, 34, 0, -6), (J.LegL, -56, 0, 6), (J.ShinL, 54, 0, 0))
        .K(NipHits, E.In, (J.Jaw, 30, 0, 0), (J.Pack, -40, 0, 0), (J.Squash, -.04f, 0, 0))
        .K(.52f, E.Lin, (J.Pos, 0, -.12f, .30f), (J.ArmR, -92, -22, 0), (J.Tool, 0, 0, 0), (J.Pack, -10, 0, 0))
        .BackTo(Stand);

    /// <summary>Both claws at arm's length. The turn itself is this clip's; it hits once a turn.</summary>
    public static readonly Clip Pirouette = new("Pirouette", .36f, Whirl);

    /// <summary>A bow, as if it had all been for you. Coming up again takes him longer.</summary>
    public static readonly Clip Bow = Stance
        .From(Pirouette, "Bow", 1.5f)
        .K(.30f, E.Out, (J.Pos, 0, -.02f, 0), (J.Chest, 44, 0, 0), (J.Head, 6, 0, 0), (J.ArmR, 10, 0, -90))
        .K(.30f, E.Out, (J.ForeR, 0, 0, 0), (J.ArmL, -50, -46, 0), (J.ForeL, -90, 0, 0), (J.LegL, 24, 0, 6))
        .K(.30f, E.Out, (J.LegR, -30, 0, -4), (J.Jaw, 50, 0, 0), (J.Pack, -30, 0, 0), (J.Tool, 0, 0, 0))
        .K(.30f, E.Out, (J.ShinL, 10, 0, 0), (J.FootL, 0, 0, 0), (J.FootR, 0, 0, 0), (J.Squash, 0, 0, 0))
        .K(.70f, E.Lin, (J.Chest, 44, 0, 0), (J.Head, 6, 0, 0), (J.ArmR, 10, 0, -90), (J.ArmL, -50, -46, 0))
        .K(.94f, E.IO, (J.Chest, 4, 0, 16), (J.Head, 0, 0, -22), (J.Pos, .08f, 0, 0), (J.Jaw, 0, 0, 30))
        .K(1.16f, E.IO, (J.Chest, 2, 0, -12), (J.Head, 0, 0, 18), (J.Pos, -.06f, 0, 0), (J.Jaw, 0, 0, -30))
        .BackTo(Stand);
    /// <summary>
    /// Built from Stand, so it has to stay below it.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>Looks it up. Yes: four o'clock, faint. He ticks it off, and does.</summary>
    public static readonly Clip AsPlanned = Stance
        .From(Stand, "AsPlanned", 2.7f)
        .K(.12f, E.Out, (J.Chest, -18, 12, 0), (J.Head, -16, 0, 12), (J.Pos, 0, .02f, -.12f), (J.Jaw, -40, 0, 0))
        .K(.46f, E.IO, (J.Chest, 4, 6, 0), (J.Head, 14, 12, 0), (J.Pos, 0, 0, -.04f), (J.Jaw, 20, 0, 0))
        .K(.46f, E.IO, (J.ArmL, -50, -20, 0), (J.ForeL, -86, 0, 0), (J.HandL, -30, 0, 0))
        .K(.70f, E.Lin, (J.Head, 14, 12, 0))
        .K(.82f, E.Out, (J.ArmR, -60, 36, 0), (J.ForeR, -84, 0, 0), (J.Tool, 0, 0, 0), (J.Head, 18, 10, 0))
        .K(.92f, E.In, (J.ArmR, -48, 44, 0))
        .K(1.04f, E.Out, (J.ArmR, -72, 30, 0))
        .K(1.20f, E.IO, (J.Head, -10, 0, 0), (J.Jaw, -10, 0, 0))
        .K(1.32f, E.IO, (J.Head, 10, 0, 0))
        .K(1.44f, E.IO, (J.Head, -6, 0, 0))
        .K(1.60f, E.Out, (J.Root, 0, 0, 0), (J.Squash, .07f, 0, 0), (J.Chest, -4, 0, 0), (J.ArmR, 0, 0, -4))
        .K(1.60f, E.Out, (J.ForeR, 0, 0, 0), (J.ArmL, 0, 0, 4), (J.ForeL, 0, 0, 0), (J.LegR, 0, 0, 0))
        .K(1.60f, E.Out, (J.LegL, 0, 0, 0), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0), (J.Jaw, -30, 0, 0))
        .K(AsPlannedLands, E.In, (J.Root, -90, 0, 0), (J.Pos, 0, .06f, .32f), (J.Squash, 0, 0, 0), (J.Pack, 60, 0, 0))
        .K(2.10f, E.Out, (J.Root, -83, 0, 0), (J.LegR, -30, 0, -4), (J.LegL, -40, 0, 4), (J.Jaw, 40, 0, 0))
        .K(2.26f, E.In, (J.Root, -90, 0, 0), (J.LegR, 0, 0, -8), (J.LegL, 0, 0, 8))
        .K(2.7f, E.IO, (J.ArmR, 0, 0, -40), (J.ArmL, 0, 0, 40), (J.Tool, 0, 0, Open), (J.Jaw, 10, 0, 0));

    /// <summary>
    /// Gait.Stand and Fold come first, since the lines after them overwrite single joints. The
    /// waves run a whole number of times per phase, so the end meets the start without a jump.
    /// </summary>
    private static void Wait(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        // The thumb snaps in just the second half of the loop, where sine is negative, and twice
        // there. At phase .5625 the product is about .38, which opens it 13 degrees; at .8125 it
        // is about .92, which gives 31.
        var snap = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 4)) * MathF.Max(0, -sine);
        Fold(pose);
        pose[J.Tool] = new(0, 0, snap * Open);
        pose[J.Chest] = new(-7, 0, 0);
        pose[J.Head] = new(-6, sine * 18, 0);
        pose[J.Jaw] = new(MathF.Sin(phase * MathF.Tau * 2 - 1) * 9, 0, MathF.Cos(phase * MathF.Tau) * 8);
        pose[J.LegR] = new(0, 0, -3);
        pose[J.LegL] = new(0, 14, 4);
    }

    /// <summary>
    /// Overwrites most of what Gait.Stride sets, so that call has to stay first. The hips turn with
    /// sine and the chest against it, which keeps the upper body nearly still above the quick legs.
    /// </summary>
    private static void Trip(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Fold(pose);
        // The legs swing 26 degrees to either side of -4, in opposite phase: with sine at 1 the
        // right is at -30 and the left at 22.
        pose[J.LegR] = new(-sine * 26 - 4, 0, -1);
        pose[J.LegL] = new(sine * 26 - 4, 0, 1);
        // A knee bends from 6 up to 56 while its own leg swings forward, and stays at 6 on the way
        // back. Max keeps it from bending the wrong way.
        pose[J.ShinR] = new(MathF.Max(0, cosine) * 50 + 6, 0, 0);
        pose[J.ShinL] = new(MathF.Max(0, -cosine) * 50 + 6, 0, 0);
        pose[J.FootR] = new(14, 0, 0);
        pose[J.FootL] = new(14, 0, 0);
        pose[J.Hips] = new(0, sine * 7, cosine * 7);
        pose[J.Chest] = new(-8, -sine * 8, -cosine * 7);
        pose[J.Head] = new(-10, sine * 4, 0);
        pose[J.Jaw] = new(14 + MathF.Cos(phase * MathF.Tau * 2) * 8, 0, cosine * 6);
        pose[J.Pack] = new(MathF.Cos(phase * MathF.Tau * 2) * 5, 0, cosine * 14);
        // The absolute value gives two small hops per loop, one for each step, highest as the legs
        // pass each other.
        pose.Pos = new(0, MathF.Abs(cosine) * .03f, 0);
    }

    /// <summary>One claw is ready in front of the chest, the other holds the diary.</summary>
    private static void Fold(Pose pose)
    {
        // Leaves J.HandL and J.Tool alone, so they keep what was set before. Callers run it after
        // the gait, or the gait's arm swing would replace this pose.
        pose[J.ArmR] = new(-14, 0, -26);
        pose[J.ForeR] = new(-104, 20, 0);
        pose[J.HandR] = new(-20, 0, 0);
        pose[J.ArmL] = new(-12, 0, 24);
        pose[J.ForeL] = new(-84, -10, 0);
    }

    private static void Whirl(Pose pose, float phase)
    {
        // No gait lies beneath this one, so the pose is cleared first; otherwise joints not named
        // here could keep old values.
        pose.Clear();
        // One full turn per loop. 360 faces the same way as 0, so it repeats without a seam; the
        // rest of the pose doesn't change with phase.
        pose[J.Root] = new(0, phase * 360, 0);
        pose[J.Chest] = new(-6, 0, 0);
        pose[J.Head] = new(-14, 0, 0);
        pose[J.ArmR] = new(0, 0, -94);
        pose[J.ArmL] = new(0, 0, 94);
        pose[J.Tool] = new(0, 0, Open);
        pose[J.Jaw] = new(-30, 0, 0);
        pose[J.LegR] = new(0, 0, -2);
        pose[J.FootR] = new(46, 0, 0);
        pose[J.LegL] = new(-58, 0, 34);
        pose[J.ShinL] = new(104, 0, 0);
        pose[J.FootL] = new(40, 0, 0);
        pose[J.Pack] = new(-60, 0, 0);
        // Lifts the body to make room for the right foot, which is stretched down by 46 degrees to
        // stand on its toes.
        pose.Pos = new(0, .11f, 0);
        pose.Squash = .06f;
    }
}

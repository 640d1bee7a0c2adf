/*
 * Holds the courtier's movements. Stand, Plod and Spin are computed from a phase by Wait, Advance
 * and Whirl, and close their loops because their waves make whole turns. Swing, Smash and Called
 * are keyed from Stand at rising times, and Hurt is a jolt of it, so Stand has to be initialised
 * above them. Wait and Advance share Shoulder for the arm with the post. The jaw is moved in all
 * three computed clips, since the long beard hangs on it.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Four centuries of waiting, in one foot.</summary>
public static class NumberOneClips
{
    /// <summary>
    /// Names the time of the blow, so that the keys and whatever deals the damage can read one
    /// value. It must stay between the keys at .30 and .64.
    /// </summary>
    public const float SwingHits = .48f;
    /// <summary>
    /// The landing after the jump, between the keys at .74 and 1.06. The body drops here from 1.02
    /// to -.22.
    /// </summary>
    public const float SmashLands = .92f;
    /// <summary>
    /// He hits the floor on his back here, between the keys at 1.46 and 2.22. Called doesn't go
    /// back to Stand; its last keys leave him lying with the root at -88.
    /// </summary>
    public const float CalledLands = 2.06f;

    /// <summary>The foot taps; every now and then he looks over everybody's head.</summary>
    public static readonly Clip Stand = new("Stand", 2.8f, Wait);
    public static readonly Clip Plod = new("Plod", .86f, Advance);

    /// <summary>
    /// The head turns against the body to keep the eyes on the target. Winding up, -28 - 36 + 56
    /// leaves -8 degrees; at the hit 28 + 44 - 62 leaves 10. Whoever changes hips or chest must
    /// change the head as well.
    /// </summary>
    public static readonly Clip Swing = Stance
        .From(Stand, "Swing", 1.1f)
        .K(.30f, E.Out, (J.Hips, -2, -28, 0), (J.Chest, -12, -36, 0), (J.Head, 4, 56, 0), (J.Pos, 0, .02f, -.12f))
        .K(.30f, E.Out, (J.ArmR, -110, -50, -40), (J.ForeR, -50, 0, 0), (J.HandR, 10, 0, 0), (J.ArmL, -60, 0, 20))
        .K(.30f, E.Out, (J.LegR, 14, 0, -10), (J.LegL, -24, 0, 10), (J.ShinL, 16, 0, 0), (J.Squash, .04f, 0, 0))
        .K(SwingHits, E.In, (J.Hips, 8, 28, 0), (J.Chest, 22, 44, 0), (J.Head, -14, -62, 0), (J.Pos, 0, -.08f, .22f))
        .K(SwingHits, E.In, (J.ArmR, -76, 34, 16), (J.ForeR, -4, 0, 0), (J.HandR, 30, 0, 0), (J.ArmL, 30, 0, 46))
        .K(SwingHits, E.In, (J.LegR, 30, 0, -10), (J.LegL, -44, 0, 10), (J.ShinL, 44, 0, 0), (J.Squash, -.06f, 0, 0))
        .K(.64f, E.Out, (J.Chest, 18, 56, 0), (J.ArmR, -66, 54, 20), (J.Squash, 0, 0, 0))
        .BackTo(Stand);

    /// <summary>Up with both hands, and the foot of the post goes through the floor. The jump is in the clip.</summary>
    public static readonly Clip Smash = Stance
        .From(Stand, "Smash", 1.8f)
        .K(.34f, E.Out, (J.Chest, 26, 0, 0), (J.Head, -20, 0, 0), (J.Pos, 0, -.20f, 0), (J.Squash, -.10f, 0, 0))
        .K(.34f, E.Out, (J.LegR, -60, 0, -14), (J.LegL, -60, 0, 14), (J.ShinR, 84, 0, 0), (J.ShinL, 84, 0, 0))
        .K(.34f, E.Out, (J.ArmR, 10, 0, -20), (J.ForeR, -30, 0, 0), (J.HandR, 0, 0, 0), (J.ArmL, 20, 0, 30))
        .K(.62f, E.Out, (J.Chest, -24, 0, 0), (J.Head, 6, 0, 0), (J.Pos, 0, .95f, .05f), (J.Squash, .12f, 0, 0))
        .K(.62f, E.Out, (J.ArmR, -178, 0, 10), (J.ForeR, -30, 0, 0), (J.HandR, 20, 0, 0), (J.ArmL, -178, 0, -10))
        .K(.62f, E.Out, (J.ForeL, -30, 0, 0), (J.LegR, -20, 0, -10), (J.LegL, 10, 0, 10), (J.ShinR, 70, 0, 0))
        .K(.74f, E.Lin, (J.Pos, 0, 1.02f, .08f), (J.Chest, -28, 0, 0))
        .K(SmashLands, E.In, (J.Chest, 48, 0, 0), (J.Head, -34, 0, 0), (J.Pos, 0, -.22f, .20f), (J.Squash, -.14f, 0, 0))
        .K(SmashLands, E.In, (J.ArmR, -66, 0, 12), (J.ForeR, -4, 0, 0), (J.HandR, 24, 0, 0), (J.ArmL, -66, 0, -12))
        .K(SmashLands, E.In, (J.ForeL, -4, 0, 0), (J.LegR, -66, 0, -18), (J.LegL, -66, 0, 18), (J.ShinR, 92, 0, 0))
        .K(SmashLands, E.In, (J.ShinL, 92, 0, 0))
        .K(1.06f, E.Out, (J.Squash, 0, 0, 0), (J.Pos, 0, -.18f, .20f), (J.Chest, 44, 0, 0))
        .K(1.30f, E.Lin, (J.Chest, 42, 0, 0), (J.Pos, 0, -.18f, .20f), (J.ArmR, -66, 0, 12), (J.ArmL, -66, 0, -12))
        .BackTo(Stand);

    /// <summary>With the post at arm's length. The turn itself is this clip's; it hits once a turn.</summary>
    public static readonly Clip Spin = new("Spin", .56f, Whirl);
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>"Next." He points at himself. He is. It is too much.</summary>
    public static readonly Clip Called = Stance
        .From(Stand, "Called", 2.7f)
        .K(.12f, E.Out, (J.Chest, -18, 12, 0), (J.Head, -16, 0, 10), (J.Pos, 0, .02f, -.12f))
        .K(.40f, E.Out, (J.Chest, -2, 0, 0), (J.Head, -14, -34, 10), (J.Pos, 0, 0, -.06f))
        .K(.62f, E.Lin, (J.Head, -14, -34, 10))
        .K(.78f, E.Out, (J.Head, 8, 0, 0), (J.ArmL, -60, -50, 0), (J.ForeL, -104, 0, 0), (J.Chest, -4, 0, 0))
        .K(.90f, E.IO, (J.ArmL, -50, -50, 0))
        .K(1.02f, E.IO, (J.ArmL, -62, -50, 0), (J.Head, 8, 0, 0))
        .K(1.20f, E.In, (J.Pos, 0, -.14f, -.06f), (J.Squash, -.10f, 0, 0), (J.LegR, -40, 0, -10), (J.LegL, -40, 0, 10))
        .K(1.20f, E.In, (J.ShinR, 70, 0, 0), (J.ShinL, 70, 0, 0), (J.Chest, 12, 0, 0))
        .K(1.46f, E.Out, (J.Pos, 0, .42f, -.06f), (J.Squash, .12f, 0, 0), (J.Chest, -20, 0, 0), (J.Head, -24, 0, 0))
        .K(1.46f, E.Out, (J.ArmR, -160, 0, -40), (J.ForeR, -10, 0, 0), (J.ArmL, -160, 0, 40), (J.ForeL, -10, 0, 0))
        .K(1.46f, E.Out, (J.LegR, -20, 0, -24), (J.LegL, -20, 0, 24), (J.ShinR, 80, 0, 0), (J.ShinL, 80, 0, 0))
        .K(CalledLands, E.In, (J.Root, -86, 0, 0), (J.Pos, 0, -.04f, .40f), (J.Squash, -.08f, 0, 0), (J.Head, 10, 0, 0))
        .K(CalledLands, E.In, (J.LegR, -50, 0, -14), (J.LegL, -40, 0, 14), (J.ShinR, 50, 0, 0), (J.ShinL, 40, 0, 0))
        .K(2.22f, E.Out, (J.Root, -80, 0, 0), (J.Squash, .03f, 0, 0))
        .K(2.7f, E.IO, (J.Root, -88, 0, 0), (J.Squash, 0, 0, 0), (J.Head, 0, 16, 0), (J.ArmR, -20, 0, -92))
        .K(2.7f, E.IO, (J.ArmL, -50, -40, 10), (J.ForeL, -94, 0, 0), (J.LegR, -4, 0, -14), (J.LegL, -8, 0, 16))
        .K(2.7f, E.IO, (J.ShinR, 6, 0, 0), (J.ShinL, 10, 0, 0));

    private static void Wait(Pose pose, float phase)
    {
        // Comes first as the ground pose; the joints set below replace what it gave them.
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        // The tanh turns the sine into something near a switch: a sine of .2 already gives .76,
        // and 1 gives nearly 1. Max cuts off the negative half, so he looks up for the first half
        // of the loop and not at all in the second.
        var look = MathF.Max(0, MathF.Tanh(sine * 5));
        // Seven waves in a loop, of which only the upper halves lift the foot, and 1 - look quiets
        // them while he looks. That leaves three full taps, at about phase .61, .75 and .89, and
        // faint ones at the edges of the look.
        var tap = MathF.Max(0, MathF.Sin(phase * MathF.Tau * 7)) * (1 - look);
        Shoulder(pose, 0);
        pose[J.Chest] = new(-4 - look * 4, look * 8, 0);
        // At full look the chest gives 8 degrees and the head 22, together 30 to the side.
        pose[J.Head] = new(-4 - look * 8, look * 22, 0);
        pose[J.FootL] = new(-26 * tap, 0, 0);
        pose[J.ArmL] = new(22, 0, 32);
        pose[J.ForeL] = new(-84, -34, 0);
        // A slow circle of 3 degrees, which the beard on this joint follows.
        pose[J.Jaw] = new(MathF.Cos(phase * MathF.Tau) * 3, 0, sine * 3);
        // On his toes, to see further.
        pose.Pos = new(0, look * .03f, 0);
    }

    private static void Advance(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .1f);
        // One wave for each stride, so hips, head and post sway once to either side.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Shoulder(pose, sine * 6);
        pose[J.Hips] = new(2, sine * 8, cosine * 7);
        pose[J.Head] = new(-8, sine * 7, -cosine * 4);
        // The beard nods twice a stride and, by the .9, a little late: it peaks at phase .9 / (4 *
        // pi), about .07, and again at .57. Sideways it swings against the hips, as a hanging
        // weight would.
        pose[J.Jaw] = new(MathF.Cos(phase * MathF.Tau * 2 - .9f) * 7, 0, -cosine * 9);
    }

    /// <summary>The pose with the post on the shoulder, its foot behind his ear.</summary>
    private static void Shoulder(Pose pose, float swing)
    {
        // Only the upper arm takes the swing. Forearm and hand keep their angles, so the post
        // rides along with the arm instead of sliding on the shoulder.
        pose[J.ArmR] = new(-26 + swing, 0, -26);
        pose[J.ForeR] = new(-98, 0, 0);
        pose[J.HandR] = new(-8, 0, -10);
    }

    private static void Whirl(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Without a gait to set the ground pose, old joint values would otherwise stay in the
        // turn.
        pose.Clear();
        // One full turn in a loop. 0 and 360 face the same way, so the repeat shows no jump.
        pose[J.Root] = new(0, phase * 360, 0);
        pose[J.Hips] = new(0, 0, -6);
        pose[J.Chest] = new(8, 20, 0);
        pose[J.Head] = new(-8, 20, 4);
        // Arm, forearm and hand stay fixed: the root alone carries the post round, at an even
        // speed.
        pose[J.ArmR] = new(-82, -64, -10);
        pose[J.ForeR] = new(-2, 0, 0);
        pose[J.HandR] = new(46, 0, 0);
        pose[J.ArmL] = new(-10, 0, 84);
        // The legs trade places by opposite waves: at phase .25 the right is at 4 and the left at
        // -44, at .75 the other way round.
        pose[J.LegR] = new(-20 + sine * 24, 0, -14);
        pose[J.LegL] = new(-20 - sine * 24, 0, 14);
        pose[J.ShinR] = new(30, 0, 0);
        pose[J.ShinL] = new(30, 0, 0);
        // Held out at 46 degrees, so the beard flies sideways for as long as he spins.
        pose[J.Jaw] = new(0, 0, 46);
        // Two small rises in a turn, between -.05 and -.02, one for each step of the legs.
        pose.Pos = new(0, -.05f + MathF.Abs(cosine) * .03f, 0);
    }
}

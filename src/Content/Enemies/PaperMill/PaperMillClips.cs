/*
 * Holds the movements of the paper pile, some computed and some keyed. Idle, Step, Rev, Fly and
 * Whirl write a whole pose from a phase, and the clips made from them can repeat because their
 * waves and turns close at the end. Butt, Reel and TakeOff start from the pose of another clip and
 * set joints at given seconds, with several K calls at one time where many joints move together.
 * The static order matters: Stand must come before the clips that start from it, and Spin before
 * Reel.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>
/// <see cref="J.Jaw"/> is the propeller: it turns in whole turns, so that every clip begins where another ends.
/// </summary>
public static class PaperMillClips
{
    /// <summary>
    /// Serves as key time in Butt and as hit time in the animator of PaperMills, so the blow falls
    /// when the body is bent furthest. It must stay between the keys at .26 and .60. By .60 the
    /// propeller has made three turns (1080 degrees), and the step to 0 at .61 shows the same
    /// angle, so the way back to Stand doesn't unwind it.
    /// </summary>
    public const float ButtHits = .44f;
    /// <summary>
    /// Three groups of keys in TakeOff share this time, so body, legs and arms hit the floor
    /// together; it must stay between 1.30 and 1.70. TakeOff doesn't return to Stand: it ends
    /// seated, with the propeller at 2205 degrees, which is six turns and 45 degrees, and tilted.
    /// </summary>
    public const float TakeOffLands = 1.52f;

    /// <summary>
    /// The length also sets the speed of the propeller, since these poses turn it by whole turns
    /// per clip. Stand makes 360 degrees in 2.4 seconds, or 150 a second; Walk about 514; Crouch
    /// and Dash 1200; Spin, with two turns in .34 seconds, about 2118.
    /// </summary>
    public static readonly Clip Stand = new("Stand", 2.4f, Idle);
    public static readonly Clip Walk = new("Walk", .70f, Step);

    /// <summary>Bows, with the propeller running.</summary>
    public static readonly Clip Butt = Stance
        .From(Stand, "Butt", .95f)
        .K(.26f, E.Out, (J.Hips, -8, 0, 0), (J.Chest, -20, 0, 0), (J.Head, -16, 0, 0), (J.Pos, 0, .04f, -.14f))
        .K(.26f, E.Out, (J.ArmR, 30, 0, -40), (J.ArmL, 30, 0, 40), (J.LegL, -24, 0, 8), (J.ShinL, 16, 0, 0))
        .K(ButtHits, E.In, (J.Hips, 24, 0, 0), (J.Chest, 36, 0, 0), (J.Head, 14, 0, 0), (J.Pos, 0, -.08f, .20f))
        .K(ButtHits, E.In, (J.ArmR, 70, 0, -30), (J.ArmL, 70, 0, 30), (J.LegL, -56, 0, 8), (J.ShinL, 56, 0, 0))
        .K(ButtHits, E.In, (J.LegR, 14, 0, -8), (J.Squash, -.05f, 0, 0))
        .K(.60f, E.Out, (J.Chest, 30, 0, 0), (J.Squash, 0, 0, 0), (J.Jaw, 0, 1080, 0))
        .K(.61f, E.Step, (J.Jaw, 0, 0, 0))
        .BackTo(Stand);

    /// <summary>For the time while the lane fills: down into the knees, and the memos begin to sing.</summary>
    public static readonly Clip Crouch = new("Crouch", .30f, Rev);

    /// <summary>Along the lane, head first.</summary>
    public static readonly Clip Dash = new("Dash", .30f, Fly);

    /// <summary>The dance at the end of the lane. The clip itself turns it; it hits once a turn.</summary>
    public static readonly Clip Spin = new("Spin", .34f, Whirl);

    /// <summary>It stops. The room still seems to turn.</summary>
    public static readonly Clip Reel = Stance
        .From(Spin, "Reel", 1.5f)
        .K(.40f, E.Out, (J.Root, 0, 360, 0), (J.Hips, 0, 0, 12), (J.Chest, 10, 0, 14), (J.Head, 6, 0, -24))
        // A full turn ends where it began: the fade into the next clip must not turn it back.
        .K(.41f, E.Step, (J.Root, 0, 0, 0))
        .K(.40f, E.Out, (J.ArmR, -10, 0, -70), (J.ArmL, -30, 0, 40), (J.LegR, -10, 0, -16), (J.Pos, .10f, -.03f, 0))
        .K(.40f, E.Out, (J.LegL, -4, 0, 14), (J.ShinL, 8, 0, 0))
        .K(.74f, E.IO, (J.Hips, 4, 0, -12), (J.Chest, 14, 0, -16), (J.Head, 10, 0, 26), (J.Pos, -.10f, -.03f, .04f))
        .K(.74f, E.IO, (J.ArmR, -30, 0, -34), (J.ArmL, -10, 0, 76), (J.LegR, -2, 0, -6), (J.LegL, -10, 0, 18))
        .K(1.05f, E.IO, (J.Hips, 0, 0, 6), (J.Chest, 4, 0, 8), (J.Head, 0, 0, -14), (J.Pos, .03f, 0, 0))
        .K(1.20f, E.Out, (J.Head, 0, -18, 0), (J.Jaw, 0, 1440, 0))
        .K(1.21f, E.Step, (J.Jaw, 0, 0, 0))
        .K(1.32f, E.IO, (J.Head, 0, 18, 0))
        .BackTo(Stand);
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>The propeller carries it off the floor, and stops there to think.</summary>
    public static readonly Clip TakeOff = Stance
        .From(Stand, "TakeOff", 2.2f)
        .K(.14f, E.Out, (J.Chest, -18, 12, 0), (J.Head, -14, 0, 10), (J.Pos, 0, 0, -.10f), (J.Squash, -.08f, 0, 0))
        .K(.95f, E.IO, (J.Pos, 0, .62f, 0), (J.Jaw, 0, 2160, 0), (J.Chest, -4, 0, 0), (J.Head, 8, 0, 0))
        .K(.95f, E.Out, (J.ArmR, -20, 0, -84), (J.ArmL, -20, 0, 84), (J.Squash, .12f, 0, 0))
        .K(.60f, E.IO, (J.LegR, -40, 0, -8), (J.LegL, 30, 0, 8), (J.ShinR, 30, 0, 0), (J.ShinL, 50, 0, 0))
        .K(.80f, E.IO, (J.LegR, 30, 0, -8), (J.LegL, -40, 0, 8), (J.ShinR, 50, 0, 0), (J.ShinL, 30, 0, 0))
        .K(1.00f, E.IO, (J.LegR, 0, 0, -8), (J.LegL, 0, 0, 8), (J.ShinR, 20, 0, 0), (J.ShinL, 20, 0, 0))
        // It hangs, looks up, and then down at you.
        .K(1.12f, E.Out, (J.Head, -24, 0, 0), (J.Jaw, 0, 2190, 0), (J.Pos, 0, .64f, 0))
        .K(1.30f, E.Out, (J.Head, 16, 0, 0), (J.Pos, 0, .62f, 0), (J.Squash, .10f, 0, 0))
        .K(
            TakeOffLands,
            E.In,
            (J.Pos, 0, -.34f, -.06f),
            (J.Squash, -.26f, 0, 0),
            (J.Chest, 6, 0, 0),
            (J.Head, 14, 0, 0)
        )
        .K(TakeOffLands, E.In, (J.LegR, -86, 0, -24), (J.LegL, -86, 0, 24), (J.ShinR, 6, 0, 0), (J.ShinL, 6, 0, 0))
        .K(TakeOffLands, E.In, (J.ArmR, -120, 0, -50), (J.ArmL, -120, 0, 50), (J.Jaw, 8, 2200, 0))
        .K(1.70f, E.Out, (J.Squash, .03f, 0, 0), (J.Jaw, -10, 2205, 8), (J.ArmR, 0, 0, -40), (J.ArmL, 0, 0, 40))
        .K(2.2f, E.IO, (J.Squash, -.05f, 0, 0), (J.Head, 24, 0, 10), (J.Jaw, 16, 2205, -6), (J.Chest, 10, 0, 0));

    private static void Idle(Pose pose, float phase)
    {
        // Fills the pose first; the lines below then replace chest, head and propeller. In the
        // other order Gait could overwrite them.
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        pose[J.Chest] = new(0, sine * 5, sine * 2);
        // Turns against the chest: at phase .25 the chest stands at 5 degrees about y and the head
        // at -12, so the two halves of the pile twist apart.
        pose[J.Head] = new(0, -sine * 12, -sine * 3);
        pose[J.Jaw] = new(0, phase * 360, 0);
    }

    private static void Step(Pose pose, float phase)
    {
        // Must run first, because the chest and head below read back the Y that the stride has
        // given them and replace just X and Z.
        Gait.Stride(pose, phase, .2f);
        var cosine = MathF.Cos(phase * MathF.Tau);
        // Two piles that slide on each other.
        pose[J.Chest] = new(5, pose[J.Chest].Y, cosine * 7);
        // The lag of .9 radians is a seventh of a cycle, about .1 seconds of a .70 second step.
        // With the opposite sign to the chest, the upper pile slides the other way and a little
        // late.
        pose[J.Head] = new(-3, pose[J.Head].Y, MathF.Cos(phase * MathF.Tau - .9f) * -10);
        pose[J.Jaw] = new(0, phase * 360, 0);
    }

    private static void Rev(Pose pose, float phase)
    {
        // Two full shakes in each pass, so the tremble ends at 0, where it began, and the clip can
        // repeat.
        var shake = MathF.Sin(phase * MathF.Tau * 2);
        // Phase 0 makes the sway zero and gives a still base. It has to come before the joints
        // below, which replace parts of it, the propeller included.
        Idle(pose, 0);
        pose[J.Jaw] = new(0, phase * 360, 0);
        pose[J.Hips] = new(14, 0, 0);
        pose[J.Chest] = new(16, 0, shake * 2);
        pose[J.Head] = new(-22, shake * 3, 0);
        // The shake enters the two arms with opposite signs, so they tremble as mirror images: -45
        // and 45 degrees at its peak.
        pose[J.ArmR] = new(50, 0, -50 + shake * 5);
        pose[J.ArmL] = new(50, 0, 50 - shake * 5);
        pose[J.LegR] = new(-48, 0, -10);
        pose[J.LegL] = new(-30, 0, 10);
        pose[J.ShinR] = new(70, 0, 0);
        pose[J.ShinL] = new(66, 0, 0);
        pose.Pos = new(0, -.08f, -.10f);
        pose.Squash = -.08f + shake * .015f;
    }

    private static void Fly(Pose pose, float phase)
    {
        var sine = MathF.Sin(phase * MathF.Tau);
        // Wipes what the last pose left, since the lines below don't set every joint; without it a
        // forearm could keep an old angle.
        pose.Clear();
        pose[J.Jaw] = new(0, phase * 360, 0);
        pose[J.Hips] = new(46, 0, sine * 4);
        pose[J.Chest] = new(10, 0, 0);
        pose[J.Head] = new(-18, 0, 0);
        // Here both arms take the same sign, so they rock together to one side: -22 and 10 degrees
        // when sine is 1.
        pose[J.ArmR] = new(46, 0, -16 - sine * 6);
        pose[J.ArmL] = new(46, 0, 16 - sine * 6);
        // The legs flutter in turn. At phase .25 the right thigh is at 50 degrees with its shin at
        // 10, the left at 18 with its shin at 30.
        pose[J.LegR] = new(34 + sine * 16, 0, -6);
        pose[J.LegL] = new(34 - sine * 16, 0, 6);
        pose[J.ShinR] = new(20 - sine * 10, 0, 0);
        pose[J.ShinL] = new(20 + sine * 10, 0, 0);
        pose.Pos = new(0, .16f, 0);
        pose.Squash = .08f;
    }

    private static void Whirl(Pose pose, float phase)
    {
        var sine = MathF.Sin(phase * MathF.Tau);
        pose.Clear();
        // The whole body makes one turn per pass and the propeller two on top of that. Both end on
        // a full turn, so a repeat shows no jump.
        pose[J.Root] = new(0, phase * 360, 0);
        pose[J.Jaw] = new(0, phase * 720, 0);
        pose[J.Hips] = new(0, 0, 9);
        pose[J.Chest] = new(0, 10, 5);
        pose[J.Head] = new(0, 14, 4);
        pose[J.ArmR] = new(0, 0, -92);
        pose[J.ArmL] = new(0, 0, 88);
        // One leg stays nearly straight as the pivot while the other is drawn up with a bent knee.
        pose[J.LegR] = new(0, 0, -16);
        pose[J.LegL] = new(-50, 0, 20);
        pose[J.ShinL] = new(80, 0, 0);
        // Hovers between .03 and .07, so the feet are lifted for the whole dance.
        pose.Pos = new(0, .05f + sine * .02f, 0);
        pose.Squash = .05f;
    }
}

/*
 * Holds the Cold Caller's animations. Chat, Flop and Spin compute looping poses from a phase, and
 * the other clips are timed keys that start from one of those loops. Most of them lead back to
 * Listen; HangUp has no way back and ends lying down. The loops must be declared above the clips
 * made from them, since static fields are filled in the order they are written.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Always on the line. The whole body talks.</summary>
public static class ColdCallerClips
{
    /// <summary>
    /// Seconds into Ring at which the receiver comes down. Like the three times below it is used as
    /// a key, so it must stay between its neighbours, here .32 and .66.
    /// </summary>
    public const float RingHits = .50f;
    /// <summary>
    /// He starts from Whirl's height of .45, rises to .80 by .18 and is down at .14 here, before a
    /// small bounce.
    /// </summary>
    public const float DescendLands = .40f;
    /// <summary>
    /// The shout itself; the head then shakes from side to side until 1.14.
    /// </summary>
    public const float BellowCalls = .72f;
    /// <summary>
    /// The fall comes after he has put the receiver to his hat, between the keys at 1.20 and 1.70.
    /// </summary>
    public const float HangUpLands = 1.54f;

    /// <summary>
    /// Start and end of most clips below, so a change in Chat changes how they begin and finish as
    /// well.
    /// </summary>
    public static readonly Clip Listen = new("Listen", 3.2f, Chat);

    /// <summary>He moves as seals do on land: belly, flippers, belly.</summary>
    public static readonly Clip Galumph = new("Galumph", .90f, Flop);

    /// <summary>A blow with the receiver, from above.</summary>
    public static readonly Clip Ring = Stance
        .From(Listen, "Ring", 1.15f)
        .K(.32f, E.Out, (J.Chest, -16, -20, 0), (J.Head, 0, 20, 0), (J.ArmR, -190, 0, -16), (J.ForeR, -20, 0, 0))
        .K(.32f, E.Out, (J.HandR, 20, 0, 0), (J.ArmL, -70, 0, 30), (J.Pos, 0, .06f, -.08f), (J.Squash, .08f, 0, 0))
        .K(.32f, E.Out, (J.Tool, 0, 0, 0))
        .K(RingHits, E.In, (J.Chest, 30, 16, 0), (J.Head, -24, -16, 0), (J.ArmR, -70, 0, 10), (J.ForeR, 0, 0, 0))
        .K(RingHits, E.In, (J.HandR, 50, 0, 0), (J.ArmL, 30, 0, 50), (J.Pos, 0, -.04f, .18f), (J.Squash, -.12f, 0, 0))
        .K(.66f, E.Out, (J.Squash, .04f, 0, 0), (J.Chest, 26, 16, 0))
        .BackTo(Listen);

    /// <summary>
    /// Inside the hurricane he whirls the receiver on its cord, and himself after it. The clip itself turns him.
    /// </summary>
    public static readonly Clip Whirl = new("Whirl", .48f, Spin);

    /// <summary>He comes out of the hurricane, belly first.</summary>
    public static readonly Clip Descend = Stance
        .From(Whirl, "Descend", 1.7f)
        .K(.18f, E.Out, (J.Hips, 10, 0, 0), (J.Pos, 0, .80f, .08f), (J.ArmL, -160, 0, 50), (J.Squash, .10f, 0, 0))
        .K(
            DescendLands,
            E.In,
            (J.Hips, 74, 0, 0),
            (J.Pos, 0, .14f, -.30f),
            (J.Head, -56, 0, 0),
            (J.Squash, -.10f, 0, 0)
        )
        .K(DescendLands, E.In, (J.ArmR, -120, 0, -80), (J.ArmL, -120, 0, 80), (J.LegR, 30, 0, 0), (J.LegL, 30, 0, 0))
        .K(.56f, E.Out, (J.Pos, 0, .30f, -.30f), (J.Hips, 66, 0, 0), (J.Squash, .04f, 0, 0))
        .K(.70f, E.In, (J.Pos, 0, .14f, -.30f), (J.Hips, 74, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(1.05f, E.Lin, (J.Pos, 0, .14f, -.30f), (J.Hips, 74, 0, 0), (J.Head, -56, 10, 0), (J.Squash, 0, 0, 0))
        .K(1.05f, E.Lin, (J.ArmR, -120, 0, -80), (J.ArmL, -120, 0, 80), (J.HandR, 0, 0, 0), (J.Tool, 0, 0, 0))
        .BackTo(Listen);

    /// <summary>He shouts into the receiver, so that the roof hears it too.</summary>
    public static readonly Clip Bellow = Stance
        .From(Listen, "Bellow", 1.7f)
        .K(.44f, E.Out, (J.Chest, -18, 0, 0), (J.Head, -14, 0, 0), (J.Squash, .14f, 0, 0), (J.Pos, 0, .05f, -.10f))
        .K(.44f, E.Out, (J.ArmR, -84, 30, 0), (J.ForeR, -84, 0, 0), (J.ArmL, -40, 0, 60), (J.HandR, 0, 0, 0))
        .K(.44f, E.Out, (J.Tool, 0, 0, 0))
        .K(
            BellowCalls,
            E.In,
            (J.Chest, 16, 0, 0),
            (J.Head, -34, 0, 0),
            (J.Squash, -.10f, 0, 0),
            (J.Pos, 0, -.03f, .12f)
        )
        .K(BellowCalls, E.In, (J.ArmR, -112, 34, 0), (J.ForeR, -70, 0, 0), (J.ArmL, 30, 0, 70))
        .K(.82f, E.IO, (J.Head, -34, 0, 5), (J.Squash, -.08f, 0, 0))
        .K(.92f, E.IO, (J.Head, -34, 0, -5), (J.Squash, -.11f, 0, 0))
        .K(1.02f, E.IO, (J.Head, -34, 0, 5), (J.Squash, -.08f, 0, 0))
        .K(1.14f, E.IO, (J.Head, -32, 0, 0), (J.Squash, -.10f, 0, 0), (J.Chest, 14, 0, 0))
        .BackTo(Listen);
    /// <summary>
    /// Made from Listen, so the jolt starts with the receiver at his ear.
    /// </summary>
    public static readonly Clip Hurt = Stance.Jolt(Listen);

    /// <summary>Nobody there. He looks into the receiver, hangs up on his own head and goes to sleep.</summary>
    public static readonly Clip HangUp = Stance
        .From(Listen, "HangUp", 2.7f)
        .K(.12f, E.Out, (J.Chest, -16, 10, 0), (J.Head, -14, 0, 10), (J.Pos, 0, .02f, -.10f), (J.Squash, -.08f, 0, 0))
        .K(.44f, E.IO, (J.Chest, 4, 0, 0), (J.Head, 14, -14, 0), (J.ArmR, -84, 16, 0), (J.ForeR, -60, 0, 0))
        .K(.44f, E.IO, (J.Pos, 0, 0, 0), (J.Squash, 0, 0, 0), (J.HandR, 30, 0, 0), (J.Tool, 0, 0, 0))
        .K(.78f, E.Lin, (J.Head, 14, -14, 0), (J.ArmR, -84, 16, 0))
        .K(1.06f, E.IO, (J.ArmR, -176, 30, 0), (J.ForeR, -70, 30, 0), (J.HandR, 20, 0, 60), (J.Head, 10, 0, 0))
        .K(1.20f, E.In, (J.ArmR, -170, 34, 0), (J.Squash, -.04f, 0, 0))
        .K(HangUpLands, E.In, (J.Hips, 72, 0, 0), (J.Pos, 0, .14f, -.24f), (J.Head, -44, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(HangUpLands, E.In, (J.ArmR, -130, 0, -70), (J.ForeR, -10, 0, 0), (J.ArmL, -130, 0, 70), (J.HandR, 0, 0, 0))
        .K(1.70f, E.Out, (J.Pos, 0, .24f, -.24f), (J.Squash, .04f, 0, 0))
        .K(1.86f, E.In, (J.Pos, 0, .14f, -.24f), (J.Squash, -.05f, 0, 0), (J.Head, -40, 10, 10))
        .K(2.3f, E.IO, (J.Squash, .04f, 0, 0), (J.Head, -38, 14, 16))
        .K(2.7f, E.IO, (J.Squash, -.04f, 0, 0), (J.Head, -38, 14, 18));

    /// <summary>
    /// Two rhythms run together: one slow sway per loop and four words, each .8 seconds long at 3.2
    /// seconds. Both are whole numbers of turns, so the end meets the beginning. Hold sets the
    /// right arm, and the left one is free to gesture.
    /// </summary>
    private static void Chat(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var sine = MathF.Sin(phase * MathF.Tau);
        var word = MathF.Sin(phase * MathF.Tau * 4);
        Hold(pose);
        pose[J.Chest] = new(-2 + word, sine * 8, 0);
        pose[J.Head] = new(-6 + word * 3, sine * 12, -8);
        // Only the positive half of the sway lifts the arm: X is -64 at phase .25 and back at -40
        // at .75, apart from the small beat of the words.
        pose[J.ArmL] = new(-40 - MathF.Max(0, sine) * 24 + word * 8, 0, 30);
        pose[J.ForeL] = new(-50 + word * 12, 0, 0);
        pose.Squash = word * .012f;
    }

    /// <summary>
    /// One hop per loop. In the first half rise lifts and stretches him, to .20 high at phase .25;
    /// in the second sink presses him flat, with a squash of -.13 at .75. One of the two is 0 at
    /// any moment.
    /// </summary>
    private static void Flop(Pose pose, float phase)
    {
        var angle = phase * MathF.Tau;
        var rise = MathF.Max(0, MathF.Sin(angle));
        var sink = MathF.Max(0, -MathF.Sin(angle));
        // No gait fills the pose here, so old angles are cleared first; Hold must come after, or
        // its arm would be wiped out.
        pose.Clear();
        Hold(pose);
        pose.Pos = new(0, rise * .20f - sink * .02f, 0);
        pose.Squash = rise * .08f - sink * .13f;
        pose[J.Hips] = new(10 + MathF.Cos(angle) * 9, 0, 0);
        // The chest follows the hips by .8 radians and the head by 1.4, about .11 and .20 seconds,
        // so the movement travels up through the body as a wave. The head's swing is subtracted,
        // against the roll of the trunk.
        pose[J.Chest] = new(4 + MathF.Cos(angle - .8f) * 8, 0, 0);
        pose[J.Head] = new(-18 - MathF.Cos(angle - 1.4f) * 12, 0, -6);
        pose[J.ArmL] = new(-50 + MathF.Cos(angle) * 50, 0, 34);
        pose[J.LegR] = new(-20 * rise, 0, 0);
        pose[J.LegL] = new(-20 * rise, 0, 0);
    }

    /// <summary>Holds the receiver at his ear.</summary>
    private static void Hold(Pose pose)
    {
        // These four joints work as a set that brings the receiver to the ear. Ring, Bellow and
        // HangUp key the tool back to 0 when the arm leaves this pose; otherwise the receiver
        // would keep its turn of -118 in the hand.
        pose[J.ArmR] = new(0, 26, -84);
        pose[J.ForeR] = new(0, 0, -142);
        pose[J.HandR] = new(0, 0, 40);
        pose[J.Tool] = new(-118, 0, 0);
    }

    /// <summary>
    /// Does not call Hold, because here the right arm is flung out with the receiver.
    /// </summary>
    private static void Spin(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        pose.Clear();
        // A full turn per loop, 90 degrees at phase .25. Phase 1 gives 360, the same facing as 0,
        // so the loop has no visible seam.
        pose[J.Root] = new(0, phase * 360, 0);
        pose[J.Hips] = new(0, 0, 5);
        pose[J.Chest] = new(-6, 10, 0);
        pose[J.Head] = new(-12, 10, 0);
        pose[J.ArmR] = new(-140, -40, -50);
        pose[J.ForeR] = new(-4, 0, 0);
        pose[J.HandR] = new(20, 0, 0);
        pose[J.ArmL] = new(-20, 0, 96);
        // He floats between .40 and .50, and the stretch below runs a quarter turn out of step
        // with the height.
        pose.Pos = new(0, .45f + sine * .05f, 0);
        pose.Squash = .06f + cosine * .02f;
    }
}

/*
 * Holds the cutter's movements, in which the blade, the board and the sheet each have their own
 * part. Stand, March and Search compute the pose from a phase; Chop, Throw and Jam are timed keys
 * that start from Stand, and Hurt is derived from it too. Wait and Stalk share Shoulder for the
 * arm that carries the blade, while Pat moves both arms freely because the blade is gone. Chop and
 * Throw lead back to Stand, but Jam ends lying down.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Stiff as a board, because it is one. <see cref="J.Pack"/> moves the sheet in its mouth.</summary>
public static class CutterClips
{
    /// <summary>
    /// Three groups of keys share this time, so trunk, arms and legs strike together. Keep it
    /// between .26, where the blade is highest, and .56, where the sheet flicks.
    /// </summary>
    public const float ChopHits = .42f;
    /// <summary>
    /// The spin peaks here: Root goes from -80 at .50 to 350, which is 430 degrees in .28. It then
    /// overshoots to 372 and settles at 360, so this time must stay between .50 and .95.
    /// </summary>
    public const float ThrowLetsGo = .78f;
    /// <summary>
    /// Root reaches -90 here, flat on the ground, and the keys after it make one small bounce to
    /// -82 and back. It must lie between .80 and 1.24.
    /// </summary>
    public const float JamLands = 1.12f;

    /// <summary>
    /// Has to stay the first clip. Chop, Throw, Hurt and Jam read it in their own initialisers,
    /// which run from top to bottom, and would otherwise find it unset.
    /// </summary>
    public static readonly Clip Stand = new("Stand", 2.2f, Wait);
    public static readonly Clip March = new("March", .72f, Stalk);

    /// <summary>
    /// The wind-up to .26 turns hips and chest by -26 each, and the blow swings them to 22 and 24
    /// while the arm drops from -172 to -62. The head turns the other way each time, to keep its
    /// eyes on the target.
    /// </summary>
    public static readonly Clip Chop = Stance
        .From(Stand, "Chop", .9f)
        .K(.26f, E.Out, (J.Hips, -4, -26, 0), (J.Chest, -14, -26, 0), (J.Head, 6, 30, 0), (J.Pos, 0, .04f, -.08f))
        .K(.26f, E.Out, (J.ArmR, -172, 0, -30), (J.ForeR, -40, 0, 0), (J.HandR, 30, 0, 0), (J.ArmL, -76, 0, 12))
        .K(.26f, E.Out, (J.LegR, 16, 0, -8), (J.LegL, -26, 0, 8), (J.ShinL, 16, 0, 0), (J.Squash, .06f, 0, 0))
        .K(ChopHits, E.In, (J.Hips, 8, 22, 0), (J.Chest, 26, 24, 0), (J.Head, -18, -34, 0), (J.Pos, 0, -.10f, .22f))
        .K(ChopHits, E.In, (J.ArmR, -62, 0, 8), (J.ForeR, -4, 0, 0), (J.HandR, 14, 0, 0), (J.ArmL, 36, 0, 40))
        .K(ChopHits, E.In, (J.LegR, 34, 0, -8), (J.LegL, -48, 0, 8), (J.ShinL, 48, 0, 0), (J.Squash, -.07f, 0, 0))
        .K(.56f, E.Out, (J.Chest, 22, 24, 0), (J.Squash, 0, 0, 0), (J.Pack, -24, 0, 0))
        .BackTo(Stand);

    /// <summary>It turns once on its heel, and the blade is gone. Hide it when it lets go.</summary>
    public static readonly Clip Throw = Stance
        .From(Stand, "Throw", 1.35f)
        .K(.34f, E.Out, (J.Root, 0, -70, 0), (J.Hips, 0, -16, 0), (J.Chest, -6, -34, 0), (J.Head, 0, 60, 0))
        .K(.34f, E.Out, (J.ArmR, -86, -50, -10), (J.ForeR, -10, 0, 0), (J.HandR, 40, 0, 0), (J.ArmL, -80, 0, 0))
        .K(.34f, E.Out, (J.LegR, 4, 0, -14), (J.LegL, -10, 0, 14), (J.Squash, -.08f, 0, 0), (J.Pos, 0, -.03f, 0))
        .K(.50f, E.Lin, (J.Root, 0, -80, 0), (J.Squash, -.10f, 0, 0))
        .K(ThrowLetsGo, E.In, (J.Root, 0, 350, 0), (J.Hips, 6, 16, 0), (J.Chest, 16, 30, 0), (J.Head, -10, -40, 0))
        .K(ThrowLetsGo, E.In, (J.ArmR, -86, 10, 0), (J.ForeR, 0, 0, 0), (J.HandR, 60, 0, 0), (J.ArmL, 10, 0, 80))
        .K(ThrowLetsGo, E.In, (J.Squash, .08f, 0, 0), (J.Pos, 0, .05f, .10f), (J.LegR, 40, 0, -8), (J.LegL, -20, 0, 8))
        .K(.95f, E.Out, (J.Root, 0, 372, 0), (J.Chest, 22, 40, 0), (J.ArmR, -70, 40, 10), (J.Squash, -.04f, 0, 0))
        .K(.95f, E.Out, (J.Pos, 0, -.02f, .10f), (J.LegR, 10, 0, -8))
        .K(1.20f, E.IO, (J.Root, 0, 360, 0))
        // A full turn ends where it began: the fade into the next clip must not turn it back.
        .K(1.21f, E.Step, (J.Root, 0, 0, 0))
        .BackTo(Stand);

    /// <summary>Without the blade: it pats all its pockets. It has no pockets.</summary>
    public static readonly Clip Search = new("Search", 1.5f, Pat);
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>Paper jam. Coughs twice, runs out of patience and falls flat.</summary>
    public static readonly Clip Jam = Stance
        .From(Stand, "Jam", 1.9f)
        .K(.10f, E.Out, (J.Chest, -16, 10, 0), (J.Head, -16, 0, 0), (J.Pack, -40, 0, 0), (J.Pos, 0, .02f, -.08f))
        .K(.30f, E.In, (J.Chest, 20, 0, 0), (J.Head, 20, 0, 0), (J.Pack, 50, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(.30f, E.In, (J.ArmL, -60, -30, 0), (J.ForeL, -80, 0, 0), (J.Pos, 0, -.03f, 0))
        .K(.44f, E.Out, (J.Chest, -4, 0, 0), (J.Pack, -20, 0, 0), (J.Squash, .03f, 0, 0))
        .K(.58f, E.In, (J.Chest, 22, 0, 0), (J.Pack, 60, 0, 0), (J.Squash, -.10f, 0, 0))
        .K(.80f, E.Out, (J.Root, 8, 0, 0), (J.Chest, 0, 0, 0), (J.Head, -10, 0, 0), (J.Squash, .06f, 0, 0))
        .K(.80f, E.Out, (J.ArmR, 0, 0, -8), (J.ForeR, 0, 0, 0), (J.ArmL, 0, 0, 8), (J.ForeL, 0, 0, 0))
        .K(.80f, E.Out, (J.Pack, 20, 0, 0), (J.LegR, 0, 0, 0), (J.LegL, 0, 0, 0), (J.Pos, 0, 0, 0))
        .K(JamLands, E.In, (J.Root, -90, 0, 0), (J.Pos, 0, 0, .24f), (J.Squash, 0, 0, 0))
        .K(1.24f, E.Out, (J.Root, -82, 0, 0), (J.LegR, -24, 0, 0), (J.LegL, -30, 0, 0))
        .K(1.38f, E.In, (J.Root, -90, 0, 0), (J.LegR, 0, 0, -6), (J.LegL, 0, 0, 6), (J.Pack, -30, 0, 0))
        .K(1.60f, E.Out, (J.Pack, -70, 0, 0), (J.ArmR, 0, 0, -50), (J.ArmL, 0, 0, 50))
        .K(1.9f, E.IO, (J.Pack, -10, 0, 0));

    private static void Wait(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Comes after Gait.Stand so that the blade arm replaces whatever the common stance gave
        // it. The swing is 0 here because the arm rests.
        Shoulder(pose, 0);
        pose[J.Chest] = new(sine * 1.5f, 0, 0);
        pose[J.Head] = new(0, sine * 12, 0);
        // The sheet nods twice in a loop while the head looks to each side once, so the two do not
        // move in step.
        pose[J.Pack] = new(MathF.Sin(phase * MathF.Tau * 2) * 7, 0, cosine * 3);
    }

    private static void Stalk(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, .25f);
        var sine = MathF.Sin(phase * MathF.Tau);
        // Swings the upper arm between -38 and -22 degrees, once in a loop.
        Shoulder(pose, sine * 8);
        // A board does not twist: it turns from one side to the other.
        pose[J.Hips] = new(2, sine * 14, 0);
        // The tilt uses the cosine and so runs a quarter loop apart from the hips: it is greatest,
        // at 5 degrees, when they face forward, and 0 when they are turned furthest.
        pose[J.Chest] = new(4, 0, MathF.Cos(phase * MathF.Tau) * 5);
        // Takes back 12 of the 14 degrees that the hips turn, so that the eyes stay on the way
        // ahead.
        pose[J.Head] = new(-4, -sine * 12, 0);
        pose[J.Pack] = new(MathF.Cos(phase * MathF.Tau * 2) * 16, 0, 0);
    }

    /// <summary>The pose with the blade over the shoulder, edge up.</summary>
    private static void Shoulder(Pose pose, float swing)
    {
        // Only the upper arm takes the swing. Forearm and hand keep fixed angles, so the blade
        // stays at the same angle to the arm and moves with it as one piece.
        pose[J.ArmR] = new(-30 + swing, 0, -24);
        pose[J.ForeR] = new(-92, 0, 0);
        pose[J.HandR] = new(-6, 0, 0);
    }

    private static void Pat(Pose pose, float phase)
    {
        Gait.Stand(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Six whole beats in a loop, so three fall to each hand and the wave is back at 0 when the
        // loop starts again.
        var pat = MathF.Sin(phase * MathF.Tau * 6);
        // Right and left are the two halves of one sine, so at least one is 0 and the hands take
        // turns. At phase .25 right is 1 and left 0: the right arm is at (-46, 40, -10) with its
        // forearm at -96, while the left waits at (-34, -20, 10) and -66.
        var right = MathF.Max(0, sine);
        var left = MathF.Max(0, -sine);
        pose[J.Chest] = new(6, sine * 18, 0);
        pose[J.Head] = new(16, -sine * 34, 0);
        // The beat is multiplied by right, so the patting fades in and out with the reach and does
        // not jump when the hands change over.
        pose[J.ArmR] = new(-34 - right * 12, 20 + right * 20, -10 + pat * 8 * right);
        pose[J.ForeR] = new(-66 - right * 30, 0, 0);
        // The mirror of the right arm: the second and third angles change sign, the first does
        // not.
        pose[J.ArmL] = new(-34 - left * 12, -20 - left * 20, 10 + pat * 8 * left);
        pose[J.ForeL] = new(-66 - left * 30, 0, 0);
        pose[J.Pack] = new(-10 + cosine * 10, 0, 0);
        // Set outright and not added, so it replaces any squash from Gait.Stand. The whole body
        // trembles with the pats, by .012 at most.
        pose.Squash = pat * .012f;
    }
}

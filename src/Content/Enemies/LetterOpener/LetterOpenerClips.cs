/*
 * Holds the clips of a fencer. `Guard` and `Shuffle` work out the two looping ones from a phase,
 * and the second builds on the first, so a change to the guard shows in the advance too. The other
 * clips are keyed poses that start from `EnGarde`; the lunge and the cut go back to it, but the
 * exit stays down. Keys that share a time form one pose together, and the public constants are the
 * times of the decisive ones.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>One shoulder ahead, on the balls of the feet. The cape hangs on <see cref="J.Pack"/>.</summary>
public static class LetterOpenerClips
{
    /// <summary>
    /// The time at which the arm is straight and the body farthest into its rush: from -.16 at .18
    /// it has gone to .40. It must stay between the keys at .18 and .46.
    /// </summary>
    public const float LungeHits = .32f;
    /// <summary>
    /// Falls in the middle of the sweep: the chest has come from 50 to -16 and still goes on to -24
    /// at .84.
    /// </summary>
    public const float CutFlies = .70f;
    /// <summary>
    /// By now the root has tipped to -86 and is not keyed again. What follows moves only the left
    /// arm, the head and the left leg, up to the clip's end at 2.9.
    /// </summary>
    public const float ExitLands = 1.78f;

    /// <summary>
    /// Has to stay above `Lunge`, `Cut`, `Hurt` and `Exit`: static fields are set from top to
    /// bottom, and these read it while they are being made.
    /// </summary>
    public static readonly Clip EnGarde = new("EnGarde", 1.2f, Guard);

    /// <summary>The front foot steps, the other one follows; never the other way round.</summary>
    public static readonly Clip Advance = new("Advance", .56f, Shuffle);

    /// <summary>
    /// Draws back, shoots forwards, holds to .46 and returns. The cape is thrown up to 46 at the
    /// hit and drops to 20 during the hold, so it seems to arrive after him.
    /// </summary>
    public static readonly Clip Lunge = Stance
        .From(EnGarde, "Lunge", .85f)
        .K(.18f, E.Out, (J.Chest, -10, 44, 0), (J.Pos, 0, -.02f, -.16f), (J.ArmR, -40, -30, 0), (J.ForeR, -100, 0, 0))
        .K(.18f, E.Out, (J.HandR, 84, 0, 0), (J.LegR, -6, 0, -6), (J.LegL, 6, 0, 10), (J.ShinL, 30, 0, 0))
        .K(LungeHits, E.In, (J.Hips, 10, 30, 0), (J.Chest, 10, 34, 0), (J.Head, -12, -60, 0), (J.Pos, 0, -.22f, .40f))
        .K(LungeHits, E.In, (J.ArmR, -94, -62, 0), (J.ForeR, 0, 0, 0), (J.HandR, 46, 0, 0), (J.ArmL, 30, 0, 96))
        .K(LungeHits, E.In, (J.ForeL, 0, 0, 0), (J.LegR, -78, 0, -6), (J.ShinR, 62, 0, 0), (J.LegL, 46, 0, 8))
        .K(LungeHits, E.In, (J.ShinL, 4, 0, 0), (J.FootL, -30, 0, 0), (J.Pack, 46, 0, 0), (J.Squash, .04f, 0, 0))
        .K(.46f, E.Lin, (J.Pos, 0, -.22f, .41f), (J.Pack, 20, 0, 0), (J.Squash, 0, 0, 0))
        .BackTo(EnGarde);

    /// <summary>Draws from the hip, across everything. The crescent leaves the blade halfway.</summary>
    public static readonly Clip Cut = Stance
        .From(EnGarde, "Cut", 1.35f)
        .K(.38f, E.Out, (J.Hips, 4, 34, 0), (J.Chest, 14, 46, 0), (J.Head, -10, -70, 0), (J.Pos, 0, -.14f, -.12f))
        .K(.38f, E.Out, (J.ArmR, -48, 44, 0), (J.ForeR, -60, 30, 0), (J.HandR, 70, 30, 0), (J.ArmL, -40, -30, 10))
        .K(.38f, E.Out, (J.ForeL, -50, 0, 0), (J.LegR, -60, 0, -10), (J.ShinR, 70, 0, 0), (J.LegL, 10, 0, 14))
        .K(.38f, E.Out, (J.ShinL, 60, 0, 0), (J.Squash, -.06f, 0, 0), (J.Pack, 0, 0, 0))
        .K(.56f, E.Lin, (J.Pos, 0, -.16f, -.13f), (J.Chest, 16, 50, 0))
        .K(CutFlies, E.In, (J.Hips, 0, -20, 0), (J.Chest, -4, -16, 0), (J.Head, -2, 30, 0), (J.Pos, 0, .02f, .18f))
        .K(CutFlies, E.In, (J.ArmR, -92, -30, 0), (J.ForeR, 0, 0, 0), (J.HandR, 60, 0, 0), (J.ArmL, 10, 0, 90))
        .K(CutFlies, E.In, (J.ForeL, 0, 0, 0), (J.LegR, -40, 0, -10), (J.ShinR, 36, 0, 0), (J.LegL, 34, 0, 14))
        .K(CutFlies, E.In, (J.ShinL, 10, 0, 0), (J.Squash, .08f, 0, 0), (J.Pack, 60, 20, 0))
        .K(.84f, E.Out, (J.Hips, 0, -26, 0), (J.Chest, -8, -24, 0), (J.Head, 0, 44, 0), (J.ArmR, -94, -46, 0))
        .K(.84f, E.Out, (J.Squash, 0, 0, 0), (J.Pack, 30, 10, 0))
        .K(1.02f, E.Lin, (J.Chest, -8, -26, 0), (J.Head, 0, 46, 0))
        .BackTo(EnGarde);
    public static readonly Clip Hurt = Stance.Jolt(EnGarde);

    /// <summary>
    /// Salutes, takes his heart in his hand, and faints of nothing at great length. One arm goes up again.
    /// </summary>
    public static readonly Clip Exit = Stance
        .From(EnGarde, "Exit", 2.9f)
        .K(.12f, E.Out, (J.Hips, 0, 0, 0), (J.Chest, -20, 10, 0), (J.Head, -18, -10, 0), (J.Pos, 0, .02f, -.14f))
        .K(.46f, E.IO, (J.Chest, 0, 0, 0), (J.Head, 0, 0, 0), (J.ArmR, -50, 20, 0), (J.ForeR, -96, 0, 0))
        .K(.46f, E.IO, (J.HandR, 30, 0, 0), (J.ArmL, -6, 0, 10), (J.ForeL, -10, 0, 0), (J.Pos, 0, .03f, -.10f))
        .K(.46f, E.IO, (J.LegR, 0, 0, -3), (J.LegL, 0, 0, 3), (J.ShinR, 0, 0, 0), (J.ShinL, 0, 0, 0))
        .K(.70f, E.Lin, (J.ArmR, -50, 20, 0), (J.Chest, 0, 0, 0))
        .K(.96f, E.Out, (J.ArmR, -20, 0, -100), (J.ForeR, 0, 0, 0), (J.HandR, 0, 0, 0), (J.Chest, -18, 0, 0))
        .K(.96f, E.Out, (J.ArmL, -58, -50, 0), (J.ForeL, -92, 0, 0), (J.Head, -26, 0, 14), (J.Pos, 0, 0, -.08f))
        .K(1.24f, E.IO, (J.Root, 0, 60, 0), (J.Chest, -12, 0, 10), (J.Head, -20, 0, -16), (J.Pos, .04f, 0, 0))
        .K(1.50f, E.In, (J.Root, 0, 90, 0), (J.Pos, 0, -.30f, 0), (J.LegR, -24, 0, -6), (J.LegL, -24, 0, 6))
        .K(1.50f, E.In, (J.ShinR, 112, 0, 0), (J.ShinL, 112, 0, 0), (J.Chest, 6, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(1.50f, E.In, (J.ArmR, 0, 0, -60))
        .K(ExitLands, E.In, (J.Root, -86, 90, 0), (J.Pos, 0, -.10f, .10f), (J.Chest, -4, 0, 0), (J.Head, 0, 0, 0))
        .K(ExitLands, E.In, (J.LegR, -10, 0, -10), (J.LegL, -40, 0, 8), (J.ShinR, 20, 0, 0), (J.ShinL, 70, 0, 0))
        .K(ExitLands, E.In, (J.ArmR, 0, 0, -84), (J.Squash, 0, 0, 0), (J.Pack, 0, 0, 0))
        .K(2.10f, E.Out, (J.ArmL, -84, 0, 0), (J.ForeL, 0, 0, 0), (J.HandL, -40, 0, 0), (J.Head, 24, 0, 0))
        .K(2.44f, E.IO, (J.ArmL, -92, 0, 6), (J.HandL, 30, 0, 0))
        .K(2.62f, E.In, (J.ArmL, -6, 0, 80), (J.HandL, 0, 0, 0), (J.Head, 0, 20, 0))
        .K(2.9f, E.Out, (J.LegL, -8, 0, 12), (J.ShinL, 10, 0, 0));

    /// <summary>
    /// One loop is a phase from 0 to 1. Sine and cosine have the same value at both ends, so the
    /// loop closes without a jerk.
    /// </summary>
    private static void Guard(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Clears first, so that joints not named below, such as the feet, keep nothing from an
        // earlier pose.
        pose.Clear();
        pose.Pos = new(0, -.07f + sine * .022f, 0);
        // Hips and chest turn the body by 24 and 30, and the head turns back by 50. That leaves 4,
        // so he stands side-on but looks almost straight ahead.
        pose[J.Hips] = new(0, 24, 0);
        pose[J.Chest] = new(-2, 30, 0);
        pose[J.Head] = new(-2, -50, cosine * 2);
        pose[J.ArmR] = new(-62 + sine * 4, -50, 0);
        pose[J.ForeR] = new(-34, 0, 0);
        // The hand follows the cosine and the upper arm the sine, so the blade's tip circles a
        // quarter of a loop apart from the arm.
        pose[J.HandR] = new(54 - cosine * 6, 0, 0);
        pose[J.ArmL] = new(10, 0, 92);
        pose[J.ForeL] = new(0, 0, 76 + cosine * 5);
        pose[J.LegR] = new(-40, 0, -10);
        // Both shins open as the body rises and fold as it sinks: at the top, height -.048, this
        // one is at 39; at the bottom, -.092, it is at 49.
        pose[J.ShinR] = new(44 - sine * 5, 0, 0);
        pose[J.LegL] = new(10, 0, 18);
        pose[J.ShinL] = new(34 - sine * 5, 0, 0);
        pose[J.Pack] = new(4 + cosine * 3, 0, 0);
    }

    private static void Shuffle(Pose pose, float phase)
    {
        // Takes the whole guard first and then replaces only position, legs and cape. Hips, chest,
        // head and arms go on moving as they do in `Guard`.
        Guard(pose, phase);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Two hops in a loop, with the height at -.01 at phases 0 and .5 and at -.08 between them,
        // while he sways .05 forwards and back once.
        pose.Pos = new(0, -.08f + MathF.Abs(cosine) * .07f, sine * .05f);
        // `Max` lets the thighs take turns: the right one reaches -68 at phase 0, the left one -10
        // at phase .5, and while one swings the other waits at its rest angle.
        pose[J.LegR] = new(-42 - MathF.Max(0, cosine) * 26, 0, -10);
        pose[J.ShinR] = new(40 + MathF.Max(0, sine) * 16, 0, 0);
        pose[J.LegL] = new(16 - MathF.Max(0, -cosine) * 26, 0, 18);
        // Folds together with its own thigh, up to 66 at phase .5, so the rear foot comes off the
        // floor as it is drawn up.
        pose[J.ShinL] = new(26 + MathF.Max(0, -cosine) * 40, 0, 0);
        // The cape swings between 4 and 28, against 1 to 7 in the guard.
        pose[J.Pack] = new(16 + cosine * 12, 0, 0);
    }
}

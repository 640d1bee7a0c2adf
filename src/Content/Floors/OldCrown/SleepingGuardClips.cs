/*
 * Holds the two clips between which the sleeping guard's animator blends: Doze is computed from a
 * phase by Breathe, and Mumble is built from keys that start and end in Asleep. Breathe and Asleep
 * share their resting angles, which lets one clip pass into the other without a jump.
 */
namespace Torvik.Content.Floors;

/// <summary>The movements of a guard on duty in the Old Crown.</summary>
public static class SleepingGuardClips
{
    public static readonly Clip Doze = new("Doze", 3.6f, Breathe);

    /// <summary>He says something in his sleep, with one finger raised.</summary>
    public static readonly Clip Mumble = Asleep(new("Mumble", 2.8f), 0)
        .K(.5f, E.Out, (J.Head, -13, -14, 8), (J.ArmL, -58, 0, 18), (J.ForeL, -72, 0, 0), (J.Chest, 2, -6, 0))
        .K(.8f, E.IO, (J.Head, -22, -8, 10))
        .K(1.1f, E.IO, (J.Head, -12, -16, 6), (J.ForeL, -88, 0, 0))
        .K(1.4f, E.IO, (J.Head, -21, -10, 10), (J.ForeL, -66, 0, 0))
        .K(1.7f, E.IO, (J.Head, -13, -15, 7), (J.ForeL, -86, 0, 0), (J.ArmL, -56, 0, 18), (J.Chest, 3, -5, 0))
        .Then(2.8f);

    private static void Breathe(Pose pose, float phase)
    {
        // The sine is 0 at phase 0 and again at 1, so a breath ends where it began. At .25 the
        // chest is at -8 and the head at -32.
        var breath = MathF.Sin(phase * MathF.Tau);
        pose.Clear();
        pose[J.Hips] = new(0, 0, breath * 1.2f);
        pose[J.Chest] = new(-5 - breath * 3, 0, 3);
        pose[J.Head] = new(-26 - breath * 6, 0, 9);
        pose[J.ArmR] = new(-62 + breath * 3, 0, -12);
        pose[J.ForeR] = new(-22, 0, 0);
        pose[J.HandR] = new(-14, 0, 0);
        pose[J.ArmL] = new(-14, 0, 12);
        pose[J.ForeL] = new(-16, 0, 0);
        pose[J.LegR] = new(0, 0, -8);
        pose[J.LegL] = new(0, 0, 8);
        pose.Squash = breath * .014f;
    }

    private static Clip Then(this Clip clip, float at) => Asleep(clip, at);

    /// <summary>
    /// These are the angles of Breathe with breath at 0; change both or neither.
    /// </summary>
    private static Clip Asleep(Clip clip, float at) =>
        clip.K(
            at,
            E.IO,
            (J.Chest, -5, 0, 3),
            (J.Head, -26, 0, 9),
            (J.ArmR, -62, 0, -12),
            (J.ForeR, -22, 0, 0),
            (J.HandR, -14, 0, 0),
            (J.ArmL, -14, 0, 12),
            (J.ForeL, -16, 0, 0),
            (J.LegR, 0, 0, -8),
            (J.LegL, 0, 0, 8),
            (J.Pos, 0, 0, 0)
        );
}

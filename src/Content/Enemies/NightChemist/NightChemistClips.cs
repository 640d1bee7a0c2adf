/*
 * Holds the chemist's movements, in two kinds. Stand, Shuffle and Chant are computed: a method
 * fills the pose from a phase, using whole turns of sine and cosine so that the end of the loop
 * meets its start. Throw and Dose are keyed from Stand at rising times, with several K calls at
 * one time where many joints move together. Stand has to be initialised before the clips that
 * start from it, so it stays above them.
 */
using Torvik.Content.Clips;

namespace Torvik.Content.Enemies;

/// <summary>Stooped, soft-footed, and wide awake.</summary>
public static class NightChemistClips
{
    /// <summary>
    /// The keys of the release and the controller in NightChemists both read this, so the arm and
    /// the shot move together. It has to stay between the neighbouring keys at .46 and .78.
    /// </summary>
    public const float ThrowLetsGo = .62f;
    /// <summary>
    /// The moment his back meets the floor, with the root at -86. It belongs between the keys at
    /// 1.70 and 2.16. Dose has no BackTo(Stand), so he ends lying down.
    /// </summary>
    public const float DoseLands = 2.02f;

    public static readonly Clip Stand = new("Stand", 3, Mix);
    public static readonly Clip Shuffle = new("Shuffle", .78f, Creep);

    /// <summary>Shakes the flask first, as it says on the label. Hide it when it flies.</summary>
    public static readonly Clip Throw = Stance
        .From(Stand, "Throw", 1.15f)
        .K(.14f, E.IO, (J.ArmL, -70, -10, 0), (J.ForeL, -70, 0, 0), (J.Head, 0, -14, 0))
        .K(.22f, E.IO, (J.ArmL, -90, -10, 0))
        .K(.30f, E.IO, (J.ArmL, -70, -10, 0))
        .K(.46f, E.Out, (J.Hips, -4, 22, 0), (J.Chest, -18, 34, 0), (J.Head, 4, -50, 0), (J.Pos, 0, .03f, -.10f))
        .K(.46f, E.Out, (J.ArmL, -164, 0, 36), (J.ForeL, -60, 0, 0), (J.ArmR, -70, 0, -10), (J.LegR, -26, 0, -8))
        .K(ThrowLetsGo, E.In, (J.Hips, 6, -20, 0), (J.Chest, 26, -32, 0), (J.Head, -18, 40, 0), (J.Pos, 0, -.05f, .14f))
        .K(ThrowLetsGo, E.In, (J.ArmL, -70, 0, -10), (J.ForeL, 0, 0, 0), (J.ArmR, 10, 0, -30), (J.LegL, 26, 0, 8))
        .K(ThrowLetsGo, E.In, (J.LegR, -34, 0, -8), (J.ShinR, 30, 0, 0), (J.Squash, -.05f, 0, 0))
        .K(.78f, E.Out, (J.Chest, 22, -38, 0), (J.ArmL, -50, 0, -20), (J.Squash, 0, 0, 0))
        .BackTo(Stand);

    /// <summary>While the cloud is brewed and stands, he stirs the air over his head with the pestle.</summary>
    public static readonly Clip Chant = new("Chant", 1.5f, Stir);
    public static readonly Clip Hurt = Stance.Jolt(Stand);

    /// <summary>He takes some himself. Two hiccups, one thumb up.</summary>
    public static readonly Clip Dose = Stance
        .From(Stand, "Dose", 2.7f)
        .K(.12f, E.Out, (J.Chest, -16, 12, 0), (J.Head, -14, 0, 10), (J.Pos, 0, .02f, -.12f))
        .K(.40f, E.IO, (J.Chest, -4, 0, 0), (J.Head, -30, 0, 0), (J.ArmL, -104, -30, 0), (J.ForeL, -90, 0, 0))
        .K(.40f, E.IO, (J.HandL, -40, 0, 0), (J.Pos, 0, 0, 0))
        .K(.84f, E.Lin, (J.Head, -34, 0, 0), (J.ArmL, -112, -30, 0), (J.Chest, -10, 0, 0))
        .K(.98f, E.IO, (J.Head, -4, 0, 0), (J.ArmL, -40, 0, 20), (J.ForeL, -60, 0, 0), (J.HandL, 0, 0, 0))
        .K(1.06f, E.Out, (J.Squash, .14f, 0, 0), (J.Pos, 0, .08f, 0), (J.Head, -14, 0, 0))
        .K(1.18f, E.In, (J.Squash, -.04f, 0, 0), (J.Pos, 0, 0, 0), (J.Head, 0, 0, 0))
        .K(1.34f, E.Lin, (J.Squash, 0, 0, 0))
        .K(1.42f, E.Out, (J.Squash, .18f, 0, 0), (J.Pos, 0, .12f, 0), (J.Head, -18, 0, 8))
        .K(1.54f, E.In, (J.Squash, -.05f, 0, 0), (J.Pos, 0, 0, 0), (J.Head, 0, 0, 0), (J.Chest, -4, 0, 0))
        .K(1.70f, E.Out, (J.ArmR, -90, 0, -10), (J.ForeR, -30, 0, 0), (J.Squash, 0, 0, 0), (J.Root, 0, 0, 0))
        .K(DoseLands, E.In, (J.Root, -86, 0, 0), (J.Pos, 0, .06f, .48f), (J.LegR, -30, 0, -10), (J.LegL, -40, 0, 10))
        .K(DoseLands, E.In, (J.Squash, -.06f, 0, 0), (J.ArmL, -20, 0, 84))
        .K(2.16f, E.Out, (J.Root, -80, 0, 0), (J.Squash, .02f, 0, 0))
        .K(2.30f, E.In, (J.Root, -86, 0, 0), (J.Squash, 0, 0, 0), (J.ArmR, -90, 0, -10))
        .K(2.7f, E.In, (J.ArmR, -20, 0, -90), (J.ForeR, 0, 0, 0), (J.LegR, -4, 0, -12), (J.LegL, -8, 0, 14));

    private static void Mix(Pose pose, float phase)
    {
        // The gait lays the ground pose first; the lines below then replace single joints. Called
        // last, it could overwrite them.
        Gait.Stand(pose, phase);
        // Doubled, so the flask goes round twice in a loop while the head looks left and right
        // once.
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau * 2);
        Staff(pose, 0);
        pose[J.Hips] = new(6, 0, 0);
        pose[J.Chest] = new(8, 0, 0);
        // The -20 lifts the face again after hips and chest have bent it 14 degrees forward. The
        // look to the side peaks at 16 degrees at phase .25 and .75.
        pose[J.Head] = new(-20, MathF.Sin(phase * MathF.Tau) * 16, 0);
        // He never stops swirling it.
        pose[J.ArmL] = new(-52 + sine * 5, -10, 10 + cosine * 5);
        pose[J.ForeL] = new(-56, 0, 0);
        // Cosine on one axis and sine on the other make a circle; the same wave on both would only
        // rock the flask along a line. Phase 0 gives (12, 0, 0), phase .125 gives (0, 0, 12).
        pose[J.HandL] = new(cosine * 12, 0, sine * 12);
    }

    private static void Creep(Pose pose, float phase)
    {
        Gait.Stride(pose, phase, 0);
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        Staff(pose, sine * 14);
        pose[J.Hips] = new(8, sine * 8, cosine * 4);
        // The chest takes back just what the hips turn and tilt, so the shoulders stay level over
        // the swaying hips.
        pose[J.Chest] = new(14, -sine * 8, -cosine * 4);
        pose[J.Head] = new(-24, sine * 6, cosine * 5);
        pose[J.ArmL] = new(-60, -10, 12);
        pose[J.ForeL] = new(-50, 0, 0);
        pose[J.HandL] = new(cosine * 10, 0, sine * 10);
        // The absolute value rises twice in a stride, once for each step: -.02 at phase 0, -.05 at
        // phase .25. He stays below standing height throughout.
        pose.Pos = new(0, MathF.Abs(cosine) * .03f - .05f, 0);
    }

    /// <summary>The pose with the pestle upright, as a staff.</summary>
    private static void Staff(Pose pose, float swing)
    {
        pose[J.ArmR] = new(-36 + swing, 0, -24);
        pose[J.ForeR] = new(-50, 0, 0);
        // The hand gives back what the upper arm swings, to keep the pestle upright. With a swing
        // of 14 the three bends are -22, -50 and -60, together -132, the same as with 0.
        pose[J.HandR] = new(-46 - swing, 0, -62);
    }

    private static void Stir(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // No gait lays a ground pose here, so whatever the pose still held has to go first.
        pose.Clear();
        pose[J.Hips] = new(-4 + cosine * 3, 0, sine * 3);
        pose[J.Chest] = new(-10 + cosine * 5, sine * 10, sine * 5);
        // The sideways tilt of -8 cancels the 3 of the hips and the 5 of the chest, so the head
        // stays level while the body circles under it.
        pose[J.Head] = new(-24 + cosine * 4, 0, -sine * 8);
        // A quarter turn lies between the two waves, so the arm draws a ring overhead: -166 to
        // -134 forward, -34 to 6 sideways.
        pose[J.ArmR] = new(-150 + cosine * 16, 0, -14 + sine * 20);
        pose[J.ForeR] = new(-16, 0, 0);
        pose[J.HandR] = new(50 + cosine * 16, 0, sine * 24);
        pose[J.ArmL] = new(-130, 0, 46 + sine * 6);
        pose[J.ForeL] = new(-30, 0, 0);
        pose[J.LegR] = new(-8, 0, -14);
        pose[J.LegL] = new(-8, 0, 14);
        pose[J.ShinR] = new(16, 0, 0);
        pose[J.ShinL] = new(16, 0, 0);
        // He bobs twice in each stir, between -.04 and 0. Squash follows the same wave, so he
        // stretches as he rises.
        pose.Pos = new(0, -.02f + MathF.Sin(phase * MathF.Tau * 2) * .02f, 0);
        pose.Squash = MathF.Sin(phase * MathF.Tau * 2) * .02f;
    }
}

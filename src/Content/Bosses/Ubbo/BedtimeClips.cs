/*
 * Computes two looping poses from a phase that runs from 0 to 1. Each clip holds a method that
 * clears the pose and writes it afresh, so a frame depends on the phase alone. NapAttack lays
 * Tiptoe over the player during a nap, and TuckAttack plays Tucked on the quilt.
 */
namespace Torvik.Content.Bosses;

/// <summary>What the digger does in a king's bedroom.</summary>
public static class BedtimeClips
{
    /// <summary>He walks on his toes, arms spread, without a sound.</summary>
    public static readonly Clip Tiptoe = new("Tiptoe", 1.3f, Creep);

    /// <summary>The digger in <c>UbboThings.Tucked</c>: so warm. So comfortable. No.</summary>
    public static readonly Clip Tucked = new("Tucked", 2.4f, Nod);

    private static void Creep(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // One knee lifts at a time: at phase 0 right is 1 and left is 0, at .5 the reverse. At .25
        // both are 0, the body is at its lowest, and the thighs are turned 26 degrees to either
        // side.
        var (right, left) = (MathF.Max(0, cosine), MathF.Max(0, -cosine));
        pose.Clear();
        pose.Pos = new(sine * .04f, .03f + MathF.Abs(cosine) * .05f, 0);
        pose.Squash = .02f + MathF.Abs(cosine) * .03f;
        pose[J.Chest] = new(16, -sine * 8, 0);
        pose[J.Head] = new(-14, sine * 16, 0);
        pose[J.ArmR] = new(-30 + sine * 8, 0, -64);
        pose[J.ArmL] = new(-30 - sine * 8, 0, 64);
        pose[J.ForeR] = new(-70, 0, 0);
        pose[J.ForeL] = new(-70, 0, 0);
        pose[J.HandR] = new(30, 0, 0);
        pose[J.HandL] = new(30, 0, 0);
        pose[J.LegR] = new(-sine * 26 - right * 44, 0, -5);
        pose[J.LegL] = new(sine * 26 - left * 44, 0, 5);
        pose[J.ShinR] = new(12 + right * 70, 0, 0);
        pose[J.ShinL] = new(12 + left * 70, 0, 0);
        pose[J.FootR] = new(34, 0, 0);
        pose[J.FootL] = new(34, 0, 0);
    }

    private static void Nod(Pose pose, float phase)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Sinks, and starts up again with a hop.
        var sunk = phase < .75f ? phase / .75f : 0;
        // Half a sine wave in the last quarter: 0 at .75, 1 at .875, 0 again at 1. As sunk is 0
        // there too, the end meets phase 0 without a jump.
        var hop = phase < .75f ? 0 : MathF.Sin((phase - .75f) * 4 * MathF.PI);
        pose.Clear();
        pose.Pos = new(0, hop * .16f - .01f, 0);
        pose.Squash = hop * .05f - sunk * .03f;
        pose[J.Hips] = new(0, sine * 6, sine * 4);
        pose[J.Chest] = new(4 + sunk * 6, 0, cosine * 5);
        pose[J.Head] = new(sunk * 26 - hop * 20, 0, sunk * 12);
        pose[J.ArmR] = new(6, 0, 9);
        pose[J.ArmL] = new(6, 0, -9);
        pose[J.ForeR] = pose[J.ForeL] = new(-8, 0, 0);
    }
}

/*
 * Computes whole poses for standing, striding and stepping aside from a phase that runs from 0 to
 * 1 in one loop. The sines and cosines take whole multiples of the phase, so phase 1 gives the
 * pose of phase 0 and a loop closes without a jump. Stand and Stride clear the pose and fill it,
 * while Sidestep lets Stand fill it and then replaces the legs and the height. Nothing is kept
 * between calls, so phases may be sampled in any order.
 */
namespace Torvik.Content.Clips;

/// <summary>Movement that repeats, as formulas of the phase: the same for everybody on two legs.</summary>
internal static class Gait
{
    public static void Stand(Pose pose, float phase)
    {
        var breath = MathF.Sin(phase * MathF.Tau);
        // Runs .7 radians behind the breath, about a ninth of the loop, so that the nod and the
        // swing of the arms trail the chest.
        var late = MathF.Sin(phase * MathF.Tau - .7f);
        pose.Clear();
        pose[J.Chest] = new(3 + breath * 1.6f, 0, 0);
        pose[J.Head] = new(-late * 2, breath * 5, 0);
        pose[J.ArmR] = new(-6 + late * 2, 0, -13 - breath * 2);
        pose[J.ArmL] = new(-4 + late * 2, 0, 13 + breath * 2);
        pose[J.ForeR] = new(-34, 0, 0);
        pose[J.ForeL] = new(-24, 0, 0);
        pose[J.LegR] = new(-2, 0, -6);
        pose[J.LegL] = new(-2, 0, 6);
        pose[J.ShinR] = new(4, 0, 0);
        pose[J.ShinL] = new(4, 0, 0);
        pose.Pos = new(0, -.008f + breath * .006f, 0);
        pose.Squash = breath * .010f;
    }

    /// <param name="haste">0 walks, 1 runs.</param>
    public static void Stride(Pose pose, float phase, float haste)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        var twice = MathF.Cos(phase * MathF.Tau * 2);
        // A knee bends while its own leg swings forwards, towards negative X; for the other half
        // of the loop the shin rests at 6. Walking bends it to 46 + 6 = 52 at most, running to 94.
        var liftRight = MathF.Max(0, cosine);
        var liftLeft = MathF.Max(0, -cosine);
        var length = 34 + 22 * haste;
        var knee = 46 + 42 * haste;
        pose.Clear();
        pose[J.LegR] = new(-sine * length - 4 * haste, 0, -4);
        pose[J.LegL] = new(sine * length - 4 * haste, 0, 4);
        pose[J.ShinR] = new(liftRight * knee + 6, 0, 0);
        pose[J.ShinL] = new(liftLeft * knee + 6, 0, 0);
        pose[J.FootR] = new(-sine * 8 + liftRight * 14, 0, 0);
        pose[J.FootL] = new(sine * 8 + liftLeft * 14, 0, 0);

        pose[J.Hips] = new(2 + 4 * haste, sine * 8, cosine * 4);
        pose[J.Chest] = new(5 + 13 * haste, -sine * (14 + 4 * haste), -cosine * 5);
        pose[J.Head] = new(-3 - 10 * haste + twice * 3, sine * 7, cosine * 3);
        pose[J.ArmR] = new(sine * (30 + 22 * haste) - 8, 0, -12 - 6 * haste);
        pose[J.ArmL] = new(-sine * (30 + 22 * haste) - 8, 0, 12 + 6 * haste);
        pose[J.ForeR] = new(-28 - 46 * haste - sine * 10, 0, 0);
        pose[J.ForeL] = new(-28 - 46 * haste + sine * 10, 0, 0);
        pose[J.Pack] = new(MathF.Cos(phase * MathF.Tau * 2 + .8f) * 4, 0, cosine * 3);

        // Highest at phase 0 and .5, where the legs pass each other, and lowest where they are
        // furthest apart: walking moves between -.035 and .015, running up to .075.
        pose.Pos = new(sine * .012f, MathF.Abs(cosine) * (.05f + .06f * haste) - .035f, 0);
        pose.Squash = (MathF.Abs(cosine) - .5f) * (.03f + .03f * haste);
    }

    /// <param name="side">-1 to the left, 1 to the right.</param>
    public static void Sidestep(Pose pose, float phase, float side)
    {
        var (sine, cosine) = MathF.SinCos(phase * MathF.Tau);
        // Has to come first, because it clears the pose and would wipe out the legs set below.
        Stand(pose, phase);
        pose[J.LegR] = new(-6, 0, -8 + sine * side * 16);
        pose[J.LegL] = new(-6, 0, 8 + sine * side * 16);
        pose[J.ShinR] = new(8 + MathF.Max(0, cosine) * 40, 0, 0);
        pose[J.ShinL] = new(8 + MathF.Max(0, -cosine) * 40, 0, 0);
        pose.Pos = new(0, MathF.Abs(cosine) * .04f - .03f, 0);
    }
}

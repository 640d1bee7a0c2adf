/*
 * Corrects a finished pose in place: it limits how far the gown leans, then lifts the whole body
 * if the hem would sink into the ice. RimeClips applies it to its clips. The lean must be settled
 * first, because the hem is measured with it.
 */
namespace Torvik.Content.Bosses;

/// <summary>Cast iron does not swing far: her gown stays nearly upright, and its hem above the ice.</summary>
internal static class RimeBalance
{
    /// <summary>Degrees to any side.</summary>
    private const float MostLean = 5;
    /// <summary>
    /// Hem radius and height are in metres, and have to follow the gown if its shape changes.
    /// </summary>
    private const float HemRadius = 1.2f;
    private const float HemHeight = .05f;

    public static void Balance(Pose pose)
    {
        // The gown inherits the lean of root and hips, so the limit holds for the sum. Hips at 10
        // and gown at 8 make 18, which is cut to 5; the gown is then written as 5 - 10 = -5.
        ref var gown = ref pose[J.LegR];
        var hips = pose[J.Root] + pose[J.Hips];
        gown.X = Math.Clamp(hips.X + gown.X, -MostLean, MostLean) - hips.X;
        gown.Z = Math.Clamp(hips.Z + gown.Z, -MostLean, MostLean) - hips.Z;
        // Only a hem below zero has an effect, and it raises her; a hem above the ice never pulls
        // her down.
        pose.Pos.Y -= MathF.Min(0, LowestHem(pose));
    }

    /// <summary>
    /// Poses the rig and takes the lowest of eight points round the hem, 45 degrees apart. With
    /// hips still, a lean of 5 degrees about the waist takes the edge from .05 to about -.05.
    /// </summary>
    private static float LowestHem(Pose pose)
    {
        const int Points = 8;

        Span<Matrix4x4> joints = stackalloc Matrix4x4[(int)J.Count];
        var rig = Rime.Body.Rig;
        rig.Eval(pose, joints);
        var lowest = float.MaxValue;
        for (var i = 0; i < Points; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / Points);
            // The rig works in scaled units; the result is divided by the same scale, to suit the
            // pose's own position.
            var hem = new Vector3(sine * HemRadius, HemHeight, cosine * HemRadius) * rig.Scale;
            lowest = MathF.Min(lowest, Vector3.Transform(hem, joints[(int)J.LegR]).Y / rig.Scale);
        }
        return lowest;
    }
}

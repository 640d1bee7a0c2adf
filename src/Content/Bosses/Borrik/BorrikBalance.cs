using Torvik.Content.Models;

namespace Torvik.Content.Bosses;

/// <summary>Keeps three hundredweight upright: hooves flat on the floor, and the feet of the posts above it.</summary>
internal static class BorrikBalance
{
    /// <summary>The least distance between post and floor, in metres: a post scrapes and does not dig.</summary>
    private const float Clearance = .03f;
    private const float MostTurn = 120;

    /// <summary>His balance while he holds both posts.</summary>
    public static void BalanceWithPosts(Pose pose)
    {
        Balance(pose);
        foreach (var side in Side.Both)
            LiftPost(pose, side);
    }

    public static void Balance(Pose pose)
    {
        const float Most = 60;

        var lean = pose[J.Root].X + pose[J.Hips].X;
        foreach (var side in Side.Both)
            pose[side.Foot].X = Math.Clamp(-lean - pose[side.Leg].X - pose[side.Shin].X, -Most, Most);
        var lowest = 0f;
        foreach (var side in Side.Both)
            lowest = MathF.Min(lowest, Lowest(pose, side.Foot, Borrik.Sole(side)));
        pose.Pos.Y -= lowest;
    }

    /// <summary>Bends the wrist until the post's foot is out of the floor.</summary>
    private static void LiftPost(Pose pose, Side side)
    {
        const int Steps = 7;

        var joint = side.Sign < 0 ? J.Tool : J.HandL;
        var rim = Borrik.PostRim(side);
        if (Lowest(pose, joint, rim) >= 0)
            return;

        var wrist = pose[side.Hand].X;
        var (low, high) = (0f, MostTurn);
        for (var i = 0; i < Steps; i++)
        {
            var middle = (low + high) / 2;
            pose[side.Hand].X = wrist - middle;
            if (Lowest(pose, joint, rim) < Clearance)
                low = middle;
            else
                high = middle;
        }
        pose[side.Hand].X = wrist - high;
    }

    private static float Lowest(Pose pose, J joint, ReadOnlySpan<Vector3> points)
    {
        Span<Matrix4x4> joints = stackalloc Matrix4x4[(int)J.Count];
        var rig = Borrik.Body.Rig;
        rig.Eval(pose, joints);
        var lowest = float.MaxValue;
        foreach (var point in points)
            lowest = MathF.Min(lowest, Vector3.Transform(point * rig.Scale, joints[(int)joint]).Y / rig.Scale);
        return lowest;
    }
}

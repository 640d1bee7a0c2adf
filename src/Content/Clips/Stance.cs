using Key = (Engine.J Joint, float X, float Y, float Z);

namespace Torvik.Content.Clips;

/// <summary>
/// The stance between two movements, in which most blows begin and end: as keys, or as the clip of a figure that stands
/// in its own way.
/// </summary>
internal static class Stance
{
    /// <summary>The first moment of <see cref="HumanClips.Idle"/>.</summary>
    public static readonly Key[] Standing =
    [
        (J.Root, 0, 0, 0),
        (J.Pos, 0, 0, 0),
        (J.Squash, 0, 0, 0),
        (J.Hips, 0, 0, 0),
        (J.Chest, 3, 0, 0),
        (J.Head, 0, 0, 0),
        (J.ArmR, -6, 0, -13),
        (J.ArmL, -4, 0, 13),
        (J.ForeR, -34, 0, 0),
        (J.ForeL, -24, 0, 0),
        (J.HandR, 0, 0, 0),
        (J.HandL, 0, 0, 0),
        .. Feet,
    ];

    /// <summary>The keys of a stance with both feet under the body.</summary>
    public static Key[] Feet =>
        [
            (J.LegR, -2, 0, -6),
            (J.LegL, -2, 0, 6),
            (J.ShinR, 4, 0, 0),
            (J.ShinL, 4, 0, 0),
            (J.FootR, 0, 0, 0),
            (J.FootL, 0, 0, 0),
        ];

    /// <summary>
    /// Turns the feet against their legs, so that the soles stay level; up to when somebody falls over.
    /// </summary>
    public static Clip LevelSoles(this Clip clip, float until = float.MaxValue)
    {
        const float Step = .06f;
        var pose = new Pose();
        var level = clip;
        for (var at = 0f; at <= MathF.Min(clip.Length, until); at += Step)
        {
            clip.Sample(at / clip.Length, pose);
            pose.LevelSoles();
            level = level.K(at, E.Lin, (J.FootR, pose[J.FootR].X, 0, 0), (J.FootL, pose[J.FootL].X, 0, 0));
        }
        return level;
    }

    public static void LevelSoles(this Pose pose)
    {
        const float Most = 55;
        var hips = pose[J.Root].X + pose[J.Hips].X;
        pose[J.FootR].X = Math.Clamp(-hips - pose[J.LegR].X - pose[J.ShinR].X, -Most, Most);
        pose[J.FootL].X = Math.Clamp(-hips - pose[J.LegL].X - pose[J.ShinL].X, -Most, Most);
    }

    /// <summary>A pose that differs from another in some joints.</summary>
    public static Key[] But(this Key[] pose, params Key[] changes) =>
        [.. pose.Where(key => !Array.Exists(changes, change => change.Joint == key.Joint)), .. changes];

    /// <summary>Begins as the other clip begins: how somebody stands, or the first moment of a turn.</summary>
    public static Clip From(Clip standing, string name, float length) => Begin(standing, 0, name, length);

    /// <summary>Begins where the other clip ends.</summary>
    public static Clip After(Clip before, string name, float length) => Begin(before, 1, name, length);

    /// <summary>Its last key is the other one's beginning.</summary>
    public static Clip BackTo(this Clip clip, Clip standing) => clip.K(clip.Length, E.IO, At(standing, 0));

    /// <summary>Jolted back, whatever the hands were doing.</summary>
    public static Clip Jolt(Clip standing)
    {
        var pose = new Pose();
        standing.Sample(0, pose);
        var (right, left) = (pose[J.ArmR] + new Vector3(-20, 0, -34), pose[J.ArmL] + new Vector3(-20, 0, 34));
        return From(standing, "Hurt", .42f)
            .K(.06f, E.Out, (J.Chest, -24, 16, 0), (J.Head, -22, 0, 12), (J.Pos, 0, 0, -.12f), (J.Squash, -.12f, 0, 0))
            .K(.06f, E.Out, (J.ArmR, right.X, right.Y, right.Z), (J.ArmL, left.X, left.Y, left.Z))
            .K(.18f, E.Out, (J.Squash, .04f, 0, 0), (J.Chest, 6, -6, 0))
            .BackTo(standing);
    }

    private static Clip Begin(Clip other, float phase, string name, float length) =>
        new Clip(name, length).K(0, E.Lin, At(other, phase));

    private static (J, float, float, float)[] At(Clip clip, float phase)
    {
        var pose = new Pose();
        clip.Sample(phase, pose);
        var joints = new (J, float, float, float)[pose.R.Length + 2];
        for (var i = 0; i < pose.R.Length; i++)
            joints[i] = ((J)i, pose.R[i].X, pose.R[i].Y, pose.R[i].Z);
        joints[^2] = (J.Pos, pose.Pos.X, pose.Pos.Y, pose.Pos.Z);
        joints[^1] = (J.Squash, pose.Squash, 0, 0);
        return joints;
    }
}

using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>Madam Rime as she is seen, without a mind of her own.</summary>
[Content]
public static class RimeFigure
{
    /// <summary>
    /// Her own figure in ice, in the pose in which she vanishes: for an <see cref="IceFigure"/> of her size.
    /// </summary>
    public static Model Statue { get; } = CastHer(RimeClips.Vanish);

    /// <summary>The same for the end, with one arm round herself.</summary>
    public static Model LastStatue { get; } = CastHer(RimeClips.Freeze);

    public static GameObject Madam() =>
        new("Madam", size: new(BorrikFigure.Size))
        {
            new Animator { Rig = Rime.Body.Rig, Controller = RimeMoves.Controller },
            new SkinnedRenderer { Model = Rime.Body.Model },
            new SkinnedRenderer { Model = Rime.Thermometer },
            RimeEffects.Aura(),
            new GameObject("Bulb")
            {
                new OnBone { Joint = J.Tool, Place = Rime.BulbOnTool },
            },
        };

    /// <param name="clip">The clip whose last moment freezes.</param>
    private static Model CastHer(Clip clip)
    {
        var pose = new Pose();
        clip.Sample(1, pose);
        var joints = new Matrix4x4[(int)J.Count];
        Rime.Body.Rig.Eval(pose, joints);
        return IceCast.Take(joints, Rime.Body.Model, Rime.Thermometer);
    }
}

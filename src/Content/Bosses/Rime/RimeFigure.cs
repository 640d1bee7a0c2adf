namespace Torvik.Content.Bosses;

/// <summary>Madam Rime as she is seen, without a mind of her own.</summary>
[Content]
public static class RimeFigure
{
    /// <summary>The middle of the glowing bulb, on the bone of her tool: where the beam begins.</summary>
    public static readonly Vector3 Bulb = Rime.BulbOnTool;

    /// <summary>She herself in ice, as she stands when she has vanished: for an <see cref="IceFigure"/> of her size.</summary>
    public static Model Statue { get; } = CastHer(RimeClips.Vanish);

    /// <summary>The same for the end: one arm round herself.</summary>
    public static Model LastStatue { get; } = CastHer(RimeClips.Freeze);

    static readonly AnimatorController Movements = new()
    {
        ["Poise"] = new(RimeClips.Poise),
        ["Skate"] = new(RimeClips.Skate),
        ["TurnsOff"] = new(RimeClips.TurnsOff) { { When.End, "Poise" } },
        ["Waves"] = new(RimeClips.Waves) { { When.End, "Poise" } },
        ["Aim"] = new(RimeClips.Aim) { { When.End, "Beam" } },
        ["Beam"] = new(RimeClips.Beam),
        ["TurnDown"] = new(RimeClips.TurnDown) { { When.End, "Poise" } },
        ["Stamp"] = new(RimeClips.Stamp) { { When.End, "Poise" } },
        ["Vanish"] = new(RimeClips.Vanish),
        ["Appear"] = new(RimeClips.Appear) { { When.End, "Poise" } },
        ["Unveil"] = new(RimeClips.Unveil) { { When.End, "Poise" } },
        ["Hurt"] = new(RimeClips.Hurt) { { When.End, "Poise" } },
        ["Freeze"] = new(RimeClips.Freeze),
    };

    public static GameObject MadamRime() =>
        new("Madam Rime", size: new(BorrikFigure.Size))
        {
            new Animator { Rig = Rime.Body.Rig, Controller = Movements },
            new SkinnedRenderer { Model = Rime.Body.Model },
            new SkinnedRenderer { Model = Rime.Thermometer },
            RimeEffects.Aura(),
        };

    /// <param name="clip">Its last moment is what freezes.</param>
    static Model CastHer(Clip clip)
    {
        var pose = new Pose();
        clip.Sample(1, pose);
        var joints = new Matrix4x4[(int)J.Count];
        Rime.Body.Rig.Eval(pose, joints);
        return IceCast.Take(joints, Rime.Body.Model, Rime.Thermometer);
    }
}

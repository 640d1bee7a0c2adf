namespace Torvik.Content.Bosses;

/// <summary>Lord Tithe as he is seen, without a mind of his own.</summary>
[Content]
public static class TitheFigures
{
    /// <summary>Everything that is seen of him while he is in one piece.</summary>
    public const string Body = "Body";

    /// <summary>The same while he flies: switch on one of the two.</summary>
    public const string Moths = "Moths";

    /// <summary>What only the real one has. Switch it on when there are three of him.</summary>
    public const string Shadow = "Shadow";

    static readonly Color Gold = Color.Hex(0xFFD490);

    static readonly AnimatorController Moves = new()
    {
        ["Hover"] = new(TitheClips.Hover),
        ["Glide"] = new(TitheClips.Glide),
        ["Audit"] = new(TitheClips.Audit) { { When.End, "Hover" } },
        ["Levy"] = new(TitheClips.Levy) { { When.End, "Hover" } },
        ["Scoop"] = new(TitheClips.Scoop) { { When.End, "Hover" } },
        ["Catch"] = new(TitheClips.Catch) { { When.End, "Hover" } },
        ["Counts"] = new(TitheClips.Counts) { { When.End, "Hover" } },
        ["Scatter"] = new(TitheClips.Scatter),
        ["Gather"] = new(TitheClips.Gather) { { When.End, "Hover" } },
        ["Triplicate"] = new(TitheClips.Triplicate) { { When.End, "Hover" } },
        ["Hurt"] = new(TitheClips.Hurt) { { When.End, "Hover" } },
        ["LosesNet"] = new(TitheClips.LosesNet) { { When.End, "WrittenOff", 0 } },
        ["WrittenOff"] = new(TitheClips.WrittenOff, enter: PutOnNet, exit: TakeOffNet),
    };

    public static GameObject Lord()
    {
        var lord = Build("Lord Tithe", castsShadow: true);
        lord.Add(
            new GameObject(Shadow, active: false)
            {
                new LongShadow(),
                new MeshRenderer
                {
                    Model = TitheThings.Shadow,
                    CastsShadow = false,
                    Surface = new() { Color = Color.Hex(0x08040E).WithAlpha(.8f) },
                },
            }
        );
        return lord;
    }

    /// <summary>Correct in every detail but one.</summary>
    public static GameObject Copy() => Build("Copy of Lord Tithe", castsShadow: false);

    static GameObject Build(string name, bool castsShadow) =>
        new(name)
        {
            new Animator { Rig = Tithe.Rig, Controller = Moves },
            new GameObject(Body)
            {
                new SkinnedRenderer { Model = Tithe.Body.Model, CastsShadow = castsShadow },
                new SkinnedRenderer { Model = Tithe.Net, CastsShadow = castsShadow },
                new SkinnedRenderer
                {
                    Model = Tithe.NetOnHead,
                    CastsShadow = castsShadow,
                    Enabled = false,
                },
                TitheEffects.Swing(),
                // What is in the net lights him.
                Lit(new(-.2f, 3.2f, 2.2f), 3.2f),
            },
            new GameObject(Moths, at: new(0, 2.6f, 0), active: false)
            {
                new MothSwarm(),
                TitheEffects.Wake(),
                new Halo
                {
                    Color = Gold,
                    Brightness = .2f,
                    Radius = 3.4f,
                },
                Lit(new(0, .8f, 0), 3.2f),
            },
        };

    static GameObject Lit(Vector3 metres, float intensity) =>
        new("Light", at: WorldScale.ToObject(metres))
        {
            new PointLight
            {
                Color = Gold,
                Intensity = intensity,
                Range = 10,
            },
        };

    static void PutOnNet(Animator animator) => Wear(animator, isOnHead: true);

    static void TakeOffNet(Animator animator) => Wear(animator, isOnHead: false);

    static void Wear(Animator animator, bool isOnHead)
    {
        foreach (var renderer in animator.GetAllInChildren<SkinnedRenderer>(inactive: true))
        {
            if (renderer.Model == Tithe.Net)
                renderer.Enabled = !isOnHead;
            else if (renderer.Model == Tithe.NetOnHead)
                renderer.Enabled = isOnHead;
        }
    }
}

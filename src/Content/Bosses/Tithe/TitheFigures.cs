namespace Torvik.Content.Bosses;

/// <summary>Lord Tithe as he is seen, without a mind of his own.</summary>
[Content]
public static class TitheFigures
{
    /// <summary>Large rooms make everybody small.</summary>
    private const float Size = 1.25f;

    /// <summary>
    /// The name of the shadow, which only the real one has. Switch it on when there are three of him.
    /// </summary>
    public const string Shadow = "Shadow";

    private static readonly Color Gold = Color.Hex(0xFFD490);

    public static GameObject Lord()
    {
        var lord = Build("Lord", castsShadow: true);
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

    /// <summary>A copy that is correct in every detail but one.</summary>
    public static GameObject Copy() => Build("Copy", castsShadow: false);

    private static GameObject Build(string name, bool castsShadow) =>
        new(name, size: new(Size))
        {
            new Animator { Rig = Tithe.Rig, Controller = TitheMoves.Controller },
            new GameObject("Body")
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
                // The light in the net shines on him.
                Lit(new(-.2f, 3.2f, 2.2f), 3.2f),
            }.As(out var body),
            new GameObject("Moths", at: new(0, 2.6f, 0), active: false)
            {
                new MothSwarm(),
                TitheEffects.Wake(),
                // Three swarms set out from one place: all their light together must not dazzle.
                new Halo
                {
                    Color = Gold,
                    Brightness = .07f,
                    Radius = 3.4f,
                },
                Lit(new(0, .8f, 0), 1.1f),
            }.As(out var moths),
            new MothForm { Body = body, Moths = moths },
        };

    private static GameObject Lit(Vector3 metres, float intensity) =>
        new("Light", at: WorldScale.ToObject(metres))
        {
            new PointLight
            {
                Color = Gold,
                Intensity = intensity,
                Range = 10,
            },
        };
}

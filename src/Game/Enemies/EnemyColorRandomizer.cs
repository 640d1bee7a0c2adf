namespace Torvik.Enemies;

/// <summary>Gives each body a tone of its own, so that one can follow it among others of its kind.</summary>
public sealed class EnemyColorRandomizer : Component
{
    /// <summary>As far from one to the next as can be, however many there are.</summary>
    private const float Step = .618034f;

    /// <summary>How much of a colour can be missing.</summary>
    private const float Range = .2f;

    private static readonly PerGame<int> Count = new();

    protected override void OnCreate()
    {
        var number = ++Count.Value;
        var (warmth, shade) = (number * Step % 1, number * Step * Step % 1);
        var light = 1 - Range * shade;
        var tint = new Color(light * (1 - Range * warmth), light, light * (1 - Range * (1 - warmth)));
        foreach (var part in GetAllInChildren<SkinnedRenderer>(inactive: true))
            part.Tint = tint;
    }
}

namespace Torvik.Content.Matches;

/// <summary>Changes the light and air of the scene for as long as its object is on.</summary>
public sealed class LookWhileActive : Component
{
    private LookChange? _change;

    public required Func<SceneLook, SceneLook> Change { get; init; }
    public float FadeSeconds { get; init; } = 1;

    protected override void OnEnable() => _change = Looks.Change(Change, FadeSeconds);

    protected override void OnDisable() => _change?.Undo();
}

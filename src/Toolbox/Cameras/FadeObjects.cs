namespace Torvik.Cameras;

/// <summary>
/// Lets events of a scene fade away whatever stands in front of a view, and bring it back. What only thins out over the player
/// is a <see cref="Places.FadeObject"/>.
/// </summary>
public sealed class FadeObjects : Component
{
    /// <summary>The tag of what stays as it is.</summary>
    public const string SkipInFading = "skippInFading";

    private const float SecondsOfFade = 1;

    /// <summary>The renderers that were seen before.</summary>
    private readonly HashSet<MeshRenderer> _renderers = [];
    private float _visibility = 1;
    private float _goal = 1;

    /// <summary>They fade with all that is below them.</summary>
    public required IReadOnlyList<GameObject> ParentOfObjectsToFade { get; init; }

    /// <summary>What comes and goes at once.</summary>
    public IReadOnlyList<GameObject> GameObjectsToToggle { get; init; } = [];

    public void FadeAllObjects()
    {
        _goal = 0;
        foreach (var parent in ParentOfObjectsToFade)
            _renderers.UnionWith(parent.GetAllInChildren<MeshRenderer>().Where(IsFading));
    }

    public void ShowAllObjects() => _goal = 1;

    public void ToggleObjectsOn() => Toggle(true);

    public void ToggleObjectsOff() => Toggle(false);

    protected override void OnLateFrame()
    {
        if (_visibility == _goal)
            return;

        _visibility = Numbers.MoveTowards(_visibility, _goal, Time.Delta / SecondsOfFade);
        foreach (var renderer in _renderers)
        {
            if (!renderer.Exists())
                continue;
            renderer.Visibility = _visibility;
            renderer.Enabled = _visibility > 0;
        }
        if (_visibility == 1)
            _renderers.Clear();
    }

    private static bool IsFading(MeshRenderer renderer) => renderer.Enabled && renderer.GameObject.Tag != SkipInFading;

    private void Toggle(bool isOn)
    {
        foreach (var toggled in GameObjectsToToggle)
            toggled.Active = isOn;
    }
}

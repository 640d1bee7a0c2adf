namespace Torvik.Cameras;

/// <summary>
/// Lets events of a scene fade away the objects in front of a view, and bring them back. For objects that should only
/// thin out over the player there is <see cref="Places.FadeObject"/>.
/// </summary>
public sealed class FadeObjects : Component
{
    /// <summary>The tag of objects that don't fade.</summary>
    public const string SkipInFading = "skippInFading";

    private const float SecondsOfFade = 1;

    /// <summary>The renderers that were visible before the fade.</summary>
    private readonly HashSet<MeshRenderer> _renderers = [];
    private float _visibility = 1;
    private float _goal = 1;

    /// <summary>The objects that fade, with all objects below them.</summary>
    public required IReadOnlyList<GameObject> ParentOfObjectsToFade { get; init; }

    /// <summary>Objects that appear and vanish at once.</summary>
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

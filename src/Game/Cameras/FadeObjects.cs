namespace Torvik.Cameras;

/// <summary>Lets events of a scene fade away whatever stands before a view, and bring it back.</summary>
public sealed class FadeObjects : Component
{
    /// <summary>The tag of what stays as it is.</summary>
    public const string SkipInFading = "skippInFading";

    private const float SecondsOfFade = 1;

    private readonly List<MeshRenderer> _renderers = [];
    private float _visibility = 1;
    private float _goal = 1;

    /// <summary>They fade with all that is below them.</summary>
    public required IReadOnlyList<GameObject> ParentOfObjectsToFade { get; init; }

    /// <summary>What comes and goes at once.</summary>
    public IReadOnlyList<GameObject> GameObjectsToToggle { get; init; } = [];

    public void FadeAllObjects() => Fade(0);

    public void ShowAllObjects() => Fade(1);

    public void ToggleObjectsOn() => Toggle(true);

    public void ToggleObjectsOff() => Toggle(false);

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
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
    }

    private void Fade(float goal)
    {
        _goal = goal;
        _renderers.Clear();
        foreach (var parent in ParentOfObjectsToFade)
            _renderers.AddRange(
                parent.GetAllInChildren<MeshRenderer>().Where(static shown => shown.GameObject.Tag != SkipInFading)
            );
    }

    private void Toggle(bool isOn)
    {
        foreach (var toggled in GameObjectsToToggle)
            toggled.Active = isOn;
    }
}

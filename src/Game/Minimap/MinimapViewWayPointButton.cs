using Torvik.Travel;

namespace Torvik.Minimap;

/// <summary>
/// The button of a waypoint on the map. A click takes the player there, if the map was opened for travelling.
/// </summary>
public sealed class MinimapViewWayPointButton : MinimapViewItem
{
    private const float ActiveScale = 1;
    private const float InactiveScale = .6f;

    private Action<WayPointTransform>? _clicked;

    public required Button Button { get; init; }

    /// <summary>
    /// An arrow that points at the next waypoint while the player knows only one beside the entrance.
    /// </summary>
    public required GameObject HintArrow { get; init; }

    public WayPointTransform? Waypoint => CurrentMarker as WayPointTransform;

    public void Setup(WayPointTransform waypoint, Action<WayPointTransform> clicked, bool isActive)
    {
        _clicked = clicked;
        Set(waypoint);
        Button.IsInteractable = isActive;
        Transform.LocalScale = new(isActive ? ActiveScale : InactiveScale);
        HintArrow.Active =
            isActive
            && WayPointsRoot.Instance is { UnlockedWaypoint.Count: <= 2 } known
            && waypoint != known.FirstWaypoint;
    }

    protected override void OnSet(MinimapMarker marker) { }

    protected override void OnCreate()
    {
        base.OnCreate();
        Button.Clicked.Add(OnClicked);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Button.Clicked.Remove(OnClicked);
    }

    private void OnClicked()
    {
        if (Waypoint.Exists())
            _clicked?.Invoke(Waypoint);
    }
}

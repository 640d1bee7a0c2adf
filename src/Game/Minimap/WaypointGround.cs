namespace Torvik.Minimap;

/// <summary>The ground around a waypoint, which can be tapped on the map. Its collider may be a trigger.</summary>
public sealed class WaypointGround : Component
{
    public event Action? OnClick;

    public void OnPointerClick() => OnClick?.Invoke();
}

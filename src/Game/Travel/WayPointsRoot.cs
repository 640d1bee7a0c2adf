namespace Torvik.Travel;

/// <summary>Knows the waypoints of the loaded cave.</summary>
public sealed class WayPointsRoot : MonoSingleton<WayPointsRoot>
{
    private readonly List<WayPointTransform> _unlocked = new(4);

    /// <summary>In the order of the way; all below this object if none are given.</summary>
    public List<WayPointTransform> WayPointTransforms { get; init; } = [];

    public IReadOnlyList<WayPointTransform> UnlockedWaypoint => _unlocked;

    /// <summary>Where a first visit begins.</summary>
    public WayPointTransform? FirstWaypoint => WayPointTransforms.Count > 0 ? WayPointTransforms[0] : null;

    /// <summary>Apart from the first, which is open to everybody: only then there is something to choose.</summary>
    public bool IsAnyWaypointUnlocked => _unlocked.Exists(waypoint => waypoint != FirstWaypoint);

    public void RegisterAsUnlocked(WayPointTransform waypoint) => _unlocked.Add(waypoint);

    public void UnregisterFromUnlocked(WayPointTransform waypoint) => _unlocked.Remove(waypoint);

    protected override void OnCreate()
    {
        base.OnCreate();
        if (WayPointTransforms.Count == 0)
            GameObject.GetAllInChildren(WayPointTransforms, inactive: true);
    }
}

namespace Torvik.Travel;

/// <summary>Knows the waypoints of the loaded cave.</summary>
public sealed class WayPointsRoot : MonoSingleton<WayPointsRoot>
{
    private readonly List<WayPointTransform> _unlocked = new(4);

    /// <summary>The waypoints in the order of the way. If none are given, these are all below this object.</summary>
    public List<WayPointTransform> WayPointTransforms { get; init; } = [];

    public IReadOnlyList<WayPointTransform> UnlockedWaypoint => _unlocked;

    /// <summary>The waypoint at which a first visit begins.</summary>
    public WayPointTransform? FirstWaypoint => WayPointTransforms.Count > 0 ? WayPointTransforms[0] : null;

    /// <summary>
    /// True if any waypoint besides the first is unlocked. The first is open to everybody, so only then the player has
    /// a choice.
    /// </summary>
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

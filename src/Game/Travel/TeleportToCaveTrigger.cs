/*
 * Warps a player who enters the active trigger to the cave's first waypoint, then starts that
 * waypoint's arrival effects and brief standstill.
 */
using Torvik.Hero;
using Torvik.Places;

namespace Torvik.Travel;

/// <summary>Carries the player into the loaded cave.</summary>
public sealed class TeleportToCaveTrigger : TagTrigger
{
    public void TeleportToFirstWaypoint()
    {
        // Does nothing if there is no waypoint root or its list is empty, so the player stays in
        // place.
        if (WayPointsRoot.Instance?.FirstWaypoint is { } first)
            TeleportToWaypoint(first);
    }

    public static void TeleportToWaypoint(WayPointTransform waypoint)
    {
        PlayerFacade.Instance?.Warp(waypoint.GetSpawnPoint());
        waypoint.OnPortal();
        TownTrigger.LeaveHubForCave();
    }

    protected override void InternalTriggerEnter(Collider collider)
    {
        base.InternalTriggerEnter(collider);
        if (IsActive)
            TeleportToFirstWaypoint();
    }
}

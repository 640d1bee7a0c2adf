using Torvik.Hero;
using Velmora.DevMode;

namespace Torvik.Travel;

public static class WayPointCheats
{
    /// <summary>
    /// Takes the player from the nearest waypoint of the cave to the one after it, and from the last to the first.
    /// </summary>
    [DebugWindowProperty("Next Waypoint")]
    public static void GoOn()
    {
        if (WayPointsRoot.Instance is not { WayPointTransforms: { Count: > 0 } waypoints })
            return;

        var player = PlayerFacade.Instance!;
        var nearest = waypoints.MinBy(waypoint =>
            Vectors.FlatDistance(waypoint.Transform.Position, player.Transform.Position)
        );
        player.Warp(waypoints[(waypoints.IndexOf(nearest!) + 1) % waypoints.Count].GetSpawnPoint());
    }
}

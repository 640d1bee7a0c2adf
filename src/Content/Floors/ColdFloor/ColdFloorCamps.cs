/*
 * Places the enemy camps of the cold floor: ColdFloorPlace calls Furnish once its rocks are laid,
 * and each camp sits on the centre of a round room in that class's Plan, so the coordinates have
 * to move together.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>Snow, wind, and a telephone that never stops.</summary>
internal static class ColdFloorCamps
{
    /// <summary>
    /// Counts from zero, like the floor: 6 in ColdFloorPlace, so 6 is the seventh floor.
    /// </summary>
    private const int Floor = 6;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp("cold_floor_camp_frozen_lift", x: 81, z: 0, radius: 10, new SpawnSet(SnowClerks.OnFloor(Floor), 9));
        cave.Camp(
            "cold_floor_camp_skating_post",
            x: -2,
            z: 45,
            radius: 10,
            new SpawnSet(PaperMills.OnFloor(Floor), 4),
            new SpawnSet(SnowClerks.OnFloor(Floor), 5),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "cold_floor_camp_cold_call",
            x: 81,
            z: 104,
            radius: 10,
            new SpawnSet(ColdCallers.OnFloor(Floor), 1),
            new SpawnSet(SnowClerks.OnFloor(Floor), 5)
        );
    }
}

/*
 * Furnish adds three camps to the cave at plain coordinates, with enemies of the same floor.
 * CisternFloor sets the lamps and props of these camps by degrees, so a camp moved here must be
 * moved there too.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>Water from below, and from above.</summary>
internal static class CisternCamps
{
    /// <summary>
    /// Counted from zero: the tenth floor is 9.
    /// </summary>
    private const int Floor = 9;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp("cistern_camp_float_valve", x: 97, z: 50, radius: 10, new SpawnSet(Damps.OnFloor(Floor), 10));
        cave.Camp(
            "cistern_camp_bad_weather",
            x: -44,
            z: 227,
            radius: 10,
            new SpawnSet(Forecasters.OnFloor(Floor), 6),
            new SpawnSet(Trolleys.OnFloor(Floor), 3),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "cistern_camp_spillway",
            x: -35,
            z: 39,
            radius: 10,
            new SpawnSet(Trolleys.OnFloor(Floor), 3),
            new SpawnSet(Trolleys.AloneOnFloor(Floor), 1),
            new SpawnSet(Inkwells.OnFloor(Floor), 5)
        );
    }
}

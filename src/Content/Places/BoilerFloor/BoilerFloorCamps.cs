/*
 * Adds three camps of radius 10 to the given cave at fixed places: Cinders alone, Stokers and
 * Cutters with NightStaff, and a single NumberOnes among six Cinders.
 */
using Torvik.Content.Enemies;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Places;

/// <summary>Fire, those who feed it, and the first man of the queue.</summary>
static class BoilerFloorCamps
{
    /// <summary>
    /// Goes into every OnFloor call below, so changing it changes all three camps together.
    /// </summary>
    private const int Floor = 5;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp("boiler_floor_camp_coal_chute", x: 74, z: 0, radius: 10, new SpawnSet(Cinders.OnFloor(Floor), 10));
        cave.Camp(
            "boiler_floor_camp_bellows",
            x: -4,
            z: 26,
            radius: 10,
            new SpawnSet(Stokers.OnFloor(Floor), 4),
            new SpawnSet(Cutters.OnFloor(Floor), 4),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "boiler_floor_camp_take_a_number",
            x: 100,
            z: 78,
            radius: 10,
            new SpawnSet(NumberOnes.OnFloor(Floor), 1),
            new SpawnSet(Cinders.OnFloor(Floor), 6)
        );
    }
}

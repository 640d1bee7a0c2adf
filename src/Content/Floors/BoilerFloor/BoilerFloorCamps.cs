/*
 * Fills three rooms of the boiler floor with enemies: Furnish makes one camp at each entry of
 * Places, and BoilerFloorPlace also reads Places to hang a cold light over each camp.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>Fire, those who feed it, and the first man of the queue.</summary>
internal static class BoilerFloorCamps
{
    /// <summary>
    /// The same floor index that BoilerFloorPlace hands to its bridge and its CaveLife.
    /// </summary>
    private const int Floor = 5;

    /// <summary>
    /// These repeat Rooms[1] to Rooms[3] of BoilerFloorPlace as plain numbers (74 is -4 + 3 * 26),
    /// so a change of Step or Left there must be carried over here. Furnish picks by index, so the
    /// order counts.
    /// </summary>
    public static IReadOnlyList<(float X, float Z)> Places { get; } = [(74, 0), (-4, 26), (100, 78)];

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp(
            "boiler_floor_camp_coal_chute",
            Places[0].X,
            Places[0].Z,
            radius: 10,
            new SpawnSet(Cinders.OnFloor(Floor), 10)
        );
        cave.Camp(
            "boiler_floor_camp_bellows",
            Places[1].X,
            Places[1].Z,
            radius: 10,
            new SpawnSet(Stokers.OnFloor(Floor), 4),
            new SpawnSet(Cutters.OnFloor(Floor), 4),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "boiler_floor_camp_take_a_number",
            Places[2].X,
            Places[2].Z,
            radius: 10,
            new SpawnSet(NumberOnes.OnFloor(Floor), 1),
            new SpawnSet(Cinders.OnFloor(Floor), 6)
        );
    }
}

/*
 * Sets three camps of enemies into the cave, in the order of the three 'o' legs in
 * CountingHouseFloor.Course, then joins huts to the second and changes the combat zone of the
 * third.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Floors;

/// <summary>Inspectors, duellists, and the engine that counts them all.</summary>
internal static class CountingHouseCamps
{
    /// <summary>
    /// Counts from 0, so 7 is the eighth floor.
    /// </summary>
    private const int Floor = 7;

    public static void Furnish(CaveBuilder cave)
    {
        // Places are typed in, not read from Legs: after a change to Course or the Spiral, move
        // the camps too. Radius 10 fits within the room's 11.
        cave.Camp(
            "counting_house_camp_small_change",
            x: -38,
            z: 26,
            radius: 10,
            new SpawnSet(Inspectors.OnFloor(Floor), 4),
            new SpawnSet(Staplers.HeavyOnFloor(Floor), 3),
            new SpawnSet(Strongboxes.OnFloor(Floor), 2)
        );
        // Kept for the huts, which stand 5 to either side of x -11.
        var division = cave.Camp(
            "counting_house_camp_long_division",
            x: -11,
            z: -63,
            radius: 10,
            new SpawnSet(LetterOpeners.OnFloor(Floor), 8),
            NightStaff.OnFloor(Floor)
        );
        // Huts for the sum, which is divided by two.
        cave.JoinedHuts(division, Floor, new SpawnSet(Nibs.OnFloor(Floor), 8), new(-6, -61), new(-16, -61));
        var engine = cave.Camp(
            "counting_house_camp_counting_engine",
            x: 38,
            z: 70,
            radius: 10,
            new SpawnSet(CountingEngines.OnFloor(Floor), 1),
            new SpawnSet(Inspectors.OnFloor(Floor), 3)
        );
        // The engine has counted the rocks, too.
        engine.Need<CombatZone>().GuardsRocks = true;
    }
}

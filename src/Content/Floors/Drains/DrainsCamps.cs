/*
 * Puts four camps into the cave that DrainsFloor is building, each a named circle with the sets of
 * enemies that belong to it. DrainsFloor.DrainsCave calls Furnish once the furniture is in, and
 * the middles repeat those of four halls in its plan, so a hall and its camp must move together.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>
/// The camps of the Drains: enemies whom the water brings, and Auntie Mould, whom nobody has invited.
/// </summary>
internal static class DrainsCamps
{
    /// <summary>
    /// Counted from zero: the fourth floor is 3, as in DrainsFloor's calls for the bridge and the
    /// cave life.
    /// </summary>
    private const int Floor = 3;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp(
            "drains_camp_grating",
            x: 0,
            z: 48,
            radius: 10,
            new SpawnSet(Damps.OnFloor(Floor), 8),
            new SpawnSet(Clippers.OnFloor(Floor), 2)
        );
        cave.Camp(
            "drains_camp_overflow",
            x: 29,
            z: 70,
            radius: 10,
            new SpawnSet(Trolleys.OnFloor(Floor), 3),
            new SpawnSet(Trolleys.AloneOnFloor(Floor), 1),
            new SpawnSet(Inkwells.OnFloor(Floor), 4),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "drains_camp_soap_works",
            x: 58,
            z: 20,
            radius: 10,
            new SpawnSet(Damps.OnFloor(Floor), 8),
            new SpawnSet(Inkwells.OnFloor(Floor), 3)
        );
        cave.Camp(
            "drains_camp_auntie_mould",
            x: 87,
            z: 20,
            radius: 10,
            new SpawnSet(AuntieMoulds.OnFloor(Floor), 1),
            new SpawnSet(Damps.OnFloor(Floor), 3)
        );
    }
}

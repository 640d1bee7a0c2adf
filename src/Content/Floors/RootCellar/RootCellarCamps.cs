using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>
/// The camps of the first floor: nibs, and the first damps behind the jam. Big Stamp has the key to the next floor.
/// </summary>
internal static class RootCellarCamps
{
    private const int Floor = 0;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp("root_cellar_camp_first_nibs", x: 32, z: 1, radius: 9.5f, new SpawnSet(Nibs.OnFloor(Floor), 5));
        cave.Camp(
            "root_cellar_camp_jam_shelf",
            x: 66,
            z: 25,
            radius: 10,
            new SpawnSet(Nibs.OnFloor(Floor), 5),
            new SpawnSet(Damps.OnFloor(Floor), 1),
            new SpawnSet(Damps.AtTheJam(Floor), 1),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "root_cellar_camp_guard",
            x: 66,
            z: 78,
            radius: 12,
            new SpawnSet(BigStamps.OnFloor(Floor), 1),
            new SpawnSet(Nibs.OnFloor(Floor), 5)
        );
        // Players who have hardly fought yet meet three at a time.
        foreach (var camp in cave.Root.GetAllInChildren<EnemySpawner>(inactive: true))
            camp.SpawnedLimit = 3;
    }
}

/*
 * Places three groups of enemies along the avenue through CaveBuilder.Camp; OldCrownFloor calls
 * Furnish once the furniture stands.
 */
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>The household of the previous owner. Some of it is still awake.</summary>
internal static class OldCrownCamps
{
    private const int Floor = 8;

    public static void Furnish(CaveBuilder cave)
    {
        // The z values repeat First + Apart * 1, 3 and 5 from OldCrownFloor: 22 + 27 = 49, then
        // 103 and 157. Move both together.
        cave.Camp("old_crown_camp_dusty_guard", x: 0, z: 49, radius: 10, new SpawnSet(Paperweights.OnFloor(Floor), 10));
        cave.Camp(
            "old_crown_camp_side_chapel",
            x: 0,
            z: 103,
            radius: 10,
            new SpawnSet(Cutters.OnFloor(Floor), 5),
            new SpawnSet(TeamLeaders.OnFloor(Floor), 2),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "old_crown_camp_kings_mill",
            x: 0,
            z: 157,
            radius: 10,
            new SpawnSet(PaperMills.OnFloor(Floor), 5),
            new SpawnSet(Paperweights.OnFloor(Floor), 5)
        );
    }
}

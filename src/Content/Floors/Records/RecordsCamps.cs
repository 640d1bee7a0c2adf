using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>The camps of the Hall of Records: those who keep the files, and those who live in them.</summary>
internal static class RecordsCamps
{
    private const int Floor = 4;

    public static void Furnish(CaveBuilder cave)
    {
        var index = cave.Camp(
            "records_camp_index",
            x: 52,
            z: -27,
            radius: 10,
            new SpawnSet(Paperweights.OnFloor(Floor), 6),
            new SpawnSet(Shredders.OnFloor(Floor), 6),
            new SpawnSet(SuggestionBoxes.OnFloor(Floor), 1)
        );
        cave.FilingHut(index, x: 57, z: -25, Floor, new SpawnSet(Nibs.OnFloor(Floor), 10));
        // If the camp were any nearer to the hub, its corner would reach through the index.
        cave.Camp(
            "records_camp_lower_shelves",
            x: 32.5f,
            z: 50,
            radius: 10,
            new SpawnSet(SmallPrints.OnFloor(Floor), 6),
            new SpawnSet(SmallPrints.BoldOnFloor(Floor), 2),
            NightStaff.OnFloor(Floor)
        );
        cave.Camp(
            "records_camp_red_knot",
            x: -56,
            z: 19,
            radius: 10,
            new SpawnSet(RedTapers.OnFloor(Floor), 4),
            new SpawnSet(Paperweights.OnFloor(Floor), 5)
        );
    }
}

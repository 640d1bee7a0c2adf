/*
 * Sets up the floor's four camps round middles that the caller passes in, so both layouts of the
 * floor share the same enemies and the same camp names. Each camp gets its name, place, radius and
 * spawn sets.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>
/// The camps of the second floor: clerks at the desk, rats behind the hatch, and a chest that is none.
/// </summary>
internal static class PostGalleryCamps
{
    /// <summary>
    /// Counts from 0, so 1 is the second floor.
    /// </summary>
    private const int Floor = 1;

    public static void Furnish(CaveBuilder cave, Vector2 desk, Vector2 hatch, Vector2 notice, Vector2 guard)
    {
        cave.Camp(
            "post_gallery_camp_sorting_desk",
            desk.X,
            desk.Y,
            radius: 10,
            new SpawnSet(Nibs.OnFloor(Floor), 6),
            new SpawnSet(Staplers.OnFloor(Floor), 2)
        );
        cave.Camp(
            "post_gallery_camp_mail_hatch",
            hatch.X,
            hatch.Y,
            radius: 10,
            new SpawnSet(Shredders.OnFloor(Floor), 9),
            new SpawnSet(Strongboxes.OnFloor(Floor), 1),
            NightStaff.OnFloor(Floor)
        );
        var camp = cave.Camp(
            "post_gallery_camp_notice",
            notice.X,
            notice.Y,
            radius: 10,
            new SpawnSet(Nibs.OnFloor(Floor), 7),
            new SpawnSet(Shredders.OnFloor(Floor), 5)
        );
        // The notice needs the spawner of its camp, so the camp has to be made first. As the
        // camp's child the paper keeps its offset of (-3.4, 2.4) from the middle wherever the
        // layout puts it.
        var paper = BailiffNotice.Notice(camp.Need<EnemySpawner>());
        paper.Transform.LocalPosition = new(-3.4f, 0, 2.4f);
        paper.Transform.LocalAngles = new(0, 180, 0);
        camp.Add(paper);
        cave.Camp(
            "post_gallery_camp_guard",
            guard.X,
            guard.Y,
            radius: 12,
            new SpawnSet(Gnaws.OnFloor(Floor), 1),
            new SpawnSet(Shredders.OnFloor(Floor), 6)
        );
    }
}

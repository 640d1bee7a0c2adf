using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;

namespace Torvik.Content.Floors;

/// <summary>Clerks at the desk, rats behind the hatch, and a chest that is none.</summary>
static class PostGalleryCamps
{
    private const int Floor = 1;

    public static void Furnish(CaveBuilder cave)
    {
        cave.Camp(
            "post_gallery_camp_sorting_desk",
            x: 0,
            z: 36,
            radius: 10,
            new SpawnSet(Nibs.OnFloor(Floor), 6),
            new SpawnSet(Staplers.OnFloor(Floor), 2)
        );
        cave.Camp(
            "post_gallery_camp_mail_hatch",
            x: 52,
            z: 37,
            radius: 10,
            new SpawnSet(Shredders.OnFloor(Floor), 9),
            new SpawnSet(Strongboxes.OnFloor(Floor), 1),
            NightStaff.OnFloor(Floor)
        );
        var camp = cave.Camp(
            "post_gallery_camp_notice",
            x: 52,
            z: 90,
            radius: 10,
            new SpawnSet(Nibs.OnFloor(Floor), 7),
            new SpawnSet(Shredders.OnFloor(Floor), 5)
        );
        var notice = BailiffNotice.Notice(camp.Need<EnemySpawner>());
        notice.Transform.LocalPosition = new(-3.4f, 0, 2.4f);
        notice.Transform.LocalAngles = new(0, 180, 0);
        camp.Add(notice);
        cave.Camp(
            "post_gallery_camp_guard",
            x: -2,
            z: 91,
            radius: 12,
            new SpawnSet(Gnaws.OnFloor(Floor), 1),
            new SpawnSet(Shredders.OnFloor(Floor), 6)
        );
    }
}

/*
 * Lays out the post floor as one long way and builds its cave. The plan gives the ground its
 * shape, the builder furnishes rooms round four shared middles, and the chunks, scattered letters
 * and camps follow before Finish returns the cave's object. The room furnishing comes from
 * PostGalleryRooms; only the plan, the lights of the ways and some single places are set here.
 */
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.PlaceKit;
using static Torvik.Content.Floors.PostGalleryRooms;

namespace Torvik.Content.Floors;

/// <summary>
/// The second floor: pigeon-holes up to the roof, letters like drifts of snow, and a chasm with the better ore behind
/// it.
/// </summary>
[Content]
public static class PostGalleryFloor
{
    /// <summary>
    /// Static fields are set from top to bottom: these middles have to stand above Plan, and Plan
    /// above Ground, or the plan would read them as (0, 0).
    /// </summary>
    private static readonly Vector2 Desk = new(0, 36);
    private static readonly Vector2 Hatch = new(52, 37);
    private static readonly Vector2 Notice = new(52, 90);
    private static readonly Vector2 Guard = new(-2, 91);

    /// <summary>
    /// The last Way crosses the chasm at x = -1, where PaidBridge stands at z = 126.8. Move the
    /// chasm, this way and the bridge together.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan()
        .Room(0, 0, 8.5f)
        .Way(9, new(0, 0), new(0, 35), new(52, 36), new(52, 90), new(-1, 90), new(-1, 139), new(35, 139))
        .Hall(0, 17, 15.5f, 15.5f)
        .Room(Desk.X, Desk.Y, 11)
        .Hall(19, 36, 15.5f, 15.5f)
        .Hall(34.5f, 36, 15.5f, 15.5f)
        .Room(Hatch.X, Hatch.Y, 11)
        .Hall(52, 56, 15.5f, 15.5f)
        .Hall(52, 71.5f, 15.5f, 15.5f)
        .Room(Notice.X, Notice.Y, 11)
        .Hall(33.5f, 90, 15.5f, 15.5f)
        .Hall(18, 90, 15.5f, 15.5f)
        .Room(Guard.X, Guard.Y, 14)
        .Hall(-1, 113, 15.5f, 15.5f)
        .Hall(-1, 124, 18, 12)
        .Hall(-1, 140, 15.5f, 15.5f)
        .Hall(15, 140, 15.5f, 15.5f)
        .Hall(31, 140, 15.5f, 15.5f)
        .Storeys(Hatch)
        .Chasm(6.5f, new(-16, 126.5f), new(14, 126.5f))
        .Way(3.6f, new(-1, 120), new(-1, 134));

    private static readonly CaveGround Ground = new("Post Gallery floor", Plan, Stone);

    public static GameObject PostGalleryCave()
    {
        var cave = new CaveBuilder("Post Gallery", Plan, Ground, Stone, seed: 2);
        cave.PaidBridge("post_gallery_bridge", floor: 1, -1, 126.8f);
        Entrance(cave);
        SortingHall(cave, Desk);
        MailHatch(cave, Hatch);
        cave.Waypoint(47.4f, 84.8f);
        NoticeHall(cave, Notice);
        cave.RelicRock(12, 57.4f, 88);
        GuardRoom(cave, Guard);
        LightWays(cave);
        // Chunks repeat the middles of halls in the plan by hand. The three marked as aside lie
        // beyond the chasm.
        var life = Begin(cave)
            .Chunk(0, 17)
            .Chunk(19, 36)
            .Chunk(34.5f, 36)
            .Chunk(52, 56)
            .Chunk(52, 71.5f)
            .Chunk(33.5f, 90)
            .Chunk(18, 90)
            .Chunk(-1, 113)
            .Chunk(-1, 140, isAside: true)
            .Chunk(15, 140, isAside: true)
            .Chunk(31, 140, isAside: true);
        // Scattering has to wait until the chunks are in.
        ScatterLetters(cave);
        PostGalleryCamps.Furnish(cave, Desk, Hatch, Notice, Guard);
        return life.Finish(PlaceLooks.PostGallery, entrance: new(0, .5f));
    }

    private static void LightWays(CaveBuilder cave)
    {
        foreach (
            var (x, z) in ((float, float)[])
                [
                    (26.8f, 42.8f),
                    (26.8f, 29.2f),
                    (60, 63.4f),
                    (44.2f, 64),
                    (25.8f, 97),
                    (25.8f, 83),
                    (-5, 121.8f),
                    (3.2f, 121.8f),
                    (-5.4f, 131.6f),
                    (3.2f, 131.6f),
                    (23, 147.2f),
                    (7, 147.2f),
                    (38.4f, 133),
                ]
        )
            Lamp(cave, x, z);
        // A box's facing comes from the fraction of its x: the whole number 23 gives 0 * 40 - 20 =
        // -20 degrees.
        LetterBox(cave, 23, 133);
    }
}

using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.PlaceKit;
using static Torvik.Content.Floors.PostGalleryRooms;

namespace Torvik.Content.Floors;

/// <summary>
/// The second floor in its other layout: a gallery round a chasm instead of one long way. The better ore is on the
/// island in its middle, in sight from the first camp on, and the guard stands in front of the bridge. Both sides lead
/// there.
/// </summary>
[Content]
public static class PostGalleryRing
{
    /// <summary>World units from the middle to the ways at both sides.</summary>
    private const float Side = 41;

    private static readonly Vector2 Desk = new(0, 36);
    private static readonly Vector2 Hatch = new(Side, 37);
    private static readonly Vector2 Notice = new(Side, 90);
    private static readonly Vector2 Guard = new(0, 97);

    private static readonly FloorPlan Plan = new FloorPlan()
        .Room(0, 0, 8.5f)
        .Way(9, new(0, 0), new(0, 36))
        .Hall(0, 17, 15.5f, 15.5f)
        .Room(Desk.X, Desk.Y, 11)
        .Hall(0, 39.25f, Side * 2, 15.5f)
        .Room(Hatch.X, Hatch.Y, 11)
        .Room(-Side, 38, 9)
        .Hall(Side, 62.5f, 15.5f, 50)
        .Hall(-Side, 62.5f, 15.5f, 50)
        .Room(Notice.X, Notice.Y, 11)
        .Room(-Side, 88, 9)
        .Hall(0, 85.75f, Side * 2, 15.5f)
        .Room(Guard.X, Guard.Y, 14)
        .Storeys(Hatch)
        .Hall(0, 62.5f, 54, 18)
        .Chasm(6.5f, new(-30, 50.25f), new(30, 50.25f), new(30, 74.75f), new(-30, 74.75f), new(-30, 50.25f))
        .Way(3.6f, new(0, 68), new(0, 81));

    private static readonly CaveGround Ground = new("Post Gallery ring", Plan, Stone);

    public static GameObject PostGalleryRingCave()
    {
        var cave = new CaveBuilder("Post Gallery", Plan, Ground, Stone, seed: 2);
        cave.PaidBridge("post_gallery_bridge", floor: 1, 0, 74.45f, facing: 180);
        Entrance(cave);
        SortingHall(cave, Desk);
        MailHatch(cave, Hatch);
        cave.Waypoint(-Side, 90);
        NoticeHall(cave, Notice);
        cave.RelicRock(12, -Side, 37);
        GuardRoom(cave, Guard);
        LightWays(cave);
        // A player who steps up to the edge sees what he is missing.
        foreach (var side in (float[])[-1, 1])
            cave.Vista(side * 20, 45.6f, new(24, 4), ahead: 6.5f);
        var life = Begin(cave)
            .Chunk(0, 17)
            .Chunk(20, 39.25f)
            .Chunk(-20, 39.25f, inAnyOrder: true)
            .Chunk(Side, 56, inAnyOrder: true)
            .Chunk(Side, 71.5f, inAnyOrder: true)
            .Chunk(-Side, 55, inAnyOrder: true)
            .Chunk(-Side, 70.5f, inAnyOrder: true)
            .Chunk(-22, 86, inAnyOrder: true)
            .Chunk(-18, 62.5f, isAside: true)
            .Chunk(0, 61, isAside: true)
            .Chunk(18, 62.5f, isAside: true);
        ScatterLetters(cave);
        PostGalleryCamps.Furnish(cave, Desk, Hatch, Notice, Guard);
        return life.Finish(PlaceLooks.PostGallery, entrance: new(0, .5f));
    }

    private static void LightWays(CaveBuilder cave)
    {
        foreach (var side in (float[])[-1, 1])
        {
            // Along the edge, so that nobody takes the dark for ground.
            foreach (var (x, z) in ((float, float)[])[(12, 46), (28, 45.6f), (34.4f, 63.4f), (26, 79.4f), (5, 79.4f)])
                Lamp(cave, side * x, z);
            // Lamps on the island.
            foreach (var (x, z) in ((float, float)[])[(9, 54.6f), (25.6f, 62), (3, 70)])
                Lamp(cave, side * x, z);
        }
        // Letters that came after closing time, between the notice and the postmaster.
        foreach (var (x, z, facing) in ((float, float, float)[])[(18.6f, 86, 24), (23.6f, 90, -12), (27, 83.6f, 8)])
            cave.PutWide(PostGallery.PigeonHolesFull, x, z, 3.4f, 1, facing);
        cave.Put(PostGallery.LetterDrift, 21, 83, scale: 1.5f, facing: 40);
        cave.Put(PostGallery.LetterDrift, 28.4f, 88.6f, scale: 1.3f);
        LetterBox(cave, 18, 91);
        LetterBox(cave, -Side + 6, 32);
    }
}

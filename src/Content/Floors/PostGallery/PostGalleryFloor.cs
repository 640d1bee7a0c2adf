using Torvik.Content.Guidance;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>The second floor: pigeon-holes up to the roof, letters like drifts of snow, and a chasm with the better ore behind it.</summary>
[Content]
public static class PostGalleryFloor
{
    /// <summary>World units from one floor of the lift to the next.</summary>
    const float Storey = 4;

    static readonly CaveStone Stone = CaveStones.PostGallery;
    static readonly Color BoxLight = Color.Hex(0xFF6A4A);

    static readonly FloorPlan Plan = new FloorPlan()
        .Room(0, 0, 8.5f)
        .Way(9, new(0, 0), new(0, 35), new(52, 36), new(52, 90), new(-1, 90), new(-1, 139), new(35, 139))
        .Hall(0, 17, 15.5f, 15.5f)
        .Room(0, 36, 11)
        .Hall(19, 36, 15.5f, 15.5f)
        .Hall(34.5f, 36, 15.5f, 15.5f)
        .Room(52, 37, 11)
        .Hall(52, 56, 15.5f, 15.5f)
        .Hall(52, 71.5f, 15.5f, 15.5f)
        .Room(52, 90, 11)
        .Hall(33.5f, 90, 15.5f, 15.5f)
        .Hall(18, 90, 15.5f, 15.5f)
        .Room(-2, 91, 14)
        .Hall(-1, 113, 15.5f, 15.5f)
        .Hall(-1, 124, 18, 12)
        .Hall(-1, 140, 15.5f, 15.5f)
        .Hall(15, 140, 15.5f, 15.5f)
        .Hall(31, 140, 15.5f, 15.5f)
        // The lift stands in a bay; two storeys hang over the hall.
        .Way(6.6f, new(58, 38), new(64.6f, 38))
        .Room(78, 36, 6, height: Storey)
        .Room(70.5f, 51, 5.2f, height: Storey * 2)
        .Chasm(6.5f, new(-16, 126.5f), new(14, 126.5f))
        .Way(3.6f, new(-1, 120), new(-1, 134));

    static readonly CaveGround Ground = new("Post Gallery floor", Plan, Stone);

    public static GameObject PostGalleryCave()
    {
        var cave = new CaveBuilder("Post Gallery", Plan, Ground, Stone, seed: 2);
        cave.PaidBridge("post_gallery_bridge", floor: 1, -1, 126.8f);
        FurnishEntrance(cave);
        FurnishSortingHall(cave);
        FurnishMailHatch(cave);
        FurnishNoticeHall(cave);
        FurnishGuardRoom(cave);
        FurnishBridge(cave);
        var life = new CaveLife("post_gallery", cave, floor: 1, side: 7)
        {
            Dress = [RockDress.Posted],
            Keepsakes =
            [
                new(PostGallery.ReadingLamp, Room: .8f, Scale: 1.3f, Light: Stone.Lamps),
                new(PostGallery.LetterBox, Scale: 1.2f),
                new(PostGallery.LetterDrift, Scale: .8f),
                new(PostGallery.PigeonHoles, Room: 1.2f, Scale: .9f),
            ],
        }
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
        ScatterLetters(cave);
        PostGalleryCamps.Furnish(cave);
        return life.Finish(PlaceLooks.PostGallery, entrance: new(0, .5f));
    }

    static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-5.4f, 3.4f);
        Lamp(cave, 5.6f, 5.4f);
        Lamp(cave, -6.8f, -2.6f);
        LetterBox(cave, 6.8f, .6f);
        cave.Sign("sign_post_gallery", 4.4f, -5.6f);
        Lamp(cave, -8, 25.6f);
        Lamp(cave, 7.4f, 9);
    }

    /// <summary>Where the first clerks sort: rows of desks before a wall of pigeon-holes.</summary>
    static void FurnishSortingHall(CaveBuilder cave)
    {
        Desk(cave, -4.4f, 41, 6);
        Desk(cave, 3.4f, 41.6f, -6);
        Desk(cave, -6.6f, 33, 12);
        Lamp(cave, -.6f, 43);
        Lamp(cave, -9, 38);
        Lamp(cave, 8.6f, 42.6f);
        LetterBox(cave, 7, 29);
        Lamp(cave, 26.8f, 42.8f);
        Lamp(cave, 26.8f, 29.2f);
    }

    static void FurnishMailHatch(CaveBuilder cave)
    {
        cave.PutWide(PostGallery.MailHatch, 52, 46, 3.4f, .9f);
        cave.Put(PostGallery.LetterDrift, 49, 44, scale: 1.3f);
        cave.Put(PostGallery.LetterDrift, 55.4f, 44.4f, scale: 1.15f, facing: 70);
        FurnishStoreys(cave);
        cave.Sign("sign_lift", 59.4f, 42.6f);
        Desk(cave, 45.2f, 42, 16);
        LetterBox(cave, 46, 30.4f);
        Lamp(cave, 47.6f, 46);
        Lamp(cave, 60.6f, 33.4f);
        Lamp(cave, 44.4f, 35);
        Lamp(cave, 60, 63.4f);
        Lamp(cave, 44.2f, 64);
        cave.Waypoint(47.4f, 84.8f);
    }

    static void FurnishNoticeHall(CaveBuilder cave)
    {
        cave.PutWide(CaveMachines.SignBoard, 52, 97.6f, 3, .5f);
        Desk(cave, 57.8f, 95.6f, -20);
        cave.RelicRock(12, 57.4f, 88);
        Lamp(cave, 48.6f, 98.6f);
        Lamp(cave, 61, 90);
        Lamp(cave, 58, 82.6f);
        LetterBox(cave, 45.6f, 96.6f);
        Lamp(cave, 25.8f, 97);
        Lamp(cave, 25.8f, 83);
    }

    static void FurnishGuardRoom(CaveBuilder cave)
    {
        foreach (var x in (float[])[-10, -2, 6])
            Desk(cave, x, 101 - MathF.Abs(x + 2) * .3f, (x + 2) * -1.6f);
        cave.PutWide(RepossessionYard.QueueRope, -12, 84, 4, .6f, facing: 60);
        cave.PutWide(RepossessionYard.QueueRope, 5, 80.6f, 4, .6f, facing: -30);
        LetterBox(cave, -13.4f, 94);
        LetterBox(cave, 9.4f, 99);
        Lamp(cave, -6, 102.4f);
        Lamp(cave, 2, 102.4f);
        Lamp(cave, -13.4f, 88);
        Lamp(cave, -6, 79.4f);
        Lamp(cave, 4.6f, 79);
        cave.Reward(CaveList.RepossessionYard, -2, 96);
    }

    static void FurnishBridge(CaveBuilder cave)
    {
        Lamp(cave, -5, 121.8f);
        Lamp(cave, 3.2f, 121.8f);
        Lamp(cave, -5.4f, 131.6f);
        Lamp(cave, 3.2f, 131.6f);
        Lamp(cave, 23, 147.2f);
        Lamp(cave, 7, 147.2f);
        Lamp(cave, 38.4f, 133);
        LetterBox(cave, 23, 133);
    }

    static void ScatterLetters(CaveBuilder cave)
    {
        cave.AlongWalls(
            [PostGallery.PigeonHoles, PostGallery.PigeonHolesFull],
            spacing: 3.3f,
            chance: .8f,
            width: 3.3f,
            depth: .8f,
            storeys: 2
        );
        cave.Scatter(
            [PostGallery.LetterDrift, PostGallery.LetterDriftLow],
            spacing: 4,
            chance: .55f,
            from: .2f,
            to: 2,
            least: .8f,
            most: 1.5f
        );
        cave.Scatter([PostGallery.Letters], spacing: 2.9f, chance: .6f, from: .6f, patchy: .4f);
        cave.ScatterStones();
        cave.LightUpRock([PostGallery.ReadingLamp], [PostGallery.LetterBox, PostGallery.LetterDriftLow]);
    }

    /// <summary>What nobody has collected since the lift was oiled: a chest on the first storey, its key on the second.</summary>
    static void FurnishStoreys(CaveBuilder cave)
    {
        const float X = 65;
        const float Z = 38;
        const float Floor = .2f;

        cave.Put(PostGallery.LiftShaft, X, Z);
        cave.Keep(X, Z, 2.6f);
        cave.Ride(
            "post_gallery_lift",
            new GameObject("Platform") { new MeshRenderer { Model = PostGallery.LiftPlatform } },
            seconds: 2,
            new IntRemoteValue("post_gallery_lift_cost", 25),
            new(new(X, Floor, Z), Ring: new(60.4f, Z), Landing: new(57, Z)),
            new(new(X, Storey + Floor, Z), Ring: new(74, 37), Landing: new(77.4f, 36)),
            new(new(X, Storey * 2 + Floor, Z), Ring: new(68.4f, 48), Landing: new(70.4f, 51))
        );
        foreach (var ring in (Vector2[])[new(74, 37), new(68.4f, 48)])
        {
            var place = cave.OnGround(ring);
            cave.Root.Add(new GameObject("Way down", at: place) { Guide.WayDown(place.Y) });
        }
        cave.LockedChest("post_gallery_locked_chest", chest: new(80.6f, 39), key: new(72.6f, 54));
        Lamp(cave, 77.6f, 41.4f);
        Lamp(cave, 83, 33.6f);
        Lamp(cave, 67, 54);
        Lamp(cave, 74.8f, 50);
    }

    static void Desk(CaveBuilder cave, float x, float z, float facing) =>
        cave.PutWide(PostGallery.SortingDesk, x, z, 3.4f, 1.5f, facing);

    static void LetterBox(CaveBuilder cave, float x, float z)
    {
        cave.Put(PostGallery.LetterBox, x, z, room: .8f, facing: x % 1 * 40 - 20);
        cave.Light(x, 1.6f, z - 1, BoxLight, 2.5f, 6, flicker: 0);
    }

    static void Lamp(CaveBuilder cave, float x, float z)
    {
        cave.Put(PostGallery.ReadingLamp, x, z, room: .5f);
        cave.Light(x, 2.6f, z, Stone.Lamps, 4.4f, 14, flicker: .03f);
    }
}

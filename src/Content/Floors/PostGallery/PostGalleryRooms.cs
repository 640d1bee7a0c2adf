using Torvik.Content.Guidance;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>
/// The rooms of the second floor, in each of its layouts. Each is furnished round its middle, and its saved state stays
/// when the layout changes.
/// </summary>
internal static class PostGalleryRooms
{
    /// <summary>World units from one floor of the lift to the next.</summary>
    private const float Storey = 4;

    public static readonly CaveStone Stone = CaveStones.PostGallery;
    private static readonly Color BoxLight = Color.Hex(0xFF6A4A);

    /// <summary>
    /// World units between furniture and a chasm. With less, players would try to pass, and have too little room for
    /// it.
    /// </summary>
    private const float WayAlongEdge = 3.6f;

    /// <summary>The lift beside the mail hatch stands in a bay; two storeys hang over the hall behind it.</summary>
    public static FloorPlan Storeys(this FloorPlan plan, Vector2 hatch) =>
        plan.Way(6.6f, hatch + new Vector2(6, 1), hatch + new Vector2(12.6f, 1))
            .Room(hatch.X + 26, hatch.Y - 1, 6, height: Storey)
            .Room(hatch.X + 18.5f, hatch.Y + 14, 5.2f, height: Storey * 2);

    public static CaveLife Begin(CaveBuilder cave) =>
        new("post_gallery", cave, floor: 1, side: 7)
        {
            IsWay = place => cave.Plan.PitAt(place) > -WayAlongEdge,
            Dress = [RockDress.Posted],
            Keepsakes =
            [
                new(PostGallery.ReadingLamp, Room: .5f, Scale: 1.3f, Light: Stone.Lamps),
                new(PostGallery.LetterBox, Scale: 1.2f),
                new(PostGallery.LetterDrift, Scale: .8f),
                new(PostGallery.PigeonHoles, Room: 1.2f, Scale: .9f),
            ],
        };

    public static void Entrance(CaveBuilder cave)
    {
        cave.Home(-5.4f, 3.4f);
        Lamp(cave, 5.6f, 5.4f);
        Lamp(cave, -6.8f, -2.6f);
        LetterBox(cave, 6.8f, .6f);
        cave.Sign("sign_post_gallery", 4.4f, -5.6f);
        Lamp(cave, -8, 25.6f);
        Lamp(cave, 7.4f, 9);
    }

    /// <summary>The hall where the first clerks sort: rows of desks in front of a wall of pigeon-holes.</summary>
    public static void SortingHall(CaveBuilder cave, Vector2 middle)
    {
        var (x, z) = (middle.X, middle.Y);
        Desk(cave, x - 4.4f, z + 5, 6);
        Desk(cave, x + 3.4f, z + 5.6f, -6);
        Desk(cave, x - 6.6f, z - 3, 12);
        Lamp(cave, x - .6f, z + 7);
        Lamp(cave, x - 9, z + 2);
        Lamp(cave, x + 8.6f, z + 6.6f);
        LetterBox(cave, x + 7, z - 7);
    }

    public static void MailHatch(CaveBuilder cave, Vector2 middle)
    {
        var (x, z) = (middle.X, middle.Y);
        cave.PutWide(PostGallery.MailHatch, x, z + 9, 3.4f, .9f);
        cave.Put(PostGallery.LetterDrift, x - 3, z + 7, scale: 1.3f);
        cave.Put(PostGallery.LetterDrift, x + 3.4f, z + 7.4f, scale: 1.15f, facing: 70);
        FurnishStoreys(cave, middle);
        cave.Sign("sign_lift", x + 7.4f, z + 5.6f);
        Desk(cave, x - 6.8f, z + 5, 16);
        LetterBox(cave, x - 6, z - 6.6f);
        Lamp(cave, x - 4.4f, z + 9);
        Lamp(cave, x + 8.6f, z - 3.6f);
        Lamp(cave, x - 7.6f, z - 2);
    }

    public static void NoticeHall(CaveBuilder cave, Vector2 middle)
    {
        var (x, z) = (middle.X, middle.Y);
        cave.PutWide(CaveMachines.SignBoard, x, z + 7.6f, 3, .5f);
        Desk(cave, x + 5.8f, z + 5.6f, -20);
        Lamp(cave, x - 3.4f, z + 8.6f);
        Lamp(cave, x + 9, z);
        Lamp(cave, x + 6, z - 7.4f);
        LetterBox(cave, x - 6.4f, z + 6.6f);
    }

    /// <summary>The room of the postmaster, with the rune of the next floor.</summary>
    public static void GuardRoom(CaveBuilder cave, Vector2 middle)
    {
        var (x, z) = (middle.X, middle.Y);
        foreach (var aside in (float[])[-8, 0, 8])
            Desk(cave, x + aside, z + 10 - MathF.Abs(aside) * .3f, aside * -1.6f);
        cave.PutWide(RepossessionYard.QueueRope, x - 10, z - 7, 4, .6f, facing: 60);
        cave.PutWide(RepossessionYard.QueueRope, x + 7, z - 10.4f, 4, .6f, facing: -30);
        LetterBox(cave, x - 11.4f, z + 3);
        LetterBox(cave, x + 11.4f, z + 8);
        Lamp(cave, x - 4, z + 11.4f);
        Lamp(cave, x + 4, z + 11.4f);
        Lamp(cave, x - 11.4f, z - 3);
        Lamp(cave, x - 4, z - 11.6f);
        Lamp(cave, x + 6.6f, z - 12);
        cave.Reward(CaveList.RepossessionYard, x, z + 5);
    }

    /// <summary>Comes after the rocks.</summary>
    public static void ScatterLetters(CaveBuilder cave)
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

    /// <summary>
    /// The things that nobody has collected since the lift was oiled: a chest on the first storey, its key on the
    /// second.
    /// </summary>
    private static void FurnishStoreys(CaveBuilder cave, Vector2 hatch)
    {
        const float Floor = .2f;

        var lift = hatch + new Vector2(13, 1);
        cave.Put(PostGallery.LiftShaft, lift.X, lift.Y);
        cave.Keep(lift.X, lift.Y, 2.6f);
        Vector2[] waysDown = [hatch + new Vector2(22, 0), hatch + new Vector2(16.4f, 11)];
        var ride = cave.Ride(
            "post_gallery_lift",
            new GameObject("Platform") { new MeshRenderer { Model = PostGallery.LiftPlatform } },
            GameSounds.CageRattles,
            seconds: 2,
            new IntRemoteValue("post_gallery_lift_cost", 25) { Least = 0 },
            new(At(0), Ring: hatch + new Vector2(8.4f, 1), Landing: hatch + new Vector2(5, 1)),
            new(At(1), Ring: waysDown[0], Landing: hatch + new Vector2(25.4f, -1)),
            new(At(2), Ring: waysDown[1], Landing: hatch + new Vector2(18.4f, 14))
        );
        // The lift's first ring lies in the camp. It would carry off a player who catches his breath there in the midst
        // of the fight.
        ride.TravelPoints[0].Trigger.RestsDuring = Unrest.Fight;
        foreach (var ring in waysDown)
        {
            var place = cave.OnGround(ring);
            cave.Root.Add(new GameObject("Way down", at: place) { Guide.WayDown(place.Y) });
        }
        cave.LockedChest(
            "post_gallery_locked_chest",
            chest: hatch + new Vector2(28.6f, 2),
            key: hatch + new Vector2(20.6f, 17)
        );
        foreach (var (x, z) in ((float, float)[])[(25.6f, 4.4f), (31, -3.4f), (15, 17), (22.8f, 13)])
            Lamp(cave, hatch.X + x, hatch.Y + z);

        Vector3 At(int storey) => new(lift.X, Storey * storey + Floor, lift.Y);
    }

    private static void Desk(CaveBuilder cave, float x, float z, float facing) =>
        cave.PutWide(PostGallery.SortingDesk, x, z, 3.4f, 1.5f, facing);

    public static void LetterBox(CaveBuilder cave, float x, float z)
    {
        cave.Put(PostGallery.LetterBox, x, z, room: .8f, facing: x % 1 * 40 - 20);
        cave.Light(x, 1.6f, z - 1, BoxLight, 2.5f, 6, flicker: 0);
    }

    public static void Lamp(CaveBuilder cave, float x, float z)
    {
        cave.Put(PostGallery.ReadingLamp, x, z, room: .5f);
        cave.Light(x, 2.6f, z, Stone.Lamps, 4.4f, 14, flicker: .03f);
    }
}

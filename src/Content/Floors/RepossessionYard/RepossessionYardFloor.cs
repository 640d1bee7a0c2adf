/*
 * Builds the third floor's cave and hands it back as one object. Plan lays out the ground as
 * halls, rooms and ways in x and z, and Ground and the CaveBuilder are both made from it, so the
 * furniture's coordinates make sense only against that plan. RepossessionYardCave passes one
 * builder from method to method, and each puts its part of the floor into it. Fixed pieces go in
 * first, then the furniture along the walls, then the camps, and Finish closes the work.
 */
using Torvik.Content.Bosses;
using Torvik.Content.Enemies;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Enemies.Spawning;
using Torvik.Manipulators;

namespace Torvik.Content.Floors;

/// <summary>
/// The third floor: three lanes between impounded furniture, which meet in front of the Bailiff's court.
/// </summary>
[Content]
public static class RepossessionYardFloor
{
    /// <summary>
    /// How far the two side lanes lie from the middle one, which runs along x 0. The camps at x -22
    /// and 22, several carpets and the mattresses are written as plain numbers, so they don't
    /// follow when this changes.
    /// </summary>
    private const float Lane = 22;

    private static readonly CaveStone Stone = CaveStones.RepossessionYard;

    /// <summary>
    /// The side lanes end at z 92 in the wide hall, and the middle one alone goes on to the
    /// Bailiff's room at z 129. The chasm cuts the way to the hall at 60.5, 84, and the narrow last
    /// way crosses it at 37, 92, where FurnishBridge puts the bridge, so these must move together.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan()
        .Hall(0, 1, 58, 15)
        .Way(8, new(-Lane, 0), new(-Lane, 92))
        .Way(8, new(0, 0), new(0, 125))
        .Way(8, new(Lane, 0), new(Lane, 92))
        .Way(7, new(-Lane, 37), new(Lane, 37))
        .Hall(0, 18, 15.5f, 15.5f)
        .Hall(-Lane, 18, 15.5f, 15.5f)
        .Hall(Lane, 18, 15.5f, 15.5f)
        .Room(0, 37, 11)
        .Hall(-Lane, 36, 15.5f, 15.5f)
        .Hall(Lane, 36, 15.5f, 15.5f)
        .Hall(0, 57, 15.5f, 15.5f)
        .Room(-Lane, 55, 10.5f)
        .Room(Lane, 55, 10.5f)
        .Hall(-Lane, 74, 15.5f, 15.5f)
        .Hall(0, 74, 15.5f, 15.5f)
        .Hall(Lane, 74, 15.5f, 15.5f)
        .Hall(0, 92, 62, 15)
        .Room(0, 129, 24)
        .Way(7, new(-31, 129), new(31, 129))
        .Way(7, new(0, 129), new(0, 159))
        .Way(9, new(28, 92), new(44, 92))
        .Hall(60.5f, 84, 34, 34)
        .Chasm(6.5f, new(37, 80), new(37, 104))
        .Way(3.6f, new(31, 92), new(44, 92));

    /// <summary>
    /// Static fields are set in the order in which they are written, so this must stay below Plan
    /// and Stone; above them it would be built from fields that are not yet set.
    /// </summary>
    private static readonly CaveGround Ground = new("Repossession Yard floor", Plan, Stone);

    public static GameObject RepossessionYardCave()
    {
        var cave = new CaveBuilder("Repossession Yard", Plan, Ground, Stone, seed: 3);
        FurnishEntrance(cave);
        FurnishLanes(cave);
        FurnishYard(cave);
        FurnishCourt(cave);
        FurnishBridge(cave);
        // It flings players over the queue, or into the middle lane behind the loading ramp.
        cave.Slingshot(new(-Lane - 2.2f, 46.8f), landing: new(-Lane, 64.2f), new Vector2(0, 65.6f));
        // The life of the cave is begun here but finished on the last line, when carpets, wall
        // furniture and camps are in place. The first nine chunks stand at the centres of the nine
        // halls of 15.5 by 15.5 in Plan, and the four set aside share the hall beyond the bridge,
        // so a hall that moves must take its chunks along.
        var life = new CaveLife("repossession_yard", cave, floor: 2, side: 7)
        {
            Dress = [RockDress.Impounded],
            Keepsakes =
            [
                new(RepossessionYard.GrandfatherClock),
                new(TownProps.Lantern, Room: .7f, Light: Stone.Lamps),
                new(RepossessionYard.Armchair),
                new(RepossessionYard.WardrobeBlue, Room: 1.2f),
                new(RepossessionYard.Wardrobe, Room: 1.2f),
                new(RepossessionYard.FurnitureStack, Room: 1.3f, Scale: .8f),
                new(RepossessionYard.WardrobeGreen, Room: 1.2f),
            ],
        }
            .Chunk(0, 18)
            .Chunk(-Lane, 18, inAnyOrder: true)
            .Chunk(Lane, 18, inAnyOrder: true)
            .Chunk(-Lane, 36, inAnyOrder: true)
            .Chunk(Lane, 36, inAnyOrder: true)
            .Chunk(0, 57, inAnyOrder: true)
            .Chunk(-Lane, 74, inAnyOrder: true)
            .Chunk(0, 74, inAnyOrder: true)
            .Chunk(Lane, 74, inAnyOrder: true)
            .Chunk(52, 92, isAside: true)
            .Chunk(52, 76, isAside: true)
            .Chunk(68, 92, isAside: true)
            .Chunk(68, 76, isAside: true)
            // Ore that the removal men have put aside for themselves.
            .Vein(-30.6f, 129.4f)
            .Vein(30.6f, 129.4f);
        // Comes before AlongWalls, so that the ground which LayCarpets keeps round each carpet is
        // already claimed when the walls are filled.
        LayCarpets(cave);
        cave.AlongWalls(
            [
                RepossessionYard.Wardrobe,
                RepossessionYard.WardrobeBlue,
                RepossessionYard.GrandfatherClock,
                RepossessionYard.WardrobeGreen,
                RepossessionYard.Armchair,
            ],
            spacing: 2.9f,
            chance: .75f,
            width: 2.6f,
            depth: 1.4f
        );
        cave.ScatterStones();
        cave.LightUpRock(
            [MineProps.Brazier],
            [RepossessionYard.Armchair, RepossessionYard.GrandfatherClock],
            Stone.Accent
        );
        RepossessionYardCamps.Furnish(cave);
        return life.Finish(PlaceLooks.RepossessionYard, entrance: new(0, .5f));
    }

    /// <summary>
    /// The entrance hall is 15 deep around z 1 and so ends at z 8.5; the three lantern ropes hang
    /// just inside that edge, one over the mouth of each lane.
    /// </summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-6.4f, -2.6f);
        cave.Sign("sign_repossession_yard", 6.6f, 6.2f);
        Stack(cave, -12.4f, 5.4f, 10);
        Stack(cave, 12.4f, 5.4f, -10);
        Street(cave, -Lane, 8.2f);
        Street(cave, Lane, 8.2f);
        Street(cave, 0, 8.4f);
        cave.Heap(7, -3.6f, .9f, RepossessionYard.Armchair, RepossessionYard.GrandfatherClock);
        cave.PutWide(RepossessionYard.Bed, -14, -2.6f, 2, 3.6f, facing: 28);
        cave.PutWide(RepossessionYard.BedBlue, 16, -2.4f, 2, 3.6f, facing: -24);
    }

    /// <summary>
    /// Lantern ropes mark both ends of each camp's room. The loading ramp's room has a radius of 11
    /// around z 37 and reaches from 26 to 48, so its ropes hang at 27.4 and 47.4; the side rooms
    /// reach from 44.5 to 65.5 and have theirs at 45.4 and 65.
    /// </summary>
    private static void FurnishLanes(CaveBuilder cave)
    {
        // The loading ramp, the queue and the lane of wardrobes.
        Street(cave, 0, 27.4f);
        cave.Heap(-6.6f, 42, .7f, MineProps.Crate, MineProps.Crate, MineProps.Barrel);
        Stack(cave, 5.8f, 43.6f, -8);
        Street(cave, 0, 47.4f);
        // The ropes stand 4 apart along the lane and change sides, at x -24.4, -18.6 and -24.4, so
        // the queue has to wind.
        foreach (var (x, z) in ((float, float)[])[(-2.4f, 50.4f), (3.4f, 54.4f), (-2.4f, 58.4f)])
            cave.PutWide(RepossessionYard.QueueRope, x - Lane, z, 4, .6f);
        Street(cave, -Lane, 45.4f);
        Street(cave, -Lane, 65);
        // The offsets leave a gap in the middle of the lane, and the outer wardrobes stand further
        // back and turn more, which bends the row into an arc. At -6.4 a wardrobe comes to 15.6,
        // 58.36 and faces 12.8; at -3.6 it comes to 18.4, 59.34 and faces 7.2.
        foreach (var x in (float[])[-6.4f, -3.6f, 3.8f, 6.6f])
            cave.PutWide(
                x < 0 ? RepossessionYard.WardrobeGreen : RepossessionYard.Wardrobe,
                Lane + x,
                60.6f - MathF.Abs(x) * .35f,
                2.5f,
                1.5f,
                facing: -x * 2
            );
        cave.RelicRock(15, Lane + 5.6f, 53);
        Street(cave, Lane, 45.4f);
        Street(cave, Lane, 65);
        Street(cave, 0, 65.4f);
    }

    private static void LayCarpets(CaveBuilder cave)
    {
        // A carpet with a greater z counts as lying in the court. The last one before it lies at z
        // 94 and the first one in it at 118.
        const float Court = 110;

        // A carpet's place also picks its pattern, so the floor looks the same each time. Before
        // the court the index is the whole part of |x + z| modulo 3: -17, 1 gives 16 and so index
        // 1. In the court it is 1 plus |x| modulo 2, so -9 gives 2, 8 gives 1, and index 0 cannot
        // come up.
        foreach (
            var (x, z, facing) in ((float, float, float)[])
                [
                    (3, -3, 12),
                    (-17, 1, -20),
                    (19, 2, 16),
                    (-2.6f, 35, 24),
                    (4, 39, -12),
                    (-Lane, 51, 4),
                    (Lane + 1, 54, -14),
                    (-5, 93, 14),
                    (4, 89.4f, -8),
                    (-20, 92, 18),
                    (24, 94, -24),
                    (-8, 124, 30),
                    (8, 123, -30),
                    (0, 129, 0),
                    (-9, 135, -24),
                    (9, 135, 24),
                    (0, 139, 2),
                    (0, 118, -3),
                ]
        )
        {
            // In the Bailiff's court only what hurts is red.
            var carpet = RepossessionYard.Carpets[z > Court ? 1 + (int)MathF.Abs(x) % 2 : (int)MathF.Abs(x + z) % 3];
            cave.Put(carpet, x, z, facing: facing, scale: 1.15f);
            cave.Keep(x, z, 3);
        }
        // The four mattresses below each stand 4.6 in x from one of these traps, on the side of
        // the middle lane: -12.4 goes with -17, 14.4 with 19, -15.4 with -20 and 19.4 with 24.
        // Whoever moves one must move the other.
        HideSilver(cave);
        // Each mattress is one leap away from hidden silver, and carries players over it.
        cave.Mattress(-12.4f, 1.4f);
        cave.Mattress(14.4f, 2.4f);
        cave.Mattress(-15.4f, 91.8f);
        cave.Mattress(19.4f, 93.8f);
        cave.DayShaft(0, 37);
        cave.DayShaft(-2, 130);
        cave.DayShaft(-13, 127);
        cave.DayShaft(13, 127);
        cave.DayShaft(4, 93);
        cave.DayShaft(3, 0);
    }

    /// <summary>Hides silver under some of the carpets on the way, and under those on which the staff waits.</summary>
    private static void HideSilver(CaveBuilder cave)
    {
        const float Radius = 1.9f;

        // The sum is taken before it is passed on, so the first trap gets .7, the second 1.4 and
        // the eighth 5.6, and they don't all keep the same time. The places repeat eight of the
        // carpets in LayCarpets; a carpet that moves without its entry here leaves the silver
        // uncovered.
        var delay = 0f;
        foreach (
            var (x, z) in ((float, float)[])
                [(-17, 1), (19, 2), (-2.6f, 35), (-Lane, 51), (Lane + 1, 54), (-20, 92), (4, 89.4f), (24, 94)]
        )
            cave.Stand(
                Traps.Spikes(RepossessionYard.Silver, RepossessionYard.SilverHeight, Radius, delay += .7f),
                x,
                z
            );
    }

    /// <summary>Furnishes the yard with one windmill, impounded for turning without a permit.</summary>
    private static void FurnishYard(CaveBuilder cave)
    {
        // The sails are an object of their own, hung on the mill, so that the Rotator turns them
        // about z while the mill stands still, and so that they follow the mill's place and
        // facing.
        var mill = cave.Put(RepossessionYard.Windmill, 13, 96.4f, room: 3, facing: -14);
        mill.Add(
            new GameObject("Sails", RepossessionYard.WindmillSailsPlace)
            {
                new MeshRenderer { Model = RepossessionYard.WindmillSails },
                new Rotator { RotationSpeed = new(0, 0, 22) },
            }
        );
        cave.Light(11.6f, 3, 92, Stone.Accent, 5, 11);
        Stack(cave, -13, 96.6f, 8);
        Stack(cave, -24, 95.8f, 14);
        Street(cave, -18, 90);
        Street(cave, 22, 90);
        // This rope hangs in the neck between the wide hall, which ends at z 99.5, and the
        // Bailiff's room, which begins at 105.
        Street(cave, 0, 102);
        cave.PutWide(RepossessionYard.Bed, -8, 88.6f, 2, 3.6f, facing: 40);
        cave.Waypoint(-5.6f, 96.6f);
    }

    /// <summary>The Bailiff's court: furniture to the roof all round, four ways out, nothing in the middle.</summary>
    private static void FurnishCourt(CaveBuilder cave)
    {
        // Lies inside the room's radius of 24, so the ring of furniture stands in front of the
        // rock.
        const float Radius = 20.6f;

        // The half step puts the twelve pieces at 15, 45, 75 degrees and so on, which leaves 0,
        // 90, 180 and 270 free for the four ways out. Sines of -.71 and -.97, on the side where
        // players come in, give four heaps; the other eight places get stacks, as -.26 is still
        // above the limit.
        for (var i = 0; i < 12; i++)
        {
            var angle = (i + .5f) / 12 * MathF.Tau;
            var (sine, cosine) = MathF.SinCos(angle);
            var (x, z) = (cosine * Radius, 129 + sine * Radius);
            if (sine > -.3f)
                Stack(cave, x, z, -cosine * 40);
            else
                cave.Heap(x, z, .8f, RepossessionYard.Armchair, MineProps.Crate);
        }
        foreach (var (x, z) in ((float, float)[])[(-12, 116), (12, 116), (-16.4f, 134), (16.4f, 134), (0, 146)])
            Street(cave, x, z);
        // Perhaps he shouldn't have to carry everything alone.
        var court = BossCourt.Either(Court(), Court(new SpawnSet(Bouncers.OnFloor(2), 1)));
        cave.Stand(court, 0, 129, facing: 180);
        cave.Reward(CaveList.Drains, 0, 134, chunk: 14);
        // A player who has come this far need not walk back.
        cave.Home(0, 156.4f);
        // Both places lie beyond the round room, at the ends of the way that crosses it, beside
        // the veins at x -30.6 and 30.6.
        foreach (var side in (float[])[-1, 1])
        {
            cave.DayShaft(side * 28, 129.6f);
            cave.Light(side * 29, 2.6f, 131, Stone.Lamps, 4, 11);
        }
    }

    /// <summary>
    /// Without arguments the company is an empty array and the Bailiff stands alone. FurnishCourt
    /// makes one such zone and one with a single bouncer, and hands both to Either.
    /// </summary>
    private static GameObject Court(params SpawnSet[] company) =>
        BossCourt.Zone("bailiff", Bailiff.Template, at: new(0, 0, 4), turn: 180, company: company);

    private static void FurnishBridge(CaveBuilder cave)
    {
        // Stands where Plan's narrow way crosses the chasm; the two lights lie 6 to either side,
        // at x 31 and 43, one on each bank.
        cave.PaidBridge("repossession_yard_bridge", floor: 2, 37, 92, facing: 270);
        Street(cave, 60, 100);
        Street(cave, 60, 84);
        cave.Light(31, 3, 96, Stone.Accent, 5, 11);
        cave.Light(43, 3, 96, Stone.Accent, 5, 11);
    }

    /// <summary>
    /// Gives all stacks the same footprint of 6.4 by 2, so a change to the model's size needs one
    /// change here.
    /// </summary>
    private static void Stack(CaveBuilder cave, float x, float z, float facing) =>
        cave.PutWide(RepossessionYard.FurnitureStack, x, z, 6.4f, 2, facing);

    /// <summary>Lanterns on a rope between two posts, across a lane.</summary>
    private static void Street(CaveBuilder cave, float x, float z)
    {
        // Half the distance between the posts. The lanes are 8 wide, so at 4.1 from the middle the
        // posts stand just off the walkable strip.
        const float Post = 4.1f;

        cave.Put(RepossessionYard.LanternRope, x, z);
        foreach (var side in (float[])[-Post, Post])
            cave.Put(RepossessionYard.LanternPost, x + side, z, room: .35f);
        cave.Light(x, 4.2f, z, Stone.Accent.Mix(Stone.Lamps, .2f), 5, 14, flicker: .06f);
    }
}

/*
 * Builds the cave of the seventh floor from one FloorPlan and a set of hand-placed coordinates.
 * ColdFloorCave is the way in: it makes a CaveBuilder, passes it through the furnishing methods,
 * lays rocks with LayRocks, then adds what depends on them and finishes the returned CaveLife.
 * Plan, Aisle and the chunk grid are separate lists of numbers that describe the same streets and
 * bridges, so a change to one usually needs a change in the others. Stoves, villagers, floes,
 * frost and icicles come from ColdMachines, and the camps from ColdFloorCamps.
 */
using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Economy;
using Torvik.Machines;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>
/// The seventh floor: three sheets of open ice with the desks of an office on them, a channel and a rink.
/// </summary>
[Content]
public static class ColdFloorPlace
{
    /// <summary>World units from chunk to chunk, to the east and to the north.</summary>
    private const float Column = 27;
    private const float Row = 26;

    /// <summary>The place along z where the water of the third sheet runs.</summary>
    private const float Channel = 144;

    /// <summary>
    /// The middle of the last sheet along z, and the place of the chasm that cuts off its richer corner.
    /// </summary>
    private const float LastSheet = 123.5f;
    private const float Chasm = 36.5f;
    private const float WaterHeight = -.75f;

    /// <summary>
    /// A point on the ground: its Y is the world's z. It has to stay above Plan, which reads it
    /// while the static fields are set in the order of the text.
    /// </summary>
    private static readonly Vector2 Rink = new(121, 146);
    private static readonly CaveStone Stone = CaveStones.ColdFloor;

    /// <summary>
    /// The short ways after each chasm are its crossings, and match what is built there. Those at x
    /// 13.5 and 54 lie under the ice bridges of FurnishChannel (.5 and 2 columns of 27), and the
    /// one at LastSheet lies under the paid bridge. Move a bridge and its way together.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan { Wobble = 1.1f }
        .Room(0, 0, 9)
        .Way(10, new(0, 0), new(81, 0))
        .Hall(40.5f, 0, 49.5f, 19.5f)
        .Room(81, 0, 11)
        .Way(10, new(81, 0), new(81, 26))
        .Hall(54, 39, 76.5f, 47)
        .Room(-2, 45, 11)
        .Way(9, new(-2, 45), new(20, 39))
        .Way(10, new(-2, 45), new(-2, 78))
        .Hall(27, 91, 76.5f, 47)
        .Hall(81, 78, 24, 19.5f)
        .Room(81, 104, 11)
        .Way(10, new(81, 78), new(81, 130))
        .Way(8, new(54, 102), new(81, 102))
        .Hall(40.5f, Channel, 103.5f, 51.5f)
        .Way(10, new(81, Channel), new(96, 138), new(106, 127), Rink)
        .Room(Rink.X, Rink.Y, 24)
        .Way(10, Rink, new(LastSheet, 104))
        .Hall(LastSheet, 78, 49.5f, 73)
        .Hall(LastSheet, 21, 49.5f, 19.5f)
        .Way(9, new(LastSheet, 60), new(LastSheet, 21))
        .Chasm(6.2f, new(-16, Channel), new(71, Channel))
        .Way(5, new(13.5f, Channel - 6), new(13.5f, Channel + 6))
        .Way(5, new(54, Channel - 6), new(54, Channel + 6))
        .Chasm(6.5f, new(108, Chasm), new(139, Chasm))
        .Way(3.6f, new(LastSheet, 30), new(LastSheet, 43));

    /// <summary>The places where the carpet turns, from the entrance to the rink. It goes on below the rocks.</summary>
    private static readonly Vector2[] Aisle =
    [
        new(6, 0),
        new(81, 0),
        new(81, 38),
        new(-2, 38),
        new(-2, 90),
        new(63, 90),
        new(63, 102),
        new(81, 102),
        new(81, Channel),
        new(92, Channel),
    ];

    /// <summary>
    /// Needs Plan and Stone to be set already, so it has to stay below both of them.
    /// </summary>
    private static readonly CaveGround Ground = new("Cold Floor floor", Plan, Stone);

    /// <summary>
    /// The order matters. Furniture goes in before the rocks, because it moves them. LayFrost and
    /// LayCarpet keep their spots before ScatterFrost strews things about, and CoverRocks asks
    /// where rocks still stand, so it follows them all. Finish comes last, as it turns the life
    /// into the object to return.
    /// </summary>
    public static GameObject ColdFloorCave()
    {
        var cave = new CaveBuilder("Cold Floor", Plan, Ground, Stone, seed: 7);
        FurnishEntrance(cave);
        FurnishFrozenLift(cave);
        FurnishSkatingPost(cave);
        FurnishColdCall(cave);
        FurnishOffice(cave);
        FurnishChannel(cave);
        // Each set hangs over a way that runs north between two places: z 12.8 is on the way from
        // 0 to 26, 66.6 on the one from 45 to 78, and 116.8 on the one from 78 to 130.
        HangIcicles(cave, 81, 12.8f);
        HangIcicles(cave, -2, 66.6f);
        HangIcicles(cave, 81, 116.8f);
        FurnishRink(cave);
        FurnishLastSheet(cave);
        cave.PaidBridge("cold_floor_bridge", floor: 6, LastSheet, Chasm, facing: 180);
        var life = LayRocks(
            new("cold_floor", cave, floor: 6, side: 9)
            {
                Lamp = HelmetLamp.Low,
                Dress = [RockDress.Snowed],
                Keepsakes =
                [
                    new(ColdFloor.IceLamp, Room: .7f, Scale: 1.3f, Light: Stone.Lamps),
                    new(ColdFloor.WaterCooler, Scale: 1.3f),
                    new(ColdFloor.Colleague, Scale: 1.2f),
                    new(ColdFloor.CoatStand, Scale: 1.2f),
                    new(ColdFloor.DeskWithTea, Room: 1.3f),
                    new(ColdFloor.TelephoneBox, Room: 1.1f),
                    new(ColdFloor.FiledCabinet),
                ],
            }
        );
        LayFrost(cave);
        LayCarpet(cave);
        ScatterFrost(cave);
        CoverRocks(cave);
        ColdFloorCamps.Furnish(cave);
        return life.Finish(PlaceLooks.ColdFloor, entrance: new(0, .5f));
    }

    /// <summary>
    /// Lists the chunks in the order in which a player meets them, from the entrance to the last
    /// sheet. The first 23 calls come before the last sheet, and FurnishRink passes that number to
    /// Reward, so check it when a chunk is added, removed or moved in the list.
    /// </summary>
    private static CaveLife LayRocks(CaveLife life)
    {
        // East and FarEast are 110 and 137, half a column to either side of LastSheet (123.5), so
        // the desks that FurnishLastSheet puts at LastSheet stand in the street between them.
        const float East = 110;
        const float FarEast = East + Column;

        // Those at Channel - 15 and Channel + 15 line the two banks, at z 129 and 159. The two
        // marked isAside, at z 21, lie beyond the chasm at 36.5, where the paid bridge leads.
        return life.Chunk(Column, 0)
            .Chunk(2 * Column, 0)
            .Chunk(3 * Column, Row)
            .Chunk(2 * Column, Row)
            .Chunk(Column, Row)
            .Chunk(3 * Column, 2 * Row)
            .Chunk(2 * Column, 2 * Row)
            .Chunk(Column, 2 * Row)
            .Chunk(0, 3 * Row)
            .Chunk(Column, 3 * Row)
            .Chunk(0, 4 * Row)
            .Chunk(Column, 4 * Row)
            .Chunk(2 * Column, 4 * Row)
            .Chunk(2 * Column, 3 * Row)
            .Chunk(3 * Column, 3 * Row)
            .Chunk(3 * Column, Channel - 15)
            .Chunk(2 * Column, Channel - 15)
            .Chunk(Column, Channel - 15)
            .Chunk(0, Channel - 15)
            .Chunk(0, Channel + 15)
            .Chunk(Column, Channel + 15)
            .Chunk(2 * Column, Channel + 15)
            .Chunk(3 * Column, Channel + 15)
            .Chunk(FarEast, 4 * Row)
            .Chunk(East, 4 * Row)
            .Chunk(East, 3 * Row)
            .Chunk(East, 21, isAside: true)
            .Chunk(FarEast, 3 * Row)
            .Chunk(FarEast, 21, isAside: true)
            .Chunk(FarEast, 2 * Row)
            .Chunk(East, 2 * Row);
    }

    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-5.6f, 3.2f);
        Stove(cave, "cold_floor_stove_entrance", 3.4f, 6.4f, -8, villager: 0, -.4f, 7, 6);
        cave.Sign("sign_cold_floor", 4.6f, -5.8f);
        cave.Put(ColdFloor.Colleague, -6.6f, -4.4f, room: 1, facing: 30);
        Lamp(cave, 8, 4.4f);
        Crystals(cave, -8.2f, -.4f, 1);
    }

    /// <summary>
    /// A stove with a lever. A player who lights it thaws the villager beside it, who says thank you.
    /// </summary>
    private static void Stove(
        CaveBuilder cave,
        string name,
        float x,
        float z,
        float facing,
        int villager,
        float villagerX,
        float villagerZ,
        float villagerFacing
    )
    {
        // Distance from the stove to the ring in which the player stands. The ring uses it in the
        // stove's own space and Keep in the world's, so both have to read the same number.
        const float Before = 3;
        const int Thanks = 3;

        var stove = ColdMachines.Stove();
        var frozen = ColdMachines.Villager(villager);
        var trigger = new UiTrigger();
        // The ring becomes a child of the stove, so it turns with it. The lever listens to the
        // same trigger and highlights this ring.
        var ring = StandingPlaces.Make(new(0, 0, Before), radius: 1.5f, trigger);
        var lever = new Lever { Trigger = trigger, Highlight = ring };
        stove.Add(GameSounds.Fireball.ToObject(out var flame, volume: .6f));
        frozen.Add(GameSounds.Shatter.ToObject(out var thaw, volume: .6f));
        // Pulling the lever starts everything below from the same moment. The stove catches at
        // once, the flame is heard after .65 seconds, the villager starts to thaw after 1.3, and
        // the ice shatters after 1.8, which is StoveCatches plus ShellBursts.
        lever.LeverMoved.Add(() => stove.Need<Animator>().Fire(ColdMachines.Work));
        lever.LeverMoved.Add(() =>
            lever.Later(ColdMachines.StoveCatches, () => frozen.Need<Animator>().Fire(ColdMachines.Work))
        );
        lever.LeverMoved.Add(() => lever.Later(ColdMachines.StoveCatches / 2, flame.PlaySound));
        lever.LeverMoved.Add(() => lever.Later(ColdMachines.StoveCatches + ColdMachines.ShellBursts, thaw.PlaySound));
        // The gems are given as soon as the lever moves, before the thaw can be seen, so they
        // don't hang on the delayed steps.
        lever.LeverMoved.Add(() => Currencies.Gems.AddWithAnimation(Thanks, frozen.Transform.Position));
        // A player who comes back finds it burning and nobody frozen.
        lever.WasPulled.Add(() => stove.Need<Animator>().Play("Burning"));
        // Both names are keys of the controllers in ColdMachines and have to be renamed along with
        // them. Playing the state directly skips Catching and Thawing, and Waving keeps the ice
        // shell hidden by itself.
        lever.WasPulled.Add(() => frozen.Need<Animator>().Play("Waving"));
        stove.Name = name;
        stove.Add(ring);
        stove.Add(lever);
        cave.Stand(stove, x, z, room: 1.4f, facing: facing);
        cave.Stand(frozen, villagerX, villagerZ, room: 1, facing: villagerFacing);
        // Finds the ring's place in the world, to keep it clear. A stove with facing 0 looks
        // south, towards lower z. The office stove at (16, 42) with facing -50 has sine -.77 and
        // cosine .64, so the spot is about (13.7, 40.1). The radius of 2 leaves a margin round the
        // ring's 1.5.
        var (sine, cosine) = MathF.SinCos(facing * MathF.PI / 180);
        cave.Keep(x + sine * Before, z - cosine * Before, 2);
    }

    private static void FurnishFrozenLift(CaveBuilder cave)
    {
        // Everything here stands about 8.4 to 9.9 units from (81, 0), the middle of both the room
        // and its camp, which leaves the floor inside open for the fight.
        cave.Put(ColdFloor.FrozenLift, 88.4f, 4.4f, room: 2.4f, facing: -38);
        cave.PutWide(ColdFloor.DeskWithTea, 73.6f, 6.2f, 3.2f, 1.4f, facing: 22);
        cave.Put(ColdFloor.WaterCooler, 77, -7.4f, room: .7f, facing: 160);
        Lamp(cave, 76.4f, 8.8f);
        Lamp(cave, 85.2f, 9);
        Crystals(cave, 89.4f, -4.6f, 0);
        Lamp(cave, 73, -5.4f);
    }

    private static void FurnishSkatingPost(CaveBuilder cave)
    {
        cave.Put(ColdFloor.PostSledge, -7.6f, 51, room: 1.6f, facing: 34);
        cave.Put(ColdFloor.PostSledge, 3.4f, 37.4f, room: 1.6f, facing: -60);
        cave.Heap(-9.4f, 41, .7f, ColdFloor.Snowballs, ColdFloor.Snowballs);
        Lamp(cave, 2, 58);
        Crystals(cave, -11, 46, 2);
        Lamp(cave, 6.6f, 50.4f);
        cave.Waypoint(-5, 63);
    }

    private static void FurnishColdCall(CaveBuilder cave)
    {
        cave.Put(ColdFloor.TelephoneBox, 88.6f, 108.4f, room: 1.3f, facing: -28);
        cave.Put(ColdFloor.TelephoneBox, 74.4f, 110.6f, room: 1.3f, facing: 20);
        cave.PutWide(ColdFloor.DeskWithMachine, 89.6f, 100, 3.2f, 1.4f, facing: -70);
        Lamp(cave, 73, 96.4f);
        cave.RelicRock(21, 74.4f, 104.6f);
        Crystals(cave, 90, 95.6f, 1);
        cave.Waypoint(79, 109);
    }

    /// <summary>Desks in the streets between the chunks, where the player can walk on both sides of each.</summary>
    private static void FurnishOffice(CaveBuilder cave)
    {
        // Chunks stand on whole columns and rows, so two halves give the crossing of two streets:
        // (1.5, 1.5) is x 40.5, z 39, in the middle of four chunks.
        foreach (var (x, z) in ((float, float)[])[(1.5f, 1.5f), (2.5f, 1.5f), (.5f, 3.5f), (1.5f, 3.5f)])
            cave.DayShaft(x * Column, z * Row, brightness: 2);
        // A half column with a whole row is the street between two neighbours in a row: (1.5, 1)
        // is x 40.5, z 26.
        foreach (
            var (x, z) in ((float, float)[])
                [(1.5f, 1), (2.5f, 1), (1.5f, 2), (2.5f, 2), (.5f, 3), (1.5f, 3), (.5f, 4), (1.5f, 4)]
        )
            Desks(cave, x * Column, z * Row);
        // A whole column with a half row is a street that runs east and west. The shift of 2.4
        // puts the partitions at z 41.4 and 93.4, north of the carpet at 38 and 90. The facing
        // varies with the column, from -12 degrees at 0 to 15 at 3.
        foreach (var (x, z) in ((float, float)[])[(1, 1.5f), (2, 1.5f), (3, 1.5f), (0, 3.5f), (1, 3.5f), (2, 3.5f)])
            cave.PutWide(ColdFloor.Partition, x * Column, z * Row + 2.4f, 3.4f, .5f, facing: x * 9 - 12);
        Stove(cave, "cold_floor_stove_office", 16, 42, -50, villager: 1, 18.6f, 45, -20);
        cave.Stand(ColdMachines.Villager(2), 63.6f, 109.5f, room: 1, facing: -20);
    }

    private static void FurnishChannel(CaveBuilder cave)
    {
        const float FloeDepth = .36f;

        // Water tiles are laid edge to edge, one WaterSize apart, from just west of the chasm's
        // start at x -16 to beyond its end at 71.
        for (var x = -18f; x < 82; x += Ice.WaterSize)
            cave.Put(Ice.Water, x, Channel, lift: WaterHeight);
        // The object itself is lowered, which its animation leaves alone: Bobbing moves only the
        // child named Ice. That adds .06 to .24, so the ice floats between -.30 and -.12, above
        // the water at -.75.
        foreach (var (x, isSmall) in ((float, bool)[])[(-10, false), (5, true), (46, true)])
            cave.Stand(ColdMachines.Floe(isSmall ? Ice.FloeSmall : Ice.Floe), x, Channel).Transform.LocalPosition -=
                Vector3.UnitY * FloeDepth;
        Slide("cold_floor_floe_west", from: 22, to: 40.5f);
        Slide("cold_floor_floe_east", from: 67.5f, to: 61);
        // These are x 13.5 and 54, the same as the two crossing ways in Plan.
        foreach (var x in (float[])[.5f * Column, 2 * Column])
        {
            cave.Lay(Ice.Bridge, x, Channel);
            Crystals(cave, x - 3.6f, Channel - 4.4f, 0);
            Crystals(cave, x + 3.6f, Channel + 4.4f, 2);
        }
        foreach (var x in (float[])[1.5f * Column, 2.5f * Column])
        {
            Desks(cave, x, Channel - 15);
            Desks(cave, x, Channel + 15);
        }
        cave.DayShaft(.5f * Column, Channel - 9, brightness: 2);
        cave.DayShaft(2.5f * Column, Channel, brightness: 2);
        cave.Waypoint(97, 141);

        // From the southern bank to the northern one, with the current.
        void Slide(string name, float from, float to)
        {
            const float Bank = 4.8f;
            const float Inland = 7.4f;

            // Each end is given as the floe's place, a point on the bank and one further inland,
            // and the two ends mirror each other across the channel. The western floe waits at
            // (22, 143.2), with its points ashore at z 139.2 and 136.6.
            cave.Ride(
                name,
                ColdMachines.Floe(),
                GameSounds.Splash,
                seconds: 2.6f,
                fare: null,
                new(new(from, -FloeDepth, Channel - .8f), new(from, Channel - Bank), new(from, Channel - Inland)),
                new(new(to, -FloeDepth, Channel + .8f), new(to, Channel + Bank), new(to, Channel + Inland))
            );
        }
    }

    /// <summary>Frost in the gaps of the carpet.</summary>
    private static void LayFrost(CaveBuilder cave)
    {
        // These spots are placed by hand along Aisle: (63, 96) is on its line, and the others lie
        // 2 to 2.4 units beside it. If a turn of the carpet moves, they have to move too.
        foreach (
            var (x, z) in ((float, float)[])
                [(13, -2.4f), (67, 2), (83.4f, 16), (67.5f, 40), (13, 36), (0, 62), (13.5f, 88), (63, 96), (79, 122)]
        )
        {
            cave.Stand(ColdMachines.Frost(), x, z);
            cave.Keep(x, z, 2);
        }
    }

    private static void FurnishRink(CaveBuilder cave)
    {
        RimeRink.Furnish(cave, Rink.X, Rink.Y);
        // Chunks 0 to 22 of LayRocks come before the last sheet, so 23 is the first one past the
        // rink if they are counted from zero.
        cave.Reward(CaveList.CountingHouse, Rink.X, Rink.Y + 5, chunk: 23);
        cave.Home(Rink.X + 13, Rink.Y - 16);
    }

    private static void FurnishLastSheet(CaveBuilder cave)
    {
        // The pair flanks the way from the rink to the last sheet, which is 10 wide and passes x
        // 122.7 at z 118. The lamps stand at 117 and 127.
        foreach (var side in (float[])[-5, 5])
            Lamp(cave, LastSheet - 1.5f + side, 118);
        cave.Waypoint(LastSheet - 3, 3.5f * Row);
        foreach (var row in (int[])[2, 3, 4])
            Desks(cave, LastSheet, row * Row);
        foreach (var row in (float[])[2.5f, 3.5f])
            cave.DayShaft(LastSheet, row * Row, brightness: 2);
        foreach (var x in (float[])[-2, -1, 0, 1, 2])
            cave.Put(Ice.Water, LastSheet + x * Ice.WaterSize, Chasm, lift: WaterHeight);
        // Posts on both sides of the paid bridge, whose way runs from z 30 to 43: lamps at its
        // northern end, crystals at its southern one.
        foreach (var side in (float[])[-3.6f, 3.6f])
        {
            Lamp(cave, LastSheet + side, 42);
            Crystals(cave, LastSheet + side, 31, 1);
        }
        Stove(cave, "cold_floor_stove_last", LastSheet, 15.6f, 0, villager: 3, 120.4f, 15.8f, 12);
    }

    /// <summary>The carpet of the office's aisle, frozen in: players who follow it get to the rink.</summary>
    private static void LayCarpet(CaveBuilder cave)
    {
        // Starts at 1 because each turn is joined to the one before it. Each stretch has to run
        // straight along x or z, since the facing below is chosen by whether way.X is exactly 0,
        // and a slanted stretch would get pieces turned by 90 degrees.
        for (var i = 1; i < Aisle.Length; i++)
        {
            var way = Aisle[i] - Aisle[i - 1];
            // Rounded up, so that the centres are never further apart than one piece is long and
            // no floor shows between them.
            var count = (int)MathF.Ceiling(way.Length() / ColdFloor.CarpetLength);
            for (var step = 0; step < count; step++)
            {
                // The half puts each piece in the middle of its share: with a count of 4 they lie
                // at 1/8, 3/8, 5/8 and 7/8 of the stretch.
                var place = Aisle[i - 1] + way * ((step + .5f) / count);
                // The pieces overlap, and would flicker at one height.
                cave.Put(ColdFloor.Carpet, place.X, place.Y, facing: way.X == 0 ? 0 : 90, lift: step % 2 * .01f);
                cave.Keep(place.X, place.Y, 1.2f);
            }
            // Covers the turn at the end of the stretch. The last point gets one as well, but the
            // first has none.
            cave.Put(ColdFloor.CarpetCorner, Aisle[i].X, Aisle[i].Y);
        }
    }

    /// <summary>
    /// Snow on the rocks in front of the camera, which would otherwise be nothing but dark. Furniture moves rocks, so
    /// it comes first.
    /// </summary>
    private static void CoverRocks(CaveBuilder cave)
    {
        const float Distance = 3.1f;
        const float Highest = 3.6f;

        for (var z = Plan.Min.Y - 7; z < Plan.Max.Y; z += Distance)
        for (var x = Plan.Min.X - 4; x < Plan.Max.X + 4; x += Distance)
        {
            // One hash of the grid point decides everything about a drift, so the same plan gets
            // the same snow each time. A chance of .5 moves it by (1, .5), picks model 0 (48 % 2),
            // turns it by 360 degrees and scales it to .65.
            var chance = Noise.Hash((int)x, (int)z, 4);
            var place = new Vector2(x + chance * 2, z + chance);
            var skyline = CaveGround.SkylineAt(Plan, place);
            // Drops spots by chance, those with too high a skyline, and those too close to a room
            // or a pit. The rock itself is asked for last, only when the cheaper tests have
            // passed. As chance is at least .35 from here on, the index into Drifts can't be
            // negative.
            if (
                chance < .35f
                || skyline > Highest
                || Plan.RoomAt(place) > -1.2f
                || Plan.PitAt(place) > -2
                || !cave.HasRockAt(place)
            )
                continue;
            // The lift puts the drift a little below the rock's top, so that it seems to lie on
            // it: a skyline of 3 gives 2.5.
            cave.Put(
                Ice.Drifts[(int)(chance * 97) % 2],
                place.X,
                place.Y,
                facing: chance * 720,
                scale: .5f + chance * .3f,
                lift: skyline * .9f - .2f
            );
        }
    }

    private static void ScatterFrost(CaveBuilder cave)
    {
        cave.AlongWalls(
            [ColdFloor.FiledCabinet, ColdFloor.CoatStand, ColdFloor.FiledCabinet, ColdFloor.WaterCooler],
            spacing: 3.6f,
            chance: .55f,
            width: 2.6f,
            depth: .8f
        );
        // The bands of the drifts and the sheets don't meet: drifts end at 1.2, and sheets begin
        // at 1.4.
        cave.Scatter(Ice.Drifts, spacing: 5, chance: .6f, from: -.4f, to: 1.2f, least: .8f, most: 1.4f);
        cave.Scatter(Ice.Sheets, spacing: 5.4f, chance: .7f, from: 1.4f, least: .9f, most: 1.5f);
        cave.Scatter([ColdFloor.Mittens], spacing: 9, chance: .35f, from: 1.2f);
        cave.Scatter(Stone.Pebbles, spacing: 3.4f, chance: .35f, from: .6f, to: 3);
        cave.LightUpRock([ColdFloor.IceLamp], [Ice.Crystals[0], ColdFloor.CoatStand]);
    }

    /// <summary>Two desks face to face, and something frozen beside them.</summary>
    private static void Desks(CaveBuilder cave, float x, float z)
    {
        // Neighbouring streets get different kinds. At column 1.5, row 1 gives 1.5 + 2 = 3.5, so
        // kind 3, and row 2 gives 5.5, so 5 % 4 = 1. Both x and z have to be positive here: a
        // negative sum could give a negative kind, which can't index DeskPairs.
        var kind = (int)(x / Column + z / Row * 2) % 4;
        // Gives 1 for odd kinds and -1 for even ones. The desks go to that side of the street's
        // middle and the companion to the other, so a path stays open between them.
        var side = kind % 2 * 2 - 1;
        LitDesks(cave, x, z + side * 3.4f, kind % 2, side * 4);
        var other = z - side * 3.8f;
        // Kind 0 gets a second pair of desks, 1 a villager, 2 a colleague and 3 a heap. This
        // villager has no stove, so nothing here fires Work at it.
        if (kind == 0)
            LitDesks(cave, x, other, 1, 5);
        else if (kind == 1)
            cave.Stand(ColdMachines.Villager((int)x), x - .4f, other, room: 1, facing: 10);
        else if (kind == 2)
            cave.Put(ColdFloor.Colleague, x + .3f, other, room: 1, facing: -14);
        else
            cave.Heap(x, other, .7f, ColdFloor.WaterCooler, ColdFloor.FiledCabinet);
    }

    /// <summary>
    /// Desks with a light. Its posts stand close to the desks, so that nothing thin is in anybody's way.
    /// </summary>
    private static void LitDesks(CaveBuilder cave, float x, float z, int kind, float facing)
    {
        cave.PutWide(ColdFloor.DeskPairs[kind], x, z, 4.8f, 3.1f, facing);
        cave.Put(ColdFloor.StripLight, x, z, facing: facing);
        cave.Light(x, 4.6f, z - 1, Stone.Lamps, 2.8f, 14, flicker: .02f);
    }

    /// <summary>Three icicles that may fall, over a way to the north.</summary>
    private static void HangIcicles(CaveBuilder cave, float x, float z)
    {
        cave.Span(ColdFloor.HeatingPipe, x, z, half: 4.1f);
        // The delay grows from west to east, 0, 1.4 and 2.45 seconds, so the three don't all fall
        // at once and a player can slip through.
        foreach (var side in (float[])[-2.5f, .3f, 2.4f])
            cave.Stand(ColdMachines.Icicle(ColdFloor.PipeHeight, delay: (side + 2.5f) * .5f), x + side, z - .2f);
    }

    private static void Lamp(CaveBuilder cave, float x, float z)
    {
        cave.Put(ColdFloor.IceLamp, x, z, room: .9f);
        cave.Light(x, 3, z - .6f, Stone.Lamps, 2.6f, 12, flicker: 0);
    }

    private static void Crystals(CaveBuilder cave, float x, float z, int kind)
    {
        cave.Put(Ice.Crystals[kind], x, z, room: 1.1f, scale: 1.2f);
        cave.Light(x, 2.2f, z - .8f, Stone.Lamps, 1.9f, 10, flicker: 0);
    }
}

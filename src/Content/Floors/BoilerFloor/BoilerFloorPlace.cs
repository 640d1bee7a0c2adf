using Oskel;
using Torvik.Cameras;
using Torvik.Content.Bosses;
using Torvik.Content.Cameras;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Mining;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Hud;
using Torvik.Machines;

namespace Torvik.Content.Floors;

/// <summary>The sixth floor: a queue that folds and folds again between living furnaces.</summary>
[Content]
public static class BoilerFloorPlace
{
    /// <summary>World units from lane to lane, and from chunk to chunk within a lane.</summary>
    private const float Step = 26;
    private const float Left = -4;
    private const float Right = Left + 4 * Step;
    private const float LaneWidth = 17;
    private const float FoldWidth = 10;

    /// <summary>Seconds for which the belts run on after the lever was pulled, until the picture shows one.</summary>
    private const float BeltsRunOn = 1.6f;

    private static readonly Color ColdLight = Color.Hex(0x8FC8FF);
    private static readonly Vector2 Throne = new(88, 134);
    private static readonly CaveStone Stone = CaveStones.BoilerFloor;

    /// <summary>The rooms where nothing is dug: barriers lead through them.</summary>
    private static readonly Vector2[] Rooms =
    [
        new(-3, 0),
        new(Left + 3 * Step, 0),
        new(Left, Step),
        new(Right, 3 * Step),
    ];

    /// <summary>The chunks in the order of the queue. Lanes are counted from the south, places from the west.</summary>
    private static readonly (int Lane, int Place)[] Chunks =
    [
        (0, 1),
        (0, 2),
        (0, 4),
        (1, 4),
        (1, 3),
        (1, 2),
        (1, 1),
        (2, 0),
        (2, 1),
        (2, 2),
        (2, 3),
        (2, 4),
        (3, 3),
        (3, 2),
        (3, 1),
        (3, 0),
        (4, 0),
        (4, 1),
        (4, 2),
        (5, 2),
        (5, 1),
        (5, 0),
    ];

    /// <summary>The richer corner behind the bridge.</summary>
    private static readonly Vector2[] RichCorner = [new(59, 172), new(85, 172)];

    /// <summary>The streets between the chunks where furnaces stand.</summary>
    private static readonly (int Lane, int Place)[] Fires =
    [
        (0, 1),
        (1, 1),
        (2, 0),
        (2, 2),
        (3, 0),
        (3, 3),
        (4, 1),
        (5, 0),
        (6, 0),
    ];
    private static readonly (int Lane, int Place)[] Belts = [(1, 2), (2, 1), (3, 2), (4, 0)];
    private static readonly (int Lane, int Place)[] Vented = [(1, 3), (2, 3), (3, 1)];

    /// <summary>The queue as it is painted on the ground, also below the rocks.</summary>
    private static readonly Vector2[] Queue =
    [
        new(2, -2.4f),
        new(Right, 0),
        new(Right, Step),
        new(Left, Step),
        new(Left, 2 * Step),
        new(Right, 2 * Step),
        new(Right, 3 * Step),
        new(Left, 3 * Step),
        new(Left, 4 * Step),
        new(52, 4 * Step),
        new(Throne.X, 102),
        new(Throne.X, Throne.Y - 16),
    ];

    private static readonly FloorPlan Plan = DrawPlan();
    private static readonly CaveGround Ground = new("Boiler Floor floor", Plan, Stone);

    public static GameObject BoilerFloorCave()
    {
        var cave = new CaveBuilder("Boiler Floor", Plan, Ground, Stone, seed: 6);
        cave.PaidBridge("boiler_floor_bridge", floor: 5, 39.5f, 6 * Step, facing: 270, view: RichCorner[0]);
        FurnishEntrance(cave);
        FurnishCamps(cave);
        FurnishStreets(cave);
        FurnishFolds(cave);
        FurnishThroneRoom(cave);
        FurnishAnteroom(cave);
        FurnishBridge(cave);
        var life = new CaveLife("boiler_floor", cave, floor: 5, side: 9)
        {
            Dress = [RockDress.Glowing],
            Keepsakes =
            [
                new(BoilerFloor.CounterLamp, Room: .5f, Scale: 1.3f, Light: Stone.Lamps),
                new(BoilerFloor.Luggage, Scale: 1.3f),
                new(BoilerFloor.CoalScuttle, Scale: 1.5f),
                new(BoilerFloor.WaitingBench, Room: 1.3f),
                new(BoilerFloor.PipesWithValve, Room: 1.2f),
            ],
        };
        foreach (var (lane, place) in Chunks)
        {
            life.Chunk(Left + place * Step, lane * Step);
            // Red ore in red light on a red floor would be one heap.
            cave.Shine(Left + place * Step, 7, lane * Step + 5, ColdLight, 7, 13);
        }
        // Fire and the marks of coming blows would be hard to see in red light, too.
        foreach (var (x, z) in BoilerFloorCamps.Places)
            cave.Shine(x, 9, z, ColdLight, 8, 16);
        life.Chunk(RichCorner[0].X, RichCorner[0].Y, isAside: true)
            .Chunk(RichCorner[1].X, RichCorner[1].Y, isAside: true)
            .Chunk(Left, 6 * Step, inAnyOrder: true)
            .Chunk(Left + Step, 6 * Step, inAnyOrder: true);
        PaintQueue(cave);
        LayMains(cave);
        foreach (var room in Rooms)
            Pave(cave, room, 9, isCool: room != Rooms[0]);
        ScatterWaiting(cave);
        BoilerFloorCamps.Furnish(cave);
        return life.Finish(PlaceLooks.BoilerFloor, entrance: new(-3, .5f));
    }

    private static FloorPlan DrawPlan()
    {
        var plan = new FloorPlan { Wobble = .9f }
            .Way(LaneWidth, new(Left + Step, 0), new(Right, 0))
            .Way(LaneWidth, new(Left, Step), new(Right, Step))
            .Way(LaneWidth, new(Left, 2 * Step), new(Right, 2 * Step))
            .Way(LaneWidth, new(Left, 3 * Step), new(Right, 3 * Step))
            .Way(LaneWidth, new(Left, 4 * Step), new(Left + 2 * Step, 4 * Step))
            .Way(LaneWidth, new(Left, 5 * Step), new(Left + 2 * Step, 5 * Step))
            .Way(LaneWidth, new(Left, 6 * Step), new(Left + Step, 6 * Step))
            .Way(LaneWidth, RichCorner[0], RichCorner[1])
            .Way(FoldWidth, new(-3, 0), new(Left + Step, 0))
            .Way(FoldWidth, new(Right, 0), new(Right, Step))
            .Way(FoldWidth, new(Left, Step), new(Left, 2 * Step))
            .Way(FoldWidth, new(Right, 2 * Step), new(Right, 3 * Step))
            .Way(FoldWidth, new(Left, 3 * Step), new(Left, 4 * Step))
            .Way(FoldWidth, new(Left, 5 * Step), new(Left, 6 * Step))
            .Way(11, new(Left + 2 * Step, 4 * Step), new(66, 101.5f), new(Throne.X, 101.5f))
            .Way(FoldWidth, new(Throne.X, 102), Throne)
            .Way(FoldWidth, Throne, new(Left + 2 * Step, 5 * Step))
            .Way(FoldWidth, new(Left + Step, 6 * Step), new(49, 6 * Step), new(54, 168))
            .Room(Throne.X, Throne.Y, 24);
        foreach (var room in Rooms)
            plan.Room(room.X, room.Y, 11);
        foreach (var (lane, place) in Chunks)
            AddHall(plan, Left + place * Step, lane * Step);
        foreach (var x in (float[])[Left, Left + Step])
            AddHall(plan, x, 6 * Step);
        foreach (var corner in RichCorner)
            AddHall(plan, corner.X, corner.Y);
        return plan.Chasm(6.5f, new(39.5f, 6 * Step - 8), new(39.5f, 6 * Step + 9))
            .Way(3.6f, new(33, 6 * Step), new(46, 6 * Step));
    }

    private static void AddHall(FloorPlan plan, float x, float z) => plan.Hall(x, z, 22.5f, 19.5f);

    /// <summary>The entrance, where players see whose turn it is, and how long it will take.</summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-9, 3.6f);
        cave.Stand(BoilerMachines.NumberBoard(), -1.4f, 8.6f);
        foreach (var side in (float[])[-2.9f, 2.9f])
            cave.Block(-1.4f + side, 8.6f, .5f);
        cave.Stand(BoilerMachines.NumberMachine(), 4.6f, 6, room: 1.4f, facing: -12);
        var lever = cave.Lever("boiler_floor_lever", 7.2f, 1.4f, Stone.Lamps, order: 5);
        lever.LeverMoved.Add(LookAtFirstBelt(cave).Show);
        lever.LeverMoved.Add(() => PassingNote.Instance?.SayAtOnce("belts_turned"));
        lever.LeverMoved.Add(() => lever.Later(BeltsRunOn, TurnBelts));
        lever.GameObject.Add(GameSounds.Rumble.ToObject(out var gears, volume: .6f));
        lever.LeverMoved.Add(() => lever.Later(BeltsRunOn, gears.PlaySound));
        lever.WasPulled.Add(TurnBelts);
        cave.Sign("sign_boiler_floor", 3.4f, -6.4f);
        cave.Put(BoilerFloor.WaitingBench, -8.6f, -5.4f, room: 1.3f, facing: 24);
        Grate(cave, Rooms[0].X + BoilerFloor.PlateSize, Rooms[0].Y + BoilerFloor.PlateSize);
        Lamp(cave, 8.4f, 4.6f);
        Lamp(cave, -12, -1.4f);
    }

    /// <summary>Shows the first belt, since none can be seen from the lever.</summary>
    private static GreatMoment LookAtFirstBelt(CaveBuilder cave)
    {
        var (lane, place) = Belts[0];
        var belt = new Vector3(StreetAt(place), 0, lane * Step);
        cave.Root.Add(CloseUp.Make(belt + new Vector3(0, 17, -14), belt, out var moment, seconds: 3.4f));
        return moment;
    }

    /// <summary>
    /// At first all belts run against the queue and take away what is dug; their lever has been waiting for somebody
    /// who asks why. From then on they bring ore.
    /// </summary>
    private static void TurnBelts()
    {
        foreach (var belt in Game.Current.Scenes.FindAll<ConveyorBelt>())
            belt.Transform.LocalAngles += new Vector3(0, 180, 0);
        foreach (var load in Game.Current.Scenes.FindAll<BeltOre>())
            load.Bring();
    }

    private static void FurnishCamps(CaveBuilder cave)
    {
        FurnishCoalChute(cave, Rooms[1]);
        FurnishBellows(cave, Rooms[2]);
        FurnishCounter(cave, Rooms[3]);
        // Players who fight here may as well let the staff stand on the vents. The nurse's patients stand south of the
        // one or the other.
        foreach (var room in Rooms.Skip(1))
        foreach (var side in (float[])[-3.4f, 3.4f])
            cave.Stand(BoilerMachines.SteamVent(delay: side > 0 ? 1.5f : 0), room.X + side, room.Y + 2.4f);
    }

    private static void FurnishCoalChute(CaveBuilder cave, Vector2 room)
    {
        cave.Put(BoilerFloor.CoalChute, room.X, room.Y + 8.6f, room: 2.4f);
        cave.Heap(room.X - 7.4f, room.Y + 5.4f, .9f, BoilerFloor.CoalHeap, BoilerFloor.CoalScuttle);
        cave.Heap(room.X + 7, room.Y - 6, .8f, BoilerFloor.CoalScuttle, BoilerFloor.CoalHeap);
        Furnace(cave, room.X + 6.6f, room.Y + 7, facing: -24);
        Lamp(cave, room.X - 8, room.Y - 5.6f);
        Grate(cave, room.X - 2 * BoilerFloor.PlateSize, room.Y - BoilerFloor.PlateSize);
    }

    private static void FurnishBellows(CaveBuilder cave, Vector2 room)
    {
        Furnace(cave, room.X + 3.4f, room.Y + 8, facing: -8);
        cave.Stand(BoilerMachines.Bellows(), room.X - 4.6f, room.Y + 6.4f, room: 2, facing: 10);
        cave.Heap(room.X - 8.4f, room.Y - 3, .8f, BoilerFloor.CoalHeap, BoilerFloor.CoalScuttle);
        cave.RelicRock(18, room.X + 6, room.Y - 6.4f);
        cave.Waypoint(room.X + 8, room.Y + 4.6f);
        Grate(cave, room.X + BoilerFloor.PlateSize, room.Y - BoilerFloor.PlateSize);
        Lamp(cave, room.X - 9.6f, room.Y + 2);
        Lamp(cave, room.X - 5, room.Y - 8.6f);
    }

    private static void FurnishCounter(CaveBuilder cave, Vector2 room)
    {
        cave.Stand(BoilerMachines.NumberMachine(), room.X + 5.4f, room.Y + 6.4f, room: 1.4f, facing: -26);
        cave.Stand(BoilerMachines.NumberBoard(), room.X - 1.6f, room.Y + 9.4f);
        foreach (var side in (float[])[-2.9f, 2.9f])
            cave.Block(room.X - 1.6f + side, room.Y + 9.4f, .5f);
        cave.Put(BoilerFloor.WaitingBench, room.X + 8, room.Y, room: 1.3f, facing: -80);
        cave.Heap(room.X + 6.8f, room.Y - 6, .8f, BoilerFloor.Luggage, Furnaces.Stovelet);
        Lamp(cave, room.X - 7.8f, room.Y + 6.4f);
        Lamp(cave, room.X + 9.4f, room.Y + 4);
        // The nurse's patients stand on either side.
        Grate(cave, room.X, room.Y + 2 * BoilerFloor.PlateSize);
        cave.Waypoint(room.X - 4, room.Y - 5);
    }

    /// <summary>
    /// What stands between two chunks: a furnace that looks into the lane, a belt across it, or vents.
    /// </summary>
    private static void FurnishStreets(CaveBuilder cave)
    {
        foreach (var (lane, place) in Fires)
            Fire(cave, StreetAt(place), lane * Step);
        foreach (var (lane, place) in Belts)
            Belt(cave, StreetAt(place), lane * Step);
        foreach (var (lane, place) in Vented)
            Vents(cave, StreetAt(place), lane * Step);
        Fire(cave, (RichCorner[0].X + RichCorner[1].X) / 2, RichCorner[0].Y);
    }

    /// <summary>The left end of a place in the lane.</summary>
    private static float StreetAt(int place) => Left + (place + .5f) * Step;

    /// <summary>
    /// At each end of a lane an arrow of lamps says where the queue goes on, and a belt wants it otherwise.
    /// </summary>
    private static void FurnishFolds(CaveBuilder cave)
    {
        foreach (
            var (x, lane, isLeft) in ((float, int, bool)[])
                [(Right, 0, true), (Left, 1, false), (Right, 2, true), (Left, 3, false), (Left, 5, false)]
        )
        {
            var z = (lane + .5f) * Step;
            cave.Span(isLeft ? BoilerFloor.ArrowLeft : BoilerFloor.ArrowRight, x, z + 1, half: 4.1f);
            cave.Light(x, 4, z, Stone.Lamps, 6, 13, flicker: 0);
            cave.Stand(BoilerMachines.Conveyor(2), x, z);
        }
    }

    /// <summary>
    /// The head of the queue: the player comes in from the south and sees the throne's place in the north.
    /// </summary>
    private static void FurnishThroneRoom(CaveBuilder cave)
    {
        BorrikHall.Furnish(cave, Throne.X, Throne.Y);
        cave.Reward(CaveList.ColdFloor, Throne.X, Throne.Y + 5, chunk: 19);
        cave.Home(Throne.X + 18.4f, Throne.Y - 8);
    }

    /// <summary>The last of the queue: small furnaces, who have a number too.</summary>
    private static void FurnishAnteroom(CaveBuilder cave)
    {
        const float Middle = 4 * Step - 2;

        cave.Waypoint(65, Middle + 2.4f);
        for (var x = 73f; x < 86; x += 3)
            cave.Put(Furnaces.Stovelet, x, Middle - 3.4f, room: .8f, facing: 52);
        Lamp(cave, 77, Middle + 4);
        Lamp(cave, 93, Middle);
        foreach (var side in (float[])[-8, 8])
            cave.Keep(Throne.X + side, Middle + 7, 4);
        Lamp(cave, 69.4f, Middle - 4.6f);
        Grate(cave, Throne.X, Middle + 3 - 2 * BoilerFloor.PlateSize);
        Pave(cave, new(Throne.X - 3 * BoilerFloor.PlateSize, Middle + 3), 12);
    }

    private static void FurnishBridge(CaveBuilder cave)
    {
        foreach (var x in (float[])[33.6f, 45.4f])
        foreach (var side in (float[])[-3.6f, 3.6f])
            Lamp(cave, x, 6 * Step + side);
        cave.Waypoint(StreetAt(1), 5 * Step + 2);
        Grate(cave, StreetAt(1), 5 * Step - 4);
        Lamp(cave, StreetAt(1), 5 * Step + 7.4f);
    }

    private static void ScatterWaiting(CaveBuilder cave)
    {
        cave.Border(
            BoilerFloor.Barrier,
            BoilerFloor.BarrierLength,
            room: .5f,
            place => Array.Exists(Rooms, room => Vector2.Distance(room, place) < 12)
        );
        cave.AlongWalls(
            [BoilerFloor.Pipes, BoilerFloor.PipesWithValve, BoilerFloor.Pipes],
            spacing: 3.9f,
            chance: .6f,
            width: 3.6f,
            depth: .8f
        );
        cave.Scatter([BoilerFloor.Coal, BoilerFloor.Tickets], spacing: 3.6f, chance: .5f, from: .7f);
        cave.Scatter(Stone.Pebbles, spacing: 3.1f, chance: .45f, from: .6f, to: 3.5f);
        cave.HighOnWalls([BoilerFloor.FireHatch], spacing: 6.4f, lift: 2.9f);
        cave.LightUpRock([Furnaces.Stovelet], [BoilerFloor.CoalHeap, BoilerFloor.Luggage]);
    }

    /// <summary>
    /// Pipes on the rock between the lanes, low enough for the camera to see players who dig north of them.
    /// </summary>
    private static void LayMains(CaveBuilder cave)
    {
        const float Lift = 2.5f;
        const float LeastRock = 2.2f;
        const float MostRock = 7;

        for (var lane = 0; lane <= 7; lane++)
        for (var x = Left - 8; x < Right + 10; x += BoilerFloor.MainLength)
        {
            var place = new Vector2(x, (lane == 7 ? RichCorner[0].Y : lane * Step) - 12.8f);
            if (-Plan.RoomAt(place) is > LeastRock and < MostRock && Plan.PitAt(place) < -LeastRock)
                cave.Put(BoilerFloor.Main, place.X, place.Y, lift: Lift);
        }
    }

    private static void PaintQueue(CaveBuilder cave)
    {
        const float Distance = 4.2f;

        for (var i = 1; i < Queue.Length; i++)
        {
            var way = Queue[i] - Queue[i - 1];
            var facing = 180 - MathF.Atan2(way.X, way.Y) * 180 / MathF.PI;
            var count = (int)(way.Length() / Distance);
            for (var step = 0; step < count; step++)
            {
                var place = Queue[i - 1] + way * ((step + .5f) / count);
                cave.Put(BoilerFloor.Footprints, place.X, place.Y, facing: facing);
            }
        }
    }

    /// <summary>Plates round a place; some have gone.</summary>
    private static void Pave(CaveBuilder cave, Vector2 middle, float radius, bool isCool = false)
    {
        var plates = isCool ? BoilerFloor.CoolPlates : BoilerFloor.Plates;
        var reach = (int)(radius / BoilerFloor.PlateSize);
        for (var row = -reach; row <= reach; row++)
        for (var column = -reach; column <= reach; column++)
        {
            var place = middle + new Vector2(column, row) * BoilerFloor.PlateSize;
            var chance = Noise.Hash(column, row, (int)middle.X);
            if (
                Vector2.Distance(place, middle) < radius * (.7f + .4f * chance)
                && chance > .12f
                && Plan.RoomAt(place) > 1.6f
            )
                cave.Put(plates[(int)(chance * 29) % 3], place.X, place.Y);
        }
    }

    /// <summary>A furnace that looks into the lane. Small ones wait in front of it.</summary>
    private static void Fire(CaveBuilder cave, float x, float z)
    {
        Furnace(cave, x, z + 6.4f);
        Grate(cave, x, z - 3.1f);
        cave.Heap(x, z - 6.2f, .8f, Furnaces.Stovelet, Furnaces.Stovelet);
    }

    private static void Furnace(CaveBuilder cave, float x, float z, float facing = 0) =>
        cave.Stand(BoilerMachines.Furnace(), x, z, room: 2, facing);

    /// <summary>A belt that carries everything off into its hatch, until somebody turns it.</summary>
    private static void Belt(CaveBuilder cave, float x, float z)
    {
        cave.Stand(BoilerMachines.Conveyor(4, OreSettings.Emberjam), x, z - .6f, facing: 180);
        cave.Put(QueueMachines.ConveyorHatch, x, z + 8);
        cave.Light(x, 1.4f, z + 6.4f, Stone.Lamps, 5, 12, flicker: .05f);
        foreach (var side in (float[])[-2, 2])
            cave.Block(x + side, z + 8, .7f);
        cave.Keep(x, z, 2);
        cave.Keep(x, z - 5, 2);
        cave.Keep(x, z + 5, 2);
    }

    private static void Vents(CaveBuilder cave, float x, float z)
    {
        foreach (var along in (float[])[-5, 0, 5])
        {
            cave.Stand(BoilerMachines.SteamVent(delay: (along + 5) * .16f), x + (along == 0 ? .8f : -.6f), z + along);
            cave.Keep(x, z + along, 1.6f);
        }
        Lamp(cave, x, z + 7.6f);
        Grate(cave, x, z + 2.6f);
    }

    private static void Grate(CaveBuilder cave, float x, float z)
    {
        cave.Stand(BoilerMachines.HotGrate(), x, z);
        cave.Light(x, .9f, z, Stone.Lamps, 4, 8, flicker: .08f);
        cave.Keep(x, z, 1.6f);
    }

    private static void Lamp(CaveBuilder cave, float x, float z)
    {
        cave.Put(BoilerFloor.CounterLamp, x, z, room: .5f);
        cave.Light(x, 3.6f, z - .4f, Paints.Amber, 5, 13, flicker: .03f);
    }
}

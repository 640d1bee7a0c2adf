using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Cameras;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Enemies.Zones;
using Torvik.Machines;
using Torvik.Manipulators;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>
/// The fifth floor: a wheel. The player walks once round the outer ring, half round the inner one and then straight
/// into Miss Tangle's web. The walls between the rings are the index, and it turns. All places are named by their
/// distance from the hub and the degrees from south, by east.
/// </summary>
[Content]
public static class RecordsFloor
{
    /// <summary>The distances of the index's two walls from the hub.</summary>
    private const float InnerIndex = 25.8f;
    private const float OuterIndex = 46;

    /// <summary>The distances of the ways between them from the hub, to their middle.</summary>
    private const float Inner = 35.9f;
    private const float Outer = 56.3f;
    private const float Edge = 66;

    /// <summary>The ways through the index, in degrees.</summary>
    private const float ToTheInnerRing = 251;
    private const float ToTheHub = 64;
    private const float OutOfTheHub = 92;

    private static readonly CaveStone Stone = CaveStones.Records;

    /// <summary>
    /// The fields of rocks, in the order of the way. The two at the end of the outer ring lie behind the bridge.
    /// </summary>
    private static readonly (float Away, float Degrees)[] Fields =
    [
        (Outer, 21),
        (Outer, 41),
        (Outer, 85),
        (Outer, 105),
        (Outer, 125),
        (Outer, 169),
        (Outer, 189),
        (Outer, 209),
        (Outer, 229),
        (Inner, 278),
        (Outer, 308),
        (Outer, 288),
        (Inner, 308),
        (Inner, 338),
        (Inner, 8),
        (Inner, 38),
        (Inner, 118),
        (Inner, 148),
        (Inner, 178),
        (Inner, 208),
    ];

    private static readonly FloorPlan Plan = new FloorPlan { Wobble = .9f }
        .Room(0, 0, Edge)
        .Camp(63)
        .Camp(147)
        .Camp(ToTheInnerRing)
        // The cut reaches to the index, whose gate stops here when it is shut.
        .Cut(9, At(Edge + 6, 271), At(49.4f, 271))
        // From index to index: otherwise players would slip past to what Miss Tangle guards.
        .Cut(7, At(29.4f, 78), At(42.6f, 78))
        .Cut(6, At(28.9f, 233), At(43.1f, 233))
        .Chasm(6.5f, At(Edge + 6, 347), At(50, 347))
        .Way(3.6f, At(Outer, 341), At(Outer, 353));

    private static readonly CaveGround Ground = new("Hall of Records floor", Plan, Stone);

    public static GameObject RecordsCave()
    {
        var cave = new CaveBuilder("Hall of Records", Plan, Ground, Stone, seed: 5);
        // The parquet also lies below the rocks: players see it when the rocks are gone.
        cave.Scatter(
            Records.Parquet,
            spacing: 6,
            chance: .7f,
            from: 1.4f,
            patchy: .3f,
            where: static place => place.Length() > InnerIndex + 2
        );
        BuildIndex(cave);
        var bridge = At(Outer, 347);
        cave.PaidBridge("records_bridge", floor: 4, bridge.X, bridge.Y, facing: 90 + 347, view: At(Outer, 318));
        FurnishEntrance(cave);
        FurnishIndexHall(cave);
        FurnishLowerShelves(cave);
        FurnishRedKnot(cave);
        FurnishInnerRing(cave);
        FurnishHub(cave);
        FurnishTreasury(cave);
        LightOuterRing(cave);
        var life = new CaveLife("records", cave, floor: 4, side: 8)
        {
            Dress = [RockDress.RedTaped],
            Keepsakes =
            [
                new(Records.CandleHeap, Room: 1, Scale: 1.3f, Light: Stone.Lamps),
                new(Records.FileTower, Scale: 1.3f),
                new(Records.RedKnot, Room: 1.6f, Scale: 1.1f),
                new(Records.BoxRow, Room: 1.2f),
                new(Records.CardWheelStand, Room: 1.3f, Scale: .7f),
            ],
        };
        foreach (var (away, degrees) in Fields)
        {
            var place = At(away, degrees);
            var isAside = away == Outer && degrees > ToTheInnerRing;
            life.Chunk(place.X, place.Y, isAside: isAside);
            cave.Shine(place.X, 8, place.Y, Stone.Lamps, brightness: 1.8f, range: 15);
        }
        cave.AlongWalls(
            Records.Cabinets,
            spacing: 3.4f,
            chance: .92f,
            width: 3.3f,
            depth: 1.1f,
            storeys: 2,
            isAllRound: true
        );
        cave.AlongLowWalls(Records.BoxRow, length: 3.3f);
        cave.Scatter([Records.LooseFiles, Records.TapeTrail], spacing: 4, chance: .5f, from: .8f, patchy: .2f);
        cave.ScatterStones();
        cave.LightUpRock([Records.Candle], [Records.FileStack, Records.BoxRow, Records.TapeSpool]);
        var entrance = At(Outer, 0);
        RecordsCamps.Furnish(cave);
        return life.Finish(PlaceLooks.Records, entrance);
    }

    private static void BuildIndex(CaveBuilder cave)
    {
        const float Depth = .9f;

        var outer = TurningRing(OuterIndex, shutBy: 20, ToTheInnerRing);
        var inner = TurningRing(InnerIndex, shutBy: 14, ToTheHub, OutOfTheHub);
        var (toInner, toHub) = (At(OuterIndex + 5.4f, 243), At(InnerIndex + 6, 52));
        LetTurn(cave.Lever("records_lever_outer", toInner.X, toInner.Y, Stone.Accent, order: 95), outer);
        // Something always falls out of a drawer when the whole index turns.
        var gate = At(OuterIndex - 5, ToTheInnerRing + 5);
        outer.OnTurned.Add(cave.HiddenGems("records_fallen_out", gems: 6, gate).Reveal);
        LetTurn(cave.Lever("records_lever_inner", toHub.X, toHub.Y, Stone.Accent, order: 162), inner);
        cave.Root.Add(outer.GameObject);
        cave.Root.Add(inner.GameObject);
        cave.Root.Add(IndexMachines.Rails(OuterIndex));
        cave.Root.Add(IndexMachines.Rails(InnerIndex));
        for (var degrees = 0; degrees < 360; degrees += 2)
        {
            Keep(OuterIndex);
            Keep(InnerIndex);

            void Keep(float radius) => cave.Keep(At(radius, degrees).X, At(radius, degrees).Y, Depth);
        }
    }

    /// <summary>
    /// A ring of the index whose gates have gone on until they lead nowhere. A player who pulls its lever turns them
    /// back.
    /// </summary>
    private static RotatingMineMechanism TurningRing(float radius, float shutBy, params float[] gates)
    {
        var ring = IndexMachines.Ring(radius, gates);
        var gate = At(radius, gates[0]);
        // The view lasts until the player has seen where the gate stops.
        var view = CloseUp.Make(
            new(gate.X, 21, gate.Y - 17),
            new(gate.X, 0, gate.Y),
            out var moment,
            seconds: RotatingMineMechanism.TurnSeconds + .9f
        );
        var mechanism = new RotatingMineMechanism
        {
            Ring = ring.Transform,
            ShutAngle = -shutBy,
            Gates = [.. gates.Select(degrees => At(radius, degrees)).Select(static at => new Vector3(at.X, 0, at.Y))],
            Moment = moment,
        };
        _ = new GameObject("Index") { ring, view, mechanism };
        return mechanism;
    }

    private static void LetTurn(Lever lever, RotatingMineMechanism ring)
    {
        ring.GameObject.Add(GameSounds.Rumble.ToObject(out var grinding));
        ring.GameObject.Add(GameSounds.RamThud.ToObject(out var halt));
        lever.LeverMoved.Add(grinding.PlaySound);
        lever.LeverMoved.Add(() => lever.Later(RotatingMineMechanism.TurnSeconds, halt.PlaySound));
        lever.LeverMoved.Add(ring.RotateRing);
        lever.WasPulled.Add(ring.Open);
    }

    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(7.2f, -52.4f);
        cave.Sign("sign_records", 4.6f, -62.6f);
        Signs.LetRead(cave.Put(Records.YourFile, .6f, -50.6f, room: .9f, facing: 4), "sign_your_file");
        cave.Light(.6f, 3.4f, -51.6f, Stone.Lamps, 3.4f, 8);
        Candles(cave, -2.4f, -49.6f);
        Candles(cave, -4.4f, -62.4f);
        cave.Put(Records.FileTower, -4, -49, room: .7f);
        cave.Put(Records.Landslide, -1, -65, scale: 1.2f);
    }

    /// <summary>Furnishes the hall with all cards on one wheel. It has not stood still since it was oiled.</summary>
    private static void FurnishIndexHall(CaveBuilder cave)
    {
        const float X = 55;
        const float Z = -18.4f;

        var stand = cave.PutWide(Records.CardWheelStand, X, Z, 4.3f, 3, facing: -8);
        stand.Add(
            new GameObject("Wheel", Records.CardWheelPlace)
            {
                new MeshRenderer { Model = Records.CardWheel },
                new Rotator { RotationSpeed = new(24, 0, 0) },
            }
        );
        cave.Root.Add(new GameObject("Lost Cards", new(X, 4.6f, Z), new(-60, 180, 0)) { LostCards() });
        cave.Light(X - 2, 3, Z - 4, Stone.Lamps, 5, 12);
        Candles(cave, X + 5, Z + .6f);
        Candles(cave, X - 5, Z + 1);
        Shelf(cave, 47, -32.4f, 28);
        // This shelf stands so close to the wall that nobody gets behind it.
        Shelf(cave, 63.5f, -28, 96);
        cave.Put(Records.FileTower, 61.6f, -22.6f, room: .7f);
        cave.Put(Records.FileStack, 60.2f, -23.8f, room: .7f);
        // No player should stand behind the hut, out of everybody's reach. The files stand so close to it that nobody
        // fits between them either: players were held there on three sides.
        cave.Put(Records.Landslide, 61.7f, -25.2f, room: 2.2f, facing: 40);
        Candles(cave, 58.8f, -34);
        Lamp(cave, 46.4f, -22.6f, 30);
    }

    private static ParticleSystem LostCards() =>
        new()
        {
            Loops = true,
            Rate = 1.4f,
            Shape = new Cone(38, .8f),
            Lifetime = (3, 5),
            Speed = (2.4f, 5),
            Gravity = 3.4f,
            Drag = .9f,
            Bounce = .1f,
            Spin = (-200, 200),
            Size = (.8f, 1.1f),
            Color = Paints.Paper,
            Look = new Shard { Model = Records.Card, Glow = 0 },
            MaxCount = 12,
        };

    /// <summary>
    /// Furnishes the place where the small print lives: shelves that the player can see over, but not behind.
    /// </summary>
    private static void FurnishLowerShelves(CaveBuilder cave)
    {
        foreach (
            var (x, z, facing) in ((float, float, float)[])
                [
                    (25, 52.6f, 14),
                    (29.4f, 51.6f, 14),
                    (37.4f, 49.4f, -10),
                    (41.8f, 50.2f, -10),
                    (27, 44.4f, -6),
                    (38.6f, 41.6f, 24),
                ]
        )
            Shelf(cave, x, z, facing);
        Ladder(cave, "records_ladder_shelves", 32.6f, 60.2f, 0);
        Lamp(cave, 37.8f, 55.4f, 16);
        Lamp(cave, 41.4f, 44.8f, -50);
        Candles(cave, 25.6f, 58.6f);
        Candles(cave, 40.4f, 58);
        Candles(cave, 21.6f, 47.2f);
        Candles(cave, 33.2f, 39.4f);
        cave.Waypoint(33.4f, 47.6f);
    }

    /// <summary>Everything hangs together here, and most of it on one man.</summary>
    private static void FurnishRedKnot(CaveBuilder cave)
    {
        cave.Put(Records.RedKnot, -56.4f, 22, room: 2.3f, facing: 70, scale: 1.25f);
        cave.Light(-56, 3.2f, 18, Stone.Accent, 5, 12, flicker: .05f);
        Ladder(cave, "records_ladder_knot", -61.8f, 29.6f, 44);
        foreach (var (x, z) in ((float, float)[])[(-64.6f, 19), (-63.4f, 17.4f), (-49.4f, 21.4f), (-61, 10.4f)])
            cave.Put(Records.TapeSpool, x, z, room: .7f, facing: x * 30, scale: 1.2f);
        foreach (
            var (x, z, facing) in ((float, float, float)[])
                [(-53, 19, 40), (-59.4f, 18, -30), (-52, 23, 80), (-57, 14, 10)]
        )
            cave.Put(Records.TapeTrail, x, z, facing: facing, scale: 1.3f);
        Candles(cave, -53.4f, 30);
        Candles(cave, -65.4f, 21.4f);
        Candles(cave, -62.4f, 9.4f);
        Lamp(cave, -50.4f, 26.4f, -30);
        cave.Waypoint(-54, 13.6f);
    }

    private static void FurnishInnerRing(CaveBuilder cave)
    {
        // The place where the player comes in.
        Candles(cave, -36.4f, 4.2f);
        Lamp(cave, -30.6f, 8.8f, 10);
        // In front of the hub.
        CabinetWall(cave, 35.2f, -11.6f, -12, storeys: 1);
        Lamp(cave, 42, -13.4f, 40);
        Candles(cave, 29.4f, -11);
        cave.Waypoint(34.4f, -18.6f);
        // Behind the hub. A player who has come this far need not walk back.
        cave.Home(41, 6.4f);
        Candles(cave, 31.4f, 9);
        Candles(cave, 42.6f, -1);
    }

    private static void FurnishHub(CaveBuilder cave)
    {
        var lamps = TangleHub.Furnish(cave, 0, 0);
        var court = BossCourt.Zone(
            "tangle",
            MissTangle.Template,
            at: new(0, 0, 4),
            turn: 180,
            side: (InnerIndex - 1) * 2,
            isRound: true
        );
        cave.Stand(court, 0, 0, facing: 180);
        // Miss Tangle looks up who has come, and again as soon as the lamps are out.
        var dial = IndexMachines.Dial(16.6f);
        cave.Root.Add(dial);
        court.Need<CombatZone>().OnActive.Add(() => IndexMachines.TurnOn(dial));
        lamps.OnOut.Add(() => IndexMachines.TurnOn(dial));
        cave.Reward(CaveList.BoilerFloor, 0, 6, chunk: 16);
        for (var i = 0; i < 6; i++)
        {
            var place = At(13, i * 60);
            lamps.Add(null, cave.Shine(place.X, 7, place.Y, Stone.Lamps, brightness: 3.2f, range: 15));
        }
    }

    /// <summary>Furnishes the treasury behind the bridge, in sight of everybody who arrives.</summary>
    private static void FurnishTreasury(CaveBuilder cave)
    {
        var rock = At(Outer + 2, 328);
        cave.RelicRock(24, rock.X, rock.Y);
        foreach (var (away, degrees) in ((float, float)[])[(49, 334), (63.4f, 335), (48.6f, 321), (63.6f, 320)])
        {
            var place = At(away, degrees);
            Candles(cave, place.X, place.Y);
        }
    }

    /// <summary>Lights between the rocks, along the outer wall; tape hangs over the ways into the halls.</summary>
    private static void LightOuterRing(CaveBuilder cave)
    {
        foreach (var degrees in (float[])[10, 31, 51, 75, 95, 115, 136, 158, 179, 199, 219, 240, 298])
        {
            var place = At(Edge - 1.6f, degrees);
            Candles(cave, place.X, place.Y);
        }
        foreach (var degrees in (float[])[179, 199, 219])
        {
            var place = At(OuterIndex + 2.4f, degrees);
            cave.Put(Records.FileTower, place.X, place.Y, room: .7f, facing: degrees);
        }
        foreach (var degrees in (float[])[51.5f, 75, 136, 158, 199, 240])
        {
            var place = At(Outer, degrees);
            cave.Put(Records.TapeSwag, place.X, place.Y, facing: degrees + 90);
        }
    }

    private static void Shelf(CaveBuilder cave, float x, float z, float facing) =>
        cave.PutWide(Records.LowShelf, x, z, 4, 1, facing);

    private static void Candles(CaveBuilder cave, float x, float z)
    {
        if ((int)MathF.Abs(x) % 2 == 0)
            cave.PutSlim(Records.Candle, x, z, facing: x * 17);
        else
            cave.Put(Records.CandleHeap, x, z, room: .96f, facing: x * 17);
        cave.Light(x, 2.2f, z, Stone.Lamps, 4.2f, 13, flicker: .16f);
    }

    /// <summary>A lamp that reads until somebody disturbs it.</summary>
    private static void Lamp(CaveBuilder cave, float x, float z, float facing)
    {
        var lamp = IndexMachines.ReadingLamp();
        var animator = lamp.Need<Animator>();
        lamp.ShootFireballs(
            IndexWorks.LampHeadPlace + new Vector3(0, 0, .9f),
            IndexMachines.ShootsAt,
            () => animator.Fire(IndexMachines.IsDisturbed),
            turnSpeed: 150
        );
        cave.Stand(lamp, x, z, facing: facing);
        cave.Keep(x, z, 1.2f);
        cave.Light(x, 2.4f, z - 1, Stone.Lamps, 3.4f, 10, flicker: .03f);
    }

    /// <summary>
    /// A high wall of cabinets with a ladder in front of it, which rolls along and knocks down what lies on top.
    /// </summary>
    private static void Ladder(CaveBuilder cave, string name, float x, float z, float facing)
    {
        const float Before = .6f;
        const float Ring = 4.2f;
        const float Fall = 6.6f;

        CabinetWall(cave, x, z, facing, storeys: 2);
        var (sine, cosine) = MathF.SinCos(facing * MathF.PI / 180);
        var ladder = IndexMachines.RollingLadder();
        var animator = ladder.Need<Animator>();
        var prize = cave.HiddenGems(name, gems: 8, new(x + sine * Fall, z - cosine * Fall));
        var trigger = new UiTrigger { RestartOnSelected = true };
        var isRight = false;
        ladder.Add(GameSounds.CageRattles.ToObject(out var wheels, volume: .4f, reach: 24));
        trigger.OnSelected.Add(() =>
        {
            wheels.PlaySound();
            animator.Set(IndexMachines.IsRight, isRight = !isRight);
            trigger.Later(IndexMachines.RollSeconds, prize.Reveal);
        });
        ladder.Add(StandingPlaces.Make(new(0, 0, Ring), radius: 1.5f, trigger));
        cave.Stand(ladder, x + sine * Before, z - cosine * Before, facing: facing);
        cave.Keep(x + sine * Ring, z - cosine * Ring, 2);
    }

    private static void CabinetWall(CaveBuilder cave, float x, float z, float facing, int storeys)
    {
        const float Width = 3.4f;
        const float Storey = 4.2f;

        var (sine, cosine) = MathF.SinCos(facing * MathF.PI / 180);
        for (var i = 0; i < 3; i++)
        {
            var (atX, atZ) = (x + (i - 1) * Width * cosine, z + (i - 1) * Width * sine);
            for (var storey = 0; storey < storeys; storey++)
                cave.Put(Records.Cabinets[i + storey], atX, atZ, facing: facing, lift: storey * Storey);
            cave.Block(atX, atZ, 1.4f);
        }
    }

    private static Vector2 At(float away, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Vector2(sine, -cosine) * away;
    }

    /// <summary>Adds a bay in the outer wall, for a camp.</summary>
    private static FloorPlan Camp(this FloorPlan plan, float degrees)
    {
        var middle = At(Outer + 2.5f, degrees);
        return plan.Room(middle.X, middle.Y, 12);
    }
}

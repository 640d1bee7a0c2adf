/*
 * Builds the cave of the Drains in one call to DrainsCave. Tables of rivers, basins, crossings and
 * islands shape the floor plan through AddIslands, and the same tables later place the water, the
 * boards and the rocks, so a changed entry moves them all. DrainsCave passes one CaveBuilder
 * through the Furnish methods, which add to it at fixed places, and ends with CaveLife.Finish,
 * which gives the object returned. The static fields need each other from top to bottom and must
 * keep that order.
 */
using Oskel;
using Torvik.Content.Bosses;
using Torvik.Content.Clips;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Enemies.Zones;

namespace Torvik.Content.Floors;

/// <summary>The fourth floor: islands in running water, which glows, and somebody's bath at the end of it.</summary>
[Content]
public static class DrainsFloor
{
    /// <summary>World units between two rows of islands.</summary>
    private const float Row = 29;
    /// <summary>
    /// 87, the row behind the bridge. Islands uses this name too, and DrainsCave compares with it
    /// to tell which islands lie aside.
    /// </summary>
    private const float FarRow = Row * 3;

    /// <summary>
    /// The middle of the bath's room. Its radius of 24 is written out both in Plan and in the test
    /// that keeps tiles off its floor, so the two change together.
    /// </summary>
    private const float BathX = 25;
    private const float BathZ = 142;

    /// <summary>The room behind the Vault's door. It is farther away than it seems.</summary>
    private static readonly Vector2 VaultRoom = new(88, 118);

    /// <summary>
    /// Also the source of the floor's colours: Lamps for the common lights, Accent for the kettle,
    /// the fountains and the ring over the bath.
    /// </summary>
    private static readonly CaveStone Stone = CaveStones.Drains;

    /// <summary>
    /// Width is the whole width of the water, and a way begins at its pipe. FurnishWater writes
    /// these starts out again, one unit farther in: (14.5, 112) here is (14.5, 111) there. The
    /// first two rivers swing to opposite sides, since their swings differ only in sign.
    /// </summary>
    private static readonly (float Width, Vector2[] Way)[] Rivers =
    [
        (7, Wind(new(14.5f, 112), new(14.5f, -16), 1.3f)),
        (7, Wind(new(43.5f, 112), new(43.5f, -16), -1.3f)),
        (7, Wind(new(72, 66), new(72, -16), 1.2f)),
        (6, Wind(new(-13, 34), new(72, 34), .8f)),
        (6, Wind(new(-13, 84), new(70, 84), -.8f)),
    ];

    /// <summary>The places where rivers meet.</summary>
    private static readonly (float Radius, Vector2 Middle)[] Basins =
    [
        (7.4f, new(14.5f, 34)),
        (7, new(43.5f, 34)),
        (5.8f, new(72, 34)),
        (7, new(14.5f, 84)),
        (7.4f, new(43.5f, 84)),
    ];

    /// <summary>The places where the player can cross on foot.</summary>
    private static readonly (float X, float Z, bool IsNorth)[] Crossings =
    [
        (0, 34, true),
        (0, 84, true),
        (14.5f, 98, false),
        (Row, 84, true),
        (Row, 34, true),
        (43.5f, -1, false),
        (Row * 2, 34, true),
        (Row * 2, 84, true),
    ];

    /// <summary>The islands with rocks, in the order of the way. The far row lies behind the bridge.</summary>
    private static readonly Vector2[] Islands =
    [
        new(0, 20),
        new(0, 70),
        new(0, 98),
        new(Row, 98),
        new(Row, 48),
        new(Row, 20),
        new(Row, -1),
        new(Row * 2, -1),
        new(Row * 2, 48),
        new(Row * 2, 70),
        new(FarRow, 42),
        new(FarRow, -1),
        new(Row * 2, 98),
        new(Row * 2, 119),
        new(-9.5f, 146),
        new(-9.5f, 125),
    ];

    /// <summary>
    /// AddIslands reads Rivers, Basins, Crossings and Islands, which would still be null if this
    /// field stood above them. The halls listed before it have no entry in Islands, and so get no
    /// chunk of rock. The way from x 66 to 79 is for the bridge: the river at 72 is cut 8.2 wide
    /// and swings by 1.2, so its edges stay between 66.7 and 77.3.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan { Wobble = .9f }
        .Room(0, 0, 10)
        .Hall(0, 48, 22, 25)
        .Hall(Row, 70, 22, 25)
        .Hall(Row * 2, 20, 22, 25)
        .Hall(FarRow, 20, 22, 25)
        .Hall(FarRow, 59, 20, 18)
        .AddIslands()
        .Way(3.6f, new(66, 20), new(79, 20))
        .Room(BathX, BathZ, 24)
        .Room(51, 131, 9)
        .Room(VaultRoom.X, VaultRoom.Y, TheVault.Radius);

    /// <summary>
    /// Takes the finished Plan, as Water takes Rivers and Basins, so both fields stay below the
    /// tables.
    /// </summary>
    private static readonly CaveGround Ground = new("Drains floor", Plan, Stone);
    private static readonly CaveWater Water = new("Drains water", Drains.Water, Rivers, Basins);

    public static GameObject DrainsCave()
    {
        var cave = new CaveBuilder("Drains", Plan, Ground, Stone, seed: 4) { HasKerbs = true };
        // Tiles also lie below the rocks: players see them when the rocks are gone.
        cave.Scatter(
            Drains.Tiles,
            spacing: 5.5f,
            chance: .7f,
            from: 1.4f,
            patchy: .3f,
            where: static place =>
                Vector2.Distance(place, new(BathX, BathZ)) > 24
                && Vector2.Distance(place, VaultRoom) > TheVault.Radius + 2
        );
        // Stands over the third river, in the way that Plan lays along z 20. River, way and bridge
        // must move together. The view is the far island at (87, 42).
        cave.PaidBridge("drains_bridge", floor: 3, 72, 20, facing: 270, view: new(FarRow, 42));
        MoorRafts(cave);
        // Two of the fountains stand where the staff does. Each has another one for the way back, which ends outside
        // the camp.
        Fountain(cave, new(37.4f, 67), to: new(49.4f, 67), isInCamp: true);
        // The Overflow's camp reaches 10 from (29, 70). The fountain above stands 8.9 from that
        // middle, and this one lands 14.9 from it. At the soap works, round (58, 20), the same
        // distances are 7.6 and 15.
        Fountain(cave, new(49.8f, 61.4f), to: new(37.2f, 57.6f));
        Fountain(cave, new(50.4f, 20.4f), to: new(38, 20.4f), isInCamp: true);
        Fountain(cave, new(37.8f, 14.8f), to: new(50.2f, 7.2f));
        var life = new CaveLife("drains", cave, floor: 3, side: 8)
        {
            Dress = [RockDress.Soaped, RockDress.Mossy],
            Keepsakes =
            [
                new(Drains.BubbleLamp, Room: .8f, Scale: 1.3f, Light: Stone.Lamps),
                new(Drains.TubPink, Room: 1.4f, Scale: .85f),
                new(Drains.BigDuck, Room: 1.2f, Scale: .7f),
                new(Drains.SoapStack, Room: 1.2f),
                new(Drains.Tub, Room: 1.4f, Scale: .85f),
                new(Drains.SoapKettle, Room: 1.2f, Scale: .8f),
            ],
        };
        // Chunks are made in the order of the table, so that order matters beyond this loop:
        // FurnishBath names a chunk by its number.
        foreach (var island in Islands)
        {
            // An exact comparison of floats works here, because both sides come from the same
            // constant. Only (87, 42) and (87, -1) are aside.
            life.Chunk(island.X, island.Y, isAside: island.X == FarRow);
            cave.Shine(island.X, 8, island.Y, Stone.Lamps.Mix(Color.White, .4f), brightness: 2.4f, range: 15);
        }
        Water.Flood(cave, Drains.Curb, Stone.Lamps);
        // AddIslands lays its ways over the water from the same table, so a new crossing gets its
        // floor and its boards at once. A way along x needs its boards turned by 90.
        foreach (var (x, z, isNorth) in Crossings)
            cave.Lay(Drains.Duckboards, x, z, isNorth ? 0 : 90);
        FurnishEntrance(cave);
        FurnishGrating(cave);
        FurnishOverflow(cave);
        FurnishSoapWorks(cave);
        FurnishFarBank(cave);
        FurnishBath(cave);
        FurnishWater(cave);
        // From here on walls and ground are filled by spacing and chance, after the pieces with
        // fixed places are in and their ground is kept.
        cave.AlongWalls(
            [Drains.Washstand, Drains.Shower, SumpThings.Pipes],
            spacing: 3.6f,
            chance: .8f,
            width: 3.3f,
            depth: .8f,
            isAllRound: true
        );
        cave.AlongLowWalls(Drains.PipeRun, length: 4);
        cave.Scatter([Drains.Suds, Drains.Duck, Drains.Brush], spacing: 4.5f, chance: .4f, from: .4f, to: 2.4f);
        cave.ScatterStones();
        cave.LightUpRock([Drains.BubbleLamp], [Drains.Duck, Drains.Froth[0], Drains.SoapStack]);
        DrainsCamps.Furnish(cave);
        // Finish gives the object that goes back to the caller, so whatever belongs in the cave is
        // added before it. The entrance must stay free of furniture.
        return life.Finish(PlaceLooks.Drains, entrance: new(0, .5f));
    }

    /// <summary>
    /// Furnishes the first room, 10 round (0, 0). The last two lamps lie beyond it, on the island
    /// at (0, 20).
    /// </summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        cave.Home(-5.4f, 3.4f);
        cave.Sign("sign_drains", 4.4f, -5.6f);
        cave.Span(Drains.PipeArch, 0, 8.6f, half: 4.3f);
        Tub(cave, -6.8f, -4.6f, 24);
        Lamp(cave, 8.2f, 4);
        Lamp(cave, -8.6f, .2f);
        Lamp(cave, -1.4f, -8.2f);
        Lamp(cave, 9, 12.4f);
        Lamp(cave, -9.4f, 28.6f);
    }

    /// <summary>The place where the first damps sit round the warm grating, at their tea.</summary>
    private static void FurnishGrating(CaveBuilder cave)
    {
        // Grating, kept ground, light and bubbles share one place, a unit along z from the middle
        // of the camp at (0, 48).
        cave.Put(Drains.Grating, 0, 49, scale: 1.25f);
        cave.Keep(0, 49, 4);
        cave.Light(0, .6f, 49, Stone.Lamps, 2.5f, 9, flicker: .05f);
        Bubbles(cave, 0, 49, 5);
        // The pipe feeds the grating, when it does not miss.
        cave.Put(Drains.GiantPipe, -11.4f, 48, facing: 90, lift: 1);
        // The soap has the place, turn and lift of its pipe, and must move with it. The blocked
        // and the kept circle are centred a little farther into the hall.
        cave.Put(Drains.SoapFall, -11.4f, 48, facing: 90, lift: 1);
        cave.Block(-10.6f, 48, 2.2f);
        cave.Keep(-11, 48, 5);
        Tub(cave, -5.4f, 56, 12);
        cave.PutWide(SumpThings.TowelRail, 5.4f, 56.4f, 3.2f, .6f, facing: -12);
        Barrel(cave, 8.8f, 55.4f);
        Lamp(cave, -3, 58);
        Lamp(cave, 8.6f, 42);
        Lamp(cave, -8.6f, 42.6f);
    }

    /// <summary>
    /// Furnishes the hall round (29, 70), with a large tub on either side of the camp's middle.
    /// </summary>
    private static void FurnishOverflow(CaveBuilder cave)
    {
        cave.PutWide(Drains.Tub, 21.8f, 77.4f, 7.6f, 4, facing: 18, scale: 1.55f);
        cave.PutWide(Drains.TubPink, 36.4f, 77.6f, 7.6f, 4, facing: -22, scale: 1.5f);
        // The turn comes from the place, so each heap lies differently without a number of its
        // own: x 18.8 gives 752 degrees, which is 32 after two full turns.
        foreach (var (x, z) in ((float, float)[])[(18.8f, 72.4f), (25.6f, 73), (33, 72.6f), (38.2f, 72.6f)])
            cave.Put(Drains.Suds, x, z, scale: 1.1f, facing: x * 40);
        Lamp(cave, 29 - 3.4f, 79.4f);
        Lamp(cave, 29 + 3.4f, 79.4f);
        Lamp(cave, 19, 66);
        Lamp(cave, 38, 61.6f);
        Barrel(cave, 20.4f, 61.6f);
        cave.Waypoint(26.4f, 65);
    }

    /// <summary>Soap by the kettle: pink, because nobody has asked for another colour.</summary>
    private static void FurnishSoapWorks(CaveBuilder cave)
    {
        cave.Put(Drains.SoapKettle, 53, 26.4f, room: 2.2f, facing: 10, scale: 1.15f);
        // Hangs above the kettle in the accent colour, and flickers more than the lamps do: .1
        // against .04.
        cave.Light(53, 3.6f, 25.6f, Stone.Accent, 7, 13, flicker: .1f);
        cave.PutWide(Drains.SoapStack, 64.2f, 26.6f, 3.2f, 2, facing: -24);
        cave.PutWide(Drains.SoapStack, 67.4f, 23.4f, 3.2f, 2, facing: -66);
        cave.PutWide(Drains.SoapStack, 60, 27.6f, 3.2f, 2, facing: 4);
        cave.PutWide(SumpThings.Soap, 66, 13.4f, 3.2f, 2.2f, facing: 20);
        Lamp(cave, 62.2f, 29.4f);
        Lamp(cave, 48.4f, 25.4f);
        Lamp(cave, 67.4f, 17.2f);
        Lamp(cave, 50.4f, 11.6f);
        Barrel(cave, 49.4f, 15);
        cave.Waypoint(60.4f, 13.6f);
    }

    /// <summary>The bank behind the bridge: the better ore, Auntie Mould, and the Vault, which wants eggs.</summary>
    private static void FurnishFarBank(CaveBuilder cave)
    {
        // This lamp and the next stand at the two ends of the bridge's way, 2.6 to the side of its
        // middle line.
        Lamp(cave, 66.6f, 22.6f);
        Lamp(cave, 78.4f, 22.6f);
        Tub(cave, 94.4f, 25, -40, Drains.TubPink);
        Tub(cave, 95.4f, 15.6f, -100);
        cave.PutWide(SumpThings.TowelRail, 82, 28.4f, 3.2f, .6f, facing: 14);
        cave.RelicRock(20, 91, 28);
        Lamp(cave, 87, 30);
        Lamp(cave, 97.4f, 20.4f);
        Lamp(cave, 80, 11.4f);
        // One value serves the Vault and the first egg, so both follow when the door moves. The
        // room itself is 52 farther along z, at VaultRoom.
        var door = new Vector2(87, 66);
        TheVault.Build(cave, "drains_vault", WaterMachines.VaultDoor(), WaterMachines.IsOpen, door, VaultRoom);
        TheVault.LayFirstEgg(cave, "drains_first_egg", door);
        Lamp(cave, 80.4f, 62);
        Lamp(cave, 93.6f, 62);
    }

    /// <summary>
    /// Furnishes the bath and the small room before it, round (51, 131), which holds the barrel,
    /// the waypoint and two lamps.
    /// </summary>
    private static void FurnishBath(CaveBuilder cave)
    {
        SumpBath.Furnish(cave, BathX, BathZ);
        // Places inside the court are its own, and the court is turned by 180 when it is stood in
        // the cave. The egg at (-10, 14.5) thus comes to (35, 127.5).
        var court = BossCourt.Zone("sump", UncleSump.Template, at: new(0, 0, 5), turn: 180);
        court.Add(BossCourt.HatchedEgg(new(-10, 0, 14.5f)));
        cave.Stand(court, BathX, BathZ, facing: 180);
        Barrel(cave, 54.6f, 134);
        cave.Waypoint(49.4f, 134.6f);
        Lamp(cave, 47, 125.6f);
        Lamp(cave, 57, 130.4f);
        // The chunk is given by number, and chunks are made in the order of Islands. Whoever adds
        // or moves an entry there must look at this number too.
        cave.Reward(CaveList.Records, BathX, BathZ + 6, chunk: 14);
        // A player who has come this far need not walk back.
        cave.Home(BathX, BathZ + 21);
        // The half step puts the gratings at 45, 135, 225 and 315 degrees, which leaves the
        // straight line to the way home free. Sine goes to x and cosine to z, so angle 0 points
        // along z. The first grating lies at about (38, 155).
        for (var i = 0; i < 4; i++)
        {
            var (sine, cosine) = MathF.SinCos((i + .5f) * MathF.PI / 2);
            cave.Put(Drains.Grating, BathX + sine * 18.4f, BathZ + cosine * 18.4f, facing: i * 40);
            cave.Light(BathX + sine * 18.4f, .6f, BathZ + cosine * 18.4f, Stone.Lamps, 4.5f, 10, flicker: .05f);
        }
        // Twelve tiles, 30 degrees apart, each turned by the angle at which it lies. The remainder
        // goes round the first three models, so Drains.Tiles needs at least three.
        for (var i = 0; i < 12; i++)
        {
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 12);
            cave.Put(Drains.Tiles[i % 3], BathX + sine * 17.4f, BathZ + cosine * 17.4f, facing: i * 30, scale: 1.25f);
            // Every second step adds a light, which makes six of them, 60 degrees apart.
            if (i % 2 == 0)
                cave.Shine(BathX + sine * 12, 7, BathZ + cosine * 12, Stone.Accent.Mix(Color.White, .4f), 3.4f, 15);
        }
    }

    /// <summary>The pipes from which the water comes, and the things that it carries.</summary>
    private static void FurnishWater(CaveBuilder cave)
    {
        // One pipe for each river, a unit inside the first point of its way. Rivers that run along
        // x need their pipes turned by 90. These places are not read from Rivers, and must be
        // moved by hand with it.
        foreach (
            var (x, z, facing) in ((float, float, float)[])
                [(14.5f, 111, 0), (43.5f, 111, 0), (72, 65, 0), (-12, 34, 90), (-12, 84, 90)]
        )
        {
            cave.Put(Drains.GiantPipe, x, z, facing: facing);
            cave.Put(Drains.SoapFall, x, z, facing: facing);
        }
        // Froth is listed twice over, so the duck is one entry in five.
        Water.Carry(
            cave,
            [Drains.Froth[0], Drains.Froth[1], Drains.Froth[0], Drains.Froth[1], Drains.Duck],
            spacing: 8
        );
        foreach (var (radius, middle) in Basins)
        {
            // The bubbles rise from a square. With a side of 1.4 radii its corners stay inside the
            // round basin: for a radius of 7 the side is 9.8 and the corners are 6.93 from the
            // middle.
            Bubbles(cave, middle.X, middle.Y, radius * 1.4f);
            var rush = GameLoops.RiverAmbience.ToLoop(out _, volume: .8f, reach: 24);
            rush.Transform.LocalPosition = new(middle.X, 0, middle.Y);
            rush.Add(new OskelSoundPlayOnUse());
            rush.Add(new SpawnOnParent { Parent = rush });
            cave.Root.Add(rush);
        }
        Float(cave, Drains.BigDuck, 14.8f, 35, 14, 1);
        Float(cave, SumpThings.Soap, 43, 35, 30, 1.8f);
        Float(cave, Drains.TubPink, 44.4f, 84.6f, 24, 1.3f);
        Float(cave, Drains.Duck, 12.4f, 84, 60, 1.5f);
        Float(cave, Drains.Duck, 16.6f, 86, 10, 1.2f);
        Float(cave, Drains.Duck, 15, 81.6f, -50, 1.2f);
        Float(cave, Drains.Duck, 72.6f, 35, -20, 1.7f);
    }

    /// <summary>Bubbles of soap in the air.</summary>
    private static void Bubbles(CaveBuilder cave, float x, float z, float width) =>
        cave.Root.Add(
            new GameObject("Bubbles", new(x, -.4f, z))
            {
                new ParticleSystem
                {
                    // At 3.5 bubbles a second that live 4.6 seconds at most, about 16 are in the
                    // air at once, so the limit of 20 does not cut them short.
                    Loops = true,
                    Rate = 3.5f,
                    Prewarm = 4,
                    Shape = new Box(new(width, 0, width)),
                    Lifetime = (2.4f, 4.6f),
                    Speed = (.7f, 1.5f),
                    Size = (.08f, .26f),
                    Color = Drains.Foam.WithAlpha(.5f),
                    OtherColor = Drains.Soap.WithAlpha(.5f),
                    Look = new Puff { Added = .5f, Hardness = .75f },
                    MaxCount = 20,
                },
            }
        );

    /// <summary>
    /// Sets a model .2 below the level of the water, so that it sits in the water and not on it.
    /// </summary>
    private static void Float(CaveBuilder cave, Model model, float x, float z, float facing, float scale) =>
        cave.Put(model, x, z, facing: facing, scale: scale, lift: -CaveWater.Depth - .2f).Add(new Afloat());

    /// <summary>Two rafts, each from the western bank of a river to the eastern one.</summary>
    private static void MoorRafts(CaveBuilder cave)
    {
        Raft("drains_raft_west", new(12.9f, 49), new(15.2f, 65));
        Raft("drains_raft_east", new(41.9f, 74), new(45.1f, 53.4f));

        void Raft(string name, Vector2 from, Vector2 to)
        {
            // Bank and Inland are distances along x from the raft's stop. They are taken off at
            // the start and added at the end, so a raft must start on the western side.
            const float Bank = 3.4f;
            const float Inland = 5.9f;
            const float Speed = 4.5f;

            var raft = WaterMachines.Raft();
            var animator = raft.Need<Animator>();
            // The time follows from the length of the trip, which keeps the speed at 4.5: the
            // western raft goes 16.2 units in 3.6 seconds.
            var ride = cave.Ride(
                name,
                raft,
                GameSounds.Splash,
                Vector2.Distance(from, to) / Speed,
                fare: null,
                new(Afloat(from), from - new Vector2(Bank, 0), from - new Vector2(Inland, 0)),
                new(Afloat(to), to + new Vector2(Bank, 0), to + new Vector2(Inland, 0))
            );
            // These two calls switch the raft between its Moored and Ridden moves. Both are
            // needed, since the animator leaves Ridden only when the value is false again.
            ride.OnDeparture.Add(() => animator.Set(WaterMachines.IsRidden, true));
            ride.OnArrival.Add(() => animator.Set(WaterMachines.IsRidden, false));
            cave.PutSlim(Waterworks.Mooring, from.X - Bank, from.Y + 2.6f);
            cave.PutSlim(Waterworks.Mooring, to.X + Bank, to.Y + 2.6f);
        }

        // Gives the raft's place on the river, with its origin .75 above the water. It is not the
        // Afloat component that Float adds to drifting things.
        static Vector3 Afloat(Vector2 place) => new(place.X, .75f - CaveWater.Depth, place.Y);
    }

    /// <summary>A fountain that throws people over the river.</summary>
    /// <param name="isInCamp">
    /// True for a fountain that only runs once the camp is won, and throws nobody out of a fight.
    /// </param>
    private static void Fountain(CaveBuilder cave, Vector2 place, Vector2 to, bool isInCamp = false)
    {
        // Used for the thrower and for the ground kept free at both ends, so that nothing stands
        // where a player steps on or lands.
        const float Rim = 2.3f;

        var fountain = WaterMachines.SoapFountain();
        var animator = fountain.Need<Animator>();
        fountain.Add(GameSounds.Splash.ToObject(out var splash, reach: 30));
        // The same ThrowsAt places the keys of the Throwing clip, so the throw falls together with
        // the cushion's spring. The trigger starts that clip at the step, and the splash waits for
        // the throw.
        var thrower = fountain.ThrowsTo(cave, Rim, WaterMachines.ThrowsAt, to);
        thrower.OnSteppedOn.Add(() => animator.Fire(WaterMachines.IsSteppedOn));
        thrower.OnThrown.Add(splash.PlaySound);
        // The children are listed at this moment, so this stays below the calls that add parts to
        // the fountain. The bowl is drawn by the root itself, which is not in the list, and
        // therefore remains.
        if (isInCamp)
            fountain.Add(
                new CombatZoneCompletedObjectsToggler
                {
                    Objects = [.. fountain.Transform.Children.Select(static part => part.GameObject)],
                }
            );
        cave.Stand(fountain, place.X, place.Y);
        cave.Keep(place.X, place.Y, Rim);
        cave.Keep(to.X, to.Y, Rim);
        cave.Light(place.X, 1.6f, place.Y - 1, Stone.Accent, 5, 10, flicker: 0);
    }

    /// <summary>
    /// The name is made from the rounded place, and the barrel's time is saved under it: (8.8,
    /// 55.4) becomes barrel_9_55. Moving a barrel can thus give it a new name, and two barrels must
    /// not round to the same one.
    /// </summary>
    private static void Barrel(CaveBuilder cave, float x, float z)
    {
        cave.Stand(WaterMachines.HealingBarrel($"barrel_{x:0}_{z:0}"), x, z, room: 1.5f);
        cave.Light(x, 2.4f, z, Color.Hex(0x5FEFA6), 3, 7, flicker: 0);
    }

    /// <summary>
    /// A default value must be a constant, which a model is not, so null stands for the plain tub.
    /// </summary>
    private static void Tub(CaveBuilder cave, float x, float z, float facing, Model? model = null) =>
        cave.PutWide(model ?? Drains.Tub, x, z, 4.9f, 2.9f, facing);

    /// <summary>
    /// Puts a lamp and its light at one place, the light 2.1 up and a quarter of the way to white.
    /// </summary>
    private static void Lamp(CaveBuilder cave, float x, float z)
    {
        cave.PutSlim(Drains.BubbleLamp, x, z);
        cave.Light(x, 2.1f, z, Stone.Lamps.Mix(Color.White, .25f), 5.5f, 14, flicker: .04f);
    }

    /// <summary>A way that swings to both sides of the straight one.</summary>
    private static Vector2[] Wind(Vector2 from, Vector2 to, float swing)
    {
        // Step is the least distance between points, and Bend the angle in radians by which the
        // swing advances at each of them.
        const float Step = 9;
        const float Bend = 1.35f;

        // Rounded down: a river of 128 gets 14 steps of about 9.14, and so 15 points. The way must
        // be at least 9 long, since a count of 0 would make the division below 0 by 0.
        var count = (int)(Vector2.Distance(from, to) / Step);
        var along = Vector2.Normalize(to - from);
        var points = new Vector2[count + 1];
        // The offset is at right angles to the way. The first point has none, as the sine of 0 is
        // 0. For the first river the second point moves by 1.27, from (14.5, 102.9) to (13.2,
        // 102.9).
        for (var i = 0; i <= count; i++)
            points[i] =
                Vector2.Lerp(from, to, i / (float)count) + new Vector2(along.Y, -along.X) * MathF.Sin(i * Bend) * swing;
        return points;
    }

    /// <summary>Adds the islands, the rivers that cut them apart, and the crossings that join them.</summary>
    private static FloorPlan AddIslands(this FloorPlan plan)
    {
        // Nobody comes closer to the water than this.
        const float Bank = 1.2f;
        // Half the length of a crossing. It must reach past the water on both sides: half of the
        // widest cut is 4.1, and a swing of 1.3 makes it 5.4.
        const float Half = 6;

        // The results of these calls are dropped, so the method relies on the plan changing in
        // place. It returns the plan only to let the chain in Plan go on.
        foreach (var island in Islands)
            plan.Hall(island.X, island.Y, 22, 21);
        // Bank is added to the whole width, so a river of 7 is cut 8.2 wide, with .6 left on
        // either side of the water.
        foreach (var (width, way) in Rivers)
            plan.Cut(width + Bank, way).Chasm(width, way);
        // A basin is a way of no length, from its middle to its middle, so its width must be the
        // diameter: a radius of 7 gives water 14 wide.
        foreach (var (radius, middle) in Basins)
            plan.Cut(radius * 2 + Bank, middle, middle).Chasm(radius * 2, middle, middle);
        // The crossings come after the cuts that they have to span.
        foreach (var (x, z, isNorth) in Crossings)
        {
            var half = isNorth ? new Vector2(0, Half) : new Vector2(Half, 0);
            plan.Way(4.2f, new Vector2(x, z) - half, new Vector2(x, z) + half);
        }
        return plan;
    }
}

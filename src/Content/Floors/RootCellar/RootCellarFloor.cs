/*
 * Builds the first floor's cave: a single way that runs along x, bends near 63, 0 and goes on
 * along z to a last room at 66, 125. RootCellarCave passes one CaveBuilder through the furnishing
 * methods in the order in which a player meets their places. Only then are the walls and the open
 * ground filled, so that the fixed pieces have first claim on the room. The camps follow, and
 * Finish returns the whole. Small helpers at the end pair a prop with its light, so that the two
 * are placed together.
 */
using Oskel;
using Torvik.Content.Doors;
using Torvik.Content.Guidance;
using Torvik.Content.Lighting;
using Torvik.Content.Luck;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Travel;

namespace Torvik.Content.Floors;

/// <summary>The first floor: one way, one bend, giant roots and far too much jam.</summary>
[Content]
public static class RootCellarFloor
{
    private static readonly CaveStone Stone = CaveStones.RootCellar;
    private static readonly Color MushroomLight = Color.Hex(0x4FE0E8);

    /// <summary>
    /// The rooms at 32, 1 and 66, 25 and 66, 78 are where RootCellarCamps puts its three camps,
    /// with the same numbers written out again there; a room that moves must take its camp along.
    /// </summary>
    private static readonly FloorPlan Plan = new FloorPlan()
        .Room(0, 0, 8)
        .Way(9, new(0, 0), new(63, 0), new(66, 25), new(66, 125))
        .Hall(16, 0, 13.5f, 13.5f)
        .Room(32, 1, 10.5f)
        .Hall(49, .5f, 13.5f, 26)
        .Hall(63, 3, 13.5f, 13.5f)
        .Room(66, 25, 11)
        .Hall(66, 43, 26, 13.5f)
        .Hall(66, 57, 13.5f, 13.5f)
        .Room(66, 78, 14)
        .Hall(66, 98, 26, 13.5f)
        .Hall(66, 112, 13.5f, 13.5f)
        .Room(66, 125, 8);

    /// <summary>
    /// Needs Plan and Stone, and static fields are set in written order, so it must stay below
    /// both.
    /// </summary>
    private static readonly CaveGround Ground = new("Root Cellar floor", Plan, Stone);

    public static GameObject RootCellarCave()
    {
        var cave = new CaveBuilder("Root Cellar", Plan, Ground, Stone, seed: 1);
        FurnishEntrance(cave);
        FurnishFirstCamp(cave);
        FurnishJamStore(cave);
        FurnishGuardRoom(cave);
        FurnishEnd(cave);
        cave.Dynamite(48.4f, -3.4f);
        // The chunks follow the halls in Plan. A hall 26 across gets two, 6.5 to either side of
        // its middle: the one at 66, 43 has them at x 59.5 and 72.5. The smaller halls get one
        // each at the centre.
        var life = new CaveLife("root_cellar", cave, floor: 0, side: 6)
        {
            Dress = [RockDress.Rooted, RockDress.Jammed],
            Keepsakes =
            [
                new(RootCellar.JarCandles, Room: .7f, Scale: 1.5f, Light: Stone.Lamps),
                new(MineProps.Barrel, Scale: 1.3f),
                new(RootCellar.JamJars, Room: .8f, Scale: 1.6f),
                new(MineProps.Mushrooms, Room: .7f, Scale: 1.8f, Light: MushroomLight),
                new(MineProps.Crate, Scale: 1.2f),
            ],
        }
            .FirstRocks(5.6f, -2.4f, 1, 3)
            .Chunk(16, 0)
            .Chunk(49, -6)
            .Chunk(49, 7)
            .Chunk(63, 3)
            .Chunk(59.5f, 43)
            .Chunk(72.5f, 43)
            .Chunk(66, 57)
            .Chunk(59.5f, 98)
            .Chunk(72.5f, 98)
            .Chunk(66, 112);
        // Must come after the furnishing methods, as the ground that FurnishJamStore keeps free
        // behind its shelves has to be claimed before AlongWalls looks for places.
        ScatterJamAndRoots(cave);
        // Ends by limiting the spawners under the cave's root, inactive ones too, to three enemies
        // at a time. A spawner added after this call would not get that limit.
        RootCellarCamps.Furnish(cave);
        return life.Finish(PlaceLooks.RootCellar, entrance: new(-1.5f, -1));
    }

    /// <summary>Furnishes the entrance: the cellar door stands open, and five steps on the first ore glows.</summary>
    private static void FurnishEntrance(CaveBuilder cave)
    {
        // The same point, -6.4, 2.4, is where the cage scene's path ends and where the scene of
        // the way home leads, so all three must change together.
        cave.Home(-6.4f, 2.4f);
        var cage = cave.PutWide(CaveMachines.Cage, 9.9f, 6.3f, 4.2f, 4.2f, facing: -22);
        cave.Root.Add(
            CageScene.Build(cage, new(8.2f, 0, 2.6f), new(3.4f, 0, 3.4f), new(-1.6f, 0, 2.4f), new(-6.4f, 0, 2.4f))
        );
        cave.Root.Add(WayHomeScenes.IntoPortal(new(-6.4f, 0, 2.4f), from: new(1.5f, 0, 2.8f)));
        // The leaves and both signs are added to the door itself, so their places are relative to
        // it and they follow when it moves.
        var door = cave.PutWide(DoorFaces.RootCellar.Frame, .4f, 7.6f, 5.4f, 1.4f);
        door.Add(OpenLeaves());
        door.Add(DoorSigns.Board(Stone.Lamps));
        door.Add(DoorSigns.Open("place_town"));
        cave.DayShaft(.8f, 4.6f, brightness: 4);
        cave.Light(.4f, 2.2f, 7, Color.Hex(0xDCEBFF), 3, 7, flicker: 0).Need<Halo>().Brightness = .3f;
        cave.PutWide(RootCellar.JamShelf, 5.2f, 6.6f, 3.2f, .8f, facing: -14);
        cave.Heap(-5.2f, -4.6f, .6f, MineProps.Barrel, MineProps.Crate, RootCellar.JamJars);
        cave.Sign("sign_root_cellar", -1.2f, -6.2f);
        Candles(cave, 7, 5.6f);
        Candles(cave, 3, -6.2f);
    }

    private static void FurnishFirstCamp(CaveBuilder cave)
    {
        StampMark(cave, 30, 2.6f);
        StampMark(cave, 35.4f, .4f);
        var mill = cave.Put(RootCellar.StampMill, 33.5f, 7, room: 2.2f, facing: 6);
        // The sound comes first because it hands out the blow that the StampMill component on the
        // next line needs. That component is a type of its own, while RootCellar.StampMill is the
        // model.
        mill.Add(GameSounds.Stamp.ToObject(out var blow, volume: .6f, pitchDeviation: .06f, reach: 30));
        mill.Add(new StampMill { Blow = blow });
        Root(cave, 27.4f, -.6f, scale: 1.1f);
        // The cart below stands on these rails: they run along x at z -6 from 28, and the cart is
        // at x 33 with the same facing.
        Track(cave, 28, -6, pieces: 4);
        cave.Put(MineProps.Cart, 33, -6, room: 1, facing: 90);
        cave.Heap(27.4f, 6.6f, .65f, MineProps.Crate, MineProps.Barrel, MineProps.Crate);
        cave.Heap(40, 5, .6f, RootCellar.JamJars, MineProps.Barrel);
        Candles(cave, 30, 8.6f);
        Candles(cave, 38.7f, 9.5f);
        Candles(cave, 39.4f, -6);
        Candles(cave, 25.2f, -7.1f);
        Mushrooms(cave, 23.4f, 5.6f);
        // These last lights stand past the camp, in corners of the halls round x 49 and 63, and
        // lead on to the bend.
        Candles(cave, 55.6f, 12.2f);
        Candles(cave, 55.8f, -10.8f);
        Candles(cave, 69.2f, -2.6f);
        Mushrooms(cave, 41.8f, 12);
        Mushrooms(cave, 69.4f, 8.6f);
    }

    private static void FurnishJamStore(CaveBuilder cave)
    {
        Root(cave, 65.6f, 15.2f, facing: 6);
        cave.RelicRock(10, 62, 24.6f);
        // Both rows of shelves bend round the room: the inner ones stand at z 29.9 and 30, the
        // outer ones further forward at 28.3 and 28.4. Full shelves are on one side, half-empty
        // ones on the other.
        foreach (var x in (float[])[57.6f, 60.8f])
            cave.PutWide(RootCellar.JamShelf, x, 28 + (x - 57) * .5f, 3.2f, .8f, facing: 9);
        foreach (var x in (float[])[71.4f, 74.6f])
            cave.PutWide(RootCellar.JamShelfHalfEmpty, x, 30.2f - (x - 71) * .5f, 3.2f, .8f, facing: -9);
        // Nothing else stands against the walls behind the shelves.
        foreach (var x in (float[])[58, 61, 71.6f, 74.4f])
            cave.Keep(x, 32, 2.4f);
        cave.Heap(59, 21, .7f, RootCellar.JamJars, MineProps.Crate, RootCellar.JamJars);
        cave.Heap(74, 21.6f, .65f, MineProps.Barrel, RootCellar.JamJars, MineProps.Barrel);
        Candles(cave, 63.4f, 31.4f);
        Candles(cave, 69, 31.2f);
        Candles(cave, 56.8f, 24.4f);
        Candles(cave, 75.6f, 25.4f);
        Mushrooms(cave, 60, 16.6f);
        Mushrooms(cave, 72, 16.8f);
        Candles(cave, 77.2f, 51);
        Candles(cave, 54.8f, 51);
        Mushrooms(cave, 73.6f, 61);
    }

    private static void FurnishGuardRoom(CaveBuilder cave)
    {
        Root(cave, 66, 65.6f, facing: -5, scale: 1.15f);
        foreach (var (x, z) in ((float, float)[])[(57, 72), (75, 72), (56, 84), (76, 84)])
            Fire(cave, x, z);
        // The two ropes are mirrored about the way's middle at x 66. Each is 4 wide, so a gap of
        // about 6 stays open between them for those who go on.
        cave.PutWide(RepossessionYard.QueueRope, 61, 86.6f, 4, .6f, facing: 12);
        cave.PutWide(RepossessionYard.QueueRope, 71, 86.6f, 4, .6f, facing: -12);
        cave.Heap(52.9f, 78, .65f, RootCellar.JamJars, MineProps.Crate, MineProps.Barrel);
        cave.Heap(78.4f, 77, .65f, MineProps.Crate, RootCellar.JamJars, MineProps.Crate);
        foreach (
            var (x, z) in ((float, float)[])
                [(62, 74.6f), (69.6f, 72.6f), (65.4f, 78.4f), (71.6f, 81.6f), (59.6f, 80.4f)]
        )
            StampMark(cave, x, z);
        cave.Reward(CaveList.PostGallery, 66, 83);
        cave.Waypoint(59.6f, 71);
    }

    private static void FurnishEnd(CaveBuilder cave)
    {
        Root(cave, 66, 90, facing: 4);
        Candles(cave, 54.8f, 90.6f);
        Candles(cave, 77.4f, 105.6f);
        Candles(cave, 60.8f, 122);
        Candles(cave, 71.4f, 122);
        Mushrooms(cave, 58.8f, 106);
        cave.DayShaft(66.6f, 127);
        // Stands at the centre of the last room, where the way in Plan ends.
        cave.Stand(Chests.JamCrate("free_crate"), 66, 125);
        cave.Heap(62, 128.4f, .65f, RootCellar.JamJars, MineProps.Barrel, RootCellar.JamJars);
    }

    private static void ScatterJamAndRoots(CaveBuilder cave)
    {
        // The width and depth are the footprint that the shelves are also given in the methods
        // above; a new size for the model has to be changed in all of them.
        cave.AlongWalls(
            [RootCellar.JamShelf, RootCellar.JamShelfHalfEmpty],
            spacing: 3.8f,
            chance: .42f,
            width: 3.2f,
            depth: .8f
        );
        cave.Scatter([RootCellar.RootCrawl], spacing: 11, chance: .75f, from: -.6f, to: .9f, most: 1.3f);
        cave.Scatter([MineProps.Barrel, MineProps.Crate], spacing: 5, chance: .45f, from: .8f, to: 1.5f, room: .7f);
        cave.ScatterStones();
        cave.LightUpRock([RootCellar.JarCandles], [RootCellar.JamJars, MineProps.Mushrooms]);
    }

    private static GameObject OpenLeaves()
    {
        // How many degrees each leaf is swung open, a little past a right angle.
        const float Open = 104;

        // The collider is a trigger, so it notices a player without blocking the doorway. It
        // shares its object with PortalCity, and reaches from .6 to 1.4 in z.
        var leaves = new GameObject("Leaves")
        {
            new MeshRenderer { Model = RootCellar.DoorwayOfDay },
            // A player who walks into the day comes out in town.
            new BoxCollider
            {
                Centre = new(0, 2, 1),
                Size = new(2.6f, 4, .8f),
                IsTrigger = true,
            },
            new PortalCity(),
        };
        // One leaf model serves both sides. Multiplying by side mirrors the hinge's x, and the
        // half turn makes the second leaf point the other way: side 1 is turned by -104, side -1
        // by 180 + 104 = 284.
        foreach (var side in (float[])[1, -1])
            leaves.Add(
                new GameObject(
                    "Leaf",
                    DoorFaces.LeafPlace * new Vector3(side, 1, 1),
                    new(0, (side > 0 ? 0 : 180) - side * Open, 0)
                )
                {
                    new MeshRenderer { Model = DoorFaces.RootCellar.Leaf },
                }
            );
        return leaves;
    }

    private static void Root(CaveBuilder cave, float x, float z, float facing = 0, float scale = 1) =>
        cave.Span(RootCellar.RootArch, x, z, half: 4, facing, scale);

    /// <summary>The mark of a stamp: somebody very large has approved the floor.</summary>
    private static void StampMark(CaveBuilder cave, float x, float z)
    {
        // Blue: red circles on a floor are blows that are about to land.
        var ink = Color.Hex(0x4A63C8).WithAlpha(.42f);
        // Gives marks different angles without a random number, so a mark keeps its angle at each
        // build. For the positive x used here the result runs from -25 to just under 25: x 30
        // gives 1110, remainder 10, turn -15.
        var turn = x * 37 % 50 - 25;
        // The word's decal lies .01 above the ring, because two flat shapes at one height would
        // flicker through each other. As a child it turns with the ring.
        cave.Root.Add(
            new GameObject("Stamp mark", new(x, 0, z), new(0, turn, 0))
            {
                new Decal
                {
                    Size = new(1.5f),
                    Color = ink,
                    Hole = .84f,
                },
                new GameObject("Word", new(0, .01f, 0))
                {
                    new Decal
                    {
                        Size = new(1.05f, .2f),
                        Color = ink,
                        IsSquare = true,
                    },
                },
            }
        );
    }

    private static void Track(CaveBuilder cave, float x, float z, int pieces)
    {
        // The distance from one rail piece to the next. It has to match the model's length, or
        // gaps and overlaps appear.
        const float Length = 3.94f;

        for (var i = 0; i < pieces; i++)
            cave.Put(MineProps.Rails, x + i * Length, z, facing: 90);
        // With x 28 and four pieces the rails are put at 28, 31.94, 35.88 and 39.82, and the
        // buffer at about 41.99, a little over half a piece past the last.
        cave.Put(MineProps.Buffer, x + (pieces - .45f) * Length, z, room: .7f, facing: 90);
        // Keeps a circle round the track's middle: for the same track its centre is 35.88 and its
        // radius 7.88.
        cave.Keep(x + pieces * Length / 2, z, pieces * Length / 2);
    }

    private static void Fire(CaveBuilder cave, float x, float z)
    {
        // The brazier is given the room for both, since the flames go on the very same spot.
        cave.Put(MineProps.Brazier, x, z, room: .7f);
        cave.Put(MineProps.Flames, x, z);
        cave.Light(x, 2.4f, z, Paints.Flame, 8, 15, flicker: .2f);
    }

    private static void Candles(CaveBuilder cave, float x, float z)
    {
        cave.Put(RootCellar.JarCandles, x, z, room: .6f);
        cave.Light(x, 1.4f, z, Stone.Lamps, 6, 13);
    }

    private static void Mushrooms(CaveBuilder cave, float x, float z)
    {
        cave.Heap(x, z, .45f, MineProps.Mushrooms, MineProps.Mushrooms, MineProps.Mushrooms);
        // Without flicker the mushrooms glow steadily, unlike the fires.
        cave.Light(x, 1, z, MushroomLight, 3, 8, flicker: 0);
    }
}

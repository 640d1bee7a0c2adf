/*
 * Lays out the first floor and furnishes it. The static fields depend on each other from top to
 * bottom: Ground is made of Plan and Stone, so it has to stay below them. RootCellarCave builds
 * the rock from all three, sets candles, shelf and arch by hand, scatters stones on what is left
 * and then lets CaveLife add the chunks.
 */
using Torvik.Content.Models;
using Torvik.Lighting;

namespace Torvik.Content.Places;

/// <summary>The first floor: one way, one bend, giant roots and far too much jam.</summary>
[Content]
public static class RootCellarFloor
{
    static readonly CaveStone Stone = CaveStones.RootCellar;

    static readonly FloorPlan Plan = new FloorPlan()
        .Room(0, 0, 8)
        .Way(9, new(0, 0), new(63, 0), new(66, 25), new(66, 112))
        .Hall(16, 0, 13.5f, 13.5f)
        .Room(32, 1, 10.5f)
        .Hall(49, .5f, 13.5f, 26)
        .Hall(63, 3, 13.5f, 13.5f)
        .Room(66, 25, 11)
        .Hall(66, 43, 26, 13.5f)
        .Hall(66, 57, 13.5f, 13.5f)
        .Room(66, 78, 14)
        .Hall(66, 98, 26, 13.5f)
        .Hall(66, 112, 13.5f, 13.5f);

    static readonly CaveGround Ground = new("Root Cellar floor", Plan, Stone);

    [Key("Root Cellar light")]
    public static RenderSettingsData Light =>
        Assets.Asset<RenderSettingsData>(settings => settings.Look = SceneLook.Cave);

    public static GameObject RootCellarCave()
    {
        var cave = new CaveBuilder("Root Cellar", Plan, Ground, Stone, seed: 1);
        Candles(cave, -4, 5);
        Candles(cave, 10, -3.5f);
        cave.PutWide(RootCellar.JamShelf, 4, 7, 3.2f, .8f);
        cave.Put(RootCellar.RootArch, 9, 0);
        cave.ScatterStones();
        // Chunks lie in the widened parts of the plan. The hall round (66, 43) is 26 wide and
        // holds two, each 6.5 from its middle; if a hall moves, its chunks must move too.
        return new CaveLife("root_cellar", floor: 0, side: 6)
            .Chunk(16, 0)
            .Chunk(49, -6)
            .Chunk(49, 7)
            .Chunk(63, 3)
            .Chunk(59.5f, 43)
            .Chunk(72.5f, 43)
            .Chunk(66, 57)
            .Chunk(59.5f, 98)
            .Chunk(72.5f, 98)
            .Chunk(66, 112)
            .AddTo(cave, Light, entrance: new(-2, -1));
    }

    static void Candles(CaveBuilder cave, float x, float z)
    {
        cave.Put(RootCellar.JarCandles, x, z, room: .6f);
        cave.Light(x, 1.4f, z, Stone.Lamps, 6, 13);
    }
}

using Torvik.Content.Clips;
using Torvik.Content.Lighting;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>The eighth floor: a spiral round the great scales, velvet, coins, and rivers of brass buttons.</summary>
[Content]
public static class CountingHouseFloor
{
    /// <summary>
    /// The places along the spiral, after the first chunk beside the scales. c is a chunk, o a camp, w a place to rest
    /// with a waypoint, s a slide, B the ballroom.
    /// </summary>
    private const string Course = "cocccwccsccoccccwccccocccccswcccccwBcccwcccc";

    /// <summary>
    /// World units from the spiral's middle line outwards, so that the ballroom does not reach into the turn before it.
    /// </summary>
    private const float ArenaAside = 13;

    private static readonly Vector2 FirstChunk = new(-14, -15);
    private static readonly Vector2 WestOfVault = new(-13, 16.5f);
    private static readonly Vector2 BeforeVault = new(13, 16.5f);
    private static readonly Vector2 VaultDoor = new(15, 26.6f);
    private static readonly Vector2 VaultRoom = new(-108, 96);
    private static readonly CaveStone Stone = CaveStones.CountingHouse;
    private static readonly IReadOnlyList<Leg> Legs = LayLegs();
    private static readonly FloorPlan Plan = DrawPlan();
    private static readonly CaveGround Ground = new("Counting House floor", Plan, Stone);

    public static GameObject CountingHouseCave()
    {
        var cave = new CaveBuilder("Counting House", Plan, Ground, Stone, seed: 8);
        ScalesBridge.Build(cave);
        TheVault.Build(
            cave,
            "counting_house_vault",
            CountingHouseMachines.VaultDoor(),
            CountingHouseMachines.VaultIsOpen,
            VaultDoor,
            VaultRoom
        );
        cave.Lay(CountingMachines.Doormat, VaultDoor.X, VaultDoor.Y - 2);
        var house = new CountingHouseFurniture(cave);
        house.FurnishScales();
        house.FurnishEnd(Legs[^1].End);
        for (var i = 0; i < Legs.Count; i++)
            house.Furnish(Legs[i], i);
        var life = new CaveLife("counting_house", cave, floor: 7, side: 9)
        {
            Dress = [RockDress.Paid],
            Keepsakes =
            [
                new(CountingHouse.CoinCandles, Scale: 1.2f, Light: Stone.Lamps),
                new(CountingHouse.HenBank, Scale: 1.4f),
                new(CountingHouse.Safe, Room: 1.2f, Scale: 1.2f),
                new(CountingHouse.CoinColumn),
                new(CountingHouse.MoneyBags, Room: 1.2f, Scale: 1.2f),
                new(CountingHouse.AddingMachine, Room: 1.3f, Scale: .8f),
                new(CountingHouse.Abacus, Room: 1.3f, Scale: .75f),
            ],
        };
        foreach (var chunk in OrderChunks())
            life.Chunk(chunk.X, chunk.Y);

        house.Scatter();
        cave.LightUpRock([CountingHouse.CoinCandles], [CountingHouse.MoneyBags, CountingHouse.CoinStacks]);
        CountingHouseCamps.Furnish(cave);
        return life.Finish(PlaceLooks.CountingHouse, entrance: new(5, -9));
    }

    /// <summary>
    /// The chunks in their order: first beside the scales, then along the spiral. The two behind the scales come where
    /// the best ore is due.
    /// </summary>
    private static List<Vector2> OrderChunks()
    {
        var spiral = Legs.Where(leg => leg.What == 'c').Select(leg => leg.Middle.Place);
        List<Vector2> chunks = [FirstChunk, .. spiral];
        chunks.Insert(30, WestOfVault);
        chunks.Insert(32, BeforeVault);
        return chunks;
    }

    private static Leg[] LayLegs()
    {
        var round = new Spiral(start: 42, apart: 27, from: 254);
        var legs = new Leg[Course.Length];
        var way = 0f;
        for (var i = 0; i < Course.Length; i++)
        {
            var half = Course[i] switch
            {
                'c' => 13,
                'o' => 12.5f,
                'w' => 7.5f,
                's' => 7,
                _ => 27,
            };
            var middle = round.At(way + half);
            if (Course[i] == 'B')
                middle = middle with { Place = middle.Near(right: -ArenaAside, ahead: 0) };
            legs[i] = new(Course[i], middle, round.At(way + half * 2));
            way += half * 2;
        }
        return legs;
    }

    private static float RadiusOf(char what) =>
        what switch
        {
            'o' => 11,
            'B' => 24,
            _ => 6.5f,
        };

    private static FloorPlan DrawPlan()
    {
        var plan = new FloorPlan()
            .Room(8, -13, 9)
            .Way(9, new(8, -13), FirstChunk, Legs[0].Middle.Place)
            .Hall(0, 0, 42, 14)
            // Round the northern lever of the scales.
            .Room(0, 8.4f, 4.5f);
        foreach (var chunk in OrderChunks())
            plan.Room(chunk.X, chunk.Y, 11.5f);
        for (var i = 0; i < Legs.Count; i++)
        {
            var (what, middle, end) = Legs[i];
            if (i > 0)
                plan.Way(8, Legs[i - 1].Middle.Place, middle.Place);
            if (what == 'c')
                plan.Room(end.Place.X, end.Place.Y, 5.4f);
            else
                plan.Room(middle.Place.X, middle.Place.Y, RadiusOf(what));
        }
        var last = Legs[^1].End;
        plan.Room(last.Near(0, 3).X, last.Near(0, 3).Y, 7).Room(VaultRoom.X, VaultRoom.Y, TheVault.Radius);
        // Below the pans of the scales.
        return plan.Chasm(8.8f, new(-18, 0), new(18, 0))
            .Way(6, new(-8.8f, -7), new(-8.8f, 7))
            .Way(6, new(8.8f, -7), new(8.8f, 7));
    }
}

/// <summary>A piece of the way through the Counting House. The next one begins at its end.</summary>
internal readonly record struct Leg(char What, Stop Middle, Stop End);

using Torvik.Content.Hero;
using Torvik.Content.Lighting;
using Torvik.Content.Machines;
using Torvik.Content.Models;
using Torvik.Content.PlaceKit;

namespace Torvik.Content.Floors;

/// <summary>
/// The ninth floor: a straight avenue to the previous owner's bedroom, with side chapels that are let by the room.
/// </summary>
[Content]
public static class OldCrownFloor
{
    /// <summary>
    /// World units from one crossing of the avenue to the next, and from there to the chapels beside it.
    /// </summary>
    private const float Apart = 27;
    private const float Aside = 25.5f;
    private const float First = 22;
    private const int Crossings = 7;

    /// <summary>The place of the bedroom's middle on the avenue.</summary>
    private const float Bedroom = 224;
    private const float BehindTheBridge = 51;

    /// <summary>A room to which no way leads.</summary>
    private static readonly Vector2 Treasury = new(53, 15);

    private static readonly CaveStone Stone = CaveStones.OldCrown;

    /// <summary>
    /// The chunks in their order, from crossing to crossing, then those behind the king. The richest ore is the dearest
    /// to draw: two chunks of it should not lie side by side.
    /// </summary>
    private static readonly Vector2[] Chunks =
    [
        .. Crossing(0, 0, -1, 1),
        .. Crossing(1, -1, 1, -2, 2),
        .. Crossing(2, 0, -1, 1, -2, 2),
        .. Crossing(3, -1, 1, -2, 2),
        .. Crossing(4, 0, -1, 1, -2, 2),
        .. Crossing(5, -1, 1, -2, 2),
        .. Crossing(6, 0, -1, 1, 2, -2, 3, -3),
        new(-39, 212),
        new(-39, 236),
        new(BehindTheBridge, 212),
        new(BehindTheBridge, 236),
        new(-63, 224),
        new(-12.5f, 263),
        new(12.5f, 263),
        new(37, 263),
        new(-37, 263),
    ];

    /// <summary>The places where one chapel opens into the next.</summary>
    private static IEnumerable<Vector2> Passages =>
        (
            from crossing in Enumerable.Range(0, Crossings)
            from chapel in Enumerable.Range(0, ReachOf(crossing))
            from side in (int[])[-1, 1]
            select new Vector2(side * (chapel + .5f) * Aside, First + crossing * Apart)
        ).Concat([new(-24.8f, 263), new(24.8f, 263)]);

    private static readonly FloorPlan Plan = DrawPlan();
    private static readonly CaveGround Ground = new("Old Crown floor", Plan, Stone);

    public static GameObject OldCrownCave()
    {
        var cave = new CaveBuilder("Old Crown", Plan, Ground, Stone, seed: 9);
        cave.PaidBridge("old_crown_bridge", floor: 8, 32, Bedroom, facing: 270);
        var crown = new OldCrownFurniture(cave);
        crown.FurnishReception();
        crown.FurnishTreasury(Treasury, door: new(4.6f, -4.6f));
        foreach (var passage in Passages)
            crown.FurnishPassage(passage);
        for (var i = 0; i < Crossings; i++)
            crown.FurnishSquare(First + (i + .5f) * Apart, i);
        crown.FurnishFirstCamp(First + Apart);
        crown.FurnishSideChapel(First + Apart * 3);
        crown.FurnishMill(First + Apart * 5);
        crown.FurnishBedroom(Bedroom);
        crown.FurnishEnd(Bedroom + 30, Bedroom + 62);
        foreach (var chunk in Chunks)
            crown.FurnishChapel(chunk);
        var life = new CaveLife("old_crown", cave, floor: 8, side: 9)
        {
            Lamp = HelmetLamp.Low,
            Dress = [RockDress.Painted, RockDress.Sanded],
            // The carpet leads straight on.
            IsWay = static place => MathF.Abs(place.X) < 1.8f,
            Keepsakes =
            [
                new(OldCrown.FireBowlLow, Light: Stone.Lamps),
                new(OldCrown.Luggage, Room: 1.3f, Scale: 1.2f),
                new(OldCrown.ColumnBroken),
                new(OldCrown.Jars, Room: 1.2f, Scale: 1.3f),
                new(OldCrown.Sarcophagus, Room: 1.5f, Scale: .9f),
                new(OldCrown.Column),
                new(OldCrown.BuriedCrown, Room: 1.6f, Scale: .55f),
            ],
        };
        var crossing = 0f;
        foreach (var chunk in Chunks)
        {
            life.Chunk(
                chunk.X,
                chunk.Y,
                inAnyOrder: chunk.Y == crossing,
                // Chapels at the crossings lie as far to the east, so only their place along the avenue tells them
                // apart.
                isAside: chunk is { X: BehindTheBridge, Y: > Bedroom - Apart }
            );
            crossing = chunk.Y;
        }

        crown.LayKerbs();
        crown.Scatter();
        cave.LightUpRock([OldCrown.FireBowlLow], [OldCrown.Jars, OldCrown.Luggage]);
        OldCrownCamps.Furnish(cave);
        return life.Finish(PlaceLooks.OldCrown, entrance: new(0, .5f));
    }

    /// <summary>The number of chapels on each side of a crossing.</summary>
    private static int ReachOf(int crossing) =>
        crossing switch
        {
            0 => 1,
            Crossings - 1 => 3,
            _ => 2,
        };

    private static Vector2[] Crossing(int number, params int[] chapels) =>
        Array.ConvertAll(chapels, chapel => new Vector2(chapel * Aside, First + number * Apart));

    private static FloorPlan DrawPlan()
    {
        var plan = new FloorPlan()
            .Room(0, 0, 9)
            .Way(10, new(0, 0), new(0, 284))
            .Room(0, Bedroom, 24)
            .Way(7, new(-63, Bedroom), new(51, Bedroom))
            .Way(7, new(-39, 212), new(-39, 236))
            .Way(7, new(51, 212), new(51, 236))
            .Way(7, new(-37, 263), new(37, 263))
            .Room(0, 284, 8)
            .Room(Treasury.X, Treasury.Y, 6);
        for (var i = 0; i < Crossings; i++)
        {
            var z = First + i * Apart;
            var reach = Aside * ReachOf(i);
            plan.Way(7, new(-reach, z), new(reach, z)).Hall(0, z + Apart / 2, 17, 9);
            if (i % 2 == 1)
                plan.Room(0, z, 11);
        }
        foreach (var passage in Passages)
            plan.Room(passage.X, passage.Y, 5.2f);
        foreach (var chunk in Chunks)
            plan.Room(chunk.X, chunk.Y, 11.5f);
        return plan.Chasm(6.5f, new(32, 206), new(32, 242)).Way(3.6f, new(26, Bedroom), new(38, Bedroom));
    }
}

/*
 * Checks that CloseGaps leaves no place to run through in a thin wall between two halls.
 */
using Torvik.Content.Models;

namespace Torvik.Content.PlaceKit.Tests;

public sealed class CaveWallTests
{
    [Fact]
    public void SomethingStandsWhereTheRockBetweenTwoHallsIsThin()
    {
        // The halls end at 6 and begin at 7.6, so 6.8 is the middle of the wall.
        var plan = new FloorPlan { Wobble = 0 }
            .Hall(0, 0, 24, 12)
            .Hall(0, 13.6f, 24, 12);
        var stone = CaveStones.Drains;
        var cave = new CaveBuilder("Thin wall", plan, new CaveGround("Thin wall", plan, stone), stone, seed: 1);

        cave.CloseGaps();

        for (var x = -8; x <= 8; x++)
            Assert.True(cave.HasRockAt(new(x, 6.8f)), $"One runs against nothing at {x}");
    }
}

/*
 * Checks the room a plan reports at a chasm's edge, which is none, and on a way of width 4 across
 * it, which is 2.
 */
namespace Torvik.Content.PlaceKit.Tests;

public sealed class FloorPlanTests
{
    [Fact]
    public void NobodyStandsInTheAirBesideAChasmExceptOnAWayAcross()
    {
        const float Brink = 3;
        var plan = new FloorPlan().Hall(0, 0, 60, 60).Chasm(Brink * 2, new(-40, 0), new(40, 0));

        for (var x = -25f; x <= 25; x++)
            Assert.InRange(plan.RoomAt(new(x, Brink)), -.01f, .01f);

        plan.Way(4, new(0, -10), new(0, 10));
        Assert.InRange(plan.RoomAt(default), 1.99f, 2.01f);
    }
}

/*
 * Feeds a PoseTrail a walk of one unit per tick, with poses that arrive unevenly late, and checks
 * that the places it returns still advance evenly.
 */
namespace Engine.Tests;

public sealed class PoseTrailTests
{
    [Fact]
    public void EvenWalkingLooksEvenThoughTheNewsOfItComeUnevenly()
    {
        const int FramesPerTick = 2;
        var trail = new PoseTrail();
        var steps = new List<float>();
        var last = 0f;
        for (var frame = 0; frame < 300; frame++)
        {
            var now = (double)frame / FramesPerTick;
            // Ticks 6 and 7 both arrive at 8.5, for example, and nothing arrives at 7 or 8. Halves
            // are exact in a double, so == finds each arrival.
            for (var tick = 1; tick <= now; tick++)
                if (tick + (tick % 5 < 2 ? 2.5 : 1.5) == now)
                    trail.Add(now, tick, 0, new(tick, 0, 0), Quaternion.Identity);
            var place = trail.At(now)?.Place.X ?? 0;
            steps.Add(place - last);
            last = place;
        }

        Assert.All(steps.Skip(100), static step => Assert.InRange(step * FramesPerTick, .8f, 1.2f));
    }
}

/*
 * Tests cutting and splitting of solids by comparing volumes, which Volume adds up from the sides.
 */
namespace Kits.Tests;

public class SolidTests
{
    [Fact]
    public void PartsFillTheWholeExactly()
    {
        var rock = Solid.Rock(new(.7f, .6f, .6f), 15, 3);
        var parts = rock.Split([new(-.2f, .1f, 0), new(.25f, 0, .1f), new(0, -.2f, -.2f), new(.05f, .3f, .1f)]);

        Assert.Equal(4, parts.Length);
        Assert.Equal(Volume(rock), parts.Sum(Volume), 1e-3f);
    }

    [Fact]
    public void ACutThatMissesChangesNothingAndOneThatTakesAllLeavesNothing()
    {
        // The box reaches from -1 to 1 on each axis, so its volume is 8 and the cut through the
        // middle leaves 4.
        var box = Solid.Box(Vector3.One);

        Assert.Same(box, box.Cut(Vector3.UnitY, 1.5f));
        Assert.Empty(box.Cut(Vector3.UnitY, -1.5f).Sides);
        Assert.Equal(4, Volume(box.Cut(Vector3.UnitY, 0)), 1e-4f);
    }

    /// <summary>
    /// Adds one pyramid per side with its tip at the origin: area times distance, divided by 3.
    /// </summary>
    private static float Volume(Solid solid)
    {
        var sum = 0f;
        foreach (var side in solid.Sides)
            sum += side.Area * Vector3.Dot(side.Normal, side.Corners[0]) / 3;
        return sum;
    }
}

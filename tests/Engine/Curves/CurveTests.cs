/*
 * Checks the values that curves and gradients give at, between and outside their keys. Curve is
 * tried in its smooth, linear and stepped forms and with its wrap modes, Gradient with separate
 * keys for colour and opacity.
 */
namespace Engine.Tests;

public sealed class CurveTests
{
    /// <summary>
    /// The keys are given last one first, so the curve has to put them in order itself.
    /// </summary>
    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 0)]
    [InlineData(.25f, .15625f)] // level at both keys: 3t² - 2t³
    [InlineData(.5f, .5f)]
    [InlineData(1, 1)]
    [InlineData(9, 1)]
    public void KeysWithoutSlopesAreLevel(float time, float value) =>
        Assert.Equal(value, new Curve { { 1, 1 }, { 0, 0 } }.At(time), 1e-5f);

    [Fact]
    public void LinesStepsAndSmoothCurvesMeetTheirKeys()
    {
        (float, float)[] keys = [(0, 0), (1, 10), (3, 20)];

        var line = Curve.Linear(keys);
        Assert.Equal([5, 10, 15], new[] { .5f, 1, 2 }.Select(line.At));

        var steps = Curve.Steps(keys);
        Assert.Equal([0, 10, 10, 20], new[] { .99f, 1, 2.9f, 3 }.Select(steps.At));

        var smooth = Curve.Smooth(keys);
        var before = (smooth.At(1) - smooth.At(.999f)) / .001f;
        var after = (smooth.At(1.001f) - smooth.At(1)) / .001f;
        Assert.Equal(10, smooth.At(1));
        // The slope at the middle key is that of the line between its neighbours, (20 - 0) / (3 -
        // 0).
        Assert.Equal(20 / 3f, before, .1f);
        Assert.Equal(before, after, .1f);
    }

    [Theory]
    [InlineData(CurveWrap.Hold, 1, 1)]
    [InlineData(CurveWrap.Loop, .25f, .75f)]
    [InlineData(CurveWrap.BackAndForth, .75f, .25f)]
    public void ACurveGoesOnOutsideItsKeys(CurveWrap wrap, float later, float earlier)
    {
        var line = new Curve { Before = wrap, After = wrap };
        line.Add(0, 0, 1, 1);
        line.Add(1, 1, 1, 1);

        // 1.25 is .25 past the end: a loop starts over at .25, back and forth returns to .75. At
        // -.25 the two change places.
        Assert.Equal(later, line.At(1.25f), 1e-5f);
        Assert.Equal(wrap == CurveWrap.Hold ? 0 : earlier, line.At(-.25f), 1e-5f);
    }

    [Fact]
    public void AGradientHasItsOwnKeysForColoursAndOpacity()
    {
        var red = new Color(1, 0, 0);
        var blue = new Color(0, 0, 1);
        var gradient = new Gradient([(1, blue), (0, red)], [(0, 0), (.5f, 1)]);

        // A quarter of the way from red to blue, but halfway between the opacity keys at 0 and .5.
        Assert.Equal(new Color(.75f, 0, .25f, .5f), gradient.At(.25f));
        Assert.Equal(new Color(0, 0, 1, 1), gradient.At(5));
        // A step takes the colour of the key that follows, so .5 is already blue.
        Assert.Equal(blue, new Gradient((.4f, red), (1, blue)) { HasSteps = true }.At(.5f));
    }
}

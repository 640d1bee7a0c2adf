/*
 * Checks Easing.Apply in two ways: for all values of Ease, the ends and the absence of jumps, and
 * for chosen curves, one point that tells their shape.
 */
namespace Engine.Tests;

public sealed class EasingTests
{
    public static TheoryData<Ease> All => [.. Enum.GetValues<Ease>()];

    [Theory, MemberData(nameof(All))]
    public void EveryEaseLeadsSmoothlyFromStartToEnd(Ease ease)
    {
        // Parts outside 0 to 1 count as the nearest end.
        Assert.Equal(0, Easing.Apply(-1, ease), 1e-5f);
        Assert.Equal(1, Easing.Apply(1.5f, ease), 1e-5f);
        // Steps of a thousandth may change the value by at most .06, which leaves room for steep
        // curves but catches a gap between the pieces of one.
        for (var i = 0; i < 1000; i++)
            Assert.InRange(MathF.Abs(Easing.Apply((i + 1) / 1000f, ease) - Easing.Apply(i / 1000f, ease)), 0, .06f);
    }

    /// <summary>
    /// Unset behaves as a quadratic ease-out, 1 - .75² = .4375, and Flash as a straight line. The
    /// back and elastic curves may leave the range of 0 to 1.
    /// </summary>
    [Theory]
    [InlineData(Ease.Unset, .25f, .4375f)]
    [InlineData(Ease.Flash, .25f, .25f)]
    [InlineData(Ease.InSine, .5f, .29289f)]
    [InlineData(Ease.InCubic, .5f, .125f)]
    [InlineData(Ease.OutQuart, .5f, .9375f)]
    [InlineData(Ease.InOutQuint, .25f, .015625f)]
    [InlineData(Ease.OutExpo, .5f, .96875f)]
    [InlineData(Ease.InOutExpo, .75f, .984375f)]
    [InlineData(Ease.InOutCirc, .25f, .0669873f)]
    [InlineData(Ease.OutCirc, .5f, .8660254f)]
    [InlineData(Ease.InBack, .5f, -.0876975f)]
    [InlineData(Ease.InOutBack, .25f, -.0996818f)]
    [InlineData(Ease.OutElastic, .5f, 1.015625f)]
    [InlineData(Ease.InOutElastic, .25f, .0119694f)]
    [InlineData(Ease.OutBounce, .5f, .765625f)]
    [InlineData(Ease.InBounce, .5f, .234375f)]
    public void CurvesHaveTheirShape(Ease ease, float part, float value) =>
        Assert.Equal(value, Easing.Apply(part, ease), 1e-4f);
}

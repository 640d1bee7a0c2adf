/*
 * Turns the part of the time that has passed into the part of the way that is covered. Apply holds
 * its input within 0 to 1 and picks a formula; the public curve methods take t as it comes. The
 * power curves all rest on In: Out is In turned round, 1 - In(1 - t), and InOut joins two halves
 * at .5. Nothing is stored, so calls do not affect each other.
 */
namespace Engine;

/// <summary>The curves of <see cref="Ease"/>. Back and elastic ones leave 0 to 1 on the way.</summary>
public static class Easing
{
    public const float BackC1 = 1.70158f;
    public const float BackC2 = BackC1 * 1.525f;
    /// <summary>
    /// One more than BackC1, so that InBack ends at BackC3 - BackC1 = 1.
    /// </summary>
    public const float BackC3 = BackC1 + 1;
    public const float ElasticC4 = 2 * MathF.PI / 3;
    public const float ElasticC5 = 2 * MathF.PI / 4.5f;

    /// <param name="t">The part of the time that has passed; held within 0 to 1.</param>
    public static float Apply(float t, Ease ease)
    {
        t = Math.Clamp(t, 0, 1);
        return ease switch
        {
            Ease.Unset or Ease.OutQuad => Out(t, 2),
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.OutSine => MathF.Sin(t * MathF.PI / 2),
            Ease.InOutSine => (1 - MathF.Cos(t * MathF.PI)) / 2,
            Ease.InQuad => In(t, 2),
            Ease.InOutQuad => InOut(t, 2),
            Ease.InCubic => In(t, 3),
            Ease.OutCubic => Out(t, 3),
            Ease.InOutCubic => InOut(t, 3),
            Ease.InQuart => In(t, 4),
            Ease.OutQuart => Out(t, 4),
            Ease.InOutQuart => InOut(t, 4),
            Ease.InQuint => In(t, 5),
            Ease.OutQuint => Out(t, 5),
            Ease.InOutQuint => InOut(t, 5),
            Ease.InExpo => InExpo(t),
            Ease.OutExpo => 1 - InExpo(1 - t),
            Ease.InOutExpo => InOutExpo(t),
            Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
            Ease.OutCirc => MathF.Sqrt(1 - (t - 1) * (t - 1)),
            Ease.InOutCirc => InOutCirc(t),
            Ease.InElastic => InElastic(t),
            Ease.OutElastic => OutElastic(t),
            Ease.InOutElastic => InOutElastic(t),
            Ease.InBack => InBack(t),
            Ease.OutBack => 1 - InBack(1 - t),
            Ease.InOutBack => InOutBack(t),
            Ease.InBounce => 1 - OutBounce(1 - t),
            Ease.OutBounce => OutBounce(t),
            Ease.InOutBounce => t < .5f ? (1 - OutBounce(1 - 2 * t)) / 2 : (1 + OutBounce(2 * t - 1)) / 2,
            _ => t,
        };
    }

    public static float InOutExpo(float t) => t < .5f ? InExpo(2 * t) / 2 : 1 - InExpo(2 - 2 * t) / 2;

    public static float InOutCirc(float t)
    {
        var way = t < .5f ? 2 * t : 2 - 2 * t;
        // A direct call may pass t outside 0 to 1: -1 gives a way of -2, and without Max the root
        // of -3 would be NaN.
        var rise = (1 - MathF.Sqrt(MathF.Max(0, 1 - way * way))) / 2;
        return t < .5f ? rise : 1 - rise;
    }

    public static float InOutBack(float t)
    {
        // The second half counts from -1 up to 0; both formulas give .5 at the middle.
        var way = t < .5f ? 2 * t : 2 * t - 2;
        return t < .5f
            ? way * way * ((BackC2 + 1) * way - BackC2) / 2
            : (way * way * ((BackC2 + 1) * way + BackC2) + 2) / 2;
    }

    public static float InElastic(float t) => 1 - OutElastic(1 - t);

    /// <summary>
    /// The wave alone would end at about 1.0005, so the ends are returned as they are.
    /// </summary>
    public static float OutElastic(float t) =>
        IsEnd(t) ? t : MathF.Pow(2, -10 * t) * MathF.Sin((10 * t - .75f) * ElasticC4) + 1;

    public static float InOutElastic(float t)
    {
        if (IsEnd(t))
            return t;

        // At t = .5 the sine is -1, and both branches give .5.
        var wave = MathF.Sin((20 * t - 11.125f) * ElasticC5) / 2;
        return t < .5f ? -MathF.Pow(2, 20 * t - 10) * wave : MathF.Pow(2, 10 - 20 * t) * wave + 1;
    }

    public static float OutBounce(float t)
    {
        const float strength = 7.5625f;
        const float length = 2.75f;
        // Four arcs of one parabola that meet at 1: strength is 2.75 squared, so the first gets
        // there at t = 1 / 2.75, and each Hop reaches 1 at its edges.
        return t switch
        {
            < 1 / length => strength * t * t,
            < 2 / length => Hop(1.5f, .75f),
            < 2.5f / length => Hop(2.25f, .9375f),
            _ => Hop(2.625f, .984375f),
        };

        float Hop(float middle, float height)
        {
            var way = t - middle / length;
            return strength * way * way + height;
        }
    }

    private static bool IsEnd(float t) => t is <= 1e-6f or >= 1 - 1e-6f;

    /// <summary>
    /// The power gives about .001 at 0, so the start is cut to exactly 0.
    /// </summary>
    private static float InExpo(float t) => t <= 1e-6f ? 0 : MathF.Pow(2, 10 * t - 10);

    private static float InBack(float t) => BackC3 * t * t * t - BackC1 * t * t;

    private static float In(float t, int power)
    {
        var value = t;
        for (var i = 1; i < power; i++)
            value *= t;
        return value;
    }

    private static float Out(float t, int power) => 1 - In(1 - t, power);

    /// <summary>
    /// With power 2, .25 gives .5 * .5 / 2 = .125, and .75 gives 1 - .125 = .875.
    /// </summary>
    private static float InOut(float t, int power) => t < .5f ? In(2 * t, power) / 2 : 1 - In(2 - 2 * t, power) / 2;
}

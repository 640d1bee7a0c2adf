/*
 * Holds tables of overtones that SoundSketch.Strike turns into one fading sine each. Strike
 * multiplies its frequency by Ratio and its gain by Gain, takes Fade in seconds, and scatters all
 * three a little. It draws three random values per row, so adding or removing a row also changes
 * what later layers of the same sketch get from a seed.
 */
namespace Kits;

/// <summary>
/// How a struck thing rings. Its overtones are multiples of the lowest one, and each has its own time to fade.
/// </summary>
public sealed class Resonance(params (float Ratio, float Fade, float Gain)[] overtones)
{
    public static readonly Resonance Stone = new(
        (1, .11f, 1),
        (1.47f, .09f, .8f),
        (2.09f, .07f, .6f),
        (2.56f, .05f, .5f),
        (3.91f, .035f, .35f),
        (5.6f, .02f, .25f)
    );
    public static readonly Resonance Steel = new(
        (1, .22f, 1),
        (1.59f, .17f, .7f),
        (2.41f, .14f, .6f),
        (3.37f, .1f, .5f),
        (4.72f, .07f, .3f)
    );
    public static readonly Resonance Blade = new(
        (1, .5f, 1),
        (1.51f, .45f, .8f),
        (2.31f, .4f, .8f),
        (3.47f, .3f, .7f),
        (4.63f, .22f, .6f)
    );
    /// <summary>
    /// Struck at 1000 Hz, the rows ring near 1000, 1506, 2760, 3980 and 5400 Hz. The first lasts
    /// about 0.9 * 1.15 = 1.04 seconds, the last about 0.32.
    /// </summary>
    public static readonly Resonance Crystal = new(
        (1, .9f, 1),
        (1.506f, .75f, .5f),
        (2.76f, .55f, .55f),
        (3.98f, .35f, .3f),
        (5.4f, .28f, .3f)
    );
    public static readonly Resonance Coin = new(
        (1, .3f, 1),
        (1.34f, .26f, .8f),
        (1.87f, .2f, .7f),
        (2.52f, .15f, .45f),
        (3.11f, .11f, .3f)
    );
    public static readonly Resonance Wood = new(
        (1, .09f, 1),
        (1.83f, .06f, .6f),
        (2.74f, .045f, .5f),
        (4.1f, .03f, .25f)
    );
    public static readonly Resonance Glass = new(
        (1, .35f, 1),
        (2.32f, .28f, .6f),
        (4.25f, .2f, .4f),
        (6.63f, .12f, .25f)
    );
    public static readonly Resonance Tin = new(
        (1, .16f, 1),
        (1.27f, .14f, .8f),
        (1.73f, .12f, .8f),
        (2.3f, .1f, .7f),
        (2.97f, .08f, .5f),
        (3.9f, .05f, .4f)
    );
    public static readonly Resonance Click = new((1, .035f, 1), (2.1f, .02f, .4f));

    /// <summary>
    /// Hands out the array itself, which the shared tables reuse for each strike.
    /// </summary>
    public IReadOnlyList<(float Ratio, float Fade, float Gain)> Overtones => overtones;
}

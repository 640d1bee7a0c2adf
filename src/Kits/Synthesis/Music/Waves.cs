namespace Kits;

/// <summary>Waves with sharp edges that are rounded just enough not to whistle.</summary>
internal static class Waves
{
    /// <param name="phase">The place in the wave, from 0 to 1. It moves on by the step.</param>
    public static float Saw(ref float phase, float step)
    {
        phase += step;
        if (phase >= 1)
            phase--;
        return 2 * phase - 1 - RoundEdge(phase, step);
    }

    /// <param name="width">The part of the time in which the wave is up. With .5 it sounds hollow.</param>
    public static float Pulse(ref float phase, float step, float width)
    {
        phase += step;
        if (phase >= 1)
            phase--;
        float shifted = phase + 1 - width;
        if (shifted >= 1)
            shifted--;
        float wave = phase < width ? 1 : -1;
        return wave + RoundEdge(phase, step) - RoundEdge(shifted, step) + 1 - 2 * width;
    }

    private static float RoundEdge(float phase, float step)
    {
        if (phase < step)
        {
            float after = phase / step;
            return after + after - after * after - 1;
        }
        if (phase > 1 - step)
        {
            float before = (phase - 1) / step;
            return before * before + before + before + 1;
        }
        return 0;
    }
}

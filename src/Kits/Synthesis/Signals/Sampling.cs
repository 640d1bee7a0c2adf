namespace Kits;

/// <summary>The format of all computed sound: 48000 samples a second, with full scale from -1 to 1.</summary>
public static class Sampling
{
    public const int Hz = 48000;
    public const float Step = 1f / Hz;

    public static int Count(float seconds) => (int)(seconds * Hz);

    public static float FromDecibels(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>The factor for each sample with which a level falls by 60 dB in the given time.</summary>
    public static float FadeFactor(float seconds) => MathF.Exp(-6.9078f * Step / Math.Max(seconds, 1e-4f));

    /// <summary>
    /// The factor for each sample with which a difference shrinks to a third (1/e) in the given time.
    /// </summary>
    public static float GlideFactor(float seconds) => MathF.Exp(-Step / Math.Max(seconds, 1e-5f));
}

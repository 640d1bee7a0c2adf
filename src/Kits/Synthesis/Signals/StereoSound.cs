namespace Kits;

/// <summary>
/// Two channels to mix sounds into. In a loop, a sound that runs over the end goes on at the beginning.
/// </summary>
public sealed class StereoSound(int length, bool isLoop = false)
{
    public StereoSound(float seconds, bool isLoop = false)
        : this(Sampling.Count(seconds), isLoop) { }

    public float[] Left { get; } = new float[length];
    public float[] Right { get; } = new float[length];
    public int Length => length;
    public bool IsLoop => isLoop;
    public float[][] Channels => [Left, Right];

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    /// <param name="at">The number of the sample at which the sound begins.</param>
    /// <param name="pan">The place between left (-1) and right (1).</param>
    public void Mix(ReadOnlySpan<float> sound, int at, float gain = 1, float pan = 0)
    {
        float left = gain * MathF.Sqrt(.5f * (1 - pan));
        float right = gain * MathF.Sqrt(.5f * (1 + pan));
        if (isLoop)
            at %= length;
        while (sound.Length > 0 && at < length)
        {
            int count = Math.Min(sound.Length, length - at);
            Add(sound[..count], Left.AsSpan(at), left);
            Add(sound[..count], Right.AsSpan(at), right);
            if (!isLoop)
                return;

            sound = sound[count..];
            at = 0;
        }
    }

    public void Mix(StereoSound other, float gain = 1)
    {
        Add(other.Left, Left, gain);
        Add(other.Right, Right, gain);
    }

    public void Scale(float gain)
    {
        for (int i = 0; i < length; i++)
        {
            Left[i] *= gain;
            Right[i] *= gain;
        }
    }

    /// <summary>Fades the end out, for sounds whose echo would be cut off there.</summary>
    public StereoSound FadeOut(float seconds)
    {
        int count = Math.Min(Sampling.Count(seconds), length);
        for (int i = 0; i < count; i++)
        {
            Left[^(i + 1)] *= i / (float)count;
            Right[^(i + 1)] *= i / (float)count;
        }
        return this;
    }

    /// <summary>
    /// Gives the loudest stretch of a certain length a certain loudness, and keeps the peaks below full scale.
    /// </summary>
    public StereoSound Master(float loudness, float window = .4f, float ceiling = .89f)
    {
        Scale(Sampling.FromDecibels(loudness - Loudness.Loudest(window, Left, Right)));
        Limiter.Apply(ceiling, Left, Right);
        return this;
    }

    private static void Add(ReadOnlySpan<float> from, Span<float> to, float gain)
    {
        to = to[..from.Length];
        for (int i = 0; i < from.Length; i++)
            to[i] += from[i] * gain;
    }
}

using System.Buffers;

namespace Kits;

/// <summary>How loud people find a sound, in decibels below full scale: high notes count more, very low ones hardly.</summary>
public static class Loudness
{
    /// <summary>Of the loudest stretch of the given length.</summary>
    public static float Loudest(float seconds, params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        int window = Math.Clamp(Sampling.Count(seconds), 1, length);
        var energy = GetEnergy(channels);
        double sum = 0;
        double loudest = 0;
        for (int i = 0; i < length; i++)
        {
            sum += energy[i];
            if (i >= window)
                sum -= energy[i - window];
            loudest = Math.Max(loudest, sum);
        }
        ArrayPool<float>.Shared.Return(energy);
        return ToDecibels(loudest / window);
    }

    public static float Mean(params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        var energy = GetEnergy(channels);
        double sum = 0;
        foreach (float value in energy.AsSpan(0, length))
            sum += value;
        ArrayPool<float>.Shared.Return(energy);
        return ToDecibels(sum / length);
    }

    private static float ToDecibels(double energy) => (float)(-.691 + 10 * Math.Log10(energy + 1e-12));

    /// <summary>Every part of a song is measured: the array is lent, and longer than the sound.</summary>
    private static float[] GetEnergy(ReadOnlySpan<float[]> channels)
    {
        var energy = ArrayPool<float>.Shared.Rent(channels[0].Length);
        Array.Clear(energy);
        foreach (var channel in channels)
            AddEnergy(channel, energy);
        return energy;
    }

    /// <summary>The two filters of the broadcasting standard BS.1770 for 48 kHz: a shelf for the head, then a high-pass.</summary>
    private static void AddEnergy(float[] channel, float[] energy)
    {
        double x1 = 0,
            x2 = 0,
            shelf1 = 0,
            shelf2 = 0,
            out1 = 0,
            out2 = 0;
        for (int i = 0; i < channel.Length; i++)
        {
            double x = channel[i];
            double shelf =
                1.53512485958697 * x
                - 2.69169618940638 * x1
                + 1.19839281085285 * x2
                + 1.69065929318241 * shelf1
                - .73248077421585 * shelf2;
            double high = shelf - 2 * shelf1 + shelf2 + 1.99004745483398 * out1 - .99007225036621 * out2;
            (x2, x1) = (x1, x);
            (shelf2, shelf1) = (shelf1, shelf);
            (out2, out1) = (out1, high);
            energy[i] += (float)(high * high);
        }
    }
}

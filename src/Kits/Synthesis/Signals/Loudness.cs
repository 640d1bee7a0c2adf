using System.Buffers;

namespace Kits;

/// <summary>
/// How loud people find a sound, in decibels below full scale. High notes count more, very low ones hardly.
/// </summary>
public static class Loudness
{
    /// <summary>The loudness of the loudest stretch of a given length.</summary>
    public static float Loudest(float seconds, params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        int window = Math.Clamp(Sampling.Count(seconds), 1, length);
        // Only one stretch is kept in memory, since music lasts for minutes.
        var energy = ArrayPool<float>.Shared.Rent(window);
        var (left, right) = (new Ear(), new Ear());
        double sum = 0;
        double loudest = 0;
        for (int i = 0, at = 0; i < length; i++)
        {
            float heard = Hear(channels, i, ref left, ref right);
            sum += heard;
            if (i >= window)
                sum -= energy[at];
            energy[at] = heard;
            at = at + 1 == window ? 0 : at + 1;
            loudest = Math.Max(loudest, sum);
        }
        ArrayPool<float>.Shared.Return(energy);
        return ToDecibels(loudest / window);
    }

    public static float Mean(params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        var (left, right) = (new Ear(), new Ear());
        double sum = 0;
        for (int i = 0; i < length; i++)
            sum += Hear(channels, i, ref left, ref right);
        return ToDecibels(sum / length);
    }

    private static float ToDecibels(double energy) => (float)(-.691 + 10 * Math.Log10(energy + 1e-12));

    private static float Hear(ReadOnlySpan<float[]> channels, int at, ref Ear left, ref Ear right)
    {
        float energy = left.Hear(channels[0][at]);
        return channels.Length > 1 ? energy + right.Hear(channels[1][at]) : energy;
    }

    /// <summary>
    /// The two filters of the broadcasting standard BS.1770 for 48 kHz: a shelf that stands for the head, then a
    /// high-pass.
    /// </summary>
    private struct Ear
    {
        private double _x1;
        private double _x2;
        private double _shelf1;
        private double _shelf2;
        private double _out1;
        private double _out2;

        /// <returns>The energy of the next sample.</returns>
        public float Hear(double x)
        {
            double shelf =
                1.53512485958697 * x
                - 2.69169618940638 * _x1
                + 1.19839281085285 * _x2
                + 1.69065929318241 * _shelf1
                - .73248077421585 * _shelf2;
            double high = shelf - 2 * _shelf1 + _shelf2 + 1.99004745483398 * _out1 - .99007225036621 * _out2;
            (_x2, _x1) = (_x1, x);
            (_shelf2, _shelf1) = (_shelf1, shelf);
            (_out2, _out1) = (_out1, high);
            return (float)(high * high);
        }
    }
}

using System.Buffers;

namespace Kits;

/// <summary>Turns peaks down before they come, without distortion.</summary>
public static class Limiter
{
    private const int LookAhead = 240;

    /// <summary>The end is taken to lead into the beginning, so loops stay seamless.</summary>
    public static void Apply(float ceiling, params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        var needed = GetNeededGain(ceiling, channels);
        var lowest = GetLowestAhead(needed, length + LookAhead);

        // The mean of minima never exceeds the gain that any of its samples needs.
        double sum = 0;
        for (int i = 0; i < LookAhead; i++)
            sum += lowest[i];
        for (int i = LookAhead - 1; i < length + LookAhead - 1; i++)
        {
            float gain = (float)(sum / LookAhead);
            foreach (var channel in channels)
                channel[i % length] *= gain;
            float next = i + 1 < lowest.Length ? lowest[i + 1] : lowest[i + 1 - length];
            sum += next - lowest[i - LookAhead + 1];
        }
    }

    private static float[] GetNeededGain(float ceiling, ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        var needed = new float[length + 2 * LookAhead];
        for (int i = 0; i < needed.Length; i++)
        {
            float peak = 0;
            foreach (var channel in channels)
                peak = Math.Max(peak, Math.Abs(channel[i % length]));
            needed[i] = peak > ceiling ? ceiling / peak : 1;
        }
        return needed;
    }

    /// <summary>For each place the smallest value of the stretch that begins there.</summary>
    private static float[] GetLowestAhead(float[] values, int count)
    {
        var lowest = new float[count];
        var candidates = ArrayPool<int>.Shared.Rent(values.Length);
        int first = 0;
        int end = 0;
        for (int i = 0; i < values.Length; i++)
        {
            while (end > first && values[candidates[end - 1]] >= values[i])
                end--;
            candidates[end++] = i;
            if (candidates[first] <= i - LookAhead)
                first++;
            int start = i - LookAhead + 1;
            if (start >= 0 && start < count)
                lowest[start] = values[candidates[first]];
        }
        ArrayPool<int>.Shared.Return(candidates);
        return lowest;
    }
}

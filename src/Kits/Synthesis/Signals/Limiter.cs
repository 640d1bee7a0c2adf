namespace Kits;

/// <summary>Turns peaks down before they come, without distortion.</summary>
public static class Limiter
{
    private const int LookAhead = 240;

    /// <summary>Turns the peaks down. The end counts as leading into the beginning, so loops stay seamless.</summary>
    public static void Apply(float ceiling, params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        // The gains that the beginning needs are kept, because it is already changed when the end asks for them.
        Span<float> beginning = stackalloc float[2 * LookAhead];
        for (int i = 0; i < beginning.Length; i++)
            beginning[i] = GetNeededGain(ceiling, channels, i % length);

        // Each gain is the mean of the lowest gains ahead. So it is never above the gain that any of its samples needs.
        Span<float> lowest = stackalloc float[LookAhead];
        var ahead = new LowestOf(stackalloc (int, float)[LookAhead]);
        double sum = 0;
        for (int i = 1 - LookAhead; i < length + LookAhead - 1; i++)
        {
            int next = i + LookAhead - 1;
            ahead.Add(
                next,
                next < beginning.Length ? beginning[next]
                    : next < length ? GetNeededGain(ceiling, channels, next)
                    : beginning[next - length]
            );
            if (i < 0)
                continue;

            ref float oldest = ref lowest[i % LookAhead];
            sum += ahead.Lowest - oldest;
            oldest = ahead.Lowest;
            if (i < LookAhead - 1)
                continue;

            foreach (var channel in channels)
                channel[i % length] *= (float)(sum / LookAhead);
        }
    }

    private static float GetNeededGain(float ceiling, ReadOnlySpan<float[]> channels, int at)
    {
        float peak = 0;
        foreach (var channel in channels)
            peak = Math.Max(peak, Math.Abs(channel[at]));
        return peak > ceiling ? ceiling / peak : 1;
    }

    /// <summary>Knows the lowest of the last values. The room for candidates says how many values count.</summary>
    private ref struct LowestOf(Span<(int At, float Value)> candidates)
    {
        // A ring of candidates. Each is higher than the ones before it. Older ones that were not lower are removed.
        private readonly Span<(int At, float Value)> _candidates = candidates;
        private int _first;
        private int _count;

        public readonly float Lowest => _candidates[_first].Value;

        public void Add(int at, float value)
        {
            if (_count > 0 && _candidates[_first].At <= at - _candidates.Length)
            {
                _first = (_first + 1) % _candidates.Length;
                _count--;
            }
            while (_count > 0 && _candidates[(_first + _count - 1) % _candidates.Length].Value >= value)
                _count--;
            _candidates[(_first + _count++) % _candidates.Length] = (at, value);
        }
    }
}

namespace Kits;

/// <summary>Turns peaks down before they come, without distortion.</summary>
public static class Limiter
{
    private const int LookAhead = 240;

    /// <summary>The end is taken to lead into the beginning, so loops stay seamless.</summary>
    public static void Apply(float ceiling, params ReadOnlySpan<float[]> channels)
    {
        int length = channels[0].Length;
        // By the time that the end asks for it, the beginning is turned down already.
        Span<float> beginning = stackalloc float[2 * LookAhead];
        for (int i = 0; i < beginning.Length; i++)
            beginning[i] = GetNeededGain(ceiling, channels, i % length);

        // Each gain is the mean of the lowest ones ahead, which never exceeds what any of its samples needs.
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

    /// <summary>The lowest of the last values: as many as there is room for.</summary>
    private ref struct LowestOf(Span<(int At, float Value)> candidates)
    {
        // In a ring: each is lower than those before it, which are gone by then.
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

namespace Orlith.TesterGUI;

/// <summary>How long the last frames took, in seconds. A marker stands among them as a time below 0.</summary>
internal sealed class FrameTimeBuffer(int length)
{
    private const float Marker = -1;
    private const float AverageWeight = .1f;

    private readonly float[] _times = new float[Math.Max(1, length)];
    private int _next;

    public int Length => _times.Length;

    /// <summary>0 before the first frame.</summary>
    public float Last { get; private set; }

    /// <inheritdoc cref="Last"/>
    public float Average { get; private set; }

    /// <summary>The oldest first; 0 where there is none yet.</summary>
    public float this[int index] => _times[(_next + index) % _times.Length];

    public static bool IsMarker(float time) => time < 0;

    public void Add(float seconds)
    {
        Last = seconds;
        Average = Average == 0 ? seconds : Average + (seconds - Average) * AverageWeight;
        Put(seconds);
    }

    public void PlaceMarker() => Put(Marker);

    /// <returns>0 without a frame.</returns>
    public (float Shortest, float Longest) GetRange()
    {
        var (shortest, longest) = (float.MaxValue, 0f);
        foreach (var time in _times)
            if (time > 0)
                (shortest, longest) = (MathF.Min(shortest, time), MathF.Max(longest, time));
        return longest == 0 ? default : (shortest, longest);
    }

    private void Put(float time)
    {
        _times[_next] = time;
        _next = (_next + 1) % _times.Length;
    }
}

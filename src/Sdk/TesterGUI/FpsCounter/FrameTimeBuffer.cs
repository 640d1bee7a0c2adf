namespace Orlith.TesterGUI;

/// <summary>How long the last frames took, in seconds. A marker stands among them as a time below 0.</summary>
internal sealed class FrameTimeBuffer(int length) : Buffer<float>(length)
{
    private const float Marker = -1;
    private const float AverageWeight = .1f;

    /// <summary>In seconds; 0 before the first frame.</summary>
    public float Last { get; private set; }

    /// <inheritdoc cref="Last"/>
    public float Average { get; private set; }

    public static bool IsMarker(float time) => time < 0;

    public void AddFrame(float seconds)
    {
        Last = seconds;
        Average = Average == 0 ? seconds : Average + (seconds - Average) * AverageWeight;
        Add(seconds);
    }

    public void PlaceMarker() => Add(Marker);

    public override void Clear()
    {
        base.Clear();
        (Last, Average) = (0, 0);
    }

    /// <returns>The shortest and the longest time; 0 without a frame.</returns>
    public (float Shortest, float Longest) GetRange()
    {
        var (shortest, longest) = (float.MaxValue, 0f);
        for (var i = 0; i < Count; i++)
            if (this[i] is > 0 and var time)
                (shortest, longest) = (MathF.Min(shortest, time), MathF.Max(longest, time));
        return longest == 0 ? default : (shortest, longest);
    }
}

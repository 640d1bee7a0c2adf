namespace Engine;

/// <summary>The latest poses of something that another game moves, to be played back a little late.</summary>
internal sealed class PoseTrail
{
    /// <summary>
    /// In ticks, beside the time that poses usually take to get here. With that much, the next one is almost always there, even
    /// if a packet got lost.
    /// </summary>
    private const double Reserve = 3;

    /// <summary>In ticks: whatever is further off was told late for another reason, or a clock has jumped.</summary>
    private const double LongestWay = 15;
    private const double Smoothing = .05;

    /// <summary>
    /// Ticks without news after which it has stood still. Of staff there is news every other tick, and some get lost.
    /// </summary>
    private const int Pause = 6;

    private const int Most = 16;

    private readonly List<(double Time, int Jumps, Vector3 Place, Quaternion Turn)> _poses = new(Most + 2);

    /// <summary>Ticks that poses usually take to get here.</summary>
    private double _way;

    /// <summary>The number of poses from which that is known.</summary>
    private int _heard;

    /// <summary>Another game moves it from now on, by its own way and clock.</summary>
    public void Clear()
    {
        _poses.Clear();
        _heard = 0;
    }

    /// <param name="now">In ticks, as all times here.</param>
    /// <param name="time">When it was there.</param>
    /// <param name="jumps">It does not glide from a pose to one after another number of jumps.</param>
    public void Add(double now, double time, int jumps, Vector3 place, Quaternion turn)
    {
        if (Math.Abs(now - time) < LongestWay)
            _way += (now - time - _way) * Math.Max(Smoothing, 1.0 / ++_heard);
        while (_poses.Count > 0 && _poses[^1].Time >= time)
            _poses.RemoveAt(_poses.Count - 1);
        if (_poses.Count > 0 && time - _poses[^1].Time > Pause)
            _poses.Add(_poses[^1] with { Time = time - 1 });
        _poses.Add((time, jumps, place, turn));
        if (_poses.Count > Most)
            _poses.RemoveRange(0, _poses.Count - Most);
    }

    /// <returns>Null while nothing is known.</returns>
    public (Vector3 Place, Quaternion Turn)? At(double now)
    {
        if (_poses.Count == 0)
            return null;

        var time = now - _way - Reserve;
        var next = 0;
        while (next < _poses.Count && _poses[next].Time <= time)
            next++;
        var from = _poses[Math.Max(next - 1, 0)];
        if (next == 0 || next == _poses.Count)
            return (from.Place, from.Turn);

        var to = _poses[next];
        if (from.Jumps != to.Jumps)
            return (from.Place, from.Turn);
        var part = (float)((time - from.Time) / (to.Time - from.Time));
        return (Vector3.Lerp(from.Place, to.Place, part), Quaternion.Slerp(from.Turn, to.Turn, part));
    }
}

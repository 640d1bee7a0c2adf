namespace Engine;

/// <summary>The latest poses of something that another game moves, to be played back a little late.</summary>
internal sealed class PoseTrail
{
    /// <summary>
    /// Ticks by which poses are shown late, on top of the time that they usually take to get here. With this reserve,
    /// the next pose is almost always there, even if a packet got lost.
    /// </summary>
    private const double Reserve = 3;

    /// <summary>
    /// Ticks that a pose may be old. An older one was sent late for another reason, or a clock has jumped.
    /// </summary>
    private const double LongestWay = 15;
    private const double Smoothing = .05;

    /// <summary>
    /// Ticks without a report after which the object has stood still. For staff there is a report every other tick, and
    /// some get lost.
    /// </summary>
    private const int Pause = 6;

    private const int Most = 16;

    private readonly List<(double Time, int Jumps, Vector3 Place, Quaternion Turn)> _poses = new(Most + 2);

    /// <summary>Ticks that poses usually take to get here.</summary>
    private double _way;

    /// <summary>The number of poses from which <see cref="_way"/> is known.</summary>
    private int _heard;

    /// <summary>Called when another game moves the object from now on, by its own way and clock.</summary>
    public void Clear()
    {
        _poses.Clear();
        _heard = 0;
    }

    /// <param name="now">The present time, in ticks like all times here.</param>
    /// <param name="time">The time at which the object was there.</param>
    /// <param name="jumps">
    /// The number of its jumps so far. It doesn't glide between two poses that differ in this.
    /// </param>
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

    /// <returns>The pose to show; null while none is known.</returns>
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

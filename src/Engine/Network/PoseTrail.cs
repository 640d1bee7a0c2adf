namespace Engine;

/// <summary>The latest poses of something that another game moves, to be played back a little late.</summary>
internal sealed class PoseTrail
{
    /// <summary>In ticks: enough that the next pose is almost always there, even if a packet got lost.</summary>
    private const double Delay = 3.5;

    /// <summary>After so many ticks without news it has stood still.</summary>
    private const int Pause = 4;

    private const int Most = 16;

    private readonly List<(int Tick, int Jumps, Vector3 Place, Quaternion Turn)> _poses = new(Most + 2);

    public void Clear() => _poses.Clear();

    /// <param name="jumps">It does not glide from a pose to one after another number of jumps.</param>
    public void Add(int tick, int jumps, Vector3 place, Quaternion turn)
    {
        if (_poses.Count > 0)
        {
            var last = _poses[^1];
            if (last.Tick >= tick)
                _poses.RemoveAt(_poses.Count - 1);
            else if (tick - last.Tick > Pause)
                _poses.Add(last with { Tick = tick - 1 });
        }
        _poses.Add((tick, jumps, place, turn));
        if (_poses.Count > Most)
            _poses.RemoveRange(0, _poses.Count - Most);
    }

    /// <returns>Null while nothing is known.</returns>
    public (Vector3 Place, Quaternion Turn)? At(double time)
    {
        if (_poses.Count == 0)
            return null;

        time -= Delay;
        var next = 0;
        while (next < _poses.Count && _poses[next].Tick <= time)
            next++;
        var from = _poses[Math.Max(next - 1, 0)];
        if (next == 0 || next == _poses.Count)
            return (from.Place, from.Turn);

        var to = _poses[next];
        if (from.Jumps != to.Jumps)
            return (from.Place, from.Turn);
        var part = (float)((time - from.Tick) / (to.Tick - from.Tick));
        return (Vector3.Lerp(from.Place, to.Place, part), Quaternion.Slerp(from.Turn, to.Turn, part));
    }
}

using System.Collections;

namespace Engine;

/// <summary>
/// A number that changes along an axis, most often time: a smooth line through keys. Written as
/// <c>new Curve { { 0, 0 }, { .5f, 1 }, { 1, 0 } }</c> the line is level at each key.
/// </summary>
public sealed class Curve : IEnumerable<CurveKey>, ISharedData
{
    private readonly List<CurveKey> _keys = [];

    /// <summary>The keys in order of time.</summary>
    public IReadOnlyList<CurveKey> Keys => _keys;

    /// <summary>What lies before the first key.</summary>
    public CurveWrap Before { get; init; }

    /// <summary>What lies after the last key.</summary>
    public CurveWrap After { get; init; }

    /// <summary>The time of the last key; 0 without one.</summary>
    public float End => _keys.Count == 0 ? 0 : _keys[^1].Time;

    /// <summary>Straight lines from key to key.</summary>
    public static Curve Linear(params ReadOnlySpan<(float time, float value)> keys)
    {
        var curve = new Curve();
        for (var i = 0; i < keys.Length; i++)
            curve.Add(
                keys[i].time,
                keys[i].value,
                i == 0 ? 0 : Slope(keys[i - 1], keys[i]),
                i == keys.Length - 1 ? 0 : Slope(keys[i], keys[i + 1])
            );
        return curve;
    }

    /// <summary>Rounds every corner: at each key the line runs as from the key before to the one after.</summary>
    public static Curve Smooth(params ReadOnlySpan<(float time, float value)> keys)
    {
        var curve = new Curve();
        for (var i = 0; i < keys.Length; i++)
        {
            var slope = Slope(keys[Math.Max(0, i - 1)], keys[Math.Min(keys.Length - 1, i + 1)]);
            curve.Add(keys[i].time, keys[i].value, slope, slope);
        }
        return curve;
    }

    /// <summary>Each key's value stays until the next one.</summary>
    public static Curve Steps(params ReadOnlySpan<(float time, float value)> keys)
    {
        var curve = new Curve();
        foreach (var (time, value) in keys)
            curve.Add(time, value, float.PositiveInfinity, float.PositiveInfinity);
        return curve;
    }

    /// <summary>A key at which the line is level.</summary>
    public void Add(float time, float value) => Add(time, value, 0, 0);

    /// <param name="slopeIn">How steeply the line arrives, in value by time.</param>
    /// <param name="slopeOut">How steeply it leaves; infinite slopes make a step.</param>
    public void Add(float time, float value, float slopeIn, float slopeOut)
    {
        var place = _keys.Count;
        while (place > 0 && _keys[place - 1].Time > time)
            place--;
        _keys.Insert(place, new(time, value, slopeIn, slopeOut));
    }

    /// <returns>0 for a curve without keys.</returns>
    public float At(float time)
    {
        if (_keys.Count == 0)
            return 0;

        time = Wrap(time);
        if (time <= _keys[0].Time)
            return _keys[0].Value;
        if (time >= _keys[^1].Time)
            return _keys[^1].Value;

        var next = FindAfter(time);
        return Between(_keys[next - 1], _keys[next], time);
    }

    public IEnumerator<CurveKey> GetEnumerator() => _keys.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private static float Slope((float Time, float Value) from, (float Time, float Value) to) =>
        to.Time > from.Time ? (to.Value - from.Value) / (to.Time - from.Time) : 0;

    /// <summary>Cubic: it meets both keys with their slopes.</summary>
    private static float Between(CurveKey from, CurveKey to, float time)
    {
        if (float.IsInfinity(from.SlopeOut) || float.IsInfinity(to.SlopeIn))
            return from.Value;

        var length = to.Time - from.Time;
        var t = (time - from.Time) / length;
        var (squared, cubed) = (t * t, t * t * t);
        return (2 * cubed - 3 * squared + 1) * from.Value
            + (cubed - 2 * squared + t) * length * from.SlopeOut
            + (3 * squared - 2 * cubed) * to.Value
            + (cubed - squared) * length * to.SlopeIn;
    }

    private float Wrap(float time)
    {
        var (start, length) = (_keys[0].Time, End - _keys[0].Time);
        var wrap =
            time < start ? Before
            : time > End ? After
            : CurveWrap.Hold;
        if (wrap == CurveWrap.Hold || length <= 0)
            return time;

        var turns = (time - start) / length;
        var turn = MathF.Floor(turns);
        var part = turns - turn;
        var isBackward = wrap == CurveWrap.BackAndForth && (int)turn % 2 != 0;
        return start + (isBackward ? 1 - part : part) * length;
    }

    private int FindAfter(float time)
    {
        var (low, high) = (1, _keys.Count - 1);
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (_keys[middle].Time > time)
                high = middle;
            else
                low = middle + 1;
        }
        return low;
    }
}

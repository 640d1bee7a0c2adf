namespace Engine;

/// <summary>Keys of one value in order of time. A key's easing shapes the way to it.</summary>
internal sealed class KeyTrack
{
    private readonly float[] _times;
    private readonly Vector4[] _values;
    private readonly Func<float, float>[] _eases;

    private KeyTrack(float[] times, Vector4[] values, Func<float, float>[] eases)
    {
        _times = times;
        _values = values;
        _eases = eases;
    }

    public static KeyTrack Empty { get; } = new([], [], []);

    /// <summary>A key at the moment of another one takes its place.</summary>
    public KeyTrack Replace(float at, Vector4 value, Func<float, float> ease)
    {
        var i = Array.IndexOf(_times, at);
        return i < 0
            ? With(at, value, ease)
            : new(
                _times,
                [.. _values[..i], value, .. _values[(i + 1)..]],
                [.. _eases[..i], ease, .. _eases[(i + 1)..]]
            );
    }

    /// <summary>Two keys at one moment are a jump.</summary>
    public KeyTrack With(float at, Vector4 value, Func<float, float> ease)
    {
        var i = _times.Length;
        while (i > 0 && _times[i - 1] > at)
            i--;
        return new(
            [.. _times[..i], at, .. _times[i..]],
            [.. _values[..i], value, .. _values[i..]],
            [.. _eases[..i], ease, .. _eases[i..]]
        );
    }

    public Vector4 At(float time)
    {
        if (time <= _times[0])
            return _values[0];

        for (var i = 1; i < _times.Length; i++)
            if (time < _times[i])
            {
                var part = (time - _times[i - 1]) / (_times[i] - _times[i - 1]);
                return Vector4.Lerp(_values[i - 1], _values[i], _eases[i](part));
            }
        return _values[^1];
    }
}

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

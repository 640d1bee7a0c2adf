namespace Engine;

/// <summary>Volume over distance, where 1 is the source's maximum distance. Between keys it runs straight.</summary>
public sealed class RolloffCurve : ISharedData
{
    private readonly (float Distance, float Volume)[] _keys;

    public RolloffCurve(params (float Distance, float Volume)[] keys) => _keys = [.. keys.OrderBy(key => key.Distance)];

    public IReadOnlyList<(float Distance, float Volume)> Keys => _keys;

    /// <summary>Full volume everywhere when the curve has no keys.</summary>
    public float At(float distance)
    {
        if (_keys.Length == 0)
            return 1;
        if (distance <= _keys[0].Distance)
            return _keys[0].Volume;

        for (int i = 1; i < _keys.Length; i++)
        {
            var (end, volume) = _keys[i];
            if (distance >= end)
                continue;

            var (start, before) = _keys[i - 1];
            return float.Lerp(before, volume, (distance - start) / (end - start));
        }
        return _keys[^1].Volume;
    }
}

namespace Velmora;

/// <summary>
/// A table by level. Past its end it goes on in a straight line, so no level is without a value. Remotely it is written as
/// {"value":[100,250,400]}.
/// </summary>
public sealed class IntArrayCurveRemoteValues(string remoteConfigKey, params int[] values)
{
    private readonly JsonRemoteValue<Table> _values = new(remoteConfigKey, new Table { Value = values });

    public sealed class Table
    {
        public required int[] Value { get; init; }
    }

    public IReadOnlyList<int> Values => _values.Value.Value;

    public int GetValue(int index)
    {
        var table = _values.Value.Value;
        if (table.Length == 0)
            return 0;
        if (index < table.Length)
            return table[Math.Max(0, index)];

        long last = table[^1];
        long step = last - (table.Length > 1 ? table[^2] : 0);
        return (int)Math.Clamp(last + step * (index - table.Length + 1L), int.MinValue, int.MaxValue);
    }
}

/// <summary>The same for numbers with decimals.</summary>
public sealed class FloatArrayCurveRemoteValues(string remoteConfigKey, params float[] values)
{
    private readonly JsonRemoteValue<Table> _values = new(remoteConfigKey, new Table { Value = values });

    public sealed class Table
    {
        public required float[] Value { get; init; }
    }

    public IReadOnlyList<float> Values => _values.Value.Value;

    public float GetValue(int index)
    {
        var table = _values.Value.Value;
        if (table.Length == 0)
            return 0;
        if (index < table.Length)
            return table[Math.Max(0, index)];

        var step = table[^1] - (table.Length > 1 ? table[^2] : 0);
        return table[^1] + step * (index - table.Length + 1);
    }
}

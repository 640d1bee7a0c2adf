using System.Text.Json;

namespace Velmora;

/// <summary>
/// A table by level. Past its end it goes on in a straight line, so no level is without a value. Remotely it is written
/// as {"value":[100,250,400]}.
/// </summary>
public abstract class ArrayCurveRemoteValues<T>(string remoteConfigKey, T[] values)
    where T : struct, INumber<T>, IMinMaxValue<T>
{
    private static readonly JsonSerializerOptions Plain = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
    };

    public sealed class Table
    {
        public required T[] Value { get; init; }

        /// <summary>The table as the remote configuration writes it.</summary>
        public override string ToString() => JsonSerializer.Serialize(this, Plain);
    }

    /// <summary>
    /// The least value of all entries. A remote table with a smaller one doesn't count, nor an empty one where 0 is too
    /// little.
    /// </summary>
    public T Least { get; init; } = T.MinValue;

    public IReadOnlyList<T> Values => Remote.Value.Value;

    /// <summary>The table as the remote configuration writes it.</summary>
    public string Json => $"{Remote.Value}";

    private JsonRemoteValue<Table> Remote => field ??= new RemoteTable(remoteConfigKey, values, Least);

    /// <exception cref="JsonException">It is no table.</exception>
    public void SetValues(string json) =>
        Remote.Value = JsonSerializer.Deserialize<Table>(json, Plain) ?? throw new JsonException("There is no table.");

    /// <summary>Draws the table anew, in its present length: each entry gets the curve's value there.</summary>
    public void CurveToValues(Curve curve) =>
        Remote.Value = new Table { Value = [.. Values.Select((_, index) => Round(curve.At(index)))] };

    /// <returns>
    /// A curve through all entries. It can be changed and written back by <see cref="CurveToValues"/>.
    /// </returns>
    public Curve ValuesToCurve() =>
        Curve.Smooth([.. Values.Select(static (value, index) => ((float)index, float.CreateSaturating(value)))]);

    protected abstract T Round(float value);

    private sealed class RemoteTable(string key, T[] values, T least)
        : JsonRemoteValue<Table>(key, new Table { Value = values })
    {
        protected override bool TryParse(string text, out Table value) =>
            base.TryParse(text, out value) && value.Value.DefaultIfEmpty().All(entry => entry >= least);
    }
}

/// <inheritdoc/>
public sealed class IntArrayCurveRemoteValues(string remoteConfigKey, params int[] values)
    : ArrayCurveRemoteValues<int>(remoteConfigKey, values)
{
    public int GetValue(int index)
    {
        var table = Values;
        if (table.Count == 0)
            return 0;
        if (index < table.Count)
            return table[Math.Max(0, index)];

        long last = table[^1];
        long step = last - (table.Count > 1 ? table[^2] : 0);
        return (int)Math.Clamp(last + step * (index - table.Count + 1L), int.MinValue, int.MaxValue);
    }

    protected override int Round(float value) => (int)value;
}

/// <summary>A table of numbers with decimals.</summary>
public sealed class FloatArrayCurveRemoteValues(string remoteConfigKey, params float[] values)
    : ArrayCurveRemoteValues<float>(remoteConfigKey, values)
{
    public float GetValue(int index)
    {
        var table = Values;
        if (table.Count == 0)
            return 0;
        if (index < table.Count)
            return table[Math.Max(0, index)];

        var step = table[^1] - (table.Count > 1 ? table[^2] : 0);
        return table[^1] + step * (index - table.Count + 1);
    }

    protected override float Round(float value) => MathF.Round(value, 2);
}

using System.Collections;

namespace Torvik.Analytics;

/// <summary>What an event carries, in the order it was added. Whole numbers have 64 bits, fractions double precision.</summary>
public sealed class CustomEventParameters : IEnumerable<KeyValuePair<string, object?>>
{
    private readonly Dictionary<string, object?> _values = [];

    public IReadOnlyDictionary<string, object?> Values => _values;

    public void Add(string name, string? value) => _values[name] = value;

    public void Add(string name, long value) => _values[name] = value;

    public void Add(string name, bool value) => _values[name] = value;

    public void Add(string name, double value) => _values[name] = value;

    public IEnumerator<KeyValuePair<string, object?>> GetEnumerator() => _values.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

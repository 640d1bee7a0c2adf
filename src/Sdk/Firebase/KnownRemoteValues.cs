using System.Globalization;

namespace Orlith.Firebase;

/// <summary>Each value that the running game has read, as a list of what can be changed remotely.</summary>
public static class KnownRemoteValues
{
    private static readonly PerGame<SortedDictionary<string, Entry>> Known = new(static () =>
        new(StringComparer.Ordinal)
    );

    public static IReadOnlyDictionary<string, Entry> All => Known.Value;

    /// <param name="current">Returns the present value.</param>
    public static void Add(string key, object? defaultValue, Func<object?> current)
    {
        if (key.Length == 0)
            return;

        var entry = new Entry(Write(defaultValue), () => Write(current()));
        if (Known.Value.TryGetValue(key, out var earlier) && earlier.Default != entry.Default)
            GameLog.Current.Warning(
                $"Two values read the remote key {key}: one is {earlier.Default} by default, one {entry.Default}"
            );
        Known.Value[key] = entry;
    }

    private static string Write(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    public sealed record Entry(string Default, Func<string> Current);
}

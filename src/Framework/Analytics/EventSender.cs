using Orlith;
using Orlith.Firebase;

namespace Velmora.Analytics;

/// <summary>Sends the framework's own events.</summary>
public static class EventSender
{
    public static void Track(string name) => Send(name, null);

    public static void Track(string name, object? value) =>
        Track(name, new Dictionary<string, object?> { ["param"] = value });

    public static void Track(string name, IReadOnlyDictionary<string, object?> parameters) => Send(name, parameters);

    private static void Send(string name, IReadOnlyDictionary<string, object?>? parameters)
    {
        name = name.Replace(' ', '_');
#if DEBUG
        var lines = parameters?.Select(pair => $"{pair.Key}={pair.Value}\n");
        GameLog.Current.Message($"[EVENT SENDER] {name}{(lines == null ? "" : " " + string.Concat(lines))}");
#endif
        Core.GetService<IFirebaseService>()?.LogEvent(name, parameters);
    }
}

using Orlith;
using Orlith.Firebase;

namespace Torvik.Analytics;

/// <summary>Reports that carry no common parameters and go to one service alone.</summary>
public static class EventSender
{
    private const string SingleParameter = "param";

    public static void Track(string eventName) => Service?.LogEvent(Cleaned(eventName));

    public static void Track(string eventName, IReadOnlyDictionary<string, object?> properties) =>
        Service?.LogEvent(Cleaned(eventName), properties);

    public static void Track(string eventName, object param) =>
        Track(eventName, new Dictionary<string, object?> { [SingleParameter] = param });

    public static void Track(string eventName, object param, IReadOnlyDictionary<string, object?> properties) =>
        Track(eventName, new Dictionary<string, object?>(properties) { [SingleParameter] = param });

    private static IFirebaseService? Service => Core.GetService<IFirebaseService>();

    private static string Cleaned(string eventName) => eventName.Replace(' ', '_').Replace('-', '_');
}

/*
 * Logs events to Firebase under a tidied name and, in debug builds, echoes them to the game's log
 * first. A single value is wrapped in a dictionary and takes the same path as several parameters.
 */
using System.Diagnostics;
using Orlith;
using Orlith.Firebase;

namespace Velmora.Analytics;

/// <summary>Sends the framework's own events. Blanks in their names become underscores.</summary>
public static class EventSender
{
    public static void Track(string name)
    {
        name = Tidy(name);
        Echo(name);
        // Without a registered service the event is dropped, not kept for later.
        Core.GetService<IFirebaseService>()?.LogEvent(name);
    }

    /// <param name="value">The value, which is sent as the one parameter "param".</param>
    public static void Track(string name, object? value) =>
        Track(name, new Dictionary<string, object?> { ["param"] = value });

    public static void Track(string name, IReadOnlyDictionary<string, object?> parameters)
    {
        name = Tidy(name);
        Echo(name, parameters);
        Core.GetService<IFirebaseService>()?.LogEvent(name, parameters);
    }

    /// <summary>
    /// "Level Up 2" becomes "Level_Up_2".
    /// </summary>
    private static string Tidy(string name) => name.Replace(' ', '_');

    /// <summary>
    /// Without DEBUG the compiler leaves out the calls to this method.
    /// </summary>
    [Conditional("DEBUG")]
    private static void Echo(string name, IReadOnlyDictionary<string, object?>? parameters = null)
    {
        var lines = parameters?.Select(pair => $"{pair.Key}={pair.Value}\n");
        GameLog.Current.Message($"[EVENT SENDER] {name}{(lines == null ? "" : " " + string.Concat(lines))}");
    }
}

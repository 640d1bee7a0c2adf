/*
 * Sends low memory and low frame rate as custom events, together with the machine, the graphics
 * quality and the player's place.
 */
namespace Torvik.Analytics;

/// <summary>Reports of machines that struggle with the game.</summary>
public static class Diagnostic
{
    public static void LowMemory() => Report("low_memory");

    public static void LowFrameRate(float fps) => Report("low_fps", ("fps", fps));

    /// <summary>
    /// The measured pairs go in the middle: LowMemory has none and sends five pairs, LowFrameRate
    /// sends six.
    /// </summary>
    private static void Report(string eventName, params ReadOnlySpan<(string Name, object? Value)> measured) =>
        GameEvents.CustomEvent(
            eventName,
            [
                ("device", Machine.Model),
                ("device_name", Machine.Name),
                ("quality_settings", Display.Current.Quality.ToString()),
                .. measured,
                ("name_cave", GameEvents.CurrentCave),
                ("id_area", GameEvents.CurrentArea),
            ]
        );
}

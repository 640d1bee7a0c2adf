namespace Torvik.Analytics;

/// <summary>Reports of machines that struggle with the game.</summary>
public static class Diagnostic
{
    public static void LowFrameRate(float fps)
    {
        var parameters = Machine();
        parameters.Add("fps", fps);
        GameEvents.CustomEvent("low_fps", GameEvents.AddAreaData(parameters));
    }

    private static CustomEventParameters Machine() =>
        new()
        {
            { "device", Engine.Machine.Model },
            { "device_name", Engine.Machine.Name },
            { "quality_settings", Display.Current.Quality.ToString() },
        };
}

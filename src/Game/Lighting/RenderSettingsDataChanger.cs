using Torvik.Performance;

namespace Torvik.Lighting;

/// <summary>Changes the look of the scene to another one, and back by one step.</summary>
public static class RenderSettingsDataChanger
{
    private static readonly PerGame<State> Now = new(static () => new State());

    /// <summary>Raised with the new settings; not when a change is undone.</summary>
    public static event Action<RenderSettingsData> OnChange
    {
        add => Now.Value.Changed += value;
        remove => Now.Value.Changed -= value;
    }

    /// <summary>The present settings; null before the first change.</summary>
    public static RenderSettingsData? Current => Now.Value.Current;

    /// <param name="duration">Seconds; null for those of the settings, 0 for a change at once.</param>
    public static void Change(RenderSettingsData settings, float? duration = null)
    {
        var state = Now.Value;
        (state.Previous, state.Current) = (state.Current, settings);
        // The first look has none before it from which it could fade.
        Show(settings, state.Previous is null ? 0 : duration);
        state.Changed?.Invoke(settings);
    }

    public static void Undo(float? duration = null)
    {
        var state = Now.Value;
        if (state.Previous is not { } previous)
            return;

        (state.Previous, state.Current) = (null, previous);
        Show(previous, duration);
    }

    /// <summary>Ends a change that is under way, and shows settings that were changed since it began.</summary>
    public static void InstantApply()
    {
        if (Current is { } settings)
            Show(settings, 0);
    }

    private static void Show(RenderSettingsData settings, float? duration)
    {
        var look = settings.Look;
        if (settings.UseQualityTierSettings && QualityRenderingDistances.Fog is { } fog)
            look = look with { FogStart = fog.Start, FogEnd = fog.End };
        Looks.Fade(look, duration ?? settings.TransitionDuration);
    }

    private sealed class State
    {
        public RenderSettingsData? Current;
        public RenderSettingsData? Previous;
        public Action<RenderSettingsData>? Changed;
    }
}

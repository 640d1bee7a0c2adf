namespace Torvik.Lighting;

/// <summary>
/// Lets events of a scene change its fog: close for a player who walks in town, far away for a look at the shops. The
/// scene begins in town.
/// </summary>
public sealed class MapFogSettings : MonoSingleton<MapFogSettings>
{
    /// <summary>Seconds that a change of the fog takes.</summary>
    public float ColorTimerDelay { get; init; } = 1;

    /// <summary>The colour of the fog in town.</summary>
    public required Color StartColor { get; init; }

    /// <summary>The colour of the fog in shops.</summary>
    public required Color TargetColor { get; init; }

    public void FogInTown() => FogInTown(ColorTimerDelay);

    public void FogInShops() => Change(TargetColor, start: 20, end: 30, ColorTimerDelay);

    public void DisableFog() => Looks.Base = Looks.Base with { HasFog = false };

    // This is done late, since the scene sets its own look when it is enabled.
    protected override void OnStart()
    {
        base.OnStart();
        FogInTown(seconds: 0);
    }

    private void FogInTown(float seconds) => Change(StartColor, start: 14, end: 18, seconds);

    private static void Change(Color color, float start, float end, float seconds) =>
        Looks.Fade(Looks.Base with { HasFog = true, Fog = color.Rgb, FogStart = start, FogEnd = end }, seconds);
}

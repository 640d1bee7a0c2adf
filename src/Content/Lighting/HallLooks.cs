/*
 * Sets the light for the three heights of the hall and wraps it for use as graphics sets. Each
 * look starts as a copy of SceneLook.Town and replaces only what differs, so a change to the town
 * shows here wherever a value is not set. Look makes the settings, and Air puts them into a set.
 */
using Torvik.Lighting;
using Torvik.Places;

namespace Torvik.Content.Lighting;

/// <summary>The light in front of the doors. The higher the hall, the later the day.</summary>
[Content]
public static class HallLooks
{
    /// <summary>A warm afternoon in the shade of the mountain.</summary>
    public static RenderSettingsData Afternoon =>
        Look(
            SceneLook.Town with
            {
                SunColor = new(1.08f, .84f, .55f),
                Sky = new(.33f, .39f, .60f),
                Fog = new(.26f, .55f, .84f),
                Saturation = 1.14f,
                Vignette = .45f,
            }
        );

    /// <summary>Dusk, when offices light their lamps.</summary>
    public static RenderSettingsData Dusk =>
        Look(
            SceneLook.Town with
            {
                SunDirection = new(-.5f, .62f, -.5f),
                SunColor = new(.42f, .36f, .62f),
                Sky = new(.17f, .19f, .40f),
                Ground = new(.12f, .09f, .15f),
                Rim = new(.46f, .42f, .75f),
                Fog = new(.13f, .13f, .30f),
                Saturation = 1.16f,
                Contrast = .26f,
                Vignette = .7f,
                Lift = new(.02f, .01f, .05f),
            }
        );

    /// <summary>A sunset that never ends, above the clouds.</summary>
    public static RenderSettingsData Sunset =>
        Look(
            SceneLook.Town with
            {
                SunDirection = new(.7f, .42f, -.45f),
                SunColor = new(1.05f, .56f, .36f),
                Sky = new(.38f, .27f, .46f),
                Ground = new(.24f, .14f, .17f),
                Rim = new(.8f, .45f, .42f),
                Fog = new(.86f, .46f, .42f),
                FogStart = 20,
                FogEnd = 52,
                Saturation = 1.14f,
                Contrast = .2f,
                // Darker edges would make a pink sky look like mud.
                Vignette = 0,
            }
        );

    /// <summary>
    /// From the ground up the day grows later: afternoon, dusk, sunset.
    /// </summary>
    public static GraphicsSetSo GroundAir => Air(Afternoon);
    public static GraphicsSetSo MiddleAir => Air(Dusk);
    public static GraphicsSetSo TopAir => Air(Sunset);

    /// <summary>
    /// The compiler fills in name with the property that calls, such as Afternoon, so callers must
    /// leave it out. It is passed on to Assets.Asset because a name taken inside this helper would
    /// be Look for all three.
    /// </summary>
    private static RenderSettingsData Look(
        SceneLook look,
        [System.Runtime.CompilerServices.CallerMemberName] string name = ""
    ) =>
        Assets.Asset<RenderSettingsData>(
            settings =>
            {
                settings.Look = look;
                // The same for all three looks, so it is set here and not by the callers.
                settings.TransitionDuration = 1.2f;
            },
            name
        );

    /// <summary>
    /// Names its asset as Look does: GroundAir, MiddleAir and TopAir stay apart from the settings
    /// that they hold.
    /// </summary>
    private static GraphicsSetSo Air(
        RenderSettingsData look,
        [System.Runtime.CompilerServices.CallerMemberName] string name = ""
    ) => Assets.Asset<GraphicsSetSo>(air => air.Set = new() { RenderSettingsData = look }, name);
}

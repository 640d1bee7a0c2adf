using Torvik.Lighting;

namespace Torvik.Content.Lighting;

/// <summary>The light and air of each floor of the mountain; the lamps in it do the rest.</summary>
[Content]
public static class PlaceLooks
{
    /// <summary>Warm dusk between roots, as if the day above leaked in.</summary>
    public static RenderSettingsData RootCellar =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.34f, .29f, .44f),
                Sky = new(.10f, .085f, .20f),
                Ground = new(.075f, .046f, .06f),
                Rim = new(.50f, .38f, .60f),
                Fog = new(.020f, .011f, .028f),
                Lift = new(.012f, .006f, .038f),
            }
        );

    /// <summary>The green of reading lamps on tall shelves.</summary>
    public static RenderSettingsData PostGallery =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.20f, .34f, .42f),
                Sky = new(.065f, .115f, .185f),
                Ground = new(.055f, .045f, .05f),
                Rim = new(.28f, .58f, .60f),
                Fog = new(.008f, .017f, .028f),
                Lift = new(.004f, .012f, .036f),
            }
        );

    /// <summary>The moon through a broken roof: long, cold and clear.</summary>
    public static RenderSettingsData RepossessionYard =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(-.55f, .74f, -.38f),
                SunColor = new(.38f, .47f, .78f),
                Sky = new(.085f, .10f, .23f),
                Ground = new(.05f, .04f, .07f),
                Rim = new(.45f, .58f, .95f),
                Fog = new(.016f, .019f, .042f),
                FogEnd = 42,
                Vignette = .75f,
            }
        );

    /// <summary>Any floor from high above: no fog, and enough light to tell floor from wall.</summary>
    public static RenderSettingsData Map =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.7f, .62f, .6f),
                Sky = new(.3f, .27f, .4f),
                // As dark as the solid rock, so that the map has no edge.
                Fog = new(.0045f, .0033f, .0068f),
                FogStart = 900,
                FogEnd = 1000,
                Vignette = 0,
            }
        );
}

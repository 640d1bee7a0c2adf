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
                SunColor = new(.26f, .50f, .56f),
                Sky = new(.075f, .15f, .215f),
                Ground = new(.055f, .05f, .05f),
                Rim = new(.34f, .75f, .74f),
                Fog = new(.008f, .017f, .028f),
                // The fog begins above players who ride up to the second storey.
                FogBottom = 12,
                FogTop = 18,
                Lift = new(.004f, .012f, .036f),
            }
        );

    /// <summary>The moon through a broken roof: long, cold and clear.</summary>
    public static RenderSettingsData RepossessionYard =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(-.55f, .74f, -.38f),
                SunColor = new(.56f, .70f, 1.12f),
                Sky = new(.11f, .135f, .30f),
                Ground = new(.06f, .045f, .08f),
                Rim = new(.55f, .70f, 1.1f),
                Fog = new(.02f, .026f, .06f),
                FogEnd = 42,
                Vignette = .6f,
            }
        );

    /// <summary>The Drains are lit from below, by glowing water. Nobody has asked why it glows.</summary>
    public static RenderSettingsData Drains =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.34f, .44f, .50f),
                Sky = new(.11f, .14f, .23f),
                Ground = new(.05f, .18f, .17f),
                Rim = new(.40f, .85f, .80f),
                Fog = new(.008f, .028f, .036f),
                Lift = new(.004f, .016f, .030f),
                Vignette = .7f,
            }
        );

    /// <summary>Brown dusk, in which each candle has a room of its own.</summary>
    public static RenderSettingsData Records =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(-.62f, .62f, -.42f),
                SunColor = new(.40f, .27f, .30f),
                Sky = new(.125f, .075f, .115f),
                Ground = new(.085f, .045f, .04f),
                Rim = new(.85f, .46f, .38f),
                Fog = new(.026f, .011f, .014f),
                Lift = new(.020f, .006f, .018f),
                Vignette = .75f,
            }
        );

    /// <summary>Dark red air that the furnaces breathe.</summary>
    public static RenderSettingsData BoilerFloor =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.42f, .30f, .42f),
                Sky = new(.125f, .085f, .18f),
                Ground = new(.11f, .04f, .03f),
                Rim = new(.85f, .42f, .28f),
                Fog = new(.040f, .010f, .012f),
                Lift = new(.020f, .006f, .030f),
                FogEnd = 42,
                FogBottom = 12,
                FogTop = 20,
                Vignette = .75f,
            }
        );

    /// <summary>Ice that lets a winter's day through: the brightest floor, and the least warm.</summary>
    public static RenderSettingsData ColdFloor =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(.4f, .82f, -.42f),
                SunColor = new(.36f, .52f, .80f),
                Sky = new(.13f, .20f, .34f),
                Ground = new(.07f, .10f, .16f),
                Rim = new(.55f, .80f, 1.1f),
                Fog = new(.035f, .075f, .14f),
                Lift = new(.004f, .016f, .045f),
                FogEnd = 44,
                FogBottom = 12,
                FogTop = 20,
                Contrast = .26f,
                Vignette = .6f,
            }
        );

    /// <summary>Velvet that drinks the light, and brass that gives it back.</summary>
    public static RenderSettingsData CountingHouse =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.38f, .27f, .52f),
                Sky = new(.125f, .085f, .235f),
                Ground = new(.09f, .05f, .07f),
                Rim = new(.70f, .46f, .62f),
                Fog = new(.022f, .010f, .034f),
                FogBottom = 8,
                FogTop = 15,
                Vignette = .7f,
                Lift = new(.016f, .004f, .036f),
            }
        );

    /// <summary>Afternoon that has fallen through the roof for five centuries and is now mostly dust.</summary>
    public static RenderSettingsData OldCrown =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunDirection = new(-.52f, .78f, -.36f),
                SunColor = new(.50f, .38f, .33f),
                Sky = new(.175f, .15f, .275f),
                Ground = new(.14f, .10f, .09f),
                Rim = new(.80f, .62f, .40f),
                Fog = new(.085f, .055f, .042f),
                FogBottom = 8,
                FogTop = 16,
                Saturation = 1.08f,
                Contrast = .26f,
                Vignette = .55f,
                Lift = new(.03f, .017f, .022f),
            }
        );

    /// <summary>Far below the lamps of the other floors, lit by nothing but water.</summary>
    public static RenderSettingsData Cistern =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.24f, .40f, .58f),
                Sky = new(.075f, .135f, .24f),
                Ground = new(.035f, .085f, .13f),
                Rim = new(.30f, .72f, .95f),
                Fog = new(.006f, .018f, .036f),
                FogStart = 19,
                FogEnd = 44,
                // The table's members are taller than any roof.
                FogBottom = 26,
                FogTop = 40,
                Lift = new(.002f, .012f, .04f),
            }
        );

    /// <summary>Above the clouds, where the sun has been about to set for as long as anybody has paid rent.</summary>
    public static RenderSettingsData Penthouse =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Town with
            {
                SunDirection = new(-.70f, .50f, -.42f),
                SunColor = new(1.12f, .64f, .36f),
                Sky = new(.25f, .25f, .48f),
                Ground = new(.26f, .15f, .22f),
                Rim = new(1, .55f, .42f),
                Fog = new(.90f, .50f, .42f),
                FogStart = 24,
                FogEnd = 62,
                Saturation = 1.16f,
                Contrast = .32f,
                // Darker edges would make the sunset look like mud in films.
                Vignette = 0,
                Lift = new(.03f, .012f, .05f),
            }
        );

    /// <summary>Any floor from high above: no fog, and enough light to tell floor from wall.</summary>
    public static RenderSettingsData Map =>
        Assets.Asset<RenderSettingsData>(settings =>
            settings.Look = SceneLook.Cave with
            {
                SunColor = new(.7f, .62f, .6f),
                Sky = new(.3f, .27f, .4f),
                // The fog is as dark as the solid rock, so that the map has no edge.
                Fog = new(.0045f, .0033f, .0068f),
                FogStart = 900,
                FogEnd = 1000,
                FogBottom = 900,
                FogTop = 1000,
                Vignette = 0,
            }
        );
}

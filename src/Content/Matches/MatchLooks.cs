namespace Torvik.Content.Matches;

/// <summary>The light in which matches are played.</summary>
public static class MatchLooks
{
    /// <summary>A clear night in the village: blue stone, and every lamp has a room of its own.</summary>
    public static SceneLook Night { get; } =
        SceneLook.Town with
        {
            SunDirection = new(-.46f, .76f, -.46f),
            SunColor = new(.30f, .39f, .78f),
            Sky = new(.115f, .13f, .33f),
            Ground = new(.07f, .06f, .13f),
            Rim = new(.5f, .62f, 1.1f),
            Fog = new(.022f, .026f, .085f),
            FogStart = 28,
            FogEnd = 62,
            Saturation = 1.14f,
            Contrast = .3f,
            Vignette = .6f,
            Lift = new(.006f, .008f, .045f),
        };

    /// <summary>Six o'clock. The till is still there.</summary>
    public static SceneLook Morning { get; } =
        SceneLook.Town with
        {
            SunDirection = new(-.3f, .5f, -.5f),
            SunColor = new(1.1f, .70f, .46f),
            Sky = new(.40f, .36f, .56f),
            Ground = new(.26f, .18f, .2f),
            Rim = new(.9f, .6f, .4f),
            Fog = new(.95f, .62f, .48f),
            FogStart = 24,
            FogEnd = 70,
            Saturation = 1.1f,
            Contrast = .2f,
            // The sun rises at the picture's edge.
            Vignette = 0,
        };

    /// <summary>A late Sunday, when all that can be heard is shears.</summary>
    public static SceneLook Sunday { get; } =
        SceneLook.Town with
        {
            SunDirection = new(.5f, .72f, -.5f),
            SunColor = new(1.12f, .92f, .62f),
            Sky = new(.36f, .46f, .68f),
            Fog = new(.46f, .66f, .76f),
            FogStart = 58,
            FogEnd = 130,
            Saturation = 1.08f,
            Contrast = .2f,
        };
}

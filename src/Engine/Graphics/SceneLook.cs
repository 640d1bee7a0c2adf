namespace Engine;

/// <summary>Light, fog and grading of a scene. Colours are light (linear, may exceed 1), not paint.</summary>
public sealed record SceneLook : ISharedData
{
    public static readonly SceneLook Cave = new()
    {
        SunDirection = new(.5f, .86f, -.32f),
        SunColor = new(.20f, .27f, .50f),
        Sky = new(.07f, .09f, .215f),
        Ground = new(.05f, .032f, .075f),
        Rim = new(.30f, .42f, .75f),
        Fog = new(.012f, .010f, .028f),
        FogStart = 16.4f,
        FogEnd = 37.7f,
        FogBottom = 5.2f,
        FogTop = 9.9f,
        Saturation = 1.1f,
        Contrast = .34f,
        Vignette = .85f,
        Lift = new(.006f, .008f, .045f),
    };

    public static readonly SceneLook Town = new()
    {
        SunDirection = new(.42f, .74f, -.62f),
        SunColor = new(1.05f, .92f, .68f),
        Sky = new(.40f, .50f, .66f),
        Ground = new(.30f, .28f, .20f),
        Rim = new(.35f, .38f, .42f),
        Fog = new(.42f, .66f, .78f),
        FogStart = 26,
        FogEnd = 69,
        Saturation = 1.04f,
        Contrast = .16f,
        Vignette = .28f,
        Lift = new(.02f, .015f, .03f),
    };

    /// <summary>
    /// The direction from the ground towards the sun. Faces are lit when it stands on the camera's side: -z for a
    /// camera that looks north.
    /// </summary>
    public Vector3 SunDirection { get; init; } = new(.45f, .8f, -.4f);
    public Vector3 SunColor { get; init; } = new(.5f);

    /// <summary>The light from above, and below it that from below, on everything.</summary>
    public Vector3 Sky { get; init; } = new(.3f);
    public Vector3 Ground { get; init; } = new(.2f);

    /// <summary>The light on the edges of characters.</summary>
    public Vector3 Rim { get; init; } = new(.5f);

    public bool HasFog { get; init; } = true;
    public Vector3 Fog { get; init; }

    /// <summary>World units on the floor from the point that the camera looks at to the beginning of the fog.</summary>
    public float FogStart { get; init; } = 20;
    public float FogEnd { get; init; } = 50;

    /// <summary>Heights between which everything disappears upwards: the dark below a cave's roof.</summary>
    public float FogBottom { get; init; } = 1000;
    public float FogTop { get; init; } = 2000;

    public float Saturation { get; init; } = 1;
    public float Contrast { get; init; }
    public float Vignette { get; init; } = .35f;

    /// <summary>How strong the shade round a clear middle is, 0 to 1. It comes on top of the vignette.</summary>
    public float EdgeShade { get; init; }

    /// <summary>The colour of that shade.</summary>
    public Vector3 EdgeColor { get; init; } = new(.04f, .016f, .118f);

    /// <summary>
    /// How much the picture is out of focus, from 0, sharp, to 1. For the world behind something that should get all
    /// attention.
    /// </summary>
    public float Blur { get; init; }

    /// <summary>The colour of the deepest shadows.</summary>
    public Vector3 Lift { get; init; }

    /// <summary>Multiplies all light.</summary>
    public float Exposure { get; init; } = 1;

    public static SceneLook Mix(SceneLook a, SceneLook b, float part)
    {
        if (part <= 0 || ReferenceEquals(a, b))
            return a;
        if (part >= 1)
            return b;

        // Fog that is off lies beyond everything, so it comes and goes softly.
        var (aStart, aEnd) = a.HasFog ? (a.FogStart, a.FogEnd) : (b.FogEnd * 2, b.FogEnd * 4);
        var (bStart, bEnd) = b.HasFog ? (b.FogStart, b.FogEnd) : (a.FogEnd * 2, a.FogEnd * 4);
        return new()
        {
            SunDirection = Vector3.Lerp(a.SunDirection, b.SunDirection, part),
            SunColor = Vector3.Lerp(a.SunColor, b.SunColor, part),
            Sky = Vector3.Lerp(a.Sky, b.Sky, part),
            Ground = Vector3.Lerp(a.Ground, b.Ground, part),
            Rim = Vector3.Lerp(a.Rim, b.Rim, part),
            HasFog = a.HasFog || b.HasFog,
            Fog = Vector3.Lerp(a.Fog, b.Fog, part),
            FogStart = float.Lerp(aStart, bStart, part),
            FogEnd = float.Lerp(aEnd, bEnd, part),
            FogBottom = float.Lerp(a.FogBottom, b.FogBottom, part),
            FogTop = float.Lerp(a.FogTop, b.FogTop, part),
            Saturation = float.Lerp(a.Saturation, b.Saturation, part),
            Contrast = float.Lerp(a.Contrast, b.Contrast, part),
            Vignette = float.Lerp(a.Vignette, b.Vignette, part),
            EdgeShade = float.Lerp(a.EdgeShade, b.EdgeShade, part),
            EdgeColor = Vector3.Lerp(a.EdgeColor, b.EdgeColor, part),
            Blur = float.Lerp(a.Blur, b.Blur, part),
            Lift = Vector3.Lerp(a.Lift, b.Lift, part),
            Exposure = float.Lerp(a.Exposure, b.Exposure, part),
        };
    }
}

/*
 * Turns a set of feature flags into a compiled object shader. Get looks the set up by its integer
 * value; on a miss DefinesOf writes it as a text of defines, and the ShaderLibrary compiles or
 * finds the program for that text. The programs belong to the library, so nothing got from here
 * may be used once the library is disposed.
 */
namespace Engine.Desktop;

/// <summary>Parts of the object shader that are switched on.</summary>
[Flags]
internal enum ObjectFeature
{
    None = 0,
    PixelLight = 1,
    Shadow = 2,
    Skinned = 4,
    OwnSurface = 8,
    Blended = 16,
    Faded = 32,
    DepthOnly = 64,
    Outline = 128,
    Coverage = 256,
    FourLights = 512,
    EightLights = 1024,
    Outlook = 2048,
}

/// <summary>
/// The object shader in all its variants. Loops over lights need a fixed end, or software drawing gets slow.
/// </summary>
internal sealed class ObjectShaders(ShaderLibrary library)
{
    private static readonly (ObjectFeature Feature, string Define)[] Defines =
    [
        (ObjectFeature.PixelLight, "PIXEL_LIGHT"),
        (ObjectFeature.Shadow, "SHADOW"),
        (ObjectFeature.Skinned, "SKINNED"),
        (ObjectFeature.OwnSurface, "SURFACE"),
        (ObjectFeature.Blended, "BLENDED"),
        (ObjectFeature.Faded, "FADED"),
        (ObjectFeature.DepthOnly, "DEPTH_ONLY"),
        (ObjectFeature.Outline, "OUTLINE"),
        (ObjectFeature.Coverage, "COVERAGE"),
        (ObjectFeature.Outlook, "OUTLOOK"),
    ];

    private readonly Dictionary<int, Shader> _variants = [];

    public bool Has(ObjectFeature features) => _variants.ContainsKey((int)features);

    public Shader Get(ObjectFeature features)
    {
        if (_variants.TryGetValue((int)features, out var shader))
            return shader;

        shader = library.Get("object.vert", "object.frag", DefinesOf(features));
        return _variants[(int)features] = shader;
    }

    internal static string DefinesOf(ObjectFeature features)
    {
        // The names come in the order of the table, so one set of flags gives one text, and with
        // it one key in the library. Shadow, Skinned and FourLights together give
        // "SHADOW,SKINNED,LIGHTS 4".
        var names = Defines.Where(define => features.HasFlag(define.Feature)).Select(define => define.Define);
        return string.Join(',', names.Append($"LIGHTS {Lights(features)}"));
    }

    /// <summary>
    /// The larger count wins if both flags are set. Two is the least, which fits
    /// SceneLights.Feature: it returns None for up to two lights.
    /// </summary>
    private static int Lights(ObjectFeature features) =>
        features.HasFlag(ObjectFeature.EightLights) ? 8
        : features.HasFlag(ObjectFeature.FourLights) ? 4
        : 2;
}

/*
 * Compiles the object shader for each pairing of a lighting with a kind, 3 times 10 variants, and
 * lists those that fail.
 */
using static Engine.Desktop.ObjectFeature;

namespace Engine.Desktop.Tests;

[Collection("Window")]
public sealed class ShaderTests
{
    private static readonly ObjectFeature[] Lighting =
    [
        None,
        PixelLight | FourLights,
        PixelLight | Shadow | EightLights,
    ];

    /// <summary>
    /// These are chosen combinations and not all possible ones, so a new feature is compiled here
    /// only once it is added to a row.
    /// </summary>
    private static readonly ObjectFeature[] Kinds =
    [
        None,
        Skinned | Faded,
        OwnSurface,
        OwnSurface | Blended | Skinned,
        OwnSurface | ObjectFeature.Outlook,
        OwnSurface | Faded | Coverage,
        DepthOnly,
        DepthOnly | Skinned | OwnSurface,
        Outline,
        Outline | Skinned | Coverage,
    ];

    [Fact]
    public void EveryVariantOfTheObjectShaderCompiles()
    {
        var failed = new List<ObjectFeature>();
        using var booth = new PictureBooth(64, 64);
        // Compiling needs a living graphics context, so it is done inside the booth, though no
        // picture is looked at.
        booth.Take(_ =>
        {
            foreach (var features in Lighting.SelectMany(light => Kinds.Select(kind => light | kind)))
            {
                var defines = ObjectShaders.DefinesOf(features).Split(',');
                var vertex = ShaderSource.Read("object.vert", defines);
                // A null marks a failure. It is noted and the loop goes on, so one run names all
                // the broken variants.
                if (ShaderLibrary.TryCompile(vertex, ShaderSource.Read("object.frag", defines)) is null)
                    failed.Add(features);
            }
        });

        Assert.Empty(failed);
    }
}

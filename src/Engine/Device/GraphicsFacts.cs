using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What draws the picture.</summary>
/// <param name="Version">The version of the drawing interface, with its name.</param>
/// <param name="LargestTexture">The side of the largest texture, in pixels.</param>
public sealed partial record GraphicsFacts(string Name, string Maker, string Version, int LargestTexture)
{
    public static GraphicsFacts None { get; } = new("None", "None", "None", 0);

    /// <summary>The card's own memory, in megabytes; 0 where the driver doesn't tell.</summary>
    public int Memory { get; init; }

    /// <summary>The version of its shaders, times ten: 33, 46; 0 where there is none.</summary>
    public int ShaderLevel =>
        float.TryParse(FindNumber().Match(Version).Value, CultureInfo.InvariantCulture, out var number)
            ? (int)MathF.Round(number * 10)
            : 0;

    /// <summary>Whether it can also do calculations that have nothing to do with drawing.</summary>
    public bool HasComputeShaders => ShaderLevel >= 43;

    /// <summary>Whether the processor draws, for want of a graphics card.</summary>
    public bool IsSoftware =>
        Name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase)
        || Name.Contains("softpipe", StringComparison.OrdinalIgnoreCase)
        || Name.Contains("SwiftShader", StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex(@"\d+\.\d")]
    private static partial Regex FindNumber();
}

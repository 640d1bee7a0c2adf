using System.Globalization;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>What draws the picture.</summary>
/// <param name="Version">Of the drawing interface, with its name.</param>
/// <param name="LargestTexture">Pixels of a side.</param>
public sealed partial record GraphicsFacts(string Name, string Maker, string Version, int LargestTexture)
{
    public static GraphicsFacts None { get; } = new("None", "None", "None", 0);

    /// <summary>Its own, in megabytes; 0 where the driver doesn't tell.</summary>
    public int Memory { get; init; }

    /// <summary>What its shaders can do, as ten times the number of the version: 33, 46; 0 where there is none.</summary>
    public int ShaderLevel =>
        float.TryParse(FindNumber().Match(Version).Value, CultureInfo.InvariantCulture, out var number)
            ? (int)MathF.Round(number * 10)
            : 0;

    /// <summary>Whether it can also reckon, beside drawing.</summary>
    public bool HasComputeShaders => ShaderLevel >= 43;

    /// <summary>Whether the processor draws, for want of a graphics card.</summary>
    public bool IsSoftware =>
        Name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase)
        || Name.Contains("softpipe", StringComparison.OrdinalIgnoreCase)
        || Name.Contains("SwiftShader", StringComparison.OrdinalIgnoreCase);

    [GeneratedRegex(@"\d+\.\d")]
    private static partial Regex FindNumber();
}

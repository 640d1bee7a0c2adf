namespace Torvik.Performance;

/// <summary>How the game finds the quality that a machine can hold, and what it does when it can't.</summary>
public sealed class PerformanceConfig : ConfigAssetSingleton<PerformanceConfig>
{
    /// <summary>From the lowest up; the first takes every machine.</summary>
    public List<PerformanceTier> Tiers { get; set; } = [new(Quality.Low, 0)];

    /// <summary>Guess the quality for a machine with a graphics card until it is measured. Without a card it is the lowest.</summary>
    public IReadOnlyList<PerformanceTest> StaticTests { get; set; } = [];

    /// <summary>Where there is no test that knows anything.</summary>
    public Quality FirstGuess { get; set; } = Quality.Medium;

    /// <summary>The benchmark draws with this quality, whatever is in force.</summary>
    public Quality MeasuredQuality { get; set; } = Quality.High;

    /// <summary>Measures at each start, even if an earlier one has found a quality.</summary>
    public bool RunEveryTime { get; set; }

    /// <summary>Frames a second at most, for qualities up to <see cref="MaxForLowFps"/> and for those above it.</summary>
    public FPSLimit LowFps { get; set; } = FPSLimit.MAX_30;
    public FPSLimit HighFps { get; set; } = FPSLimit.MAX_60;
    public Quality MaxForLowFps { get; set; } = Quality.Low;

    /// <summary>The share by which a measured rate may fall short: no two measurements are the same.</summary>
    public float Tolerance { get; set; } = .05f;

    /// <summary>A picture is made smaller to reach this rate.</summary>
    public float TargetFps { get; set; } = 59;

    /// <summary>The smallest share of the full resolution.</summary>
    public float LowestResolution { get; set; } = .6f;

    /// <summary>Below this rate the game counts as slow. The next number is how many slow checks in a row are too many.</summary>
    public float SlowFps { get; set; } = 20;
    public int WarningsThreshold { get; set; } = 5;

    /// <summary>Whether the resolution may go down while the game is played.</summary>
    public BoolRemoteValue UseAdaptiveResolutionWhenLowFps { get; set; } = new("adaptive_resolution_when_low_fps");
}

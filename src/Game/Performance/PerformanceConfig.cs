namespace Torvik.Performance;

/// <summary>How the game finds the quality that a machine can hold, and what it does when it can't.</summary>
public sealed class PerformanceConfig : ConfigAssetSingleton<PerformanceConfig>
{
    /// <summary>The qualities, from the lowest up. The first one suits every machine.</summary>
    public List<PerformanceTier> Tiers { get; set; } = [new(Quality.Low, 0)];

    /// <summary>
    /// Tests that guess the quality for a machine with a graphics card until it is measured. A machine without a card
    /// gets the lowest quality.
    /// </summary>
    public IReadOnlyList<PerformanceTest> StaticTests { get; set; } = [];

    /// <summary>The quality if none of the tests can tell.</summary>
    public Quality FirstGuess { get; set; } = Quality.Medium;

    /// <summary>The quality with which the benchmark draws, whatever is set.</summary>
    public Quality MeasuredQuality { get; set; } = Quality.High;

    /// <summary>True if every start measures, even if an earlier one has found a quality.</summary>
    public bool RunEveryTime { get; set; }

    /// <summary>
    /// The highest number of frames a second, for qualities up to <see cref="MaxForLowFps"/> and for those above it.
    /// </summary>
    public FPSLimit LowFps { get; set; } = FPSLimit.MAX_30;
    public FPSLimit HighFps { get; set; } = FPSLimit.MAX_60;
    public Quality MaxForLowFps { get; set; } = Quality.Low;

    /// <summary>The share by which a measured rate may fall short: no two measurements are the same.</summary>
    public float Tolerance { get; set; } = .05f;

    /// <summary>The rate that is to be reached by making the picture smaller.</summary>
    public float TargetFps { get; set; } = 59;

    /// <summary>The smallest share of the full resolution.</summary>
    public float LowestResolution { get; set; } = .6f;

    /// <summary>
    /// Below this rate the game counts as slow. The next number tells how many slow checks in a row are too many.
    /// </summary>
    public float SlowFps { get; set; } = 20;
    public int WarningsThreshold { get; set; } = 5;

    /// <summary>True if the resolution may go down while the game is played.</summary>
    public BoolRemoteValue UseAdaptiveResolutionWhenLowFps { get; set; } = new("adaptive_resolution_when_low_fps");
}

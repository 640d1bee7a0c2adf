namespace Torvik.Performance;

/// <summary>A quality and what it demands of a machine.</summary>
/// <param name="Cost">
/// The time that drawing a frame takes, as a multiple of the time with the quality in which machines are measured.
/// </param>
public sealed record PerformanceTier(Quality Quality, float Cost);

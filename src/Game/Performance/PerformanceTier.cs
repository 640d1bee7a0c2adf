namespace Torvik.Performance;

/// <summary>A quality, and what it asks of a machine.</summary>
/// <param name="Cost">
/// The time that drawing a frame takes, as a multiple of that on the quality with which machines are measured.
/// </param>
public sealed record PerformanceTier(Quality Quality, float Cost);

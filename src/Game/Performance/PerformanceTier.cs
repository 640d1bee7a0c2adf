namespace Torvik.Performance;

/// <summary>What a quality asks of a machine.</summary>
/// <param name="Fps">Frames a second that the benchmark has to reach.</param>
/// <param name="MemoryMegabytes">For the guess before any benchmark.</param>
/// <param name="NeedsGraphicsCard">Not for machines whose processor draws.</param>
public sealed record PerformanceTier(
    Quality Quality,
    float Fps = 0,
    int MemoryMegabytes = 0,
    bool NeedsGraphicsCard = true
);

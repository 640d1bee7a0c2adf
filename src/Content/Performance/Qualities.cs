using Torvik.Performance;

namespace Torvik.Content.Performance;

[Content]
public static class Qualities
{
    public static PerformanceConfig PerformanceConfig =>
        Assets.Asset<PerformanceConfig>(config =>
            config.Tiers = [
                new(Quality.Low, NeedsGraphicsCard: false),
                new(Quality.Medium, Fps: 24, MemoryMegabytes: 3000),
                new(Quality.High, Fps: 45, MemoryMegabytes: 6000),
                // Nobody is given the dearest picture unasked: the benchmark draws with less and can't tell.
                new(Quality.Ultra, Fps: float.MaxValue, MemoryMegabytes: int.MaxValue),
            ]
        );
}

using Torvik.Performance;

namespace Torvik.Content.Performance;

[Content]
public static class Qualities
{
    // The processor's time for a frame of the first cave, drawn without a graphics card, by quality: 45, 115, 215 and
    // 535 ms.
    public static PerformanceConfig PerformanceConfig =>
        Assets.Asset<PerformanceConfig>(config =>
        {
            config.Tiers =
            [
                new(Quality.Low, .2f),
                new(Quality.Medium, .53f),
                new(Quality.High, 1),
                new(Quality.Ultra, 2.5f),
            ];
            config.StaticTests =
            [
                new GraphicsMemoryTest { Results = [0, 900, 1900], FinalResultRatio = 2 },
                new MemoryTest { Results = [0, 3500, 7500] },
                new BatteryTest { Results = [0, 15, 30] },
            ];
            // A desktop has no battery to spare: the plainest picture must not be the least smooth one.
            config.LowFps = config.HighFps;
            // Below that a blurred picture is the smaller evil.
            config.TargetFps = 30;
        });
}

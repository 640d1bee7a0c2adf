/*
 * Checks what a quality level changes beyond the picture itself: how far the camera and the fog
 * reach, and the limit on the frame rate. The first test changes Display.Current.Quality and
 * steps, as the distances take effect in a frame. The second goes through the controller, which
 * sets the limit at once.
 */
using Torvik.Lighting;

namespace Torvik.Performance.Tests;

public sealed class QualityTierTests
{
    [Fact]
    public void ACameraSeesAsFarAsTheQualityAllows()
    {
        using var game = new TestGame();
        Display.Current.Quality = Quality.Medium;
        var camera = new Camera();
        game.Add(new GameObject("Camera") { camera, new CameraRig() });
        var distances = new QualityRenderingDistances { Tiers = [50, 140], ApplyToFog = true };
        game.Add(
            new GameObject("Shot")
            {
                new VirtualCamera { Far = 120 },
                distances,
            }
        );
        game.Step();
        // Medium takes the second tier, 140, over the virtual camera's own 120. Fog starts at half
        // the distance and ends 1 before it.
        Assert.Equal((140, 70, 139), (camera.Far, Looks.Current.FogStart, Looks.Current.FogEnd));

        Display.Current.Quality = Quality.Low;
        game.Step();
        Assert.Equal((50, 25, 49), (camera.Far, Looks.Current.FogStart, Looks.Current.FogEnd));

        // Ultra lies beyond the two tiers, so the last one holds.
        Display.Current.Quality = Quality.Ultra;
        game.Step();
        Assert.Equal(140, camera.Far);

        // With the distances off, the camera returns to its own 120. The fog keeps 139, because
        // settings that leave it to the quality tier do not overwrite it.
        new RenderSettingsData { UseQualityTierSettings = true }.Apply();
        distances.Enabled = false;
        game.Step();
        Assert.Equal((120, 139), (camera.Far, Looks.Current.FogEnd));
    }

    /// <summary>
    /// Half of 119 is rounded down to 59, and 0 stands for no limit.
    /// </summary>
    [Theory]
    [InlineData(FPSLimit.NO_LIMIT, 0)]
    [InlineData(FPSLimit.HALF, 59)]
    [InlineData(FPSLimit.MAX_30, 30)]
    public void TheFrameRateIsHeldAtTheLimitOfTheQuality(FPSLimit limit, int expected)
    {
        using var game = new TestGame();
        Display.Current.RefreshRate = 119;
        PerformanceConfig.Instance.LowFps = limit;

        PerformanceController.Instance.TrySettingQualityLevel(Quality.Low);

        Assert.Equal(expected, Display.Current.FrameLimit);
    }
}

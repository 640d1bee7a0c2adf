/*
 * Checks that UIScreenFitter stretches a band over the chosen sides of the screen, although its
 * parent box is only 300 by 200, and does so again when the window changes. Sizes are read in
 * canvas units, not pixels.
 */
namespace Torvik.Ui.Tests;

public sealed class UIScreenFitterTests
{
    [Theory]
    [InlineData(true, false, false, 1280, 40)]
    [InlineData(false, true, false, 100, 720)]
    [InlineData(true, true, true, 1280, 720)]
    public void ABandReachesAcrossTheScreen(bool width, bool height, bool fills, float expectedX, float expectedY)
    {
        using var game = new TestGame();
        Display.Current.Pixels = new(2560, 1440);
        var band = new GameObject("Band")
        {
            new UIScreenFitter { FitWidth = width, FitHeight = height },
        };
        // A filling band takes its size from the box, so the fitter has to make up the difference
        // to the screen.
        if (fills)
            band.Fill();
        else
            band.Size(100, 40);
        game.Add(new GameObject("Screen") { new Canvas(), new GameObject("Box") { band }.Size(300, 200) });

        game.RunFor(.1f);
        // 2560 by 1440 pixels are 1280 by 720 units here.
        Assert.Equal(new Vector2(expectedX, expectedY), band.Rect.Size);

        Display.Current.Pixels = new(1280, 1440);
        game.RunFor(.1f);
        // The canvas stays 1280 wide, so at 1280 by 1440 pixels its height grows to 1440. A side
        // that is not fitted keeps its own 100 or 40.
        Assert.Equal(new Vector2(expectedX, height ? 1440 : expectedY), band.Rect.Size);
    }
}

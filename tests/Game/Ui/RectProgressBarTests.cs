/*
 * Checks that a RectProgressBar takes a fill while its object is inactive and shows it in full one
 * step after waking, without playing the 0.1 s animation first.
 */
namespace Torvik.Ui.Tests;

public sealed class RectProgressBarTests
{
    [Fact]
    public void ABarShowsWhatItWasToldWhileItWasHidden()
    {
        using var game = new TestGame();
        var fill = new GameObject("Fill");
        var bar = new RectProgressBar { FillImage = fill.Rect };
        var hidden = new GameObject("Bar", active: false) { fill, bar }.Size(200, 20);
        game.Add(new GameObject("Screen") { new Canvas(), hidden });

        bar.SetFill(.25f, IProgressBar.Animation.Clamped, .1f);
        hidden.Active = true;
        game.Step();
        // A quarter of the bar's width of 200.
        Assert.Equal(50, fill.Rect.SizeDelta.X, .1f);

        hidden.Active = false;
        bar.SetFill(.5f, IProgressBar.Animation.Clamped, .1f);
        // Time passes while the bar is inactive, yet half of 200 must be there after one step.
        game.RunFor(.5f);
        hidden.Active = true;
        game.Step();
        Assert.Equal(100, fill.Rect.SizeDelta.X, .1f);
    }
}

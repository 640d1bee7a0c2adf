using Torvik.Ui;

namespace Torvik.Monetization;

/// <summary>
/// A button whose price are the films of a <see cref="RewardedAdCounter"/>. It shows how many of them the player has
/// seen.
/// </summary>
public sealed class RewardedAdCounterButton : AdButton
{
    public override void Redraw()
    {
        base.Redraw();
        if (VideoConfig is RewardedAdCounter { Capacity: > 1, IsFree: false } counter)
            Label.Text += $" {counter.Counter}/{counter.Capacity}";
    }

    protected override void Process() =>
        VideoConfig.Show(
            null,
            () =>
            {
                Redraw();
                OnSuccess.Raise();
            },
            Redraw
        );
}

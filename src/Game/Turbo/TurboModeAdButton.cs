using Torvik.Analytics;
using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Turbo;

/// <summary>
/// Fills all stands at once for a film, that is a video advertisement. In games without films the stands fill quickly
/// by themselves, and the button is not seen.
/// </summary>
public sealed class TurboModeAdButton : AdButton
{
    /// <summary>The screen that opens after the film.</summary>
    public UiAnimState? StateOnSuccess { get; init; }

    public override bool CanAfford => base.CanAfford && !VideoConfig.IsFree;

    public override void Redraw()
    {
        base.Redraw();
        Label.Text = $"{LocalizationController.GetString("get")} <sprite name=video>";
        Need<CanvasGroup>().Alpha = VideoConfig.IsFree ? 0 : 1;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        LocalizationController.LanguageChanged += Redraw;
    }

    protected override void OnDisable()
    {
        LocalizationController.LanguageChanged -= Redraw;
        base.OnDisable();
    }

    protected override void Process()
    {
        AdsAnalytics.Reward.SetReward("energy", 1);
        VideoConfig.Show(null, Refill, Redraw);
    }

    private void Refill()
    {
        TurboModeSpawner.RespawnTime = ServerTimeGetter.BestNow;
        StateOnSuccess?.ChangeAndRegister();
        OnSuccess.Raise();
    }
}

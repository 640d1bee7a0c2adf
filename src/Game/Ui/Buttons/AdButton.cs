using Torvik.Localization;

namespace Torvik.Ui;

/// <summary>A button whose price is watching a film, that is a video advertisement.</summary>
public class AdButton : PayButton
{
    public IRewardedAd VideoConfig { get; set; } = null!;

    /// <summary>Raised after the film was watched.</summary>
    public Signal OnSuccess { get; set; } = [];

    public override bool CanAfford => VideoConfig.IsAvailable;

    public override void Redraw()
    {
        base.Redraw();
        Label.Text = VideoConfig.HasFilm ? "<sprite name=video>" : LocalizationController.GetString("free");
    }

    /// <summary>A film may become available, or a fight may begin, while the window is open.</summary>
    protected override void OnFrame()
    {
        if (Button.IsInteractable != CanAfford)
            Redraw();
    }

    protected override void Process() => VideoConfig.Show(null, OnSuccess.Raise, Redraw);
}

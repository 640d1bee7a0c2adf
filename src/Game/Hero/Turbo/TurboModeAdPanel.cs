using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Hero.Turbo;

/// <summary>Tells when the stands fill up again, beside a <see cref="TurboModeAdButton"/> for whoever can't wait.</summary>
public sealed class TurboModeAdPanel : UIPanel
{
    /// <summary>Empty while there are bottles.</summary>
    public required Label TimeLeft { get; init; }

    protected override void OnFrame()
    {
        var left = TurboModeSpawner.RespawnTime - ServerTimeGetter.BestNow;
        TimeLeft.Text = left > TimeSpan.Zero ? TextFormatter.FormatTime(left) : "";
    }
}

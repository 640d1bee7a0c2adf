using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Another player at the edge of the screen: his health, and when he is back.</summary>
public sealed class FellowRow : Component, IShows<FellowView>
{
    private const float TrailSpeed = .7f;
    private const float AwayAlpha = .45f;

    private FellowView? _shown;

    public required SimpleProgressBar Health { get; init; }

    /// <summary>The face. It pales while its owner lies on the ground, or is gone.</summary>
    public required CanvasGroup Face { get; init; }

    /// <summary>Seconds until its owner is back, shown in place of the face.</summary>
    public required Label BackIn { get; init; }

    /// <summary>Says that its owner is gone, in place of the health.</summary>
    public required GameObject Gone { get; init; }

    /// <summary>Says that its owner may still come back, in the same place.</summary>
    public required GameObject Lost { get; init; }

    public void Show(FellowView fellow)
    {
        if (fellow == _shown)
            return;
        if (fellow.Health != _shown?.Health)
            Health.SetFill(fellow.Health, IProgressBar.Animation.Clamped, TrailSpeed);
        _shown = fellow;
        Face.Alpha = fellow is { BackIn: null, Health: > 0 } ? 1 : AwayAlpha;
        (Gone.Active, Lost.Active) = (fellow.IsGone, fellow.IsLost);
        BackIn.Text = fellow.BackIn?.ToString() ?? "";
    }
}

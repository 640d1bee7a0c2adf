namespace Torvik.Minimap;

/// <summary>Shows what has been found, and ticks off what is done.</summary>
public sealed class MinimapViewDiscoverIcon : MinimapViewItem
{
    private MinimapIcon? _shown;

    public required Image IconImage { get; init; }
    public required GameObject CompleteMark { get; init; }

    /// <summary>Behind the icon of a place that wants to be visited.</summary>
    public required GameObject CenterPulseIcon { get; init; }

    protected override void OnSet(MinimapMarker marker) => Redraw();

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Redraw();
    }

    /// <summary>Things are found and done while the map is open, too.</summary>
    private void Redraw()
    {
        if (CurrentMarker is not MinimapDiscoverIconMarker found || ReferenceEquals(found.CurrentIcon, _shown))
            return;

        _shown = found.CurrentIcon;
        IconImage.Sprite = _shown.Picture;
        IconImage.Color = _shown.Color;
        Transform.LocalScale = new(_shown.Scale);
        CenterPulseIcon.Active = _shown.IsPulse;
        CompleteMark.Active = found.IsCompleted;
    }
}

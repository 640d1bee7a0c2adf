namespace Torvik.Minimap;

/// <summary>Shows an icon for a place that was found, and ticks it off when it is done.</summary>
public sealed class MinimapViewDiscoverIcon : MinimapViewItem
{
    private MinimapIcon? _shown;

    public required Image IconImage { get; init; }
    public required GameObject CompleteMark { get; init; }

    /// <summary>A pulse behind the icon of a place that should be visited.</summary>
    public required GameObject CenterPulseIcon { get; init; }

    protected override void OnSet(MinimapMarker marker) => Redraw();

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Redraw();
    }

    /// <summary>Redraws the icon: places are also found and done while the map is open.</summary>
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

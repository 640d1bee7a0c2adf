namespace Torvik.Minimap;

/// <summary>Shows what has been found, and ticks off what is done.</summary>
public sealed class MinimapViewDiscoverIcon : MinimapViewItem
{
    public required Image IconImage { get; init; }
    public required GameObject CompleteMark { get; init; }

    protected override void OnSet(MinimapMarker marker)
    {
        if (marker is not MinimapDiscoverIconMarker found)
            return;

        IconImage.Sprite = found.CurrentIcon.Picture;
        IconImage.Color = found.CurrentIcon.Color;
        Transform.LocalScale = new(found.CurrentIcon.Scale);
        CompleteMark.Active = found.IsCompleted;
    }
}

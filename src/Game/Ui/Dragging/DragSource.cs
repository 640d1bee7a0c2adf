namespace Torvik.Ui;

/// <summary>An object that a <see cref="DragHolder"/> above it can drag.</summary>
public sealed class DragSource : Component
{
    public required Sprite Picture { get; init; }
    public required Action Taken { get; init; }

    /// <summary>Called when the object was dropped where there is no place for it.</summary>
    public required Action Missed { get; init; }
}

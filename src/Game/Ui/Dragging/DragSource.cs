namespace Torvik.Ui;

/// <summary>Something that a <see cref="DragHolder"/> above it can take up.</summary>
public sealed class DragSource : Component
{
    public required Sprite Picture { get; init; }
    public required Action Taken { get; init; }

    /// <summary>It was let go where there is no place for it.</summary>
    public required Action Missed { get; init; }
}

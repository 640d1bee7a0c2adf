namespace Torvik.Ui;

/// <summary>Takes what a <see cref="DragHolder"/> brings.</summary>
public sealed class DropPlace : Component
{
    public required Action Dropped { get; init; }
}

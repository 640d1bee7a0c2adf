namespace Torvik.Ui;

/// <summary>A place for objects that a <see cref="DragHolder"/> brings.</summary>
public sealed class DropPlace : Component
{
    public required Action Dropped { get; init; }
}

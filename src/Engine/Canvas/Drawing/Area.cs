/*
 * Keeps edges instead of a size, so that overlaps need only comparisons.
 */
namespace Engine;

/// <summary>An upright rectangle in pixels, y down.</summary>
public readonly record struct Area(float Left, float Top, float Right, float Bottom)
{
    public bool IsEmpty => Right <= Left || Bottom <= Top;

    /// <summary>
    /// Areas that lie apart give crossed edges, which IsEmpty reports.
    /// </summary>
    public Area Cut(in Area other) =>
        new(
            MathF.Max(Left, other.Left),
            MathF.Max(Top, other.Top),
            MathF.Min(Right, other.Right),
            MathF.Min(Bottom, other.Bottom)
        );

    /// <summary>
    /// Right and bottom edges lie outside, so adjoining areas share no point.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X < Right && point.Y >= Top && point.Y < Bottom;
}

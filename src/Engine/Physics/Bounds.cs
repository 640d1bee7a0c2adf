/*
 * Holds a box by two corners, for rough tests before exact ones. Nothing sorts the corners, so
 * callers must keep Min at or below Max on each axis.
 */
namespace Engine;

/// <summary>A box along the world's axes.</summary>
public readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    public Vector3 Centre => (Min + Max) / 2;
    public Vector3 Size => Max - Min;

    public static Bounds Around(Vector3 centre, Vector3 halfSize) => new(centre - halfSize, centre + halfSize);

    /// <summary>
    /// Clamping leaves a point as it is only inside the box or on its faces.
    /// </summary>
    public bool Contains(Vector3 point) => Vector3.Clamp(point, Min, Max) == point;

    /// <summary>
    /// Boxes that merely share a face overlap too.
    /// </summary>
    public bool Overlaps(in Bounds other) =>
        Min.X <= other.Max.X
        && Max.X >= other.Min.X
        && Min.Y <= other.Max.Y
        && Max.Y >= other.Min.Y
        && Min.Z <= other.Max.Z
        && Max.Z >= other.Min.Z;

    /// <summary>
    /// Both sides move, so growing by 1 turns a width of 2 into 4.
    /// </summary>
    public Bounds Grown(float by) => new(Min - new Vector3(by), Max + new Vector3(by));

    public Bounds With(in Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>The room that this box needs while it moves.</summary>
    public Bounds Swept(Vector3 motion) => With(new Bounds(Min + motion, Max + motion));
}

namespace Torvik.Mining;

/// <summary>
/// A grid of places for rocks. The first is at the transform, the others to its right and in front of it.
/// </summary>
/// <param name="Width">The number of rocks to the right.</param>
/// <param name="Height">The number of rocks forward.</param>
public readonly record struct ChunkArea(Transform Transform, int Width, int Height)
{
    /// <summary>World units between two rocks.</summary>
    public const int BlockSize = 2;

    /// <summary>Whether a place on the ground belongs to the grid.</summary>
    public bool Covers(Vector3 world)
    {
        // The numbers of a turned grid have rounding errors.
        const float Tolerance = .1f;
        var place = world - Transform.Position;
        var right = Vector3.Dot(place, Transform.Right);
        var forward = Vector3.Dot(place, Transform.Forward);
        return right > -Tolerance
            && forward > -Tolerance
            && right < (Width - 1) * BlockSize + Tolerance
            && forward < (Height - 1) * BlockSize + Tolerance;
    }
}

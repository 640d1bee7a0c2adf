/*
 * Makes a convex box from a size that is scaled along the object's own axes.
 */
namespace Engine;

public sealed class BoxCollider : ConvexCollider
{
    private Vector3 _size = Vector3.One;

    [Authored]
    public Vector3 Size
    {
        get => _size;
        set => Change(ref _size, value);
    }

    /// <summary>
    /// Convex.Box is given half sizes: 2 at scale 3 becomes 3.
    /// </summary>
    private protected override Convex MakeSolid(Vector3 at, Quaternion turn, Vector3 scale) =>
        Convex.Box(at, turn, Smallest.OrMore(_size * scale) / 2);
}

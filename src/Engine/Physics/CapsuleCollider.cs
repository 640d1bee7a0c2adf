/*
 * Turns a radius, a height and an axis into a convex capsule. MakeSolid picks the turn and the
 * scales for the axis, and Make works out the sizes from them. A setter given a new value has an
 * active collider placed again.
 */
namespace Engine;

/// <summary>A cylinder with round ends.</summary>
public sealed class CapsuleCollider : ConvexCollider
{
    /// <summary>
    /// A quarter turn about Z lays the upright capsule along X. Its direction doesn't matter, as
    /// both ends are alike.
    /// </summary>
    private static readonly Quaternion AlongX = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
    private static readonly Quaternion AlongZ = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    private float _radius = 0.5f;
    private float _height = 2;
    private Axis _axis = Axis.Y;

    [Authored]
    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    /// <summary>The height with both round ends; never less than a ball's.</summary>
    [Authored]
    public float Height
    {
        get => _height;
        set => Change(ref _height, value);
    }

    [Authored]
    public Axis Axis
    {
        get => _axis;
        set => Change(ref _axis, value);
    }

    /// <summary>
    /// The extra turn stands on the right so that it applies before the object's own. A capsule
    /// stays round, so the larger scale across it sets the radius.
    /// </summary>
    private protected override Convex MakeSolid(Vector3 at, Quaternion turn, Vector3 scale) =>
        _axis switch
        {
            Axis.X => Make(at, turn * AlongX, scale.X, MathF.Max(scale.Y, scale.Z)),
            Axis.Z => Make(at, turn * AlongZ, scale.Z, MathF.Max(scale.X, scale.Y)),
            _ => Make(at, turn, scale.Y, MathF.Max(scale.X, scale.Z)),
        };

    /// <summary>
    /// Height 2 and radius 0.5 at scale 1 leave 2 / 2 - 0.5 = 0.5 from the centre to a round end's
    /// centre.
    /// </summary>
    private Convex Make(Vector3 at, Quaternion turn, float along, float across)
    {
        float radius = Smallest.OrMore(_radius * across);
        return Convex.Capsule(at, turn, Smallest.OrMore(MathF.Max(0, _height * along / 2 - radius)), radius);
    }
}

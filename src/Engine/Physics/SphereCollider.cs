namespace Engine;

/// <summary>Stays a ball under uneven scale: the largest axis counts.</summary>
public sealed class SphereCollider : ConvexCollider
{
    private float _radius = 0.5f;

    [Authored]
    public float Radius
    {
        get => _radius;
        set => Change(ref _radius, value);
    }

    private protected override Convex MakeSolid(Vector3 at, Quaternion turn, Vector3 scale) =>
        Convex.Ball(at, Smallest.OrMore(_radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z))));
}

namespace Engine;

/// <summary>Looks down for the level itself, through everything that comes and goes.</summary>
internal struct GroundVisitor(NavSurface surface, Vector3 from, float length) : ICastVisitor
{
    public float Length { get; private set; } = length;

    public Collider? Collider { get; private set; }

    public Vector3 Normal { get; private set; }

    public static bool IsLevel(NavSurface surface, Collider collider) =>
        !collider.IsTrigger
        && !collider.IsMover
        && collider.GameObject.IsInLayer(surface.Ground | surface.Walls)
        && collider.Get<NavObstacle>() is null
        // An agent that happens to stand there would leave a hole for good, and could not even leave it itself.
        && collider.Get<NavAgent>() is null;

    public void Visit(Collider collider)
    {
        if (!IsLevel(surface, collider))
            return;
        if (!collider.Ray(from, -Vector3.UnitY, Length, out float distance, out var normal))
            return;
        (Length, Collider, Normal) = (distance, collider, normal);
    }
}

/*
 * Keeps the nearest hit of a ray: each accepted hit shortens Length, so the colliders visited
 * later are tested only with the distance that is left.
 */
namespace Engine;

internal struct FirstHitVisitor(Vector3 from, Vector3 direction, float length, QueryFilter filter) : ICastVisitor
{
    public readonly Vector3 Direction => direction;

    public float Length { get; private set; } = length;

    public RayHit? Hit { get; private set; }

    public void Visit(Collider collider)
    {
        if (!filter.Accepts(collider) || !collider.Ray(from, direction, Length, out float distance, out var normal))
            return;
        Length = distance;
        Hit = new RayHit(collider, from + direction * distance, normal, distance);
    }
}

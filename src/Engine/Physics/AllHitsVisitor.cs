/*
 * Adds each collider that passes the filter and meets the ray to the caller's list, in visiting
 * order and not by distance.
 */
namespace Engine;

internal readonly struct AllHitsVisitor(
    Vector3 from,
    Vector3 direction,
    float length,
    QueryFilter filter,
    List<RayHit> into
) : ICastVisitor
{
    public Vector3 Direction => direction;

    public float Length => length;

    public void Visit(Collider collider)
    {
        // The filter comes first, so a refused collider costs no ray test.
        if (filter.Accepts(collider) && collider.Ray(from, direction, length, out float distance, out var normal))
            into.Add(new RayHit(collider, from + direction * distance, normal, distance));
    }
}

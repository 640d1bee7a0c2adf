/*
 * Narrows a tree cast to the nearest hit of a moving solid: each hit shortens Length, which limits
 * the sweeps that follow.
 */
namespace Engine;

/// <param name="parts">A list to use for the triangles of meshes on the way.</param>
internal struct SweepVisitor(Convex solid, Vector3 direction, float length, QueryFilter filter, List<ConvexPart> parts)
    : ICastVisitor
{
    public readonly Vector3 Direction => direction;

    public float Length { get; private set; } = length;

    public RayHit? Hit { get; private set; }

    public void Visit(Collider collider)
    {
        if (!filter.Accepts(collider))
            return;
        parts.Clear();
        // Only parts near the way still left are collected: after a hit at 4 of 10, the box covers
        // 4.
        collider.CollectParts(solid.Bounds.Swept(direction * Length), parts);
        foreach (var part in parts)
        {
            if (!part.Solid.Sweep(solid, direction, Length, out float distance, out var normal, out var point))
                continue;
            Length = distance;
            Hit = new RayHit(collider, point, normal, distance);
        }
    }
}

/*
 * Collects colliders through Add until Clear, and Push then shoves those that a character's
 * capsule overlaps. Bounds are compared first, and only then is each convex part near the capsule
 * tested exactly. Every collider added must have a Body, since Push uses it unchecked.
 */
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Light things that lie about: a character kicks them aside instead of stumbling over them.</summary>
internal sealed class LooseBodies
{
    /// <summary>How much faster than the character they fly off.</summary>
    private const float Kick = 0.5f;

    private readonly List<Collider> _near = [];
    private readonly List<ConvexPart> _parts = [];

    public void Clear() => _near.Clear();

    public void Add(Collider collider) => _near.Add(collider);

    public void Push(in Convex capsule, Vector3 velocity)
    {
        foreach (var collider in _near)
        {
            if (!collider.Bounds.Overlaps(capsule.Bounds))
                continue;
            _parts.Clear();
            collider.CollectParts(capsule.Bounds, _parts);
            foreach (ref readonly var part in CollectionsMarshal.AsSpan(_parts))
                Push(collider.Body!, part.Solid, capsule, velocity);
        }
    }

    private static void Push(Rigidbody body, in Convex solid, in Convex capsule, Vector3 velocity)
    {
        solid.Separation(capsule, out float distance, out var normal, out var point);
        if (distance > 0)
            return;
        var away = new Vector3(-normal.X, 0, -normal.Z);
        // A contact almost straight above or below leaves no sideways direction to normalise.
        if (away.LengthSquared() < 1e-6f)
            return;
        away = Vector3.Normalize(away);
        // With the capsule moving at 2 towards the body, 2.5 is wanted: a body already leaving at
        // 1 gets 1.5 times its mass, one at 3 gets nothing.
        float wanted = MathF.Max(0, Vector3.Dot(velocity, away)) + Kick;
        float missing = wanted - Vector3.Dot(body.Velocity, away);
        if (missing > 0)
            body.ImpulseAt(away * (missing * body.Mass), Vector3.Lerp(body.CentreOfMass, point, 0.3f));
    }
}

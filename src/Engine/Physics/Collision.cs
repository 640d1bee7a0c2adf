namespace Engine;

/// <summary>Two solid colliders that began to touch, as one of them sees it.</summary>
/// <param name="Normal">Points from the other collider to the own one.</param>
/// <param name="Impulse">How hard they met: mass times change of speed.</param>
/// <param name="RelativeVelocity">The other's velocity seen from the own body just before the contact.</param>
public readonly record struct Collision(
    Collider Own,
    Collider Other,
    Vector3 Point,
    Vector3 Normal,
    float Impulse,
    Vector3 RelativeVelocity
);

namespace Torvik.Mining;

/// <summary>Functions that all kinds of rocks share.</summary>
public static class RockUtility
{
    public const int ExplosionForce = 10;
    public const int ExplosionRadius = 20;
    public const float MaxHitDistance = 20;

    private const float ShakeSeconds = .1f;

    /// <param name="distance">
    /// The distance over the ground; height does not matter. It is 0 right above the rock, where that can't be hit.
    /// </param>
    public static bool CanBeHit(Transform rock, Vector3 position, float hitDistance, out float distance)
    {
        distance = Vectors.FlatDistance(rock.Position, position);
        if (distance >= 1e-5f)
            return distance <= hitDistance;

        distance = 0;
        return false;
    }

    public static void Shake(Transform rock) => rock.ShakeRotation(ShakeSeconds, strength: 5);
}

namespace Torvik.Enemies;

/// <summary>The body of an enemy, as its statistics, its bars and its skills know it.</summary>
public interface IEnemy
{
    GameObject GameObject { get; }

    int Damage { get; set; }

    float AttackSpeed { get; set; }

    float AttackRange { get; set; }

    /// <summary>The experience that its death is worth in a match.</summary>
    float ExpForArena { get; set; }

    /// <summary>Raised when the numbers above, its health and its armour have been set for a new life.</summary>
    event Action? StatsApplied;

    /// <summary>Whether there is a way to a target. A boss may be bound to its hall.</summary>
    bool CanReachTarget(Transform target);
}

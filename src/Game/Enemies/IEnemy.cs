namespace Torvik.Enemies;

/// <summary>The body of an enemy, as its statistics, its bars and its skills know it.</summary>
public interface IEnemy
{
    GameObject GameObject { get; }

    int Damage { get; set; }

    float AttackSpeed { get; set; }

    float AttackRange { get; set; }

    /// <summary>What its death is worth in a match.</summary>
    float ExpForArena { get; set; }

    /// <summary>The numbers above, its health and its armour have been set for a new life.</summary>
    event Action? StatsApplied;

    /// <summary>Whether there is a way to somebody. A boss may be bound to its hall.</summary>
    bool CanReachTarget(Transform target);
}

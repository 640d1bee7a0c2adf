namespace Torvik.Enemies;

/// <summary>The numbers of an enemy.</summary>
public interface IEnemyStats
{
    /// <summary>The speed at which clips of attacks play; 1 is their own.</summary>
    float AttackSpeed { get; }

    /// <summary>The reach of a normal attack; 0 leaves what the body was made with.</summary>
    float AttackRange { get; }

    int Health { get; }

    int Damage { get; }

    /// <summary>What its blows take in addition, as a part of the target's full health. Only matches use it.</summary>
    float PercentageDamage { get; }

    /// <summary>Armour.</summary>
    int HitReduction { get; }

    /// <summary>The money that a match pays to the player who beats it.</summary>
    int CurrencyDrop { get; }

    /// <summary>The level beside its bar; -1 for none.</summary>
    int DisplayLevel { get; }
}

/// <summary>A kind of enemy: a body and its numbers.</summary>
public interface IEnemyTemplate
{
    string Name { get; }

    /// <summary>The pool of the body.</summary>
    PoolData Pool { get; }

    IEnemyStats Stats { get; }
}

namespace Torvik.Enemies;

/// <summary>The numbers of an enemy.</summary>
public interface IEnemyStats
{
    /// <summary>1 shows its attacks as long as their clips are.</summary>
    float AttackSpeed { get; }

    /// <summary>0 leaves what the body was made with.</summary>
    float AttackRange { get; }

    int Health { get; }

    int Damage { get; }

    /// <summary>What its blows take besides, as a part of the target's full health; only matches count it.</summary>
    float PercentageDamage { get; }

    /// <summary>Armour.</summary>
    int HitReduction { get; }

    /// <summary>What a match pays to whoever beats it.</summary>
    int CurrencyDrop { get; }

    /// <summary>Beside its bar; -1 for none.</summary>
    int DisplayLevel { get; }
}

/// <summary>A kind of enemy: a body and its numbers.</summary>
public interface IEnemyTemplate
{
    string Name { get; }

    /// <summary>Of the body.</summary>
    PoolData Pool { get; }

    IEnemyStats Stats { get; }
}

namespace Torvik.Items;

/// <summary>The numbers of an item on one level.</summary>
public interface IItemStats;

public interface IArmorStats : IItemStats
{
    int HitReduction { get; }
    int Health { get; }
    float MoveSpeed { get; }

    /// <summary>The chance to block a hit, from 0 to 1.</summary>
    float BlockChance { get; }
}

public interface IWeaponStats : IItemStats
{
    float AttackRange { get; }

    /// <summary>A factor on the usual speed.</summary>
    float AttackSpeed { get; }
    int AttackDamage { get; }
    float KnockBack { get; }

    /// <summary>The chance to block a hit, from 0 to 1.</summary>
    float BlockChance { get; }

    /// <summary>The chance of a critical hit, from 0 to 1.</summary>
    float CriticalChance { get; }
}

public interface IBackpackStats : IItemStats
{
    int Capacity { get; }
}

/// <summary>Numbers that can be compared with others of their kind.</summary>
public interface IComparableStats<TSelf> : IItemStats
{
    /// <summary>By how much the numbers of the other are higher.</summary>
    TSelf GetDiff(TSelf other);
}

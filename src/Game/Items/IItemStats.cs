namespace Torvik.Items;

/// <summary>What an item gives on one level.</summary>
public interface IItemStats;

public interface IArmorStats : IItemStats
{
    int HitReduction { get; }
    int Health { get; }
    float MoveSpeed { get; }

    /// <summary>0 to 1.</summary>
    float BlockChance { get; }
}

public interface IWeaponStats : IItemStats
{
    float AttackRange { get; }

    /// <summary>A factor.</summary>
    float AttackSpeed { get; }
    int AttackDamage { get; }
    float KnockBack { get; }

    /// <summary>0 to 1.</summary>
    float BlockChance { get; }

    /// <summary>0 to 1.</summary>
    float CriticalChance { get; }
}

public interface IBackpackStats : IItemStats
{
    int Capacity { get; }
}

/// <summary>A row of numbers that can be compared with another of its kind.</summary>
public interface IComparableStats<TSelf> : IItemStats
{
    /// <summary>What the other has more than this one.</summary>
    TSelf GetDiff(TSelf other);
}

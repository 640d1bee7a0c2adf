namespace Torvik.Statistics;

/// <summary>The numbers that fighting characters have.</summary>
public static class StatsNames
{
    /// <summary>Subtracted from the damage of every hit.</summary>
    public const string Armor = "armor";

    /// <summary>The full health.</summary>
    public const string Hp = "health";
    public const string BlockChance = "blockChance";
    public const string Speed = "speed";
    public const string Damage = "damage";
    public const string CriticalChance = "critChance";
    public const string KnockBack = "knockback";
    public const string Range = "attackRange";
    public const string AttackSpeed = "attackSpeed";
    public const string MiningSpeed = "miningSpeed";
    public const string MiningDamage = "miningDamage";

    /// <summary>The experience that an enemy is worth in a match.</summary>
    public const string ExpForArena = "expForArena";
}

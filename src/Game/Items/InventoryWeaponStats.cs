/*
 * Holds the numbers of a weapon and subtracts two such sets field by field, so that one can be
 * shown against the other.
 */
namespace Torvik.Items;

public sealed record InventoryWeaponStats : IWeaponStats, IComparableStats<InventoryWeaponStats>
{
    public float AttackRange { get; init; } = 3.5f;
    public float AttackSpeed { get; init; } = 1;
    public int AttackDamage { get; init; }
    public float KnockBack { get; init; }
    public float BlockChance { get; init; }
    public float CriticalChance { get; init; }

    /// <summary>
    /// The argument is what one would get: speed 1 against 1.5 gives +0.5. A field left out here
    /// would keep its default, such as 3.5 for the range, and pass for a gain.
    /// </summary>
    public InventoryWeaponStats GetDiff(InventoryWeaponStats other) =>
        new()
        {
            AttackRange = other.AttackRange - AttackRange,
            AttackSpeed = other.AttackSpeed - AttackSpeed,
            AttackDamage = other.AttackDamage - AttackDamage,
            KnockBack = other.KnockBack - KnockBack,
            BlockChance = other.BlockChance - BlockChance,
            CriticalChance = other.CriticalChance - CriticalChance,
        };
}

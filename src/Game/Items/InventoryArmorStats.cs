/*
 * Holds an armour's numbers for one level and subtracts them from another's, field by field.
 */
namespace Torvik.Items;

public sealed record InventoryArmorStats : IArmorStats, IComparableStats<InventoryArmorStats>
{
    public int HitReduction { get; init; }
    public int Health { get; init; }
    public float MoveSpeed { get; init; }
    public float BlockChance { get; init; }

    /// <summary>
    /// Health 10 here and 15 in the other gives 5; a negative result means the other is lower.
    /// </summary>
    public InventoryArmorStats GetDiff(InventoryArmorStats other) =>
        new()
        {
            HitReduction = other.HitReduction - HitReduction,
            Health = other.Health - Health,
            MoveSpeed = other.MoveSpeed - MoveSpeed,
            BlockChance = other.BlockChance - BlockChance,
        };
}

/*
 * Sums the stats of the worn pieces and of the tool in hand into one value. Of starts from zeros
 * and lets the private methods add to its own local copy, slot by slot. Armor, helmet and boots
 * always go in; with a tool other than pickaxe or weapon they are all that counts.
 */
using Torvik.Items;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Statistics;

/// <summary>What the worn things give together. Of the tools only the one in hand counts.</summary>
internal record struct PlayerGearStats
{
    public float Armor;
    public float Hp;
    public float BlockChance;
    public float Speed;
    public float Damage;
    public float CriticalChance;
    public float KnockBack;
    public float Range;
    public float AttackSpeed;
    public float MiningSpeed;
    public float MiningDamage;

    public static PlayerGearStats Of(InventoryController inventory, ToolType tool)
    {
        var sum = new PlayerGearStats();
        sum.Wear(inventory.ArmorSlot.Stats);
        sum.Wear(inventory.HelmetSlot.Stats);
        sum.Wear(inventory.BootsSlot.Stats);
        if (tool == ToolType.Pickaxe)
            sum.Dig(inventory.PickaxeSlot.Stats);
        else if (tool == ToolType.Weapon)
            sum.Fight(inventory.WeaponSlot.Stats);
        return sum;
    }

    private void Wear(IArmorStats? stats)
    {
        // Null stats add nothing, so the slots need no check in Of.
        if (stats == null)
            return;
        Armor += stats.HitReduction;
        Hp += stats.Health;
        BlockChance += stats.BlockChance;
        Speed += stats.MoveSpeed;
    }

    private void Dig(IWeaponStats? stats)
    {
        if (stats == null)
            return;
        Hold(stats);
        // A pickaxe's attack stats go to the mining fields, so Damage and AttackSpeed stay 0 while
        // it is in hand.
        MiningDamage += stats.AttackDamage;
        MiningSpeed += stats.AttackSpeed;
    }

    private void Fight(IWeaponStats? stats)
    {
        if (stats == null)
            return;
        Hold(stats);
        Damage += stats.AttackDamage;
        AttackSpeed += stats.AttackSpeed;
    }

    private void Hold(IWeaponStats stats)
    {
        // Adds to what the worn pieces gave: 0.05 from boots and 0.1 from a weapon make 0.15.
        BlockChance += stats.BlockChance;
        CriticalChance += stats.CriticalChance;
        KnockBack += stats.KnockBack;
        Range += stats.AttackRange;
    }
}

/*
 * Sums the stats of three armour slots and, unless the tool is None, of one hand slot. Each slot
 * is added twice, its own stats weighted by the share and its plain stats by the rest, so the
 * result lies between the two. Wear and Hold add to the same struct in place, which lets block
 * chance gather from armour and hand alike.
 */
using Torvik.Items;
using ToolType = Torvik.Items.PlayerInventoryHandSwitch.ToolType;

namespace Torvik.Hero.Stats;

/// <summary>The numbers that all worn things give together. Of the tools only the one in hand counts.</summary>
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

    /// <param name="share">
    /// How much the things count beyond the plain ones with which everybody begins, from 0 to 1.
    /// </param>
    public static PlayerGearStats Of(InventoryController inventory, ToolType tool, float share = 1)
    {
        var sum = new PlayerGearStats();
        foreach (var slot in (InventoryArmorSlot[])[inventory.ArmorSlot, inventory.HelmetSlot, inventory.BootsSlot])
        {
            sum.Wear(slot.Stats, share);
            // With a share of 0.25, 40 armour over a plain 10 gives 40 * 0.25 + 10 * 0.75 = 17.5.
            sum.Wear(slot.PlainStats, 1 - share);
        }
        if (tool == ToolType.None)
            return sum;

        // Any tool but the pickaxe reads the weapon slot.
        var hand = tool == ToolType.Pickaxe ? inventory.PickaxeSlot : inventory.WeaponSlot;
        sum.Hold(hand.Stats, tool, share);
        sum.Hold(hand.PlainStats, tool, 1 - share);
        return sum;
    }

    private void Wear(IArmorStats? stats, float part)
    {
        // At the default share of 1 the plain stats have weight 0 and end here.
        if (stats == null || part == 0)
            return;
        Armor += stats.HitReduction * part;
        Hp += stats.Health * part;
        BlockChance += stats.BlockChance * part;
        Speed += stats.MoveSpeed * part;
    }

    private void Hold(IWeaponStats? stats, ToolType tool, float part)
    {
        if (stats == null || part == 0)
            return;
        BlockChance += stats.BlockChance * part;
        CriticalChance += stats.CriticalChance * part;
        KnockBack += stats.KnockBack * part;
        Range += stats.AttackRange * part;
        // A pickaxe's attack numbers count as mining only, so Damage and AttackSpeed stay 0.
        if (tool == ToolType.Pickaxe)
        {
            MiningDamage += stats.AttackDamage * part;
            MiningSpeed += stats.AttackSpeed * part;
            return;
        }
        Damage += stats.AttackDamage * part;
        AttackSpeed += stats.AttackSpeed * part;
    }
}

/*
 * Raises attack speed, damage and armour in one step, each from its own table, while the base
 * class keeps the sums for taking them back.
 */
using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

/// <summary>Raises all of the player's numbers a little.</summary>
public sealed class PlayerOverallBoostSkill : PlayerBoostSkill
{
    public IReadOnlyList<float> AdditionalAttackSpeed { get; set; } = [];
    public IReadOnlyList<float> AdditionalAttackDamagePercent { get; set; } = [];
    public IReadOnlyList<int> AdditionalArmor { get; set; } = [];

    protected override void Boost(int level)
    {
        Add(StatsNames.AttackSpeed, At(AdditionalAttackSpeed, level));
        AddPart(StatsNames.Damage, At(AdditionalAttackDamagePercent, level));
        Add(StatsNames.Armor, At(AdditionalArmor, level));
    }

    /// <summary>
    /// Tells only the damage gain, times 100 for the percent sign: .05 becomes 5.
    /// </summary>
    protected override StatChange Describe(int level) =>
        new("sword", "weapon_effect", 0, At(AdditionalAttackDamagePercent, level) * 100, "%");
}

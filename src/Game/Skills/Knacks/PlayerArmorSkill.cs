/*
 * Adds flat armour from a table by level; the base class sums it up and takes it back.
 */
using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerArmorSkill : PlayerBoostSkill
{
    /// <summary>
    /// With [5, 3] the total is 5, then 8, then 11, as the last entry repeats.
    /// </summary>
    public IReadOnlyList<int> AdditionalArmor { get; set; } = [];

    protected override void Boost(int level) => Add(StatsNames.Armor, At(AdditionalArmor, level));

    protected override StatChange Describe(int level) => new("shield", "stat_armour", 0, At(AdditionalArmor, level));
}

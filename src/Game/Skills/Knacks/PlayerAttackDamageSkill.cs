using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerAttackDamageSkill : PlayerBoostSkill
{
    /// <summary>Additional damage on each level, as a part of the weapon's damage without gear.</summary>
    public IReadOnlyList<float> AdditionalAttackDamagePercent { get; set; } = [];

    protected override void Boost(int level) => AddPart(StatsNames.Damage, At(AdditionalAttackDamagePercent, level));

    protected override StatChange Describe(int level) =>
        new("sword", "weapon_effect", 0, At(AdditionalAttackDamagePercent, level) * 100, "%");
}

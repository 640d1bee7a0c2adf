using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerAttackSpeedSkill : PlayerBoostSkill
{
    /// <summary>Additional speed on each level, as a part of the usual speed.</summary>
    public IReadOnlyList<float> AdditionalAttackSpeed { get; set; } = [];

    protected override void Boost(int level) => Add(StatsNames.AttackSpeed, At(AdditionalAttackSpeed, level));

    protected override StatChange Describe(int level) =>
        new("bolt", "stat_speed", 0, At(AdditionalAttackSpeed, level) * 100, "%");
}

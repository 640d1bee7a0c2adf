using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerHealthBoostSkill : PlayerBoostSkill
{
    /// <summary>Parts of the health that the player has without gear.</summary>
    public IReadOnlyList<float> AdditionalHealthPercent { get; set; } = [];

    protected override void Boost(int level) => AddPart(StatsNames.Hp, At(AdditionalHealthPercent, level));

    /// <summary>In whole points: of the health of whoever wears much, the share is far smaller.</summary>
    protected override StatChange Describe(int level) =>
        new(
            "heart",
            "stat_health",
            0,
            StatisticsCollection.Instance.GetDefaultStat(StatsNames.Hp) * At(AdditionalHealthPercent, level)
        );
}

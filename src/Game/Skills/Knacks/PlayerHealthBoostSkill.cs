using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerHealthBoostSkill : PlayerBoostSkill
{
    /// <summary>Additional health on each level, as parts of the player's health without gear.</summary>
    public IReadOnlyList<float> AdditionalHealthPercent { get; set; } = [];

    protected override void Boost(int level) => AddPart(StatsNames.Hp, At(AdditionalHealthPercent, level));

    /// <summary>
    /// Describes a level in whole points: for a player with much gear, it is a far smaller part of his health.
    /// </summary>
    protected override StatChange Describe(int level) =>
        new(
            "heart",
            "stat_health",
            0,
            StatisticsCollection.Instance.GetDefaultStat(StatsNames.Hp) * At(AdditionalHealthPercent, level)
        );
}

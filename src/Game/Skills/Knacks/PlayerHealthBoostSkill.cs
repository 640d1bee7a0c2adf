using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerHealthBoostSkill : PlayerBoostSkill
{
    /// <summary>Parts of the health that the player has without gear.</summary>
    public IReadOnlyList<float> AdditionalHealthPercent { get; set; } = [];

    protected override void Boost(int level) => AddPart(StatsNames.Hp, At(AdditionalHealthPercent, level));

    protected override StatChange Describe(int level) =>
        new("heart", "stat_health", 0, At(AdditionalHealthPercent, level) * 100, "%");
}

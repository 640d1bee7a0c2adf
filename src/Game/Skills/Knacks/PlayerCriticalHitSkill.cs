using Torvik.Hero;
using Torvik.Items;
using Torvik.Statistics;
using Torvik.Ui;

namespace Torvik.Skills.Knacks;

public sealed class PlayerCriticalHitSkill : PlayerBoostSkill
{
    /// <summary>Additional chance on each level, from 0 to 1.</summary>
    public IReadOnlyList<float> AdditionalCriticalChancePercent { get; set; } = [];

    /// <summary>Not for weapons that shoot, whose hits are never critical.</summary>
    public override bool IsAvailable =>
        base.IsAvailable
        && PlayerFacade.Instance
            is { Attack.Combat.CriticalChance: < 1, Inventory.WeaponSlot.Weapon: not InventoryRangeWeaponPrefab };

    protected override void Boost(int level) =>
        Add(StatsNames.CriticalChance, At(AdditionalCriticalChancePercent, level));

    protected override StatChange Describe(int level) =>
        new("star", "stat_critical", 0, At(AdditionalCriticalChancePercent, level) * 100, "%");
}

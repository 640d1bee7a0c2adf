using Torvik.Economy;

namespace Torvik.Skills;

/// <summary>A habit: it works by itself as soon as it is learned, by the level of an upgrade that nothing else changes.</summary>
public sealed class PlayerModifyUpgradeSkill : PlayerUpgradableSkill
{
    /// <summary>Its value is the part of the usual time that something takes or lasts.</summary>
    public UpgradeNode UpgradeNode { get; set; } = null!;

    /// <summary>The upgrade's level for whoever has just learned it.</summary>
    public int BaseLevel { get; set; } = 1;

    /// <summary>How often it can be raised after that.</summary>
    public int HowManyUpgrades { get; set; } = 2;

    /// <summary>The prices of learning it, and of each level after that.</summary>
    public IReadOnlyList<int> Prices { get; set; } = [];

    /// <summary>Text key of what it changes.</summary>
    public string Stat { get; set; } = "";

    /// <summary>It shortens a time instead of lengthening one.</summary>
    public bool IsLessBetter { get; set; }

    public override int MaxLevel => HowManyUpgrades + 1;

    /// <summary>What it makes of the usual time on a level; on 0 nothing.</summary>
    public float GetValue(int level) => UpgradeNode.GetValueForLevel(BaseLevel - 1 + level);

    /// <summary>Sets the upgrade to what has been learned.</summary>
    public void Activate()
    {
        if (IsUnlocked)
            OnLevelChanged();
    }

    protected override int GetPrice(int level) => Prices[level - 1];

    protected override void OnLevelChanged() => UpgradeNode.SetLevel(BaseLevel - 1 + Level);
}

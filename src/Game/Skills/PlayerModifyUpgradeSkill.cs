using Torvik.Economy;

namespace Torvik.Skills;

/// <summary>
/// A habit: a skill that works by itself as soon as it is learned. It sets the level of an upgrade that nothing else
/// changes.
/// </summary>
public sealed class PlayerModifyUpgradeSkill : PlayerUpgradableSkill
{
    /// <summary>The upgrade whose value is the part of the usual time that something takes or lasts.</summary>
    public UpgradeNode UpgradeNode { get; set; } = null!;

    /// <summary>The upgrade's level when the habit has just been learned.</summary>
    public int BaseLevel { get; set; } = 1;

    /// <summary>How often it can be raised after that.</summary>
    public int HowManyUpgrades { get; set; } = 2;

    /// <summary>The prices of learning it, and of each level after that.</summary>
    public IReadOnlyList<int> Prices { get; set; } = [];

    /// <summary>The text key of what it changes.</summary>
    public string Stat { get; set; } = "";

    /// <summary>True if it shortens a time, and does not lengthen one.</summary>
    public bool IsLessBetter { get; set; }

    public override int MaxLevel => HowManyUpgrades + 1;

    /// <summary>The factor on the usual time on a level; with level 0 it is the usual time itself.</summary>
    public float GetValue(int level) => UpgradeNode.GetValueForLevel(BaseLevel - 1 + level);

    /// <summary>Sets the upgrade to the level that was learned.</summary>
    public void Activate()
    {
        if (IsUnlocked)
            OnLevelChanged();
    }

    protected override int GetPrice(int level) => Prices[level - 1];

    protected override void OnLevelChanged() => UpgradeNode.SetLevel(BaseLevel - 1 + Level);
}

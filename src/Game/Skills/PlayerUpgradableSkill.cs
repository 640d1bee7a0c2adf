using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Hero;
using Torvik.Quests;

namespace Torvik.Skills;

/// <summary>A skill that Ambrose teaches, level by level.</summary>
public abstract class PlayerUpgradableSkill : ConfigAssetWithId
{
    private IDataProperty<PlayerSkillData>? _saved;

    public SkillKind Kind { get; set; }

    public CurrencyNode PriceCurrency { get; set; } = null!;

    /// <summary>The skill that has to be learned before; null for the first of its kind.</summary>
    public PlayerUpgradableSkill? Requirement { get; set; }

    public abstract int MaxLevel { get; }

    public bool IsUnlocked => Level > 0;

    /// <summary>The level; 0 until it is learned.</summary>
    public int Level => Saved.Value is { IsUnlocked: true, Level: var level } ? Math.Clamp(level, 1, MaxLevel) : 0;

    /// <summary>True if the next level can be learned, provided that the player can pay for it.</summary>
    public bool IsOpen => Missing is null;

    /// <summary>The first skill that still has to be learned before; null if there is none.</summary>
    public SkillRequirement? Missing => NextRequirements.FirstOrDefault(static need => !need.IsMet);

    protected virtual IEnumerable<SkillRequirement> NextRequirements => Requirement is null ? [] : [new(Requirement)];

    /// <summary>The price of the next level; null on the last.</summary>
    public int? NextPrice => Level < MaxLevel ? GetPrice(Level + 1) : null;

    /// <summary>True if the player can learn the next level and pay for it.</summary>
    public bool CanBeUpgraded => IsOpen && NextPrice is { } price && PriceCurrency.CanAfford(price);

    private IDataProperty<PlayerSkillData> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty($"skills_{Id}", new PlayerSkillData());

    private string AnalyticsType => Kind == SkillKind.Fight ? "skill_combat" : "skill_mining";

    /// <summary>Pays for the next level. Money and skill are saved together.</summary>
    /// <returns>False if it can't be learned or paid for; then nothing has changed.</returns>
    public bool Upgrade()
    {
        if (!CanBeUpgraded)
            return false;

        var (isNew, price) = (!IsUnlocked, NextPrice!.Value);
        DataSaveManager.Instance.Together(() =>
        {
            if (price > 0)
                PriceCurrency.RemoveWithReverseAnimation(price);
            SetLevel(Level + 1);
        });
        if (price > 0)
            Analytics.Economy.VirtualCurrencyPayment("skill", "upgrade", 1, price, PriceCurrency.Id);
        ReportUpgraded(isNew);
        return true;
    }

    /// <summary>Raises it as a gift, without money and whatever would have to be learned before.</summary>
    internal void UpgradeForFree()
    {
        if (Level >= MaxLevel)
            return;

        var isNew = !IsUnlocked;
        SetLevel(Level + 1);
        ReportUpgraded(isNew);
    }

    internal void Downgrade()
    {
        if (IsUnlocked)
            SetLevel(Level - 1);
    }

    /// <summary>Resets it, as if it had never been learned.</summary>
    internal void Forget() => SetLevel(0);

    /// <summary>The price of the step to that level.</summary>
    protected abstract int GetPrice(int level);

    /// <summary>Called when the level has changed.</summary>
    protected virtual void OnLevelChanged() { }

    /// <summary>Called when the player has put it on the belt.</summary>
    internal void ReportEquipped()
    {
        GameEvents.SkillsAction("equip", AnalyticsType, Id);
        Player.SetUserData(AnalyticsType, Id);
    }

    private void ReportUpgraded(bool isNew)
    {
        EventSender.Track(isNew ? "buy_skill" : "upgrade_skill", Id, TorvikAnalytics.GetPlayerData());
        GameEvents.SkillsAction(isNew ? "unlock" : "upgrade", AnalyticsType, Id);
        StatisticCounter.Instance?.Report(CollectableTypes.SkillUpgrades);
    }

    private void SetLevel(int level)
    {
        (Saved.Value.IsUnlocked, Saved.Value.Level) = (level > 0, level);
        Saved.Save();
        OnLevelChanged();
    }
}

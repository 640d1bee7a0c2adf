using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Quests;
using Torvik.Statistics;

namespace Torvik.Skills;

/// <summary>Something that Ambrose teaches, level by level.</summary>
public abstract class PlayerUpgradableSkill : ConfigAssetWithId
{
    private IDataProperty<PlayerSkillData>? _saved;

    public SkillKind Kind { get; set; }

    public CurrencyNode PriceCurrency { get; set; } = null!;

    /// <summary>Has to be known before; null for the first of its kind.</summary>
    public PlayerUpgradableSkill? Requirement { get; set; }

    /// <summary>How well that has to be known.</summary>
    public int RequiredLevel { get; set; } = 1;

    public abstract int MaxLevel { get; }

    public bool IsUnlocked => Level > 0;

    /// <summary>0 until it is learned.</summary>
    public int Level => Saved.Value is { IsUnlocked: true, Level: var level } ? Math.Clamp(level, 1, MaxLevel) : 0;

    /// <summary>Whether it can be learned, if one can pay for it.</summary>
    public bool IsOpen => Requirement is null || Requirement.Level >= RequiredLevel;

    /// <summary>Of the next level; null on the last.</summary>
    public int? NextPrice => Level < MaxLevel ? GetPrice(Level + 1) : null;

    private IDataProperty<PlayerSkillData> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty($"skills_{Id}", new PlayerSkillData());

    private string AnalyticsType => Kind == SkillKind.Fight ? "skill_combat" : "skill_mining";

    /// <summary>Pays for the next level. Money and skill are saved in one step.</summary>
    /// <returns>False, with nothing changed, if it can't be had.</returns>
    public bool Upgrade()
    {
        if (!IsOpen || NextPrice is not { } price || !PriceCurrency.CanAfford(price))
            return false;

        var (level, isNew) = (Level + 1, !IsUnlocked);
        DataSaveManager.Instance.Together(() =>
        {
            if (price > 0)
                PriceCurrency.RemoveWithReverseAnimation(price);
            (Saved.Value.IsUnlocked, Saved.Value.Level) = (true, level);
            Saved.Save();
            OnUpgraded();
        });
        if (price > 0)
            Analytics.Economy.VirtualCurrencyPayment("skill", "upgrade", 1, price, PriceCurrency.Id);
        EventSender.Track(isNew ? "buy_skill" : "upgrade_skill", Id, TorvikAnalytics.GetPlayerData());
        GameEvents.SkillsAction(isNew ? "unlock" : "upgrade", AnalyticsType, Id);
        StatisticCounter.Instance?.Report(CollectableTypes.SkillUpgrades);
        return true;
    }

    /// <summary>As if it had never been learned.</summary>
    internal void Forget()
    {
        (Saved.Value.IsUnlocked, Saved.Value.Level) = (false, 0);
        Saved.Save();
    }

    /// <summary>What the step to that level costs.</summary>
    protected abstract int GetPrice(int level);

    /// <summary>Its new level is known.</summary>
    protected virtual void OnUpgraded() { }

    /// <summary>The player has hung it on the belt.</summary>
    internal void ReportEquipped()
    {
        GameEvents.SkillsAction("equip", AnalyticsType, Id);
        Player.SetUserData(AnalyticsType, Id);
    }
}

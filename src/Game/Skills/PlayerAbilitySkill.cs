using Torvik.Analytics;
using Torvik.Economy;
using Torvik.Quests;

namespace Torvik.Skills;

/// <summary>Something that Ambrose teaches, level by level.</summary>
public sealed class PlayerAbilitySkill : ConfigAssetWithId
{
    private IDataProperty<PlayerSkillData>? _saved;

    public SkillKind Kind { get; set; }

    public CurrencyNode PriceCurrency { get; set; } = null!;

    /// <summary>From the first on.</summary>
    public IReadOnlyList<PlayerAbilityLevel> Levels { get; set; } = [];

    /// <summary>Has to be known before; null for the first of its kind.</summary>
    public PlayerAbilitySkill? Requirement { get; set; }

    /// <summary>An object with an <see cref="Skills.Ability"/>.</summary>
    public PoolData Ability { get; set; } = null!;

    public bool IsUnlocked => Level > 0;

    /// <summary>0 until it is learned.</summary>
    public int Level => Saved.Value is { IsUnlocked: true, Level: var level } ? Math.Clamp(level, 1, Levels.Count) : 0;

    /// <summary>Whether it can be learned, if one can pay for it.</summary>
    public bool IsOpen => Requirement is not { IsUnlocked: false };

    /// <summary>What it can do now; null until it is learned.</summary>
    public PlayerAbilityLevel? Current => IsUnlocked ? Levels[Level - 1] : null;

    /// <summary>What the next level would bring; null on the last.</summary>
    public PlayerAbilityLevel? Next => Level < Levels.Count ? Levels[Level] : null;

    private IDataProperty<PlayerSkillData> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty($"skills_{Id}", new PlayerSkillData());

    private string AnalyticsType => Kind == SkillKind.Fight ? "skill_combat" : "skill_mining";

    /// <summary>Pays for the next level. Money and skill are saved in one step.</summary>
    /// <returns>False, with nothing changed, if it can't be had.</returns>
    public bool Upgrade()
    {
        if (!IsOpen || Next is not { Price: var price } || !PriceCurrency.CanAfford(price))
            return false;

        var (level, isNew) = (Level + 1, !IsUnlocked);
        DataSaveManager.Instance.Together(() =>
        {
            if (price > 0)
                PriceCurrency.RemoveWithReverseAnimation(price);
            (Saved.Value.IsUnlocked, Saved.Value.Level) = (true, level);
            Saved.Save();
        });
        if (price > 0)
            Analytics.Economy.VirtualCurrencyPayment("skill", "upgrade", 1, price, PriceCurrency.Id);
        EventSender.Track(isNew ? "buy_skill" : "upgrade_skill", Id, TorvikAnalytics.GetPlayerData());
        GameEvents.SkillsAction(isNew ? "unlock" : "upgrade", AnalyticsType, Id);
        StatisticCounter.Instance?.Report(CollectableTypes.SkillUpgrades);
        return true;
    }

    /// <summary>The player has hung it on the belt.</summary>
    internal void ReportEquipped()
    {
        GameEvents.SkillsAction("equip", AnalyticsType, Id);
        Player.SetUserData(AnalyticsType, Id);
    }
}

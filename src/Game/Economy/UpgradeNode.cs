using Torvik.Localization;
using Torvik.Ui;

namespace Torvik.Economy;

/// <summary>
/// Something that the player levels up for a price. Prices and values come from tables that have no end.
/// </summary>
public sealed class UpgradeNode : AbstractUpgradeNode
{
    private Action? _levelChanged;
    private string? _analyticsId;

    /// <summary>The text key of the name; the id when empty.</summary>
    public string LocalizationId { get; set; } = "";

    /// <summary>The name in the player's language.</summary>
    public string DisplayName => LocalizationController.GetString(LocalizationId.Length > 0 ? LocalizationId : Id);

    /// <summary>The name in reports. Copies for a match keep that of the original.</summary>
    [Authored]
    public string AnalyticsID
    {
        get => _analyticsId ?? Id;
        set => _analyticsId = value;
    }

    public string Icon { get; set; } = "";

    public Color ThemeColor { get; set; } = Color.White;

    /// <summary>The value of each level.</summary>
    public IntArrayCurveRemoteValues Values { get; set; } = new("");

    public FloatRemoteValue ValueMultiplier { get; set; } = new("upgrade_multiplier", 1) { Least = .01f };

    public CurrencyNode PriceCurrency { get; set; } = null!;

    /// <summary>
    /// A film, that is a video advertisement, that pays for a level instead of the player; null for none.
    /// </summary>
    public IRewardedAd? VideoAdConfig { get; set; }

    /// <summary>The price of the step from each level to the next.</summary>
    public IntArrayCurveRemoteValues PriceValues { get; set; } = new("");

    /// <summary>The milestones; null if there are none.</summary>
    public Milestones? Milestones { get; set; }

    /// <summary>The number of milestones that the player has passed.</summary>
    public int MilestoneIndex => Milestones?.ComputeProgress(Level).Index ?? 0;

    public int UpgradesSinceLastMilestone => Milestones?.ComputeProgress(Level).Since ?? 0;

    /// <summary>The purchases from the last milestone to the next.</summary>
    public int CurrentMilestoneThreshold => Milestones?.GetThreshold(MilestoneIndex) ?? 1;

    /// <summary>The part of the way to the next milestone that is done, from 0 to 1.</summary>
    public float MilestoneProgressNormalized => UpgradesSinceLastMilestone / (float)CurrentMilestoneThreshold;

    /// <summary>Raised when a purchase has completed a milestone, and its reward is given.</summary>
    public event Action<UpgradeNode>? MilestoneReached;

    /// <summary>The highest value of <see cref="ClampedLevel"/>; 1 or less for no limit.</summary>
    [Runtime]
    public int MaxLevel { get; private set; } = -1;

    public event Action? MaxLevelChanged;

    [Runtime]
    public int LevelOffset { get; set; }

    /// <summary>Raised at each write of the level, also through another asset with this id.</summary>
    public event Action LevelChanged
    {
        add
        {
            if (_levelChanged == null)
                Upgrade.Changed += Relay;
            _levelChanged += value;
        }
        remove
        {
            _levelChanged -= value;
            if (_levelChanged == null)
                Upgrade.Changed -= Relay;
        }
    }

    public int Level => Upgrade.Level;

    public int ClampedLevel => MaxLevel > 1 ? Math.Clamp(Level + LevelOffset, 1, MaxLevel) : Level + LevelOffset;

    public int Price => GetPriceForLevel(Level);

    public string FormattedPrice => PriceCurrency.GetFormattedString(Price);

    public override float Value => GetValueForLevel(Level);

    public float PrevValue => GetValueForLevel(Level - 1);

    public float NextValue => GetValueForLevel(Level + 1);

    public bool CanAfford => PriceCurrency.CanAfford(Price);

    private Upgrade Upgrade => Upgrade.Get(Id);

    public float GetValueForLevel(int level) => Values.GetValue(level) * ValueMultiplier.Value;

    /// <summary>The price of the step from that level to the next.</summary>
    public int GetPriceForLevel(int level) => Math.Max(0, PriceValues.GetValue(level));

    /// <summary>Pays the price and rises by a level.</summary>
    /// <returns>False if the player can't pay; then nothing has changed.</returns>
    public bool BuyLevel()
    {
        if (!CanAfford)
            return false;

        var price = Price;
        DataSaveManager.Instance.Together(() =>
        {
            PriceCurrency.Subtract(price);
            BuyLevelForFree();
        });
        Analytics.Economy.VirtualCurrencyPayment(AnalyticsID, "upgrade", 1, price, PriceCurrency.Id);
        return true;
    }

    public void BuyLevelForFree() =>
        DataSaveManager.Instance.Together(() =>
        {
            var before = MilestoneIndex;
            Upgrade.Level++;
            if (MilestoneIndex <= before)
                return;

            Milestones!.Reward.ApplyReward();
            MilestoneReached?.Invoke(this);
        });

    /// <summary>Adds levels without a price, or takes some from a player who has any.</summary>
    public void FreeAdd(int levels)
    {
        if (levels > 0 || Level > 0)
            Upgrade.Level += levels;
    }

    public void SetMaxLevel(int value)
    {
        MaxLevel = value;
        MaxLevelChanged?.Invoke();
    }

    /// <summary>Uses the level of another id from now on; listeners stay.</summary>
    public void ChangeID(string newId)
    {
        _analyticsId ??= Id;
        if (_levelChanged != null)
            Upgrade.Changed -= Relay;
        Id = newId;
        if (_levelChanged != null)
            Upgrade.Changed += Relay;
    }

    public void SetLevel(int level) => Upgrade.Level = Math.Max(level, 1);

    /// <summary>Sets the upgrade back to the first level.</summary>
    public void Clear() => Upgrade.Level = 1;

    /// <summary>A copy with a level of its own, for a match.</summary>
    public UpgradeNode CopyWithId(string id)
    {
        var copy = CloneAs<UpgradeNode>();
        copy.ChangeID(id);
        copy.Milestones = null;
        copy.Clear();
        return copy;
    }

    private void Relay() => _levelChanged?.Invoke();
}

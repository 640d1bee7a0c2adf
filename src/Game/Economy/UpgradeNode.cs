namespace Torvik.Economy;

/// <summary>Something that the player levels up for a price. Prices and values come from tables that have no end.</summary>
public sealed class UpgradeNode : ConfigAssetWithId
{
    private Action? _levelChanged;

    /// <summary>The text key of the name; the id when empty.</summary>
    public string LocalizationId { get; set; } = "";

    public string Icon { get; set; } = "";

    public Color ThemeColor { get; set; } = Color.White;

    /// <summary>What each level gives.</summary>
    public IntArrayCurveRemoteValues Values { get; set; } = new("");

    public FloatRemoteValue ValueMultiplier { get; set; } = new("upgrade_multiplier", 1);

    public CurrencyNode PriceCurrency { get; set; } = null!;

    /// <summary>What the step from each level to the next costs.</summary>
    public IntArrayCurveRemoteValues PriceValues { get; set; } = new("");

    /// <summary>The bound of <see cref="ClampedLevel"/>; none up to 1.</summary>
    [Runtime]
    public int MaxLevel { get; set; } = -1;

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

    public int Price => Math.Max(0, PriceValues.GetValue(Level));

    public string FormattedPrice => PriceCurrency.GetFormattedString(Price);

    public float Value => GetValueForLevel(Level);

    public float PrevValue => GetValueForLevel(Level - 1);

    public float NextValue => GetValueForLevel(Level + 1);

    public bool CanAfford => PriceCurrency.CanAfford(Price);

    private Upgrade Upgrade => Upgrade.Get(Id);

    public float GetValueForLevel(int level) => Values.GetValue(level) * ValueMultiplier.Value;

    /// <summary>Pays the price and rises a level.</summary>
    /// <returns>False when the player can't pay; nothing has changed then.</returns>
    public bool BuyLevel()
    {
        if (!CanAfford)
            return false;

        DataSaveManager.Instance.Together(() =>
        {
            PriceCurrency.Subtract(Price);
            BuyLevelForFree();
        });
        return true;
    }

    public void BuyLevelForFree() => Upgrade.Level++;

    public void SetLevel(int level) => Upgrade.Level = Math.Max(level, 1);

    /// <summary>Back to the first level.</summary>
    public void Clear() => Upgrade.Level = 1;

    /// <summary>A copy with a level of its own, for a match.</summary>
    public UpgradeNode CopyWithId(string id)
    {
        var copy = CloneAs<UpgradeNode>();
        copy.Id = id;
        copy.Clear();
        return copy;
    }

    private void Relay() => _levelChanged?.Invoke();
}

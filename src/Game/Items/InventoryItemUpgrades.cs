using Torvik.Economy;

namespace Torvik.Items;

/// <summary>
/// The cards and levels that the player has of an item, saved under its id, and the numbers of each level.
/// </summary>
public abstract class InventoryItemUpgrades : ConfigAssetWithId
{
    private IDataProperty<InventoryItemData>? _saved;

    public int StartingCardsCount { get; set; }

    public InventoryItemCostTable CostTable { get; set; } = null!;

    /// <summary>One number to compare items of a kind by.</summary>
    public abstract int Power { get; }

    /// <summary>The numbers of the current level.</summary>
    public abstract IItemStats Stats { get; }

    public abstract int MaxLevel { get; }

    // A saved level may be above the table, if that has become shorter.
    public int Level => Math.Clamp(Saved.Value.Level, 1, MaxLevel);

    /// <summary>The part of the next level that is already paid.</summary>
    public float ProgressToNextLevel => Saved.Value.Progress;

    /// <summary>True if the player has not looked at it yet.</summary>
    public bool IsNew => Saved.Value.IsNew;

    /// <summary>The spare cards; -1 for an item that was never found.</summary>
    public int Cards => Level < 2 ? Saved.Value.Cards - 1 : Saved.Value.Cards;

    /// <summary>
    /// The cards that went into the levels up to now, with the one by which the player owns the item.
    /// </summary>
    public int SpentCards => SumCards(1, Level);

    public int TotalCards => Cards + SpentCards;

    public bool HasItem => TotalCards > 0;

    public bool HasSpareCards => Cards > 0;

    public int CardsDisplayCount => Cards + 1;

    public bool IsMaxLevel => Level == MaxLevel;

    public int RequiredCards => CostTable.GetRequiredCardsForLevel(Level + 1);

    public bool HasEnoughCardToUpgrade => !IsMaxLevel && Cards >= RequiredCards;

    public int UpgradeCost => CostTable.GetPriceForLevel(Level + 1);

    public bool HasEnoughCurrency => CostTable.PriceCurrency.CanAfford(UpgradeCost);

    public bool CanBeUpgraded => HasEnoughCardToUpgrade && HasEnoughCurrency;

    public int DustPerItem => CostTable.Dust;

    public int TotalDust => TotalCards * DustPerItem;

    public int RequiredDust => RequiredCards * DustPerItem;

    /// <summary>The part of <see cref="RequiredDust"/> that is already paid.</summary>
    public int InvestedDust => (int)MathF.Round(ProgressToNextLevel * RequiredDust);

    private IDataProperty<InventoryItemData> Saved =>
        _saved ??= DataSaveManager.Instance.GetProperty(
            $"inv_data_{Id}",
            new InventoryItemData { Cards = StartingCardsCount }
        );

    public abstract IItemStats GetStatsByLevel(int level);

    public int GetRequiredCardsForLevelFromCurrentLevel(int level) => SumCards(Level + 1, level);

    public bool HasRequiredCardsForLevel(int level) =>
        !IsMaxLevel && Cards >= GetRequiredCardsForLevelFromCurrentLevel(level);

    /// <summary>
    /// The price of all levels from the current one up to that, without the part that is already paid.
    /// </summary>
    public int GetUpgradeCostToLevel(int level)
    {
        var sum = IsMaxLevel ? 0 : -(int)(ProgressToNextLevel * UpgradeCost);
        for (var next = Level + 1; next <= level; next++)
            sum += CostTable.GetPriceForLevel(next);
        return sum;
    }

    public bool HasEnoughCurrencyForLevel(int level) => CostTable.PriceCurrency.CanAfford(GetUpgradeCostToLevel(level));

    public bool CanUpgradeToLevel(int level) => HasEnoughCurrencyForLevel(level) && HasRequiredCardsForLevel(level);

    /// <summary>
    /// The dust for all levels from the current one up to that, without the part that is already paid.
    /// </summary>
    public int GetDustCostToLevel(int level) => SumCards(Level + 1, level) * DustPerItem - InvestedDust;

    /// <summary>Adds cards. With the first card the player owns the item.</summary>
    public void AddCard(int value)
    {
        if (value < 1)
            return;

        var data = Saved.Value;
        var canUpgrade = data.IsNew && (HasEnoughCardToUpgrade || data.Cards + value >= RequiredCards);
        InventoryEvents.Instance.RaiseCardsAdded(new CardAddedInfo(this, value, data.IsNew, canUpgrade));
        ChangeCards(value);
    }

    /// <summary>Takes spare cards; the caller has made sure that there are enough.</summary>
    public void RemoveCard(int quantity) => ChangeCards(-quantity);

    /// <summary>Gives back cards that <see cref="RemoveCard"/> has taken.</summary>
    public void RestoreCards(int quantity) => ChangeCards(quantity);

    public void MarkAsNotNew()
    {
        Saved.Value.IsNew = false;
        Saved.Save();
    }

    /// <summary>Forgets the item: the player no longer has it.</summary>
    public void ResetData() => Saved.Value = new InventoryItemData();

    public void AddLevel(int value)
    {
        Saved.Value.Level = Math.Clamp(Level + value, 1, MaxLevel);
        Saved.Value.Progress = 0;
        Saved.Save();
    }

    public void RemoveLevel(int value)
    {
        var wasHigher = Level > 1;
        AddLevel(-value);
        // On the first level, the card by which the player owns the item counts as spare again. Without it, the item
        // would be gone together with its levels.
        if (wasHigher && Level == 1)
            RestoreCards(1);
    }

    /// <summary>Pays the price of the levels and rises by them. The caller has already paid their dust.</summary>
    /// <param name="progress">The levels to gain; the part beyond whole levels counts towards the next one.</param>
    public void Upgrade(float progress)
    {
        var levels = Math.Min((int)progress, MaxLevel - Level);
        // Without a whole level nothing is paid, and nothing of what was paid before comes back.
        Upgrade(levels, progress, Math.Max(0, GetUpgradeCostToLevel(Level + levels)));
    }

    /// <summary>The same for cards that may be enough only for a part of a level.</summary>
    internal void Upgrade(EnchantInfo enchantment) =>
        Upgrade(enchantment.Levels, enchantment.Levels + enchantment.Part, enchantment.Price);

    private void Upgrade(int levels, float progress, int price)
    {
        DataSaveManager.Instance.Together(() => Buy(levels, progress, price));
        Analytics.Economy.VirtualCurrencyPayment("equipment", "upgrade", 1, price, CostTable.PriceCurrency.Id);
    }

    private void Buy(int levels, float progress, int price)
    {
        CostTable.PriceCurrency.RemoveWithReverseAnimation(price);
        var data = Saved.Value;
        data.Progress = progress % 1;
        if (levels > 0)
        {
            // Until now, the card by which the player owns the item counted as spare.
            if (Level == 1)
                data.Cards--;
            data.Level = Level + levels;
        }
        InventoryEvents.Instance.RaiseItemUpgraded(CostTable.Rarity, Level);
        Saved.Save();
    }

    private int SumCards(int from, int to)
    {
        var sum = 0;
        for (var level = from; level <= to; level++)
            sum += CostTable.GetRequiredCardsForLevel(level);
        return sum;
    }

    private void ChangeCards(int change)
    {
        Saved.Value.Cards += change;
        Saved.Save();
    }
}

/// <summary>The same with the numbers of one kind of item.</summary>
public abstract class InventoryItemUpgrades<TStats> : InventoryItemUpgrades
    where TStats : IComparableStats<TStats>
{
    /// <summary>The numbers of each level, from the first.</summary>
    public IReadOnlyList<TStats> Rows { get; set; } = [];

    public TStats CurrentStats => Rows[Level - 1];

    public override IItemStats Stats => CurrentStats;

    public override int MaxLevel => Rows.Count;

    public override IItemStats GetStatsByLevel(int level) => Rows[level - 1];

    /// <summary>By how much the next level is better. It can't be called for items on their last level.</summary>
    public TStats GetNextLevelStatsDiff() => CurrentStats.GetDiff(Rows[Level]);
}

public sealed class InventoryItemUpgradesArmor : InventoryItemUpgrades<InventoryArmorStats>
{
    public override int Power => CurrentStats.Health;
}

public sealed class InventoryItemUpgradesBackpack : InventoryItemUpgrades<InventoryBackpackStats>
{
    public override int Power => CurrentStats.Capacity;
}

public sealed class InventoryItemUpgradesWeapon : InventoryItemUpgrades<InventoryWeaponStats>
{
    public override int Power => (int)(CurrentStats.AttackSpeed * CurrentStats.AttackDamage);
}

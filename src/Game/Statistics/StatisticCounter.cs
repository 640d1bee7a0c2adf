/*
 * Collects achievements from events and from timers, and sends them through Report, which adds to
 * the lifetime totals and then tells the unfinished quests. OnCreate fetches the saved totals,
 * which everything else needs; OnStart subscribes and starts the timers, and OnDestroy
 * unsubscribes and saves. Events cover upgrades, cards and caves. Worn sets and highly upgraded
 * items are polled instead, so that a quest hears of them even if nothing changes after it has
 * begun.
 */
using Torvik.Caves;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Quests;

namespace Torvik.Statistics;

/// <summary>Told of what the player achieves: adds it up over the player's whole life, and passes it on to the quests that run.</summary>
public sealed class StatisticCounter : MonoSingleton<StatisticCounter>
{
    private IDataProperty<StatisticData> _data = null!;

    public StatisticData Statistics => _data.Value;

    /// <summary>
    /// Empty without a quest manager, so the loops below simply do nothing.
    /// </summary>
    private static QuestCollection[] Running => QuestManager.Instance?.Collections ?? [];

    /// <summary>A piece has come into the backpack, or is lost again.</summary>
    public void CountOre(int pieces) => Statistics.AddOre(pieces);

    /// <summary>Something was achieved. Quests only ask for what happens while they run.</summary>
    public void Report(CollectableTypes type, int quantity = 1)
    {
        // The total grows even if no quest is running. Quests that are completed or of another
        // kind are passed over.
        Statistics.Add(type, quantity);
        foreach (var collection in Running)
        {
            foreach (var quest in collection.CurrentQuests)
            {
                if (quest is CollectableQuest { IsCompleted: false } running)
                    running.Collected(type, quantity);
            }
        }
    }

    /// <param name="kinds">All that the beaten enemy was.</param>
    public void AddKillStatistic(IReadOnlyList<QuestEnemyType> kinds)
    {
        // Kills go only to the quests; the lifetime totals are not touched here.
        foreach (var collection in Running)
        {
            foreach (var quest in collection.CurrentQuests)
            {
                if (quest is KillQuest { IsCompleted: false } running)
                    running.EnemyDied(kinds);
            }
        }
    }

    /// <summary>
    /// The totals are changed inside the StatisticData object and never assigned to the property
    /// anew, so they are saved explicitly: by timer, on pause, on quit and on destruction.
    /// </summary>
    public void Save() => _data.Save();

    protected override void OnCreate()
    {
        base.OnCreate();
        _data = DataSaveManager.Instance.GetProperty("player_Statistics", new StatisticData());
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayerFacade.Follow(this, Watch, Unwatch);
        InventoryEvents.Instance.CardsAdded += OnCardsAdded;
        InventoryEvents.Instance.ItemUpgraded += OnItemUpgraded;
        CaveLoadSettings.OnAnyUnlocked += CountCaves;
        // Catches up on caves that were unlocked before this object began to listen.
        CountCaves();
        Every(5, Save, real: true);
        Every(1, CountWornSet);
        Every(1, CountBestItems);
    }

    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        Save();
    }

    protected override void OnQuit()
    {
        base.OnQuit();
        Save();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Undoes the subscriptions of OnStart one by one. A handler left behind would still be
        // called after this object is gone, so each one added there needs its counterpart here.
        InventoryEvents.Instance.CardsAdded -= OnCardsAdded;
        InventoryEvents.Instance.ItemUpgraded -= OnItemUpgraded;
        CaveLoadSettings.OnAnyUnlocked -= CountCaves;
        Save();
    }

    private void Watch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged += OnPickaxeUpgraded;
        player.WeaponUpgrade.LevelChanged += OnWeaponUpgraded;
        // Only copies the levels, without a report: upgrades made earlier are no news to a quest.
        ReadLevels(player);
    }

    private void Unwatch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged -= OnPickaxeUpgraded;
        player.WeaponUpgrade.LevelChanged -= OnWeaponUpgraded;
    }

    private void OnPickaxeUpgraded()
    {
        ReadLevels(PlayerFacade.Instance!);
        Report(CollectableTypes.PickaxeUpgrades);
    }

    private void OnWeaponUpgraded()
    {
        ReadLevels(PlayerFacade.Instance!);
        Report(CollectableTypes.WeaponUpgrades);
    }

    /// <summary>
    /// Overwrites both numbers with the present levels instead of adding to them, so it may be
    /// repeated at will.
    /// </summary>
    private void ReadLevels(PlayerFacade player) =>
        (Statistics.PickaxeUpgrades, Statistics.WeaponUpgrades) = (
            player.PickaxeUpgrade.Level,
            player.WeaponUpgrade.Level
        );

    private void OnCardsAdded(CardAddedInfo info)
    {
        // Cards of the three higher rarities are reported twice: 3 epic cards give 3 to
        // CollectCards and 3 to CollectCardsEpic. Others count only here.
        Report(CollectableTypes.CollectCards, info.ValueAdded);
        if (info.Upgrades.CostTable.Rarity == Rarity.Rare)
            Report(CollectableTypes.CollectCardsRare, info.ValueAdded);
        else if (info.Upgrades.CostTable.Rarity == Rarity.Epic)
            Report(CollectableTypes.CollectCardsEpic, info.ValueAdded);
        else if (info.Upgrades.CostTable.Rarity == Rarity.Legendary)
            Report(CollectableTypes.CollectCardsLegendary, info.ValueAdded);
    }

    private void OnItemUpgraded(Rarity rarity, int level)
    {
        Report(CollectableTypes.UpgradeItems);
        if (rarity == Rarity.Common)
            return;
        // Common has returned above. The last arm takes whatever is neither Rare nor Epic, so a
        // new rarity would be counted as Legendary.
        Report(
            rarity switch
            {
                Rarity.Rare => CollectableTypes.UpgradeItemsRare,
                Rarity.Epic => CollectableTypes.UpgradeItemsEpic,
                _ => CollectableTypes.UpgradeItemsLegendary,
            }
        );
    }

    /// <summary>Whoever wears one already when a quest begins to ask for it need not dress anew.</summary>
    private void CountWornSet()
    {
        if (PlayerFacade.Instance?.Inventory is not { } worn)
            return;
        InventoryItemSlot[] set = [worn.ArmorSlot, worn.BootsSlot, worn.HelmetSlot];
        var rarity = set[0].Item?.Rarity;
        // One piece of another rarity, or one empty slot beside filled ones, ends it here. Three
        // empty slots do pass, as null equals null, but then match no branch below.
        if (!Array.TrueForAll(set, slot => slot.Item?.Rarity == rarity))
            return;
        if (rarity == Rarity.Rare)
            Report(CollectableTypes.EquipItemsRare);
        else if (rarity == Rarity.Epic)
            Report(CollectableTypes.EquipItemsEpic);
        else if (rarity == Rarity.Legendary)
            Report(CollectableTypes.EquipItemsLegendary);
    }

    /// <summary>Nor has whoever has brought something so far already to improve it once more.</summary>
    private void CountBestItems()
    {
        // Flags rather than counts, so a pass reports each type at most once: two items at level
        // 5, one of them legendary, give one report of each.
        var (isAny, isLegend) = (false, false);
        foreach (var item in InventoryItemsCollection.Instance.List)
        {
            if (item.Upgrades.Level < 5)
                continue;
            isAny = true;
            isLegend |= item.Rarity == Rarity.Legendary;
        }
        if (isAny)
            Report(CollectableTypes.UpgradeItemsToLevel5);
        if (isLegend)
            Report(CollectableTypes.UpgradeLegendaryToLevel5);
    }

    private void CountCaves()
    {
        var count = 1 + CaveLoadSettingsCollection.Instance.List.Count(static cave => cave.IsUnlocked);
        // Only the growth since the stored count is reported: with 3 stored and 3 caves of the
        // list unlocked, count is 4 and fresh is 1. Calling it again without a new cave gives 0
        // and no report, so the call in OnStart does no harm.
        var fresh = count - Statistics.UnlockedCaves;
        Statistics.UnlockedCaves = count;
        if (fresh > 0)
            Report(CollectableTypes.UnlockCaves, fresh);
    }
}

using Torvik.Caves;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Items;

namespace Torvik.Quests;

/// <summary>
/// Hears of everything that the player achieves. It adds that up over the player's whole life, and tells the running
/// quests.
/// </summary>
public sealed class StatisticCounter : MonoSingleton<StatisticCounter>
{
    private const int HighLevel = 5;

    private IDataProperty<StatisticData> _data = null!;

    public StatisticData Statistics => _data.Value;

    private static QuestCollection[] Running => QuestManager.Instance?.Collections ?? [];

    /// <summary>
    /// What quests call the set of armour, boots and helmet that the player wears; null unless all three are equally
    /// rare.
    /// </summary>
    private static CollectableTypes? WornSet
    {
        get
        {
            if (PlayerFacade.Instance?.Inventory is not { } worn)
                return null;
            var rarity = worn.ArmorSlot.Item?.Rarity;
            if (worn.BootsSlot.Item?.Rarity != rarity || worn.HelmetSlot.Item?.Rarity != rarity)
                return null;
            return rarity switch
            {
                Rarity.Rare => CollectableTypes.EquipItemsRare,
                Rarity.Epic => CollectableTypes.EquipItemsEpic,
                Rarity.Legendary => CollectableTypes.EquipItemsLegendary,
                _ => null,
            };
        }
    }

    /// <summary>
    /// Counts pieces of ore that have come into the backpack. The number is negative for pieces that are lost again.
    /// </summary>
    public void CountOre(int pieces) => Statistics.AddOre(pieces);

    /// <summary>Counts an achievement. Quests only count what happens while they run.</summary>
    public void Report(CollectableTypes type, int quantity = 1)
    {
        Statistics.Add(type, quantity);
        Tell(type, quantity, isNew: true);
    }

    /// <param name="kinds">All kinds to which the beaten enemy belonged.</param>
    public void AddKillStatistic(IReadOnlyList<QuestEnemyType> kinds)
    {
        foreach (var collection in Running)
        {
            foreach (var quest in collection.CurrentQuests)
            {
                if (quest is KillQuest { IsCompleted: false } running)
                    running.EnemyDied(kinds);
            }
        }
    }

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
        CountCaves();
        Every(5, Save, real: true);
        Every(1, TellWhatIsThere);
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
        InventoryEvents.Instance.CardsAdded -= OnCardsAdded;
        InventoryEvents.Instance.ItemUpgraded -= OnItemUpgraded;
        CaveLoadSettings.OnAnyUnlocked -= CountCaves;
        Save();
    }

    /// <param name="isNew">
    /// False if it was achieved earlier. Then only quests hear of it that ask how much there is in all.
    /// </param>
    private static void Tell(CollectableTypes type, int quantity, bool isNew)
    {
        foreach (var collection in Running)
        {
            foreach (var quest in collection.CurrentQuests)
            {
                if (
                    quest is CollectableQuest { IsCompleted: false } running
                    && (isNew || running.ReplaceValueOnCollect)
                )
                    running.Collected(type, quantity);
            }
        }
    }

    private void Watch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged += OnPickaxeUpgraded;
        player.WeaponUpgrade.LevelChanged += OnWeaponUpgraded;
        player.Inventory.Controller.ItemEquipped += OnItemEquipped;
        ReadLevels(player);
    }

    private void Unwatch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged -= OnPickaxeUpgraded;
        player.WeaponUpgrade.LevelChanged -= OnWeaponUpgraded;
        player.Inventory.Controller.ItemEquipped -= OnItemEquipped;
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

    private void ReadLevels(PlayerFacade player) =>
        (Statistics.PickaxeUpgrades, Statistics.WeaponUpgrades) = (
            player.PickaxeUpgrade.Level,
            player.WeaponUpgrade.Level
        );

    private void OnCardsAdded(CardAddedInfo info)
    {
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
        if (level >= HighLevel)
            Report(CollectableTypes.UpgradeItemsToLevel5);
        if (rarity == Rarity.Common)
            return;
        Report(
            rarity switch
            {
                Rarity.Rare => CollectableTypes.UpgradeItemsRare,
                Rarity.Epic => CollectableTypes.UpgradeItemsEpic,
                _ => CollectableTypes.UpgradeItemsLegendary,
            }
        );
        if (rarity == Rarity.Legendary && level >= HighLevel)
            Report(CollectableTypes.UpgradeLegendaryToLevel5);
    }

    /// <summary>
    /// Called when the player has put something on. That doesn't count in a match, to which everybody comes dressed.
    /// </summary>
    private void OnItemEquipped()
    {
        if (NetworkRunner.Current is null && WornSet is { } set)
            Report(set);
    }

    /// <summary>
    /// Tells the quests what the player already wears and has upgraded. He need not do it again for a quest that begins
    /// later.
    /// </summary>
    private void TellWhatIsThere()
    {
        if (WornSet is { } set)
            Tell(set, 1, isNew: false);
        var best = InventoryItemsCollection
            .Instance.List.Where(static item => item.Upgrades.Level >= HighLevel)
            .ToList();
        Tell(CollectableTypes.UpgradeItemsToLevel5, best.Count, isNew: false);
        var legends = best.Count(static item => item.Rarity == Rarity.Legendary);
        Tell(CollectableTypes.UpgradeLegendaryToLevel5, legends, isNew: false);
    }

    private void CountCaves()
    {
        var count = 1 + CaveLoadSettingsCollection.Instance.List.Count(static cave => cave.IsUnlocked);
        var fresh = count - Statistics.UnlockedCaves;
        Statistics.UnlockedCaves = count;
        if (fresh > 0)
            Report(CollectableTypes.UnlockCaves, fresh);
    }
}

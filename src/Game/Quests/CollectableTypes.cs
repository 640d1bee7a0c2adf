namespace Torvik.Quests;

/// <summary>What the player can achieve besides beating enemies. Each is reported where it happens.</summary>
public enum CollectableTypes
{
    BuiltBridges,
    OpenChests,
    ExtractOres,
    WeaponUpgrades,
    PickaxeUpgrades,
    SkillUpgrades,
    UnlockCaves,
    RelicCompleted,
    GetCoins,
    SellOres,
    RelicParts,

    /// <summary>A building that sends out enemies has been destroyed.</summary>
    EnemySpawner,
    CollectCards,
    CollectCardsRare,
    CollectCardsEpic,
    CollectCardsLegendary,
    UpgradeItems,

    /// <summary>A piece of equipment has reached the fifth level or a higher one.</summary>
    UpgradeItemsToLevel5,

    /// <summary>The player wears armour, boots and a helmet that are all rare.</summary>
    EquipItemsRare,

    /// <summary>The player wears armour, boots and a helmet that are all epic.</summary>
    EquipItemsEpic,
    VisitBonusCave,
    UpgradeItemsRare,
    UpgradeItemsEpic,
    UpgradeItemsLegendary,
    UpgradeLegendaryToLevel5,

    /// <summary>The player wears armour, boots and a helmet that are all legendary.</summary>
    EquipItemsLegendary,

    /// <summary>The player has left a room that was opened with a key.</summary>
    CompleteBonusLocation,

    /// <summary>The player has paid for something that the village lacked.</summary>
    BuildInTown,

    /// <summary>The player has hired a mercenary.</summary>
    Mercenary,

    /// <summary>The player has gone to a match.</summary>
    ArenaVisit,
}

namespace Torvik.Quests;

/// <summary>What the player achieves besides beating somebody. Each is reported where it happens.</summary>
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

    /// <summary>A building that sends enemies has fallen.</summary>
    EnemySpawner,
    CollectCards,
    CollectCardsRare,
    CollectCardsEpic,
    CollectCardsLegendary,
    UpgradeItems,

    /// <summary>Something to wear has come to the fifth level or beyond.</summary>
    UpgradeItemsToLevel5,

    /// <summary>Armour, boots and helmet are all rare.</summary>
    EquipItemsRare,

    /// <summary>They are all epic.</summary>
    EquipItemsEpic,
    VisitBonusCave,
    UpgradeItemsRare,
    UpgradeItemsEpic,
    UpgradeItemsLegendary,
    UpgradeLegendaryToLevel5,

    /// <summary>Armour, boots and helmet are all legendary.</summary>
    EquipItemsLegendary,

    /// <summary>The player has left a room that a key had opened.</summary>
    CompleteBonusLocation,

    /// <summary>Something that the village lacked has been paid for.</summary>
    BuildInTown,

    /// <summary>Somebody has been hired.</summary>
    Mercenary,

    /// <summary>The player has gone to a match.</summary>
    ArenaVisit,
}

namespace Torvik.Content.Rules.Tests;

/// <summary>The rooms of src/Game, the second words of its namespaces: "Hero" of "Torvik.Hero.Attacks".</summary>
internal static class Rooms
{
    /// <summary>Each knows only those before it.</summary>
    public static readonly string[] InOrder =
    [
        // All others stand on these: a feature in them would tie all features to it.
        .. "States Localization Controls Ui".Split(' '),
        // What fights, finds and reports are made of.
        .. "Conditions Statistics Economy HardMode Commentary Combat Analytics Performance Lighting".Split(' '),
        .. "Items Dialogues Collectables".Split(' '),
        // The player.
        .. "Followers Hero".Split(' '),
        // The world around him.
        .. "Places Cameras Monetization Mining Manipulators Caves Enemies".Split(' '),
        // What he has, sees and wins in all of it.
        .. "Equipment Hud Levels StandingStill Shop Travel Minimap Music Quests Luck Skills Pass".Split(' '),
        // How a game begins, alone and with others.
        .. "Privacy Boot Multiplayer".Split(' '),
        // Features and places that few others need.
        .. "Turbo Drills Honours Guidance Strolling Locations Town Tavern Machines Relics Bosses Rover".Split(' '),
        // Testers reach everything.
        "DevTools",
    ];

    /// <summary>What knows a later room all the same.</summary>
    public static readonly string[] Exceptions =
    [
        // The player alone knows where he is, what he wears and how strong he is.
        "Followers.TransformCopy uses Hero.PlayerFacade",
        "Economy.MilestoneRewardConfig uses Hero.PlayerFacade",
        "Combat.EffectsHandler uses Hero.PlayerFacade",
        "Combat.EffectsHandler uses Hero.Stats.PlayerStatisticsHandler",
        "Combat.TeamManager uses Hero.PlayerFacade",
        "Analytics.GameEvents uses Hero.PlayerFacade",
        "Analytics.GameEvents uses Hero.Attacks.PlayerAttack",
        "Analytics.GameEvents uses Hero.Attacks.PlayerCombat",
        "Items.InventoryItem uses Hero.PlayerFacade",
        "Items.InventoryItem uses Hero.PlayerInventory",
        // Things that have no purse are told over his head.
        "Economy.CurrencyNodeExtensions uses Items.Prize",
        "Economy.CurrencyNodeExtensions uses Items.Rarity",
        "Economy.CurrencyNodeExtensions uses Hero.PlayerFacade",
        "Economy.CurrencyNodeExtensions uses Hero.Presence.PlayerGains",
        // What is achieved, paid or tried out is told on the spot.
        "Economy.UpgradeNode uses Analytics.Economy",
        "Analytics.AnalyticsDebugUser uses DevTools.DebugLocker",
        "Analytics.AnalyticsDebugUser uses DevTools.DebugWindow",
        "Items.Backpack uses Quests.StatisticCounter",
        "Hero.Attacks.PlayerMining uses Enemies.Targets.Offences",
        "Enemies.Enemy uses Quests.StatisticCounter",
        "Enemies.Buildings.EnemyBuilding uses Quests.StatisticCounter",
        // A remark knows when it is out of place.
        "Commentary.VoiceEvents uses Places.CaveTrigger",
        "Commentary.VoiceEvents uses Minimap.MinimapUi",
        "Commentary.VoiceSoundsGeneric uses Hero.PlayerFacade",
        "Commentary.VoiceSoundsGeneric uses Town.Townsperson",
        // So does what comes into the picture by itself, or is in its way.
        "Conditions.ShownWhile uses Places.CaveTrigger",
        "Hero.PlayerFacade uses Enemies.Zones.CombatZoneRegister",
        "Places.SeeThrough uses Enemies.Enemy",
        "Places.SeeThrough uses Enemies.Attacks.Skirmish",
        "Cameras.GreatMoment uses Caves.CaveModel",
        "Cameras.GreatMoment uses Travel.TeleportController",
        "Monetization.TorvikBannerController uses Luck.ChestInReach",
        "Monetization.TorvikBannerController uses Luck.ChestPanel",
        "Monetization.TorvikBannerController uses Luck.ChestWish",
        "Monetization.TorvikBannerController uses Multiplayer.MultiplayerGame",
        "Enemies.Zones.Rewards.CombatZoneChestReward uses Hud.Attention",
        "Hud.Attention uses Luck.ChestRewardDropper",
        "Hud.Attention uses Multiplayer.MultiplayerGame",
        "Hud.InventoryCollectedView uses Skills.BesideBelt",
        "Hud.StaysInPicture uses Turbo.TurboModeAdPanel",
        "Hud.StillBehindScreens uses Travel.TeleportController",
        "Hud.StillBehindScreens uses Drills.FireDrill",
        "Shop.PromoPanel uses Town.Townsperson",
        "Boot.LoadingPage uses Multiplayer.ConnectingWindow",
        // One thing leads to a screen, or goes by it.
        "Items.InventoryItemCostTable uses Equipment.InventoryView",
        "Collectables.CardSetCollectable uses Hud.InventoryCollectedView",
        "Collectables.InventoryItemCollectable uses Hud.InventoryCollectedView",
        "Hero.Spawning.PlayerDiedBehaviour uses Monetization.AdsConfig",
        "Hero.Spawning.PlayerDiedBehaviour uses StandingStill.PlayerUiTriggerInteractor",
        "Caves.CaveHubSwitch uses StandingStill.UiTrigger",
        "Caves.CaveLoading uses Boot.LoadingPage",
        "Hud.PauseMenu uses Honours.HonoursBook",
        "Shop.ShopPanel uses Pass.PassPanel",
        // Camps and waypoints are on the map, and what was dropped in a cave goes with it.
        "Collectables.CollectableDropper uses Caves.CaveLoader",
        "Enemies.Zones.CombatZone uses Minimap.MinimapDiscoverIconMarker",
        "Travel.WayPointTransform uses Minimap.MinimapMarker",
        // Matches have rules of their own.
        "Analytics.GameEvents uses Multiplayer.MultiplayerGameConfig",
        "Hero.InventoryLoader uses Multiplayer.LocalPlayerData",
        "Hero.Spawning.PlayerDiedBehaviour uses Multiplayer.NetworkMapGameFlow",
        "Enemies.Enemy uses Multiplayer.RegisterToRangedEnemies",
        "Enemies.Attacks.Skirmish uses Multiplayer.GameStateController",
        "Hud.BackpackOreDisplay uses Multiplayer.MultiplayerPlayerSetter",
        "StandingStill.UiTrigger uses Multiplayer.Bot",
        "Travel.WorldBottom uses Multiplayer.GameStateController",
        "Boot.SdkInitializer uses Multiplayer.MultiplayerGame",
        // Newcomers are led by the hand.
        "Travel.TeleportTrigger uses Guidance.FirstWayHome",
        "Travel.WayBack uses Guidance.FirstTrip",
        "Travel.WayBack uses Guidance.FirstWelcome",
        "Guidance.FirstTrip uses Town.Blacksmith",
        "Guidance.FirstWelcome uses Town.Townsperson",
    ];
}

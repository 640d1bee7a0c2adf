namespace Torvik.Content.Rules.Tests;

/// <summary>
/// The rooms of the game. A room is a folder of src/Game: "Hero" has all of "Torvik.Hero" and "Torvik.Hero.Attacks".
/// </summary>
internal static class Rooms
{
    /// <summary>A class uses only classes from its own room and from those before it.</summary>
    public static readonly string[] InOrder =
    [
        // All others use these. If one of them used a feature, all others would depend on that feature.
        .. "States Localization Controls Ui".Split(' '),
        // The parts of which fights, finds and reports are made.
        .. "Conditions Statistics Economy HardMode Commentary Combat Analytics Performance Lighting".Split(' '),
        .. "Items Dialogues Collectables".Split(' '),
        // The player.
        .. "Followers Hero".Split(' '),
        // The world around the player.
        .. "Places Cameras Monetization Mining Manipulators Caves Enemies".Split(' '),
        // What the player has, sees and wins there.
        .. "Equipment Hud Levels StandingStill Shop Travel Minimap Music Quests Luck Skills Pass".Split(' '),
        // How a game begins, alone and with others.
        .. "Privacy Boot Multiplayer".Split(' '),
        // Features and places that few others need.
        .. "Turbo Drills Honours Guidance Strolling Locations Town Tavern Machines Relics Bosses Rover".Split(' '),
        // Testers' tools reach everything.
        "DevTools",
    ];

    /// <summary>Classes that use a later room all the same, because any other way would be harder to read.</summary>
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
        // Gains that have no purse on the screen are shown over the player's head.
        "Economy.CurrencyNodeExtensions uses Items.Prize",
        "Economy.CurrencyNodeExtensions uses Items.Rarity",
        "Economy.CurrencyNodeExtensions uses Hero.PlayerFacade",
        "Economy.CurrencyNodeExtensions uses Hero.Presence.PlayerGains",
        // Achievements, payments, blows and cheats are reported where they happen.
        "Economy.UpgradeNode uses Analytics.Economy",
        "Analytics.AnalyticsDebugUser uses DevTools.DebugLocker",
        "Analytics.AnalyticsDebugUser uses DevTools.DebugWindow",
        "Items.Backpack uses Quests.StatisticCounter",
        "Hero.Attacks.PlayerMining uses Enemies.Targets.Offences",
        "Enemies.Enemy uses Quests.StatisticCounter",
        "Enemies.Buildings.EnemyBuilding uses Quests.StatisticCounter",
        // Remarks are only made where they fit.
        "Commentary.VoiceEvents uses Places.CaveTrigger",
        "Commentary.VoiceEvents uses Minimap.MinimapUi",
        "Commentary.VoiceSoundsGeneric uses Hero.PlayerFacade",
        "Commentary.VoiceSoundsGeneric uses Town.Townsperson",
        // What appears by itself waits until nothing else needs the player's eye, or makes room for it.
        "Conditions.ShownWhile uses Places.CaveTrigger",
        "Hero.PlayerFacade uses Enemies.Zones.CombatZoneRegister",
        "Hero.Stats.PlayerHealthPresenterController uses Enemies.Zones.CombatZoneRegister",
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
        // These open a screen from a later room, or depend on one that is open.
        "Items.InventoryItemCostTable uses Equipment.InventoryView",
        "Collectables.CardSetCollectable uses Hud.InventoryCollectedView",
        "Collectables.InventoryItemCollectable uses Hud.InventoryCollectedView",
        "Hero.Spawning.PlayerDiedBehaviour uses Monetization.AdsConfig",
        "Hero.Spawning.PlayerDiedBehaviour uses StandingStill.PlayerUiTriggerInteractor",
        "Caves.CaveHubSwitch uses StandingStill.UiTrigger",
        "Caves.CaveLoading uses Boot.LoadingPage",
        "Hud.PauseMenu uses Honours.HonoursBook",
        "Shop.ShopPanel uses Pass.PassPanel",
        // Camps and waypoints are on the map. Rocks and what was dropped belong to the cave that is loaded.
        "Mining.RocksGenerator uses Caves.CaveLoader",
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
        "Boot.ConnectionStart uses Multiplayer.MultiplayerGame",
        // New players are guided.
        "Travel.TeleportTrigger uses Guidance.FirstWayHome",
        "Travel.WayBack uses Guidance.FirstTrip",
        "Travel.WayBack uses Guidance.FirstWelcome",
        "Guidance.FirstTrip uses Town.Blacksmith",
        "Guidance.FirstWelcome uses Town.Townsperson",
    ];
}

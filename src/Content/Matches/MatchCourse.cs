using Torvik.Content.Cameras;
using Torvik.Content.Economy;
using Torvik.Content.Hero;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Hero.Stats;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Music;
using Torvik.Shop;

namespace Torvik.Content.Matches;

/// <summary>What every match has: players who come in, a start, an end, and tools for one night.</summary>
public static class MatchCourse
{
    // The saved values that a match leaves alone: tickets, the season, the player's name and which match was
    // interrupted; purchases, films and hints that were seen, and the player's settings.
    private static readonly string[] Saved =
    [
        "currency_tickets_",
        "level_night_shift_",
        "multiplayer_",
        "delivered_purchases",
        "film_owed_",
        "total_rewarded_",
        "met_",
        "last_Selected_Language",
        "SoundsControllerIsAudioOn",
        "VoiceIsOn",
        "Skills_Side",
    ];

    // No player drinks himself through the night with the tea that he has put by.
    private static readonly string[] Tea = ["currency_tea_"];

    // Skills, what hangs on the belt, habits, frenzies, boosts and tea.
    private static readonly string[] Advantages =
    [
        .. Tea,
        "skills_",
        "slot_",
        "upgrade_second_cup_",
        "upgrade_long_breath_",
        "turbo_mode_unlocked",
        "boost_",
    ];

    /// <summary>The cups of tea that each player has: as many as a bot has on average.</summary>
    private const int Cups = 2;

    /// <summary>
    /// In a match together, the player may bring along the gear of which he is proud. It hardly makes him stronger, so
    /// nobody wins by it.
    /// </summary>
    public static PlayerStatsModificationConfig GearOfFellows =>
        Assets.Asset<PlayerStatsModificationConfig>(static gear =>
            (gear.WeaponDamageMultiplier, gear.PickaxeDamageMultiplier) = (.05f, .05f)
        );

    /// <summary>
    /// In a match against each other, gear is only worn: the match decides, and not what somebody has at home.
    /// </summary>
    public static PlayerStatsModificationConfig GearOfRivals =>
        Assets.Asset<PlayerStatsModificationConfig>(static gear => gear.Share = 0);

    /// <summary>
    /// The things that a match needs beside its place: the cameras, the music, everything that hangs over people's
    /// heads, and the controls.
    /// </summary>
    /// <inheritdoc cref="MatchHud.Controls"/>
    public static IEnumerable<GameObject> Surroundings(float bossBars) =>
        [GameplayCameras.Cameras(), Music(), GameHud.WorldElements(), MatchHud.Controls(bossBars), MainScene.Bottom()];

    /// <summary>The music of the night, until an enemy comes who has brought his own.</summary>
    private static GameObject Music() =>
        new("Music")
        {
            new BackgroundMusicPlayer(),
            GameLoops.NightMusic.ToBackground(out var night, volume: .55f),
            new BackgroundMusicAutomaticPlayer { BackgroundMusics = [night] },
        };

    /// <param name="starts">The places where players begin and wake, in turn.</param>
    /// <param name="waves">
    /// Tells how far the players have come, for the summary. Null for matches without waves.
    /// </param>
    /// <param name="parts">
    /// The parts of this kind of match: map behaviours, and the end invoker that decides it.
    /// </param>
    public static GameObject Build(IEnumerable<Vector2> starts, Func<WavesView>? waves = null, params Component[] parts)
    {
        // Players who play against each other begin with the same.
        var areRivals = parts.OfType<PvpNetworkMapEndInvoker>().Any();
        var flow = new GameObject("Flow")
        {
            new NetworkObject(),
            new NetworkMatchInfo { Season = LevelNodes.NightShift },
            new NetworkMapGameFlow { OverState = ScreenStates.Cutscene },
        };
        foreach (var part in parts)
            flow.Add(part);
        return new("Course")
        {
            new MatchProgress { Saved = Saved, LeftAtHome = areRivals ? Advantages : Tea },
            new GameObject("Players")
            {
                new NetworkObject(),
                new GameStateController { Player = MatchPlayers.MatchPlayer },
                new BotSpawner { BotPrefab = BotDiggers.BotDigger, ShoppingLists = areRivals ? ShoppingLists.All : [] },
                starts.Select(static place => new GameObject("Start", at: new(place.X, .2f, place.Y))
                {
                    new PlayerSpawnPoint(),
                }),
            },
            flow,
            new OreFactory { Collection = MatchOres.All },
            Summary(waves),
            MatchHud.Pause(),
            HealingTea.Cup(shop: null),
            new MultiplayerPlayerSetter
            {
                MultiplayerCurrency = Currencies.MatchCoins,
                AttackUpgrade = MatchUpgrades.Weapon,
                MineUpgrade = MatchUpgrades.Pickaxe,
                BackpackUpdate = MatchUpgrades.Backpack,
                Gear = areRivals ? GearOfRivals : GearOfFellows,
                Cups = Cups,
            },
        };
    }

    private static GameObject Summary(Func<WavesView>? waves)
    {
        var over = MatchOverScreen.Build(out var outcome);
        var stars = MatchOverScreen.RewardBanner("star", out var reward);
        var breakfast = MatchSummaryScreen.Build(out var summary);
        return new GameObject("Summary")
        {
            new MultiplayerSummaryView
            {
                Outcome = outcome,
                OutcomeState = ScreenStates.MatchOver,
                Reward = reward,
                Summary = summary,
                SummaryState = ScreenStates.MatchSummary,
                Waves = waves,
            },
            new CountsFilms(),
        }[over, stars, breakfast];
    }
}

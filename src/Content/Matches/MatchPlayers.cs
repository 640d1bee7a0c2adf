using Sessions;
using Torvik.Caves;
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Content.Hero;
using Torvik.Content.Skills;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Healing;
using Torvik.Hero.Presence;
using Torvik.Hero.Spawning;
using Torvik.Hero.Stats;
using Torvik.Items;
using Torvik.Mining;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Skills;
using Torvik.Travel;
using Torvik.Turbo;

namespace Torvik.Content.Matches;

/// <summary>The digger among others.</summary>
[Content]
public static class MatchPlayers
{
    /// <summary>
    /// Components that save, collect, or answer to keys and buttons: only the player's own digger has them, not the
    /// copies of others.
    /// </summary>
    internal static readonly Type[] OnlyForPlayer =
    [
        typeof(BackpackDataLoader),
        typeof(Collector),
        typeof(InventoryLoader),
        typeof(MilestoneCeremony),
        typeof(MultiplayerAdditionalHealthUpgrade),
        typeof(NetworkCurrencyForKillCollector),
        typeof(PickupDrops),
        typeof(PlayerMoveIndicator),
        typeof(PlayerParticles),
        typeof(PlayerRangeIndicator),
        typeof(PlayerSkillsManager),
        typeof(PlayerTargetSelector),
        typeof(PlayerTurboMode),
        typeof(TeaFlask),
    ];

    /// <summary>
    /// Components that a match lacks: what happens there does not follow anybody home, and nobody takes a break there.
    /// </summary>
    internal static readonly Type[] OnlyAtHome =
    [
        typeof(PlayerDefaultRespawn),
        typeof(PlayerHealthSaver),
        typeof(PlayerIdleBehaviour),
        typeof(RestInTown),
        typeof(RuneHandAnchor),
        typeof(TeleportTrigger),
    ];

    [Unseen]
    public static GameObject MatchPlayer()
    {
        var player = Players.Player().Without(OnlyAtHome);
        player.Need<BackpackDataLoader>().SaveDataKey = SavedSession.OreId;
        player.Add(new NetworkObject { OnLeave = LeaveRule.Hold, OnlyForPlayer = OnlyForPlayer });
        // Comes before the digger gets its side: a player who has one already stays where he is.
        player.Add(new SparedOnReturn());
        player.Add(new PlayerController());
        player.Add(new NetworkPlayerRespawn { RespawnState = ScreenStates.Death });
        player.Add(new SharedSkills { Collection = Lessons.All });
        player.Add(new MultiplayerPlayerStatsSetter());
        player.Add(new MultiplayerAdditionalHealthUpgrade { HealthUpgradeNode = MatchUpgrades.Health });
        player.Add(new NetworkCurrencyForKillCollector());
        player.Add(new NamePlatePresenter { Pool = NamePlates.Pool });
        player.Add(new TeamMember());
        player.Add(new OwnColors());
        player.Add(new NetworkPlayerHealthColor { LocalColor = Palette.Health });
        player.TakeSides();
        return player;
    }
}

using Torvik.Combat;
using Torvik.Enemies;
using Torvik.Hero;
using Torvik.Hero.Attacks;
using Torvik.Hero.Reactions;
using Torvik.Items;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.Skills;
using Torvik.StandingStill;

namespace Torvik.Content.Matches;

/// <summary>Takes the place of a digger who hasn't come.</summary>
[Content]
public static class BotDiggers
{
    /// <summary>How far a bot sees, in world units: as much as the picture shows round a player.</summary>
    private const float Sight = 13;

    /// <summary>
    /// Components that a bot lacks: nobody sits in front of it who could read, listen, choose or be rewarded.
    /// </summary>
    private static readonly Type[] OnlyForPeople =
    [
        .. MatchPlayers.OnlyForPlayer.Except([typeof(MultiplayerAdditionalHealthUpgrade), typeof(PickupDrops)]),
        typeof(CallToArms),
        typeof(MultiplayerPlayerStatsSetter),
        typeof(NetworkObject),
        typeof(PlayerController),
        typeof(NetworkPlayerRespawn),
        typeof(PlayerUiTriggerInteractor),
        typeof(SharedSkills),
    ];

    [Unseen]
    public static GameObject BotDigger()
    {
        var bot = MatchPlayers.MatchPlayer().Without(OnlyForPeople);
        bot.Name = "Bot";
        bot.Add(
            new NavAgent
            {
                Speed = 7.5f,
                Acceleration = 90,
                StoppingDistance = .3f,
                AutoBraking = false,
            }
        );
        bot.Add(new NavMeshMovement());
        bot.Add(new BotRespawnBehaviour());
        bot.Add(new InventoryRandomizer());
        bot.Add(Eyes("Enemies that it sees", WorldLayers.Enemies).Out(out TriggerDetector enemies));
        bot.Add(Eyes("Rocks that it sees", WorldLayers.Rocks).Out(out TriggerDetector rocks));
        bot.Add(
            new Bot
            {
                EnemyDetector = enemies,
                RockDetector = rocks,
                MiningDetector = bot.GetInChildren<PlayerAttackRangeDetector>()!.MiningHitDetector,
            }
        );
        bot.Add(new BotAvatar());
        bot.Add(new NetworkCurrencyForKillCollector { IsPlayer = false });
        bot.Add(new SellAndUpgradeHelper());
        bot.Add(new BotFinds());
        bot.Add(new BotAttention());
        bot.Add(BotMind.Make());
        return bot;
    }

    private static GameObject Eyes(string name, int watched) =>
        new GameObject(name, at: new(0, 1, 0), layer: WorldLayers.Detectors)
        {
            new SphereCollider { Radius = Sight, IsTrigger = true },
            new TriggerDetector { Mask = Layers.Mask(watched) },
            new LetsBystandersBe(),
        }.With(OpposingSides.TakeSides);

    /// <summary>Keeps bots from taking a sleeping guard for an enemy. A bot that wakes one notices it.</summary>
    private sealed class LetsBystandersBe : Component, IGameObjectFilter
    {
        public bool IsPassing(GameObject candidate) => candidate.Get<ITeamMember>()?.Team != TeamManager.Bystanders;
    }
}

/*
 * Waits until its rock breaks, then pays the team that struck last: bots have the money added
 * directly, the local player gets a pooled collectable at this spot.
 */
using Torvik.Collectables;
using Torvik.Combat;
using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>Money that lay below a rock: each player of the team that has broken it finds some.</summary>
public sealed class MultiplayerRockReward : Component
{
    public required MultiplayerRock Rock { get; init; }
    public required CurrencyNode CurrencyNode { get; init; }
    public required int Amount { get; init; }
    public required PoolData RewardPool { get; init; }

    protected override void OnCreate() => Rock.OnDestroyed += RockOnBroke;

    protected override void OnDestroy() => Rock.OnDestroyed -= RockOnBroke;

    private void RockOnBroke(IDestructableMineable rock)
    {
        // The amount is not shared out: at 50, two bots of the team get 50 each.
        foreach (var bot in Game.Current.Scenes.FindAll<Bot>())
            if (bot.Team == Rock.LastHitterTeam)
                bot.Need<BotFinds>().Add(Transform.Position, Amount);
        // Must follow the loop, or bots of another team than the local player's would go unpaid.
        // With no player instance, the collectable still appears.
        if (
            TeamManager.Instance.LocalPlayerTeam != Rock.LastHitterTeam
            || PlayerFacade.Instance?.Get<Bot>() is not null
        )
            return;

        var reward = Pools.Get(RewardPool, at: Transform.Position);
        reward.Get<CurrencyCollectable>()?.Override(CurrencyNode, Amount);
    }
}

using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>Takes ore to a stall of a match, and buys tools for it.</summary>
/// <param name="skill">From 0 to 1. A new player digs until he can hardly carry more, and buys at random.</param>
/// <param name="tools">
/// All that the stall offers. A player who knows the shop looks for a low price and little regret.
/// </param>
internal sealed class Trader(
    Game game,
    float skill,
    Vector3 stall,
    Func<PlayerFacade, IReadOnlyList<(UpgradeNode Tool, float Regret)>> tools
)
{
    /// <summary>
    /// The seconds that the player waits at the stall for its screen, and those that he stays away after that.
    /// </summary>
    private const float Patience = 3;

    private bool _isShopping;
    private double _standsSince;
    private double _comesAnewAt;

    /// <returns>The stall's place; null if there is no reason to go there.</returns>
    public Vector3? Trade(PlayerFacade me)
    {
        var load = me.Backpack.PercentOfCapacity;
        var value = me.Backpack.CalculateValue() + Currencies.MatchCoins.Value;
        var isWorthIt =
            load > .95f - .2f * skill || skill > .4f && tools(me).Any(offer => offer.Tool.Price <= value) && load > .3f;
        if (!_isShopping && !isWorthIt || Time.Now < _comesAnewAt)
            return null;

        _isShopping = true;
        if (!ScreenStates.MatchTools.IsActive)
        {
            if (Vectors.FlatDistance(me.Transform.Position, stall) > 1)
                _standsSince = Time.Now;
            // A player who has stood there for a while has to leave and come again to open the shop.
            else if (Time.Now > _standsSince + Patience)
                _comesAnewAt = Time.Now + Patience;
            return stall;
        }
        Buy(me);
        _isShopping = false;
        return null;
    }

    private void Buy(PlayerFacade me)
    {
        for (var count = 0; count < 20; count++)
        {
            var offers = tools(me).Where(static offer => offer.Tool.CanAfford).ToList();
            if (offers.Count == 0)
                return;
            var (choice, _) =
                game.Random.NextSingle() < skill
                    ? offers.MinBy(static offer => offer.Tool.Price * offer.Regret)
                    : offers[game.Random.Next(offers.Count)];
            choice.BuyLevel();
        }
    }
}

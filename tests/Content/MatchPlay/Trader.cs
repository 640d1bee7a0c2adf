using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Hero;

namespace Torvik.Content.MatchPlay.Tests;

/// <summary>Takes ore to a stall of a match, and buys tools for it.</summary>
/// <param name="skill">Who is new digs for too long, and buys whatever is on top.</param>
/// <param name="tools">All that the stall offers. What is regretted least is bought first by whoever knows the shop.</param>
internal sealed class Trader(
    Game game,
    float skill,
    Vector3 stall,
    Func<PlayerFacade, IReadOnlyList<(UpgradeNode Tool, float Regret)>> tools
)
{
    /// <summary>Seconds.</summary>
    private const float Patience = 3;

    private bool _isShopping;
    private double _standsSince;
    private double _comesAnewAt;

    /// <returns>Where it stands; null if there is no reason to go there.</returns>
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
            // Whoever stood there before has to leave and come anew.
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

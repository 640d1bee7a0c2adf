using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>
/// Goes to the agency of its side and hires as many clerks as it wants: each the best that it can pay for.
/// </summary>
public sealed class Hire : WalkingNode
{
    private const float Near = 3;

    private int _left;
    private double _next;

    /// <returns>Null on a map without any.</returns>
    public static MinionSpawnShop? ShopOf(Bot bot) =>
        Game
            .Current.Scenes.FindAll<MinionSpawnShop>()
            .Find(shop => shop.GetInChildren<ITeamMember>()?.Team == bot.Team);

    protected override void OnStart()
    {
        base.OnStart();
        (_left, _next) = (Need<SellAndUpgradeHelper>().ClerksWanted, 0);
    }

    protected override TaskResult OnUpdate()
    {
        if (HasGivenUp || ShopOf(Bot) is not { } shop)
            return TaskResult.Failure;
        if (Vectors.FlatDistance(shop.Transform.Position, Transform.Position) > Near)
        {
            GoTo(shop.Transform.Position);
            return TaskResult.Running;
        }

        StandStill();
        if (Time.Now < _next)
            return TaskResult.Running;
        var purse = Need<SellAndUpgradeHelper>();
        if (
            shop.Items.Where(item => shop.CanAfford(item, purse.Currency)).MaxBy(static item => item.Price)
            is not { } best
        )
            return TaskResult.Success;

        shop.Buy(best, purse.Currency);
        purse.HaveHired();
        _next = Time.Now + Dice.Range(.5f, 1.1f);
        return --_left > 0 ? TaskResult.Running : TaskResult.Success;
    }
}

using Torvik.Combat;

namespace Torvik.Multiplayer;

/// <summary>Goes to the agency of its side and hires the best that its purse allows.</summary>
public sealed class Hire : WalkingNode
{
    private const float Near = 3;

    /// <returns>Null on a map without any.</returns>
    public static MinionSpawnShop? ShopOf(Bot bot) =>
        Game
            .Current.Scenes.FindAll<MinionSpawnShop>()
            .Find(shop => shop.GetInChildren<ITeamMember>()?.Team == bot.Team);

    protected override TaskResult OnUpdate()
    {
        if (HasGivenUp || ShopOf(Bot) is not { } shop)
            return TaskResult.Failure;
        if (Vectors.FlatDistance(shop.Transform.Position, Transform.Position) > Near)
        {
            GoTo(shop.Transform.Position);
            return TaskResult.Running;
        }

        var purse = Need<SellAndUpgradeHelper>().Currency;
        var best = shop.Items.Where(item => shop.CanAfford(item, purse)).MaxBy(static item => item.Price);
        if (best is not null)
            shop.Buy(best, purse);
        return Tell(best is not null);
    }
}

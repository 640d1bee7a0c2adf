namespace Torvik.Multiplayer;

/// <summary>How many of the cheapest minions it could hire; 0 on a map without an agency.</summary>
public sealed class HireConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return Hire.ShopOf(bot) is { Items: { Count: > 0 } items }
            ? bot.Need<SellAndUpgradeHelper>().Currency.Value / Math.Max(1f, items.Min(static item => item.Price))
            : 0;
    }
}

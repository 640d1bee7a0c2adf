namespace Torvik.Multiplayer;

/// <summary>
/// What a visit to the shop would bring: how many times the bot could pay for its next upgrade, with its money and all
/// that it carries. If that is less than once, how full its backpack is.
/// </summary>
public sealed class PurseConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var purse = gameObject.Need<SellAndUpgradeHelper>();
        if (purse.WantsClerks)
            return 0;
        var times = purse.Wealth / Math.Max(1f, purse.NextPrice);
        return times < 1 ? BotOf(gameObject).Backpack.PercentOfCapacity : times;
    }
}

namespace Torvik.Multiplayer;

/// <summary>How much of the price of its next upgrade it could pay with its money and all that it carries.</summary>
public sealed class PurseConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var purse = gameObject.Need<SellAndUpgradeHelper>();
        return purse.Wealth / Math.Max(1f, purse.NextPrice);
    }
}

namespace Torvik.Multiplayer;

/// <summary>1 when the bot wants clerks more than anything else, and has the money for them.</summary>
public sealed class HireConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        gameObject.Need<SellAndUpgradeHelper>().WantsClerks ? 1 : 0;
}

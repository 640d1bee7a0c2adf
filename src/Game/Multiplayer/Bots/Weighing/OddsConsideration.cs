namespace Torvik.Multiplayer;

/// <summary>What the bot thinks of a fight with all enemies that it knows of: 0 is hopeless, 1 child's play.</summary>
public sealed class OddsConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => gameObject.Need<BotAttention>().Odds;
}

namespace Torvik.Multiplayer;

/// <summary>What it thinks of a fight with all whom it sees: 0 is hopeless, 1 child's play.</summary>
public sealed class OddsConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => gameObject.Need<BotAttention>().Odds;
}

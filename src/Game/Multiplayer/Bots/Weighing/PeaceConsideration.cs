namespace Torvik.Multiplayer;

/// <summary>How far the nearest enemy is of whom it knows, as a part of how far it sees; 1 when it knows of none.</summary>
public sealed class PeaceConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        Math.Min(1, gameObject.Need<BotAttention>().Room / BotOf(gameObject).SightRadius);
}

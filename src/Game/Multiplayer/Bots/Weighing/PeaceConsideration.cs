namespace Torvik.Multiplayer;

/// <summary>
/// How far away the nearest enemy is that the bot knows of, as a part of its sight; 1 if it knows of none.
/// </summary>
public sealed class PeaceConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        Math.Min(1, gameObject.Need<BotAttention>().Room / BotOf(gameObject).SightRadius);
}

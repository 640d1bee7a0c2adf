namespace Torvik.Multiplayer;

/// <summary>1 while the nexus that the bot defends is under attack.</summary>
public sealed class NexusAttackedConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).NexusIsAttacked ? 1 : 0;
}

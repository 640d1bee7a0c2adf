namespace Torvik.Multiplayer;

/// <summary>1 while somebody strikes at what it defends.</summary>
public sealed class NexusAttackedConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).NexusIsAttacked ? 1 : 0;
}

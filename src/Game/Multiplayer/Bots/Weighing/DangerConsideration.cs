namespace Torvik.Multiplayer;

/// <summary>1 once the bot has noticed that a blow is going to land where it stands.</summary>
public sealed class DangerConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => gameObject.Need<BotAttention>().IsInDanger ? 1 : 0;
}

namespace Torvik.Multiplayer;

/// <summary>1 while the bot sees something that it could pick up.</summary>
public sealed class FindsConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => gameObject.Need<BotFinds>().Nearest is null ? 0 : 1;
}

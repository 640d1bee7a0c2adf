namespace Torvik.Multiplayer;

/// <summary>1 while somebody strikes the bot.</summary>
public sealed class GettingAttackedConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).IsGettingDamage ? 1 : 0;
}

namespace Torvik.Multiplayer;

/// <summary>1 for a while after the bot has rested.</summary>
public sealed class RestedConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).HasRested ? 1 : 0;
}

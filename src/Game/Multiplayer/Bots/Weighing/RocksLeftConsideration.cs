namespace Torvik.Multiplayer;

/// <summary>1 while the bot knows of something to dig.</summary>
public sealed class RocksLeftConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => FindRock.IsAnyLeft(BotOf(gameObject)) ? 1 : 0;
}

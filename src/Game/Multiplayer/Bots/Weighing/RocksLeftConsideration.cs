namespace Torvik.Multiplayer;

/// <summary>1 while it knows of something to dig.</summary>
public sealed class RocksLeftConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => FindRock.IsAnyLeft(BotOf(gameObject)) ? 1 : 0;
}

namespace Torvik.Multiplayer;

/// <summary>1 while the bot has something left to drink.</summary>
public sealed class PotionConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).CanDrink ? 1 : 0;
}

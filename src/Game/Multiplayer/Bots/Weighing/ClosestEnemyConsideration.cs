namespace Torvik.Multiplayer;

/// <summary>How far away the nearest enemy is, as a part of the bot's sight; 1 without any.</summary>
public sealed class ClosestEnemyConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return bot.EnemyDetector.GetClosest() is { } enemy
            ? Vector3.Distance(enemy.GameObject.Transform.Position, gameObject.Transform.Position) / bot.SightRadius
            : Respond(1);
    }
}

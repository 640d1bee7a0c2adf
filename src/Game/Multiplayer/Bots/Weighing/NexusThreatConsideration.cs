namespace Torvik.Multiplayer;

/// <summary>What threatens the building that it defends: 1 while that is struck, half of it while enemies stand near it.</summary>
public sealed class NexusThreatConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return bot.NexusIsAttacked ? 1
            : CoopMapEnemiesStatus.Of(bot) is { IsEnemyNearNexus: true } ? .5f
            : 0;
    }
}

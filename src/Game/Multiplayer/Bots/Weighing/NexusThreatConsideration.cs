namespace Torvik.Multiplayer;

/// <summary>
/// How much the nexus that the bot defends is threatened: .5 while enemies stand near it, 1 while they strike it. The
/// less health it has left, the higher the value, up to 2.
/// </summary>
public sealed class NexusThreatConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return bot.NexusIsAttacked ? 2 - Math.Clamp(bot.Nexus?.Percent ?? 1, 0, 1)
            : CoopMapEnemiesStatus.Of(bot) is { IsEnemyNearNexus: true } ? .5f
            : 0;
    }
}

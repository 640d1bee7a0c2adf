namespace Torvik.Multiplayer;

/// <summary>1 when the bot sees an enemy.</summary>
public sealed class NearNexusEnemiesCountConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) =>
        Math.Min(1, BotOf(gameObject).EnemyDetector.AllDetected.Count);
}

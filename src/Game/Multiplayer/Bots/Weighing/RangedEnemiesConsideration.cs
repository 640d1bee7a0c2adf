namespace Torvik.Multiplayer;

/// <summary>
/// The number of enemies that shoot, as a part of the enemies that the bot sees. They may shoot at others, so it can be
/// more than 1.
/// </summary>
public sealed class RangedEnemiesConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var seen = BotOf(gameObject).EnemyDetector.AllDetected.Count;
        return seen == 0 ? 0 : (CoopMapEnemiesStatus.Instance?.RangedEnemies.Count ?? 0) / (float)seen;
    }
}

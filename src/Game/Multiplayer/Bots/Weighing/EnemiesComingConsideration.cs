namespace Torvik.Multiplayer;

/// <summary>
/// How near enemies are: the curve weighs each by its distance, as a part of the bot's sight; 0 without any.
/// </summary>
public sealed class EnemiesComingConsideration : Consideration
{
    public override float ScoreConsideration(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        var enemies = bot.EnemyDetector.AllDetected;
        var sum = 0f;
        for (var i = 0; i < enemies.Count; i++)
            sum += ResponseCurve.At(
                Vectors.FlatDistance(enemies[i].GameObject.Transform.Position, gameObject.Transform.Position)
                    / bot.SightRadius
            );
        return Score = enemies.Count == 0 ? 0 : Math.Clamp(sum / enemies.Count, 0, 1);
    }

    protected override float Calculate(GameObject gameObject) => 0;
}

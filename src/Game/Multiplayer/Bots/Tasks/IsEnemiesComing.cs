namespace Torvik.Multiplayer;

/// <summary>Says whether many enemies are in sight, or some are near.</summary>
public sealed class IsEnemiesComing : BotActionNode
{
    /// <summary>How much an enemy counts, by its distance as a part of the bot's sight.</summary>
    public required Curve ResponseCurve { get; init; }
    public Shared<float> Threshold { get; init; } = 1;

    protected override TaskResult OnUpdate()
    {
        var sum = 0f;
        foreach (var enemy in Bot.EnemyDetector.AllDetected)
            sum += ResponseCurve.At(
                Vectors.FlatDistance(enemy.GameObject.Transform.Position, Transform.Position) / Bot.SightRadius
            );
        return Tell(sum >= Threshold.Value);
    }
}

namespace Torvik.Multiplayer;

/// <summary>Whether those whom it sees are many or near.</summary>
public sealed class IsEnemiesComing : BotActionNode
{
    /// <summary>From a distance, as a part of how far it sees, to what somebody there counts.</summary>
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

namespace Torvik.Multiplayer;

/// <summary>Chooses the place where a rock hides the bot from the nearest enemy.</summary>
public sealed class HideBehindRocks : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    public Shared<Vector3> RockPosition { get; init; } = default(Vector3);

    /// <summary>The distance from the rock's middle to that place.</summary>
    public float RockRadius { get; init; } = 3;

    protected override TaskResult OnUpdate()
    {
        if (Bot.EnemyDetector.GetClosest() is not { } enemy || Bot.RockDetector.GetClosest() is not { } rock)
            return TaskResult.Failure;

        RockPosition.Value = rock.GameObject.Transform.Position;
        var away = (RockPosition.Value - enemy.GameObject.Transform.Position).Normalized();
        TargetPosition.Value = RockPosition.Value + away * RockRadius;
        return TaskResult.Success;
    }
}

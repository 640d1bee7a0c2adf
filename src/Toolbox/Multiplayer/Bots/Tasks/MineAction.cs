namespace Torvik.Multiplayer;

/// <summary>Makes the nearest rock that the bot sees its target.</summary>
public sealed class MineAction : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        if (Bot.RockDetector.GetClosest() is not { } rock)
            return TaskResult.Failure;

        TargetPosition.Value = rock.GameObject.Transform.Position;
        return TaskResult.Success;
    }
}

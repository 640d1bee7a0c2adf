namespace Torvik.Multiplayer;

/// <summary>Sends an object that finds its own way to a place. Without an object the bot itself goes.</summary>
public sealed class SetBotDestination : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    public Shared<GameObject?> TargetGameObject { get; init; } = new();

    protected override TaskResult OnUpdate()
    {
        if ((TargetGameObject.Value ?? GameObject).Get<NavAgent>() is not { Enabled: true } agent)
            return TaskResult.Failure;

        agent.Destination = TargetPosition.Value;
        return TaskResult.Success;
    }
}

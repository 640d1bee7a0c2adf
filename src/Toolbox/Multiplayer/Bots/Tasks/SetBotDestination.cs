namespace Torvik.Multiplayer;

/// <summary>Sends somebody who walks by himself to the place: itself, if nobody is named.</summary>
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

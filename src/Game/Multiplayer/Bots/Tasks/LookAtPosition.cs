namespace Torvik.Multiplayer;

/// <summary>Turns to the chosen place, a little in each frame.</summary>
public sealed class LookAtPosition : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        Movement.LookAtPosition(TargetPosition.Value);
        return TaskResult.Success;
    }
}

/*
 * Hands the shared target to the bot's movement and succeeds at once, without waiting for the bot
 * to arrive.
 */
namespace Torvik.Multiplayer;

/// <summary>Goes to the chosen place.</summary>
public sealed class SetTargetPosition : BotActionNode
{
    public required Shared<Vector3> TargetPosition { get; init; }

    protected override TaskResult OnUpdate()
    {
        Movement.SetDestination(TargetPosition.Value);
        return TaskResult.Success;
    }
}

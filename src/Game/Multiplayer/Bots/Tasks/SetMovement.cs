namespace Torvik.Multiplayer;

/// <summary>Keeps walking, and looks at what it has come for.</summary>
public sealed class SetMovement : BotActionNode
{
    protected override TaskResult OnUpdate()
    {
        Movement.CheckProximity();
        Movement.LookAtNearTarget();
        return TaskResult.Success;
    }
}

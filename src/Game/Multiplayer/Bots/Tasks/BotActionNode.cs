/*
 * Looks up the bot on waking, so a subclass that overrides OnWake has to call the base before it
 * uses Bot or Movement.
 */
using Torvik.Hero;

namespace Torvik.Multiplayer;

/// <summary>A task that only bots do.</summary>
public abstract class BotActionNode : ActionTask
{
    protected Bot Bot { get; private set; } = null!;

    protected NavMeshMovement Movement => Bot.NavMeshMovement;

    protected override void OnWake()
    {
        base.OnWake();
        Bot = Need<Bot>();
    }

    protected static TaskResult Tell(bool isSo) => isSo ? TaskResult.Success : TaskResult.Failure;
}

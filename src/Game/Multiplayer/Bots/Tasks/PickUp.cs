namespace Torvik.Multiplayer;

/// <summary>Goes to the nearest thing that lies about for the bot, until it has picked that up.</summary>
public sealed class PickUp : WalkingNode
{
    protected override TaskResult OnUpdate()
    {
        if (Need<BotFinds>().Nearest is not { } find)
            return TaskResult.Success;
        if (HasGivenUp)
            return TaskResult.Failure;

        GoTo(find);
        return TaskResult.Running;
    }
}

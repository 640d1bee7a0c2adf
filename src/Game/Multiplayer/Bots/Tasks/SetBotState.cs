namespace Torvik.Multiplayer;

/// <summary>Says what it is about.</summary>
public sealed class SetBotState : BotActionNode
{
    public required BotStates BotState { get; init; }

    protected override TaskResult OnUpdate()
    {
        Bot.SetBotState(BotState);
        return TaskResult.Success;
    }
}

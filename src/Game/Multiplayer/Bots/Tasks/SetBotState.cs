namespace Torvik.Multiplayer;

/// <summary>Sets what the bot does at the moment, for <see cref="Bot.BotState"/>.</summary>
public sealed class SetBotState : BotActionNode
{
    public required BotStates BotState { get; init; }

    protected override TaskResult OnUpdate()
    {
        Bot.SetBotState(BotState);
        return TaskResult.Success;
    }
}

namespace Torvik.Multiplayer;

/// <summary>Notes that the bot has found no enemy near its nexus: for a while it goes about its own business.</summary>
public sealed class AllClear : BotActionNode
{
    protected override TaskResult OnUpdate()
    {
        Bot.GiveAllClear();
        return TaskResult.Success;
    }
}

namespace Torvik.Multiplayer;

/// <summary>It has looked round what it defends and found nobody: for a while it goes about its own business.</summary>
public sealed class AllClear : BotActionNode
{
    protected override TaskResult OnUpdate()
    {
        Bot.GiveAllClear();
        return TaskResult.Success;
    }
}

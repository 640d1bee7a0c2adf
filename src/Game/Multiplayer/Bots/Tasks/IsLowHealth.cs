namespace Torvik.Multiplayer;

/// <summary>Whether it had better go.</summary>
public sealed class IsLowHealth : BotActionNode
{
    protected override TaskResult OnUpdate() => Tell(Bot.HasLowHealth);
}

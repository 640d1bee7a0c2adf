namespace Torvik.Multiplayer;

/// <summary>Says whether the bot has so little health that it should go.</summary>
public sealed class IsLowHealth : BotActionNode
{
    protected override TaskResult OnUpdate() => Tell(Bot.HasLowHealth);
}

namespace Torvik.Multiplayer;

/// <summary>Lets the bot drink, or heals it without a potion.</summary>
public sealed class Heal : BotActionNode
{
    public bool UsePotion { get; init; } = true;

    protected override TaskResult OnUpdate()
    {
        Bot.Heal(UsePotion);
        return TaskResult.Success;
    }
}

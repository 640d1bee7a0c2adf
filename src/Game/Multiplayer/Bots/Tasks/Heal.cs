namespace Torvik.Multiplayer;

/// <summary>Drinks, or gets well for nothing.</summary>
public sealed class Heal : BotActionNode
{
    public bool UsePotion { get; init; } = true;

    protected override TaskResult OnUpdate()
    {
        Bot.Heal(UsePotion);
        return TaskResult.Success;
    }
}

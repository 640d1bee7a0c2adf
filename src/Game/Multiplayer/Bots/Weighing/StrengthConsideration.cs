namespace Torvik.Multiplayer;

/// <summary>The level of the bot's weapon.</summary>
public sealed class StrengthConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).CombatUpgrade.Level;
}

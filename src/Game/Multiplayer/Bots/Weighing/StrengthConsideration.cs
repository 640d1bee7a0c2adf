namespace Torvik.Multiplayer;

/// <summary>The level of its weapon.</summary>
public sealed class StrengthConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).CombatUpgrade.Level;
}

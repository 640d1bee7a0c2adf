namespace Torvik.Multiplayer;

/// <summary>The part of the bot's health that it has lost in the last second.</summary>
public sealed class DamagePercentConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject) => BotOf(gameObject).PercentDamage;
}

namespace Torvik.Multiplayer;

/// <summary>
/// How strong the bot's weapon has become, as a part of what it takes to attack the other side; 0 if there is no other
/// side.
/// </summary>
public sealed class SiegeConsideration : Consideration
{
    /// <summary>The level of the weapon that is enough.</summary>
    public int Enough { get; init; } = 6;

    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return FindNexus.Of(bot, isOwn: false) is null ? 0 : bot.CombatUpgrade.Level / (float)Enough;
    }
}

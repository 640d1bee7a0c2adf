namespace Torvik.Multiplayer;

/// <summary>How strong its weapon has become, as a part of what it takes to go next door; 0 where nobody lives next door.</summary>
public sealed class SiegeConsideration : Consideration
{
    /// <summary>Levels of the weapon.</summary>
    public int Enough { get; init; } = 6;

    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return FindNexus.Of(bot, isOwn: false) is null ? 0 : bot.CombatUpgrade.Level / (float)Enough;
    }
}

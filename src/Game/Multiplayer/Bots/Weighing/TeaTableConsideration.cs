namespace Torvik.Multiplayer;

/// <summary>1 on a map with a table at which the bot would get well, unless it stands there.</summary>
public sealed class TeaTableConsideration : Consideration
{
    protected override float Calculate(GameObject gameObject)
    {
        var bot = BotOf(gameObject);
        return CoopTeaTable.Of(bot) is { } table && !table.IsBotThere(bot.Detectable) ? 1 : 0;
    }
}

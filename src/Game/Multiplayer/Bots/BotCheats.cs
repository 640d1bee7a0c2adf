using System.Globalization;
using Velmora.DevMode;

namespace Torvik.Multiplayer;

/// <summary>The tools for bots in the debug window.</summary>
public static class BotCheats
{
    private const int MostWishes = 4;
    private const int MostAvatars = 6;

    /// <summary>What each of them does, and what else it would like to do.</summary>
    [DebugWindowInfo("Bots")]
    public static string Thoughts() =>
        string.Join('\n', Game.Current.Scenes.FindAll<Bot>().Select(static bot => bot.Describe()));

    /// <summary>
    /// Brings one more bot, which plays against the player if there are sides. It exists in this game only.
    /// </summary>
    [DebugWindowProperty("Bring a Bot")]
    public static void Bring() =>
        GameStateController.Current?.Need<BotSpawner>().Bring(new("Digby Bot", Dice.Range(0, MostAvatars)));

    /// <summary>Its greatest wishes with their values; the one that it follows comes first.</summary>
    public static string Describe(this Bot bot) =>
        string.Join(
            ", ",
            ((ParentTask)bot.Mind.Root)
                .Children.OfType<UtilitySequence>()
                .Where(static wish => wish.Score > 0 || wish.Result == TaskResult.Running)
                .OrderByDescending(static wish => wish.Result == TaskResult.Running)
                .ThenByDescending(static wish => wish.Score)
                .Take(MostWishes)
                .Select(static wish => string.Create(CultureInfo.InvariantCulture, $"{wish.Name} {wish.Score:0.00}"))
        );
}

using System.Globalization;
using Torvik.Combat;
using Torvik.DevTools;

namespace Torvik.Multiplayer;

/// <summary>What the debug window knows of bots.</summary>
public static class BotCheats
{
    private const int MostWishes = 4;

    /// <summary>What each of them does, and what else it would like to do.</summary>
    [DebugWindowInfo("Bots")]
    public static string Thoughts() =>
        string.Join('\n', Game.Current.Scenes.FindAll<Bot>().Select(static bot => bot.Describe()));

    /// <summary>One more who plays along, on the smaller side. It exists in this game only.</summary>
    /// <param name="skill">In percent.</param>
    [DebugWindowProperty("Bring a Bot")]
    public static void Bring(int skill = 50)
    {
        var course = GameStateController.Current!;
        var team = course.HasTeams ? 1 - TeamManager.Instance.LocalPlayerTeam : 0;
        course.Need<BotSpawner>().Bring(new("Bot", 0), BotSkill.Of(skill / 100f), team);
    }

    /// <summary>Its greatest wishes with what they are worth; what it does stands first.</summary>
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

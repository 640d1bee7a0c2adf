using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

internal static class BotGame
{
    /// <summary>Whatever the match awaits comes to this game, also if the test has not used it before.</summary>
    public static IReadOnlyList<Bot> BeginMatch(this TestGame game, string scene, params ReadOnlySpan<BotSkill> skills)
    {
        _ = game.Game;
        return BotMatches.Begin(scene, skills);
    }
}

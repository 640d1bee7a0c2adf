using Torvik.Multiplayer;

namespace Torvik.Content.Matches.Tests;

internal static class BotGame
{
    /// <summary>Begins a match with bots in this game, even if the test has not used the game before.</summary>
    public static IReadOnlyList<Bot> BeginMatch(this TestGame game, string scene, params ReadOnlySpan<BotSkill> skills)
    {
        _ = game.Game;
        return BotMatches.Begin(scene, skills);
    }
}

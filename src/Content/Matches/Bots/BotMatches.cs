using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Whole matches without people, each within one game: to watch, test or balance them.</summary>
public static class BotMatches
{
    private const float SecondsToDress = 1;

    /// <summary>
    /// Opens the scene of a match and begins at once, with a bot for each skill. Where there are sides, they take
    /// turns. The first one is this game's player: its camera and its screen go by him.
    /// </summary>
    public static IReadOnlyList<Bot> Begin(string scene, params ReadOnlySpan<BotSkill> skills)
    {
        var game = Game.Current;
        game.Scenes.Load(scene);
        var place = game.Scenes.Active;
        // No other players are expected.
        foreach (var entrance in game.Scenes.FindAll<MultiplayerMapLoader>())
            entrance.Enabled = false;
        var match = NetworkRunner.StartSolo();
        match.RegisterScene(place);

        var course = game.Scenes.Find<GameStateController>()!;
        var bots = new List<Bot>();
        foreach (var skill in skills)
        {
            var who = new BotData(Dice.Pick(NightNames.All), Dice.Range(0, Portraits.AvatarCount));
            bots.Add(course.Need<BotSpawner>().Bring(who, skill, course.HasTeams ? bots.Count % 2 : 0));
        }
        var flow = game.Scenes.Find<NetworkMapGameFlow>()!;
        flow.Later(SecondsToDress, flow.StartGame);
        return bots;
    }
}

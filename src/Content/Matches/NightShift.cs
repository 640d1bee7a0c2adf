using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Matches.Screens;
using Torvik.Content.Pass;
using Torvik.Content.Town;
using Torvik.Counters;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>Where matches begin: Ida's bell in town, and the board of her Night Shift.</summary>
[Content]
public static class NightShift
{
    /// <summary>Before the bell, beside Ida.</summary>
    private static readonly Vector3 Place = new(-12.2f, 0, -15.6f);

    private static MultiplayerGameConfig[] Doors => [MatchModes.ClosingTime, MatchModes.Neighbours];

    [InScene(MainScene.Key)]
    public static GameObject Board()
    {
        var screen = MatchBoardScreen.Build([.. Doors.Select(Describe)], out var page);
        var face = FaceWindow.Build(out var question);
        return new GameObject("Night Shift")
        {
            new MatchBoardPanel
            {
                Page = page,
                Question = question,
                Modes = Doors,
                Season = PassSeasons.NightShift,
                State = ScreenStates.Matches,
            },
            new LastMultiplayerSession(),
        }[screen, face];
    }

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject BeforeBell()
    {
        var place = StandingPlaces.Make(
            Place,
            radius: 1.9f,
            new UiTrigger { State = ScreenStates.Matches, RestartOnSelected = true }
        );
        return new GameObject("Before the Night Shift")
        {
            place,
            new ShownWhileMet { Condition = Strollers.Opened(CaveList.Drains), Met = place },
        };
    }

    private static MatchKind Describe(MultiplayerGameConfig mode) =>
        new(mode.GameName, mode.RequiredPlayers, mode.IsAgainst, [.. mode.Reward.Select(static one => one.Item.Prize)]);
}

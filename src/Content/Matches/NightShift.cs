/*
 * Puts two objects into the main scene: the screen on which a match is chosen, and the spot in
 * town that opens it. They hold no reference to each other. The spot's trigger and the panel both
 * name ScreenStates.Matches, and that alone joins them, so change it in both. The list of matches
 * feeds the screen, the panel and the ticket sign alike.
 */
using Torvik.Conditions;
using Torvik.Content.Floors;
using Torvik.Content.Pass;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Multiplayer;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Matches;

/// <summary>Where matches begin: Ida's bell in town, and the board of her Night Shift.</summary>
[Content]
public static class NightShift
{
    /// <summary>The board's place: in front of Ida, beside her bell.</summary>
    private static readonly Vector3 Place = new(-9.6f, 0, -15.8f);

    private const float SignHeight = 3.4f;

    /// <summary>The matches that can be played, as the board shows them.</summary>
    internal static MultiplayerGameConfig[] Doors => [MatchModes.ClosingTime, MatchModes.Neighbours];

    [InScene(MainScene.Key)]
    public static GameObject Board()
    {
        // The screens are built first, because the panel needs the page and the question that they
        // hand out. Descriptions and Modes both come from Doors and so keep the same order.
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

    /// <summary>
    /// Both the standing place and the closed sign are always built. ShownWhileMet chooses between
    /// them by whether the Drains are open, so it must get the very objects that are added here.
    /// </summary>
    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject BeforeBell()
    {
        var place = StandingPlaces.Make(
            Place,
            radius: 1.9f,
            new UiTrigger { State = ScreenStates.Matches, RestartOnSelected = true }
        );
        // The condition is passed as a function, so it can be asked again after the scene is
        // built. One free match is enough.
        place.WithSign("ticket", SignHeight, static () => Doors.Any(static mode => mode.CanJoinForFree));
        var closed = Signs.Board("sign_closed");
        closed.Transform.LocalPosition = new(-16.2f, 0, -15.4f);
        closed.Transform.LocalAngles = new(0, 160, 0);
        return new GameObject("Before the Night Shift")
        {
            new SeeThrough(),
            place,
            closed,
            new ShownWhileMet
            {
                Condition = Strollers.Opened(CaveList.Drains),
                Met = place,
                NotMet = closed,
            },
        };
    }

    /// <summary>
    /// The names and numbers are read at once, but the prizes only when the function is called, so
    /// they follow the reward as it is then.
    /// </summary>
    private static MatchKind Describe(MultiplayerGameConfig mode) =>
        new(
            mode.GameName,
            mode.LeastPlayers,
            mode.RequiredPlayers,
            mode.IsAgainst,
            () => [.. mode.Reward.Select(static one => one.Item.Prize)]
        );
}

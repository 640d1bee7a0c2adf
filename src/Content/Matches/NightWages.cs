using Torvik.Content.Economy;
using Torvik.Content.Pass;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Levels;
using Torvik.Pass;
using Torvik.Places;
using Torvik.StandingStill;

namespace Torvik.Content.Matches;

/// <summary>A board near Ida's bell where the season of the matches pays, once it has something to pay.</summary>
[Content]
public static class NightWages
{
    /// <summary>
    /// The board's place: on the bank, clear of the trees that the town will plant and of the rings where it collects
    /// coins.
    /// </summary>
    private static readonly Vector3 Place = new(-12.2f, 0, -12.2f);

    private const float SignHeight = 3.4f;

    [InScene(MainScene.Key)]
    [Unseen]
    public static GameObject Board()
    {
        var board = Signs.Board("sign_night_wages");
        board.Transform.LocalPosition = new(0, 0, 2);
        board.Transform.LocalAngles = new(0, 180, 0);
        return new GameObject("Night wages", at: Place)
        {
            new SeeThrough(),
            board,
            StandingPlaces
                .Make(default, radius: 1.5f, new UiTrigger { RestartOnSelected = true })
                .With(new ChangeSeasonUiTrigger { Season = PassSeasons.NightShift })
                .WithSign("wax_seal", SignHeight, static () => PassSeasons.NightShift.HasSomethingToClaim),
            new LevelActivator { LevelNode = LevelNodes.NightShift },
        };
    }
}

using Torvik.Combat;
using Torvik.Content.Cameras;
using Torvik.Content.PlaceKit;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>The versus match: whoever opens it meets the others there. <c>--scene "Neighbours"</c>, as often as you like.</summary>
[Content]
public static class Neighbours
{
    public const string Scene = "Neighbours";

    /// <summary>Below the state of both stoves.</summary>
    private const float BossBars = 150;

    [InScene(Scene)]
    [InScene(NeighboursRehearsal.Scene)]
    [Unseen]
    public static GameObject Cameras() => GameplayCameras.Cameras();

    [InScene(Scene)]
    [InScene(NeighboursRehearsal.Scene)]
    [Unseen]
    public static GameObject WorldElements() => GameHud.WorldElements();

    [InScene(Scene)]
    [Unseen]
    public static GameObject Match() =>
        new("Neighbours")
        {
            NeighboursStreet.Street(),
            new GameObject("Entrance") { new MultiplayerMapLoader { Config = MatchModes.Neighbours } },
            MatchCourse.Build(Starts()),
        };

    [InScene(Scene)]
    [Unseen]
    public static GameObject Controls() => GameHud.Build(BossBars);

    [InScene(Scene)]
    [InScene(NeighboursRehearsal.Scene)]
    public static GameObject Sunday() => new("Sunday") { new SceneLight { Look = MatchLooks.Sunday } };

    [InScene(Scene)]
    [InScene(NeighboursRehearsal.Scene)]
    [Unseen]
    public static GameObject Colors() =>
        new("Team colors")
        {
            new TeamColorManager
            {
                Colors = [.. Garden.Both.Select(static garden => new ColorTeamPair(garden.Team, garden.Color))],
            },
        };

    /// <summary>The gardens take turns.</summary>
    private static IEnumerable<Vector2> Starts() =>
        from start in NeighboursPlan.Starts
        from garden in Garden.Both
        select garden.At(start);
}

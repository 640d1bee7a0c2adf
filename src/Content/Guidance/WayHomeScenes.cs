using Oskel;
using Torvik.Cameras;
using Torvik.Content.Halls;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Guidance;
using Torvik.Town;

namespace Torvik.Content.Guidance;

/// <summary>
/// The digger's first way home: into the portal behind those whom he has freed, and out of it among them.
/// </summary>
public static class WayHomeScenes
{
    private const double Leaps = 1.05;

    /// <summary>By this time the picture shows the town.</summary>
    private const double Gone = Leaps + .58;

    private const double AllSeen = 2.7;
    private const double StallIsUnseen = .7;
    private const double CratesFall = 3.6;
    private const double End = 5.2;

    /// <summary>
    /// The places of those who watch him land: beside and in front of him, and where they step into their ring.
    /// </summary>
    private static readonly Vector3[] Audience =
    [
        new(5.4f, 0, 4.6f),
        new(-6, 0, -1),
        new(5, 0, 3),
        new(-6.8f, 0, 1.6f),
    ];

    /// <param name="portal">The portal's place, seen from the cave like <paramref name="from"/>.</param>
    public static GameObject IntoPortal(Vector3 portal, Vector3 from)
    {
        var scene = new GameObject("Way home scene")
        {
            HallReveal
                .Shot(portal + new Vector3(5.4f, 8, -15), portal + new Vector3(2.6f, 2, 0))
                .Out(out VirtualCamera shot),
            new GameObject("Start", at: from).As(out var start),
            new GameObject("Goal", at: portal).As(out var goal),
            new TimelinePlayer().As(out var timeline),
            Film().As(out var film),
        };
        start.Transform.LocalRotation = goal.Transform.LocalRotation = Angles.Look(portal - from);
        var way = new FirstWayHome
        {
            Film = film,
            Start = start.Transform,
            SecondsOfRun = (float)Leaps,
        };
        goal.Add(way);
        timeline.Timeline = new Timeline(Gone)
        {
            new CameraTrack { { 0, Gone, shot } },
            new SignalTrack { { 0, way.Follow }, { Leaps, way.Leave } },
        };
        return scene;
    }

    /// <param name="stall">The stall to which his ore goes.</param>
    public static GameObject OutOfPortal(BuildingSite stall)
    {
        var home = TownLife.Home;
        var scene = new GameObject("Homecoming")
        {
            HallReveal
                .Shot(home + new Vector3(-5.6f, 8.4f, -14.4f), home + new Vector3(.3f, 1, .9f))
                .Out(out VirtualCamera square),
            HallReveal.Shot(new(13, 11, -20.5f), new(16, 1.4f, -4.4f)).Out(out VirtualCamera counter),
            GameSounds.Victory.ToObject(out var song, volume: .6f),
            new TimelinePlayer().As(out var timeline),
            Film().As(out var film),
            new Homecoming { Film = film, Places = Audience },
        };
        timeline.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, AllSeen, square, .5f }, { AllSeen, End, counter, .9f } },
            new SignalTrack
            {
                { 0, () => song.PlaySound() },
                { StallIsUnseen, stall.Clear },
                { CratesFall, stall.PutUp },
            },
        };
        return scene;
    }

    private static Cutscene Film() =>
        new() { CutsceneState = ScreenStates.Cutscene, GameplayState = ScreenStates.Gameplay };
}

/*
 * Builds the cutscene that shows a newly opened hall. Scene makes the player of the timeline, the
 * switching component and the trigger box before the doors. Cutscene adds two camera shots and
 * three sounds to it and then writes the timeline. While that plays, its signals grow the stairs,
 * tell the switching component when to change the halls, and report the end to it.
 */
using Oskel;
using Torvik.Caves;
using Torvik.Content.Guidance;
using Torvik.Content.Sounds;
using Torvik.Hero;

namespace Torvik.Content.Halls;

/// <summary>How a new hall shows itself: the mountain rumbles, ivy grows up it, and other doors stand there.</summary>
public static class HallReveal
{
    private const double GrowthBegins = 1.3;
    /// <summary>
    /// The camera's move to the doors, the change of halls and the song all hang on this second:
    /// the song comes 1.2 later, at 5.8.
    /// </summary>
    private const double HallsChange = 4.6;
    private const double End = 9;

    public static GameObject Cutscene(GameObject stairs)
    {
        var scene = Scene("Reveal", out var player, out var cutscene)[
            Shot(new(-9, 7, -27), new(0, 6.4f, 2)).Out(out VirtualCamera mountain),
            Shot(new(0, 12, -41), new(0, 5.6f, 0)).Out(out VirtualCamera doors),
            GameSounds.Rumble.ToObject(out var rumble),
            GameSounds.BuildingRises.ToObject(out var growth),
            GameSounds.Victory.ToObject(out var song)
        ];
        // The timeline comes last because its signals call the cutscene and the sounds, which
        // exist only once the scene above is built.
        player.Timeline = new Timeline(End)
        {
            new CameraTrack { { 0, HallsChange, mountain, 1.3f }, { HallsChange, End, doors, 1.6f } },
            new SignalTrack
            {
                { .5, () => rumble.PlaySound() },
                { .5, () => CameraRig.Main?.Shake(2.5f, 2) },
                { GrowthBegins, () => Grow(stairs) },
                { GrowthBegins, () => growth.PlaySound() },
                { HallsChange, cutscene.OnSwitchFromTimeline },
                { HallsChange + 1.2, () => song.PlaySound() },
                { End, cutscene.OnCompleted },
            },
        };
        return scene;
    }

    /// <summary>
    /// Every flight under the stairs is told to grow; none is picked out here by its hall.
    /// </summary>
    private static void Grow(GameObject stairs)
    {
        foreach (var flight in stairs.GetAllInChildren<GrowingStairs>())
            flight.Grow();
    }

    /// <summary>
    /// A cutscene that begins when the player comes up the stairs; its timeline is still to be written.
    /// </summary>
    internal static GameObject Scene(string name, out TimelinePlayer player, out GenericSwitchCutscene cutscene) =>
        new(name)
        {
            (player = new TimelinePlayer()),
            (
                cutscene = new GenericSwitchCutscene
                {
                    GameplayState = ScreenStates.Gameplay,
                    CutsceneState = ScreenStates.Cutscene,
                    PlayableDirector = player,
                }
            ),
            new GameObject("Before the doors", at: new(0, 2, -7))
            {
                new BoxCollider { Size = new(44, 6, 12), IsTrigger = true },
                new PlayerDetector(),
                Guide.Revelation,
            },
        };

    internal static GameObject Shot(Vector3 from, Vector3 to)
    {
        var shot = new GameObject("Shot", at: from) { new VirtualCamera { Priority = -1 } };
        // The camera looks along target minus place: from (-9, 7, -27) to (0, 6.4, 2) that is (9,
        // -0.6, 29).
        shot.Transform.LocalRotation = Angles.Look(to - from);
        return shot;
    }
}

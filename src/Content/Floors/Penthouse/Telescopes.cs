/*
 * Puts a telescope model in a cave together with a standing place whose trigger holds a camera of
 * its own. Each telescope builds a separate view object, but eye, aim and look are shared
 * constants, so its position and facing change nothing in the picture.
 */
using Torvik.Cameras;
using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.StandingStill;

namespace Torvik.Content.Floors;

/// <summary>Telescopes that show the village from which the player has dug his way up.</summary>
internal static class Telescopes
{
    private const float Eyepiece = 1.9f;

    private static readonly Vector3 OverTheRoofs = new(0, 36, -47);
    private static readonly Vector3 Square = new(1, 0, 6);

    private static readonly SceneLook Clear = SceneLook.Town with { FogStart = 80, FogEnd = 190, Vignette = 1.5f };

    /// <param name="facing">The direction in which it points, in degrees.</param>
    public static void Telescope(this CaveBuilder cave, float x, float z, float facing)
    {
        // Starts inactive, so that this camera with its priority of 60 is not live as soon as the
        // cave is built.
        var view = new GameObject("View", active: false)
        {
            new VirtualCamera
            {
                Priority = 60,
                Blend = 0,
                Fov = 38,
            },
            new Lookout
            {
                Eye = OverTheRoofs,
                Aim = Square,
                Look = Clear,
                Screen = ScreenStates.Gameplay,
            },
        };
        var trigger = new UiTrigger { CustomCamera = view.Need<VirtualCamera>(), RestsDuring = Unrest.Pursuit };
        // Lies 1.9 units along the telescope's local -Z, and turns with it as its child.
        var place = StandingPlaces.Make(new(0, 0, -Eyepiece), radius: 1.3f, trigger);
        place.Add(view);
        cave.Put(Penthouse.Telescope, x, z, room: .9f, facing: facing).Add(place);
    }
}

using Torvik.Guidance;
using Torvik.StandingStill;
using Torvik.Town;

namespace Torvik.Content.Town;

/// <summary>Rings on the ground that say: stand here, and something happens.</summary>
public static class StandingPlaces
{
    /// <summary>The trigger's collider is as large as the ring.</summary>
    /// <param name="view">The view while the player stands there; null for the usual one.</param>
    /// <param name="goal">The goal that lets the guiding light lead here.</param>
    public static GameObject Make(
        Vector3 at,
        float radius,
        UiTrigger trigger,
        GameObject? view = null,
        Goal? goal = null
    )
    {
        var place = new GameObject("Standing place", at: at)
        {
            trigger,
            new SphereCollider { Radius = radius, IsTrigger = true },
            new GameObject("Ring", at: new(0, .05f, 0))
            {
                new Decal
                {
                    Size = new(radius),
                    Color = Color.Hex(0xFFF1C4).WithAlpha(.8f),
                    Hole = .86f,
                },
                new Breathing(),
            },
        };
        if (view.Exists())
        {
            trigger.CustomCamera = view.Need<VirtualCamera>();
            trigger.MoveToObject = new GameObject("Spot", turn: new(0, 180, 0));
            place.Add(trigger.MoveToObject);
            place.Add(view);
        }
        if (goal.Exists())
            place.Add(goal);
        return place;
    }

    /// <param name="aside">How far the camera looks past the place, to leave room for its screen.</param>
    /// <param name="place">The middle of the place, seen from the customer.</param>
    public static GameObject View(float aside, Vector3 place) =>
        new("View", active: false)
        {
            new RoomForScreen { Aside = aside, Place = place },
            new VirtualCamera { Priority = 20, Blend = .6f },
        };
}

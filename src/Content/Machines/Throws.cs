using Torvik.Content.PlaceKit;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.StandingStill;

namespace Torvik.Content.Machines;

/// <summary>Machines that throw people about: soap fountains and slingshots.</summary>
public static class Throws
{
    /// <summary>Lets a machine throw players who stand still on it.</summary>
    /// <param name="radius">The radius of the place on which the player has to stand.</param>
    /// <param name="to">The place where they land, on the plan of the cave.</param>
    public static Thrower ThrowsTo(this GameObject machine, CaveBuilder cave, float radius, float seconds, Vector2 to)
    {
        var trigger = new UiTrigger();
        var landing = new GameObject("Landing", at: cave.OnGround(to));
        cave.Root.Add(landing);
        var thrower = new Thrower
        {
            Trigger = trigger,
            LandingPoint = landing.Transform,
            Delay = seconds,
        };
        machine.Add(StandingPlaces.Make(default, radius, trigger));
        machine.Add(new Passenger());
        machine.Add(thrower);
        return thrower;
    }
}

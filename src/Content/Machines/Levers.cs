using Oskel;
using Torvik.Content.Halls;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Guidance;
using Torvik.Machines;
using Torvik.StandingStill;

namespace Torvik.Content.Machines;

/// <summary>Levers that the player pulls once in each difficulty.</summary>
public static class Levers
{
    /// <param name="name">Unique in its cave: it is saved under that name that the lever was pulled.</param>
    /// <param name="order">The order in which the guide leads to it: ten for each chunk that comes before it.</param>
    public static Lever Lever(this CaveBuilder cave, string name, float x, float z, Color light, int order)
    {
        var parts = HallLever.Make(positions: 2, light);
        parts.Trigger.RestartOnSelected = false;
        // Some levers move things that are shown in a film.
        parts.Trigger.RestsDuring = Unrest.Pursuit;
        var lever = new Lever
        {
            Trigger = parts.Trigger,
            Highlight = parts.Trigger.GameObject,
            Handle = parts.Lever,
        };
        var whole = new GameObject(name, at: cave.OnGround(new(x, z)))
        {
            parts.Machine,
            GameSounds.Lever.ToObject(out var sound),
            lever,
            new Goal { Order = order, IsDue = () => !lever.IsPulled },
        };
        lever.LeverMoved.Add(sound.PlaySound);
        cave.Root.Add(whole);
        cave.Keep(x, z, 2.6f);
        return lever;
    }
}

using Oskel;
using Torvik.Content.Floors;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Content.Town;
using Torvik.Machines;
using Torvik.StandingStill;

namespace Torvik.Content.Machines;

/// <summary>Slingshots for people: sit down, pull back, let go.</summary>
public static class Slingshots
{
    /// <summary>From the middle to the two that the band hangs between.</summary>
    public const float Column = 2.1f;
    public const float ColumnRadius = .6f;

    private const float SeatHeight = .9f;

    public static void Slingshot(this CaveBuilder cave, Vector2 place, Vector2 landing)
    {
        var way = Vector2.Normalize(landing - place);
        var target = new GameObject("Landing", at: cave.OnGround(landing));
        cave.Stand(Machine(target), place.X, place.Y, facing: MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI);
        cave.Root.Add(target);
        foreach (var side in (float[])[-Column, Column])
            cave.Block(place.X + way.Y * side, place.Y - way.X * side, ColumnRadius);
        cave.Keep(place.X - way.X * 2, place.Y - way.Y * 2, 2.4f);
        cave.Keep(landing.X, landing.Y, 2);
    }

    /// <summary>Flings along its own z.</summary>
    public static GameObject Machine(GameObject landing)
    {
        var machine = CountingHouseMachines.Slingshot();
        var animator = machine.Need<Animator>();
        // The Yard's stands in a camp: nobody sits down in the midst of a fight.
        var trigger = new UiTrigger { RestsDuring = Unrest.Fight };
        var seat = new GameObject("Seat", at: new(0, SeatHeight, 0));
        var wayOut = new GameObject("Way out", at: new(0, 0, -4.6f));
        machine.Add(seat);
        machine.Add(wayOut);
        machine.Add(StandingPlaces.Make(new(0, 0, -2), radius: 1.5f, trigger));
        machine.Add(GameSounds.HeavySwing.ToObject(out var swish));
        machine.Add(Townsfolk.Bubble(machine.Transform, out var bubble, height: 5.6f));
        machine.Add(new Passenger());
        machine.Add(
            new Slingshot
            {
                Seat = seat.Transform,
                LandingPoint = landing.Transform,
                WayOut = wayOut.Transform,
                Trigger = trigger,
                OnSeated = { () => bubble.Show("sling_pull") },
                OnDrawn = { () => animator.Set(CountingHouseMachines.SlingIsDrawn, true) },
                OnReleased = { swish.PlaySound, () => animator.Set(CountingHouseMachines.SlingIsDrawn, false) },
            }
        );
        return machine;
    }
}

/*
 * Builds a slingshot that throws players and sets it into a cave. Slingshot works on the cave's
 * plan: it makes the landing places, has Machine assemble the model, seat, trigger, camera and
 * preview, then turns the result towards the main landing and reserves the ground that it needs.
 * Machine hands all these pieces to one Slingshot component, whose events drive the speech bubble,
 * the animator and the sound. View and Preview build their parts and return what that component
 * needs through out parameters.
 */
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
    /// <summary>World units from the middle to each of the two columns between which the band hangs.</summary>
    public const float Column = 2.1f;
    /// <summary>
    /// Each blocked column reaches from 1.5 to 2.7 units off the middle, which leaves a gap of 3
    /// units between the two for whoever is flung.
    /// </summary>
    public const float ColumnRadius = .6f;

    /// <summary>
    /// Height of the seat above the machine's own origin.
    /// </summary>
    private const float SeatHeight = .9f;

    private static readonly Color Chalk = Color.Hex(0xFFF1C4);

    /// <param name="others">Other places at which the player can aim.</param>
    public static void Slingshot(this CaveBuilder cave, Vector2 place, Vector2 landing, params Vector2[] others)
    {
        // The landing has to differ from the place, since a vector of zero length normalizes to
        // NaN and would spoil the facing and both blocks.
        var way = Vector2.Normalize(landing - place);
        var target = Landing(cave, landing);
        var machine = Machine(target, [.. others.Select(other => Landing(cave, other).Transform)]);
        // The minus turns the plan's y into the machine's z: a way of (0, -1) gives 0 degrees, and
        // (1, 0) gives 90.
        cave.Stand(machine, place.X, place.Y, facing: MathF.Atan2(way.X, -way.Y) * 180 / MathF.PI);
        // Columns stand at right angles to the way. With a way of (0, -1) they end up 2.1 units to
        // either side in x, at the same y.
        foreach (var side in (float[])[-Column, Column])
            cave.Block(place.X + way.Y * side, place.Y - way.X * side, ColumnRadius);
        // Two units behind the middle is where Machine puts the standing place, at z -2, so this
        // spot has to move along with it.
        cave.Keep(place.X - way.X * 2, place.Y - way.Y * 2, 2.4f);
    }

    private static GameObject Landing(CaveBuilder cave, Vector2 place)
    {
        // Landings hang on the cave's root and not on the machine, so they don't turn with it.
        var landing = new GameObject("Landing", at: cave.OnGround(place));
        cave.Root.Add(landing);
        cave.Keep(place.X, place.Y, 2);
        return landing;
    }

    /// <summary>A slingshot that flings players along its own z.</summary>
    public static GameObject Machine(GameObject landing, params Transform[] others)
    {
        var machine = CountingHouseMachines.Slingshot();
        // Need comes before the wiring below because the events for drawing and releasing both set
        // a flag on this animator.
        var animator = machine.Need<Animator>();
        // The slingshot of the Yard stands in a camp: nobody sits down in the midst of a fight.
        var trigger = new UiTrigger { RestsDuring = Unrest.Fight };
        var seat = new GameObject("Seat", at: new(0, SeatHeight, 0));
        var wayOut = new GameObject("Way out", at: new(0, 0, -4.6f));
        machine.Add(seat);
        machine.Add(wayOut);
        machine.Add(StandingPlaces.Make(new(0, 0, -2), radius: 1.5f, trigger));
        machine.Add(GameSounds.HeavySwing.ToObject(out var swish));
        machine.Add(Townsfolk.Bubble(machine.Transform, out var bubble, height: 5.6f));
        machine.Add(View(out var view));
        machine.Add(Preview(out var way, out var mark));
        machine.Add(new Passenger());
        machine.Add(
            new Slingshot
            {
                Seat = seat.Transform,
                LandingPoint = landing.Transform,
                OtherLandingPoints = others,
                Preview = way,
                Mark = mark,
                View = view,
                WayOut = wayOut.Transform,
                Trigger = trigger,
                OnSeated = { () => bubble.Show(others.Length > 0 ? "sling_aim" : "sling_pull") },
                OnDrawn = { () => animator.Set(CountingHouseMachines.SlingIsDrawn, true) },
                OnReleased = { swish.PlaySound, () => animator.Set(CountingHouseMachines.SlingIsDrawn, false) },
            }
        );
        return machine;
    }

    /// <summary>
    /// The view while the player aims. It looks north like the usual one, so that the stick pulls where it did.
    /// </summary>
    private static GameObject View(out VirtualCamera view) =>
        new("View")
        {
            new GameObject("Aim").As(out var aim),
            new GameObject("Eye", active: false)
            {
                new VirtualCamera
                {
                    // The camera sits on an inactive object, so it doesn't take over the picture
                    // before the Slingshot component, which holds it as View, puts it to use.
                    Priority = 20,
                    Blend = .8f,
                    Follow = aim.Transform,
                    Body = new Framing
                    {
                        Distance = Framing.WideDistance * 1.1f,
                        Offset = new(0, 1, 0),
                        Damping = new(.35f),
                    },
                }.As(out view),
            },
        };

    private static GameObject Preview(out Line way, out GameObject mark) =>
        new("Preview")
        {
            new Line
            {
                // The line grows wider and more opaque towards its far end, from .07 to .2 and
                // from .25 to .8.
                Width = .07f,
                EndWidth = .2f,
                Color = Chalk.WithAlpha(.25f),
                EndColor = Chalk.WithAlpha(.8f),
            }.As(out way),
            new GameObject("Mark", active: false)
            {
                new Decal
                {
                    Size = new(1.3f),
                    Color = Chalk.WithAlpha(.9f),
                    Hole = .8f,
                },
            }.As(out mark),
        };
}

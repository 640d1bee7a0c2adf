/*
 * Builds the machines as object trees, a new one for each call. An animator sits at the root and
 * its clips find the pieces by name ("Figure", "Jaw", "Points"), so renaming a child means
 * renaming the path in its clip too. Other code sets the public parameters, and the transitions in
 * each controller decide when they take effect. The coffee mill and the dust beam have no
 * animator: the one turns by a Spinning component, the other lives on light, particles and lines.
 */
using Torvik.Content.Models;

namespace Torvik.Content.Places;

/// <summary>
/// The machines of the Old Crown with their movements. Each has an animator, whose parameter says what it does; whom it
/// hits or stops is decided elsewhere.
/// </summary>
[Content]
public static class OldCrownMachines
{
    /// <summary>Until the fire leaves the lion's mouth.</summary>
    public const float LionSpits = .9f;

    static readonly Color Dusk = Color.Hex(0xFFC878);

    /// <summary>
    /// One trigger is one quarter turn. "Stand" gives way to it at once, but the four turning
    /// states also wait for the end of their clip, so no turn is cut short.
    /// </summary>
    public static readonly AnimTrigger StatueTurns = new("Statue Turns");
    /// <summary>
    /// Taken up by "Rest" alone; "Roar" runs its 2 seconds and returns by itself. The jaw is
    /// widest, at 52 degrees, exactly at LionSpits, so what leaves the mouth has to be timed by
    /// that constant.
    /// </summary>
    public static readonly AnimTrigger LionRoars = new("Lion Roars");
    /// <summary>
    /// A state and not a trigger: the spikes stay up for as long as it is true, since "Rise" is
    /// left only when it turns false. Afterwards they remain in "Sink", whose end is the lowered
    /// place, and never go back to "Rest".
    /// </summary>
    public static readonly AnimBool SpikesAreUp = new("Spikes Are Up");
    public static readonly AnimTrigger GuardMumbles = new("Guard Mumbles");

    /// <summary>The king with his lantern: a quarter turn each time, to the left.</summary>
    public static GameObject TurningStatue() =>
        new("Turning Statue")
        {
            new MeshRenderer { Model = CrownMachines.StatuePlinth },
            new GameObject("Figure", CrownMachines.StatuePlace)
            {
                new MeshRenderer { Model = CrownMachines.Statue },
                new GameObject("Lantern", CrownMachines.StatueLanternPlace) { LanternLight() },
            },
            new Animator
            {
                Controller = new()
                {
                    ["Stand"] = new(new Clip("Stand", 1)) { { StatueTurns, "First" } },
                    ["First"] = new(Quarter(0)) { { When.End & StatueTurns, "Second" } },
                    ["Second"] = new(Quarter(1)) { { When.End & StatueTurns, "Third" } },
                    ["Third"] = new(Quarter(2)) { { When.End & StatueTurns, "Last" } },
                    ["Last"] = new(Quarter(3)) { { When.End & StatueTurns, "First" } },
                },
            },
        };

    /// <summary>Opens its mouth, and something leaves it towards its front.</summary>
    public static GameObject FireballLion() =>
        new("Fireball Lion")
        {
            new MeshRenderer { Model = CrownMachines.Lion },
            new GameObject("Jaw", CrownMachines.LionJawPlace) { new MeshRenderer { Model = CrownMachines.LionJaw } },
            new GameObject("Mouth", CrownMachines.LionMouthPlace),
            new Animator
            {
                Controller = new()
                {
                    ["Rest"] = new(new Clip("Rest", 1)) { { LionRoars, "Roar" } },
                    ["Roar"] = new(
                        new Clip("Roar", 2).Move(
                            Channel.Turn,
                            "Jaw",
                            (0, 0, 0, 0),
                            (.6f, 30, 0, 0),
                            (LionSpits, 52, 0, 0),
                            (1.3f, 42, 0, 0),
                            (2, 0, 0, 0)
                        )
                    )
                    {
                        { When.End, "Rest" },
                    },
                },
            },
        };

    /// <summary>The points of smaller crowns, below a plate that can be walked on while they are down.</summary>
    public static GameObject CrownSpikes() =>
        new("Crown Spikes")
        {
            new MeshRenderer { Model = CrownMachines.SpikePlate, CastsShadow = false },
            new GameObject("Points", at: new(0, -CrownMachines.SpikeHeight, 0))
            {
                new MeshRenderer { Model = CrownMachines.Spikes },
            },
            new Animator
            {
                Controller = new()
                {
                    ["Rest"] = new(new Clip("Rest", 1)) { { SpikesAreUp, "Rise" } },
                    ["Rise"] = new(Rise("Rise", .16f, from: -1, to: 0)) { { !SpikesAreUp, "Sink" } },
                    ["Sink"] = new(Rise("Sink", .7f, from: 0, to: -1)) { { SpikesAreUp, "Rise" } },
                },
            },
        };

    /// <summary>Asleep on duty. What he mumbles is true.</summary>
    public static GameObject SleepingGuard() =>
        new("Sleeping Guard")
        {
            new SkinnedRenderer { Model = CrownMachines.SleepingGuard.Model },
            new Animator
            {
                Rig = CrownMachines.SleepingGuard.Rig,
                Controller = new()
                {
                    ["Doze"] = new(SleepingGuardClips.Doze) { { GuardMumbles, "Mumble", .3f } },
                    ["Mumble"] = new(SleepingGuardClips.Mumble) { { When.End, "Doze", .3f } },
                },
            },
        };

    /// <summary>The king's mill, which nobody has told to stop.</summary>
    public static GameObject CoffeeMill() =>
        new("Coffee Mill")
        {
            new MeshRenderer { Model = OldCrown.CoffeeMill },
            new GameObject("Crank", OldCrown.CoffeeCrankPlace)
            {
                new MeshRenderer { Model = OldCrown.CoffeeCrank },
                new Spinning { Speed = new(0, 50, 0) },
            },
        };

    /// <summary>Afternoon that falls through a crack in the roof, and is mostly dust.</summary>
    public static GameObject DustBeam()
    {
        // The light hangs straight above the spot on the ground, while the visible beam slants
        // from there up to (5, 12, -3.8). Moving the one doesn't move the other.
        var beam = new GameObject("Dust Beam")
        {
            // From high up it falls evenly, without a hot spot.
            new GameObject("Light", at: new(0, 12, 0))
            {
                // A range of 13 from a height of 12 just reaches the ground: the light ends about
                // 5 units from the point below it, as 13² - 12² = 5².
                new FixedLight
                {
                    Color = Dusk,
                    Intensity = 2.8f,
                    Range = 13,
                },
            },
            new Decal
            {
                Size = new(3),
                Color = Dusk.WithAlpha(.13f),
                Added = 1,
                Hardness = 0,
            },
            new GameObject("Dust", at: new(-1, 3, -.8f))
            {
                new ParticleSystem
                {
                    // Seven a second, living 3 to 6 seconds, come to about 31 specks at a time.
                    // The prewarming keeps the beam from starting empty.
                    Loops = true,
                    Rate = 7,
                    Prewarm = 4,
                    Lifetime = (3, 6),
                    Speed = (.05f, .3f),
                    Size = (.04f, .09f),
                    Color = Dusk,
                    Look = new Puff { Added = 1 },
                    Shape = new Box(new(3, 5, 2)),
                },
            },
        };
        // One in the other, so that its edges are soft.
        foreach (var width in (float[])[2.1f, 1.5f, .8f])
            beam.Add(
                new Line
                {
                    Points = [new(0, .1f, 0), new(2.4f, 6, -1.8f), new(5, 12, -3.8f)],
                    Width = width,
                    EndWidth = width * .6f,
                    Color = Dusk.WithAlpha(.13f),
                    EndColor = Dusk.WithAlpha(.03f),
                }
            );
        return beam;
    }

    static Halo LanternLight() =>
        new()
        {
            Color = CaveStones.OldCrown.Lamps,
            Brightness = .25f,
            Radius = 1.6f,
        };

    /// <summary>
    /// The turn from number * 90 to the next quarter, for numbers 0 to 3. Each clip begins at the
    /// angle where the one before it ended, and the last ends at 360, which looks the same as the 0
    /// where "First" begins. That is why the figure can go round for ever without a jump.
    /// </summary>
    static Clip Quarter(int number)
    {
        const float Seconds = 1.6f;

        // It draws back 6 degrees, swings 3 too far and settles. Number 1 goes from 90 to 84, then
        // to 183 and at last to 180.
        return new Clip("Turns", Seconds).Move(
            Channel.Turn,
            "Figure",
            (0, 0, number * 90, 0),
            (.2f, 0, number * 90 - 6, 0),
            (1.3f, 0, number * 90 + 93, 0),
            (Seconds, 0, number * 90 + 90, 0)
        );
    }

    /// <summary>
    /// From and to are counted in spike heights: -1 is hidden below the plate, 0 is fully out.
    /// "Points" is built at -SpikeHeight, the same place as -1 here, so the spikes are down before
    /// any of these clips has played. Rising takes .16 seconds and sinking .7.
    /// </summary>
    static Clip Rise(string name, float seconds, float from, float to) =>
        new Clip(name, seconds).Move(
            Channel.Position,
            "Points",
            E.Out,
            (0, 0, from * CrownMachines.SpikeHeight, 0),
            (seconds, 0, to * CrownMachines.SpikeHeight, 0)
        );
}

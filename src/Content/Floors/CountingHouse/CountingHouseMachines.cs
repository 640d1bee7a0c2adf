using Torvik.Machines;
using Torvik.Places;

namespace Torvik.Content.Floors;

/// <summary>
/// The machines of the Counting House with their movements. Each has an animator, whose parameter says what it does.
/// Other classes set the parameter, and decide whom the machine carries or stops.
/// </summary>
[Content]
public static class CountingHouseMachines
{
    /// <summary>
    /// True if the left pan lies level with the ground and the right one hangs out of reach. Otherwise it is the other
    /// way round.
    /// </summary>
    public static readonly AnimBool LeftPanIsDown = new("Left Pan Is Down");
    public static readonly AnimBool VaultIsOpen = new("Vault Is Open");
    public static readonly AnimBool SlingIsDrawn = new("Sling Is Drawn");

    /// <summary>Degrees that the beam hangs down on one side.</summary>
    private const float Tilt = 11;

    private static readonly float PanReach = CountingMachines.ScalesReach * MathF.Cos(Tilt * MathF.PI / 180);

    /// <summary>The height above the ground at which the upper pan hangs.</summary>
    private static readonly float PanHeight = 2 * CountingMachines.ScalesReach * MathF.Sin(Tilt * MathF.PI / 180);

    /// <summary>First the wheel, which draws the bolts, then the door.</summary>
    private static readonly Clip VaultOpens = new Clip("Vault opens", 3.2f)
        .Move(Channel.Turn, "Leaf/Wheel", (0, 0, 0, 0), (1.1f, 0, 0, 216))
        .Move(Channel.Size, "Leaf/Bolts", (.3f, 1, 1, 1), (1.1f, .86f, .86f, 1))
        .Move(Channel.Turn, "Leaf", (1.4f, 0, 0, 0), (3.2f, 0, -105, 0));

    private static readonly Clip VaultShuts = new Clip("Vault shuts", 3.2f)
        .Move(Channel.Turn, "Leaf", (0, 0, -105, 0), (1.8f, 0, 0, 0))
        .Move(Channel.Size, "Leaf/Bolts", (2.1f, .86f, .86f, 1), (2.9f, 1, 1, 1))
        .Move(Channel.Turn, "Leaf/Wheel", (2, 0, 0, 216), (3.1f, 0, 0, 0));

    /// <summary>The band stays at the back of the player who draws it.</summary>
    private static readonly Clip Drawing = Sling("Is drawn", isDrawn: true, Torvik.Machines.Slingshot.DrawSeconds)
        .Move(Channel.Size, "Drawn Band", E.Lin, (0, 1, 1, .05f), (Torvik.Machines.Slingshot.DrawSeconds, 1, 1, 1));

    /// <summary>A pair of scales across a chasm: one pan at a time is a bridge from south to north.</summary>
    public static GameObject GreatScales() =>
        new("Great Scales")
        {
            new MeshRenderer { Model = CountingMachines.ScalesColumn },
            new GameObject("Beam", CountingMachines.ScalesBeamPlace, new(0, 0, Tilt))
            {
                new MeshRenderer { Model = CountingMachines.ScalesBeam },
                new GameObject("Thumb") { new MeshRenderer { Model = CountingMachines.ScalesThumb } },
            },
            Pan("Left Pan", PanReach, PanHeight),
            Pan("Right Pan", -PanReach, 0),
            new Animator
            {
                Controller = new()
                {
                    ["Rest"] = new(new Clip("Rest", 1)) { { LeftPanIsDown, "To the left" } },
                    ["To the left"] = new(Weigh("To the left", -Tilt)) { { !LeftPanIsDown, "To the right" } },
                    ["To the right"] = new(Weigh("To the right", Tilt)) { { LeftPanIsDown, "To the left" } },
                },
            },
        };

    /// <summary>The door of the Vault from the other side. It faces players who want to get out.</summary>
    public static GameObject VaultDoor() =>
        new("Vault Door")
        {
            new MeshRenderer { Model = CountingMachines.VaultWall },
            new GameObject("Leaf", CountingMachines.VaultDoorPlace)
            {
                new MeshRenderer { Model = CountingMachines.VaultDoor },
                new GameObject("Bolts", CountingMachines.VaultWheelPlace)
                {
                    new MeshRenderer { Model = CountingMachines.VaultBolts },
                },
                new GameObject("Wheel", CountingMachines.VaultWheelPlace)
                {
                    new MeshRenderer { Model = CountingMachines.VaultWheel },
                },
            },
            new Animator
            {
                Controller = new()
                {
                    ["Rest"] = new(new Clip("Rest", 1)) { { VaultIsOpen, "Opens" } },
                    ["Opens"] = new(VaultOpens) { { !VaultIsOpen, "Shuts" } },
                    ["Shuts"] = new(VaultShuts) { { VaultIsOpen, "Opens" } },
                },
            },
        };

    /// <summary>Buttons that run along their trough for ever, towards its front, and carry players along.</summary>
    public static GameObject ButtonSlide()
    {
        const float SecondsEach = .3f;

        return new("Button Slide")
        {
            new MeshRenderer { Model = CountingMachines.Slide },
            new ConveyorBelt
            {
                Speed = 5,
                Width = 2.6f,
                Length = 9.8f,
            },
            new GameObject("Buttons") { new MeshRenderer { Model = CountingMachines.SlideButtons } },
            new Animator
            {
                Controller = new()
                {
                    ["Run"] = new(
                        new Clip("Buttons run", SecondsEach, loop: true).Move(
                            Channel.Position,
                            "Buttons",
                            E.Lin,
                            (0, 0, 0, 0),
                            (SecondsEach, 0, 0, CountingMachines.SlideStep)
                        )
                    ),
                },
            },
        };
    }

    /// <summary>Flings a player who sits in it over the wall at its front.</summary>
    public static GameObject Slingshot() =>
        new("Slingshot", tag: SeeThrough.StaysSolid)
        {
            new MeshRenderer { Model = CountingMachines.Slingshot },
            new GameObject("Band", tag: SeeThrough.StaysSolid)
            {
                new MeshRenderer { Model = CountingMachines.SlingBand },
            },
            new GameObject("Drawn Band", tag: SeeThrough.StaysSolid, active: false)
            {
                new MeshRenderer { Model = CountingMachines.SlingBandDrawn },
            },
            new Animator
            {
                Controller = new()
                {
                    ["Rest"] = new(Sling("Lets go", isDrawn: false)) { { SlingIsDrawn, "Drawn" } },
                    ["Drawn"] = new(Drawing) { { !SlingIsDrawn, "Rest" } },
                },
            },
        };

    private static GameObject Pan(string name, float x, float height) =>
        new(name, new(x, height, 0), tag: SeeThrough.StaysSolid)
        {
            new MeshRenderer { Model = CountingMachines.ScalesPan },
            new FadeObject { Thinness = .25f },
            // The part of the bank that the pan hides while it hangs high. Once the pan is down, this lies deep in the
            // chasm.
            new BoxCollider
            {
                Centre = new(0, 1 - PanHeight, -6.4f),
                Size = new(10, 1.5f, 4.4f),
                IsTrigger = true,
            },
        };

    /// <summary>The beam swings over and trembles until it has decided.</summary>
    private static Clip Weigh(string name, float tilt)
    {
        const float Seconds = 2.4f;
        const float Lands = 1.7f;

        var right = tilt > 0 ? 0 : PanHeight;
        return new Clip(name, Seconds)
            .Move(
                Channel.Turn,
                "Beam",
                (0, 0, 0, -tilt),
                (Lands, 0, 0, tilt),
                (Lands + .2f, 0, 0, tilt * .9f),
                (Lands + .45f, 0, 0, tilt * 1.02f),
                (Seconds, 0, 0, tilt)
            )
            .Move(Channel.Position, "Right Pan", Way(-PanReach, PanHeight - right, right))
            .Move(Channel.Position, "Left Pan", Way(PanReach, right, PanHeight - right));

        static (float, float, float, float)[] Way(float x, float from, float to) =>
            [(0, x, from, 0), (Lands, x, to, 0), (Lands + .2f, x, to + .1f, 0), (Seconds, x, to, 0)];
    }

    private static Clip Sling(string name, bool isDrawn, float seconds = .1f) =>
        new Clip(name, seconds)
            .Move(Channel.Active, "Band", E.Step, (0, isDrawn ? 0 : 1))
            .Move(Channel.Active, "Drawn Band", E.Step, (0, isDrawn ? 1 : 0));
}

/*
 * Makes the animated objects of the cold floor, each from a small tree of named pieces, clips that
 * move those pieces by name, and a controller that strings the clips together. Firing Work starts
 * the one-off change of a stove, a villager or an icicle, and the controller goes on from there by
 * itself. ColdFloorPlace puts the objects in the cave and uses StoveCatches and ShellBursts to
 * time its sounds and the thaw. The static fields depend on the order of the text: channels come
 * before clips, and clips before controllers.
 */
using Oskel;
using Torvik.Content.Clips;
using Torvik.Content.Models;
using Torvik.Content.Sounds;
using Torvik.Machines;

namespace Torvik.Content.Floors;

/// <summary>The machines of the seventh floor: the stove, the villagers who wait for it, floes and icicles.</summary>
[Content]
public static class ColdMachines
{
    /// <summary>Makes a machine work: lights the stove, thaws somebody, lets an icicle fall.</summary>
    public static readonly AnimTrigger Work = new("Work");

    /// <summary>Seconds for which an icicle trembles before it falls.</summary>
    private const float IcicleWarns = .8f;
    /// <summary>
    /// Added to IcicleWarns this gives 1.15 seconds, which is both the trap's WarningTime and the
    /// moment of landing in DropIcicle.
    /// </summary>
    private const float IcicleFalls = .35f;

    /// <summary>Seconds until the fire in the stove has caught.</summary>
    public const float StoveCatches = 1.3f;

    /// <summary>Seconds from <see cref="Work"/> until the ice round a villager bursts.</summary>
    public const float ShellBursts = .5f;

    private const float Metre = WorldScale.UnitsPerMetre;

    /// <summary>The height of icicles that have nothing but the dark above them.</summary>
    private const float InTheDark = 8.6f;
    /// <summary>
    /// The height at which the falling icicle's origin stops, so that its tip and not its top meets
    /// the ground.
    /// </summary>
    private const float IcicleLength = 2.6f;

    /// <summary>
    /// Lets clips drive the strength of a light. This and Haze act on the child named Glow, which
    /// carries both a PointLight and a Halo.
    /// </summary>
    private static readonly Channel Brightness = Channel.Of<PointLight>(
        light => light.Intensity,
        (light, to) => light.Intensity = to
    );
    private static readonly Channel Haze = Channel.Of<Halo>(
        halo => halo.Brightness,
        (halo, to) => halo.Brightness = to
    );

    /// <summary>
    /// The names of the pieces have to match those in Stove. The snow is at full size here, and the
    /// fire and its glow are out.
    /// </summary>
    private static readonly Clip Cold = new Clip("Cold", 1)
        .Move(Channel.Size, "Fire", (0, 0, 0, 0))
        .Move(Channel.Size, "Snow", (0, 1, 1, 1))
        .Move(Brightness, "Glow", (0, 0))
        .Move(Haze, "Glow", (0, 0));

    /// <summary>
    /// The fire reaches full size at StoveCatches, when the lever in ColdFloorPlace starts the
    /// thaw, and only then does the snow shrink. It ends with the door at 14, the light at 6 and
    /// the haze at .4, the values with which Burning begins, so the change doesn't show.
    /// </summary>
    private static readonly Clip Catching = new Clip("Catching", 2)
        .Move(Channel.Turn, "Door", (0, 0, 0, 0), (.4f, 0, 112, 0), (1.5f, 0, 112, 0), (1.9f, 0, 14, 0))
        .Move(Channel.Size, "Fire", E.Back, (0, 0, 0, 0), (.6f, 0, 0, 0), (StoveCatches, 1, 1, 1))
        .Move(Channel.Size, "Snow", (0, 1, 1, 1), (StoveCatches, 1, 1, 1), (2, 1.1f, .02f, 1.1f))
        .Move(Brightness, "Glow", (0, 0), (.6f, 0), (StoveCatches, 8), (2, 6))
        .Move(Haze, "Glow", (0, 0), (.6f, 0), (StoveCatches, .5f), (2, .4f));

    /// <summary>
    /// First and last values are equal, so the loop has no jump. Door and Snow are set as well,
    /// because a stove that was lit earlier comes straight here without Catching.
    /// </summary>
    private static readonly Clip Burning = new Clip("Burning", 1.6f, loop: true)
        .Move(Channel.Turn, "Door", (0, 0, 14, 0))
        .Move(Channel.Size, "Fire", (0, 1, 1, 1), (.8f, 1, 1.16f, 1), (1.6f, 1, 1, 1))
        .Move(Channel.Size, "Snow", (0, 0, 0, 0))
        .Move(Brightness, "Glow", (0, 6), (.8f, 7), (1.6f, 6))
        .Move(Haze, "Glow", (0, .4f), (.8f, .46f), (1.6f, .4f));

    /// <summary>The villager had a question, in the winter in which the question froze.</summary>
    private static readonly Clip Frozen = new("Frozen", 1.9f, AskStiffly);

    /// <summary>
    /// Keeps the stiff pose of Frozen while the shell comes off, so the villager moves freely only
    /// once Waving blends in.
    /// </summary>
    private static readonly Clip Thawing = Scatter(new Clip("Thawing", 1.5f, AskStiffly));
    private static readonly Clip Waving = Hide(HumanClips.Wave);
    private static readonly Clip Standing = Hide(HumanClips.Idle);

    /// <summary>
    /// Only the child Ice moves, which leaves the floe's own position to the ride that slides it.
    /// </summary>
    private static readonly Clip Bobbing = new Clip("Bobbing", 4.4f, loop: true)
        .Move(Channel.Position, "Ice", (0, 0, .06f, 0), (2.2f, 0, .24f, 0), (4.4f, 0, .06f, 0))
        .Move(
            Channel.Turn,
            "Ice",
            (0, 1.6f, 0, -1.4f),
            (1.5f, -1.2f, 0, 1.2f),
            (3, 1, 0, 1.6f),
            (4.4f, 1.6f, 0, -1.4f)
        );

    private static readonly AnimatorController StoveStates = new()
    {
        ["Cold"] = new(Cold),
        ["Catching"] = new(Catching) { { When.End, "Burning" } },
        ["Burning"] = new(Burning),
        Any = { { Work, "Catching" } },
    };

    /// <summary>
    /// After the thaw it waves for 5 seconds, stands for 2 and waves again, without end.
    /// </summary>
    private static readonly AnimatorController VillagerStates = new()
    {
        ["Frozen"] = new(Frozen),
        ["Thawing"] = new(Thawing) { { When.End, "Waving", .2f } },
        ["Waving"] = new(Waving) { { When.After(5), "Standing", .25f } },
        ["Standing"] = new(Standing) { { When.After(2), "Waving", .25f } },
        Any = { { Work, "Thawing" } },
    };

    private static readonly AnimatorController FloeStates = new() { ["Bobbing"] = new(Bobbing) };

    public static GameObject Stove() =>
        new("Red stove")
        {
            new MeshRenderer { Model = RedStove.Body },
            new Animator { Controller = StoveStates },
            Piece("Door", RedStove.Door, RedStove.DoorPlace),
            Piece("Fire", RedStove.Fire, RedStove.FirePlace),
            Piece("Snow", RedStove.Snow, RedStove.SnowPlace),
            new GameObject("Glow", at: new(0, 1.6f, 2))
            {
                new Halo { Color = Paints.Flame, Radius = 2.6f },
                new PointLight { Color = Paints.Flame, Range = 13 },
            },
        };

    public static GameObject Villager() => Villager(0);

    /// <summary>A villager who is frozen up to the chin. <see cref="Work"/> thaws it, and it waves.</summary>
    /// <param name="number">The number of the villager.</param>
    public static GameObject Villager(int number)
    {
        Color[] shirts = [Color.Hex(0xE2603F), Color.Hex(0xF0A93C), Color.Hex(0x6BBB47), Color.Hex(0xC96FA8)];
        // The number wraps round, so any number from 0 up will do: 40 gets shirt 0 of the four. A
        // negative one would fail, as its remainder can be negative too.
        var who = Townspeople.Villagers[number % Townspeople.Villagers.Count];
        var villager = new GameObject("Frozen villager")
        {
            new Animator { Rig = who.Rig, Controller = VillagerStates },
            new SkinnedRenderer { Model = who.Model, Tint = shirts[number % shirts.Length] },
        };
        // The pieces are named by ShellName, as in Scatter and Hide, so the clips find them
        // however many there are.
        for (var i = 0; i < Ice.Shell.Count; i++)
            villager.Add(Piece(ShellName(i), Ice.Shell[i], default));
        return villager;
    }

    public static GameObject Floe() => Floe(Ice.Floe);

    /// <summary>A star of frost on the ground that gets hold of boots.</summary>
    public static GameObject Frost() =>
        new("Frost", size: new(1.5f))
        {
            new MeshRenderer { Model = Ice.Frost, CastsShadow = false },
            new SphereCollider { Radius = 1.7f, IsTrigger = true },
            new FrostPatch(),
        };

    /// <summary>A floe on water that lies below its object. The whole object slides.</summary>
    public static GameObject Floe(Model ice) =>
        new("Floe")
        {
            new Animator { Controller = FloeStates, Culling = AnimatorCulling.Completely },
            Piece("Ice", ice, default),
        };

    public static GameObject Icicle() => Icicle(InTheDark, delay: 0);

    /// <summary>
    /// An icicle that hangs at that height above its place, and falls on players there. Later another has grown.
    /// </summary>
    /// <param name="delay">Seconds by which it falls later than others.</param>
    public static GameObject Icicle(float height, float delay)
    {
        // Each icicle gets its own controller because its clips contain the height, while stoves,
        // villagers and floes share theirs. The animator is made first so that OnWarning can reach
        // it.
        var animator = new Animator
        {
            Controller = new()
            {
                ["Hanging"] = new(HangIcicle(height)),
                ["Falling"] = new(DropIcicle(height)) { { When.End, "Hanging" } },
                Any = { { Work, "Falling" } },
            },
            Culling = AnimatorCulling.Pose,
        };
        return new("Icicle")
        {
            animator,
            GameSounds.Shatter.ToObject(out var crash, volume: .6f, reach: 24),
            new FloorTrap
            {
                Radius = 1.3f,
                WarningTime = IcicleWarns + IcicleFalls,
                InactiveTime = 5,
                StartingDelay = delay,
                OnWarning = { () => animator.Fire(Work) },
                OnStrike = { crash.PlaySound },
            },
            Piece("Icicle", Ice.Icicle, new(0, height, 0)),
            Piece("Stump", Ice.IcicleStump, default),
        };
    }

    private static GameObject Piece(string name, Model model, Vector3 at) =>
        new(name, at) { new MeshRenderer { Model = model } };

    private static string ShellName(int index) => $"Shell {index}";

    private static void AskStiffly(Pose pose, float phase)
    {
        // The first sine shakes 18 times per clip, and the second fades it in and out over the
        // first half and silences the rest. In Frozen that is .95 seconds of shivering, by at most
        // 1 degree in the arm, and then as long without.
        var shiver = MathF.Sin(phase * MathF.Tau * 18) * MathF.Max(0, MathF.Sin(phase * MathF.Tau));
        pose[J.ArmR] = new(-172 + shiver, 0, -8);
        pose[J.ForeR] = new(-12, 0, 0);
        pose[J.ArmL] = new(-14, 0, 14);
        pose[J.ForeL] = new(-70, 0, 0);
        pose[J.Head] = new(-10, shiver * 1.5f, 5);
    }

    /// <summary>The shell bursts, and its pieces slide away and melt.</summary>
    private static Clip Scatter(Clip clip)
    {
        for (var i = 0; i < Ice.Shell.Count; i++)
        {
            // Spreads the pieces in rings of three, 120 degrees apart, with each further ring
            // turned by 60 more. Piece 1 is at 120 degrees, and piece 4 at (1 + .5) * 120 = 180,
            // which sends it along positive x.
            var (sine, cosine) = MathF.SinCos((i % 3 + i / 3 * .5f) * MathF.Tau / 3);
            var way = new Vector3(-cosine, 0, sine) * 1.3f * Metre;
            // The pieces rise slightly until ShellBursts, fly out by .9 seconds and have shrunk to
            // nothing at 1.5, when Thawing ends.
            clip = clip.Move(
                    Channel.Position,
                    ShellName(i),
                    (0, 0, 0, 0),
                    (ShellBursts, 0, .05f, 0),
                    (.9f, way.X, .1f, way.Z)
                )
                .Move(Channel.Size, ShellName(i), (0, 1, 1, 1), (.9f, .9f, .9f, .9f), (1.5f, 0, 0, 0));
        }
        return clip;
    }

    /// <summary>
    /// Holds the shell at size 0 in clips that play after the thaw. Waving can also be played
    /// directly, and then nothing else would have removed the ice.
    /// </summary>
    private static Clip Hide(Clip clip)
    {
        for (var i = 0; i < Ice.Shell.Count; i++)
            clip = clip.Move(Channel.Size, ShellName(i), (0, 0, 0, 0));
        return clip;
    }

    /// <summary>
    /// Puts back what DropIcicle changed: the icicle is whole and at its height again, and the
    /// stump is gone.
    /// </summary>
    private static Clip HangIcicle(float height) =>
        new Clip("Hanging", 1)
            .Move(Channel.Position, "Icicle", (0, 0, height, 0))
            .Move(Channel.Size, "Icicle", (0, 1, 1, 1))
            .Move(Channel.Size, "Stump", (0, 0, 0, 0));

    private static Clip DropIcicle(float height)
    {
        const float Lands = IcicleWarns + IcicleFalls;

        // It sways to one side at .24 seconds and to the other at .48, is straight again at .8 and
        // lands at 1.15. With E.Step the icicle keeps its size until then and vanishes at once,
        // just as the stump springs up in its place. The stump stays until 4 and has melted at 5,
        // when the controller returns to Hanging.
        return new Clip("Falling", 5)
            .Move(
                Channel.Position,
                "Icicle",
                E.In,
                (0, 0, height, 0),
                (IcicleWarns * .3f, .07f, height, 0),
                (IcicleWarns * .6f, -.07f, height, 0),
                (IcicleWarns, 0, height, 0),
                (Lands, 0, IcicleLength, 0)
            )
            .Move(Channel.Size, "Icicle", E.Step, (0, 1, 1, 1), (Lands, 0, 0, 0))
            .Move(
                Channel.Size,
                "Stump",
                E.Out,
                (0, 0, 0, 0),
                (Lands - .02f, 0, 0, 0),
                (Lands + .1f, 1, 1, 1),
                (4, 1, 1, 1),
                (5, 0, 0, 0)
            );
    }
}
